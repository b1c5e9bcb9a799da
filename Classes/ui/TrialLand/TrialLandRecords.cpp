/*
 * Copies the server's message into plain records and keeps the end of the running trial with the
 * timer, apart from any window.
 */
#include "ui/TrialLand/TrialLandRecords.h"

#include "game/scene/Map.h"
#include "net/Timer.h"
#include "proto/GetPlayerTrialsLandProto.pb.h"

namespace
{
constexpr const char* Deadlines = "copyTime";   // by the type of map
}

// Starts from an empty record, since the lists are appended to and a second message would
// otherwise add to the first.
void GetPlayerTrialsLand::parser(const proto::getPlayerTrialsLand::GetPlayerTrialsLand& message)
{
    const auto& land = message.playertrialsland();
    *this = {};
    leftTime = land.lefttime();
    leftCount = land.leftcount();
    for (const auto& stage : land.copyinfolist()) copyInfoList.push_back({stage.copyid(), stage.score()});
    for (const auto& drop : land.dropmsglist())
        dropMsgList.push_back({drop.playerbaseid(), drop.playerbasename(), drop.copyid(), drop.goods()});
}

int GetPlayerTrialsLand::getScore(int copyId) const
{
    const auto stage = std::ranges::find(copyInfoList, copyId, &TrialsLandCopyInfo::copyId);
    return stage == copyInfoList.end() ? -1 : stage->score;
}

void recordTrialDeadline(int secondsLeft)
{
    Timer::getInstance()->recordTime(Deadlines, std::to_string(Map::Waves), secondsLeft * 1000.0);
}

double trialLandMillisecondsLeft()
{
    // The timer counts up from the deadline, so the sign is turned: a delay of -5000 gives 5000 ms
    // left.
    return -Timer::getInstance()->getDelayOfRecordTime(Deadlines, std::to_string(Map::Waves));
}
