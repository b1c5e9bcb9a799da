#pragma once

#include "ui/widgets/frames/ScreenFrame.h"

#include <array>

class CReadNetData;
class Countdown;
class MonsterInvadeItem;

// The invasion of monsters, which the leader starts. While its time runs, all members can enter its dungeons.
class MonsterInvadeUI : public ScreenFrame
{
public:
    static MonsterInvadeUI* create(bool mayStart);
    bool init(bool mayStart);

private:
    void addClock(Node* panel);
    void addDescription(Node* panel);
    void askForState();
    void onState(const CReadNetData& packet);
    void setLeftTime(int seconds);
    void showTime(int seconds);
    void onStart();

    bool m_mayStart = false;
    int m_startCost = 5000;
    std::array<MonsterInvadeItem*, 3> m_tiles{};   // by their grade, from 1
    Countdown* m_countdown = nullptr;
    Label *m_time = nullptr, *m_cost = nullptr, *m_description = nullptr;
    UIGButton* m_start = nullptr;
};
