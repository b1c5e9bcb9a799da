#pragma once

// Lets the player choose a new name for the army, for which that item of the bag is used up.
void armyRenameFun(int itemId);
