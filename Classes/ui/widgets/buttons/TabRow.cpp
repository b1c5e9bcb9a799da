/*
 * Builds a row of captioned tabs and remembers which one is open. A tab is a button with the
 * closed look, and over it lies a second picture with the open look, which mark shows or hides. A
 * tap goes through select, which marks the tab before it calls the click handler, so the handler
 * already finds the new index.
 */
#include "ui/widgets/buttons/TabRow.h"

#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Fitted.h"

TabRow* TabRow::create(const std::vector<std::string>& captions, const TabStyle& style)
{
    return created(new TabRow, captions, style);
}

bool TabRow::init(const std::vector<std::string>& captions, const TabStyle& style)
{
    m_style = style;
    float x = 0;
    for (const std::string& text : captions)
    {
        // Taken before the tab is stored, so it is the tab's place in m_tabs.
        const int index = int(m_tabs.size());
        UIGButton* tab =
            UIGButton::create(stretched(style.closed, style.size), stretched(style.open, style.size));
        put(this, tab).at(x, 0).click(this, [=, this] {
            if (m_style.again || index != m_index) select(index);
        });
        Node* mark = put(tab, stretched(style.open, style.size)).anchor(0, 0);
        Label* name = caption(tab, text, style.caption.fontSize).center(0, -style.caption.drop);
        if (style.caption.outline > 0) name->setOutline(style.caption.outline);
        fitted(name, tab->getContentSize().width - 10);
        m_tabs.push_back({tab, mark, name});

        const Rect box = tab->boundingBox();
        // The row ends with its last tab, without a gap behind it: two tabs 160 wide with a gap of
        // 20 make it 340 wide.
        setContentSize({box.right(), box.height});
        x = box.right() + style.gap;
    }
    mark(0);
    return true;
}

void TabRow::mark(int index)
{
    m_index = index;
    for (const Tab& tab : m_tabs)
    {
        // An index without a tab gives null here, so every tab looks closed, though m_index keeps
        // that index.
        const bool isOpen = tab.button == getTab(index);
        Placed(tab.mark).visible(isOpen);
        tab.caption->setColor(isOpen ? m_style.caption.open : m_style.caption.closed);
        tab.button->setSound(isOpen && !m_style.again ? Sound::None : m_style.sound);
    }
}

void TabRow::select(int index)
{
    if (!getTab(index)) return;
    mark(index);
    m_click(index);
}

UIGButton* TabRow::getTab(int index) const
{
    return index >= 0 && index < int(m_tabs.size()) ? m_tabs[index].button : nullptr;
}

void TabRow::raiseCaption(int index)
{
    if (UIGButton* tab = getTab(index)) tab->reorderChild(m_tabs[index].caption, 0);
}

void TabRow::setTouchPriority(int priority)
{
    for (const Tab& tab : m_tabs) tab.button->setTouchPriority(priority);
}

Size tabSize(float widthShare, float heightShare)
{
    // If the picture is 160 by 48, shares of 0.5 and 1 give 80 by 48.
    const auto [width, height] = pictureSize(TabStyle{}.closed, {160, 48});
    return {width * widthShare, height * heightShare};
}
