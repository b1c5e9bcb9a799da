/*
 * Brings pictures from image packs into the texture cache and builds animations from parsed
 * records. The path of an animation file leads to its pack; the entries enter TextureCache under
 * their own names, and the same names later tell whether a picture is already there.
 * CreateHighAnimation joins both halves: it finds the record, loads pictures that are not cached
 * and builds the animation. m_usedPacks remembers which packs were asked for, so that
 * reloadAllXFiles can renew their textures in place.
 */
#include "game/Effect/EffectCopy.h"

#include "common/Texts.h"
#include "engine/base/MessageBox.h"
#include "engine/files/Files.h"
#include "engine/render/Image.h"
#include "engine/render/ImagePack.h"
#include "engine/render/TextureCache.h"
#include "game/Effect/AnimationManager.h"
#include "game/Effect/AnimationReader.h"
#include "game/Effect/EffectParser.h"
#include "game/Effect/EffectTexts.h"

#include <algorithm>

namespace
{
constexpr const char* BadPicture = "PackGetBuff Not Find file [%s]";

// The result only points into the string, so it is valid as long as the string lives unchanged.
EffectCopy::Bytes bytesOf(const std::string& data)
{
    return {reinterpret_cast<const unsigned char*>(data.data()), data.size()};
}

// An actor takes his animations out of the same few packs, one by one. So packs stay open until the frame's
// end; once they fill more than `MostBytes`, the next call of `open` closes them.
class OpenPacks : public Object
{
public:
    bool init() { return true; }

    const ImagePack* open(const std::string& path)   // null for an empty or missing file
    {
        // The limit is tested on entry, not after loading, so the pack just returned stays open
        // even if it alone exceeds 4194304 bytes. A result of this method is therefore valid only
        // until the next call.
        if (m_size > MostBytes)
        {
            m_packs.clear();
            m_size = 0;
        }
        // A missing or empty file also gets its entry, without a pack, and is not read again until
        // the map is cleared. Adding entries to a std::map does not move the others.
        auto [known, isNew] = m_packs.try_emplace(path);
        File& file = known->second;
        if (!isNew) return file.pack ? &*file.pack : nullptr;
        unsigned long size;
        file.data.reset(Files::get().getFileData(path.c_str(), "rb", &size));
        m_size += size;
        return size > 0 ? &file.pack.emplace(std::span(file.data.get(), size)) : nullptr;
    }

private:
    struct File
    {
        // Declared before the pack that is built over these bytes, so it is destroyed after it.
        std::unique_ptr<unsigned char[]> data;
        std::optional<ImagePack> pack;
    };

    static constexpr unsigned long MostBytes = 4 << 20;   // a siege opens the packs of all skills at once

    std::map<std::string, File> m_packs;
    unsigned long m_size = 0;
};

const ImagePack* openPack(const std::string& xmlPath)
{
    // The weak pointer does not keep the packs alive: once their object is gone, the next call
    // creates another. Callers must not store the returned pack beyond the frame.
    static auto& packs = *new WeakPtr<OpenPacks>;
    const std::string path = packPathOf(xmlPath);
    if (path.empty()) return nullptr;
    if (!packs) packs = created(new OpenPacks);
    return packs->open(path);
}

bool isCached(const std::string& name)
{
    return TextureCache::get().find(name);
}

Texture* addToCache(const ImagePack::Entry& entry)
{
    return TextureCache::get().add(entry.name, entry.image.data(), entry.image.size());
}

// Returns null after a message, which differs for a name that the pack lacks and a picture that
// the cache could not take.
Texture* addToCache(const ImagePack& pack, const std::string& name)
{
    const ImagePack::Entry* entry = pack.find(name);
    Texture* texture = entry ? addToCache(*entry) : nullptr;
    if (!texture)
        showNativeMessageBox(
            entry ? "PackGetBuffForName Load xml failed [%s]" : "PackGetBuffForName Not Find file [%s]",
            name);
    return texture;
}

// Fills the existing Texture object again instead of replacing it, so pointers to it stay good.
// Entries that are not cached or cannot be decoded are passed over.
void renew(const ImagePack::Entry& entry)
{
    Texture* texture = TextureCache::get().find(entry.name);
    Image image;
    if (!texture || !image.init(entry.image.data(), entry.image.size(), entry.name)) return;
    // The new contents take the texture's present format through the global default, which must go
    // back to RGBA8888 before other textures are made.
    Texture::setDefaultFormat(texture->getFormat());
    const bool renewed = texture->init(image);
    Texture::setDefaultFormat(PixelFormat::RGBA8888);
    if (!renewed) TextureCache::get().remove(entry.name);
}

// The slow way for a file without a record: it reads the whole file to get one animation.
HighAnimation* readAnimation(const std::string& xmlPath, const std::string& name)
{
    AnimationManager manager;
    manager.setTextureFolder(imageFolderOf(xmlPath));
    manager.loadAnimateFromXml(xmlPath);
    logLine("WARNING:: the Image in %s named %s has not been loaded! ", xmlPath.c_str(), name.c_str());
    return manager.getAnimation(name);   // the pool keeps it for this frame
}
}

// Created on first use and never destroyed, so the pointer holds until the program ends.
EffectCopy* EffectCopy::GetInstance()
{
    static auto& instance = *new EffectCopy;
    return &instance;
}

void EffectCopy::AddTextureCacheFile(const std::string& xmlPath, int level)
{
    // Recorded before the pack is opened, hence also when there is none.
    insertToUsedList(xmlPath, level);
    if (const ImagePack* pack = openPack(xmlPath)) PackGetBuff(*pack, level);
}

// A picture that fails does not stop the others; one more message follows at the end if there was
// any failure.
void EffectCopy::PackGetBuff(const ImagePack& pack, int level)
{
    bool failed = false;
    for (const ImagePack::Entry& entry : pack.getEntries())
    {
        if (Texture* texture = addToCache(entry))
            texture->setLevel(level);
        else
        {
            showNativeMessageBox(BadPicture, entry.name);
            failed = true;
        }
    }
    if (failed) showNativeMessageBox(BadPicture, "NOT NULL");
}

void EffectCopy::AddTextureCacheFileForArray(
    const std::string& xmlPath, const std::vector<std::string>& names)
{
    // An empty list counts as fully cached, and in either case the pack is not noted as used.
    if (checkTexturesByVec(names)) return;
    insertToUsedList(xmlPath, 0);
    const ImagePack* pack = openPack(xmlPath);
    if (!pack) return;
    for (const std::string& name : names) addToCache(*pack, name);
}

bool EffectCopy::checkTexturesByVec(const std::vector<std::string>& names) const
{
    return std::ranges::all_of(names, isCached);
}

Texture* EffectCopy::PackGetBuffForName(Bytes pack, const std::string& name)
{
    return addToCache(ImagePack(pack), name);
}

HighAnimation*
EffectCopy::CreateHighAnimation(const std::string& xmlPath, const std::string& name, bool deferred)
{
    const EffectAnim* record = EffectParser::getInstance()->FindHighAnimation(xmlPath, name);
    if (!record) return readAnimation(xmlPath, name);

    std::vector<std::string> images = record->getImages();
    // Drops only the leading run of cached names: of a, b, c, d with c missing, c and d remain
    // even if d is cached. An empty rest thus means that nothing has to be loaded.
    images.erase(images.begin(), std::ranges::find_if_not(images, isCached));
    if (images.empty()) return record->createAnimation(true);
    if (!deferred) AddTextureCacheFileForArray(xmlPath, images);
    logLine("%s", formatText(EffectText::NotPreloaded, xmlPath).c_str());
    // The flag is false only for a deferred animation with a picture missing from the cache.
    return record->createAnimation(!deferred);
}

// A level never falls: 1 followed by 0 stays 1, and 0 followed by 1 becomes 1.
void EffectCopy::insertToUsedList(const std::string& xmlPath, int level)
{
    int& recorded = m_usedPacks.try_emplace(xmlPath, level).first->second;
    recorded = std::max(recorded, level);
}

void EffectCopy::reloadAllXFiles()
{
    for (const auto& [xmlPath, level] : m_usedPacks)
        if (const ImagePack* pack = openPack(xmlPath))
            for (const ImagePack::Entry& entry : pack->getEntries()) renew(entry);
}

void EffectCopy::AddXmlData(const std::string& xmlPath)
{
    if (FindXmlData(xmlPath)) return;
    using namespace EffectText;
    const XmlConfig file(
        xmlPath, AnimationReader::RootName,
        {text(FileMissing), text(FileEmpty), text(NoAnimationList), text(FileProblem)});
    const AnimationReader reader{imageFolderOf(xmlPath), AnimationReader::Events::All, true, &m_recordOffset};
    // Nothing is stored for a file without a root, so a later call tries it again.
    if (file.getRoot()) m_records.set(xmlPath, reader.readAll(file));
}

const EffectAnim* EffectCopy::FindHighAnimation(const std::string& xmlPath, const std::string& name) const
{
    return m_records.find(xmlPath, name);
}

void EffectCopy::AddEffectXFile(const std::string& xPath)
{
    // A pack already held is not read again, while a path that does not exist leaves no entry and
    // is looked for each time.
    if (!m_packs.contains(xPath) && Files::get().exists(xPath)) m_packs[xPath] = Files::get().getText(xPath);
}

// Gives an empty span for an unknown path; otherwise a view into m_packs, not a copy.
EffectCopy::Bytes EffectCopy::FindEffectXFile(const std::string& xPath) const
{
    const auto pack = m_packs.find(xPath);
    return pack == m_packs.end() ? Bytes() : bytesOf(pack->second);
}

Texture* EffectCopy::AddImageFromXFile(const std::string& xPath, const std::string& name)
{
    return PackGetBuffForName(FindEffectXFile(xPath), name);
}
