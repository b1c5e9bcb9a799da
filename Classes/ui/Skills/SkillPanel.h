#pragma once

#include "common/Notices.h"
#include "ui/Skills/SkillProtos.h"
#include "ui/widgets/frames/GameWindow.h"

#include <map>

namespace SkillNotice
{
constexpr UiNotice::Id SkillsChanged{234};
constexpr UiNotice::Id PointsChanged{235};   // unused
}

// The window in which skills are learnt. It keeps the player's skills, and shows its view once it knows them.
class SkillPanel : public GameWindow
{
public:
    static SkillPanel* create();
    bool init() override;

    const std::map<int, SkillProtos>& getSkillProtosMap() const { return m_mapSkillProtos; }   // by skill id
    void exitButtonCallBack();

private:
    void sendGetSkillProtos();
    void replaceSkills(const std::vector<SkillProtos>& skills);

    void getNetSkillProtos(const CReadNetData& packet);
    void getNetSkillUpgrade(const CReadNetData& packet);
    void getNetSkillWash(const CReadNetData& packet);
    void updateSp() { notify(SkillNotice::PointsChanged); }

    std::map<int, SkillProtos> m_mapSkillProtos;
    Node* m_pSkillView = nullptr;
};
