#pragma once

#include "game/Effect/Effect.h"

class HighAnimation;
class Map;
struct EffectInfo;

// An effect that is one picture.
class EffectTextures : public Effect
{
public:
    static EffectTextures* create(const Setup& setup, const std::string& imageFile);
    using Effect::Effect;
    bool init(const std::string& imageFile);

private:
    Sprite* getSprite() const override { return m_sprite; }

    Sprite* m_sprite = nullptr;
};

// An effect that is an animation, and ends with that. Its content size is that of the pictures, which are
// shown larger.
class EffectXML : public Effect
{
public:
    static constexpr float Enlargement = 2.5f;

    static EffectXML*
    create(const Setup& setup, const std::string& xmlPath, const std::string& name, bool loop);
    using Effect::Effect;
    bool init(const std::string& xmlPath, const std::string& name, bool loop);

    void setEffectPlaySpeed(float speed) override;

private:
    Sprite* getSprite() const override;
    void tick(float seconds) override;

    HighAnimation* m_animation = nullptr;
};

// An effect that strews animations over the map, in a growing cross around itself. They live on their own.
class EffectXMLParticle : public Effect
{
public:
    // Null without an interval.
    static EffectXMLParticle* create(const Setup& setup, const EffectInfo& info);
    EffectXMLParticle(const Setup& setup, const EffectInfo& info);

private:
    void tick(float seconds) override;
    Point getPatternOffset(int index) const;
    void CreateXmlParticle(Map* map);

    const std::string m_xmlPath, m_name;
    const bool m_loop;
    const int m_interval, m_radius;
    const int m_rings;
    int m_remaining;   // milliseconds, like the interval
    int m_timer = 0;
    int m_emitted = 0;
};
