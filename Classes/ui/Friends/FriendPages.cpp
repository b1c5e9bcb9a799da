/*
 * Supplies the four pages of the friend window with their players, each from another source. The
 * friends and the black list are read from Friend at every call of getPlayers, whereas the army
 * page keeps its own copy and the nearby page takes a snapshot, kept in the mediator. In each init
 * the base comes first and reload last, when the source is ready.
 */
#include "ui/Friends/FriendPages.h"

#include "game/actors/Player.h"
#include "game/scene/GameMediator.h"
#include "game/world/World.h"
#include "ui/Friends/FriendMediator.h"
#include "ui/Friends/PlayerActions.h"

namespace
{
// Takes any records for which PlayerSummary::of exists and keeps their order, so an index on a
// page of friends fits the list it was read from.
std::vector<PlayerSummary> summariesOf(const auto& records)
{
    std::vector<PlayerSummary> players;
    for (const auto& record : records) players.push_back(PlayerSummary::of(record));
    return players;
}

FriendMediator& mediator()
{
    return *World::getInstance()->getFriendMediator();
}

void forgetNearbyPlayers()
{
    mediator().getTPlayerMap().clear();
    mediator().getTPlayerData().clear();
}

// The key is playerBaseId and not the key of the scene's own maps. try_emplace keeps the first
// record, so somebody who is among both the shown and the hidden players appears once, with the
// record of his actor.
void noteNearbyPlayers()
{
    forgetNearbyPlayers();
    std::map<int, ScenePlayer>& nearby = mediator().getTPlayerData();
    for (const auto& [id, player] : GameMediator::getInstance()->getPlayers())
        if (player) nearby.try_emplace(player->getScenePlayer().playerBaseId, player->getScenePlayer());
    for (const auto& [id, record] : GameMediator::getInstance()->getHidePlayers())
        nearby.try_emplace(record.playerBaseId, record);
}
}

FriendList* FriendList::create()
{
    return created(new FriendList);
}

bool FriendList::init()
{
    if (!PlayerPage::init(FRIENDFLAG_GOOD)) return false;
    addFriendButton();
    reload();
    return true;
}

std::vector<PlayerSummary> FriendList::getPlayers() const
{
    return summariesOf(Friend::getInstance()->getGoodFriendVec());
}

FriendBlackList* FriendBlackList::create()
{
    return created(new FriendBlackList);
}

bool FriendBlackList::init()
{
    if (!PlayerPage::init(FRIENDFLAG_BLACK)) return false;
    addFriendButton();
    reload();
    return true;
}

std::vector<PlayerSummary> FriendBlackList::getPlayers() const
{
    return summariesOf(Friend::getInstance()->getBlackListVec());
}

FriendArmy* FriendArmy::create(const GetArmyMember& army)
{
    return created(new FriendArmy, army);
}

bool FriendArmy::init(const GetArmyMember& army)
{
    if (!PlayerPage::init(FRIENDFLAG_ARMY)) return false;
    // Has to come before reload, because getPlayers reads m_army.
    m_army = army;
    addFriendButton();
    reload();
    return true;
}

std::vector<PlayerSummary> FriendArmy::getPlayers() const
{
    return summariesOf(m_army.members);
}

NearbyPlayerList* NearbyPlayerList::create()
{
    return created(new NearbyPlayerList);
}

bool NearbyPlayerList::init()
{
    if (!PlayerPage::init(FRIENDFLAG_NEARBY)) return false;
    // The map is empty until this call, so reload has to follow it.
    noteNearbyPlayers();
    reload();
    return true;
}

void NearbyPlayerList::onExit()
{
    // The map belongs to the mediator, which outlives the page; without this the records would
    // stay there after it closes.
    forgetNearbyPlayers();
    PlayerPage::onExit();
}

std::vector<PlayerSummary> NearbyPlayerList::getPlayers() const
{
    std::vector<PlayerSummary> players;
    // The map may hold the player himself, and he is left out here. The rows come in rising order
    // of id.
    for (const auto& [id, record] : mediator().getTPlayerData())
        if (!PlayerActions::isMyself(id)) players.push_back(PlayerSummary::of(record));
    return players;
}
