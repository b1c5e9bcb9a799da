#pragma once

#include "engine/base/Geometry.h"

class Node;

// Puts on a button of the main screen what tells of something new behind it. Null without its pictures.
Node* addMenuGlow(Node* button, Point at);
Node* addMenuGlow(Node* picture);   // in the middle of a picture
