#pragma once

#include "engine/render/Texture.h"

class Node;

// A picture to draw nodes into, one after another. At first it is clear.
class RenderTarget : public Object
{
public:
    static RenderTarget* create(int width, int height);   // null when that can't be
    bool init(int width, int height);
    ~RenderTarget() override;

    void clear();
    void draw(Node* node);   // with its place in its parent, from the lower left
    Texture* getTexture() const { return m_texture; }

private:
    RefPtr<Texture> m_texture;
    unsigned m_framebuffer = 0;
};
