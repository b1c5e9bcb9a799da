#pragma once

#include "game/Effect/HighAnimation.h"

// Makes a node of every animation in a file, with its events and pictures. It hands out the nodes themselves.
class AnimationManager
{
public:
    void setTextureFolder(const std::string& folder) { m_textureFolder = folder; }
    void loadAnimateFromXml(const std::string& path);
    HighAnimation* getAnimation(const std::string& name) const;   // null when there is none
    void cleanup() { m_animations.clear(); }                      // unused

private:
    std::map<std::string, RefPtr<HighAnimation>> m_animations;
    std::string m_textureFolder;
    Point m_offset;   // carries over from one animation to the next
};
