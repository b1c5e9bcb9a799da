/*
 * Lets a finger press one of the menu's items. A touch is claimed when it begins on an item that
 * can be hit; the item looks selected while the finger is on it, and lifting there activates it.
 * The end, the cancelling of the touch and the menu's exit all go through letGo.
 */
#include "engine/widgets/Menu.h"

#include "engine/widgets/ScrollView.h"

Menu* Menu::create(std::initializer_list<MenuItem*> items)
{
    Menu* menu = created(new Menu);
    for (MenuItem* item : items) put(menu, item);
    return menu;
}

Menu::Menu()
{
    takeTouches(-128);
}

bool Menu::init()
{
    if (!Layer::init()) return false;
    setPosition(getContentSize().width / 2, getContentSize().height / 2);
    return true;
}

void Menu::onExit()
{
    letGo();
    Layer::onExit();
}

bool Menu::isHit(const MenuItem* item, const Touch* touch) const
{
    return item->isVisible() && item->isEnabled() && touch->isOn(item) && m_enabled && isShown() &&
           ScrollView::leavesTouchTo(this, touch);
}

void Menu::letGo()
{
    m_touch = nullptr;
    if (m_item) m_item->setSelected(false);
    m_item = nullptr;
}

bool Menu::touchBegan(Touch* touch)
{
    auto children = getChildren();
    // Searches from the last child to the first, so where items overlap the later one gets the
    // touch.
    auto hit = std::find_if(children.rbegin(), children.rend(), [&](Node* child) {
        auto* item = dynamic_cast<MenuItem*>(child);
        return item && isHit(item, touch);
    });
    if (hit == children.rend()) return false;
    if (m_touch) return true;   // a second finger changes nothing, but nobody behind gets it either
    letGo();
    m_touch = touch;
    m_item = static_cast<MenuItem*>(hit->get());
    m_item->setSelected(true);
    return true;
}

void Menu::touchMoved(Touch* touch)
{
    if (m_touch == touch && m_item) m_item->setSelected(isHit(m_item.get(), touch));
}

void Menu::touchEnded(Touch* touch)
{
    if (m_touch != touch) return;
    // letGo clears m_item, so the item is taken out first; the strong reference also keeps it
    // alive if its click handler removes it.
    RefPtr<MenuItem> item = m_item.get();
    letGo();
    if (item && isHit(item, touch)) item->activate();
}

void Menu::touchCancelled(Touch* touch)
{
    if (m_touch == touch) letGo();
}
