/*
 * Puts the player into the stand that suits the scene and, outside battle, now and then rolls for
 * a flourish. The end event of the flourish calls the same method as entering the state, so the
 * stand comes back without update having to watch for it.
 */
#include "game/playerState/PlayerIdle.h"

#include "common/text/NumberText.h"
#include "game/actors/Avatar.h"

namespace
{
constexpr float FlourishInterval = 15;
constexpr int FlourishPercent = 70;

Avatar::EAnimType standOfScene()
{
    return BaseState::isInBattle() ? Avatar::BattleStand : Avatar::Stand;
}
}

PlayerIdle::PlayerIdle(int id, FSMMachine* machine, Actor* actor, Avatar* avatar)
    : BaseState(id, machine, actor, avatar)
{
    avatar->loadAnimation(standOfScene(), true);
    avatar->loadAnimation(Avatar::Flourish, false);
    for (auto direction : {Avatar::Left, Avatar::Right})
        if (HighAnimation* flourish = avatar->getAnimation(Avatar::Flourish, direction, 0))
            flourish->addEventHandler(HighAnimation::End, {this, &PlayerIdle::_showIdleAvatar});
}

void PlayerIdle::onEnter()
{
    m_idleTime = 0;
    _showIdleAvatar();
}

void PlayerIdle::_showIdleAvatar()
{
    Avatar* avatar = getAvatar();
    avatar->setPositionY(0);
    if (avatar->getAnimType() != standOfScene()) avatar->playAnimate(standOfScene());
    avatar->resume();
}

void PlayerIdle::update(float seconds)
{
    if (isInBattle()) return;
    m_idleTime += seconds;
    // The time restarts whether or not the roll succeeds, so a lost roll costs another full 15
    // seconds. In battle it stands still and keeps its value.
    if (m_idleTime <= FlourishInterval) return;
    m_idleTime = 0;
    Avatar* avatar = getAvatar();
    const bool can = avatar->getAnimation(Avatar::Flourish, 0) && avatar->getAnimType() != Avatar::Flourish;
    if (ComRandOm(0, 100) < FlourishPercent && can) avatar->playAnimate(Avatar::Flourish);
}
