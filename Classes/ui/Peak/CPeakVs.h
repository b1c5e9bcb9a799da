#pragma once

#include "common/Notices.h"
#include "ui/Peak/PeakRecords.h"
#include "ui/widgets/frames/GameWindow.h"

class ListRow;

// Each has the duel's window draw something anew. Unused: the game posts none of them.
namespace PeakRefresh
{
enum Id : int
{
    All = 611,
    Level,
    Power,
    Challenges,
    Place,
    Reward,
    RewardTime,
    Opponents,
    RestAndLog,
};
constexpr Bus<> busOf(Id)
{
    return "PeakVs";
}
}

// The ladder of the peak duel: the player's own standing, five opponents to challenge, and the log of his
// duels. Unless he closes it, it comes back in the next town.
class CPeakVs : public GameWindow
{
public:
    static void OpenPeakUI();   // nothing while another feature's panel is open
    static void CreatRewardNode(const CReadNetData& packet);   // the end of a duel; nothing without a reward

    bool init() override;
    void close() override;

private:
    void BindNetMsg();
    Node* renew(int displayTag, Point place);

    void showAll();
    void showLevel();
    void showPower();
    void showChallenges();
    void showPlace();
    void showReward();
    void showRewardTime();
    void showRest();
    void showOpponents();
    void showLog();
    void fillLogRow(ListRow* row, const LabeTTFColorData& line);

    void askForState();
    void onState(const CReadNetData& packet);
    void onLog(const CReadNetData& packet);
    void askForTopTen();
    void onTopTen(const CReadNetData& packet);
    void openTopTen();
    void challenge(int place);
    void offerChallenge();
    void onChallengeBought(const CReadNetData& packet);
    void offerEndOfRest();
    void onRestEnded();
    void onRefused(const CReadNetData& packet);

    std::vector<PeakPlayerData> m_opponents, m_topTen;
    std::vector<LabeTTFColorData> m_log;
};
