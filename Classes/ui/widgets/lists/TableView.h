#pragma once

#include "engine/widgets/ScrollTable.h"

#include <optional>

namespace TableNotice
{
constexpr int Refresh = 638;   // on the bus that a table listens to
constexpr int AllCells = 1;    // its value
}

// A fixed number of cells of one size, one of which is selected. Its owner makes a cell's content whenever
// that comes into sight, or gains or loses the selection:
//
//     m_table = TableView::create(7, 718, 522, 718, 92, TableView::Vertical, this, &DaysPanel::createDay);
//     put(this, m_table).at(109, 27)->SetShowScrollBar(true);
//     Node* DaysPanel::createDay(int index, bool selected)
//
// For records that come, go and change places there is RecordList.
class TableView : public Layer, public TableSource, public TableDelegate
{
public:
    static constexpr int Vertical = 0, Horizontal = 1;

    template <class Owner, class Factory>
    static TableView* create(
        int cellCount, float viewWidth, float viewHeight, float cellWidth, float cellHeight, int direction,
        Owner* owner, Factory factory)
    {
        TableView* table =
            new TableView(cellCount, {viewWidth, viewHeight}, {cellWidth, cellHeight}, direction);
        table->m_owner = owner;
        table->m_factory = [=](int index, bool selected) -> Node* {
            if constexpr (std::is_member_function_pointer_v<Factory>)
                return callWithFirst(std::bind_front(factory, owner), std::tie(index, selected));
            else
                return callWithFirst(factory, std::tie(index, selected));
        };
        return created(table);
    }
    bool init() override;

    int GetSelItemIndex() const { return m_selected; }    // 0 at first; unused
    Size GetItemTabeSize() const { return m_cellSize; }   // unused
    void UpdataCell();
    void UpdataCellAtIndex(int index) { m_table->reloadCell(index); }
    // Makes all cells anew at TableNotice::Refresh on that bus.
    void SetMsgCommonderEnable(bool enable, const char* busName = nullptr);   // unused

    // Members of the owner, which get the selected index. Every gesture ends with a click, also one that
    // scrolls; a double click takes two taps.
    template <class Owner, class Function>
    void SetClickCallBack(Function Owner::*click)
    {
        m_click = {static_cast<Owner*>(m_owner.get()), click};
    }
    template <class Owner, class Function>
    void SetDoubleClickCallBack(float seconds, Function Owner::*doubleClick)   // negative: at any pace
    {
        m_doubleClick = {static_cast<Owner*>(m_owner.get()), doubleClick};
        m_doubleClickMilliseconds = seconds * 1000;
        m_firstClick.reset();
    }

    void setTouchLevel(int priority) { setTouchPriority(priority); }   // -1 at first; unused
    void setTouchPriority(int priority) override;
    void SetEatTouch(bool eat) { takeTouches(getTouchPriority(), m_eatsTouches = eat); }   // all; unused

    // At (0, 0) a bar stands beside the cells. False for a horizontal table, which has none.
    bool SetShowScrollBar(bool show, int x = 0, int y = 0, int priority = 0);
    bool SetShowScrollBarEx(bool show, const char* barImage, const char* lumpImage, int x = 0, int y = 0);

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override { m_table->touchCancelled(touch); }

    int numberOfCellsInTableView(ScrollTable*) override { return m_cellCount; }
    Size cellSizeForTable(ScrollTable*) override { return m_cellSize; }
    TableCell* tableCellAtIndex(ScrollTable* table, int index) override;
    void tableCellTouched(ScrollTable* table, TableCell* cell) override;

private:
    struct Click
    {
        int index;
        int64_t milliseconds;
    };

    TableView(int cellCount, Size viewSize, Size cellSize, int direction);
    void replaceBar(Node*& place, Node* bar, Point at);
    void countClick();
    void commonderForUI(int order);   // unused

    const int m_cellCount;
    const Size m_cellSize;
    const bool m_vertical;
    ScrollTable* m_table = nullptr;
    Node *m_bar = nullptr, *m_simpleBar = nullptr;
    int m_selected = 0;
    bool m_eatsTouches = false;
    bool m_tapped = false;   // a cell, by the touch that ends
    std::optional<std::string> m_bus;

    WeakPtr<Object> m_owner;
    std::function<Node*(int, bool)> m_factory;
    Handler<int> m_click, m_doubleClick;
    float m_doubleClickMilliseconds = 0;
    std::optional<Click> m_firstClick;
};
