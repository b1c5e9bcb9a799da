#pragma once

#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/texts/Line.h"

class NumberLabel;

// The colours of the army's windows, besides the usual ones.
namespace ArmyColor
{
constexpr Color3 Value{255, 210, 0}, Hint{132, 117, 90}, Progress{255, 150, 0};
}

constexpr TextStyle ArmyTitle{28};

UIGButton* armyButton(int caption, Handler<UIGButton*> click, Size size = {});
void showNotice(const std::string& notice);   // in a box with one button
std::string fullTimeText(int seconds);
std::string experienceText(int experience, int needed);   // "120/500(24.00%)"

// The army's level in its frame.
class ArmyEmblem : public Line
{
public:
    static ArmyEmblem* create(int level);
    bool init(int level);
    void setLevel(int level);

private:
    NumberLabel* m_digits = nullptr;
};

// How far the army or a building has come towards its next level, with the numbers above the bar.
class ArmyExpBar : public Node
{
public:
    static ArmyExpBar* create(float length);
    bool init(float length);
    void show(int experience, int needed);

private:
    float m_length = 0;
    Node* m_fill = nullptr;
    Label* m_numbers = nullptr;
};
