/*
 * Holds two menu items and shows the one at m_index as its normal picture.
 */
#include "engine/widgets/ToggleItem.h"

ToggleItem* ToggleItem::create(MenuItem* first, MenuItem* second, Click click)
{
    return created(new ToggleItem, first, second, std::move(click));
}

bool ToggleItem::init(MenuItem* first, MenuItem* second, Click click)
{
    m_items[0] = first;
    m_items[1] = second;
    return MenuItem::init(first, nullptr, nullptr, std::move(click));
}

void ToggleItem::setIndex(int index)
{
    // Any value but 0 becomes 1, so the index stays within the two items.
    m_index = index != 0;
    setPicture(Normal, m_items[m_index]);
}

void ToggleItem::activate()
{
    // The flip comes first, so the base class already runs with the new index.
    if (isEnabled()) setIndex(1 - m_index);
    MenuItem::activate();
}

void ToggleItem::setSelected(bool selected)
{
    for (auto& item : m_items)
        if (item) item->setSelected(selected);
}
