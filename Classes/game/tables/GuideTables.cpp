/*
 * Keeps the handbook and the help prompts, each in a static that is built on first use and shared
 * by all callers. The handbook is filled by walking its XML tree, where a child's element name
 * picks the list that its rows go to.
 */
#include "game/tables/GuideTables.h"

#include "game/tables/CParseData.h"
#include "game/world/World.h"

GuideData& World::getGuideData()
{
    static GuideData data;
    return data;
}

Table<GamePrompt>& World::getGamePromptMap()
{
    static Table<GamePrompt> prompts;
    return prompts;
}

void GuideData::parse(const xmlNode* root)
{
    for (const xmlNode* topic : childrenOf(root))
    {
        const std::string name = reinterpret_cast<const char*>(topic->name);
        // The story has one level more than the other topics: its rows are chapters, which hold
        // stages of their own.
        if (name == "story")
            parseRows(topic, "dramas", story);
        else
            parseRows(topic, "data", topics[name == "xilianshi" ? "stone" : name]);
    }
}

void DramasData::parse(const xmlNode* row)
{
    if (keyOf(row, {.key = "name"})) readAttributes(row, FIELDS(name));
    parseRows(row, "drama", stages);
}

GamePrompt* getGamePrompt(int promptId)
{
    return World::getGamePromptMap().find(promptId);
}
