#pragma once

#include "ui/widgets/frames/GameWindow.h"

// Asks which class's store of the arena to open. It stays under that store.
class ArenaShopSelect : public GameWindow
{
public:
    static ArenaShopSelect* create();
    bool init() override;
};

void showArenaShopSelect();
