/*
 * Lists the extra properties of one piece with their locks and, if the layout asks for it, the
 * rolled ones beside them. resetLeft remembers the piece and fills the left column and the locks,
 * and resetRight fills the other column. A tap on a lock only passes the wish to m_lock; the
 * padlock changes when resetLeft reads the item again.
 */
#include "ui/BlacksmithShop/parts/XilianCompare.h"

#include "game/items/ItemInfo.h"
#include "game/items/xilianHelper.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/widgets/Looks.h"

LockTick* LockTick::create(Handler<UIGButton*> click)
{
    Node* open = orRoom(Sprite::create("BlacksmithShop/unlock.png"), {38, 38});
    LockTick* tick = created(new LockTick, open, nullptr, nullptr);
    tick->setClick(std::move(click));
    // The shut padlock lies over the open one, which is the button's own picture, so setLock only
    // has to show or hide it.
    tick->m_padlock = put(tick, Sprite::create("BlacksmithShop/lock.png")).center().z(1).visible(false);
    return tick;
}

XilianCompare* XilianCompare::create(const Layout& layout, Lock lock)
{
    return created(new XilianCompare, layout, std::move(lock));
}

bool XilianCompare::init(const Layout& layout, Lock lock)
{
    constexpr float Height = 40, Gap = 9;
    m_separator = layout.separator;
    m_lock = std::move(lock);
    for (int row = 0; row < RerollRows; ++row)
    {
        // Rows run downwards from the node's upper edge at 0. With a rowHeight of 50, row 0 has
        // its bottom at -40 and row 1 at -90; a lockAnchor of 0.5 puts the lock's middle 20 above
        // that.
        const Rect cell{layout.left, -layout.rowHeight * row - Height, layout.width, 38};
        m_ticks[row] = put(this, LockTick::create({this, [=, this] { clickDispose(row); }}))
                           .anchor(0, layout.lockAnchor)
                           .at(0, cell.y + Height * layout.lockAnchor);
        m_left[row] = addCell(cell, layout.text);
        if (layout.withRolled)
            m_right[row] = addCell({cell.right() + Gap, cell.y, cell.width, cell.height}, layout.text);
    }
    return true;
}

Label* XilianCompare::addCell(const Rect& cell, Point text)
{
    return put(putBox(this, cell, "FrameUnselect.png"), label("")).anchor(0, 0).at(text);
}

void XilianCompare::write(const Column& column, const std::vector<PlayerEquipViceProp>& properties) const
{
    // A column that wasn't built holds null labels, so the loop ends at once. Rows beyond the last
    // property are left blank.
    for (std::size_t row = 0; row < column.size() && column[row]; ++row)
    {
        column[row]->setText("");
        if (row >= properties.size()) continue;
        const PlayerEquipViceProp& property = properties[row];
        column[row]->setColor(xilianHelper::getXilianDisplayColor(property));
        column[row]->setText(formatText(
            "%s%s%d(%d%%)", getEPropertyTypeName(property.propertyType), m_separator, property.propertyValue,
            xilianHelper::getXilianDisplayPercent(property)));
    }
}

void XilianCompare::resetLeft(ITEM_ATTRIBUTE* item)
{
    m_item = item;
    // With another piece instead of null, the right column keeps its old text until resetRight is
    // called.
    if (!item) resetRight({});
    const auto properties =
        item ? item->playerEquipProp.vicePropertyList : std::vector<PlayerEquipViceProp>();
    write(m_left, properties);
    for (std::size_t row = 0; row < m_ticks.size(); ++row)
        m_ticks[row]->setLock(row < properties.size() && properties[row].isLock == 1);
}

void XilianCompare::resetRight(const std::vector<PlayerEquipViceProp>& rolled)
{
    write(m_right, rolled);
}

void XilianCompare::setTouchEnabled(bool enabled)
{
    for (LockTick* tick : m_ticks) tick->setEnableTouch(enabled);
}

void XilianCompare::clickDispose(std::size_t row)
{
    // The piece is looked up again at the tap, as it may be gone or have fewer properties than
    // when the rows were written.
    if (!m_item || row >= m_item->playerEquipProp.vicePropertyList.size()) return;
    const PlayerEquipViceProp& property = m_item->playerEquipProp.vicePropertyList[row];
    m_lock(m_item->playerItemId, int(property.propertyType), !property.isLock);
}
