#pragma once

#include "ui/Activities/luck/FestivalPage.h"
#include "ui/Dumplings/DumplingKinds.h"
#include "ui/widgets/notices/PendingReply.h"

class CReadNetData;
class DumplingTurn;

// The dumpling festival: a few turns a day make dumplings of three kinds, which are exchanged for rewards.
class Dumpling : public FestivalPage
{
public:
    static Dumpling* create();
    bool init() override;

private:
    struct Turns   // of today
    {
        int used = 0, allowed = 0, bought = 0, buyable = 0;
    };

    void addButtons();
    void enableButtons(bool enabled);
    void showTurns();
    void showRules(const std::string& rules);

    void blessing();
    void useBlessing();
    void setBlessing(bool isTicked);
    void chooseKind();
    void beginMake();
    void onTurnOver(int leftResult, int rightResult);
    void reportMade(const DumplingCounts& counts) const;

    void onInfo(const CReadNetData& packet);
    void onTargets(const CReadNetData& packet);
    void onMade(const CReadNetData& packet);
    void onTurnFailed(int error);
    void onCounts(const CReadNetData& packet);
    void onBought(const CReadNetData& packet);
    void onExchanged(const CReadNetData& packet);

    Turns m_turns;
    DumplingCounts m_counts{};
    int m_leftTarget = 0, m_rightTarget = 0;
    int m_blessingCost = 0;
    bool m_isBlessed = false;
    bool m_awaitsCounts = false;   // the next ones tell what a turn has made
    PendingReply m_making;

    DumplingTurn* m_turn = nullptr;
    std::vector<UIGButton*> m_buttons;   // those that rest during a turn
    Label* m_turnsText = nullptr;
    Node *m_tick = nullptr, *m_rules = nullptr;
};

void ShowDumpling(int activityId);   // unless it is open; all activities of its kind are the same festival
