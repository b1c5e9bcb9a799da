#pragma once

#include <string>

class Label;
class Sprite;

// How lists and boxes show a player. The sex is 1 for a man.

Sprite* createHeadIcon(int sex, int occupation);   // null without a class
Label* createSexMark(int sex, int fontSize = 20);
std::string getClassName(int occupation);   // empty for an unknown one
