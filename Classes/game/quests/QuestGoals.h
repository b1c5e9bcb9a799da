#pragma once

#include "game/quests/PlayerTask.h"

// A type of goal: where the player works on it, and what each window calls it.
struct QuestGoal
{
    using Name = std::string (*)(const PlayerTaskCounter& counter);   // empty for what no table knows

    struct Suggestion   // a line that names the target and the amount, and may end in a colon
    {
        const char* icon = nullptr;   // in systemMenu/; none for a type that is not suggested
        int before = 0, between = 0, after = 0;
    };

    int type;
    void (*go)(const PlayerTaskCounter& counter);
    const char* icon;   // of the tracker, in Copy/; without one it shows the NPC who waits
    Name tracked;
    int verb = 0;          // before the link on the quest's sheet
    Name link = nullptr;   // the text of that link
    int dailyText = 0;     // without one, a daily task of this type leads nowhere
    Suggestion suggestion = {};

    static const QuestGoal& of(const PlayerTaskCounter& counter);   // also for an unknown type

    bool beginsInTown() const;                           // in the one where the quest is taken
    bool isInDungeon() const;                            // which the sheet names first
    bool isToReach() const { return suggestion.icon; }   // a state, so that nothing is counted
    bool linksToItem() const;                            // which has the colour of its quality
};

std::string describeDailyGoal(const PlayerTaskCounter& counter);
void goToDailyGoal(const PlayerTaskCounter& counter);

int getPortalId();           // the scene's entrance to the dungeons; 0 without one
void walkToNpc(int npcId);   // if he is in the scene; it ends a rest
