/*
 * Covers the cells after the last open one and keeps the covers in step with the server. An answer
 * to requestTime marks those that have waited long enough and starts the progress of the next,
 * whose end asks again. A tap on a ready cover sends the request at once, on a waiting one after a
 * question about the price. Covers go when the server reports the new number of open cells.
 */
#include "ui/Backpack/CellLocks.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "common/time/GameTime.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Backpack/BackpackTexts.h"
#include "ui/Backpack/LockFrame.h"
#include "ui/Backpack/LockOpenGridNotify.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/items/ItemGrid.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
constexpr int CellOpensEffect = 105;
}

CellLocks* CellLocks::create(ItemGrid* grid, const StorageRules& rules)
{
    return created(new CellLocks, grid, rules);
}

bool CellLocks::init(ItemGrid* grid, const StorageRules& rules)
{
    m_grid = grid;
    m_rules = &rules;
    coverCells();
    listen(rules.lockTime, &CellLocks::onLockTime);
    listen(rules.unlocked, &CellLocks::onUnlocked);
    requestTime();
    return true;
}

void CellLocks::coverCells()
{
    // Passes over covers that exist already, so it can run again after a tidy without doubling
    // them.
    for (int position = m_rules->getOpenCells() + 1; position <= m_rules->cells; ++position)
        if (!isLocked(position)) cover(position);
}

void CellLocks::onTidied()
{
    const std::size_t covered = m_covers.size();
    coverCells();
    if (m_covers.size() > covered) requestTime();
}

void CellLocks::cover(int position)
{
    ItemBox* cell = m_grid->getCell(position - 1);
    // A cell with an item gets no entry in m_covers and so doesn't count as locked, whatever its
    // position.
    if (cell->getItemFrame()) return;
    LockFrame* cover = LockFrame::create();
    cover->setStatus(position <= m_rules->unlockLimit ? LockFrame::LOCK_CLOSE : LockFrame::LOCK_CANT_USE);
    cover->setTouchPriority(m_touchPriority);
    m_covers[position] = put(cell, cover).center().click(this, [=, this] { onTap(position, cover); });
}

LockFrame* CellLocks::getCover(int position) const
{
    const auto found = m_covers.find(position);
    return found == m_covers.end() ? nullptr : found->second;
}

void CellLocks::setTouchPriority(int priority)
{
    m_touchPriority = priority;
    for (const auto& [position, cover] : m_covers) cover->setTouchPriority(priority);
}

LockFrameHelper CellLocks::getHelper() const
{
    return {getBackpackTimes(), m_rules->unlockLimit, m_rules->getOpenCells(), m_lockTime};
}

// Waiting

void CellLocks::requestTime()
{
    tell(m_rules->askLockTime);
}

void CellLocks::onLockTime(const CReadNetData& packet)
{
    int secondsLeft, ready;
    if (!packet.read(secondsLeft, ready)) return;
    m_lockTime = {
        std::clamp(ready, 0, m_rules->cells), secondsLeft, GameTime::getInstance()->getSystemTime()};

    const LockFrameHelper helper = getHelper();
    // With 30 open cells and 2 ready ones the running cell is 33: covers 31 and 32 turn to
    // LOCK_OPEN, 33 to LOCK_OPENING.
    const int running = helper.getRunningCell();
    for (const auto& [position, cover] : m_covers)
        if (position < running && position <= m_rules->unlockLimit) cover->setStatus(LockFrame::LOCK_OPEN);

    LockFrame* cover = running <= m_rules->unlockLimit ? getCover(running) : nullptr;
    if (!cover) return;
    cover->setStatus(LockFrame::LOCK_OPENING);
    // At least 1 second, because the cover divides by it. Without a table row the progress is -1,
    // which setPorgress turns down, so no countdown starts.
    cover->setPorgress(
        std::max(secondsLeft, 1), helper.getProgressByTimeAndPosition(secondsLeft, running), 100,
        {this, &CellLocks::requestTime});
}

// Opening

void CellLocks::onTap(int position, LockFrame* cover)
{
    if (cover->getStatus() == LockFrame::LOCK_OPEN) return sendOpenGrid(position);
    const long now = GameTime::getInstance()->getSystemTime();
    if (getHelper().getOpenTimeMoneyByPosition(position, now).count == 0) return;   // its price isn't known
    onSelectLockClose(position);
    ShowMsgBox(
        LockOpenGridNotify::create(this, position), text(BackpackText::UnlockTitle), MsgBox::OkCancel,
        {.ok = {this, [=, this] { sendOpenGrid(position); }},
         .cancel = {this, &CellLocks::onUnselectLockClose}});
}

void CellLocks::onSelectLockClose(int last)
{
    // Marks what the price is for, from the running cell up to the tapped one. It stops at the
    // first cell without a cover, so getCover can't give null here.
    for (int position = getHelper().getRunningCell(); position <= last && isLocked(position); ++position)
        getCover(position)->toAddBorder();
}

void CellLocks::onUnselectLockClose()
{
    for (const auto& [position, cover] : m_covers) cover->toDelBorder();
}

void CellLocks::sendOpenGrid(int position)
{
    // The server is told a number of cells, not a position: with 30 open, a tap on 33 asks for 3
    // and so includes 31 and 32.
    ask(m_rules->unlock, position - m_rules->getOpenCells());
    onUnselectLockClose();
}

void CellLocks::onUnlocked(const CReadNetData& packet)
{
    int openCells;
    if (!packet.read(openCells)) return;
    // The map is sorted by position, so the loop may stop at the first cover beyond the open
    // cells. An entry leaves the map before its node is removed, so no dead pointer stays in it.
    while (!m_covers.empty() && m_covers.begin()->first <= openCells)
    {
        LockFrame* cover = m_covers.extract(m_covers.begin()).mapped();
        Node* cell = cover->getParent();
        putEffect(cell->getParent(), CellOpensEffect, getNodeMidPoint(cell));
        cover->removeFromParent();
    }
    // The ready count and the seconds left were told for the former number of open cells, so they
    // are asked for anew.
    requestTime();
}
