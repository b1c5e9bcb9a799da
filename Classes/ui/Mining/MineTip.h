#pragma once

#include "ui/Mining/MineRecords.h"
#include "ui/Mining/MineTimer.h"
#include "ui/widgets/frames/GameWindow.h"

class CReadNetData;
class Label;

// Somebody else's mine, to help at it or to rob it. It asks for the details, and grows when they come.
class MineTip : public GameWindow
{
public:
    static MineTip* create(const mining::MinePlayerBaseInfo& mine, const mining::Info& state);
    bool init(const mining::MinePlayerBaseInfo& mine, int ownMineId, int helpedMineId, int robberiesLeft);

    void setAlwaysAnchorPoint(Point anchor) { setAnchorPoint(anchor); }

private:
    enum Row
    {
        Level,
        Army,
        Kind,
        Time,
        Robberies,
        Helper,
        SecondHelper,
        Rows
    };

    void addRows();
    void layOut();
    void observerAddMine(const CReadNetData& packet);
    void __updateMineTimeEvent(MineTimerEvent event, float remaining);
    void btnEventOK();
    void btnEventRob();

    mining::MinePlayerBaseInfo m_mine;
    bool m_worksThere = false;
    int m_robberiesLeft = 0;
    MineTimer m_timer;

    Node *m_background = nullptr, *m_header = nullptr;
    Node* m_content = nullptr;   // hangs from the top
    Label* m_owner = nullptr;
    std::array<Label*, Rows> m_values{};
    UIGButton *m_help = nullptr, *m_rob = nullptr;
};
