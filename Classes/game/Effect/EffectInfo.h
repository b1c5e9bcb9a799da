#pragma once

#include <string>
#include <unordered_map>
#include <vector>

enum class EffectType
{
    Animation = 0,
    Picture = 1,
    Emitter = 2,   // of animations
};

enum class EffectAttributeType
{
    Move = 0,
    Rotate = 1,
    FadeIn = 2,
    Sustained = 3,
    AreaHurt = 4,
    FlyHurt = 5,
    AreaHurtCount = 6,
    Flip = 7,
    FadeOut = 8,
    AutoZOrder = 9,
};

constexpr bool isHurt(EffectAttributeType type)
{
    return type >= EffectAttributeType::AreaHurt && type <= EffectAttributeType::AreaHurtCount;
}

// One behaviour of an effect; each type uses a few of the members. Times are milliseconds.
struct EffectAttributeInfo
{
    EffectAttributeType type = EffectAttributeType::Move;
    int delay = 0;   // until the next one starts

    int velocity = 0;   // points a second
    float disX = 0, disY = 0;
    bool track = false;   // has no effect

    int time = 0;   // of a turn or a fade
    int rotate = 0;
    bool loop = false;

    int sustained = 0;         // negative: for ever
    int spacetime = 0;         // between two hits
    bool removeowen = false;   // the effect ends with its first hit
    bool flipx = false, flipy = false;
};

// The definition of an effect. Times are milliseconds.
struct EffectInfo
{
    int id = 0;
    EffectType type = EffectType::Animation;
    int z = 0;
    std::string filename;   // of the picture, or the animation's name in `xml`
    std::string xml;
    bool loop = false;

    int next = 0;   // the effect that follows it
    int delay = 0;
    bool removenext = false;

    int time = 0, spacetime = 0, radius = 0;   // of an emitter: for how long, how often, how far

    std::vector<EffectAttributeInfo> attributeInfos;

    bool hasHurtAttribute() const;   // unused
};

// Adds the definitions of a file to the table, in place of those that have their ids.
void readEffectInfos(const std::string& path, std::unordered_map<int, EffectInfo>& table);
