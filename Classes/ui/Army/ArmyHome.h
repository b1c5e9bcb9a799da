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

    void showNumbers();
    void addProgress(Node* panel);
    Label* addText(Label* title, int editCaption, ArmyDescription::Mode mode);
    void showEvents();
    void refresh();
    void openDonation();

    Node *m_numbers = nullptr, *m_events = nullptr;
    ArmyEmblem* m_emblem = nullptr;
    ArmyExpBar* m_bar = nullptr;
    Label *m_nextLevel = nullptr, *m_notice = nullptr, *m_description = nullptr;
};
