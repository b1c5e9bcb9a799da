#pragma once

#include <string>

// Sounds that the code plays by number: music/30003.mp3 and so on.
namespace Sound
{
enum : int
{
    None = 0,
    Reward = 10010,   // ends the music
    Click = 30001,
    ItemSelected = 30002,
    Strengthened = 30003,
    StrengthenFailed = 30004,
    HoleDrilled = 30005,
    JewelInlaid = 30006,
    Synthesized = 30007,
};
}

struct SystemSetData;
template <class T>
class Table;

// Plays all music and sounds, as loud as the player wants them. It reads the player's settings when it begins
// and saves them when it ends.
class Music
{
public:
    explicit Music(SystemSetData& settings);
    ~Music();

    // The music of a map, over and over; 0 is the login. Some maps have two more pieces, one of them for
    // fights.
    void playBackgroundMusic(int mapId, bool battle, bool second);
    void stopBackgroundMusic();
    void setBackgroundMusicVolume(float volume);   // 0 to 1, of everything; nothing while no music plays

    void playUIMusic(int sound);
    void playUIMusic(int sound, bool loop);   // until it is stopped; of several only the last one can be
    void stopUIMusic(int sound);              // what playUIMusic(sound, loop) began last; sound is ignored
    void setUIMusicVolume(int volume);        // unused
    void stopAllEffectMusic();                // unused

    void playSkillMusic(int skillId, int stage, int byMonster);
    void playMonsterSkillMusic(int skillId);
    void playMonsterHitMusic(int monsterId, int kind);
    void playMonsterDeathMusic(int monsterId);
    void playPlayerHueMusic(int sex, int occupation);   // a shout
    void playPlayerHitMusic(int sex, int occupation);
    void playPlayerDeathMusic(int sex, int occupation);

    // The tables of sounds, by the monster's model and by the skill. The first login fills them.
    static Table<struct MonsterMusic>& getMonsterMusicMap();
    static Table<struct MonsterSkillMusic>& getMonsterSkillMusicMap();

private:
    unsigned play(const std::string& name, bool loop = false);
    void playVoice(int first, int sex, int occupation);

    SystemSetData& m_settings;
    unsigned m_loop = 0;   // the sound that goes on until it is stopped; 0: none
};

void playSound(int sound);   // of the interface; nothing before the world has started
