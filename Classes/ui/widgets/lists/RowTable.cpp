/*
 * Passes a tap on to the row unless a button that takes touches lies under the finger, at whatever
 * depth of the container's tree.
 */
#include "ui/widgets/lists/RowTable.h"

#include "ui/widgets/buttons/Button.h"
#include "ui/widgets/buttons/UIGButton.h"

namespace
{
bool isButton(const Node* node)
{
    // Its own touch switch decides here, so a button switched off leaves the tap to the row.
    if (const auto* button = dynamic_cast<const UIGButton*>(node)) return button->isEnableTouch();
    const auto* button = dynamic_cast<const Button*>(node);
    return button && button->isEnabled();
}

bool hasButtonUnder(const Touch* touch, Node* node)
{
    return (isButton(node) && isHit(node, touch)) ||
           std::ranges::any_of(
               node->getChildren(), [=](Node* child) { return hasButtonUnder(touch, child); });
}
}

void RowTable::tapped(const Touch* touch)
{
    if (Node* rows = getContainer(); rows && !hasButtonUnder(touch, rows)) rowTapped(touch);
}
