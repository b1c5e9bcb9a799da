/*
 * Checks which sound file is played for a map, skill, monster or player, how loud it is, and how
 * the settings are kept between runs. A test writes a silent file under the expected name and asks
 * the mixer whether something plays. Music works on the fixture's settings by reference: it loads
 * them when constructed and saves them when destroyed.
 */
#include "game/world/Music.h"

#include "engine/audio/Audio.h"
#include "game/tables/MonsterTables.h"
#include "game/tables/Table.h"
#include "game/world/SystemSetData.h"
#include "tests/Assets.h"

#include <SDL_mixer.h>

namespace
{
struct MusicTest : testing::Test
{
    MusicTest()
    {
        // The process id in the folder's name keeps test runs at the same time from sharing
        // settings.
        std::filesystem::create_directories(storage);
        Files::get().setStorageRoot(storage);
    }
    ~MusicTest() override
    {
        // Audio ends before the storage folder is removed and before the members, assets among
        // them, are destroyed.
        Audio::get().end();
        std::filesystem::remove_all(storage);
    }

    // Writes the file before playing, as a missing one would stay silent. Music and effects are
    // both looked at, since the mixer keeps music apart from its channels; -1 stands for all
    // channels.
    bool plays(const std::string& file, const std::function<void()>& play)
    {
        assets.write(file, Assets::silence());
        play();
        return Audio::get().isBackgroundMusicPlaying() || Mix_Playing(-1) > 0;
    }

    const std::string storage = std::filesystem::absolute("storage-" + std::to_string(getpid()));
    SystemSetData settings{};
    Assets assets;
};
}

TEST_F(MusicTest, EachMapHasItsPieces)
{
    struct
    {
        int map;
        bool battle, second;
        const char* file;
    } cases[] = {
        {0, false, false, "music/10001.mp3"},         {0, true, false, "music/10002.mp3"},
        {0, false, true, "music/10003.mp3"},          {80002, true, false, "music/2010101.mp3"},
        {2030101, false, false, "music/2030101.mp3"}, {2030101, false, true, "music/10009.mp3"},
        {2050101, true, false, "music/10013.mp3"},
    };
    Music music(settings);
    for (auto& [map, battle, second, file] : cases)
    {
        EXPECT_TRUE(plays(file, [&] { music.playBackgroundMusic(map, battle, second); })) << file;
        // This map has no file here, so the request leaves silence and the next case cannot pass
        // on music still playing.
        music.playBackgroundMusic(3010101, true, false);
        EXPECT_FALSE(Audio::get().isBackgroundMusicPlaying());
        // Removed so that a later case cannot find it.
        std::filesystem::remove(Files::get().fullPathForFilename(file));
    }
}

TEST_F(MusicTest, SoundsAreNamedAfterWhoMakesThem)
{
    // These tables are static and take no part in the fixture's cleanup, so the test empties them
    // itself at its end.
    MonsterMusic* monster = Music::getMonsterMusicMap().add(7);
    monster->hit = "growl";
    monster->dead = "howl";
    Music::getMonsterSkillMusicMap().add(501)->beginMusic = "roar";
    Music music(settings);
    struct
    {
        const char* file;
        std::function<void()> play;
    } cases[] = {
        {"music/30001.mp3", [&] { music.playUIMusic(Sound::Click); }},
        {"music/1010102.mp3", [&] { music.playSkillMusic(10101, 4, 0); }},
        {"music/1030101.mp3", [&] { music.playSkillMusic(10301, 2, 0); }},
        {"music/1040101.mp3", [&] { music.playSkillMusic(10401, 4, 0); }},
        {"music/MonsterSkill/50101.mp3", [&] { music.playSkillMusic(501, 0, 1); }},
        {"music/MonsterSkill/roar.mp3", [&] { music.playMonsterSkillMusic(501); }},
        {"music/10012.mp3", [&] { music.playMonsterHitMusic(7, 3); }},
        {"music/Monster/growl.mp3", [&] { music.playMonsterHitMusic(7, 2); }},
        {"music/Monster/howl.mp3", [&] { music.playMonsterDeathMusic(7); }},
        {"music/20008.mp3", [&] { music.playPlayerHitMusic(1, 2); }},
        {"music/20018.mp3", [&] { music.playPlayerDeathMusic(0, 3); }},
    };
    for (auto& [file, play] : cases)
    {
        EXPECT_TRUE(plays(file, play)) << file;
        // Otherwise the sound of this case would make the next one pass.
        music.stopAllEffectMusic();
    }
    // Skill 10301 was heard with 2 but is silent with 4, and monster 8 has no record.
    music.playSkillMusic(10301, 4, 0);
    music.playMonsterDeathMusic(8);
    EXPECT_EQ(Mix_Playing(-1), 0);
    Music::getMonsterMusicMap() = {};
    Music::getMonsterSkillMusicMap() = {};
}

TEST_F(MusicTest, OnlyTheLastLoopCanBeStopped)
{
    Music music(settings);
    plays("music/7.mp3", [&] { music.playUIMusic(7, true); });
    music.playUIMusic(7, true);
    // The second loop takes the place of the first as the one that can be stopped. The first call
    // ends it, and the second call finds nothing, so one loop plays on.
    music.stopUIMusic(0);
    music.stopUIMusic(0);
    EXPECT_EQ(Mix_Playing(-1), 1);
}

TEST_F(MusicTest, IsAsLoudAsThePlayerWants)
{
    Music music(settings);
    // Set after Music is constructed, because its constructor loads the settings and would
    // overwrite this.
    settings.musicVolume = 25;
    plays("music/10001.mp3", [&] { music.playBackgroundMusic(0, false, false); });
    // A volume of -1 only asks. 25 of 100 is a quarter of the mixer's maximum of 128, so 32.
    EXPECT_EQ(Mix_VolumeMusic(-1), MIX_MAX_VOLUME / 4);
    EXPECT_EQ(Mix_Volume(0, -1), MIX_MAX_VOLUME);
    settings.soundVolume = 50;
    music.playUIMusic(10001);
    EXPECT_EQ(Mix_Volume(0, -1), MIX_MAX_VOLUME / 2);
    music.stopAllEffectMusic();

    // Turns off music as well as effects, despite the name.
    settings.soundOff = 1;
    music.playUIMusic(10001);
    EXPECT_EQ(Mix_Playing(-1), 0);
    music.playBackgroundMusic(0, false, false);
    EXPECT_FALSE(Audio::get().isBackgroundMusicPlaying());
}

TEST_F(MusicTest, KeepsThePlayersSettings)
{
    const std::string file = storage + "/music.info";
    {
        Music music(settings);
        // Without a file the sound is on and the volume is 100.
        EXPECT_EQ(settings.soundOff, 0);
        EXPECT_EQ(settings.musicVolume, 100);
        settings.soundOff = 7;
        settings.soundVolume = 30;
        // Fills the flags to their last byte, leaving no terminator.
        std::memset(settings.consumptionTips, '1', 2 * 255);
    }
    // The file is written as Music leaves the block above, so its size can only be checked here.
    // 510 of the bytes are the two sets of 255 flags.
    EXPECT_EQ(std::filesystem::file_size(file), 528);

    settings = {};
    {
        Music music(settings);
        // The 7 comes back as 1, as the switch only knows on and off.
        EXPECT_EQ(settings.soundOff, 1);
        EXPECT_EQ(settings.soundVolume, 30);
        // The last of the 255 bytes is made the terminator, which leaves 254 flags.
        EXPECT_EQ(std::strlen(settings.consumptionTips), 254);
        EXPECT_EQ(std::strlen(settings.editedConsumptionTips), 254);
    }

    // A file cut short still counts as far as it goes: the sound volume of 30 is read, and the
    // flags beyond the cut stay empty.
    std::filesystem::resize_file(file, 9);
    settings = {};
    Music music(settings);
    EXPECT_EQ(settings.musicVolume, 100);
    EXPECT_EQ(settings.soundVolume, 30);
    EXPECT_EQ(settings.consumptionTips[0], 0);
}
