#pragma once

#include "common/text/NumberText.h"
#include "engine/scene/Node.h"
#include "ui/widgets/texts/Caption.h"

class Effect;
class UIGButton;

// Small pieces of which the dungeons' windows are made.

namespace CopyEffect
{
enum : int
{
    Grade = 1,
    Chest = 107,
    NextDungeon = 110,
    SeatWaiting = 138,
    SeatReady = 139,
    BossBoxes = 155,
    BossBox = 176,
    AreaBox = 177,
    SweepButton = 181,
};
}
Effect* putEffect(Node* parent, int effectId, Point place);   // null when there is no such effect

// Black over the whole screen with its margins, behind the rest of a window that stands at the origin.
Node* putBackdrop(Node* window, int opacity = 255);

Placed<Sprite> putPicture(Node* parent, const std::string& file);   // by its lower left corner
Point centreInParent(const Node* node);

Label* outlined(const std::string& text, int fontSize, Color3 color, float outline);
void shrinkToWidth(Node* node, float width);   // a name that is too long for its place

// Doesn't grow under a finger.
UIGButton* stillButton(const std::string& picture, Handler<UIGButton*> click);

std::vector<_ComRewardInfo> dropsOf(int copyId);   // what a dungeon may bring, without counts
