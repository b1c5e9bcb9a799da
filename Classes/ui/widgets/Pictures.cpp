#include "ui/widgets/Pictures.h"

namespace
{
NineSlice* stretched(NineSlice* sprite, Size size)
{
    if (sprite) sprite->setContentSize(size);
    return sprite;
}
}

Sprite* optionalSprite(const std::string& file)
{
    return file.empty() ? nullptr : Sprite::create(file);
}

NineSlice* gen9Sprite(const std::string& file, Size size)
{
    return stretched(NineSlice::create(file), size);
}

NineSlice* gen9Sprite(const std::string& file, const Rect& rect, const Rect& capInsets, Size size)
{
    return stretched(NineSlice::create(file, rect, capInsets), size);
}

NineSlice* Creat9Sprite(const std::string& file, float width, float height)
{
    NineSlice* sprite = gen9Sprite(file, {width, height});
    if (sprite) sprite->setAnchorPoint({0, 0});
    return sprite;
}
