#pragma once

#include "engine/render/Texture.h"

// A named part of a picture, as sheets hold them.
class SpriteFrame : public Object
{
public:
    static SpriteFrame* create(Texture* texture, const Rect& rect);   // null without a texture
    static SpriteFrame* create(const std::string& file);   // the whole picture; null when there is none
    static SpriteFrame* create(const std::string& file, const Rect& rect);

    Rect getPlaceInWhole() const;   // from the whole's lower left corner

    RefPtr<Texture> texture;
    Rect rect;              // in pixels from the upper left; as it lies there, turned or not
    bool rotated = false;   // lies turned by 90 degrees clockwise
    Point offset;           // of the part's middle from that of the whole
    Size originalSize;      // with the transparent edge that was cut off
};
