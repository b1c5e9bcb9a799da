#pragma once

#include <string>

// What can't be read in the running scene, a line each: a text of which something later in the same window
// hides a part, and two texts that run into each other. Empty when all can be.
//
//     "12345" lies under Auction/BoxFrame.png
//     "Selene" runs into "Lv.60"
std::string describeOverlaps();
