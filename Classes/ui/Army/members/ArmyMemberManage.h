#pragma once

#include "ui/Army/ArmyPage.h"

// The army's second tab: a button for each window about its members.
class ArmyMemberManage : public ArmyPage
{
public:
    static ArmyMemberManage* create(GameWindow* window, Army* army);
    bool init() override;

    void openUpgrade();   // no button of the tab leads to it

private:
    struct Entry
    {
        int caption;
        std::function<Node*()> make;
        bool enabled = true;
    };

    using ArmyPage::ArmyPage;

    Node* createGroup(int title, const std::vector<Entry>& entries);
    Node* createMembersGroup();
    Node* createOfficeGroup();
    Node* createLeadersGroup();
    Node* createOtherGroup();
};
