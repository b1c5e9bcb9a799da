/*
 * Keeps tables of who is on the map, by id, and fills them from the server's records. The
 * constructor ties notices to handlers; the create functions build an actor, give it its values
 * and enter it into its table, or do nothing while no map runs. In a town, players beyond the
 * display setting wait as plain records in m_hiddenPlayers, and they change tables when the
 * setting does. The handles are weak, so an entry may outlast its node and read null.
 */
#include "game/scene/GameMediator.h"
#include "game/world/World.h"

#include "common/platform/DeviceChecks.h"
#include "engine/render/TextureCache.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/CityWarTower.h"
#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/actors/WorldBoss.h"
#include "game/scene/DropMaterial.h"
#include "game/scene/Npc.h"
#include "game/scene/OnMap.h"
#include "game/scene/SceneEffects.h"
#include "game/scene/SceneNotices.h"
#include "game/world/SystemSetData.h"

#include <span>

using namespace onMap;

namespace
{
// Unscoped, so that the plain int from playersShown() can be compared with these values and
// switched on.
enum PlayersShown : int   // the setting
{
    All,
    Some,
    HeroAlone,
};
// Both count everyone in m_players, the hero included. MostBroughtBack limits only the return of
// hidden players: with 30 on the map and 200 hidden, 20 come back and 180 stay hidden. Newcomers
// under All aren't held to it.
constexpr std::size_t SomePlayers = 30, MostBroughtBack = 50;

int playersShown()
{
    return World::getInstance()->getSystemSetData().playersShown;
}

void preload(std::span<const int> effects)
{
    for (int effect : effects) EffectFactory::GetInstance()->AddImageCache(effect, EffectFactory::Purgeable);
}

void spareMemory(Avatar* avatar)
{
    // Used for other players and for NPCs, never for the hero, who keeps his textures even when
    // memory is short.
    if (avatar && !memoryAllowLoadAvatar()) avatar->setRunningWithoutTexture();
}

void setHealth(Player* player, int maxHp, int hp, int maxMp, int mp)
{
    player->setMaxHP(maxHp);
    player->setHP(hp);
    player->setMaxMP(maxMp);
    player->setMP(mp);
}
}

GameMediator* GameMediator::getInstance()
{
    static auto& instance = *new GameMediator;
    return &instance;
}

// Runs once, at the first getInstance(); notices sent before that don't reach these handlers.
GameMediator::GameMediator()
{
    listen(NetNotice::InitScene, &GameMediator::_onInitScene);
    listen(NetNotice::InitDungeon, &GameMediator::_onInitCopy);
    listen(NetNotice::InitDuel, &GameMediator::_onInitPK);
    listen(SceneNotice::TownLoaded, &GameMediator::_onEnterTown);
    listen(SceneNotice::DungeonLoaded, &GameMediator::_onEnterCopy);
    listen(SceneNotice::DuelLoaded, &GameMediator::_onEnterPK);
    listen(NetNotice::ResultStory, &GameMediator::_onInitStory);
    listen(NetNotice::EnterStory, &GameMediator::_onEnterStory);

    listen(NetNotice::AddPlayer, &GameMediator::_onAddCharacter);
    listen(NetNotice::AddSiegePlayer, &GameMediator::_onAddBattleCharacter);
    listen(NetNotice::RemovePlayer, &GameMediator::_onRemoveCharacter);
    listen(NetNotice::PlayerLook, &GameMediator::_onUpdatePlayerBody);
    listen(UiNotice::PlayersShown, &GameMediator::_onSetDisplayPlayerNumber);
    listen(NetNotice::AddMonsters, &GameMediator::_onAddMonster);
    // Shares its handler with the ordinary monsters, so a change there affects both.
    listen(NetNotice::AddTrialMonsters, &GameMediator::_onAddMonster);
    listen(NetNotice::AddGate, &GameMediator::_onAddCopyPortal);
    listen(NetNotice::RemoveGate, &GameMediator::_onRemoveCopyGate);
    listen(SceneNotice::NpcState, &GameMediator::_onUpdateNpcState);
    listen(SceneNotice::HeroTitle, &GameMediator::_onUpdateTitleName);
    listen(UiNotice::PlayerArmy, &GameMediator::_onUpdateArmyName);
    listen(SceneNotice::HeroRenamed, &GameMediator::_onUpdateNickName);
    listen(NetNotice::RandomNames, &GameMediator::_onRandomName);
    listen(GameNotice::MilitaryRank, &GameMediator::_onUpdateMilitaryrank);

    listen(NetNotice::Walk, &GameMediator::_onUnsynchTargetMove);
    listen(NetNotice::TimedWalk, &GameMediator::_onSynchTargetMove);
    listen(NetNotice::CorrectPosition, &GameMediator::_onAdjustCharacterPosition);
    listen(NetNotice::Attack, &GameMediator::_onAttackSynch);
    listen(NetNotice::Hurt, &GameMediator::_onHurtSynch);
    listen(NetNotice::Hp, &GameMediator::_onHpUpdate);
    listen(NetNotice::Mp, &GameMediator::_onMpUpdate);
    listen(UiNotice::Revive, &GameMediator::_onPlayerRevive);
    listen(UiNotice::ItemCooldowns, &GameMediator::_onUpdateItemCd);

    listen(NetNotice::WorldBoss, &GameMediator::_onWorldBossEnterWaiting);
    listen(NetNotice::WorldBossHp, &GameMediator::_onWorldBossUpdateHp);
    listen(NetNotice::WorldBossEnd, &GameMediator::_onWorldBossEndTip);
    listen(NetNotice::EnterSiege, &GameMediator::_onCityWarEnterWaiting);
    listen(NetNotice::SiegeLines, &GameMediator::_onCityWarGetLineList);
    listen(NetNotice::SiegeHostChanged, &GameMediator::_onCityWarHostChange);
    listen(NetNotice::SiegeLoaded, &GameMediator::_onCityWarLoadFinish);
    listen(NetNotice::Statue, &GameMediator::getSculptureData);
    listen(UiNotice::StatueNpc, &GameMediator::_onUpdateSculptureNpc);
}

Player* GameMediator::findPlayer(int id) const
{
    return find(m_players, id);
}

Monster* GameMediator::findMonster(int id) const
{
    return find(m_monsters, id);
}

Npc* GameMediator::FindNpc(int id) const
{
    return find(m_npcs, id);
}

void GameMediator::cleanup()
{
    // Clears the tables without removing nodes, so it suits a scene whose actors go by themselves.
    // The statue's id and the last scene starts are kept.
    m_players.clear();
    m_npcs.clear();
    m_monsters.clear();
    m_hiddenPlayers.clear();
    m_worldBosses.clear();
    m_towers.clear();
    m_gates.clear();
    // Gives up the strong references that kept the preloaded objects alive.
    m_preloaded.clear();
}

// Players

void GameMediator::createPlayer(const ScenePlayer& record, bool asyncAvatar)
{
    Map* map = Map::getRunningInstance();
    if (!map) return;
    // The hero takes one of the places. With Some and 30 entries, the next newcomer is hidden.
    const bool isFull =
        playersShown() == HeroAlone || (playersShown() == Some && m_players.size() >= SomePlayers);
    // The hero and those already on the map pass even when it is full, since they need no new
    // place.
    const bool isShown = isHero(record.playerBaseId) || findPlayer(record.playerBaseId);
    // Only towns hide players. A later record of the same player replaces the one that waits, so
    // he comes back with his latest data.
    if (isFull && isOnMap(Map::Town) && !isShown) return void(m_hiddenPlayers[record.playerBaseId] = record);

    Player* player = addTownPlayer(record, asyncAvatar);
    if (!isHero(record.playerBaseId)) return;
    // A hero whose place can't be walked on would be stuck, so he moves to the point that
    // findNearPoint() gives for the middle of the map.
    if (!map->isWalkable(player->getPosition()))
        player->setPosition(
            map->findNearPoint({float(map->getMapWidth() / 2), float(map->getMapHeight() / 2)}));
    preload(SceneEffect::OfTowns);
}

Player* GameMediator::addTownPlayer(const ScenePlayer& record, bool asyncAvatar)
{
    const int id = record.playerBaseId;
    // The old entry has to go before the new one comes, or the same player would stand there
    // twice.
    if (leave(m_players, id)) logLine("========== add the same player again ==========");
    Player* player = Player::create(record, isHero(id), asyncAvatar);
    // The leading colons are needed because the local variable player hides the function of that
    // name.
    const PlayerAttribute& attribute = ::player().playerAttribute;
    if (isHero(id))
        setHealth(player, attribute.hp, attribute.hp, attribute.mp, attribute.mp);
    else
        spareMemory(player->getAvatar());
    enter(m_players, id, player, record.movex, record.movey);
    // Keeps an id out of both tables at once, or showHiddenPlayers() could later add a player who
    // is already there.
    m_hiddenPlayers.erase(id);
    return player;
}

// In a fight the display setting doesn't count and nobody is hidden. The record has current and
// maximum values apart, so a player who joins wounded stays wounded.
void GameMediator::createPlayer(const BattlePlayer& record, bool asyncAvatar)
{
    if (!Map::getRunningInstance()) return;
    const int id = record.playerBaseId;
    leave(m_players, id);
    Player* player = Player::create(record, isHero(id), asyncAvatar);
    setHealth(player, record.maxHp, record.hp, record.maxMp, record.mp);
    if (!isHero(id)) spareMemory(player->getAvatar());
    enter(m_players, id, player, record.x, record.y);
    if (!isHero(id)) return;

    ::player().resurrectionCount = record.recoverTime;
    preload(SceneEffect::OfFights);
}

void GameMediator::createPlayer(const PKPlayer& record)
{
    if (!Map::getRunningInstance()) return;
    const int id = record.playerBaseId;
    Player* player = Player::create(record, isHero(id));
    // The record's single values serve as both current and maximum, so a duel begins at full
    // health.
    setHealth(player, record.hp, record.hp, record.mp, record.mp);
    enter(m_players, id, player, record.x, record.y);
    if (isHero(id)) preload(SceneEffect::OfFights);
}

void GameMediator::_onSetDisplayPlayerNumber()
{
    const Map* map = Map::getRunningInstance();
    if (!map || map->isBattleMode()) return;   // a new choice may be confirmed when a fight has begun
    switch (playersShown())
    {
    case All:
        showHiddenPlayers(MostBroughtBack);
        break;
    case Some:
        // At most one of these two calls has work to do. With 45 on the map the first goes down to
        // 30 and the second finds no room; with 12 the first returns at once and the second fills
        // up to 30.
        hidePlayers(SomePlayers);
        showHiddenPlayers(SomePlayers);
        break;
    case HeroAlone:
        // The one who remains is the hero, whom hidePlayers() passes over.
        hidePlayers(1);
        break;
    }
}

void GameMediator::showHiddenPlayers(std::size_t upTo)
{
    // extract() takes the record out of the table but keeps it alive until the call ends, although
    // addTownPlayer() erases the same id. Each round adds one player, lowest id first, so the loop
    // ends when the table is empty or the limit reached.
    while (!m_hiddenPlayers.empty() && m_players.size() < upTo)
        addTownPlayer(m_hiddenPlayers.extract(m_hiddenPlayers.begin()).mapped(), true);
}

void GameMediator::hidePlayers(std::size_t downTo)
{
    // Walks over a copy, because leave() takes entries out of m_players and would spoil the
    // iteration.
    for (const auto& [id, player] : ById<Player>(m_players))
    {
        if (m_players.size() <= downTo) return;
        if (isHero(id)) continue;
        // A null handle has no record left to save; its entry is merely dropped.
        if (player) m_hiddenPlayers[id] = player->getScenePlayer();
        leave(m_players, id);
    }
}

// Monsters and others

void GameMediator::createMonster(const BattleMonster& record)
{
    if (!Map::getRunningInstance()) return;
    // On the map of the world boss the record becomes a WorldBoss in a table of its own, so
    // findMonster() doesn't find it.
    if (!isOnMap(Map::WorldBoss)) return addMonster(record, record.monsterAttribute.hp);
    WorldBoss* boss = put(Map::getRunningInstance(), WorldBoss::create(record));   // at a place of its own
    if (boss) m_worldBosses[record.id] = boss;
}

void GameMediator::addMonster(const BattleMonster& record, int maxHp)
{
    leave(m_monsters, record.id);
    Monster* monster = Monster::create(record.id, record.partList, record.effectList);
    // Position and born point share this converted place, while enter() below gets the record's
    // own coordinates.
    const Point place = Map::getRunningInstance()->flipped(record.x, record.y);
    monster->setPosition(place);
    monster->SetBornPoint(place);
    monster->setMaxHP(maxHp);
    monster->setHP(record.hp);
    monster->setBattleMonster(record);
    enter(m_monsters, record.id, monster, record.x, record.y);
    // Sent after enter(), so that listeners already find the monster in the table.
    notify(SceneNotice::MonstersChanged);

    // Loads the pictures while the monster still lives, so that its drops needn't wait for them.
    // An itemId of 0 is an empty place. The number matters for silver: 5000 loads the second
    // picture, the same that DropMaterial will show.
    for (const DropInfo& drop : record.dropList)
        if (drop.itemId != 0) TextureCache::get().load(getDropIconFile(drop.itemId, drop.number));
}

void GameMediator::createTower(const BattleMonster& record)
{
    // A tower comes from a monster's record but has its own table, so the functions for monsters
    // pass it by.
    if (Map::getRunningInstance())
        enter(m_towers, record.id, CityWarTower::create(record), record.x, record.y);
}

void GameMediator::createNpc(const NpcObject& record, bool asyncAvatar)
{
    if (!Map::getRunningInstance()) return;
    Npc* npc = Npc::create(record, asyncAvatar);
    // Npc::create() may give nothing, and then the table stays as it was.
    if (!npc) return;
    spareMemory(npc->getAvatar());
    enter(m_npcs, record.id, npc, record.x, record.y);
    // Remembers which NPC is the statue; if several come, the last one counts.
    if (record.functionId == Npc::Statue) m_sculptureId = record.id;
}

bool GameMediator::removeMonster(int id)
{
    // erase() returns how many entries went, 0 or 1, which becomes the answer. The node stays on
    // the map.
    return m_monsters.erase(id);
}

void GameMediator::removeAllMonsterAndDelete(bool removeNodes)
{
    // The table is empty before the first node goes, so whatever runs while a node leaves can't
    // disturb this loop and finds no monsters listed. Without removeNodes only the table is
    // emptied.
    for (const auto& [id, monster] : std::exchange(m_monsters, {}))
        if (monster && removeNodes) monster->removeFromParent();
}
