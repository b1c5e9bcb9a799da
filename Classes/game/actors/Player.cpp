#include "game/actors/Player.h"

namespace
{
WeakPtr<Player> localPlayer;
}

Player::Player(int id, const std::vector<int>&, const std::vector<int>&, bool local, bool)
    : Actor(PlayerType, id),
      m_avatar(new Avatar)
{
    NOT_BUILT("players who can be seen, walk and fight");
    m_avatar->release();
    if (local) localPlayer = this;
}

Player* Player::getLocalPlayer()
{
    return localPlayer.get();
}

void Player::ReleaseAI()
{
    NOT_BUILT("a hero who fights by itself");
}
