#pragma once

#include "ui/Army/station/ArmyBuildingWindow.h"
#include "ui/Army/station/ArmySkillTip.h"

class CReadNetData;
class UIGPageView;

// The library, in which a member learns the army's skills for his contribution.
class ArmyLibrary : public ArmyBuildingWindow
{
public:
    static ArmyLibrary* create(Army* army);
    bool init(Army* army);

    int getSkillLv(int skillId) const;   // 0 when it is not learnt
    void updateSkill();

private:
    void onBuilt() override;
    void onSkills(const CReadNetData& packet);
    void renewSkills();   // when he can afford others
    ArmySkillTip::Means getMeans() const { return {getState().level, m_army->getMembership().useContribute}; }
    Node* createBonuses() const;
    Node* createPage(std::size_t first, std::size_t count);
    void addSkill(Node* page, const ArmySkill& skill, int place);
    void askToLearn(const ArmySkill& skill);

    GetPlayerArmySkillList m_learnt;
    ArmySkillTip::Means m_means{};   // as they are shown
    Label* m_level = nullptr;
    Node* m_display = nullptr;
    UIGPageView* m_pages = nullptr;
};
