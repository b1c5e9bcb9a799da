/*
 * Keeps the server's last report on the player's dungeons and answers questions about it. Each
 * report replaces the whole map before ProgressArrived goes out, so listeners read the new state.
 * Areas and quests aren't stored here but looked up on each call.
 */
#include "ui/Copy/GameCopy.h"

#include "common/text/ParseBaseData.h"
#include "game/quests/TaskMediator.h"
#include "game/scene/Map.h"
#include "game/tables/DungeonTables.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "proto/PlayerCopyProto.pb.h"
#include "ui/Copy/CopyNotices.h"

const char* CopyScore::gradeOf(int score, const char* otherwise)
{
    constexpr const char* Grades[] = {"SSS", "SS", "S", "A", "B", "C", "D"};
    // Best is 1, so a score of 3 gives Grades[2], "S"; 0 or 8 gives the caller's text.
    return score >= Best && score <= Worst ? Grades[score - Best] : otherwise;
}

GameCopy::GameCopy()
{
    busFor<UiNotice::Reply>->addObserver<Packet>(
        UiNotice::DungeonProgress, this, &GameCopy::getPlayerCopyInfo);
}

GameCopy::~GameCopy()
{
    busFor<UiNotice::Reply>->removeObserver(this);
}

void GameCopy::getPlayerCopyInfo(const CReadNetData& reply)
{
    const auto progress = reply.parse<proto::PlayerCopy::PlayerCopy>();
    m_nAreaReward = progress.areareward();
    m_mapCopyInfo.clear();
    m_nLastCopyId = 0;
    for (const auto& dungeon : progress.playercopylist())
    {
        m_nLastCopyId = dungeon.copyid();
        // insert() keeps the first of two entries with one id. m_nLastCopyId follows the order of
        // the message and need not be the highest id.
        m_mapCopyInfo.insert({m_nLastCopyId, {m_nLastCopyId, dungeon.score(), dungeon.extrareward()}});
    }
    notify(CopyNotice::ProgressArrived);
}

int GameCopy::getPlayerCopyInfoScore(int copyId) const
{
    const auto found = m_mapCopyInfo.find(copyId);
    return found == m_mapCopyInfo.end() ? CopyScore::Unknown : found->second.m_nScore;
}

bool GameCopy::getExtraReward(int copyId) const
{
    const auto found = m_mapCopyInfo.find(copyId);
    // A dungeon that isn't in the report counts as having nothing left to take.
    return found == m_mapCopyInfo.end() || found->second.m_nExtraReward != 0;
}

int GameCopy::getCopyInfoMapMapId() const
{
    // Falls back to the running map's id when the last dungeon has no record or no area, and to 0
    // when no map runs.
    if (const GameCopyData* last = getGameCopy(m_nLastCopyId); last && last->areaid != 0) return last->areaid;
    const Map* map = Map::getRunningInstance();
    return map ? map->GetMapID() : 0;
}

bool GameCopy::getPlayerCopyTask(int copyId) const
{
    const GameCopyData* dungeon = getGameCopy(copyId);
    TaskMediator* quests = World::getInstance()->getTaskMed();
    if (!dungeon || !quests) return false;

    std::vector<int> questIds;
    parseBaseData(questIds, dungeon->task);
    return std::ranges::any_of(questIds, [&](int id) { return quests->getTask()->taskDoNotIs(id); });
}
