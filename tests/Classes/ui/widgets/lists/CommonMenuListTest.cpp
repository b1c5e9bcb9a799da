/*
 * Checks a drop-down list whose box shows the chosen title and whose open rows show the others in
 * the order they were added. A tap on the box opens or closes it; a tap on a row moves that title
 * into the box and reports its tag. As long as titles remain, one of them is chosen.
 */
#include "ui/widgets/lists/CommonMenuList.h"

#include "engine/text/Label.h"
#include "tests/WidgetStage.h"

namespace
{
struct CommonMenuListTest : WidgetStage
{
    CommonMenuListTest()
    {
        int tag = 0;
        for (const char* title : {"A", "B", "C"}) list->AddMenuListTittle(title, ++tag);
        list->setClick({owner.get(), [this](int tag) { owner->log += std::to_string(tag); }});
    }
    std::string shown()   // from the box on
    {
        std::string titles;
        for (Node* child : list->getChildren())
            if (auto* label = dynamic_cast<Label*>(child)) titles += label->getText();
        return titles;
    }

    // The box spans y from 400 to 440, and the rows hang below it: the first from 360 to 400, the
    // second from 320 to 360.
    CommonMenuList* list = put(scene, CommonMenuList::create({200, 40})).at(100, 400);
};
}

TEST_F(CommonMenuListTest, ChoosesFromItsList)
{
    EXPECT_EQ(shown(), "A");
    tap(150, 350);   // there is no row yet
    tap(150, 420);
    EXPECT_EQ(shown(), "ABC");
    // In this mode a choice also closes the list; without it the rows stay open.
    list->SetAutoOpenCloseMode(true);
    tap(150, 341);
    EXPECT_EQ(called(), "3");
    EXPECT_EQ(shown(), "C");
    list->SetOpenCloseState(true);
    EXPECT_EQ(shown(), "CAB");
    list->SetAutoOpenCloseMode(false);
    press(150, 380);
    slide(150, 360);
    slide(150, 341);
    // The row under the finger at the end counts: pressed on A, released on B.
    lift(150, 341);
    EXPECT_EQ(called(), "2");
    EXPECT_EQ(shown(), "BAC");
    press(150, 380);
    lift(150, 600);
    EXPECT_EQ(shown(), "BAC");
    tap(150, 420);
    EXPECT_EQ(shown(), "B");
    EXPECT_EQ(called(), "");
}

TEST_F(CommonMenuListTest, KeepsOneChoiceWhateverComesAndGoes)
{
    list->SetOpenCloseState(true);
    // Tag 2 is taken, so this title is refused, while NoTag may be used repeatedly.
    list->AddMenuListTittle("other B", 2);
    list->AddMenuListTittle("X", Node::NoTag);
    list->AddMenuListTittle("Y", Node::NoTag);
    EXPECT_EQ(shown(), "ABCXY");
    list->SetSelectTittle("C");
    list->SetSelectTittleWithTag(7);
    EXPECT_EQ(shown(), "CABXY");
    list->RemoveMenuListTittle("A");
    list->RemoveMenuListTittle("none");
    EXPECT_EQ(shown(), "CBXY");
    // C was chosen, so the first title left takes its place in the box.
    list->RemoveMenuListTittleWithTag(3);
    EXPECT_EQ(shown(), "BXY");
    // Removes X and Y together.
    list->RemoveMenuListTittleWithTag(Node::NoTag);
    list->RemoveMenuListTittleWithTag(2);
    EXPECT_EQ(shown(), "");
    tap(150, 420);
    EXPECT_EQ(called(), "");
}

TEST_F(CommonMenuListTest, TakesTouchesAgainAfterItCameBack)
{
    RefPtr<Node> kept = list;
    list->removeFromParent();
    put(scene, list);
    tap(150, 420);
    EXPECT_EQ(shown(), "ABC");
}
