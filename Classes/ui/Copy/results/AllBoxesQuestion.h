#pragma once

#include "engine/base/Handler.h"

// Asks whether to open the boxes that are not the player's too, which costs gold unless he is a VIP.
void askToOpenAllBoxes(Handler<Object*> ok, Handler<Object*> cancel = {});
