#pragma once

#include "common/Notices.h"

namespace ActorNotice   // "UI"
{
constexpr UiNotice::Id MonsterDied{58};
constexpr UiNotice::Id LowHp{60};   // the local hero's has been set: 1 when he is in danger, else 0
}
