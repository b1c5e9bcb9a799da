#pragma once

#include <string>

// What can't be read in the running scene, a line each: a text of which something later in the same window
// hides a part, two texts that run into each other, and one that is wider than its window or list. Empty when
// all can be.
//
//     "12345" lies under Auction/BoxFrame.png
//     "Selene" runs into "Lv.60"
//     "Contribution" is cut off
std::string describeOverlaps();
