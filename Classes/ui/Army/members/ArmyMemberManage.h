#pragma once

#include "ui/Army/ArmyPage.h"

#include <optional>

// The army's second tab: a button for each window about its members.
class ArmyMemberManage : public ArmyPage
{
public:
    static ArmyMemberManage* create(GameWindow* window, Army* army);
    bool init() override;

    void openUpgrade();   // no button of the tab leads to it; unused

private:
    struct Entry
    {
        int caption;
        std::function<Node*()> make;
        bool enabled = true;
        std::optional<Point> corner = {};   // or in the middle
    };

    using ArmyPage::ArmyPage;

    Node* createGroup(int title, const std::vector<Entry>& entries);
    void openPopup(const Entry& entry);
    Node* createMembersGroup();
    Node* createOfficeGroup();
    Node* createLeadersGroup();
    Node* createOtherGroup();
};
