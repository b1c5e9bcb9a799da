/*
 * Draws a month as a grid of six weeks under a line of weekday names and a bar with the title and
 * two arrows. The fixed parts are built once by init, from the bottom up; displayCalendar then
 * refills just the layer m_days, which takes the old marks away with the old numbers. Marks
 * therefore have to be set after the month is displayed, also because their cells are worked out
 * from m_month.
 */
#include "ui/Activities/daily/CalendarFrame.h"

#include "net/Requests.h"
#include "ui/Activities/daily/DailyRewardTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int Weeks = 6, Weekdays = 7;

// The middle of a column: 42.5 for the first and 528.5 for the seventh.
float columnX(int column)
{
    return 42.5f + 81 * column;
}
}

CalendarFrame* CalendarFrame::create(YearMonth first, YearMonth last)
{
    return created(new CalendarFrame, first, last);
}

bool CalendarFrame::init(YearMonth first, YearMonth last)
{
    m_first = first;
    m_last = last;
    float top = 0;
    auto stack = [&](const char* picture, float usualHeight) {
        // Each strip stands on the ones before it, and top grows by its real height. With heights
        // of 14 and 35, the six weeks end at 14 + 6 * 35 = 224.
        Node* strip = put(this, orRoom(Sprite::create(picture), {571, usualHeight})).anchor(0, 0).at(0, top);
        top += strip->getContentSize().height;
        return strip;
    };
    stack("SignIn/CalendarForm3.png", 14);
    for (int week = 0; week < Weeks; ++week) stack("SignIn/CalendarForm2.png", 35);
    // Must be read after the weeks and before the header is stacked: it is the upper edge of the
    // first week, from which getCentre counts down.
    m_weeksTop = top;
    addWeekdays(stack("SignIn/CalendarForm1.png", 25));
    addTopBar(top);
    m_days = put(this, Node::create()).z(10);
    // Comes last because it writes to the title, the arrows and the day layer, which all have to
    // exist by now.
    displayCalendar(last);
    return true;
}

void CalendarFrame::addWeekdays(Node* header)
{
    for (int column = 0; column < Weekdays; ++column)
    {
        const bool isWeekend = column == 0 || column == Weekdays - 1;
        const Color3 color = isWeekend ? Color3{255, 120, 0} : Color3{255, 255, 111};
        put(header, label(text(DailyRewardText::Sunday + column), 20, color)).at(columnX(column), 12.5f);
    }
}

void CalendarFrame::addTopBar(float y)
{
    const auto board = [](float width) {
        Node* board = Placed(Node::create()).size(width, 43);
        putBox(board, {0, 0, width, 43}, "BottomBoard2.png");
        return board;
    };
    const auto byItsMiddle = [](UIGButton* arrow) -> Node* {   // at the same place, whatever its picture
        Node* room = Placed(Node::create()).size(arrow->getContentSize().width, 43);
        put(room, arrow).anchor(0.5f, 0.5f).at(22, 22);
        return room;
    };
    Node* middle = board(163);
    m_title = caption(putBox(middle, {6, 2, 151, 39}), "", 25, White);
    m_left = createArrow(-1);
    m_right = createArrow(1);
    Node *left = byItsMiddle(m_left), *right = byItsMiddle(m_right);
    put(this, Line::create({board(153), left, middle, right, board(153)}, 2)).at(0, y);
}

UIGButton* CalendarFrame::createArrow(int months)
{
    Sprite* normal = Sprite::create("SignIn/Button02_Normal.png");
    Sprite* pressed = Sprite::create("SignIn/Button02_Select.png");
    // Both arrows share their pictures, and the one that leads forward is mirrored. A picture that
    // could not be loaded is skipped.
    for (Sprite* look : {normal, pressed})
        if (look) look->setFlipX(months > 0);
    return Placed(UIGButton::create(normal, pressed)).click(this, [this, months] { turn(months); });
}

void CalendarFrame::turn(int months)
{
    const YearMonth month = YearMonth{m_month.year, m_month.month}.plus(months);
    tell(MessageId::SignInCalendar, month.year, month.month);
}

void CalendarFrame::displayCalendar(YearMonth month)
{
    // When the month cannot be worked out, the return comes before the clearing, so the days shown
    // so far stay.
    if (!Calendar(month.year, month.month, &m_month)) return;
    m_days->removeAllChildren();
    m_title->setText(formatText("%d %d", month.year, month.month));
    // At either end of the range the arrow that would leave it is switched off. This is what keeps
    // turn within the range, as it has no check of its own.
    m_left->setEnableTouch(month != m_first, true);
    m_right->setEnableTouch(month != m_last, true);

    // Both are cell numbers, counted from 0 along the weeks. A month of 31 days that begins in
    // column 3 ends in row 4, column 5, so it fills the cells 3 to 33, and cell 3 shows the 1.
    const int first = m_month.firstColumn, last = m_month.lastRow * Weekdays + m_month.lastColumn;
    for (int cell = 0; cell < Weeks * Weekdays; ++cell)
        if (cell >= first && cell <= last)
            put(m_days, label(std::to_string(cell - first + 1), 25, White)).at(getCentre(cell)).z(1);
        else
            put(m_days, Sprite::create("SignIn/CalendarForm4.png")).at(getCentre(cell));
}

void CalendarFrame::mark(int day, const char* picture, int zOrder)
{
    // Keeps the mark within the 42 cells: when the month begins in column 3, days 1 to 39 pass,
    // and day 1 goes to cell 3.
    if (day < 1 || day > Weeks * Weekdays - m_month.firstColumn) return;
    put(m_days, Sprite::create(picture)).at(getCentre(day + m_month.firstColumn - 1)).z(zOrder);
}

Point CalendarFrame::getCentre(int cell) const
{
    // Cell 10 is column 3 of the second week: x is 42.5 + 243 = 285.5, and y lies 20.5 + 35 = 55.5
    // below the top of the weeks.
    return {columnX(cell % Weekdays), m_weeksTop - 20.5f - 35 * (cell / Weekdays)};
}
