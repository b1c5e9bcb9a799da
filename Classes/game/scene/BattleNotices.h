#pragma once

#include "common/Notices.h"

// What the controls and views of a battle hear and tell.
namespace BattleNotice
{
// The hero has cast the skill that the value tells. The milliseconds by which its cooldown is longer.
constexpr NoticeWith<GameNotice::Id, double> SkillCooldown{40};
constexpr GameNotice::Id SkillCooldownOver{41};
constexpr GameNotice::Id UseHpItem{48}, UseMpItem{49};   // from the auto-fight
constexpr GameNotice::Id FightsAlone{50};                // the value: whether the hero does now
constexpr GameNotice::Id PickUpAllDrops{357};            // a dungeon's result is shown
constexpr UiNotice::Id ResultQuit{339};                  // its quit button was pressed
}
