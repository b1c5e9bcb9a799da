/*
 * Fills the general invitation list with friends who are free to help at a mine. A refresh asks
 * the server, whose reply is a list of ids; these are kept, and getFriends joins them with the
 * friend records when the list wants its guests. The mine must be set with setOreId before anybody
 * is invited.
 */
#include "ui/Mining/MiningInviteUI.h"

#include "common/Notices.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/common/ReadNetData.h"
#include "net/requests/MineRequests.h"
#include "ui/Friends/Friend.h"
#include "ui/widgets/buttons/UIGButton.h"

MiningInviteUI* MiningInviteUI::create()
{
    return created(new MiningInviteUI);
}

bool MiningInviteUI::init()
{
    if (!InvitationList::init()) return false;
    m_refresh->setPositionX((getContentSize().width - m_refresh->getContentSize().width) / 2);
    listen(UiNotice::MineFriends, &MiningInviteUI::__getIdleFriend);
    // With no friend online there is nobody to ask the server about.
    if (Friend::getInstance()->getGoodFriendOnLineNum() > 0) refreshFriends();
    return true;
}

std::vector<InvitationList::Guest> MiningInviteUI::getFriends() const
{
    std::vector<Guest> guests;
    for (int id : m_idleFriends)
    {
        // The reply has ids only, so name, sex, occupation and level come from the friend list.
        const PlayerFriend idle = Friend::getInstance()->getGoodFriendFromID(id);
        guests.push_back({id, idle.name, idle.sex, idle.occupation, idle.level});
    }
    return guests;
}

void MiningInviteUI::refreshFriends()
{
    NET_MineGetPlayerFirendList();
}

void MiningInviteUI::__getIdleFriend(const CReadNetData& packet)
{
    CDecoderStandard body;
    body.initWithString(packet.getBody());
    m_idleFriends.clear();
    // The ids come without a count: reading goes on until the next value is no int or can't be
    // read.
    for (int id = 0; body.compareWithCurType(DataType::Int) && body.read(id);) m_idleFriends.push_back(id);
    showFriends();
}

void MiningInviteUI::readArmy(GetArmyMember& army, const proto::getArmyMember::GetArmyMember& message) const
{
    parserGetArmyMember(army, message, false);
    const int self = player().playerBaseId;
    // The army's list includes the player, who can't be invited to his own mine.
    std::erase_if(army.members, [=](const ArmyMemberData& member) { return member.playerbaseid == self; });
}

void MiningInviteUI::invite(int playerId)
{
    NET_MineInviting(m_mineId, playerId);
}
