/*
 * Turns the XML script of a story into a StoryInfo. LoadStory hands the entries of the asset
 * sections to LoadAsset and those of the process sections to LoadProcess, which appends the steps
 * in the order in which StoryManager plays them. Nothing clears m_story, so a second load would
 * add to the first.
 */
#include "game/Story/StoryParser.h"

#include "common/files/XmlConfig.h"
#include "common/text/Format.h"
#include "common/text/Split.h"
#include "common/text/ToInt.h"

namespace
{
using Info = ProcessBaseInfo;
// Monsters share the type of the npcs, as StoryManager keeps both in one map by sign.
const std::map<std::string, Info::Type> Kinds = {
    {"map", Info::Map},         {"role", Info::Role},           {"npc", Info::Npc},
    {"monster", Info::Npc},     {"item", Info::Item},           {"say", Info::Say},
    {"moveMap", Info::MoveMap}, {"direction", Info::Direction}, {"moveAvatar", Info::MoveAvatar},
    {"aside", Info::Aside},     {"image", Info::Image},         {"movetext", Info::MoveText}};

StoryInfo::Figure figureOf(const std::string& parts, const std::string& id)
{
    StoryInfo::Figure figure{ToInt(id), {}};
    // An empty part becomes 0 instead of being dropped, so the parts after it keep their places.
    for (const std::string& part : SplitStr(parts, ","))
        figure.parts.push_back(part.empty() ? 0 : ToInt(part));
    return figure;
}
}

// A step's first attribute, whatever it is called, tells the type, which LoadProcess has read.
void ProcessBaseInfo::parse(const xmlNode* step)
{
    // Reading starts at the second attribute. The caller must have made sure that there are two,
    // as LoadProcess does.
    readFields(
        reinterpret_cast<const xmlNode*>(step->properties->next),
        FIELDS(
            wait, id, sign, x, y, time, dir, face, name, msg, imagename, posx, posy, movedisspacex,
            movedisspacey, movetime));
    // Any lower number becomes UntilTap: -5 turns into -1. Otherwise such a step would neither run
    // out nor answer a tap, which is compared with exactly -1.
    wait = std::max(wait, UntilTap);
}

void StoryParser::LoadStory(const std::string& path)
{
    XmlConfig::Complaints complaints = XmlConfig::usualComplaints();
    for (std::string* complaint : {&complaints.missing, &complaints.empty})
        *complaint = formatText(*complaint, "Stroy.xml");
    const XmlConfig script(path, nullptr, complaints);
    for (const xmlNode* section : childrenOf(script.getRoot(), "asset"))
        for (const xmlNode* entry : childrenOf(section)) LoadAsset(entry);
    for (const xmlNode* section : childrenOf(script.getRoot(), "process"))
        for (const xmlNode* step : childrenOf(section)) LoadProcess(step);
}

// An entry's two attributes go by their places, whatever they are called.
void StoryParser::LoadAsset(const xmlNode* entry)
{
    const std::vector<std::string> values = attributeValuesOf(entry);
    if (values.size() < 2) return;
    const std::string_view kind = reinterpret_cast<const char*>(entry->name);
    if (kind == "npc") m_story.npcs.push_back(figureOf(values[0], values[1]));
    if (kind == "monster") m_story.monsters.push_back(figureOf(values[0], values[1]));
    if (kind == "item") m_story.items.push_back({ToInt(values[0]), ToInt(values[1])});
    if (kind == "head") m_story.heads.push_back({ToInt(values[0]), ToInt(values[1])});
}

void StoryParser::LoadProcess(const xmlNode* step)
{
    const std::vector<std::string> values = attributeValuesOf(step);
    if (values.size() < 2 || !Kinds.contains(values[0])) return;
    // The reference holds only until the next step is appended, so the step is filled in at once.
    Info& info = m_story.steps.emplace_back();
    info.processType = Kinds.at(values[0]);
    info.parse(step);
}
