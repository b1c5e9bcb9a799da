#pragma once

#include "common/Notices.h"

namespace BuffNotice
{
constexpr UiNotice::Id Changed{579};   // the hero has gained or lost a buff
}
