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
