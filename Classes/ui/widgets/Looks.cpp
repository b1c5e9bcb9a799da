/*
 * Replaces missing pictures with an empty sprite of a given size, so that callers can still
 * measure and place by them.
 */
#include "ui/widgets/Looks.h"

Sprite* orRoom(Sprite* picture, Size usual)
{
    return picture ? picture : Placed(Sprite::create()).size(usual.width, usual.height);
}

Node* lookAtRest(std::initializer_list<Node*> looks)
{
    auto first = std::ranges::find_if(looks, [](const Node* look) { return look != nullptr; });
    return first != looks.end() ? *first : orRoom(nullptr);
}
