/*
 * Makes plain and stretched pictures and puts them on a parent. The put functions replace a
 * missing picture with an empty sprite, so their result can be used at once, while the functions
 * that only make a stretched picture hand back null, which the caller must expect.
 */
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

Size pictureSize(const std::string& file, Size usual)
{
    // Makes a sprite just to read its size, so a loop should keep the result.
    return orRoom(Sprite::create(file), usual)->getContentSize();
}

Size itemSlotSize()
{
    return pictureSize("PublicResource/ItemBox/ItemSlot.png", {84, 84});
}

Placed<Sprite> putPicture(Node* parent, const std::string& file, Size usual)
{
    return put(parent, orRoom(Sprite::create(file), usual)).anchor(0, 0);
}

Placed<Sprite> putSheetPicture(Node* parent, const std::string& frame, Size usual)
{
    return put(parent, orRoom(Sprite::createWithFrameName(frame), usual)).anchor(0, 0);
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

NineSlice* stretched(const std::string& file, Size size)
{
    NineSlice* picture = NineSlice::create(file);
    if (!picture) return nullptr;
    const Size own = picture->getContentSize();
    // With a picture of 90 by 42, a size of {200, 0} gives 200 by 42.
    picture->setContentSize(
        {size.width > 0 ? size.width : own.width, size.height > 0 ? size.height : own.height});
    return picture;
}

Placed<Sprite> putBox(Node* parent, const Rect& rect, const std::string& file)
{
    Sprite* box = NineSlice::create(file);
    // The empty sprite gets the same place and size, so children land where they would on the real
    // box.
    return put(parent, box ? box : Sprite::create())
        .anchor(0, 0)
        .at(rect.x, rect.y)
        .size(rect.width, rect.height);
}

Placed<Sprite> putHeadings(Node* parent, const Rect& frame)
{
    constexpr float Rim = 4;
    const std::string file = "BottomBoard2.png";
    const float height = pictureSize(file, {90, 42}).height;
    // A frame of {40, 60, 520, 360} and a picture 42 high give a strip at x 44 and y 420 - 4 - 42
    // = 374, 512 wide.
    return putBox(parent, {frame.x + Rim, frame.top() - Rim - height, frame.width - 2 * Rim, height}, file);
}
