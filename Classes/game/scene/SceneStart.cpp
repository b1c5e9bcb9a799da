/*
 * Takes the hero into a new scene in two steps. At the server's start message the record is
 * stored, the scene changed, and the map and loading screen put into it. When loading is done, the
 * matching enter method tells the rest of the game and adds the views that the map's type calls
 * for. Town, dungeon and duel have records of their own but share beginScene, load and showMap.
 */
#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "engine/base/MessageBox.h"
#include "game/Effect/EffectCopy.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/Cooldowns.h"
#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/actors/WorldBoss.h"
#include "game/guide/GuideResultManager.h"
#include "game/marks/FlyNumber.h"
#include "game/scene/CopyGateView.h"
#include "game/scene/OnMap.h"
#include "game/scene/SceneEffects.h"
#include "game/scene/SceneNotices.h"
#include "game/scene/SceneTexts.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "proto/InitBattleProto.pb.h"
#include "proto/InitPKProto.pb.h"
#include "proto/InitSceneProto.pb.h"
#include "ui/Battle/BattleWaitView.h"
#include "ui/CommonProgressCue/LoadingProgress.h"
#include "ui/WorldBoss/WorldBossRank.h"

using namespace onMap;

namespace
{
// The map lies below nodes with the default depth 0, the wait view above them, and the loading
// screen covers both.
constexpr int MapZ = -10, WaitViewZ = 100, LoadingZ = 10000;

Node* scene()
{
    return World::getInstance()->getScene();
}

// Has to come before load, which puts the map and loading screen into whatever scene the World has
// at that moment.
void beginScene()
{
    World::getInstance()->transformScene();
    forgetEffects();
}

// The record's type selects the createMap overload. If the map fails, no loading screen appears.
void load(const auto& start)
{
    if (GameMediator::getInstance()->createMap(start))
        put(scene(), LoadingProgress::create(start)).z(LoadingZ);
}

// With the hero in camp 2, the fighters of camp 2 are marked as his. If he is not in the list,
// camp 1 counts as his own.
void markCamps(auto& fighters)
{
    const auto local = std::ranges::find(fighters, player().playerBaseId, &Fighter::playerBaseId);
    const int camp = local == fighters.end() ? 1 : local->camp;
    for (Fighter& fighter : fighters) fighter.isSameCamp = fighter.camp == camp;
}

// The duels whose type the server names; it names none for the plain duel and the new fight.
bool isNamedDuel(int type)
{
    return type == Map::PeakDuel || type == Map::TimedDuel || type == Map::WesternJourney;
}

BattleWaitView* showWaitView(bool waitsForOthers)
{
    return put(scene(), BattleWaitView::create(waitsForOthers))
        .at(getScreenMiddle() + Point{0, getScreenOffsetY()})
        .z(WaitViewZ);
}
}

void onMap::forgetEffects()
{
    EffectFactory::GetInstance()->RemoveEffectCopy();
    EffectCopy::GetInstance()->clearAllXFilesNames();
}

bool GameMediator::createMap(const SceneInit& start)
{
    // A scene type other than the two halls counts as a town.
    Map::EMapType type = Map::Town;
    if (start.sceneType == SceneInit::WorldBossHall) type = Map::WorldBossHall;
    if (start.sceneType == SceneInit::SiegeHall) type = Map::SiegeHall;
    return showMap(start.mapId, type, start.sceneId, start.mapName);
}

bool GameMediator::createMap(const BattleInit& start)
{
    return showMap(start.mapId, start.type, start.sceneId, start.mapName);
}

bool GameMediator::createMap(const InitPK& start)
{
    // Used unless the server names one of the special duels: a list without monsters makes a new
    // fight, one with monsters a plain duel.
    const int plainType = start.monsterList.empty() ? Map::NewFight : Map::PlainDuel;
    return showMap(
        start.mapId, isNamedDuel(start.mapType) ? start.mapType : plainType, start.sceneId, start.mapName);
}

bool GameMediator::showMap(int mapId, int type, int sceneId, const std::string& name)
{
    Map* map = Map::create(mapId, Map::EMapType(type), sceneId);
    if (!map)
    {
        showNativeMessageBox(text(SceneText::MapFailed) + std::to_string(mapId), "error");
        return false;
    }
    map->setMapName(name);
    Node* holder = Node::create();   // may be shaken while the map scrolls
    put(holder, map);
    put(scene(), holder).z(MapZ);
    return true;
}

// The server starts a scene

void GameMediator::_onInitScene(const CReadNetData& packet)
{
    m_sceneInit.parser(packet.parse<proto::InitScene::InitScene>());
    beginScene();
    player().sceneId = m_sceneInit.mapId;
    Cooldowns::Skills.clear();
    Player::setFightsAlone(false);
    m_resultStoryId = 0;   // of a dungeon that was left before its result
    load(m_sceneInit);
}

void GameMediator::_onInitCopy(const CReadNetData& packet)
{
    m_battleInit.parser(packet.parse<proto::InitBattle::InitBattle>());
    markCamps(m_battleInit.battlePlayerList);
    // Leaves before beginScene, so the present scene stays.
    if (m_battleInit.battlePlayerList.empty()) return showNativeMessageBox(text(SceneText::NoPlayers), "");

    beginScene();
    EffectFactory::GetInstance()->AddImageCache(SceneEffect::Drop, EffectFactory::Kept);
    // The assignment drops what an earlier dungeon had preloaded, so the gates' resources can only
    // be appended after it.
    m_preloaded = FlyNumber::preLoadResource();
    std::ranges::move(CopyGateView::preLoadResource(), std::back_inserter(m_preloaded));
    // Monsters stand still during loading. _onEnterCopy switches their AI on again, but only on
    // maps that start them at once.
    Monster::setRunLocalAI(false);
    WorldBoss::setRunAi(false);
    load(m_battleInit);
}

void GameMediator::_onInitPK(const CReadNetData& packet)
{
    m_pkInit.parser(packet.parse<proto::InitPK::InitPK>());
    // Nothing of the last dungeon may remain in the battle record during a duel.
    m_battleInit = {};
    markCamps(m_pkInit.battlePlayerList);
    beginScene();
    Monster::setRunLocalAI(false);
    load(m_pkInit);
}

// The loading screen is done

void GameMediator::_onEnterTown()
{
    if (!Map::getRunningInstance()) return showNativeMessageBox(text(SceneText::NoMap), "");
    World::getInstance()->m_bInGame = true;
    tutorial().ReciveMsg(ConditionType_Enum::WorldEnteredOrLeft);
    // A start story that is still waiting belongs to a dungeon the hero has not come into; it must
    // not play later.
    m_startStoryPending = false;

    if (isOnMap(Map::WorldBossHall)) notify(UiNotice::WorldBossWaitEntered);
    if (isOnMap(Map::SiegeHall)) notify(UiNotice::SiegeWaitEntered);
    // The halls have sent their own notices above; the town's notice and the request for the
    // statue are for a real town only.
    if (!isOnMap(Map::Town)) return;
    notify(UiNotice::TownEntered);
    tell(MessageId::Statue);
}

void GameMediator::_onEnterCopy(int entry)
{
    const Map* map = Map::getRunningInstance();
    if (!map) return;
    if (map->startsMonstersAtOnce()) Monster::setRunLocalAI(true);
    if (isOnMap(Map::WorldBoss)) put(scene(), WorldBossRank::create());
    if (isOnMap(Map::Room))
    {
        // Alone in m_players, the hero waits for nobody; with two or more the view is told to
        // wait. DungeonEntry::Wait leaves it open, while the other two entries move it on at once.
        BattleWaitView* view = showWaitView(m_players.size() > 1);
        if (entry == DungeonEntry::Rejoin) view->onExitDirect();
        if (entry == DungeonEntry::CountDown) view->onStartDirect();
    }
    notify(UiNotice::BattleEntered);
}

void GameMediator::_onEnterPK()
{
    const Map* map = Map::getRunningInstance();
    if (!map) return;
    notify(UiNotice::BattleEntered);
    // Only the plain duel and the new fight wait for others; the duels named by the server do not.
    showWaitView(!isNamedDuel(map->getMapType()));
}
