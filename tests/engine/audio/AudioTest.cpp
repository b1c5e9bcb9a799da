#include "engine/audio/Audio.h"

#include "engine/files/Scrambler.h"
#include "engine/scene/Scheduler.h"
#include "tests/Assets.h"

#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <atomic>
#include <span>
#include <thread>

namespace
{
// A WAV file of a second at the mixer's own rate: one level up and down.
std::string tone(float level)
{
    constexpr uint32_t Rate = 44100, Size = Rate * 4;
    constexpr uint16_t Pcm = 1, Channels = 2, FrameSize = 4, Bits = 16;
    std::string file;
    auto add = [&](auto number) { file.append(reinterpret_cast<const char*>(&number), sizeof number); };
    file += "RIFF", add(Size + 36), file += "WAVEfmt ", add(16), add(Pcm), add(Channels), add(Rate),
        add(Size), add(FrameSize), add(Bits), file += "data", add(Size);
    for (uint32_t i = 0; i < Size / 2; ++i) add(int16_t(level * 32767 * (i / 64 % 2 ? 1 : -1)));
    return file;
}

// The highest level that the mixer sends to the sound card. What it has begun with before the call doesn't
// count.
float heard()
{
    constexpr int BuffersWaited = 4;
    static std::atomic<int> buffers, peak;
    buffers = peak = 0;
    Mix_SetPostMix(
        [](void*, Uint8* stream, int length) {
            if (++buffers <= 2) return;
            for (int16_t sample : std::span(reinterpret_cast<int16_t*>(stream), length / 2))
                peak = std::max(peak.load(), std::abs(int(sample)));
        },
        nullptr);
    while (buffers < BuffersWaited) std::this_thread::sleep_for(std::chrono::milliseconds(2));
    Mix_SetPostMix(nullptr, nullptr);
    return peak / 32767.0f;
}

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

TEST_F(AudioTest, WhatPlaysArrivesAtTheMixerAsLoudAsItIsSet)
{
    assets.write("tone.mp3", tone(0.5f));
    const std::string tone = Files::get().fullPathForFilename("tone.mp3");
    EncodeFile(tone.c_str());   // as any asset may be stored

    audio.playEffect(tone, true);
    EXPECT_NEAR(heard(), 0.5f, 0.01f);
    audio.setEffectsVolume(0.25f);
    EXPECT_NEAR(heard(), 0.125f, 0.01f);
    audio.setEffectsVolume(0);
    EXPECT_EQ(heard(), 0);

    audio.playBackgroundMusic(tone, true);
    EXPECT_NEAR(heard(), 0.5f, 0.01f);
    audio.setBackgroundMusicVolume(0.5f);
    EXPECT_NEAR(heard(), 0.25f, 0.01f);
    audio.stopBackgroundMusic();
    EXPECT_EQ(heard(), 0);

    audio.setBackgroundMusicVolume(1);
    audio.setEffectsVolume(1);
}

TEST_F(AudioTest, EqualEffectsOfOneFrameAreOne)
{
    assets.write("tone.mp3", tone(0.1f));
    const std::string tone = Files::get().fullPathForFilename("tone.mp3");
    const unsigned first = audio.playEffect(tone);
    EXPECT_EQ(audio.playEffect(tone), first);
    EXPECT_EQ(Mix_Playing(-1), 1);
    audio.playEffect(tone, true);
    audio.stopEffect(first);
    EXPECT_NE(audio.playEffect(tone), first);
    Scheduler::get().tick(0);
    audio.playEffect(tone);
    EXPECT_EQ(Mix_Playing(-1), 3);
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
