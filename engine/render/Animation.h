#pragma once

#include "engine/render/SpriteFrame.h"

#include <vector>

// Frames that a sprite shows one after another. What is missing is left out.
class Animation : public Object
{
public:
    static Animation* create(float secondsPerFrame);

    void addFile(const std::string& file);
    void addFrame(const std::string& name);   // of a sheet
    const std::vector<RefPtr<SpriteFrame>>& getFrames() const { return m_frames; }
    float getSeconds() const { return m_secondsPerFrame * m_frames.size(); }

private:
    float m_secondsPerFrame = 0;
    std::vector<RefPtr<SpriteFrame>> m_frames;
};
