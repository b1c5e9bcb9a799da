#pragma once

#include "common/Notices.h"

namespace NotEnoughGuideNotice
{
constexpr UiNotice::Id LedAway{658};   // the player follows an entry of the guide: open windows close
}
