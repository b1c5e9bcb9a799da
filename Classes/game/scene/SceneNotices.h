#pragma once

#include "common/Notices.h"

struct NpcQuestState;

// What those who stand in a scene tell each other.
namespace SceneNotice
{
constexpr UiNotice::Id HeroRebuilt{39};       // with another look
constexpr UiNotice::Id MonstersChanged{58};   // one has come or died
constexpr UiNotice::Id LowHp{60};             // the value: 1 while the hero is nearly dead, otherwise 0
constexpr UiNotice::Id HeroRenamed{76};
constexpr UiNotice::With<const NpcQuestState&> NpcState{320};
constexpr UiNotice::Id ResultMayShow{342};   // slow motion and story are over
constexpr UiNotice::Id HeroTitle{604};

// The loading screen is done.
constexpr GameNotice::Id TownLoaded{20};
constexpr GameNotice::Id DungeonLoaded{21};   // the value is a DungeonEntry
constexpr GameNotice::Id DuelLoaded{22};
}

// How the hero comes into a dungeon for several players.
namespace DungeonEntry
{
enum : int
{
    Wait,        // for the others
    CountDown,   // at once
    Rejoin,      // the fight is on
};
}

struct NpcQuestState
{
    int npcId = 0;
    int state = 0;
    int taskId = 0;
};
