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
    Test glowsIf = nullptr;        // while it is open; without one it never does
    Test openIf = nullptr;         // beside its hours
    void (*askAnew)() = nullptr;   // for what that goes by: a new day may have begun
    Hours hours = AsTheServerSays;

    bool isCanShow() const;
    bool highLight() const;   // it is open now
    bool showSpcialEffect() const;
};

const ActivityEntry* getActivityItemInstance(int feature);   // null when the hub doesn't know it
std::vector<const ActivityEntry*> entriesOf(UI_Enum page);   // in the order of their cards
