/*
 * Picks a sound file for what happens in the game and plays it through Audio according to the
 * player's settings. Background music follows from the map and the state of the fight, while
 * effects go through play, which stays silent when sound is off. m_loop holds the handle of the
 * last UI sound started through the overload with a loop flag, so that it can be stopped later; 0
 * means none. playSound is the entry for callers without a Music at hand.
 */
#include "game/world/Music.h"

#include "common/Saturated.h"
#include "common/text/Format.h"
#include "engine/audio/Audio.h"
#include "engine/files/Files.h"
#include "game/skills/SkillIds.h"
#include "game/tables/MonsterTables.h"
#include "game/world/SystemSetData.h"
#include "game/world/World.h"

namespace
{
std::string fileOf(int sound)
{
    return formatText("music/%d.mp3", sound);
}

// The number of a map's music; 0 when it has none.
int backgroundOf(int mapId, bool battle, bool second)
{
    // Order matters: 80001 and 80002 are settled before the fight is considered, so they keep
    // their music in battle. Elsewhere outside a fight the map's id is itself the file number, so
    // 2020101 plays music/2020101.mp3.
    if (mapId == 0 && !battle && !second) return 10001;
    if (mapId == 80001) return 10014;
    if (mapId == 80002) return 2010101;
    if (!battle && !second) return mapId;
    switch (mapId)
    {
    case 0:
    case 2010101:
        return second ? 10003 : 10002;
    case 2020101:
        return second ? 10006 : 10005;
    case 2030101:
        return second ? 10009 : 10008;
    case 2050101:
        return second ? 10014 : 10013;
    default:
        return 0;
    }
}

// One blow of each basic attack sounds different: the mage's second, the last of the others.
int skillSoundOf(int skillId, int stage)
{
    // The result becomes the last digit of the file name, and 0 means no sound: the third Shot
    // gives 2, later ones are silent.
    if (skillId == SkillId::Slash && stage == 4) return 2;
    if (skillId == SkillId::EnergyBolt && stage == 2) return 2;
    if (skillId == SkillId::Shot && stage == 3) return 2;
    if (skillId == SkillId::Shot && stage > 3) return 0;
    return 1;
}
}

// The settings are held by reference and saved in the destructor, so they must outlive this
// object.
Music::Music(SystemSetData& settings) : m_settings(settings)
{
    m_settings.load();
}

Music::~Music()
{
    m_settings.save();
}

void Music::playBackgroundMusic(int mapId, bool battle, bool second)
{
    // Stopping comes before the check, so with sound turned off a call still ends the music that
    // was playing.
    stopBackgroundMusic();
    if (m_settings.soundOff) return;
    stopUIMusic(m_loop);
    Audio::get().setBackgroundMusicVolume(m_settings.musicVolume / 100.0f);
    // A map without music stays silent, as the old track has already been stopped.
    if (const int music = backgroundOf(mapId, battle, second))
        Audio::get().playBackgroundMusic(Files::get().fullPathForFilename(fileOf(music)), true);
}

void Music::stopBackgroundMusic()
{
    // Without background music this returns before it reaches the UI sound, which is why
    // playBackgroundMusic stops that one itself.
    if (!Audio::get().isBackgroundMusicPlaying()) return;
    stopUIMusic(m_loop);
    Audio::get().stopBackgroundMusic();
}

void Music::setBackgroundMusicVolume(float volume)
{
    Audio& audio = Audio::get();
    if (!audio.isBackgroundMusicPlaying() || audio.getBackgroundMusicVolume() == volume) return;
    audio.setBackgroundMusicVolume(volume);
    audio.setEffectsVolume(volume);
}

unsigned Music::play(const std::string& name, bool loop)
{
    if (m_settings.soundOff) return 0;
    const unsigned sound = Audio::get().playEffect(Files::get().fullPathForFilename(name), loop);
    Audio::get().setEffectsVolume(m_settings.soundVolume / 100.0f);
    return sound;
}

void Music::playUIMusic(int sound)
{
    // The background music doesn't come back by itself afterwards; playBackgroundMusic has to be
    // called again.
    if (sound == Sound::Reward) stopBackgroundMusic();
    play(fileOf(sound));
}

void Music::playUIMusic(int sound, bool loop)
{
    // A sound that didn't start gives 0 and leaves the earlier handle in place, so that one can
    // still be stopped.
    if (const unsigned playing = play(fileOf(sound), loop)) m_loop = playing;
}

void Music::stopUIMusic(int)
{
    // The handle is zeroed as it is used, so a second call does nothing. The argument plays no
    // part.
    if (m_loop) Audio::get().stopEffect(std::exchange(m_loop, 0));
}

void Music::setUIMusicVolume(int volume)
{
    if (m_loop) Audio::get().setEffectsVolume(volume);
}

void Music::stopAllEffectMusic()
{
    Audio::get().stopAllEffects();
}

void Music::playSkillMusic(int skillId, int stage, int byMonster)
{
    // For skill 1001 a monster plays music/MonsterSkill/100101.mp3, while a player's blow with
    // sound 2 plays music/100102.mp3.
    if (byMonster == 1)
        play(formatText("music/MonsterSkill/%d01.mp3", skillId));
    else if (const int sound = skillSoundOf(skillId, stage))
        play(formatText("music/%d0%d.mp3", skillId, sound));
}

void Music::playMonsterSkillMusic(int skillId)
{
    if (const MonsterSkillMusic* sounds = getMonsterSkillMusicMap().find(skillId))
        play("music/MonsterSkill/" + sounds->beginMusic + ".mp3");
}

void Music::playMonsterHitMusic(int monsterId, int kind)
{
    // Kinds 1 and 3 sound the same for all monsters. Other kinds use the monster's own sound, or
    // none if it has no row.
    if (kind == 1)
        play(fileOf(10011));
    else if (kind == 3)
        play(fileOf(10012));
    else if (const MonsterMusic* sounds = getMonsterMusicMap().find(monsterId))
        play("music/Monster/" + sounds->hit + ".mp3");
}

void Music::playMonsterDeathMusic(int monsterId)
{
    if (const MonsterMusic* sounds = getMonsterMusicMap().find(monsterId))
        play("music/Monster/" + sounds->dead + ".mp3");
}

// Each class has six sounds, three of a man and three of a woman.
void Music::playVoice(int first, int sex, int occupation)
{
    // For occupation 1, a first of 19995 gives 20001 for a man and 20004 for a woman; occupation 2
    // starts at 20007. The sum is made in 64 bits and then narrowed by saturated, so a wild
    // occupation can't overflow it.
    play(fileOf(saturated(first + int64_t(occupation) * 6 + (sex == 1 ? 0 : 3))));
}

void Music::playPlayerHueMusic(int sex, int occupation)
{
    playVoice(19995, sex, occupation);
}

void Music::playPlayerHitMusic(int sex, int occupation)
{
    playVoice(19996, sex, occupation);
}

void Music::playPlayerDeathMusic(int sex, int occupation)
{
    playVoice(19997, sex, occupation);
}

void playSound(int sound)
{
    if (sound == Sound::None) return;
    // While World has no Music, the sound is simply dropped.
    if (Music* music = World::getInstance()->getMusic()) music->playUIMusic(sound);
}
