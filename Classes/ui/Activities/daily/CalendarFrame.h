#pragma once

#include "common/time/Calendar.h"
#include "engine/scene/Node.h"
#include "ui/Activities/daily/RewardHelper.h"

class Label;
class UIGButton;

// A month with its signed days. Its arrows ask the server for another one, which its owner then shows.
class CalendarFrame : public Node
{
public:
    static CalendarFrame* create(YearMonth month);
    bool init(YearMonth month);

    void displayCalendar(YearMonth month);   // without marks
    void setSignIn(int day) { mark(day, "SignIn/SignInCircle.png", 2); }
    void setFocusDay(int day) { mark(day, "SignIn/TodayFocus.png", 0); }
    void enableArrows(bool left, bool right);

private:
    void addWeekdays(Node* header);
    void addTopBar(float y);
    UIGButton* createArrow(int months);
    void mark(int day, const char* picture, int zOrder);
    Point getCentre(int cell) const;

    DayInMonth m_month{};
    float m_weeksTop = 0;
    Node* m_days = nullptr;
    Label* m_title = nullptr;
    UIGButton *m_left = nullptr, *m_right = nullptr;
};
