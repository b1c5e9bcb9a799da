#include "game/scene/GameMediator.h"

#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/scene/SceneNotices.h"

GameMediator* GameMediator::getInstance()
{
    static auto& instance = *new GameMediator;
    return &instance;
}

GameMediator::GameMediator() = default;

Player* GameMediator::findPlayer(int id) const
{
    return m_players.contains(id) ? m_players.at(id).get() : nullptr;
}

Monster* GameMediator::findMonster(int id) const
{
    return m_monsters.contains(id) ? m_monsters.at(id).get() : nullptr;
}

Npc* GameMediator::FindNpc(int id) const
{
    return m_npcs.contains(id) ? m_npcs.at(id).get() : nullptr;
}

bool GameMediator::removeMonster(int id)
{
    return m_monsters.erase(id);
}

void GameMediator::cleanup()
{
    m_monsters.clear();
}

void GameMediator::LoadCopyResultCallBack()
{
    notify(SceneNotice::ResultMayShow);
}

bool GameMediator::createMap(const SceneInit&)
{
    NOT_BUILT("towns and dungeons with everybody in them");
    return false;
}

bool GameMediator::createMap(const BattleInit&)
{
    NOT_BUILT("towns and dungeons with everybody in them");
    return false;
}

bool GameMediator::createMap(const InitPK&)
{
    NOT_BUILT("towns and dungeons with everybody in them");
    return false;
}

void GameMediator::createPlayer(const ScenePlayer&, bool)
{
    NOT_BUILT("towns and dungeons with everybody in them");
}

void GameMediator::createPlayer(const BattlePlayer&, bool)
{
    NOT_BUILT("towns and dungeons with everybody in them");
}

void GameMediator::createPlayer(const PKPlayer&)
{
    NOT_BUILT("towns and dungeons with everybody in them");
}

void GameMediator::createMonster(const BattleMonster&)
{
    NOT_BUILT("towns and dungeons with everybody in them");
}

void GameMediator::createTower(const BattleMonster&)
{
    NOT_BUILT("towns and dungeons with everybody in them");
}

void GameMediator::createNpc(const NpcObject&, bool)
{
    NOT_BUILT("towns and dungeons with everybody in them");
}

void GameMediator::removeAllMonsterAndDelete(bool)
{
    NOT_BUILT("towns and dungeons with everybody in them");
}

void GameMediator::LoadStory(int, StoryEnd)
{
    NOT_BUILT("towns and dungeons with everybody in them");
}

void GameMediator::SetLoadStory(bool, int)
{
    NOT_BUILT("towns and dungeons with everybody in them");
}

bool GameMediator::LoadStartStory()
{
    NOT_BUILT("towns and dungeons with everybody in them");
    return false;
}

void GameMediator::showCopyResult()
{
    NOT_BUILT("towns and dungeons with everybody in them");
}
