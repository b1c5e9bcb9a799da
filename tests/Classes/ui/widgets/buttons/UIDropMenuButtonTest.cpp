/*
 * Opens a drop menu upwards and downwards, picks entries by tapping where they should lie, and
 * closes the list in other ways. Open or closed is judged by the scene's child count, since the
 * list is added there beside the menu.
 */
#include "ui/widgets/buttons/UIDropMenuButton.h"

#include "tests/WidgetStage.h"

namespace
{
struct UIDropMenuButtonTest : WidgetStage
{
    UIDropMenuButton* add(DROPMENUTYPE type)
    {
        // The button covers x from 300 to 500 and y from 300 to 348; the third entry is appended
        // with index 7 instead of its place in the list.
        UIDropMenuButton* menu = put(scene, UIDropMenuButton::create(type)).at(300, 300).size(200, 48);
        menu->append("one", Gold);
        menu->append("two", Gold);
        menu->append("seven", Red, 7);
        return menu;
    }
    bool isOpen() { return scene->getChildrenCount() > 1; }
};
}

TEST_F(UIDropMenuButtonTest, ChoosesAnEntryOfItsList)
{
    // The third entry is tapped 100 points beyond the edge that the list opens from: at 448 going
    // up from 348, at 200 going down from 300.
    for (auto [type, third] : {std::pair{DropUp, 348 + 100}, {DropDown, 300 - 100}})
    {
        UIDropMenuButton* menu = add(type);
        EXPECT_EQ(menu->getSelectIndex(), -1);
        tap(350, 320);
        EXPECT_TRUE(isOpen());
        tap(350, third);
        EXPECT_FALSE(isOpen());
        EXPECT_EQ(menu->getSelectIndex(), 7);
        EXPECT_EQ(menu->getSelectItem().text, "seven");
        menu->setSelectIndex(1);
        EXPECT_EQ(menu->getSelectIndex(), 1);
        // No entry has index 3, so the choice is cleared instead of kept.
        menu->setSelectIndex(3);
        EXPECT_EQ(menu->getSelectIndex(), -1);
        menu->removeFromParent();
    }
}

TEST_F(UIDropMenuButtonTest, ClosesItsList)
{
    UIDropMenuButton* menu = add(DropUp);
    tap(350, 320);
    tap(350, 320);
    EXPECT_FALSE(isOpen());
    tap(350, 320);
    tap(800, 100);
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(menu->getSelectIndex(), -1);
    tap(350, 320);
    EXPECT_TRUE(isOpen());
    // The open list has to go with its menu, or one child would remain.
    menu->removeFromParent();
    EXPECT_EQ(scene->getChildrenCount(), 0);
}
