/*
 * Passes the windows' wishes on to the server and writes its replies into Friend. A request
 * changes nothing here: the lists are altered when the reply comes, and after an addition or a
 * deletion a notice follows the change, so that whoever hears it reads the new lists. Adding
 * somebody and moving him to the other list take the same path, told apart by the flag. Those who
 * have added the player are gathered in m_addedMe until somebody clears it.
 */
#include "ui/Friends/FriendMediator.h"

#include "common/Texts.h"
#include "engine/base/Log.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/AddFriendProto.pb.h"
#include "proto/AddMyFriendProto.pb.h"
#include "proto/GetFriendInfoProto.pb.h"
#include "proto/GetFriendProto.pb.h"
#include "ui/Character/PlayerAttributePanel.h"
#include "ui/Friends/Friend.h"
#include "ui/Friends/FriendNotices.h"
#include "ui/Friends/FriendTexts.h"
#include "ui/Friends/GetFriendInfo.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
// Goes by the name and looks in both lists, so nobody is in two lists or twice in one. The entry
// that is already there stays as it is, and the new one is dropped.
void addUnlessKnown(const PlayerFriend& entry)
{
    if (Friend::getInstance()->getFriendId(entry.name) == 0) Friend::getInstance()->push_back(entry);
}

// Gives an empty name when he is in neither list. The getters return copies, so the name has to be
// returned by value; a reference would point into a temporary.
std::string nameOf(int playerId)
{
    const Friend* friends = Friend::getInstance();
    const int index = friends->getBlackListPosition(playerId);
    return index >= 0 ? friends->getBlackListVec()[index].name : friends->getGoodFriendFromID(playerId).name;
}
}

std::shared_ptr<FriendMediator> FriendMediator::create()
{
    return std::make_shared<FriendMediator>();
}

// FriendBox makes its first page from Friend on the same FriendList notice, so the mediator has to
// handle that notice first for the page to show the new lists.
FriendMediator::FriendMediator()
{
    listen(UiNotice::FriendList, &FriendMediator::getFriendListSucceed);
    listen(UiNotice::AddFriend, &FriendMediator::getAddFriendProtos);
    listen(UiNotice::DeleteFriend, &FriendMediator::getDelFriend);
    listen(FriendNotice::Add, &FriendMediator::sendUiAddFriendProtos);
    listen(FriendNotice::Delete, &FriendMediator::sendUiDelFriendProtos);
    listen(UiNotice::FriendEquipment, &FriendMediator::viewFriendEquipment);
    listen(UiNotice::FriendOnline, &FriendMediator::friendsOnlineMsg);
    listen(UiNotice::AddedAsFriend, &FriendMediator::addPlayer);
}

// Requests

void FriendMediator::sendGetFriendList()
{
    ::tell(MessageId::FriendList);
}

// FromDialog is 3, the same number as FRIENDFLAG_NEARBY, and is sent as 0, FRIENDFLAG_GOOD. Other
// flags pass unchanged, such as 1 for the black list.
void FriendMediator::sendAddFriend(const std::string& name, int flag)
{
    // Who is listed may leave his list. The player waits, so that no tap hits the row that moves up.
    const bool isListed = Friend::getInstance()->getFriendId(name) != 0;
    ::request(
        isListed, MessageId::AddFriend, name,
        flag == AddFriendRequest::FromDialog ? int(FRIENDFLAG_GOOD) : flag);
}

void FriendMediator::sendDeleteFriend(int playerId)
{
    ::ask(MessageId::DeleteFriend, playerId);
}

void FriendMediator::sendViewFriendEquipment(const std::string& name)
{
    ::tell(MessageId::FriendEquipment, name);
}

void FriendMediator::sendUiAddFriendProtos(const AddFriendRequest& request)
{
    sendAddFriend(request.name, request.flag);
}

void FriendMediator::sendUiDelFriendProtos(int playerId)
{
    sendDeleteFriend(playerId);
}

// Replies

void FriendMediator::getFriendListSucceed(const CReadNetData& packet)
{
    const auto list = packet.parse<proto::getFriend::GetFriend>();
    // The reply replaces both lists. Without this, those who are no longer in it would stay, and
    // addUnlessKnown would keep the old records of the others.
    Friend::getInstance()->clearFriendList();
    for (const auto& message : list.friend_())
    {
        PlayerFriend entry;
        entry.parser(message);
        addUnlessKnown(entry);
    }
}

// Also when somebody moves from one list to the other.
void FriendMediator::getAddFriendProtos(const CReadNetData& packet)
{
    PlayerFriend entry;
    entry.parser(packet.parse<proto::addFriend::AddFriend>().friend_());
    // He has to leave his old list first; otherwise addUnlessKnown would find his name there and
    // drop the entry.
    Friend::getInstance()->eraseFriendList(entry.friendId);
    addUnlessKnown(entry);
    notify(FriendNotice::Added);
    const int tip = entry.falg == FRIENDFLAG_GOOD ? FriendText::Befriended : FriendText::Blacklisted;
    ShowTexttip(formatText(tip, entry.name), Green);
}

void FriendMediator::getDelFriend(const CReadNetData& packet)
{
    int playerId = 0;
    packet.read(playerId);
    // The name is looked up before the deletion, since afterwards it would be empty.
    ShowTexttip(formatText(FriendText::Deleted, nameOf(playerId)), Green);
    Friend::getInstance()->eraseFriendList(playerId);
    notify(FriendNotice::Deleted);
}

void FriendMediator::viewFriendEquipment(const CReadNetData& packet)
{
    // A reply that comes while a panel is open is dropped, and the open one stays.
    if (isWindowOpen(PlayerAttributePanel::ViewTag)) return;
    GetFriendInfo info;
    parserGetFriendInfo(info, packet.parse<proto::getfriendinfo::GetFriendInfo>());
    PlayerAttributePanel* panel = PlayerAttributePanel::create(info.player);
    // The pointer leads into info, a local, and is valid only until this function returns.
    for (ITEM_ATTRIBUTE& item : info.equipment) panel->setPlayerEquipment(&item);
    openInScene(panel, PlayerAttributePanel::ViewTag, PlayerAttributePanel::ViewZ);
}

void FriendMediator::friendsOnlineMsg(const CReadNetData& packet)
{
    int status = 0, playerId = 0;
    // The packet holds the status first and then the id. Unless both can be read, nothing is
    // changed.
    if (packet.read(status, playerId)) Friend::getInstance()->updatePlayerStatus(status, playerId);
}

void FriendMediator::addPlayer(const CReadNetData& packet)
{
    parserAddMyFriend(m_addedMe.emplace_back(), packet.parse<proto::addMyFriend::AddMyFriend>());
}
