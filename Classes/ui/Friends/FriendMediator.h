#pragma once

#include "engine/base/Object.h"
#include "game/records/SceneRecords.h"

#include <map>
#include <memory>

class CReadNetData;
class Player;

struct AddMyFriend   // somebody who has made the player his friend
{
    int friendId = 0;
    std::string name;
    int level = 0, occupation = 0, fight = 0;
};

void parserAddMyFriend(AddMyFriend& record, const auto& message)
{
    record = {message.friendid(), message.name(), message.level(), message.occupation(), message.fight()};
}

struct AddFriendRequest
{
    static constexpr int FromDialog = 3;   // as a friend

    std::string name;
    int flag = 0;   // FromDialog, or a FRIENDFLAG
};

// Asks the server about friends, and keeps Friend up to date by its replies. Windows use PlayerActions.h.
class FriendMediator : public Object
{
public:
    static std::shared_ptr<FriendMediator> create();
    FriendMediator();

    void sendGetFriendList();   // unused
    void sendAddFriend(const std::string& name, int flag);
    void sendDeleteFriend(int playerId);
    void sendViewFriendEquipment(const std::string& name);   // the reply opens his character panel

    const std::vector<AddMyFriend>& getAddMyFriendVec() const { return m_addedMe; }   // unused
    void clearAddMyFriendVec() { m_addedMe.clear(); }                                 // unused

    std::map<int, WeakPtr<Player>>& getTPlayerMap() { return m_nearbyActors; }   // always empty
    // The players nearby, by id, while their page is open.
    std::map<int, ScenePlayer>& getTPlayerData() { return m_nearbyRecords; }

private:
    void sendUiAddFriendProtos(const AddFriendRequest& request);
    void sendUiDelFriendProtos(int playerId);

    void getFriendListSucceed(const CReadNetData& packet);
    void getAddFriendProtos(const CReadNetData& packet);
    void getDelFriend(const CReadNetData& packet);
    void viewFriendEquipment(const CReadNetData& packet);
    void friendsOnlineMsg(const CReadNetData& packet);
    void addPlayer(const CReadNetData& packet);

    std::vector<AddMyFriend> m_addedMe;
    std::map<int, WeakPtr<Player>> m_nearbyActors;
    std::map<int, ScenePlayer> m_nearbyRecords;
};
