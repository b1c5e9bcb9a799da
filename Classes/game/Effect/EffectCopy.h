#pragma once

#include "game/Effect/AnimationFile.h"

#include <span>

class HighAnimation;
class ImagePack;
class Texture;

// Brings the pictures of animation files out of their packs into the texture cache, and builds the animations
// of effects. A pack is named by the path of its animation file.
class EffectCopy
{
public:
    using Bytes = std::span<const unsigned char>;

    static EffectCopy* GetInstance();

    // Loads all the pictures that the file names.
    void AddTextureCacheFile(const std::string& xmlPath, int level);
    void AddTextureCacheFileForArray(const std::string& xmlPath, const std::vector<std::string>& names);
    bool checkTexturesByVec(const std::vector<std::string>& names) const;   // all are in the cache
    Texture* PackGetBuffForName(Bytes pack, const std::string& name);       // unused

    // Null when the file has no such animation. A deferred one leaves missing pictures to the caller.
    HighAnimation*
    CreateHighAnimation(const std::string& xmlPath, const std::string& name, bool deferred = false);

    // The packs in use, each with the highest level that was asked for.
    void insertToUsedList(const std::string& xmlPath, int level);
    void clearAllXFilesNames() { m_usedPacks.clear(); }
    void reloadAllXFiles();   // renews their textures; unused

    void RemoveAllXmlDatas() { m_records.clear(); }   // the records below

    // Animation files, kept as records. Unused.
    void AddXmlData(const std::string& xmlPath);
    const EffectData* FindXmlData(const std::string& xmlPath) const { return m_records.find(xmlPath); }
    const EffectAnim* FindHighAnimation(const std::string& xmlPath, const std::string& name) const;

    // Packs, kept as bytes under their own paths. Unused.
    void AddEffectXFile(const std::string& xPath);
    Bytes FindEffectXFile(const std::string& xPath) const;
    Texture* AddImageFromXFile(const std::string& xPath, const std::string& name);

private:
    void PackGetBuff(const ImagePack& pack, int level);

    std::map<std::string, int> m_usedPacks;
    EffectFiles m_records;
    std::map<std::string, std::string> m_packs;
    Point m_recordOffset;   // carries over from one animation to the next
};
