#pragma once

#include "ui/Rune/RuneModel.h"
#include "ui/widgets/buttons/UIDragButton.h"

class RuneBox;

struct RuneListenerData
{
    RuneBox* box = nullptr;
    Point point;   // in the world: the middle of the slot, or of what was dropped
};

class RuneListener
{
public:
    virtual ~RuneListener() = default;

    virtual void onClick(const RuneListenerData& data) = 0;
    virtual void onDoubleClick(const RuneListenerData& data) = 0;
    virtual void onDragEnd(const RuneListenerData& data) {}
    virtual void onLockClick(const RuneListenerData& data) {}
};

enum RUNE_BOX_TYPE
{
    BagRuneBox = 1,   // has the rune's name under it
    LoadRuneBox,      // has two lines to its right
    ShopRuneBox,
};

// A slot for a rune, placed by its middle. In a grid its tag is its index.
class RuneBox : public Node, public IDragButtonListener
{
public:
    static RuneBox* create(RUNE_BOX_TYPE type, RuneListener* listener);   // which must outlive it
    bool init(RUNE_BOX_TYPE type, RuneListener* listener);

    void createRune(const PlayerAmulet& rune);
    void createRune(const AmuletShop& offer);
    void removeRune(bool locked = false);   // and leaves it open or locked

    RUNE_BOX_TYPE getType() const { return m_type; }
    bool isLock() const { return m_locked; }
    const PlayerAmulet* getRuneData() const { return m_rune ? &*m_rune : nullptr; }   // its own copy
    UIDragButton* getRuneItem() const { return m_icon; }                              // null when it is empty
    bool isContainPoint(Point inWorld) const;

    void onDragButtonClick(UIDragButton*) override { m_listener->onClick(report()); }
    void onDragButtonDoubleClick(UIDragButton*) override { m_listener->onDoubleClick(report()); }
    void onDragButtonDragBegin(UIDragButton*) override {}
    void onDragButtonDragEnd(UIDragButton* icon) override;

private:
    void clear();
    void showIcon(int amuletId);
    void addLine(const std::string& line, float height, Color3 color);
    RuneListenerData report();

    RUNE_BOX_TYPE m_type{};
    RuneListener* m_listener = nullptr;
    bool m_locked = false;
    std::optional<PlayerAmulet> m_rune;
    UIDragButton* m_icon = nullptr;
};
