#pragma once

#include "common/Notices.h"

namespace ArmyNotice
{
constexpr UiNotice::Id Changed{393};   // the army's record, or the player's membership
constexpr UiNotice::Id Expel{396};     // the value: a member's id
constexpr UiNotice::Id MembersChanged{414};
constexpr UiNotice::Reply Built{419};   // the reply to a payment, once its building has the new level
}
