/*
 * Plays sounds through SDL_mixer and opens the sound card when the first one is asked for. Volumes
 * set before that are kept and applied in `open`. Music plays from the file's bytes in
 * m_musicData, while effects are decoded whole and kept by path. Each effect that starts gets a
 * new id, stored under its channel, by which it can be stopped.
 */
#include "engine/audio/Audio.h"

#include "engine/base/Log.h"
#include "engine/base/Missing.h"
#include "engine/files/Files.h"
#include "engine/scene/Scheduler.h"

namespace
{
// About 190 seconds of sound, at 44100 samples a second, 2 channels and 2 bytes a sample.
constexpr std::size_t DecodedBytesKept = 32 << 20;

int mixerVolume(float volume)
{
    return int(std::lround(volume * MIX_MAX_VOLUME));
}

// The mixer reads from `data`, and tells by the content what kind of sound it is.
SDL_RWops* openSound(const std::string& path, std::unique_ptr<unsigned char[]>& data)
{
    unsigned long size;
    data.reset(Files::get().getFileData(path.c_str(), "rb", &size));
    if (!data) reportMissing("sound " + path);
    return SDL_RWFromConstMem(data.get(), size);
}

bool isPlaying(const Mix_Chunk* chunk, int channels)
{
    // A paused channel counts as playing too, so its chunk is kept.
    for (int i = 0; i < channels; ++i)
        if (Mix_Playing(i) && Mix_GetChunk(i) == chunk) return true;
    return false;
}
}

Audio& Audio::get()
{
    static auto& audio = *new Audio;
    return audio;
}

bool Audio::open()
{
    // After a failure there is no second try until `end` resets m_tried.
    if (std::exchange(m_tried, true)) return m_open;
    m_open = Mix_OpenAudio(44100, MIX_DEFAULT_FORMAT, 2, 1024) == 0;
    if (!m_open)
    {
        logLine("No sound: %s", Mix_GetError());
        return false;
    }
    Mix_AllocateChannels(Channels);
    Mix_Volume(-1, mixerVolume(m_effectsVolume));
    Mix_VolumeMusic(mixerVolume(m_musicVolume));
    return true;
}

void Audio::end()
{
    if (m_open)
    {
        // Sounds stop before their chunks are freed, and the card is closed last.
        stopBackgroundMusic();
        stopAllEffects();
        for (auto& [path, effect] : m_effects) Mix_FreeChunk(effect);
        m_effects.clear();
        Mix_CloseAudio();
    }
    m_open = m_tried = false;
}

void Audio::playBackgroundMusic(const std::string& path, bool loop)
{
    // Must come first: openSound replaces m_musicData, from which the old music still reads.
    stopBackgroundMusic();
    if (!open()) return;
    m_music = Mix_LoadMUS_RW(openSound(path, m_musicData), true);
    if (m_music) Mix_PlayMusic(m_music, loop ? -1 : 0);
}

void Audio::stopBackgroundMusic()
{
    // The music is freed before the bytes that it reads from.
    if (m_music) Mix_FreeMusic(std::exchange(m_music, nullptr));
    m_musicData.reset();
}

void Audio::pauseBackgroundMusic()
{
    if (m_open) Mix_PauseMusic();
}

void Audio::resumeBackgroundMusic()
{
    if (m_open) Mix_ResumeMusic();
}

bool Audio::isBackgroundMusicPlaying() const
{
    return m_music && Mix_PlayingMusic();
}

void Audio::setBackgroundMusicVolume(float volume)
{
    m_musicVolume = std::clamp(volume, 0.0f, 1.0f);
    if (m_open) Mix_VolumeMusic(mixerVolume(m_musicVolume));
}

Mix_Chunk* Audio::loadEffect(const std::string& path)
{
    if (auto found = m_effects.find(path); found != m_effects.end()) return found->second;

    // May go at the end of this call, as the chunk holds its own decoded samples.
    std::unique_ptr<unsigned char[]> data;
    Mix_Chunk* effect = Mix_LoadWAV_RW(openSound(path, data), true);
    if (!effect) return nullptr;
    std::size_t bytes = effect->alen;
    for (auto& [other, loaded] : m_effects) bytes += loaded->alen;
    // Lets go of all effects that aren't playing. The new one isn't in the map yet, so it stays,
    // and those still playing may keep the sum above the limit.
    if (bytes > DecodedBytesKept)
        std::erase_if(m_effects, [](auto& entry) {
            if (isPlaying(entry.second, Channels)) return false;
            Mix_FreeChunk(entry.second);
            return true;
        });
    return m_effects[path] = effect;
}

unsigned Audio::playEffect(const std::string& path, bool loop)
{
    Mix_Chunk* effect = open() ? loadEffect(path) : nullptr;
    for (int i = 0; !loop && i < Channels; ++i)
        if (m_begun[i] && Mix_Playing(i) && Mix_GetChunk(i) == effect) return m_ids[i];
    // The mixer picks a free channel, and answers -1 when all 32 are taken.
    const int channel = effect ? Mix_PlayChannel(-1, effect, loop ? -1 : 0) : -1;
    if (channel < 0) return 0;
    // If a bit is set, a reset is already waiting.
    if (m_begun.none()) runOnMainThread([this] { m_begun.reset(); });
    m_begun[channel] = !loop;
    m_lastId = (m_lastId + 1) % ~0u;
    return m_ids[channel] = m_lastId;
}

void Audio::stopEffect(unsigned id)
{
    // An id stays after its effect has ended, until the channel's next effect overwrites it, so an
    // old id can't stop a newer sound.
    for (int i = 0; m_open && i < Channels; ++i)
        if (m_ids[i] == id) Mix_HaltChannel(i);
}

void Audio::stopAllEffects()
{
    if (m_open) Mix_HaltChannel(-1);
}

void Audio::pauseAllEffects()
{
    if (m_open) Mix_Pause(-1);
}

void Audio::resumeAllEffects()
{
    if (m_open) Mix_Resume(-1);
}

void Audio::setEffectsVolume(float volume)
{
    m_effectsVolume = std::clamp(volume, 0.0f, 1.0f);
    if (m_open) Mix_Volume(-1, mixerVolume(m_effectsVolume));
}
