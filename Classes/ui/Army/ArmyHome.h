#pragma once

#include "ui/Army/ArmyDescription.h"
#include "ui/Army/ArmyPage.h"

class ArmyEmblem;
class ArmyExpBar;
class Label;

// The army's first tab: its numbers, its notice and description, and the latest events.
class ArmyHome : public ArmyPage
{
public:
    static ArmyHome* create(GameWindow* window, Army* army);
    bool init() override;

    // No button of the tab leads to these.
    void openWelfare();       // unused
    void openOtherArmies();   // unused

private:
    using ArmyPage::ArmyPage;

    void addNumbers(Node* panel);
    void addProgress(Node* panel);
    Label* addText(Label* title, int editCaption, ArmyDescription::Mode mode);
    void showEvents();
    void refresh();
    void openDonation();

    Node* m_events = nullptr;
    ArmyEmblem* m_emblem = nullptr;
    ArmyExpBar* m_bar = nullptr;
    Label *m_owner = nullptr, *m_rank = nullptr, *m_members = nullptr, *m_contribution = nullptr;
    Label *m_funds = nullptr, *m_fight = nullptr, *m_nextLevel = nullptr;
    Label *m_notice = nullptr, *m_description = nullptr;
};
