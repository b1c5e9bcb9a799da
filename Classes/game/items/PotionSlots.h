#pragma once

// The quick slots 7 and 8 hold a potion for health and one for mana, and are filled again from the bag.

void checkPlayerSetting(int itemId);             // a consumable of this kind has come into the bag
void checkPlayerSettingRemoveProp(int itemId);   // an item of this kind is gone
void loginCheckPlayerSetting();                  // fills what is empty
