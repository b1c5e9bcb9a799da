#pragma once

#include "common/files/XmlConfig.h"
#include "game/Effect/AnimationFile.h"

// Reads the animations of effects and of models. Its users differ in how much of them they take.
struct AnimationReader
{
    enum class Events
    {
        None,
        OfEarlierFrames,   // one that stands before its frame is dropped
        All,
    };

    static constexpr const char* RootName = "animationList";
    static XmlConfig open(const std::string& path);   // a file of effects

    // `animation` may come with an offset, which holds where the element gives none.
    void read(const xmlNode* element, EffectAnim& animation) const;
    std::vector<EffectAnim> readAll(const XmlConfig& file) const;

    std::string imageFolder;
    Events events = Events::None;
    bool withZOrders = false;
    Point* carriedOffset = nullptr;   // with one, an animation without an offset has that of the one before
};

// The folder of a file's pictures: "x/config/a.xml" has "x/material/".
std::string imageFolderOf(const std::string& xmlPath);

// An entry of an index of animation files, be it of effects or of models.
struct AnimatorEntry
{
    int id;
    std::string file;
};
std::vector<AnimatorEntry> readAnimatorIndex(const std::string& path);
