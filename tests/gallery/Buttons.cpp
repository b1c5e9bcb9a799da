/*
 * Shows the button widgets in their different states, and drag items, pages and drop menus on a
 * second page. Each page first makes one reporting node, which implements the listener interfaces
 * and writes the last event on a label. Most widgets are handed that node as their target, so a
 * click can be checked by reading the text. Pressed looks come from a made-up touch that never
 * ends.
 */
#include "engine/scene/Sprite.h"
#include "engine/widgets/Menu.h"
#include "engine/widgets/ScrollView.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/Button.h"
#include "ui/widgets/buttons/UIDCButton.h"
#include "ui/widgets/buttons/UIDragButton.h"
#include "ui/widgets/buttons/UIDropMenuButton.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/buttons/UIMenuItem.h"
#include "ui/widgets/buttons/UIRotateButton.h"
#include "ui/widgets/buttons/UIRoundButton.h"
#include "ui/widgets/lists/UIGPageView.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// Says what happens to the widgets of its page.
class Teller : public Node, public IRoundButtonHandler, public IButtonListener, public IDragButtonListener
{
public:
    // The teller becomes a child of the page and so lives as long as the widgets that report to
    // it. It has to be made before them.
    static Teller* on(Node* page)
    {
        Teller* teller = put(page, created(new Teller));
        teller->m_label = put(teller, Label::create("Nothing has happened", "Arial", 20)).at(480, 30);
        return teller;
    }
    void say(const std::string& text) { m_label->setText(text); }
    void onClick() { say("Clicked"); }
    void onTurn(Node*, bool state) { say(state ? "Turned back" : "Turned"); }

    void onRoundButtonClick(UIRoundButton*) override { say("Round button down"); }
    void onRoundButtonUp(UIRoundButton*) override { say("Round button up"); }
    void onButtonClick(UIDCButton*) override { say("One tap"); }
    void onButtonDBClick(UIDCButton*) override { say("Two taps"); }
    void onDragButtonClick(UIDragButton*) override { say("Item tapped"); }
    void onDragButtonDoubleClick(UIDragButton*) override { say("Item tapped twice"); }
    void onDragButtonDragBegin(UIDragButton*) override { say("Item taken"); }
    void onDragButtonDragEnd(UIDragButton* item) override
    {
        // Reads the place of the shadow, not of the item itself. Fractions are cut off, so 45.9
        // reads as 45.
        Point place = item->getShadowSpr()->getPosition();
        say("Item dropped at " + std::to_string(int(place.x)) + ", " + std::to_string(int(place.y)));
    }

private:
    Label* m_label = nullptr;
};

void name(Node* page, const std::string& text, float x, float y)
{
    caption(page, text, 16).at(x, y);
}

// The look while a finger is on it.
template <class Widget>
void press(Widget* button)
{
    // The touch lies one point right of and above the anchor, converted to world space because
    // touches are given in it.
    RefPtr<Touch> finger = new Touch(0, button->toWorldSpace(button->getAnchorPointInPoints() + Point{1, 1}));
    // Gives up the reference that came with new, leaving the smart pointer as the only owner here;
    // otherwise the touch would leak.
    finger->release();
    // Layers and other widgets name their touch method differently, and only the matching branch
    // is compiled. No end of the touch follows, so the button keeps its pressed look.
    if constexpr (std::is_base_of_v<Layer, Widget>)
        button->touchBegan(finger);
    else
        button->onTouchBegan(finger);
}

// The text is a child of the button and moves with it, which matters for the ones inside the
// scrolling list.
UIGButton* standardButton(Teller* teller, const std::string& text)
{
    UIGButton* made = button("ButtonNormal.png", "ButtonSelect.png", teller, &Teller::onClick);
    caption(made, text, 22);
    return made;
}

GalleryPage buttons("buttons and toggles", [](Node* page) {
    Teller* teller = Teller::on(page);
    const char* columns[] = {"normal", "pressed", "disabled", "with its own picture"};
    for (int i = 0; i < 4; ++i) name(page, columns[i], 130 + i * 200, 570);

    // The column number picks the state: 0 is left alone, 1 is pressed, 2 and 3 are disabled, and
    // 3 also has its own picture for that. Each pass fills one column from top to bottom.
    for (int i = 0; i < 4; ++i)
    {
        UIGButton* two = put(page, standardButton(teller, "UIGButton")).at(55 + i * 200, 490);
        if (i == 1) press(two);
        if (i == 3) two->replaceDisable(Sprite::create("ButtonDisable.png"));
        if (i >= 2) two->setEnableTouch(false, true);

        UIGButton* one = put(page, button("nomralNextPage.png", teller, &Teller::onClick));
        one->setPosition(105 + i * 200, 420);
        if (i == 1) press(one);
        if (i == 3) one->replaceDisable(Sprite::create("disableNextPage.png"));
        if (i >= 2) one->setEnableTouch(false, true);

        // Here the choice of a disabled picture is made on creation, while the two above are given
        // theirs afterwards.
        Button* plain = put(page, CreateNormalButton("Button", i == 3)).at(130 + i * 200, 370);
        plain->setHandleTarget(teller, &Teller::onClick);
        if (i == 1) press(plain);
        plain->setEnabled(i < 2);

        Button* wide = put(page, CreateNormalButton({180, 44}, "Any size", i == 3)).at(130 + i * 200, 300);
        wide->setHandleTarget(teller, &Teller::onClick);
        if (i == 1) press(wide);
        wide->setEnabled(i < 2);
    }

    UIMenuItem* item = UIMenuItem::create(
        Sprite::create("ButtonNormal.png"), Sprite::create("ButtonSelect.png"), {teller, &Teller::onClick});
    caption(item, "UIMenuItem", 22);
    item->setPosition(130, 210);
    // With the menu at the origin, the item's own position is also its place on the page.
    put(page, Menu::create({item})).at(0, 0);
    put(page, CreateCloseButton()).at(290, 210).click(teller, &Teller::onClick);
    put(page, UIRoundButton::create(Sprite::create("CloseButtonNormal.png"), 35))
        .at(400, 210)
        ->setHandler(teller);
    put(page, UIDCButton::create(Sprite::create("ItemIcon/sword.png"))).at(510, 210)->setListener(teller);
    put(page, UIRotateButton::create(
                  Sprite::create("nomralNextPage.png"), Sprite::create("selectedNextPage.png"), 0))
        .at(600, 186)
        ->setHandler(teller, &Teller::onTurn);
    const char* names[] = {"close", "round", "one or two taps", "turns"};
    for (int i = 0; i < 4; ++i) name(page, names[i], 290 + i * 110, 150);

    ScrollView* list = put(page, ScrollView::create({180, 130})).at(740, 120);
    list->setDirection(ScrollView::Vertical);
    // Five buttons 60 apart need a height of 300, while 130 are in view, so there is something to
    // scroll.
    list->setContentSize({180, 300});
    list->setTouchPriority(-1);
    for (int i = 0; i < 5; ++i) put(list, standardButton(teller, "in a list")).at(15, i * 60);
});

GalleryPage choices("drag, pages, choices", [](Node* page) {
    Teller* teller = Teller::on(page);
    const char* icons[] = {"sword", "potion", "gem", "hammer"};

    UIGPageView* pages = put(page, UIGPageView::create({360, 270})).at(60, 240);
    pages->setIndexIcon(Sprite::create("1.png"), Sprite::create("2.png"));
    for (int i = 0; i < 3; ++i)
    {
        Node* grid = Node::create();
        pages->addPage(grid);
        for (int cell = 0; cell < 12; ++cell)
        {
            // Four columns and three rows, filled from the top left: cell 6 stands at x 45 + 2 *
            // 90 = 225, y 225 - 90 = 135.
            Point place{45.0f + cell % 4 * 90, 225.0f - cell / 4 * 90};
            put(grid, Sprite::create("PublicResource/ItemBox/ItemSlot.png")).at(place);
            // Comes after the slot is drawn, so empty slots still show. The pages hold 9, 6 and 3
            // items.
            if (cell > 8 - 3 * i) continue;
            // Adding the page number shifts the icons, so pages can be told apart: the first cell
            // has a sword on the first page and a potion on the second.
            std::string icon = std::string("ItemIcon/") + icons[(cell + i) % 4] + ".png";
            // Added after the slot, at the same place, so that it is drawn on top of it.
            UIDragButton* item = put(grid, UIDragButton::create(Sprite::create(icon))).at(place);
            item->setListener(teller);
            item->setLevelTouchPriority(1);
        }
    }
    name(page, "Swipe to turn the page; hold an item to drag it", 240, 210);

    UIDropMenuButton* up = put(page, UIDropMenuButton::create(DropUp)).at(500, 240);
    UIDropMenuButton* down = put(page, UIDropMenuButton::create(DropDown)).at(720, 460);
    // Both menus get the same entries, so they differ only in direction and in whether something
    // is chosen.
    for (UIDropMenuButton* menu : {up, down})
    {
        menu->setContentSize({180, 46});
        menu->append("Green runes", {120, 220, 90});
        menu->append("Blue runes", {110, 180, 250});
        menu->append("Purple runes", {210, 140, 250});
        menu->append("Orange runes", {250, 160, 60});
    }
    // Has to follow the appending, since before that there is no entry to select. The other menu
    // is left without a choice on purpose.
    up->setSelectIndex(1);
    name(page, "opens upward", 590, 210);
    name(page, "opens downward, nothing chosen", 800, 530);
});
}
