#pragma once

#include "common/Notices.h"

// What the controls and views of a battle hear and tell.
namespace BattleNotice
{
// The hero has cast a skill: its id, and the milliseconds to add to its cooldown.
constexpr NoticeWith<GameNotice::Id, double> SkillCooldown{40};
constexpr GameNotice::Id SkillCooldownOver{41};
constexpr GameNotice::Id UseHpItem{48}, UseMpItem{49};   // from the auto-fight
constexpr GameNotice::Id FightsAlone{50};                // the value: whether the hero does now
constexpr GameNotice::Id PickUpAllDrops{357};            // a dungeon's result is shown
constexpr UiNotice::Id ResultQuit{339};                  // the result's quit button was pressed
}
