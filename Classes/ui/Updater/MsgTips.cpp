/*
 * Builds a message box inside a layer: background, one or two labelled buttons, a corner close
 * button, content and title. Both create overloads end in init and differ only in the content and
 * its height; the text overload wraps its string in a label first. Everything is placed from the
 * box's lower left corner, x and y. The handlers go straight into the menu items, so a press
 * removes the box only where the handler does it.
 */
#include "ui/Updater/MsgTips.h"

#include "engine/scene/NineSlice.h"
#include "engine/text/Label.h"
#include "engine/widgets/Menu.h"
#include "ui/widgets/Looks.h"

namespace
{
constexpr char FontName[] = "Thonburi";
constexpr Size Box{530, 320};

MenuItem* createItem(const std::string& normal, const std::string& selected, const MenuItem::Click& click)
{
    Node *rest = Sprite::create(normal), *pressed = Sprite::create(selected);
    return MenuItem::create(lookAtRest({rest, pressed}), pressed, click);
}
}

MsgTips* MsgTips::create(
    eMsgTipsType type, const std::string& text, MenuItem::Click confirm, const std::string& label,
    MenuItem::Click cancel)
{
    // The text breaks at 530 - 60 = 470, which leaves at least 30 free on either side.
    Label* content = Label::create(text, FontName, 26, {.box = {Box.width - 60, 0}});
    return created(new MsgTips, type, content, Box.height / 2 - 20, confirm, label, cancel);
}

MsgTips* MsgTips::create(
    eMsgTipsType type, Node* content, MenuItem::Click confirm, const std::string& label,
    MenuItem::Click cancel)
{
    return created(new MsgTips, type, content, Box.height / 2 - 35, confirm, label, cancel);
}

bool MsgTips::init(
    eMsgTipsType type, Node* content, float contentY, MenuItem::Click confirm, const std::string& label,
    MenuItem::Click cancel)
{
    if (!Layer::init()) return false;
    // touchBegan accepts every touch, so the menu must be asked before the layer: it gets -500
    // against -499 here.
    takeTouches(-499);

    const Size window = getContentSize();
    NineSlice* background = NineSlice::create("/@commonSmallBG.png");
    // Without the picture the planned size serves, so that the position can still be worked out.
    const Size own = background ? background->getContentSize() : Box;
    const float x = (window.width - own.width) / 2, y = (window.height - own.height) / 2;
    put(this, background).at(x, y).anchor(0, 0).size(Box.width, Box.height);

    Menu* menu = put(this, Menu::create()).at(0, 0).anchor(0, 0);
    menu->setTouchPriority(-500);
    if (type == OneButton)
    {
        MenuItem* button = addButton(menu, label, confirm);
        button->setPosition(x + (Box.width - button->getContentSize().width) / 2, y + 30);
        // The close button below takes cancel, so with one button a cancel handler from the caller
        // is dropped.
        cancel = confirm;
    }
    else
    {
        if (!cancel) cancel = {this, &MsgTips::__close};
        MenuItem* button = addButton(menu, "Xác nhận", confirm);
        // The buttons keep 30 from the middle: it lies at x + 265, so this one ends at x + 235 and
        // the other starts at x + 295.
        button->setPosition(x + Box.width / 2 - button->getContentSize().width - 30, y + 30);
        addButton(menu, "Hủy", cancel)->setPosition(x + Box.width / 2 + 30, y + 30);
    }
    MenuItem* close = createItem("/@CloseButtonNormal.png", "/@CloseButtonDown.png", cancel);
    const Size size = close->getContentSize();
    put(menu, close).at(x + Box.width - size.width, y + Box.height - size.height - 13).anchor(0, 0);

    put(this, content).at(x + (Box.width - content->getContentSize().width) / 2, y + contentY).anchor(0, 0);
    Label* title = Label::create("Gợi ý", FontName, 25);
    put(this, title).at(x + Box.width / 2, y + Box.height - 30).anchor(0.5f, 1).z(3);
    return true;
}

// Returns the button unplaced, since the caller needs its width for that. The caption is its child
// and moves along.
MenuItem* MsgTips::addButton(Menu* menu, const std::string& label, MenuItem::Click click)
{
    MenuItem* button = createItem("/@ButtonNormal.png", "/@ButtonSelect.png", click);
    put(button, Label::create(label, FontName, 21)).center();
    return put(menu, button).anchor(0, 0);
}
