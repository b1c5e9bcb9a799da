/*
 * Both overloads leave their arguments unnamed and pass only a fixed description to NOT_BUILT.
 */
#include "ui/widgets/texttip.h"

#include "engine/base/Log.h"

void ShowTexttip(const std::string&, Color3, int, Point, float, float, float, float, const char*, int)
{
    NOT_BUILT("a short text that rises over the scene");
}

void ShowTexttip(Node*, Color3, int, Point, float, float, float, float)
{
    NOT_BUILT("a short notice that rises over the scene");
}
