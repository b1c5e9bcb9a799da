#pragma once

#include "engine/render/SheetInUse.h"
#include "engine/scene/Layer.h"

class BufferBase;
class BufferManager;

// The icons of the hero's buffs, in two rows below its origin; in a fight those of his items follow. An icon
// blinks before its buff ends, and a tap on the rows lists them all.
class BufferIconLayer : public Layer
{
public:
    using Buffs = std::vector<RefPtr<BufferBase>>;

    static BufferIconLayer* create();
    BufferIconLayer();
    ~BufferIconLayer() override;
    bool init() override;

    const Buffs& getBuffs() const { return m_buffs; }   // in the order in which they are shown

    // Before the first one that is of a lower kind, or has more time left.
    static void insertToVector(BufferBase* buff, Buffs& buffs);

    bool touchBegan(Touch* touch) override;
    void touchEnded(Touch* touch) override;

private:
    void resetBufferIcons();
    void addBuffsOf(const BufferManager& manager);
    void relayoutIcons();
    void showBuffTips();

    const SheetInUse m_sheet{"Buff/buffTexture.plist"};
    Buffs m_buffs;
    RefPtr<BufferManager> m_itemBuffs;
};

// A buff's picture, without a frame; null when it has none.
class Sprite* createBuffPicture(const BufferBase& buff);
