#pragma once

#include "engine/render/SheetInUse.h"
#include "engine/scene/Layer.h"
#include "ui/Login/RoleScreens.h"

class RoleCreate;
class RoleSelect;

// The player's characters on this game server: shows the selection or the creation, and the figure of what is
// chosen there.
class RoleLogin : public Layer, public IRoleLoginViewListener
{
public:
    static RoleLogin* create();
    bool init() override;

    // What came of the login at the game server: the value of UiNotice::Login, and its packet.
    void translateData(int value, const CReadNetData& packet);

    void onEntryCreateRole() override;
    void onBackToCreateRole() override;
    void onChangetToSelectSever() override;
    void onChangeRole(int modelIndex) override;
    void onDelOneRole() override;

private:
    void onBackToLogin();

    const SheetInUse m_sheet{"roleSelectRes.plist"};
    RoleSelect* m_pRoleSelect = nullptr;
    RoleCreate* m_pRoleCreate = nullptr;
    int m_nOccupation = 1, m_nSex = 0;   // that the server proposes for a new character
    std::vector<Node*> m_pRoleModels;    // by model index
};
