#pragma once

#include <SDL_mixer.h>

#include <array>
#include <bitset>
#include <map>
#include <memory>
#include <string>

// Plays one piece of background music and any number of short effects, from full paths. What is not there, or
// a machine without a sound card, is silent. Volumes are 0 to 1. Main thread only.
class Audio
{
public:
    static Audio& get();

    void playBackgroundMusic(const std::string& path, bool loop);   // in place of the music before it
    void stopBackgroundMusic();
    void pauseBackgroundMusic();
    void resumeBackgroundMusic();
    bool isBackgroundMusicPlaying() const;   // also while it is paused
    void setBackgroundMusicVolume(float volume);
    float getBackgroundMusicVolume() const { return m_musicVolume; }

    // The effect's id, for `stopEffect` alone; 0 when nothing plays. An id is never all ones. Equal effects
    // that begin in one frame are one, which is as loud as one.
    unsigned playEffect(const std::string& path, bool loop = false);
    void stopEffect(unsigned id);
    void stopAllEffects();
    void pauseAllEffects();
    void resumeAllEffects();
    void setEffectsVolume(float volume);   // also of those that play already

    // Stops everything and lets go of the sound card.
    void end();

private:
    bool open();
    Mix_Chunk* loadEffect(const std::string& path);

    static constexpr int Channels = 32;

    bool m_tried = false, m_open = false;
    std::unique_ptr<unsigned char[]> m_musicData;   // from which the mixer plays
    Mix_Music* m_music = nullptr;
    float m_musicVolume = 1, m_effectsVolume = 1;
    std::map<std::string, Mix_Chunk*> m_effects;   // decoded; a hit plays many times a second
    std::array<unsigned, Channels> m_ids{};        // the effect that played last on each channel
    std::bitset<Channels> m_begun;                 // those that begun in this frame, but for loops
    unsigned m_lastId = 0;
};
