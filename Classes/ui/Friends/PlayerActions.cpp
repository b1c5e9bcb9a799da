/*
 * Turns the entries of a menu on another player into actions. List changes and equipment views go
 * through the friend mediator, challenges and army invitations leave directly as messages, and a
 * private chat opens on the spot.
 */
#include "ui/Friends/PlayerActions.h"

#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Chat/CChatController.h"
#include "ui/Friends/Friend.h"
#include "ui/Friends/FriendMediator.h"

namespace PlayerActions
{
namespace
{
FriendMediator* mediator()
{
    return World::getInstance()->getFriendMediator();
}
}

bool isMyself(int playerId)
{
    return playerId == player().playerBaseId;
}

void chatWith(const PlayerSummary& player)
{
    CChatController::getInstance()->openPrivateViewWithFriend(player);
}

void befriend(const std::string& name)
{
    mediator()->sendAddFriend(name, FRIENDFLAG_GOOD);
}

void blacklist(const std::string& name)
{
    mediator()->sendAddFriend(name, FRIENDFLAG_BLACK);
}

void unfriend(const std::string& name)
{
    // Deleting goes by id while the menu gives a name. An id of 0 or less counts as not found, and
    // nothing is sent.
    const int playerId = Friend::getInstance()->getFriendId(name);
    if (playerId > 0) mediator()->sendDeleteFriend(playerId);
}

void viewEquipment(const std::string& name)
{
    mediator()->sendViewFriendEquipment(name);
}

void attack(int playerId)
{
    tell(MessageId::Challenge, playerId);
}

void inviteToArmy(const std::string& name)
{
    tell(MessageId::InviteToArmy, name);
}
}
