#include "game/playerState/HurtState.h"

float HurtState::getHurtTime() const
{
    if (isIn(HurtKind::Stiff)) return m_params.stiffTime;
    if (isIn(HurtKind::Frozen)) return m_params.frozenTime;
    return isIn(HurtKind::Stun) ? m_params.stunTime : 0;
}
