/*
 * Collects an animation's frames from image files or sprite sheets. A frame that is not found also
 * shortens the total time: three at 0.1 seconds, one missing, last 0.2.
 */
#include "engine/render/Animation.h"

#include "engine/render/SpriteSheets.h"

Animation* Animation::create(float secondsPerFrame)
{
    auto* animation = new Animation;
    animation->m_secondsPerFrame = secondsPerFrame;
    animation->autorelease();
    return animation;
}

void Animation::addFile(const std::string& file)
{
    if (SpriteFrame* frame = SpriteFrame::create(file)) m_frames.push_back(frame);
}

void Animation::addFrame(const std::string& name)
{
    if (SpriteFrame* frame = SpriteSheets::get().need(name)) m_frames.push_back(frame);
}
