#include "engine/actions/Actions.h"
#include "game/Story/StoryManager.h"
#include "game/actors/Player.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/scene/OnMap.h"
#include "game/scene/SceneNotices.h"
#include "game/scene/TimeSlowly.h"
#include "game/tables/DungeonTables.h"
#include "game/tables/Table.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Battle/AttributeAdditionUI.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/notices/LoadingManager.h"

using namespace onMap;

namespace
{
// A new hero sees the first, fights, sees one of the other two, and goes to the first town.
enum EnterStory : int
{
    Prologue = 1,
    AfterFight,
    AfterFightToo,
};
constexpr int FirstTown = 2010101;
constexpr int StoryDelayTag = 1;   // of the map's action

bool followsFight(int story)
{
    return story == AfterFight || story == AfterFightToo;
}
}

// A story lies above the offer to revive a fallen hero, as a dungeon's result does.
void GameMediator::LoadStory(int storyId, StoryEnd end)
{
    m_startStoryPending = false;
    const World& world = *World::getInstance();
    put(world.getScene(), StoryManager::create(storyId, player().bodyIdList, end))
        .z(SceneZ::DungeonResult)
        .tag(StoryManager::TagInScene);
}

// Before a dungeon

void GameMediator::SetLoadStory(bool pending, int dungeonId)
{
    m_startStoryPending = pending;
    m_startStoryDungeon = dungeonId;
}

bool GameMediator::LoadStartStory()
{
    const GameCopyData* dungeon = World::getGameCopyMap().find(m_startStoryDungeon);
    // The hero may come into another dungeon, after the story's own has refused him.
    const bool isAnother = m_startStoryDungeon != player().lastCopyId;
    if (!m_startStoryPending || isAnother || !dungeon || dungeon->startStory <= 0) return false;
    LoadStory(dungeon->startStory, &GameMediator::LoadCopyResourceCallBack);
    return true;
}

void GameMediator::LoadCopyResourceCallBack()
{
    // It announces the dungeon, also when it has nothing to show.
    put(World::getInstance()->getScene(), AttributeAdditionUI::create(DungeonEntry::Wait));
    if (Player* player = Player::getLocalPlayer(); player && player->isDeath()) player->onActorDeath(player);
}

// After a dungeon

void GameMediator::_onInitStory(const CReadNetData& packet)
{
    if (!packet.read(m_resultStoryId)) return;
    const bool isSlow = World::getInstance()->getScene()->getChildByTag(TimeSlowly::Tag);
    if (m_resultStoryId > 0 && !isSlow) showCopyResult();
}

void GameMediator::showCopyResult()
{
    if (const int story = std::exchange(m_resultStoryId, 0); story > 0)
        LoadStory(story, &GameMediator::LoadCopyResultCallBack);
    else
        LoadCopyResultCallBack();
}

void GameMediator::LoadCopyResultCallBack()
{
    notify(SceneNotice::ResultMayShow);
}

// A new hero's way into the world

void GameMediator::_onEnterStory(const CReadNetData& packet)
{
    if (!packet.read(m_enterStoryId)) return;
    if (!followsFight(m_enterStoryId))
    {
        if (m_enterStoryId == Prologue) World::getInstance()->transformScene();
        LoadStory(m_enterStoryId, &GameMediator::LoadEnterStoryCallBack);
    }
    else if (Map* map = Map::getRunningInstance())
    {
        map->stopActionByTag(StoryDelayTag);
        Action* delay = act::sequence({act::wait(2), act::call(this, &GameMediator::playStoryAfterFight)});
        delay->setTag(StoryDelayTag);
        map->runAction(delay);
    }
    World::getInstance()->m_bInGame = true;
}

void GameMediator::playStoryAfterFight()
{
    removeAllMonsterAndDelete(true);
    if (isOnMap(Map::Tutorial))
        tutorial().AddUIElement(
            nullptr, Map::getRunningInstance(), Size{1, 1}, ElementKind::Slot, GuideWindow::BattleControls,
            BattleElement::StoryMap);
    LoadStory(m_enterStoryId, &GameMediator::LoadEnterStoryCallBack);
}

void GameMediator::LoadEnterStoryCallBack()
{
    if (m_enterStoryId == Prologue)
    {
        leaveIfRefused(MessageId::EnterStory);
        tell(MessageId::EnterStory, m_enterStoryId);
    }
    if (!followsFight(m_enterStoryId)) return;
    forgetEffects();
    leaveIfRefused(MessageId::ChangeMap);
    tell(MessageId::ChangeMap, FirstTown);
}

// The story has left nothing to do in this scene: a refusal of the next one leads back to the login.
void GameMediator::leaveIfRefused(int request)
{
    const auto onFailure = [](int error) {
        if (error != LoadingManager::TimedOut) World::getInstance()->logoutGame();
    };
    m_nextScene.end();
    m_nextScene.onFailure({World::getInstance()->getScene(), onFailure});
    m_nextScene.begin(request, nullptr, 600);   // however slow the line is
}
