#pragma once

#include "ui/widgets/buttons/UIGButton.h"

// A button with the face of the local hero's sex and class, whose place is its lower left corner.
UIGButton* createHeroPortrait(int touchPriority, Handler<UIGButton*> click);
