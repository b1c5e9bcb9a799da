#pragma once

#include "engine/render/Texture.h"

#include <unordered_map>

// Holds textures by the names under which they were asked for.
class TextureCache
{
public:
    static TextureCache& get();

    Texture* find(const std::string& name) const;   // without loading
    Texture* load(const std::string& file);         // null when there is none
    Texture* add(const std::string& name, const unsigned char* data, std::size_t size);   // of an image file
    void add(const std::string& name, Texture* texture);
    void remove(const std::string& name);
    void removeUnused();   // but for those with a level
    void removeAll();

private:
    std::unordered_map<std::string, RefPtr<Texture>> m_textures;
};
