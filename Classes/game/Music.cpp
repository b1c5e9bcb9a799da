#include "game/Music.h"

#include "engine/base/Log.h"

void Music::playUIMusic(int)
{
    NOT_BUILT("sounds of the windows");
}
