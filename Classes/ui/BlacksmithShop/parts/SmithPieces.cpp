/*
 * Gathers short helpers that give the blacksmith's windows the same buttons, check boxes, boards
 * and price labels, and that tie a window to the guide. They keep no state; each builds or
 * registers something from its arguments.
 */
#include "ui/BlacksmithShop/parts/SmithPieces.h"

#include "game/guide/GuideResultManager.h"
#include "game/items/ItemAttribute.h"
#include "ui/Activities/small/NotEnoughGuideNotices.h"
#include "ui/widgets/buttons/CheckBox.h"
#include "ui/widgets/frames/GameWindow.h"

UIGButton* smithButton(int caption, Handler<UIGButton*> click, Size size)
{
    return textButton(text(caption), std::move(click), {25}, size);
}

CheckBox* smithCheckBox(int caption, Point offset, TextStyle style, const char* tick)
{
    CheckBox* check = CheckBox::create(Sprite::create("BlacksmithShop/CheckBox.png"), Sprite::create(tick));
    check->setDescript(text(caption), offset, style.fontSize, style.color);
    return check;
}

Placed<Sprite> putBottomFrame(Node* parent, const Rect& rect)
{
    return putBox(parent, rect, "BlacksmithShop/bottomFrame.jpg");
}

void putScaledBottomFrame(Node* parent, const Rect& rect)
{
    Sprite* board = putPicture(parent, "BlacksmithShop/bottomFrame.jpg");
    board->setPosition(rect.x, rect.y);
    // A board 200 wide for a rect of 300 is scaled by 1.5; width and height are scaled apart, so
    // the picture may be stretched.
    board->setScaleX(rect.width / board->getContentSize().width);
    board->setScaleY(rect.height / board->getContentSize().height);
}

AmountLabel* costLabel(Money money, Line::Across across)
{
    // NoPrice is the lowest 64-bit number, so a real price of 0 still reads "0".
    auto format = [](int64_t price) { return price == NoPrice ? "--" : std::to_string(price); };
    return AmountLabel::createPrice(std::move(money), NoPrice, {18, Yellow, 0, {}, format, across});
}

bool bindsWhenWorkedOn(const ITEM_ATTRIBUTE& item)
{
    // Only this one status counts; an item with any other gives false.
    return item.isBind == EBindStatus::WhenUsed;
}

void showToGuide(int window, int element, Node* node)
{
    tutorial().AddUIElement(nullptr, node, ElementKind::Slot, window, element);
}

void closeWhenLedAway(GameWindow* window)
{
    busFor<UiNotice::Id>->addObserver(NotEnoughGuideNotice::LedAway, window, &GameWindow::close);
}
