/*
 * Sends touches to menus and checks which item calls its handler, which touches go on to others,
 * and which picture is shown. The fixture's items report to one owner that counts clicks and
 * remembers the sender; they are white, and gold while pressed, so a pixel tells their state. Some
 * tests move the menu to another parent, and then hold a reference to it, as the scene's own ends
 * with the removal.
 */
#include "engine/widgets/Menu.h"

#include "engine/widgets/ScrollView.h"
#include "engine/widgets/ToggleItem.h"
#include "tests/Stage.h"

namespace
{
struct MenuTest : Stage
{
    struct Owner : Node
    {
        void onClick(Object* sender)
        {
            ++clicks;
            last = sender;
        }
        int clicks = 0;
        Object* last = nullptr;
    };
    RefPtr<Owner> owner = created(new Owner);
    Menu* menu = put(scene, Menu::create()).at(0, 0);

    static Node* picture(Color3 color) { return ColorLayer::create(color, 100, 50); }
    MenuItem* item(float x, float y)
    {
        return put(menu, MenuItem::create(picture(White), picture(Gold), {owner.get(), &Owner::onClick}))
            .at(x, y);
    }
};
}

TEST_F(MenuTest, CallsTheHandlerOfTheItemOnWhichATouchBeganAndEnded)
{
    MenuItem *left = item(100, 100), *right = item(300, 100);
    tap(140, 120);
    EXPECT_EQ(owner->clicks, 1);
    EXPECT_EQ(owner->last, left);
    // A touch that ends on another item than it began on calls neither, and neither stays lit.
    press(100, 100);
    slide(200, 100);
    slide(300, 100);
    step();
    EXPECT_EQ(pixel(100, 100), Color4(White));
    EXPECT_EQ(pixel(300, 100), Color4(White));
    lift(300, 100);
    EXPECT_EQ(owner->clicks, 1);

    press(300, 100);
    step();
    EXPECT_EQ(pixel(300, 100), Color4(Gold));
    // A cancelled touch puts the normal picture back but is no click.
    TouchDispatcher::get().cancel(0, {300, 100});
    step();
    EXPECT_EQ(pixel(300, 100), Color4(White));
    EXPECT_EQ(owner->clicks, 1);

    right->setScale(2);
    // This point is 90 to the right of the item's position and is hit only because the item is now
    // twice its size of 100 x 50.
    tap(390, 140);
    EXPECT_EQ(owner->last, right);
}

TEST_F(MenuTest, SwallowsOnlyTouchesThatHitAUsableItem)
{
    struct Behind : Layer
    {
        // Counts the touch and claims it, as the count is no longer zero.
        bool touchBegan(Touch*) override { return ++touches; }
        int touches = 0;
    };
    auto* behind = new Behind;
    behind->autorelease();
    scene->addChild(behind);
    TouchDispatcher::get().addTargeted(behind, -127, true);
    MenuItem* button = item(100, 100);
    tap(100, 100);
    EXPECT_EQ(behind->touches, 0);

    Node* window = put(scene, Node::create());
    // Without this reference the menu could be destroyed between leaving the scene and entering
    // the window.
    RefPtr<Node> held = menu;
    menu->removeFromParent();
    window->addChild(menu);
    // Each switch takes the button out of use in another way, from the button itself up to the
    // parent of its menu. While one is off the tap must reach the layer behind, and once it is on
    // again the next switch starts from a working button.
    const std::function<void(bool)> switches[] = {
        [&](bool on) { button->setEnabled(on); }, [&](bool on) { button->setVisible(on); },
        [&](bool on) { menu->setEnabled(on); }, [&](bool on) { menu->setTouchEnabled(on); },
        [&](bool on) { window->setVisible(on); }};
    int touches = 0;
    for (auto& turn : switches)
    {
        turn(false);
        tap(100, 100);
        EXPECT_EQ(behind->touches, ++touches);
        turn(true);
    }
    // Only the tap before the switches has clicked.
    EXPECT_EQ(owner->clicks, 1);
    tap(100, 100);
    EXPECT_EQ(owner->clicks, 2);
}

TEST_F(MenuTest, AScrollViewKeepsTouchesThatScrollItOrFallOutside)
{
    RefPtr<Node> held = menu;
    menu->removeFromParent();
    ScrollView* view = put(scene, ScrollView::create({200, 200})).at(100, 100);
    view->setContentSize({200, 400});
    view->addChild(menu);
    view->setTouchPriority(-130);
    item(100, 190);
    tap(200, 295);
    EXPECT_EQ(owner->clicks, 1);
    // The view ends at y = 300, so this touch falls outside it although the one at 295 hit the
    // button.
    tap(200, 305);
    EXPECT_EQ(owner->clicks, 1);

    press(200, 280);   // the button goes along with the finger
    slide(200, 260);
    slide(200, 240);
    // The finger is still on the button when it lifts, so it is the scrolling alone that prevents
    // the click.
    lift(200, 240);
    steps(10);
    EXPECT_LT(view->getContentOffset().y, -20);
    EXPECT_EQ(owner->clicks, 1);
    tap(200, 240);
    EXPECT_EQ(owner->clicks, 2);
}

TEST_F(MenuTest, AHandlerMayRemoveTheMenu)
{
    // The handler takes the menu out of the scene while the menu is still handling the touch. The
    // second tap must find nothing.
    put(menu, MenuItem::create(picture(White), nullptr, {menu, [&] { menu->removeFromParent(); }}))
        .at(100, 100);
    tap(100, 100);
    tap(100, 100);
    EXPECT_EQ(scene->getChildrenCount(), 0);
}

TEST_F(MenuTest, ItemsTakePicturesLaterAndTheirOwnSizeFromTheNormalOne)
{
    MenuItem* empty = put(menu, MenuItem::create()).at(100, 100);
    EXPECT_EQ(empty->getContentSize(), Size{});
    Node* both = picture(White);
    empty->setPicture(MenuItem::Normal, both);
    empty->setPicture(MenuItem::Selected, both);
    EXPECT_EQ(empty->getContentSize(), (Size{100, 50}));
    // The node still serves as the normal picture, so it must stay a child.
    empty->setPicture(MenuItem::Selected, nullptr);
    EXPECT_EQ(both->getParent(), empty);
    empty->setPicture(MenuItem::Disabled, picture(Black));
    empty->setEnabled(false);
    EXPECT_FALSE(both->isVisible());
}

TEST_F(MenuTest, AToggleShowsItsOtherItemBeforeItCalls)
{
    MenuItem *off = MenuItem::create(picture(White)), *on = MenuItem::create(picture(Gold));
    ToggleItem* toggle = nullptr;
    int seen = -1;
    // The handler refers to `toggle` by reference and reads it only when called, after this line
    // has set it. Seeing 1 there shows that the switch comes before the call.
    put(menu, toggle = ToggleItem::create(off, on, {menu, [&] { seen = toggle->getIndex(); }})).at(100, 100);
    tap(100, 100);
    EXPECT_EQ(seen, 1);
    step();
    EXPECT_EQ(pixel(100, 100), Color4(Gold));
    // Setting the index from code doesn't call the handler, so `seen` keeps its value.
    toggle->setIndex(0);
    EXPECT_EQ(seen, 1);
    tap(100, 100);
    tap(100, 100);
    EXPECT_EQ(seen, 0);
}
