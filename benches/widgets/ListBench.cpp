/*
 * Builds one scene with a table of numbered rows and times two kinds of frame: one drawn after the
 * table has moved by a step, one without a move. The scene is the table's own source, so the table
 * asks it for counts, sizes and cells. Both kinds share one List, hence the still frame shows
 * whatever position the scrolling has left.
 */
#include "benches/Bench.h"
#include "engine/files/Files.h"
#include "engine/scene/Director.h"
#include "engine/widgets/ScrollTable.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/UIScrollBar.h"
#include "ui/widgets/texts/Caption.h"

// A list of 10,000 rows with a scroll bar: a frame that a quick finger scrolls against one that stands still.
namespace
{
// For instance, 30 points into a row the view holds 45 + 6 * 75 + 31 = 526 points, parts of 8
// rows.
constexpr Size RowSize{600, 75}, ViewSize{600, 7 * 75 + 1};   // always 8 rows are seen
constexpr float Step = 30;                                    // points a frame

class List : public Scene, public TableSource
{
public:
    List()
    {
        // Comes before the table loads, as its cells open pictures by relative paths.
        Files::get().setAssetsFolder("assets");
        put(this, m_table = ScrollTable::create(this, ViewSize)).at(100, 50);
        m_table->setFromTop(true);
        m_table->reload();
        put(this, UIScrollBar::create(m_table));
        Renderer::get().setDry(true);
    }
    int numberOfCellsInTableView(ScrollTable*) override { return 10000; }
    Size cellSizeForTable(ScrollTable*) override { return RowSize; }
    TableCell* tableCellAtIndex(ScrollTable* table, int index) override
    {
        TableCell* cell = table->takeFreeCell();
        // Pictures and labels are made only for a new cell. A reused one just gets new texts, by
        // the tags 0 to 2, which must stay with labels because the cast below isn't checked.
        if (!cell)
        {
            cell = TableCell::create();
            put(cell, Creat9Sprite("Auction/BoxFrame1.png", RowSize.width, 73));
            put(cell, Sprite::create("ItemIcon/sword.png")).at(40, 37);
            for (int tag = 0; tag < 3; ++tag)
                put(cell, Label::create("", "Arial", 20)).anchor(0, 0.5f).at(90 + tag * 170, 37).tag(tag);
            put(cell, Sprite::create("ButtonNormal.png")).at(520, 37).scale(0.7f);
            put(cell, Label::create("Visit", "Arial", 20)).at(520, 37);
        }
        const std::string texts[] = {
            "Player " + std::to_string(index), "Level " + std::to_string(index % 90),
            std::to_string(9999999 - 7 * index)};
        for (int tag = 0; tag < 3; ++tag) static_cast<Label*>(cell->getChildByTag(tag))->setText(texts[tag]);
        return cell;
    }

    void scroll()
    {
        float y = m_table->getContentOffset().y + Step;
        // Starts again from the lowest offset once a step would reach 0: -60 goes to -30, and -30
        // back to the start.
        m_table->setContentOffset({0, y < 0 ? y : m_table->getMinOffset().y});
    }
    void frame()
    {
        Renderer::get().beginFrame();
        visit();
        Renderer::get().endFrame();
        drainPool();
    }

private:
    ScrollTable* m_table = nullptr;
};

Bench list("list", 1.3, [] {
    auto* list = new List;
    list->frame();   // the first one draws the letters
    return Comparison{[list] { list->scroll(), list->frame(); }, [list] { list->frame(); }};
});
}
