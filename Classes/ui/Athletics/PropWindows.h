#pragma once

#include "ui/widgets/frames/GameWindow.h"

class RewardSlot;

// The two props that stand in for battle coins, each with a button: a golden horn for all of them, and a
// plain one for each.
class PropWindow : public GameWindow
{
protected:
    // A button is disabled for good if the bag has too few when the window opens.
    bool init(int coinsWanted, int buttonText, Node* footer);
    virtual void onProp(int propId) = 0;
    void recount();

private:
    void addRow(int propId, int needed, const std::string& description, int buttonText);

    std::vector<RewardSlot*> m_slots;
};

// Turns props into coins, or leads to the mall for more.
class AthleticsUseProp : public PropWindow
{
public:
    static AthleticsUseProp* create();
    bool init() override;

private:
    void onProp(int propId) override;
    void onItemGone();
};

// Asks which prop makes up for the coins that a stake of three lacks.
class AthleticsPropChosse : public PropWindow
{
public:
    static AthleticsPropChosse* create(int coinsHeld, Handler<int> chosen);   // which gets the prop's id
    bool init(int coinsHeld, Handler<int> chosen);

private:
    void onProp(int propId) override;

    Handler<int> m_chosen;
};
