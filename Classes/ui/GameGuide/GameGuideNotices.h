#pragma once

#include "common/Notices.h"

namespace GameGuideNotice
{
constexpr UiNotice::Id LeadsAway{446};   // a page is about to open another window: those in its way close
}
