/*
 * Turns the XML of animation files into EffectAnim values. readAll makes one for each animation
 * element, and read fills it from the attributes and then from the frame and event children in the
 * order they stand. The reader's fields decide which events are kept, whether z-orders count and
 * whether an offset carries over. Two helpers derive the picture folder from a path and read an
 * index of animation files.
 */
#include "game/Effect/AnimationReader.h"

#include "common/text/ToInt.h"

namespace
{
EffectFrame readFrame(const xmlNode* element, const AnimationReader& reader, Point offset)
{
    float x = 0, y = 0, time = 0;
    int zorder = 0;
    readAttributes(element, FIELDS(x, y, time, zorder));
    const std::string image = textOf(element);
    return {
        image.empty() ? "" : reader.imageFolder + image, offset + Point{x, y}, time,
        reader.withZOrders ? zorder : 0};
}

void readEvent(const xmlNode* element, const AnimationReader& reader, EffectAnim& animation)
{
    using enum AnimationReader::Events;
    // Attributes count by position here: the first is the frame number, whatever its name.
    const std::vector<std::string> values = attributeValuesOf(element);
    if (reader.events == None || values.empty()) return;
    const int frame = ToInt(values[0]);
    // Only the frames read so far count: after three of them an event for frame 2 is kept, while
    // OfEarlierFrames drops one for frame 3 even if that frame follows.
    if (reader.events == All || frame < int(animation.frames.size()))
        animation.events.push_back({frame, textOf(element)});
}
}

XmlConfig AnimationReader::open(const std::string& path)
{
    return {path, RootName, {"can not open : %s!", "format error : %s", "format error : %s", "config error"}};
}

void AnimationReader::read(const xmlNode* element, EffectAnim& animation) const
{
    auto& [x, y] = animation.offset;
    // Has to come before the children, since each frame adds this offset to its own: 10,5 and 2,3
    // give 12,8.
    readAttributes(element, "name, x, y, mirror", animation.name, x, y, animation.mirror);
    for (const xmlNode* child : childrenOf(element))
    {
        if (xmlStrEqual(child->name, BAD_CAST "frame"))
            animation.frames.push_back(readFrame(child, *this, animation.offset));
        else if (xmlStrEqual(child->name, BAD_CAST "event"))
            readEvent(child, *this, animation);
    }
}

std::vector<EffectAnim> AnimationReader::readAll(const XmlConfig& file) const
{
    std::vector<EffectAnim> animations;
    for (const xmlNode* element : childrenOf(file.getRoot(), "animation"))
    {
        // This reference holds only until the next emplace_back, which may move the elements.
        EffectAnim& animation = animations.emplace_back();
        if (carriedOffset) animation.offset = *carriedOffset;
        read(element, animation);
        // Written back after reading, so an offset of 4,0 goes on until an element gives another.
        if (carriedOffset) *carriedOffset = animation.offset;
    }
    return animations;
}

std::string imageFolderOf(const std::string& xmlPath)
{
    // Starting at size - 2 passes over a closing slash. The two searches then cut off "a.xml" and
    // "config"; for "config/a.xml" the second finds nothing, and "material/" alone is left.
    std::size_t slash = xmlPath.size() < 2 ? std::string::npos : xmlPath.rfind('/', xmlPath.size() - 2);
    slash = slash == std::string::npos || slash == 0 ? std::string::npos : xmlPath.rfind('/', slash - 1);
    return (slash == std::string::npos ? "" : xmlPath.substr(0, slash + 1)) + "material/";
}

std::vector<AnimatorEntry> readAnimatorIndex(const std::string& path)
{
    const XmlConfig index(path, nullptr, XmlConfig::indexComplaints());
    std::vector<AnimatorEntry> entries;
    // Shorter entries are skipped, since the third value is the file.
    for (const xmlNode* element : childrenOf(index.getRoot(), "animators"))
        if (const auto values = attributeValuesOf(element); values.size() >= 3)
            entries.push_back({ToInt(values[0]), values[2]});
    return entries;
}
