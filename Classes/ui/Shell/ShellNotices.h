#pragma once

#include "common/Notices.h"

// What the main screen tells and is told, beside the replies of the server.
namespace ShellNotice
{
constexpr UiNotice::Id TexturesCleared{79};   // unused: nobody listens
constexpr UiNotice::Id TownHudBuilt{80};      // unused, too
constexpr UiNotice::Id PanelClosed{81};       // by windows with `announceEnd`; unused, too
constexpr UiNotice::Id MallOpenedFromArena{379};
constexpr UiNotice::Id ArenaOpenedFromMall{492};
constexpr UiNotice::Id BuffIconsRebuilt{581};
constexpr UiNotice::Id RechargeRewardReady{596};
constexpr UiNotice::With<int> HighlightButton{631};   // a BottomTag; the value switches it on or off

// Each has the top menu bar renew one of its buttons.
constexpr UiNotice::Id DailyTaskMark{265};
constexpr UiNotice::Id TrackedQuest{313};
constexpr UiNotice::Id MallMark{380};
constexpr UiNotice::Id AssistantMark{542};   // unused: nobody posts it
constexpr UiNotice::Id SaleGiftMark{687};
}
