/*
 * Checks a scrolling list that makes rows only for the records in sight and fills them through a
 * callback. When setRecords brings new records, the choice and the buttons follow the records' ids
 * and not their places. A tap belongs to the record that was there when the finger came down. With
 * guardMovedRows, a button that has just moved under the finger is silent for a while.
 */
#include "ui/widgets/lists/RecordList.h"

#include "tests/WidgetStage.h"
#include "ui/widgets/buttons/UIGButton.h"

#include <numeric>

namespace
{
// Two cards of 100 x 50 in a line, four lines in sight. A card's button is its right half.
class RecordLists : public WidgetStage
{
protected:
    RecordLists()
    {
        auto fill = [this](ListRow* row, int record) {
            row->showWhenChosen(put(row, picture(10, 10)).tag(Mark));
            put(row, UIGButton::create(picture(50, 50))).at(50, 0).click(owner.get(), [=, this] {
                owner->log += std::to_string(record);
            });
        };
        list = RecordList<int>::create({{200, 200}, {100, 50}, 2}, {owner.get(), fill}, std::identity());
        // The list covers y from 100 to 300, so its top line spans 250 to 300 and the next one 200
        // to 250.
        put(scene, list).at(0, 100);
        std::iota(records.begin(), records.end(), 1);
        list->setRecords(records);
    }
    bool isMarked(int id) { return list->getRow(id)->getChildByTag(Mark)->isVisible(); }

    static constexpr int Mark = 1;
    std::vector<int> records = std::vector<int>(9999);
    RecordList<int>* list;
};

TEST_F(RecordLists, TheChoiceAndTheButtonsGoWithTheirRecords)
{
    // The second card of the second line is record 4, and x = 125 is left of its button, so the
    // card is chosen and nothing is logged.
    tap(125, 225);
    EXPECT_EQ(called(), "");
    EXPECT_TRUE(isMarked(4));

    std::ranges::reverse(records);
    list->setRecords(records);
    EXPECT_EQ(*list->getChosen(), 4);
    // Record 4 is now near the far end and has no row; 9996 stands where it was.
    EXPECT_FALSE(list->getRow(4));
    EXPECT_FALSE(isMarked(9996));
    list->scrollTo(4);
    EXPECT_TRUE(isMarked(4));
    // Scrolling has brought the line with 5 and 4 to the bottom, so this is the button of 5.
    tap(75, 125);
    EXPECT_EQ(called(), "5");
    EXPECT_TRUE(isMarked(4));   // the button's tap is not the row's

    list->setRecords({1, 2, 3});
    EXPECT_FALSE(list->getChosen());
    tap(125, 225);   // where the last line has no second card
    EXPECT_FALSE(list->getChosen());
}

TEST_F(RecordLists, ATapIsForTheRecordThatTheFingerCameDownOn)
{
    press(125, 225);
    list->setRecords({4, 3, 2, 1});
    lift(125, 225);
    EXPECT_EQ(*list->getChosen(), 4);
    press(125, 225);
    // Record 1, which the finger is on, has gone, so the earlier choice stays.
    list->setRecords({4, 3, 2});
    lift(125, 225);
    EXPECT_EQ(*list->getChosen(), 4);
}

TEST_F(RecordLists, ButtonsOfRowsThatHaveJustMovedWaitUntilTheyCanBeRead)
{
    list->guardMovedRows();
    list->setRecords({1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12});
    tap(75, 275);
    list->setRecords({1, 2, 4, 5, 6, 7, 8, 9, 10, 11, 12});
    tap(75, 225);   // 4 has come there
    EXPECT_EQ(called(), "1");
    tap(75, 275);
    EXPECT_EQ(called(), "1") << "it hasn't moved";
    wait(0.7f);
    press(75, 218);
    for (int y : {224, 231}) slide(75, y);   // as a thumb rolls
    lift(75, 231);
    // 5 slides to where 4 was just tapped and answers at once; 6 slides to where 5 was and has to
    // wait.
    list->setRecords({1, 2, 5, 6, 7, 8, 9, 10, 11, 12});
    tap(175, 225);
    tap(75, 225);
    EXPECT_EQ(called(), "45") << "whoever taps on there means the next one";

    list->scrollTo(12);
    wait(0.7f);
    // Five lines become four, so the list scrolls back by one line, and cards move although their
    // order is the same.
    list->setRecords({1, 2, 5, 6, 7, 8, 9, 10});
    tap(175, 275);   // 2, in place of 6
    EXPECT_EQ(called(), "");
}

TEST_F(RecordLists, ARowWithOneAnswerMakesRoomForTheNextOne)
{
    constexpr std::pair<float, const char*> Places[] = {
        {DoubleTapGuard::SamePlace, ""}, {RowList::WholeRow, "3"}};
    for (const auto& [samePlace, answered] : Places)
    {
        list->guardMovedRows(samePlace);
        list->setRecords({1, 2, 3, 4});
        wait(0.7f);
        tap(110, 275);
        // 3 takes the place of 2, and its button is tapped 65 units from the last tap: too far for
        // SamePlace, but still in the same row.
        list->setRecords({1, 3, 4});
        tap(175, 275);
        EXPECT_EQ(called(), answered);
    }
}

TEST_F(RecordLists, ADragOnAButtonScrollsAndWhatIsOutOfSightTakesNoTouch)
{
    press(75, 150);
    for (int y : {165, 175, 185}) slide(75, y);
    wait(0.3f);
    lift(75, 185);
    ASSERT_TRUE(list->getRow(1));
    // The card's top was at 300, the edge of the list. Now its button reaches over (75, 310),
    // outside the visible part.
    EXPECT_GT(list->getRow(1)->toWorldSpace({0, 50}).y, 315);
    tap(75, 310);
    EXPECT_EQ(called(), "");
    EXPECT_FALSE(list->getChosen());
}
}
