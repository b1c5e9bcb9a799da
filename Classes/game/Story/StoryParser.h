#pragma once

#include "common/files/XmlFile.h"

#include <string>
#include <vector>

// A step of a story. Each kind uses some of the fields. Places are counted from the upper left, but for a
// caption's, and times are milliseconds.
struct ProcessBaseInfo
{
    enum Type
    {
        Map = 1,
        Role,
        Npc,
        Item,
        Say,
        MoveAvatar,
        MoveMap,
        Direction,
        Aside,
        Image,
        MoveText
    };
    static constexpr int UntilTap = -1;

    Type processType = Map;
    int wait = 0;   // how long it lasts
    int id = 0;     // of the map
    int sign = 0;   // of a figure, an item or a head among the story's assets
    int x = 0, y = 0, time = 0;
    int dir = 0;   // 1: the speaker stands on the left
    std::string face, name, msg, imagename;
    int posx = 0, posy = 0, movedisspacex = 0, movedisspacey = 0, movetime = 0;

    void parse(const xmlNode* step);   // all but its type
};

struct StoryInfo
{
    struct Figure
    {
        int id = 0;   // its sign
        std::vector<int> parts;
    };
    struct Picture   // of an item or a speaker
    {
        int id = 0, sign = 0;
    };

    std::vector<Figure> npcs, monsters;
    std::vector<Picture> items, heads;
    std::vector<ProcessBaseInfo> steps;
};

// Reads the script of a story. What it doesn't understand is skipped.
class StoryParser
{
public:
    void LoadStory(const std::string& path);
    const StoryInfo& GetStoryInfo() const { return m_story; }

private:
    void LoadAsset(const xmlNode* entry);
    void LoadProcess(const xmlNode* step);

    StoryInfo m_story;
};
