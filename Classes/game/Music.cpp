/*
 * Passes sounds of the interface to the world's Music, whose play methods hold only NOT_BUILT
 * notes.
 */
#include "game/Music.h"

#include "engine/base/Log.h"
#include "game/World.h"

void Music::playBackgroundMusic(int, bool, bool)
{
    NOT_BUILT("music");
}

void Music::playUIMusic(int)
{
    NOT_BUILT("sounds of the windows");
}

void playSound(int sound)
{
    if (Music* music = World::getInstance()->getMusic()) music->playUIMusic(sound);
}
