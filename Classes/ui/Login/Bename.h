#pragma once

// Lets the player choose a new name, for which that item of the bag is used up.
void createPlayerNameEx(int itemId);
