#pragma once

#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/texts/Line.h"

class NumberLabel;

constexpr TextStyle ArmyTitle{28};

UIGButton* armyButton(int caption, Handler<UIGButton*> click, Size size = {});
std::string fullTimeText(int seconds);
std::string experienceText(int experience, int needed);   // "120/500(24.00%)"

// The army's level in its frame.
class ArmyEmblem : public Line
{
public:
    static float leftIn(float width);   // the x at which it stands in the middle of that width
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
    struct Look
    {
        Size frame, fill;   // how far their pictures are stretched
        float shift;        // of the fill from the middle
    };
    static constexpr Look OfArmy{{1.5f, 1.5f}, {1.6f, 1.6f}, 2}, OfBuilding{{0.9f, 1}, {0.9f, 1}, -3};

    static ArmyExpBar* create(const Look& look);
    bool init(const Look& look);
    void show(int experience, int needed);

private:
    Sprite* m_fill = nullptr;
    Label* m_numbers = nullptr;
};
