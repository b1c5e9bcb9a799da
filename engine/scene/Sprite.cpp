/*
 * Draws a part of a texture as one quad. The setters store the texture, the part, and where it
 * lies in the untrimmed picture; draw has makeQuad turn these into a quad and hands it to the
 * renderer. The quad is kept between frames until the world stamp differs or changeLook resets its
 * own.
 */
#include "engine/scene/Sprite.h"

#include "engine/render/SpriteSheets.h"
#include "engine/render/TextureCache.h"

Sprite* Sprite::create()
{
    return created(new Sprite);
}

Sprite* Sprite::create(const std::string& file)
{
    return createWithTexture(TextureCache::get().load(file));
}

Sprite* Sprite::create(const std::string& file, const Rect& rect)
{
    return createWithTexture(TextureCache::get().load(file), rect);
}

Sprite* Sprite::createWithTexture(Texture* texture)
{
    if (!texture) return nullptr;
    return createWithTexture(texture, {0, 0, float(texture->getWidth()), float(texture->getHeight())});
}

Sprite* Sprite::createWithTexture(Texture* texture, const Rect& rect)
{
    if (!texture) return nullptr;
    Sprite* sprite = create();
    sprite->setTexture(texture);
    sprite->setTextureRect(rect);
    return sprite;
}

Sprite* Sprite::createWithFrame(SpriteFrame* frame)
{
    if (!frame) return nullptr;
    Sprite* sprite = create();
    sprite->setFrame(frame);
    return sprite;
}

Sprite* Sprite::createWithFrameName(const std::string& name)
{
    return createWithFrame(SpriteSheets::get().need(name));
}

Sprite::Sprite()
{
    setAnchorPoint({0.5f, 0.5f});
}

void Sprite::setTexture(Texture* texture)
{
    m_texture = texture;
    changeLook();
}

void Sprite::setTextureRect(const Rect& rect)
{
    m_rect = rect;
    // A plain rect is neither turned nor trimmed, so what an earlier frame left here has to go.
    m_rotated = false;
    m_whole = {rect.width, rect.height};
    m_trim = {0, 0, rect.width, rect.height};
    setContentSize(m_whole);
}

void Sprite::setFrame(SpriteFrame* frame)
{
    if (!frame) return;
    setTexture(frame->texture);
    m_rect = frame->rect;
    m_rotated = frame->rotated;
    m_whole = frame->originalSize;
    m_trim = frame->getPlaceInWhole();
    setContentSize(m_whole);
}

// Takes over the picture and its size only; flips, colour, opacity and blend stay this sprite's
// own.
void Sprite::setPictureOf(const Sprite* other)
{
    setTexture(other->m_texture);
    m_rect = other->m_rect;
    m_rotated = other->m_rotated;
    m_whole = other->m_whole;
    m_trim = other->m_trim;
    setContentSize(m_whole);
}

bool Sprite::isFrameDisplayed(const SpriteFrame* frame) const
{
    return frame && frame->texture == m_texture && frame->rect == m_rect &&
           frame->getPlaceInWhole() == m_trim;
}

void Sprite::setFlipX(bool flip)
{
    m_flipX = flip;
    changeLook();
}

void Sprite::setFlipY(bool flip)
{
    m_flipY = flip;
    changeLook();
}

void Sprite::setOpacity(int opacity)
{
    // Without the clamp, 300 would wrap to 44 in eight bits.
    m_color.a = uint8_t(std::clamp(opacity, 0, 255));
    changeLook();
}

void Sprite::setColor(Color3 color)
{
    m_color = Color4(color, m_color.a);
    changeLook();
}

void Sprite::draw()
{
    if (!m_texture) return;
    if (m_quadStamp != getWorldStamp())
    {
        m_quad = makeQuad(getWorldTransform());
        m_quadStamp = getWorldStamp();
    }
    // The blend and program are passed anew each time, so changing them needs no new quad.
    Renderer::get().add(m_quad, m_texture, getProgram(), m_blend);
}

Quad Sprite::makeQuad(const Transform& place) const
{
    Rect box = m_trim;
    // Mirrors within the whole picture, not within the trimmed part: in a width of 100, a part at
    // 10 of width 30 becomes x = 90 and width -30, and so covers 60 to 90.
    if (m_flipX) box.x = m_whole.width - box.x, box.width = -box.width;
    if (m_flipY) box.y = m_whole.height - box.y, box.height = -box.height;
    float x = 1 / float(m_texture->getWidth()), y = 1 / float(m_texture->getHeight());
    Rect picture{m_rect.x * x, m_rect.y * y, m_rect.width * x, m_rect.height * y};
    Quad quad = Quad::box(place, box, m_color, picture);
    if (m_rotated)   // it lies clockwise in the sheet: its top is on the right there
    {
        // The rect is measured as it lies in the sheet, so the sprite's width runs along the
        // rect's height and its height along the rect's width.
        quad.lowerLeft.picture = {picture.x, picture.y};
        quad.lowerRight.picture = {picture.x, picture.top()};
        quad.upperLeft.picture = {picture.right(), picture.y};
        quad.upperRight.picture = {picture.right(), picture.top()};
    }
    return quad;
}
