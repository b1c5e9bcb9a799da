#pragma once

#include <string>

class Node;

std::string pictureOf(const Node* node);   // its file or frame

// What the running scene shows, a node a line, each below its parent: its place there and its size, where
// that is in its window, and its picture or text.
//
//     (280, 0) 600 x 420 = (320, 60)  Auction/BoxFrame.png
//       (20, 372.5) 52 x 23 = (340, 432.5)  "Search"  Arial 20  (204, 191, 132)
std::string describePlaces();
