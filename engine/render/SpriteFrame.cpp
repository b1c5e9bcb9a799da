#include "engine/render/SpriteFrame.h"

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

SpriteFrame* SpriteFrame::byName(const std::string&)
{
    return nullptr;
}
