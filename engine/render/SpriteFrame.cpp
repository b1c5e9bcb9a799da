/*
 * Makes frames from a texture and a rectangle, or from a file loaded through the TextureCache.
 * They come back autoreleased, so whoever keeps one needs a reference of its own.
 */
#include "engine/render/SpriteFrame.h"

#include "engine/render/TextureCache.h"

SpriteFrame* SpriteFrame::create(Texture* texture, const Rect& rect)
{
    if (!texture) return nullptr;
    auto* frame = new SpriteFrame;
    frame->texture = texture;
    frame->rect = rect;
    frame->originalSize = {rect.width, rect.height};
    frame->autorelease();
    return frame;
}

SpriteFrame* SpriteFrame::create(const std::string& file)
{
    Texture* texture = TextureCache::get().load(file);
    return texture ? create(texture, {0, 0, texture->getSize().width, texture->getSize().height}) : nullptr;
}

SpriteFrame* SpriteFrame::create(const std::string& file, const Rect& rect)
{
    return create(TextureCache::get().load(file), rect);
}

Rect SpriteFrame::getPlaceInWhole() const
{
    Size part{rect.width, rect.height};
    // A turned part that lies as 30 x 16 shows as 16 x 30.
    if (rotated) std::swap(part.width, part.height);
    // With no offset, a 10 x 10 part of a 20 x 20 whole starts at (5, 5).
    return {
        (originalSize.width - part.width) / 2 + offset.x, (originalSize.height - part.height) / 2 + offset.y,
        part.width, part.height};
}
