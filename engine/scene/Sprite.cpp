#include "engine/scene/Sprite.h"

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
    return createWithFrame(SpriteFrame::byName(name));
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
    m_rotated = false;
    m_trim = {0, 0, rect.width, rect.height};
    setContentSize({rect.width, rect.height});
}

void Sprite::setFrame(SpriteFrame* frame)
{
    if (!frame) return;
    setTexture(frame->texture);
    setTextureRect(frame->rect);
    m_rotated = frame->rotated;
    Size part = frame->rotated ? Size{frame->rect.height, frame->rect.width}
                               : Size{frame->rect.width, frame->rect.height};
    Size whole = frame->originalSize;
    m_trim = {
        (whole.width - part.width) / 2 + frame->offset.x, (whole.height - part.height) / 2 + frame->offset.y,
        part.width, part.height};
    setContentSize(whole);
}

bool Sprite::isFrameDisplayed(const SpriteFrame* frame) const
{
    return frame && frame->texture.get() == m_texture.get() && frame->rect == m_rect;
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
    m_opacity = uint8_t(std::clamp(opacity, 0, 255));
    changeLook();
}

void Sprite::setColor(Color3 color)
{
    m_color = color;
    changeLook();
}

void Sprite::draw()
{
    if (!m_texture) return;
    if (m_quadStamp != getWorldStamp())
    {
        makeQuad();
        m_quadStamp = getWorldStamp();
    }
    Renderer::get().add(m_quad, m_texture, getProgram(), m_blend);
}

void Sprite::makeQuad()
{
    const Transform& world = getWorldTransform();
    Color4 color = premultiplied(Color4(m_color, m_opacity));
    float left = m_trim.x, right = m_trim.right(), bottom = m_trim.y, top = m_trim.top();
    if (m_flipX) left = getContentSize().width - left, right = getContentSize().width - right;
    if (m_flipY) bottom = getContentSize().height - bottom, top = getContentSize().height - top;

    float width = float(m_texture->getWidth()), height = float(m_texture->getHeight());
    Point low{m_rect.x / width, m_rect.y / height}, high{m_rect.right() / width, m_rect.top() / height};
    m_quad = {
        {world({left, bottom}), color, {low.x, high.y}},
        {world({right, bottom}), color, {high.x, high.y}},
        {world({left, top}), color, {low.x, low.y}},
        {world({right, top}), color, {high.x, low.y}}};
    if (m_rotated)   // it lies clockwise in the sheet: its top is on the right there
    {
        m_quad.lowerLeft.picture = {low.x, low.y};
        m_quad.lowerRight.picture = {low.x, high.y};
        m_quad.upperLeft.picture = {high.x, low.y};
        m_quad.upperRight.picture = {high.x, high.y};
    }
}
