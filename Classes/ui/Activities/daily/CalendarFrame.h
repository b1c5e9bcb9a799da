#pragma once

#include "common/time/Calendar.h"
#include "engine/scene/Node.h"
#include "ui/Activities/daily/RewardHelper.h"

class Label;
class UIGButton;

// A month with its signed days, which its owner marks. The arrows ask the server for another one, between the
// first and the last month; its owner shows it when it has come.
class CalendarFrame : public Node
{
public:
    static CalendarFrame* create(YearMonth first, YearMonth last);
    bool init(YearMonth first, YearMonth last);

    void displayCalendar(YearMonth month);   // without marks
    void setSignIn(int day) { mark(day, "SignIn/SignInCircle.png", 2); }
    void setFocusDay(int day) { mark(day, "SignIn/TodayFocus.png", 0); }

private:
    void addWeekdays(Node* header);
    void addTopBar(float y);
    UIGButton* createArrow(int months);
    void turn(int months);
    void mark(int day, const char* picture, int zOrder);
    Point getCentre(int cell) const;

    YearMonth m_first, m_last;
    DayInMonth m_month{};
    float m_weeksTop = 0;
    Node* m_days = nullptr;
    Label* m_title = nullptr;
    UIGButton *m_left = nullptr, *m_right = nullptr;
};
