#pragma once

#include "ui/Copy/rooms/InvitationList.h"

// Invites somebody into the player's room, or everybody at once.
class RoomCopyInvite : public InvitationList
{
public:
    enum Kind : int
    {
        Dungeon,
        Arena,
    };

    static RoomCopyInvite* create(bool ofDungeon);   // decides which request invites everybody
    bool init(bool ofDungeon);

    void setType(int kind) { m_kind = kind; }   // decides which request invites one

private:
    std::vector<Guest> getFriends() const override;
    void invite(int playerId) override;
    void inviteAll();
    void onAllInvited();

    bool m_ofDungeon = true;
    int m_kind = Dungeon;
    std::optional<int64_t> m_allInvitedAt;   // seconds
};
