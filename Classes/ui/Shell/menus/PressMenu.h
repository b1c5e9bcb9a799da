#pragma once

#include "ui/Shell/UIMediator.h"

// Opens a window as its button in a menu would, for tables: {Feature::Runes, press<&UIMediator::onRunesMenu>}
template <auto Menu>
void press()
{
    (UIMediator::getInstance()->*Menu)(nullptr);
}
