#pragma once

#include <span>

// What the client itself knows of a feature. When it opens and what it is called is data.
struct FeatureInfo
{
    enum Announcement   // where its icon flies when it opens
    {
        Silent,
        Bottom,
        Top,
        TopFolded,   // only while the bottom menu is folded
        Head,
    };

    int id = 0;
    const char* icon = nullptr;
    Announcement announcement = Silent;
    bool isActivity = false;   // the server's list of running activities has a say
    int bottomTag = 0;         // of its own button in one of the bars
    int topTag = 0;
};

std::span<const FeatureInfo> allFeatures();
const FeatureInfo& featureInfo(int id);   // an empty one for an id that only the data knows
