#pragma once

#include "common/Notices.h"

namespace PayNotice
{
constexpr UiNotice::Id OpenPayList{583};   // the player wants to buy gold
constexpr UiNotice::Id Closed{587};        // he has turned the offer down
}
