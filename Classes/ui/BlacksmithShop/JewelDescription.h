#pragma once

#include <string>

// What a jewel adds to a kind of equipment: "Physical attack+12". Empty for anything that is no jewel.
std::string getJewelDescription(int jewelItemId, int equipItemId);
