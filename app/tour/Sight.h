#pragma once

#include "app/tour/Script.h"

class Node;

// What a tour sees: the nodes of the running scene whose middle is on the screen, and not scrolled out of a
// view.

std::vector<Node*> nodesInSight();   // the one in front first
Point middleOf(const Node* node);

std::vector<Node*> findAll(const std::string& textOrPicture);
std::optional<Point> find(const Thing& thing);
std::string textsInSight();   // for whoever reads of a failure
