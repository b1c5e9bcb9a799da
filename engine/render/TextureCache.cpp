#include "engine/render/TextureCache.h"

TextureCache& TextureCache::get()
{
    static auto& cache = *new TextureCache;
    return cache;
}

Texture* TextureCache::find(const std::string& name) const
{
    auto found = m_textures.find(name);
    return found == m_textures.end() ? nullptr : found->second.get();
}

Texture* TextureCache::load(const std::string& file)
{
    return find(file);
}

void TextureCache::add(const std::string& name, Texture* texture)
{
    m_textures[name] = texture;
}
