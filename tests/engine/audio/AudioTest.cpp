#include "engine/audio/Audio.h"

#include "tests/Assets.h"

#include <SDL_mixer.h>
#include <gtest/gtest.h>

namespace
{
class AudioTest : public testing::Test
{
protected:
    AudioTest()
    {
        assets.write("silence.mp3", Assets::silence());
        sound = Files::get().fullPathForFilename("silence.mp3");
    }
    ~AudioTest() override { audio.end(); }

    Audio& audio = Audio::get();
    Assets assets;
    std::string sound;
};
}

TEST_F(AudioTest, BackgroundMusicPlaysUntilItIsStoppedOrReplaced)
{
    EXPECT_FALSE(audio.isBackgroundMusicPlaying());
    audio.playBackgroundMusic(sound, true);
    EXPECT_TRUE(audio.isBackgroundMusicPlaying());
    audio.pauseBackgroundMusic();
    EXPECT_TRUE(audio.isBackgroundMusicPlaying());
    audio.stopBackgroundMusic();
    EXPECT_FALSE(audio.isBackgroundMusicPlaying());

    audio.playBackgroundMusic(sound, true);
    audio.playBackgroundMusic("/no/such/music.mp3", true);
    EXPECT_FALSE(audio.isBackgroundMusicPlaying());
}

TEST_F(AudioTest, VolumesAreLimitedAndReadBackExactly)
{
    audio.setBackgroundMusicVolume(0.37f);
    EXPECT_EQ(audio.getBackgroundMusicVolume(), 0.37f);
    audio.setBackgroundMusicVolume(80);
    EXPECT_EQ(audio.getBackgroundMusicVolume(), 1);

    audio.playEffect(sound, true);
    audio.setEffectsVolume(0.5f);
    EXPECT_EQ(Mix_Volume(0, -1), MIX_MAX_VOLUME / 2);
    audio.setEffectsVolume(1);
}

TEST_F(AudioTest, AnIdStopsItsOwnEffectAlone)
{
    unsigned first = audio.playEffect(sound, true);
    unsigned second = audio.playEffect(sound, true);
    EXPECT_NE(first, second);
    EXPECT_EQ(Mix_Playing(-1), 2);
    audio.stopEffect(first);
    EXPECT_EQ(Mix_Playing(-1), 1);
    audio.playEffect(sound, true);   // takes the channel of the first
    audio.stopEffect(first);
    EXPECT_EQ(Mix_Playing(-1), 2);
    audio.stopEffect(audio.playEffect("/no/such/sound.mp3"));
    EXPECT_EQ(Mix_Playing(-1), 2);
    audio.stopAllEffects();
    EXPECT_EQ(Mix_Playing(-1), 0);
}
