#pragma once

#include "game/guide/GuideIds.h"

#include <vector>

// What the activity hub knows of a feature: its page, its icon, its window, and the state that it is in.
struct ActivityEntry
{
    using Test = bool (*)();
    enum Hours
    {
        AsTheServerSays,
        Always
    };

    int id;
    UI_Enum page;   // on which its card lies
    const char* icon;
    void (*open)();
    Test glowsIf = nullptr;        // counts while the feature is open; without one its card never glows
    Test openIf = nullptr;         // in addition to its hours
    void (*askAnew)() = nullptr;   // asks for what openIf goes by: a new day may have begun
    Hours hours = AsTheServerSays;

    bool isCanShow() const;
    bool highLight() const;   // it is open now
    bool showSpcialEffect() const;
};

const ActivityEntry* getActivityItemInstance(int feature);   // null when the hub doesn't know it
std::vector<const ActivityEntry*> entriesOf(UI_Enum page);   // in the order of their cards
