/*
 * Holds animations as plain data, by file path and then by name, and builds a HighAnimation from
 * one on demand. EffectFiles::set copies what it is given, while both find methods return pointers
 * into the maps, which end when that path is set again or the files are cleared.
 */
#include "game/Effect/AnimationFile.h"

#include "game/Effect/HighAnimation.h"

std::vector<std::string> EffectAnim::getImages() const
{
    std::vector<std::string> images;
    for (const EffectFrame& frame : frames)
        if (!frame.image.empty()) images.push_back(frame.image);
    return images;
}

HighAnimation* EffectAnim::createAnimation(bool withTextures) const
{
    HighAnimation* animation = HighAnimation::create();
    animation->setFlipX(mirror);
    // Both methods take the same arguments, so the choice is made once for all frames.
    const auto add = withTextures ? &HighAnimation::addFrameByFile : &HighAnimation::addFrameByFileUnload;
    for (const EffectFrame& frame : frames) (animation->*add)(frame.image, frame.time, frame.offset, frame.z);
    for (const EffectEvent& event : events) animation->registerEvent(event.frame, event.name);
    return animation;
}

void EffectFiles::set(const std::string& path, const std::vector<EffectAnim>& animations)
{
    // Emptied first, so that no animation from an earlier set of this path remains.
    EffectData& file = m_files[path] = {};
    for (const EffectAnim& animation : animations) file[animation.name] = animation;
}

const EffectData* EffectFiles::find(const std::string& path) const
{
    const auto file = m_files.find(path);
    return file == m_files.end() ? nullptr : &file->second;
}

const EffectAnim* EffectFiles::find(const std::string& path, const std::string& name) const
{
    const EffectData* file = find(path);
    return file && file->contains(name) ? &file->at(name) : nullptr;
}

std::string packPathOf(const std::string& xmlPath)
{
    const std::size_t folder = xmlPath.find("config");
    // Without "config" folder is npos, and a search from there finds no slash either.
    const std::size_t slash = xmlPath.find('/', folder);
    if (slash == std::string::npos) return "";
    const std::string path = xmlPath.substr(0, folder) + "material" + xmlPath.substr(slash);
    const std::size_t dot = path.find('.');
    return dot == std::string::npos ? "" : path.substr(0, dot) + ".x";
}
