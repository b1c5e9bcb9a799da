/*
 * Reads effect definitions from XML into a table keyed by id. Each element gives one definition,
 * and its children with attributes become the behaviours, in their order. Only when the whole file
 * is in are the chains of followers checked, since a ring shows only once its members are known,
 * and they may come from files read earlier.
 */
#include "game/Effect/EffectInfo.h"

#include "common/files/XmlConfig.h"
#include "engine/base/Log.h"

#include <algorithm>

namespace
{
void parseAttributeInfo(const xmlNode* element, EffectInfo& effect)
{
    EffectAttributeInfo info;
    int type = 0;
    float velocity = 0;
    OrderedAttributes(element)
        .take("type, delay", type, info.delay)
        .rest(
            "velocity, disX, disY, track, time, rotate, loop, sustained, spacetime, removeowen, flipx, flipy",
            velocity, info.disX, info.disY, info.track, info.time, info.rotate, info.loop, info.sustained,
            info.spacetime, info.removeowen, info.flipx, info.flipy);
    // An unknown type drops this behaviour alone; the effect keeps its others.
    if (type < 0 || type > int(EffectAttributeType::AutoZOrder)) return;

    constexpr float Fastest = 1e9;   // that an int holds
    info.type = EffectAttributeType(type);
    info.velocity = int(std::clamp(velocity, -Fastest, Fastest));
    if (info.type == EffectAttributeType::AutoZOrder) info.delay = 0;
    effect.attributeInfos.push_back(info);
}

void parseEffectInfo(const xmlNode* element, std::unordered_map<int, EffectInfo>& table)
{
    EffectInfo info;
    int type = 0;
    OrderedAttributes(element)
        .take(
            "type, id, filename, z, next, delay, removenext", type, info.id, info.filename, info.z, info.next,
            info.delay, info.removenext)
        .rest(
            "xml, loop, time, spacetime, radius", info.xml, info.loop, info.time, info.spacetime,
            info.radius);
    // Erased before the type is checked, so a definition of unknown type still removes the older
    // one with its id. Without this, emplace would keep the old entry.
    table.erase(info.id);
    if (type < 0 || type > int(EffectType::Emitter)) return;

    constexpr int Foremost = 1'000'000'000;   // leaves room for a follower to lie above it
    info.type = EffectType(type);
    info.z = std::clamp(info.z, -Foremost, Foremost);
    for (const xmlNode* child : childrenOf(element))
        if (child->properties) parseAttributeInfo(child, info);
    table.emplace(info.id, info);
}

// Followers without a delay begin at once, so a ring of them would never come to an end.
bool followsItselfAtOnce(const EffectInfo& first, const std::unordered_map<int, EffectInfo>& table)
{
    // The count bounds the walk, for a chain can run into a ring that `first` is not in. With 1 to
    // 2, 2 to 3 and 3 to 2, the walk from 1 gives up after three steps; 2 and 3 find the ring
    // themselves.
    const EffectInfo* effect = &first;
    for (std::size_t left = table.size(); left > 0 && effect->next != 0 && effect->delay == 0; --left)
    {
        const auto follower = table.find(effect->next);
        if (follower == table.end()) return false;
        effect = &follower->second;
        if (effect == &first) return true;
    }
    return false;
}
}

bool EffectInfo::hasHurtAttribute() const
{
    return std::ranges::any_of(attributeInfos, isHurt, &EffectAttributeInfo::type);
}

void readEffectInfos(const std::string& path, std::unordered_map<int, EffectInfo>& table)
{
    const XmlConfig file(path, "Effects");
    for (const xmlNode* element : childrenOf(file.getRoot(), "Effect")) parseEffectInfo(element, table);
    // The table changes during the loop: once one member has lost its follower, the ring is open
    // and its other members keep theirs.
    for (auto& [id, effect] : table)
    {
        if (!followsItselfAtOnce(effect, table)) continue;
        logLine("effect %d follows itself, and loses its follower", id);
        effect.next = 0;
    }
}
