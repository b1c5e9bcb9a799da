/*
 * Taps a check box at and beyond its edges and reads from the owner's log whether it was checked
 * ("click") or unchecked ("other"). A second test follows its touch priority as it is added below
 * other nodes.
 */
#include "ui/widgets/buttons/CheckBox.h"

#include "tests/WidgetStage.h"

namespace
{
struct CheckBoxTest : WidgetStage
{
    CheckBoxTest()
    {
        put(scene, box.get()).at(100, 100);
        box->setTarget(owner.get(), &Owner::onOther, &Owner::onClick);
    }

    RefPtr<CheckBox> box = CheckBox::create(picture(40, 40), picture(20, 20, Red));
};
}

TEST_F(CheckBoxTest, ATapTogglesIt)
{
    EXPECT_FALSE(box->isCheck());
    // The box spans 80 to 120, so x = 81 hits it and x = 75 misses. At a touch scale of 1.5 it
    // takes touches from 70 to 130, and x = 72 hits.
    tap(81, 100);
    EXPECT_TRUE(box->isCheck());
    tap(100, 100);
    EXPECT_FALSE(box->isCheck());
    EXPECT_EQ(called(), "click other ");
    press(100, 100);
    lift(130, 100);
    tap(75, 100);
    EXPECT_EQ(called(), "");
    box->setTouchScale(1.5f);
    tap(72, 100);
    EXPECT_EQ(called(), "click ");
    // The second argument decides whether the target is told, even when the box is checked
    // already.
    box->setCheck(true, true);
    box->setCheck(false, false);
    EXPECT_EQ(called(), "click ");
}

TEST_F(CheckBoxTest, ComesBeforeAllNodesThatItStandsOn)
{
    box->removeFromParent();
    Node* row = put(put(scene, Node::create()), Node::create());
    box->setTouchPriority(-10);
    row->addChild(box);
    // Three nodes stand above the box (the row, its parent and the scene), and the priority drops
    // by 3, from -10 to -13. Entering again starts from -13, hence -16 below.
    EXPECT_EQ(box->getTouchPriority(), -13);
    box->removeFromParent();
    row->addChild(box);
    EXPECT_EQ(box->getTouchPriority(), -16);
    tap(100, 100);
    EXPECT_EQ(called(), "click ");
}
