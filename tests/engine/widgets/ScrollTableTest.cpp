/*
 * Scrolls tables of numbered rows and checks which cells exist, where they stand and which row a
 * tap reports. The owner is both the source of the cells and the listener for taps; fill() gives
 * it new rows and reloads the table. Each cell carries its row's number as a tag, so shown() can
 * list what is on screen by sorting the cells by height. The view is 200 high at y = 100 and rows
 * are usually 50, so four fit.
 */
#include "engine/widgets/ScrollTable.h"

#include "tests/Stage.h"

namespace
{
struct ScrollTableTest : Stage
{
    struct Owner : Node, TableSource, TableDelegate
    {
        int numberOfCellsInTableView(ScrollTable*) override { return int(rows.size()); }
        Size cellSizeForTable(ScrollTable*) override { return {200, height}; }
        TableCell* tableCellAtIndex(ScrollTable* table, int index) override
        {
            // A free cell is taken before a new one is made, so `made` counts how many cells the
            // table really needs.
            TableCell* cell = reuses ? table->takeFreeCell() : nullptr;
            if (!cell)
            {
                cell = TableCell::create();
                ++made;
            }
            // A reused cell still has the tag of its former row, so it is set on both paths.
            cell->setTag(rows[index]);
            return cell;
        }
        void tableCellTouched(ScrollTable*, TableCell* cell) override { touched = cell->getIndex(); }

        std::vector<int> rows;
        float height = 50;
        bool reuses = true;
        int made = 0, touched = -1;
    };

    ScrollTableTest()
    {
        table = put(scene, ScrollTable::create(owner, {200, 200})).at(100, 100);
        table->setDelegate(owner);
        table->setFromTop(true);
    }
    void fill(int count)
    {
        owner->rows.clear();
        for (int i = 0; i < count; ++i) owner->rows.push_back(i);
        table->reload();
    }
    // The tags of the rows on screen, from the top.
    std::string shown()
    {
        // Cells at the same height would replace each other here, so this works only for rows that
        // stand one above another.
        std::map<float, int, std::greater<>> byHeight;
        for (auto& cell : table->getCells()) byHeight[cell->toWorldSpace({0, 0}).y] = cell->getTag();
        std::string text;
        for (auto& [y, tag] : byHeight) text += std::to_string(tag) + " ";
        return text;
    }

    RefPtr<Owner> owner = created(new Owner);
    ScrollTable* table;
};
}

TEST_F(ScrollTableTest, OnlyRowsOnScreenExistAndTheyAreReused)
{
    fill(10000);
    EXPECT_EQ(shown(), "0 1 2 3 ");
    // The top row reaches from 250 up to the view's edge at 300.
    EXPECT_EQ(table->getCell(0)->toWorldSpace({0, 0}).y, 250);
    // The smallest offset shows the top, and 0 the bottom. Steps of 90 don't match the rows, so
    // cut rows at both edges occur too.
    for (float y = table->getMinOffset().y; y < 0; y += 90)
    {
        table->setContentOffset({0, y});
        ASSERT_LE(table->getCells().size(), 6u);
    }
    table->setContentOffset({0, 0});
    EXPECT_EQ(table->getCell(9999)->toWorldSpace({0, 0}).y, 100);
    EXPECT_LE(owner->made, 8);
    EXPECT_EQ(table->getCell(0), nullptr);
}

TEST_F(ScrollTableTest, ReportsTheRowOfATapAndNoneOfADrag)
{
    fill(20);
    // Row 0 covers 250 to 300 and row 1 covers 200 to 250.
    tap(150, 240);
    EXPECT_EQ(owner->touched, 1);
    press(150, 240);
    slide(150, 255);
    slide(150, 220);
    // The finger is back where it began, but it has dragged the table on the way.
    lift(150, 240);
    tap(350, 240);
    EXPECT_EQ(owner->touched, 1);

    press(150, 240);
    // The table gives up the touch, so lifting the finger reports no row.
    table->letGo();
    lift(150, 240);
    EXPECT_EQ(owner->touched, 1);
}

TEST_F(ScrollTableTest, ReloadingKeepsWhatIsSeen)
{
    fill(0);
    fill(2);
    EXPECT_EQ(shown(), "0 1 ");
    EXPECT_EQ(table->getCell(0)->toWorldSpace({0, 0}).y, 250);
    fill(20);
    EXPECT_EQ(shown(), "0 1 2 3 ");
    // 125 points are two and a half rows, so row 2 is cut at the top and row 6 at the bottom.
    table->setContentOffset({0, table->getMinOffset().y + 125});
    EXPECT_EQ(shown(), "2 3 4 5 6 ");
    // New rows at the end leave the distance from the top as it was.
    fill(30);
    EXPECT_EQ(shown(), "2 3 4 5 6 ");
    // Five rows are 250 high and can scroll by only 50, so the table stops at its end with row 1
    // on top.
    fill(5);
    EXPECT_EQ(shown(), "1 2 3 4 ");
    owner->height = 0;
    fill(5);
    EXPECT_EQ(shown(), "");
}

TEST_F(ScrollTableTest, FillsFromEitherEndOrSideways)
{
    auto indexAt = [&](float x, float y) { return table->getIndexAt({x, y}); };
    fill(10);
    // The answers fit (500 - 50 - y) / 50 rounded down, with y as the lower edge of a row: 450 and
    // 449 give 0, 0 gives 9, and 451 falls below the first row.
    EXPECT_EQ(indexAt(0, 450), 0);
    EXPECT_EQ(indexAt(0, 449), 0);
    EXPECT_EQ(indexAt(0, 0), 9);
    EXPECT_EQ(indexAt(0, 451), TableCell::NoRow);

    table->setFromTop(false);
    fill(10);
    table->setContentOffset({0, 0});
    EXPECT_EQ(shown(), "3 2 1 0 ");
    EXPECT_EQ(indexAt(0, 449), 8);
    tap(150, 160);
    EXPECT_EQ(owner->touched, 1);

    table->setDirection(ScrollView::Horizontal);
    table->setContentOffset({-300, 0});
    fill(10);
    // The view shows 300 to 500 of the content, which meets rows 1 and 2 as each is 200 wide.
    EXPECT_EQ(table->getCells().size(), 2u);
    // This is 201 - 100 + 300 = 401 in the content, just inside row 2.
    tap(201, 150);
    EXPECT_EQ(owner->touched, 2);
    EXPECT_EQ(indexAt(390, 0), 1);
}

TEST_F(ScrollTableTest, RowsOfASourceThatNeverReusesDoNotPileUp)
{
    owner->reuses = false;
    fill(1000);
    // A weak pointer watches the cell without keeping it alive, so it is empty once the table has
    // let go of it.
    WeakPtr<TableCell> middle;
    for (float y = table->getMinOffset().y; y < 0; y += 50)
    {
        table->setContentOffset({0, y});
        if (table->getCell(500)) middle = table->getCell(500);
    }
    step();
    EXPECT_FALSE(middle);
}
