/*
 * Loads the texture before it creates the batch, so that a missing picture leaves nothing half
 * made.
 */
#include "engine/scene/SpriteBatch.h"

#include "engine/render/TextureCache.h"

SpriteBatch* SpriteBatch::create(const std::string& file)
{
    Texture* texture = TextureCache::get().load(file);
    if (!texture) return nullptr;
    SpriteBatch* batch = created(new SpriteBatch);
    batch->m_texture = texture;
    return batch;
}
