#pragma once

#include "net/common/ReadNetData.h"

// What comes with the notice of a reply.
inline const CReadNetData& packetOf(void* data)
{
    return *static_cast<const CReadNetData*>(data);
}
