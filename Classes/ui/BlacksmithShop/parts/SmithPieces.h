#pragma once

#include "ui/BlacksmithShop/BlacksmithTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/Caption.h"

#include <limits>

class CheckBox;
class GameWindow;
struct ITEM_ATTRIBUTE;

// The small things that the blacksmith's windows have in common.

UIGButton* smithButton(int caption, Handler<UIGButton*> click, Size size = {});   // as textButton
CheckBox* smithCheckBox(int caption, Point offset, TextStyle style = {}, const char* tick = "VIPCheck.png");
// The dark board under the work slots: its borders keep their size, or grow with it.
Placed<Sprite> putBottomFrame(Node* parent, const Rect& rect);
void putScaledBottomFrame(Node* parent, const Rect& rect);

// A price in yellow, or in red while the player is short of it. At first it is NoPrice, which reads "--".
inline constexpr int64_t NoPrice = std::numeric_limits<int64_t>::min();
AmountLabel* costLabel(Money money, Line::Across across = Line::AtFoot);

namespace SmithEffect
{
enum : int
{
    Enhanced = 157,
    Decomposed,
    Inherited
};
}

bool bindsWhenWorkedOn(const ITEM_ATTRIBUTE& item);
void showToGuide(int window, int element, Node* node);
void closeWhenLedAway(GameWindow* window);   // by the guide to where more money or material is to be had
