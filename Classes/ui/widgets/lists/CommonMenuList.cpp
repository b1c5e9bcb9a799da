/*
 * Draws a drop-down list and turns touches on its rows into choices. The titles, the index of the
 * chosen one and the open flag are the whole state, and UpdateLayer rebuilds the children from
 * them, so a change to any of these has to be followed by it. Drawing and hit testing share
 * getPlaceOf and getRowCount, which keeps what is seen and what can be tapped the same. A touch
 * highlights a row while it is down and takes effect when it lifts.
 */
#include "ui/widgets/lists/CommonMenuList.h"

#include "engine/text/Label.h"
#include "engine/widgets/ScrollView.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr float Overlap = 0.5f, Indent = 20;
constexpr int HighlightTag = 100;
constexpr Color3 TitleColor{206, 190, 130};
}

CommonMenuList* CommonMenuList::create(Size itemSize, bool dropDownward)
{
    return created(new CommonMenuList, itemSize, dropDownward);
}

bool CommonMenuList::init(Size itemSize, bool dropDownward)
{
    setContentSize(itemSize);
    m_bDropDownward = dropDownward;
    takeTouches(-128);
    return true;
}

void CommonMenuList::AddMenuListTittle(const std::string& title, int tag)
{
    // Titles with NoTag may repeat, as they can't be told apart by tag.
    if (tag != NoTag && std::ranges::find(m_choices, tag, &MenuListData::tag) != m_choices.end()) return;
    m_choices.push_back({title, tag});
    UpdateLayer();
}

void CommonMenuList::RemoveMenuListTittle(const std::string& title)
{
    remove(std::ranges::find(m_choices, title, &MenuListData::title));
}

void CommonMenuList::RemoveMenuListTittleWithTag(int tag)
{
    // Counts first and searches anew each time, because erasing from the vector invalidates its
    // iterators.
    for (int left = int(std::ranges::count(m_choices, tag, &MenuListData::tag)); left > 0; --left)
        remove(std::ranges::find(m_choices, tag, &MenuListData::tag));
}

void CommonMenuList::remove(Choice choice)
{
    if (choice == m_choices.end()) return;
    int index = int(choice - m_choices.begin());
    // Keeps the same title chosen: with index 3 chosen, removing index 1 makes it 2. If the chosen
    // one itself goes, the first takes its place, and the click handler isn't told.
    if (index == m_selected)
        m_selected = 0;
    else if (index < m_selected)
        --m_selected;
    m_choices.erase(choice);
    UpdateLayer();
}

void CommonMenuList::SetSelectTittle(const std::string& title)
{
    select(std::ranges::find(m_choices, title, &MenuListData::title));
}

void CommonMenuList::SetSelectTittleWithTag(int tag)
{
    select(std::ranges::find(m_choices, tag, &MenuListData::tag));
}

void CommonMenuList::select(Choice choice)
{
    if (choice == m_choices.end()) return;
    m_selected = int(choice - m_choices.begin());
    UpdateLayer();
}

void CommonMenuList::SetOpenCloseState(bool open)
{
    m_bOpen = open;
    UpdateLayer();
}

void CommonMenuList::SetButtonImage(const std::string& open, const std::string& highlight)
{
    m_openButton = open;
    m_highlight = highlight;
    UpdateLayer();
}

void CommonMenuList::SetFrameImage(
    const std::string& title, const std::string& row, const std::string& highlight)
{
    m_titleFrame = title;
    m_rowFrame = row;
    m_highlight = highlight;
    UpdateLayer();
}

int CommonMenuList::getRowCount() const
{
    return m_bOpen ? int(m_choices.size()) : std::min(1, int(m_choices.size()));
}

Rect CommonMenuList::getPlaceOf(int row) const
{
    Size size = getContentSize();
    float step = size.height - Overlap;
    // Rows beyond the box lie outside the content size. With a height of 40 the step is 39.5, so
    // row 2 of a downward list is at y = -79.
    return {0, row * (m_bDropDownward ? -step : step), size.width, size.height};
}

void CommonMenuList::UpdateLayer()
{
    removeAllChildren();
    for (int row = 0; row < getRowCount(); ++row)
    {
        Rect place = getPlaceOf(row);
        put(this, Creat9Sprite(row == 0 ? m_titleFrame : m_rowFrame, place.width, place.height))
            .at(place.x, place.y);
        auto title = put(this, label(m_choices[getIndexOf(row)].title, 18, White));
        title.color(TitleColor).z(2).at(place.width / 2, place.middle().y);
        if (row == 0) title.anchor(0, 0.5f).at(Indent, place.height / 2);
    }
    if (!m_choices.empty())
        put(this, Sprite::create(m_bOpen ? m_openButton : m_closedButton))
            .anchor(1, 0.5f)
            .at(getContentSize().width, getContentSize().height / 2)
            .z(3);
}

void CommonMenuList::highlight(int row)
{
    // The tag finds the previous highlight, so there is one at most. It lies at z 1, under the
    // titles at 2.
    removeChildByTag(HighlightTag);
    if (row <= 0) return;
    Rect place = getPlaceOf(row);
    put(this, Creat9Sprite(m_highlight, place.width, place.height))
        .at(place.x, place.y)
        .z(1)
        .tag(HighlightTag);
}

int CommonMenuList::getRowAt(const Touch* touch) const
{
    if (!isShown() || !ScrollView::leavesTouchTo(this, touch)) return -1;
    for (int row = 0; row < getRowCount(); ++row)
        if (getPlaceOf(row).contains(toNodeSpace(touch))) return row;
    return -1;
}

bool CommonMenuList::touchBegan(Touch* touch)
{
    int row = getRowAt(touch);
    highlight(std::max(row, 0));
    return row >= 0;
}

void CommonMenuList::touchMoved(Touch* touch)
{
    // Off the list or on the box the last highlight stays, though lifting there doesn't choose
    // that row.
    if (int row = getRowAt(touch); row > 0) highlight(row);
}

void CommonMenuList::touchEnded(Touch* touch)
{
    int row = getRowAt(touch);
    if (row < 0) return highlight(0);
    if (row == 0) return SetOpenCloseState(!m_bOpen);
    // Rows skip the chosen title: with index 2 chosen, rows 1 and 2 mean indices 0 and 1, and row
    // 3 means index 3.
    m_selected = getIndexOf(row);
    m_bOpen = m_bOpen && !m_bAutoClose;
    UpdateLayer();
    // Comes last, so the handler finds the new choice already set and drawn. Choosing a row calls
    // it, opening or closing doesn't.
    m_click(m_choices[m_selected].tag);
}
