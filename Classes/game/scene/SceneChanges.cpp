/*
 * Applies the server's changes to a scene that is already running: players, monsters, portals and
 * the quest icons of NPCs. A handler mostly reads its packet into a record, checks what kind of
 * map is running, and then works through shared helpers on collections keyed by id. A town player
 * is either an object in m_players or just a record in m_hiddenPlayers, so removal and a change of
 * look have to reckon with both.
 */
#include "common/nodes/Screen.h"
#include "common/text/Format.h"
#include "engine/actions/Actions.h"
#include "engine/render/TextureCache.h"
#include "engine/scene/Sprite.h"
#include "game/actors/Player.h"
#include "game/playerState/LocalPlayerWalk.h"
#include "game/playerState/PlayerWalk.h"
#include "game/quests/PlayerTask.h"
#include "game/scene/CopyGateView.h"
#include "game/scene/Npc.h"
#include "game/scene/OnMap.h"
#include "game/scene/SceneNotices.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "proto/AddBattleMonster.pb.h"
#include "proto/AddSceneProto.pb.h"
#include "proto/CopyGateProto.pb.h"
#include "proto/InitBattleProto.pb.h"
#include "ui/Login/Bename.h"

using namespace onMap;

namespace
{
constexpr int FirstWavePicture = 1471, LastWavePicture = 1485;

// Of an NPC's quests one has the icon. Another one takes it unless it has nothing to show, or the first can
// be handed in.
bool takesIcon(const NpcQuestState& quest, const Npc& npc)
{
    // News of the quest that has the icon is let through whatever its state, so Removed or Running
    // can replace what is shown.
    if (quest.taskId == npc.getLastTaskId()) return true;
    const int shown = npc.getLastTaskState();
    const bool hasIcon = quest.state != TaskStatus::Removed && quest.state != TaskStatus::Running;
    // If quest 5 shows Running, quest 7 with Ready takes the icon. If quest 5 shows Ready, quest 7
    // has to wait, and a quest in the state already shown changes nothing.
    return hasIcon && quest.state != shown && shown != TaskStatus::Ready;
}

// A player who is built anew while he walks goes on; the hero still talks to his NPC at the end.
void walkOn(const Player& player, const Player& former)
{
    if (former.getState() != StateId::Walk) return;
    FSMState* walk = player.getStatePtr(StateId::Walk);
    const FSMState* before = former.getStatePtr(StateId::Walk);
    // The new player's state decides the class, and the former state is cast to the same one
    // unchecked. Both players must therefore be of one kind: two heroes or two others.
    if (auto* own = dynamic_cast<LocalPlayerWalk*>(walk))
        own->takeOver(static_cast<const LocalPlayerWalk&>(*before));
    else
        static_cast<PlayerWalk*>(walk)->takeOver(static_cast<const PlayerWalk&>(*before));
    // The walk becomes current only after it has taken over the former one's data.
    walk->getFSMMachine()->setCurrentState(StateId::Walk);
}

// Null without a map as well as during a fight.
Map* peacefulMap()
{
    Map* map = Map::getRunningInstance();
    return map && !map->isBattleMode() ? map : nullptr;
}

// Not the mere opposite of peacefulMap: without a map there is neither peace nor a fight.
bool isInFight()
{
    return Map::getRunningInstance() && !peacefulMap();
}
}

// Players

void GameMediator::_onAddCharacter(const CReadNetData& packet)
{
    ScenePlayer record;
    record.parser(packet.parse<proto::AddScene::AddScene>().sceneplayer());
    if (peacefulMap()) createPlayer(record, true);
}

void GameMediator::_onAddBattleCharacter(const CReadNetData& packet)
{
    BattlePlayer record;
    record.parser(packet.parse<proto::InitBattle::BattlePlayer>());
    // Friend or foe is relative to the hero's camp. Without a hero the record keeps the value it
    // has.
    if (Player* local = Player::getLocalPlayer())
        record.isSameCamp = record.camp == local->getBattlePlayer().camp;
    createPlayer(record, true);
}

void GameMediator::_onRemoveCharacter(const CReadNetData& packet)
{
    int id = 0;
    if (!packet.read(id) || !Map::getRunningInstance()) return;
    // Pending hits are dealt while he is still in m_players, before leave takes him out.
    if (Player* player = findPlayer(id)) player->dealPendingHits();
    leave(m_players, id);
    m_hiddenPlayers.erase(id);
}

void GameMediator::_onUpdatePlayerBody(const CReadNetData& packet)
{
    int id = 0, body = 0, weapon = 0;
    std::vector<int> effects(2);
    packet.read(id, body, weapon, effects[0], effects[1]);
    // The body always counts, a weapon only above 0: body 12 with weapon 0 gives {12}, with weapon
    // 30 {12, 30}.
    std::vector<int> parts{body};
    if (weapon > 0) parts.push_back(weapon);
    // The hero's own data change before any check of the map, so a new look is kept during a fight
    // too. The tied vectors are copied, not moved, and can still be used below.
    if (isHero(id)) std::tie(player().bodyIdList, player().effectList) = std::tie(parts, effects);

    // The reference keeps the old player alive: rebuild takes him out of m_players and then still
    // reads his position, direction and walk.
    const RefPtr<Player> old = findPlayer(id);
    const auto hidden = m_hiddenPlayers.find(id);
    if ((!old && hidden == m_hiddenPlayers.end()) || !peacefulMap()) return;
    ScenePlayer record = old ? old->getScenePlayer() : hidden->second;
    record.partList = parts;
    record.effectList = effects;
    if (old)
        rebuild(*old, record);
    else
        hidden->second = record;
}

void GameMediator::rebuild(Player& old, const ScenePlayer& record)
{
    const int id = record.playerBaseId;
    // Old and new share one id, so the old one has to leave before the new one is added.
    leave(m_players, id);
    Player* player = addTownPlayer(record, false);
    player->setPosition(old.getPosition());
    player->getAvatar()->playAnimate(old.getAvatar()->getDirection());
    walkOn(*player, old);
    if (isHero(id)) notify(SceneNotice::HeroRebuilt);
}

void GameMediator::_onUpdateTitleName()
{
    // The value comes from the hero's data, not from a packet, so those must be up to date before
    // this is called. The same holds for the army name, nickname and rank below.
    if (Player* hero = Player::getLocalPlayer()) hero->setTitleName(player().titleName);
}

void GameMediator::_onUpdateArmyName()
{
    if (Player* hero = Player::getLocalPlayer()) hero->setArmyName(player().armyName);
}

void GameMediator::_onRandomName(const CReadNetData& packet)
{
    Bename::onOfferedNames(packet);
}

void GameMediator::_onUpdateNickName()
{
    if (Player* hero = Player::getLocalPlayer()) hero->setNickName(player().nickName);
}

void GameMediator::_onUpdateMilitaryrank()
{
    if (Player* hero = Player::getLocalPlayer()) hero->setMilitaryRank(player().militaryRank);
}

// Monsters

void GameMediator::_onAddMonster(const CReadNetData& packet)
{
    AddBattleMonster wave;
    wave.parser(packet.parse<proto::AddBattleMonster::AddBattleMonster>());
    // Without a banner, as on maps of other types, the monsters come at once.
    Sprite* banner = isOnMap(Map::Waves) ? Sprite::create("battleNumber/next_ware.png") : nullptr;
    if (!banner) return _onCreateNextMonster(wave);

    put(World::getInstance()->getScene(), banner).at(getScreenMiddle()).scale(0);
    // The wave is captured by copy, because the local record is gone when this runs, about 1.2
    // seconds later (0.2 of growing, 1 of waiting). The banner goes last, as the action that is
    // running belongs to it.
    auto arrive = [=, this] {
        _onCreateNextMonster(wave);
        banner->removeFromParent();
    };
    banner->runAction(act::sequence({act::scaleTo(0.2f, 1), act::wait(1), act::call(banner, arrive)}));
}

void GameMediator::_onCreateNextMonster(const AddBattleMonster& wave)
{
    // Asked only now, since the fight may have ended while the banner was shown.
    if (!isInFight()) return;
    for (const BattleMonster& record : wave.monsterList) addMonster(record, record.hp);
    // Both ends are included, which makes 15 pictures.
    for (int picture = FirstWavePicture; picture <= LastWavePicture; ++picture)
        TextureCache::get().load(formatText("Effect/UI/material/%d.png", picture));
}

// Portals and NPCs

void GameMediator::_onAddCopyPortal(const CReadNetData& packet)
{
    CopyGate gates;
    gates.parser(packet.parse<proto::copyGateProto::CopyGate>());
    if (!isInFight()) return;
    // The depth follows the place on the map: a gate at y 300 gets z 300.
    for (const CopyGateVo& gate : gates.copyGateList)
        enter(m_gates, gate.gateId, CopyGateView::create(gate), gate.x, gate.y).z(gate.y);
}

void GameMediator::_onRemoveCopyGate(const CReadNetData& packet)
{
    if (int id = 0; packet.read(id)) leave(m_gates, id);
}

void GameMediator::_onUpdateNpcState(const NpcQuestState& quest)
{
    Npc* npc = FindNpc(quest.npcId);
    if (!npc || !takesIcon(quest, *npc)) return;
    // Icon, id and state have to change together, because takesIcon judges the next quest by the
    // last two.
    npc->setTaskIcon(quest.state);
    npc->setLastTaskId(quest.taskId);
    npc->setLastTaskState(quest.state);
}
