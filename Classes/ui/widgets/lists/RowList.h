#pragma once

#include "engine/widgets/ScrollTable.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

#include <optional>

struct ListLayout
{
    Size view;   // what is seen of the list; the bar stands to the right of it
    Size row;
    int columns = 1;   // with more the rows are cards, in the order of reading
    bool bar = true;
    float barShift = 0;   // from there to the right
};

// What a list shows of one record. It has the row's size, and lasts while it is in sight.
class ListRow : public Node
{
public:
    // Stretches a picture over the row, and perhaps another one while it is chosen.
    void addFrame(const std::string& picture = "FrameUnselect.png", const std::string& whenChosen = "");
    void showWhenChosen(Node* child);   // and hides it otherwise
    void setChosen(bool chosen);

private:
    std::vector<WeakPtr<Node>> m_marks;
};

// What a RecordList does without knowing its records.
class RowList : public Node, public TableSource
{
public:
    bool init(const ListLayout& layout);

    void choose(int id);   // calls nobody; an id that isn't there chooses nothing
    void clearChoice();
    std::optional<int> getChosenId() const { return m_chosen; }
    int indexOf(int id) const;   // -1 when there is none

    void redraw();   // all rows in sight, when something that they show has changed
    void scrollToTop();
    void scrollTo(int id);           // as far as it takes to see it
    ListRow* getRow(int id) const;   // null when it is out of sight
    ScrollTable* getTable() const { return m_table; }
    // Where a wrong tap can't be taken back: buttons of rows that have just moved wait until they can be
    // read. A touch in the same place as the last one is meant, and counts at once. The list needs ids.
    void guardMovedRows(float samePlace = DoubleTapGuard::SamePlace);
    static constexpr float WholeRow = 10000;   // is the same place where a row takes only one answer

    int numberOfCellsInTableView(ScrollTable*) override;
    Size cellSizeForTable(ScrollTable*) override { return {m_layout.view.width, m_layout.row.height}; }
    TableCell* tableCellAtIndex(ScrollTable* table, int line) override;

protected:
    virtual int getCount() const = 0;
    virtual std::optional<int> idAt(int index) const = 0;
    virtual void fill(ListRow* row, int index) = 0;
    virtual void tapped(int index) = 0;
    void recordsChanged();

private:
    class Table;

    std::vector<ListRow*> getRows() const;   // in sight; each has its index as its tag
    void onTap(const ListRow* row);
    void showChoice();
    void noteMoves(bool hasScrolled);
    void countDown(float seconds);

    ListLayout m_layout;
    ScrollTable* m_table = nullptr;
    std::optional<int> m_chosen;

    bool m_guardsMovedRows = false;
    float m_samePlace = 0;
    std::vector<int> m_guardedIds;   // in their order
    int m_firstMoved = 0;
    float m_secondsUnseen = 0;   // of the rows from there on
};
