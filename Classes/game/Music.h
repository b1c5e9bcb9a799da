#pragma once

// Sounds that the code plays by number: music/30003.mp3 and so on.
namespace Sound
{
enum : int
{
    Click = 30001,
    ItemSelected = 30002,
    Strengthened = 30003,
    StrengthenFailed = 30004,
    HoleDrilled = 30005,
    JewelInlaid = 30006,
    Synthesized = 30007,
};
}

template <class T>
class Table;

// Plays all music and sounds, as loud as the player wants them.
class Music
{
public:
    // The music of a map, over and over; 0 is the login. Some maps have two more pieces, one of them for
    // fights.
    void playBackgroundMusic(int mapId, bool battle, bool second);

    void playUIMusic(int sound);

    // The tables of sounds, by the monster's model and by the skill. The first login fills them.
    static Table<struct MonsterMusic>& getMonsterMusicMap();
    static Table<struct MonsterSkillMusic>& getMonsterSkillMusicMap();
};

void playSound(int sound);   // of the interface; nothing before the world has started
