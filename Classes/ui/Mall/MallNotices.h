#pragma once

#include "common/Notices.h"

// Between the mall's window, its page of props and its dialog.
namespace MallNotice
{
constexpr UiNotice::Id BuyChosen{372};     // MallData
constexpr UiNotice::Id OfferChosen{376};   // MallData
constexpr UiNotice::Id DialogClosed{377};
}
