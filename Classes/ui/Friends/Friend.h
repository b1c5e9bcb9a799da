#pragma once

#include <string>
#include <vector>

enum FRIENDFLAG : int   // a list of players; Friend keeps the first two
{
    FRIENDFLAG_GOOD,
    FRIENDFLAG_BLACK,
    FRIENDFLAG_ARMY,
    FRIENDFLAG_NEARBY,
};

struct PlayerFriend
{
    int playerFriendId = 0;   // of the entry
    std::string name;
    int sex = 0;
    int friendId = 0;   // of the player
    int falg = 0;       // 0 a friend, otherwise on the black list
    int status = 0;     // 0 online
    int occupation = 0, level = 0;
    std::string armyName;
    int fight = 0, vipLevel = 0;

    bool isOnline() const { return status == 0; }

    void parser(const auto& message)   // the Friend of any package
    {
        playerFriendId = message.playerfriendid();
        name = message.name();
        sex = message.sex();
        friendId = message.friendid();
        falg = message.falg();
        status = message.status();
        occupation = message.occupation();
        level = message.level();
        armyName = message.armyname();
        fight = message.fight();
        vipLevel = message.viplevel();
    }
};

// The player's friends and his black list. In both, those who are online come first; so their order changes
// at any time, and a window remembers a player's id.
class Friend
{
public:
    static Friend* getInstance();

    std::vector<PlayerFriend> getGoodFriendVec() const { return m_friends; }
    std::vector<PlayerFriend> getBlackListVec() const { return m_blackList; }
    int getGoodFriendOnLineNum() const;
    int getBlackListOnLineNum() const;   // unused

    int getGoodFriendListPosition(int playerId) const;   // -1 when he isn't there
    int getBlackListPosition(int playerId) const;
    PlayerFriend getGoodFriendFromID(int playerId) const;   // an empty record when he is no friend
    int getFriendId(const std::string& name) const;         // in either list, or 0
    bool getFriendIs(const std::string& name) const;        // a friend, or the player himself

    void push_back(PlayerFriend entry);   // last among those online, or last of all
    void insert(int index, PlayerFriend entry);
    void eraseFriendList(int playerId);                 // from both lists
    int updatePlayerStatus(int status, int playerId);   // gives the index that he had, or -1
    void clearFriendList();

private:
    std::vector<PlayerFriend>& listOf(const PlayerFriend& entry);

    std::vector<PlayerFriend> m_friends, m_blackList;
};
