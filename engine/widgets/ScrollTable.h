#pragma once

#include "engine/widgets/ScrollView.h"

class ScrollTable;

class TableCell : public Node
{
public:
    static constexpr int NoRow = -1;

    static TableCell* create();
    int getIndex() const { return m_index; }   // its row
    void setIndex(int index) { m_index = index; }

private:
    int m_index = NoRow;
};

// What a table shows.
class TableSource
{
public:
    virtual int numberOfCellsInTableView(ScrollTable* table) = 0;
    virtual Size cellSizeForTable(ScrollTable* table) = 0;   // of every row
    // Fills a cell that `takeFreeCell` gives, or a new one.
    virtual TableCell* tableCellAtIndex(ScrollTable* table, int index) = 0;

protected:
    ~TableSource() = default;
};

class TableDelegate : public ScrollViewDelegate
{
public:
    virtual void tableCellTouched(ScrollTable* table, TableCell* cell) {}   // tapped

protected:
    ~TableDelegate() = default;
};

// Rows (or columns) of one size, of which only those on screen exist.
class ScrollTable : public ScrollView
{
public:
    static ScrollTable* create(TableSource* source, Size viewSize, Node* container = nullptr);
    ScrollTable();
    bool init(TableSource* source, Size viewSize, Node* container);

    void setDelegate(TableDelegate* delegate);
    void setFromTop(bool fromTop) { m_fromTop = fromTop; }   // of a vertical table: row 0 is the highest

    // Row 0 is on screen after the first time; later what is seen stays where it is.
    void reload();
    void reloadCell(int index);

    float getScrolled() const;   // how much of the content lies before the view, counted from row 0

    TableCell* takeFreeCell();             // null when there is none
    TableCell* getCell(int index) const;   // null when the row is not on screen
    const std::vector<RefPtr<TableCell>>& getCells() const { return m_cells; }   // on screen
    int getIndexAt(Point corner) const;   // the row whose lower left corner is there, or TableCell::NoRow

protected:
    void didScroll() override;
    void tapped(const Touch* touch) override;

private:
    bool isVertical() const;
    void resize(int count, float scrolled);
    Point getCorner(int index) const;
    void fill();
    void show(int index);
    void free(std::size_t place);

    WeakPtr<TableSource> m_source;
    WeakPtr<TableDelegate> m_delegate;
    bool m_fromTop = false, m_loaded = false;
    int m_count = 0, m_filling = TableCell::NoRow;
    Size m_cellSize;
    std::vector<RefPtr<TableCell>> m_cells, m_freeCells;
};
