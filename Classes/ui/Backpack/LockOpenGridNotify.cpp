/*
 * Shows the cost of opening cells inside the message box that asks for it. init builds three rows
 * with empty values; refresh fills them and runs again each second, since the wait shrinks and the
 * price can drop while the question stands. The figures come from a fresh helper of CellLocks, not
 * from a copy made at the start.
 */
#include "ui/Backpack/LockOpenGridNotify.h"

#include "common/Texts.h"
#include "common/time/GameTime.h"
#include "game/items/Money.h"
#include "ui/Backpack/BackpackTexts.h"
#include "ui/Backpack/CellLocks.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/FittedLine.h"

LockOpenGridNotify* LockOpenGridNotify::create(CellLocks* locks, int position)
{
    return created(new LockOpenGridNotify, locks, position);
}

bool LockOpenGridNotify::init(CellLocks* locks, int position)
{
    using namespace BackpackText;
    m_locks = locks;
    m_position = position;

    const std::string& name = text(locks->getRules().name);
    Column* rows = put(this, Column::create(20));
    const auto addRow = [&](Label* caption) {
        Label* value = label("", 25, Green);
        rows->append(FittedLine::create(500, {caption, value}));
        return value;
    };
    m_count = addRow(label(text(BeforeCellCount) + name + text(AfterCellCount), 25));
    m_price = addRow(m_priceCaption = label(text(PriceInGold), 25));
    m_time = addRow(label(name + text(TimeToWait), 25));
    // Measured after the last row is appended, as the height comes from the column.
    setContentSize({450, rows->getContentSize().height});
    setAnchorPoint({0.5f, 0.5f});

    // Called directly as well, so that the values don't depend on the first tick.
    refresh();
    schedule(&LockOpenGridNotify::refresh, 1);
    return true;
}

void LockOpenGridNotify::refresh()
{
    // The storage and its locks can go while the question is still open; the texts then stay as
    // they are.
    if (!m_locks) return;
    const auto [seconds, price, count] =
        m_locks->getHelper().getOpenTimeMoneyByPosition(m_position, GameTime::getInstance()->getSystemTime());
    // Written once, from the first result that isn't all 0, and kept while price and time go on
    // changing.
    if (count != 0 && m_count->getText().empty()) m_count->setText(std::to_string(count));
    m_priceCaption->setText(text(
        price < Money::boundGold().owned() ? BackpackText::PriceInBoundGold : BackpackText::PriceInGold));
    m_price->setText(std::to_string(price));
    m_time->setText(getDescriptionBySecond(seconds));
}

// A unit is used only for more than one of it: a minute is "0:60".
std::string LockOpenGridNotify::getDescriptionBySecond(int seconds)
{
    constexpr int Minute = 60, Hour = 3600, Day = 86400;
    if (seconds < 0) return text(BackpackText::WaitIsOver);
    // Whole days, the rest is dropped: 90000 seconds show as 1 day, while exactly 86400 still show
    // as "24:0:0".
    if (seconds > Day) return std::to_string(seconds / Day) + text(BackpackText::Days);

    const int hours = seconds > Hour ? seconds / Hour : 0;
    seconds -= hours * Hour;
    const int minutes = seconds > Minute ? seconds / Minute : 0;
    seconds -= minutes * Minute;
    return hours ? formatText("%d:%d:%d", hours, minutes, seconds) : formatText("%d:%d", minutes, seconds);
}
