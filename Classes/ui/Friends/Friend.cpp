/*
 * Keeps the player's friends and black list as two vectors, and answers questions about them by id
 * or name. An entry's falg decides which list it goes into. New entries and changes of status are
 * placed so that those online stand before the others, an order that push_back counts on.
 * Positions are therefore good only until the next change.
 */
#include "ui/Friends/Friend.h"

#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"

#include <algorithm>

namespace
{
using List = std::vector<PlayerFriend>;

int countOnline(const List& list)
{
    return int(std::ranges::count_if(list, &PlayerFriend::isOnline));
}

// Gives the first match, or -1 when there is none.
int positionIn(const List& list, const auto& value, auto member)
{
    const auto found = std::ranges::find(list, value, member);
    return found == list.end() ? -1 : int(found - list.begin());
}
}

Friend* Friend::getInstance()
{
    // The object is never deleted, so it can still be used while other statics are destroyed at
    // exit.
    static auto& instance = *new Friend;
    return &instance;
}

int Friend::getGoodFriendOnLineNum() const
{
    return countOnline(m_friends);
}

int Friend::getBlackListOnLineNum() const
{
    return countOnline(m_blackList);
}

int Friend::getGoodFriendListPosition(int playerId) const
{
    return positionIn(m_friends, playerId, &PlayerFriend::friendId);
}

int Friend::getBlackListPosition(int playerId) const
{
    return positionIn(m_blackList, playerId, &PlayerFriend::friendId);
}

PlayerFriend Friend::getGoodFriendFromID(int playerId) const
{
    const int index = getGoodFriendListPosition(playerId);
    // Someone who is not a friend gives a default entry; otherwise the caller gets a copy.
    return index < 0 ? PlayerFriend() : m_friends[index];
}

int Friend::getFriendId(const std::string& name) const
{
    // Friends are searched first, so a name in both lists gives the friend's id.
    for (const List* list : {&m_friends, &m_blackList})
        if (const int index = positionIn(*list, name, &PlayerFriend::name); index >= 0)
            return (*list)[index].friendId;
    return 0;
}

bool Friend::getFriendIs(const std::string& name) const
{
    // The player's own name counts as a friend's; the black list is not asked.
    return name == player().nickName || positionIn(m_friends, name, &PlayerFriend::name) >= 0;
}

List& Friend::listOf(const PlayerFriend& entry)
{
    return entry.falg == FRIENDFLAG_GOOD ? m_friends : m_blackList;
}

void Friend::push_back(PlayerFriend entry)
{
    const List& list = listOf(entry);
    // Someone online goes behind the others online, someone offline to the end: with 2 of 5 online
    // the index is 2 or 5.
    const int index = entry.isOnline() ? countOnline(list) : int(list.size());
    insert(index, std::move(entry));
}

void Friend::insert(int index, PlayerFriend entry)
{
    List& list = listOf(entry);
    // An index out of range is moved to the nearer end.
    list.insert(list.begin() + std::clamp(index, 0, int(list.size())), std::move(entry));
}

void Friend::eraseFriendList(int playerId)
{
    for (List* list : {&m_friends, &m_blackList})
        if (const int index = positionIn(*list, playerId, &PlayerFriend::friendId); index >= 0)
            list->erase(list->begin() + index);
}

// Moves the entry to the front when it is now online, else to the end, and returns the position it
// had before, or -1 for an unknown id. The search stops at the first list that has the id.
int Friend::updatePlayerStatus(int status, int playerId)
{
    for (List* list : {&m_friends, &m_blackList})
    {
        const int index = positionIn(*list, playerId, &PlayerFriend::friendId);
        if (index < 0) continue;
        // Copied before the erase, which destroys the original.
        PlayerFriend entry = (*list)[index];
        list->erase(list->begin() + index);
        entry.status = status;
        insert(entry.isOnline() ? 0 : int(list->size()), entry);
        return index;
    }
    return -1;
}

void Friend::clearFriendList()
{
    m_friends.clear();
    m_blackList.clear();
}
