#pragma once

#include "engine/scene/Node.h"
#include "ui/widgets/items/ItemFrame.h"

class CopyResult;
struct CopyResultInfo;

// One of the four boxes of a result: a card face down, then a chest, and at last its item. Whichever card the
// player touches holds his next reward. It stands with its middle at its place.
class CopyClearanceAward : public Node, public IItemFrameListener
{
public:
    static CopyClearanceAward* create(CopyResult& screen, int slot);
    bool init() override;

    void setStart();   // from now on it turns by itself after a while
    void update(float) override;
    void onClick(ItemFrame* frame) override;

private:
    CopyClearanceAward(CopyResult& screen, int slot) : m_screen(screen), m_slot(slot) {}

    CopyResultInfo& getReward() const;
    void onCard();
    void onChest();
    void onOwnBoxOpened();
    void onAllTaken();

    void turn();
    void openForPlayer();
    void finishIfLast();
    void revealAll();
    void reveal();

    CopyResult& m_screen;
    const int m_slot;
    bool m_turned = false, m_done = false, m_revealed = false;   // each implies those before it
    int64_t m_since = 0;                                         // when something last happened
};
