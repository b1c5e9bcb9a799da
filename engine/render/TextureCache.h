#pragma once

#include "engine/base/Handler.h"
#include "engine/render/Texture.h"

#include <map>
#include <unordered_map>

// Holds textures by the names under which they were asked for. It adds one reference to each, so a texture
// with a count of 1 is used by nobody else.
class TextureCache
{
public:
    using OnLoaded = Handler<Object*>;

    static TextureCache& get();

    Texture* find(const std::string& name) const;       // without loading
    std::string nameOf(const Texture* texture) const;   // empty for one that isn't held
    Texture* load(const std::string& file);   // or a loaded sheet's frame; null, and reported, if missing
    Texture* add(const std::string& name, const unsigned char* data, std::size_t size);   // of an image file

    // Loads a picture out of an ImagePack in the background and calls back with the texture, or with null
    // when the pack lacks it. When the texture is there already, the call comes at once.
    void loadFromPack(const std::string& pack, const std::string& name, const OnLoaded& onLoaded);

    void remove(const std::string& name) { m_textures.erase(name); }
    void removeUnused();   // but for those with a level
    void removeAll() { m_textures.clear(); }

    bool IsScaleRes() const { return false; }   // unused; pictures have one scale only

private:
    Texture* keep(const std::string& name, Image& image);

    std::unordered_map<std::string, RefPtr<Texture>> m_textures;
    std::map<std::pair<std::string, std::string>, std::vector<OnLoaded>> m_waiting;   // by pack and name
};
