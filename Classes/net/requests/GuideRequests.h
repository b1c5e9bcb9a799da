#pragma once

#include "net/MessageIds.h"

namespace MessageId
{
constexpr Id GuideFinished{46};   // int: the guide. It has no reply.
}
