/*
 * Tries out the table, the two-way scroll view, menu items, a toggle and a text field on one
 * layer. The layer is itself the table's source and delegate: the table asks it for the number of
 * rows, their size and their cells, and reports touches back to it. Nearly every action ends in
 * tell, which writes to the single line at the bottom.
 */
#include "engine/widgets/Menu.h"
#include "engine/widgets/ScrollTable.h"
#include "engine/widgets/TextField.h"
#include "engine/widgets/ToggleItem.h"
#include "tests/gallery/Gallery.h"

namespace
{
Node* plate(Color3 color, float width, float height)
{
    return ColorLayer::create(color, width, height);
}

// A long table, a view that scrolls both ways, buttons and a text field; a line below tells what was done.
class Lists : public Layer, public TableSource, public TableDelegate
{
public:
    bool init() override
    {
        if (!Layer::init()) return false;
        put(this, m_told = Label::create("Touch something", "Arial", 20)).at(480, 30).color(Gold);

        ScrollTable* table = put(this, ScrollTable::create(this, {300, 480})).at(40, 80);
        table->setDelegate(this);
        table->setFromTop(true);
        // Reloading comes after the delegate and the direction are set, so that the first rows are
        // already laid out from the top.
        table->reload();

        ScrollView* view = put(this, ScrollView::create({240, 240})).at(370, 320);
        view->setContentSize({600, 600});
        // A grid of 10 x 10 plates fills the 600 x 600 content, with gaps of 4 points. The colour
        // grows with column and row up to 9 * 25 = 225, which still fits into a byte.
        for (int i = 0; i < 100; ++i)
            put(view, plate({uint8_t(i % 10 * 25), uint8_t(i / 10 * 25), 120}, 56, 56))
                .at(i % 10 * 60, i / 10 * 60);

        Menu* menu = put(this, Menu::create()).at(0, 0);
        button(menu, "Press me", 480, 250, [this] { tell("pressed"); });
        button(menu, "Disabled", 480, 190, [] {})->setEnabled(false);
        // m_field is not created until further down. That is fine here, because the lambda
        // captures this and reads the field when the button is pressed.
        button(menu, "Write", 780, 190, [this] { m_field->attachKeyboard(); });
        MenuItem *off = MenuItem::create(plate({90, 90, 90}, 60, 30)),
                 *on = MenuItem::create(plate({60, 160, 60}, 60, 30));
        put(menu, ToggleItem::create(off, on, {this, [this] { tell("toggled"); }})).at(480, 130);
        put(menu, MenuItem::createText("A text", {this, [this] { tell("text touched"); }})).at(780, 500);

        put(this, m_field = TextField::create("nothing yet", "Arial", 30)).at(780, 260);
        return true;
    }

    int numberOfCellsInTableView(ScrollTable*) override { return 10000; }
    Size cellSizeForTable(ScrollTable*) override { return {300, 60}; }
    TableCell* tableCellAtIndex(ScrollTable* table, int index) override
    {
        // With 10000 rows, cells must be reused. A cell that has scrolled out of view is taken
        // again, and a new one is built when none is free, so there are about as many cells as fit
        // into the view.
        TableCell* cell = table->takeFreeCell();
        if (!cell)
        {
            cell = TableCell::create();
            // Three points lower than the row, which leaves a line between neighbours.
            put(cell, plate({50, 60, 90}, 300, 57));
            put(cell, Label::create("", "Arial", 22)).at(20, 28).anchor(0, 0.5f).tag(1);
        }
        // Set for new and reused cells alike; otherwise a reused one would still show the number
        // of its former row.
        static_cast<Label*>(cell->getChildByTag(1))->setText("Row " + std::to_string(index));
        return cell;
    }
    void tableCellTouched(ScrollTable*, TableCell* cell) override
    {
        tell("row " + std::to_string(cell->getIndex()));
    }

private:
    // The three plates are for the normal, the pressed and the disabled state. The text is a child
    // of the item, centred at half of 160 x 44, so it stays while the plates change. The item is
    // returned so that the caller can disable it.
    MenuItem* button(Menu* menu, const char* text, float x, float y, std::function<void()> click)
    {
        MenuItem* item = MenuItem::create(
            plate({120, 70, 30}, 160, 44), plate({200, 130, 60}, 160, 44), plate({70, 70, 70}, 160, 44),
            {this, click});
        put(item, Label::create(text, "Arial", 22)).at(80, 22);
        return put(menu, item).at(x, y);
    }
    void tell(const std::string& what) { m_told->setText("Last: " + what); }

    Label* m_told = nullptr;
    TextField* m_field = nullptr;
};

GalleryPage lists("lists and buttons", [](Node* page) { put(page, created(new Lists)); });
}
