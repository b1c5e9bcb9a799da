#include "net/BusRequests.h"

#include "engine/base/Log.h"

void listenToBusRequests()
{
    NOT_BUILT("requests that windows post on a bus");
}
