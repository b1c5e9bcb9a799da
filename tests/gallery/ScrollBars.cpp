/*
 * Shows scroll bars on lists of various lengths and in various states. Ranking is source and
 * delegate of its own ScrollTable: the table asks it for the number, size and content of rows, and
 * reports taps back to it. Cells are reused, so a long list needs only a few of them. The page
 * binds each bar to the public table of a ranking.
 */
#include "engine/scene/Sprite.h"
#include "engine/widgets/ScrollTable.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/UIScrollBar.h"
#include "ui/widgets/lists/UISimpleScrollBar.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// As many players as wanted; a tap on one tells who it was.
class Ranking : public Node, public TableSource, public TableDelegate
{
public:
    // The frame leaves a margin of 4 on each side, so a size of 420 by 520 gives a table of 412 by
    // 512. The callbacks work through table and m_count, so both are set before reload.
    Ranking(int count, Size size) : m_count(count)
    {
        put(this, Creat9Sprite("BoxFrame.png", size.width, size.height)).at(0, 0);
        put(this, table = ScrollTable::create(this, {size.width - 8, size.height - 8})).at(4, 4);
        table->setDelegate(this);
        table->setFromTop(true);
        table->reload();
        setContentSize(size);
    }

    int numberOfCellsInTableView(ScrollTable*) override { return m_count; }
    Size cellSizeForTable(ScrollTable*) override { return {table->getViewSize().width, 75}; }
    TableCell* tableCellAtIndex(ScrollTable*, int index) override
    {
        // A cell that has left the view comes back here with its children in place, and only a new
        // one has to be furnished.
        TableCell* cell = table->takeFreeCell();
        if (!cell)
        {
            cell = TableCell::create();
            float width = table->getViewSize().width;
            put(cell, Creat9Sprite("Auction/BoxFrame1.png", width, 73)).at(0, 0);
            put(cell, Sprite::create("ItemIcon/sword.png")).at(40, 37).scale(0.75f);
            put(cell, Label::create("", "Arial", 22)).anchor(0, 0.5f).at(85, 48).color(Gold).tag(Name);
            put(cell, Label::create("", "Arial", 16)).anchor(0, 0.5f).at(85, 20).color(Pale).tag(Power);
        }
        // Written for new and reused cells alike, since a reused one still carries the texts of
        // another row, perhaps even "Tapped".
        write(cell, Name, "Player " + std::to_string(index + 1));
        write(cell, Power, "Fight power " + std::to_string(1000000 - 97 * index));
        return cell;
    }
    void tableCellTouched(ScrollTable*, TableCell* cell) override { write(cell, Power, "Tapped"); }

    ScrollTable* table = nullptr;

private:
    enum Tag
    {
        Name,
        Power
    };
    // The tag has to belong to a Label, as the cast is not checked.
    static void write(Node* cell, Tag tag, const std::string& text)
    {
        static_cast<Label*>(cell->getChildByTag(tag))->setText(text);
    }

    int m_count;
};

Ranking* ranking(int count, float width, float height)
{
    auto* made = new Ranking(count, {width, height});
    made->autorelease();
    return made;
}

GalleryPage bars("scroll bars", [](Node* page) {
    Ranking* all = put(page, ranking(10000, 420, 520)).at(40, 40);
    put(all, UIScrollBar::create(all->table));
    put(all, UISimpleScrollBar::create(all->table, "2.png", "RadioButtonPoint.png")).at(-28, 4);
    caption(page, "10,000 rows, and a simple bar", 16).at(250, 580);

    const char* names[] = {"pressed", "disabled", "full", "empty"};
    // The small tables are 212 high and a row takes 75, so 12 rows (900) scroll, while 2 rows
    // (150) fit and leave nothing to scroll.
    const int counts[] = {12, 12, 2, 0};
    for (int i = 0; i < 4; ++i)
    {
        float x = 510 + i % 2 * 220, y = 330 - i / 2 * 270;
        Ranking* list = put(page, ranking(counts[i], 180, 220)).at(x, y);
        UIScrollBar* bar = put(list, UIScrollBar::create(list->table));
        if (i < 2) bar->setState(i == 0 ? UIScrollBar::Pressed : UIScrollBar::Disabled);
        caption(page, names[i], 16).at(x + 90, y + 235);
    }
});
}
