#pragma once

#include "net/MessageIds.h"

namespace MessageId
{
constexpr Id LeaveAuction{369};   // has no reply
}
