#pragma once

#include "engine/widgets/MenuItem.h"

// Unused.
// Shows one of two items, and the other one after each tap.
class ToggleItem : public MenuItem
{
public:
    static ToggleItem* create(MenuItem* first, MenuItem* second, Click click = {});
    bool init(MenuItem* first, MenuItem* second, Click click);

    void setIndex(int index);   // 0 or 1; calls nobody
    int getIndex() const { return m_index; }
    void activate() override;   // changes the index first
    void setSelected(bool selected) override;

private:
    RefPtr<MenuItem> m_items[2];
    int m_index = 0;
};
