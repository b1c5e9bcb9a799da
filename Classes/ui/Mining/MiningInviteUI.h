#pragma once

#include "proto/GetArmyMemberProto.fwd.h"
#include "ui/Copy/rooms/InvitationList.h"

class CReadNetData;

// Asks somebody to help at the player's mine. The server says which friends have the time.
class MiningInviteUI : public InvitationList
{
public:
    static MiningInviteUI* create();
    bool init() override;

    void setOreId(int mineId) { m_mineId = mineId; }

private:
    std::vector<Guest> getFriends() const override;
    void refreshFriends() override;
    void readArmy(GetArmyMember& army, const proto::getArmyMember::GetArmyMember& message) const override;
    void invite(int playerId) override;
    void __getIdleFriend(const CReadNetData& packet);

    int m_mineId = 0;
    std::vector<int> m_idleFriends;
};
