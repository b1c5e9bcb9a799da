#pragma once

#include "ui/BlacksmithShop/parts/RerollFlow.h"
#include "ui/widgets/buttons/UIGButton.h"

#include <array>

class Label;

// A padlock before a property, which is open or shut.
class LockTick : public UIGButton
{
public:
    static LockTick* create(Handler<UIGButton*> click);

    void setLock(bool locked) { Placed(m_padlock).visible(locked); }

private:
    Node* m_padlock = nullptr;
};

// A row for each extra property of a piece of equipment: its lock, what it is, and perhaps what a roll would
// make of it. Its place is that of its upper left corner.
class XilianCompare : public Node
{
public:
    struct Layout
    {
        float rowHeight;
        float left, width;   // of the first column
        bool withRolled;
        const char* separator;   // between name and value
        Point text;              // in its cell
        float lockAnchor;        // in the row's height
    };
    using Lock = Handler<int, int, bool>;   // the player-item id, the property's type, and what is wanted

    static XilianCompare* create(const Layout& layout, Lock lock);
    bool init(const Layout& layout, Lock lock);

    void resetLeft(ITEM_ATTRIBUTE* item);   // null empties both columns
    void resetRight(const std::vector<PlayerEquipViceProp>& rolled);
    void setTouchEnabled(bool enabled);

private:
    using Column = std::array<Label*, RerollRows>;

    Label* addCell(const Rect& cell, Point text);
    void write(const Column& column, const std::vector<PlayerEquipViceProp>& properties) const;
    void clickDispose(std::size_t row);

    std::string m_separator;
    Lock m_lock;
    WeakPtr<ITEM_ATTRIBUTE> m_item;
    std::array<LockTick*, RerollRows> m_ticks{};
    Column m_left{}, m_right{};
};
