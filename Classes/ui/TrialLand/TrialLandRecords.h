#pragma once

#include <string>
#include <vector>

namespace proto::getPlayerTrialsLand
{
class GetPlayerTrialsLand;
}

struct TrialsLandCopyInfo   // a stage for which the player has a result
{
    int copyId = 0;
    int score = 0;   // 1 is the best grade, and 0 none
};

struct DropMsg   // something notable that a player has found
{
    int playerBaseId = 0;
    std::string playerBaseName;
    int copyId = 0;
    std::string goods;   // the item's kind
};

// The player's trial land, as the server describes it.
struct GetPlayerTrialsLand
{
    void parser(const proto::getPlayerTrialsLand::GetPlayerTrialsLand& message);
    int getScore(int copyId) const;   // -1 without a result

    std::vector<TrialsLandCopyInfo> copyInfoList;
    std::vector<DropMsg> dropMsgList;
    int leftTime = 0;    // seconds of the running trial
    int leftCount = 0;   // starts
};

// The end of the running trial, which outlasts the panel and the scene.
void recordTrialDeadline(int secondsLeft);
double trialLandMillisecondsLeft();   // negative once it has passed
