#pragma once

#include "engine/render/SheetInUse.h"
#include "ui/widgets/frames/DialogFrame.h"

class CReadNetData;
class StarRing;

// Star summoning: a summons lights some stars, luck lights more, and their number says how many stones they
// give.
class CallOfStar : public DialogFrame
{
public:
    static CallOfStar* create();   // null without its table
    bool init() override;
    void close() override;

    static bool hasStarsLeft();   // to summon, or to collect

private:
    bool readRewards();
    void addCounts();
    void showStones();
    void addButtons();
    UIGButton* addButton(int caption, float x, void (CallOfStar::*click)(), int guideElement = 0);
    void showButtons();
    void showReward();
    void showWayToStarSigns();
    void openStarSigns();

    void onCallStar();
    void onGain();
    void onLucky();
    void onAllLucky();
    void askForLuck();

    void onState(const CReadNetData& packet);
    void onGained(const CReadNetData& packet);
    void onRefused(int error);
    void closeWithoutState();

    const SheetInUse m_sheet{"callOfStar.plist"};
    std::vector<int> m_rewards;   // for one lit star, and so on
    int m_summonsLeft = 0, m_freeLuck = 0;
    bool m_hasState = false, m_hasCalled = false;
    StarRing* m_ring = nullptr;
    UIGButton *m_summon = nullptr, *m_collect = nullptr, *m_lucky = nullptr, *m_paidLuck = nullptr;
    Label *m_stones = nullptr, *m_luckCount = nullptr, *m_summonCount = nullptr, *m_reward = nullptr,
          *m_hint = nullptr;
};
