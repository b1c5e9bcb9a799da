#pragma once

#include "ui/Army/station/ArmyBuildingWindow.h"

class ArmyEmblem;
class Line;

// The hall, whose level decides the welfare that a member takes here each day.
class ArmyHall : public ArmyBuildingWindow
{
public:
    static ArmyHall* create(Army* army);
    bool init(Army* army);

private:
    void onBuilt() override { refresh(); }
    void refresh();
    void addWelfare(int silver);
    void addNextLevel(int silver);
    int getWelfare(int hallLevel) const;
    void receive();

    ArmyEmblem* m_emblem = nullptr;
    Label* m_level = nullptr;
    Line* m_progress = nullptr;
    Node* m_welfare = nullptr;
};
