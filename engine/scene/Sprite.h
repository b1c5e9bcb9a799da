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

    virtual void setTexture(Texture* texture);   // keeps place and size; null: nothing is drawn
    Texture* getTexture() const { return m_texture; }
    virtual void setTextureRect(const Rect& rect);   // sets the content size too
    const Rect& getTextureRect() const { return m_rect; }
    void setFrame(SpriteFrame* frame);
    bool isFrameDisplayed(const SpriteFrame* frame) const;
    void setFlipX(bool flip);
    void setFlipY(bool flip);
    bool isFlipX() const { return m_flipX; }
    bool isFlipY() const { return m_flipY; }
    void setBlend(Blend blend) { m_blend = blend; }

    void setOpacity(int opacity) override;
    int getOpacity() const override { return m_opacity; }
    void setColor(Color3 color) override;
    Color3 getColor() const override { return m_color; }
    void draw() override;

private:
    void changeLook() { m_quadStamp = 0; }
    void makeQuad();

    RefPtr<Texture> m_texture;
    Rect m_rect;   // of the texture
    Rect m_trim;   // where that part lies in the content box
    bool m_rotated = false, m_flipX = false, m_flipY = false;
    Color3 m_color;
    uint8_t m_opacity = 255;
    Blend m_blend;
    Quad m_quad;   // as it was last drawn
    unsigned m_quadStamp = 0;
};
