/*
 * Drives a table of four visible rows, each 50 high, with touches and bus notices, and compares
 * what it tells its source. The source writes the cells it makes and the clicks it hears into one
 * log, with a star for the selected cell. Reading the log through called() also empties it, so an
 * expectation covers just what happened since the last reading.
 */
#include "ui/widgets/lists/TableView.h"

#include "common/MessageSystem.h"
#include "engine/base/Clock.h"
#include "tests/WidgetStage.h"

namespace
{
long milliseconds = 0;

class TableViews : public WidgetStage
{
protected:
    struct Source : Owner
    {
        Node* createCell(int index, bool selected)
        {
            log += std::to_string(index) + (selected ? "* " : " ");
            return Node::create();
        }
        void onCell(int index) { log += "click" + std::to_string(index) + " "; }
        void onTwice(int index) { log += "twice" + std::to_string(index) + " "; }
    };

    TableViews()
    {
        // Ticks are microseconds, hence the factor.
        setClockTicks([] { return milliseconds * int64_t(1000); });
        Source* source = created(new Source);
        owner = source;
        table = put(scene, TableView::create(100, 300, 200, 300, 50, 0, source, &Source::createCell));
        // Making the table has already logged its first cells; this drops them.
        called();
    }
    ~TableViews() override { setClockTicks(nullptr); }

    TableView* table;
};

TEST_F(TableViews, ATapMovesTheSelectionAndEveryGestureReportsIt)
{
    table->SetClickCallBack(&Source::onCell);
    tap(100, 25);
    EXPECT_EQ(called(), "0 3* click3 ");
    // Dragging up by 45 brings row 4 into sight and still ends as a click on row 3. The selection
    // was there already, so no cell is made again for it.
    press(100, 25);
    slide(100, 60);
    slide(100, 70);
    lift(100, 70);
    EXPECT_EQ(called(), "4 click3 ");
    tap(500, 25);
    EXPECT_EQ(called(), "");
}

TEST_F(TableViews, ADoubleClickCountsFromTheFirstTap)
{
    table->SetDoubleClickCallBack(0.5f, &Source::onTwice);
    // The tap at 400 completes a pair, so the one at 700, though only 300 later, begins a new
    // pair, which 800 completes.
    for (auto [time, heard] : {std::pair{0, ""}, {400, "twice0 "}, {700, ""}, {800, "twice0 "}})
    {
        milliseconds = time;
        tap(100, 175);
        EXPECT_EQ(called(), heard) << time;
    }
    // Same moment, other row: this selects row 1 and is no second tap.
    tap(100, 125);
    EXPECT_EQ(called(), "0 1* ");
}

TEST_F(TableViews, AFlickAndTheTapThatStopsItAreNoDoubleClick)
{
    table->SetDoubleClickCallBack(0.5f, &Source::onTwice);
    press(100, 50);
    for (float y : {90, 130, 170})
    {
        slide(100, y);
        steps(1);
    }
    lift(100, 170);
    tap(100, 100);
    EXPECT_EQ(called().find("twice"), std::string::npos);
}

TEST_F(TableViews, ItsBusHasItMakeAllCellsAnew)
{
    table->SetMsgCommonderEnable(true, "old");
    // A second name replaces the first, so the old bus no longer reaches the table.
    table->SetMsgCommonderEnable(true, "new");
    MessageSystem::getInstance("old")->notifyObserver(TableNotice::Refresh, TableNotice::AllCells);
    MessageSystem::getInstance("new")->notifyObserver(TableNotice::Refresh, 0);
    EXPECT_EQ(called(), "");
    MessageSystem::getInstance("new")->notifyObserver(TableNotice::Refresh, TableNotice::AllCells);
    EXPECT_EQ(called(), "0* 1 2 3 ");
}
}
