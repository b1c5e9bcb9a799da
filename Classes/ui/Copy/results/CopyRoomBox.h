#pragma once

#include "engine/scene/Node.h"
#include "ui/Copy/results/CopyResultData.h"

class CReadNetData;
class LeaveButtons;
class UIGButton;

// The eight boxes after a room's dungeon. Each member picks one for each of his rewards, and the server tells
// all of them where these lie. Whoever doesn't pick has it done for him.
class CopyRoomBox : public Node
{
public:
    static CopyRoomBox* create(CopyResultData& result);   // of its parent, in which it marks what is placed
    bool init() override;

    void update(float) override;

private:
    struct Slot
    {
        Point middle;
        UIGButton* button = nullptr;              // the closed box, later the chest
        const CopyResultInfo* reward = nullptr;   // null while it is free
    };

    explicit CopyRoomBox(CopyResultData& result) : m_rewards(result.copyResultInfo) {}

    void addSlots(const Rect& heading);
    CopyResultInfo* findUnplaced(const std::function<bool(const CopyResultInfo&)>& matches) const;
    CopyResultInfo* findOwnUnplaced() const;

    void onClosedBox(int slot);
    void pickByItself();
    void pick(int slot, const CopyResultInfo& reward);
    void onPickRefused();
    void onPlaced(const CReadNetData& packet);

    void place(Slot& slot, CopyResultInfo& reward);
    void fill();
    void reveal();
    void countDown();
    void onChest(const Slot& slot);

    std::array<CopyResultInfo, CopyResultData::Boxes>& m_rewards;
    std::array<Slot, CopyResultData::Boxes> m_slots;
    LeaveButtons* m_buttons = nullptr;

    int m_unannounced = 0;   // rewards of members that the server has not placed yet
    bool m_pickedByItself = false;
    int m_retries = 0;
    bool m_revealPending = false, m_revealed = false, m_hasLeft = false;   // a late notice may reveal again
    int64_t m_openedAt = 0, m_since = 0;                                   // the last pick, fill or reveal
};
