#pragma once

#include "game/actors/Actor.h"

#include <vector>

// The local hero, or another player.
class Player : public Actor
{
public:
    Player(int id, const std::vector<int>& parts, const std::vector<int>& effects, bool local, bool async);

    static Player* getLocalPlayer();                         // null outside the scenes
    static int getMaxHitCount() { return s_nMaxHitCount; }   // the local player's best series of hits

    static inline bool s_bFightForAI = false;   // the local player fights by itself
    void ReleaseAI();                           // no longer

    int getSyncWalkFlag() const { return m_syncWalkFlag; }   // tells old reports of a walk from new ones
    Avatar* getAvatar() override { return m_avatar; }

private:
    static inline int s_nMaxHitCount = 0;

    const RefPtr<Avatar> m_avatar;
    int m_syncWalkFlag = 0;
};
