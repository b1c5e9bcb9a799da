#pragma once

#include "common/Notices.h"

// Between the mall's window, its page of props and its dialog.
namespace MallNotice
{
constexpr UiNotice::Id BuyChosen{372};
constexpr UiNotice::Id OfferChosen{376};   // the value: its id
constexpr UiNotice::Id DialogClosed{377};
}
