#pragma once

#include "engine/scene/Sprite.h"

// Unused.
// The parent of many sprites of one picture.
class SpriteBatch : public Node
{
public:
    static SpriteBatch* create(const std::string& file);   // null when there is no such picture
    Texture* getTexture() const { return m_texture; }

private:
    RefPtr<Texture> m_texture;
};
