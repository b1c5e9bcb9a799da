#pragma once

#include "common/files/XmlFields.h"

#include <map>
#include <string>
#include <vector>

struct _GuideData   // something that the handbook advises
{
    int id = 0;   // of the feature that its button opens
    std::string name;
    int openlv = 0;   // the player's level from which it is shown
    int lv = 0;       // how much it is worth: 0 to 4 stars
    std::string text;

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(id, name, openlv, lv, text)); }
};

struct DramaData   // a stage of the story
{
    int id = 0;
    std::string name;
    int oplevel = 0;   // at which it opens

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(id, name, oplevel)); }
};

struct DramasData   // a chapter
{
    std::string name;
    std::vector<DramaData> stages;

    void parse(const xmlNode* row);
};

struct GuideData   // the handbook
{
    std::vector<DramasData> story;
    // By their names in the file: "fight", "money", ...; but "xilianshi" is "stone" here.
    std::map<std::string, std::vector<_GuideData>> topics;

    void parse(const xmlNode* root);
};

struct GamePrompt   // what a window's help button tells
{
    int id = 0;
    std::string substance;

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(id, substance)); }
};
GamePrompt* getGamePrompt(int promptId);   // null when there is none
