/*
 * Small helpers around nodes: one measures a node, one finds the child under a finger, and one
 * builds a menu button with its text.
 */
#include "ui/widgets/NodeHelpers.h"

#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/touch/UITouchable.h"

Rect getNodeRect(const Node* node)
{
    return node ? node->boundingBox() : Rect{};
}

Node* nodeContainsTouchLocation(const Touch* touch, Node* node, int lowestTag, int highestTag)
{
    if (!touch || !node) return nullptr;
    // Children are tried in the order of the list, so where two overlap the earlier one wins.
    for (Node* child : node->getChildren())
        if (child->getTag() >= lowestTag && child->getTag() <= highestTag && isHit(child, touch))
            return child;
    return nullptr;
}

UIMenuItem*
createMenuItemBtn(Label* label, Node* normal, Node* selected, MenuItem::Click click, Node* disabled)
{
    UIMenuItem* item = UIMenuItem::create(normal, selected, disabled, std::move(click));
    item->setAnchorPoint({0, 0});
    // The label becomes a child of the item and so moves with it.
    put(item, label).center().color(Pale);
    return item;
}
