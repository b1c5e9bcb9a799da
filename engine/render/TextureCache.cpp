/*
 * Keeps one texture per name and makes it on first request: from a picture file, a frame of a
 * loaded sheet, bytes in memory or a pack that is read in the background. Requests look in the map
 * first, so a second one for a name gets the same texture. Decoded images go through `keep`, which
 * leaves the map's reference as the only one; `removeUnused` relies on that count.
 */
#include "engine/render/TextureCache.h"

#include "engine/base/Log.h"
#include "engine/base/Missing.h"
#include "engine/files/Files.h"
#include "engine/render/Image.h"
#include "engine/render/PackLoader.h"
#include "engine/render/SpriteSheets.h"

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

std::string TextureCache::nameOf(const Texture* texture) const
{
    for (const auto& [name, held] : m_textures)
        if (held.get() == texture) return name;
    return "";
}

Texture* TextureCache::load(const std::string& file)
{
    if (Texture* texture = find(file)) return texture;
    // A file wins over a sheet's frame of the same name. The piece that is cut out then stays
    // under this name.
    if (!Files::get().exists(file))
        if (Texture* part = SpriteSheets::get().cutOut(file)) return (m_textures[file] = part).get();
    Image image;
    if (image.init(file)) return keep(file, image);
    reportMissing("picture " + file);
    return nullptr;
}

Texture* TextureCache::add(const std::string& name, const unsigned char* data, std::size_t size)
{
    if (Texture* texture = find(name)) return texture;
    Image image;
    return image.init(data, size, name) ? keep(name, image) : nullptr;
}

Texture* TextureCache::keep(const std::string& name, Image& image)
{
    auto* texture = new Texture;   // not pooled, so that its count is exact at once
    if (texture->init(image))
        m_textures[name] = texture;
    else
        logLine("%s is too large: %d x %d", name.c_str(), image.getWidth(), image.getHeight());
    // Gives up the creator's reference. After a failed `init` nothing else holds the texture, and
    // `find` returns null.
    texture->release();
    return find(name);
}

void TextureCache::loadFromPack(const std::string& pack, const std::string& name, const OnLoaded& onLoaded)
{
    if (Texture* texture = find(name)) return onLoaded(texture);
    auto& waiting = m_waiting[{pack, name}];
    waiting.push_back(onLoaded);
    // The first request starts the read; later ones for the same picture wait for its result.
    if (waiting.size() > 1) return;

    PackLoader::get().read(pack, name, [this, pack, name](Image* image) {
        // Taken out before the calls, so that one of them can ask again and start a fresh read.
        const auto calls = std::move(m_waiting.extract({pack, name}).mapped());
        if (std::ranges::none_of(calls, &OnLoaded::getTarget)) return;   // nobody would ever remove it
        // The name may have been loaded in another way meanwhile. The reference keeps the texture
        // alive even if a call removes it from the cache.
        RefPtr<Texture> texture = find(name);
        if (!texture && image) texture = keep(name, *image);
        if (!texture) reportMissing("picture " + name + " in " + pack);
        for (auto& call : calls) call(texture);
    });
}

void TextureCache::removeUnused()
{
    std::erase_if(m_textures, [](auto& entry) {
        return entry.second->getReferenceCount() == 1 && entry.second->getLevel() == 0;
    });
}
