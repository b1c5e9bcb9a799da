#pragma once

#include "engine/render/Renderer.h"
#include "engine/render/SpriteFrame.h"
#include "engine/scene/Node.h"

// A picture in the scene. Creation gives null when there is no such picture.
class Sprite : public Node
{
public:
    static Sprite* create();   // empty: size 0, draws nothing
    static Sprite* create(const std::string& file);
    static Sprite* create(const std::string& file, const Rect& rect);   // in pixels, from the upper left
    static Sprite* createWithFrame(SpriteFrame* frame);
    static Sprite* createWithFrameName(const std::string& name);
    static Sprite* createWithTexture(Texture* texture);
    static Sprite* createWithTexture(Texture* texture, const Rect& rect);
    Sprite();

    void setTexture(Texture* texture);   // keeps place and size; null: nothing is drawn
    Texture* getTexture() const { return m_texture; }
    virtual void setTextureRect(const Rect& rect);   // sets the content size too
    const Rect& getTextureRect() const { return m_rect; }
    void setFrame(SpriteFrame* frame);
    void setPictureOf(const Sprite* other);
    bool isFrameDisplayed(const SpriteFrame* frame) const;
    void setFlipX(bool flip);
    void setFlipY(bool flip);
    void setBlend(Blend blend) { m_blend = blend; }
    Blend getBlend() const { return m_blend; }

    void setOpacity(int opacity) override;
    int getOpacity() const override { return m_color.a; }
    void setColor(Color3 color) override;
    Color3 getColor() const override { return {m_color.r, m_color.g, m_color.b}; }
    void draw() override;

    // Its picture, which it must have, where `place` puts the sprite's own space.
    Quad makeQuad(const Transform& place) const;

protected:
    Size getPictureSize() const { return m_whole; }

private:
    void changeLook() { m_quadStamp = 0; }

    RefPtr<Texture> m_texture;
    Blend m_blend;
    unsigned m_quadStamp = 0;
    Quad m_quad;   // as it was last drawn

    Rect m_rect;   // of the texture
    Rect m_trim;   // where that part lies in the whole picture
    Size m_whole;
    bool m_rotated = false, m_flipX = false, m_flipY = false;
    Color4 m_color;
};
