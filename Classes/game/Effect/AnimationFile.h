#pragma once

#include "engine/base/Geometry.h"

#include <map>
#include <string>
#include <vector>

class HighAnimation;

struct EffectFrame
{
    std::string image;   // with its folder; empty for a frame that shows nothing
    Point offset;        // the animation's included
    float time = 0;
    int z = 0;
};

struct EffectEvent
{
    int frame = 0;
    std::string name;
};

// An animation as its file describes it.
struct EffectAnim
{
    std::string name;
    Point offset;
    bool mirror = false;
    std::vector<EffectFrame> frames;
    std::vector<EffectEvent> events;

    std::vector<std::string> getImages() const;
    HighAnimation* createAnimation(bool withTextures) const;   // which come from the cache, or from files
};

using EffectData = std::map<std::string, EffectAnim>;   // the animations of one file, by their names

// Animation files by their paths. A look-up answers null for what they lack.
class EffectFiles
{
public:
    // Of two animations with one name the last counts.
    void set(const std::string& path, const std::vector<EffectAnim>& animations);
    void clear() { m_files.clear(); }
    const EffectData* find(const std::string& path) const;
    const EffectAnim* find(const std::string& path, const std::string& name) const;

private:
    std::map<std::string, EffectData> m_files;
};

// The pack with the pictures of an animation file: "x/config/a.xml" has "x/material/a.x". Empty without one.
std::string packPathOf(const std::string& xmlPath);
