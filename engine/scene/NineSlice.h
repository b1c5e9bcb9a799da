#pragma once

#include "engine/scene/Sprite.h"

// A picture of any size: its middle is stretched, its borders keep their width. At first it has the size of
// the picture.
class NineSlice : public Sprite
{
public:
    // The middle is a rectangle within the picture, in pixels from the upper left; without one it is the
    // middle third of both sides.
    static NineSlice* create(const std::string& file);
    static NineSlice* create(const std::string& file, const Rect& rect, const Rect& middle = {});
    static NineSlice* createWithFrameName(const std::string& name);
    static NineSlice* createWithFrame(SpriteFrame* frame, const Rect& middle = {});

    void draw() override;

private:
    Rect m_middle;
};
