#pragma once

#include "engine/scene/Layer.h"
#include "ui/Login/RoleScreens.h"

// A character of the account, as its card shows it.
struct GetPlayerBaseVOData
{
    int playerBaseId = 0;
    std::string nickName;
    int occupation = 0;
    int sex = 0;
    int level = 0;

    int getModelIndex() const { return RoleScreen::modelIndex(occupation, sex); }
};

// The cards of the account's characters: the player starts with one, deletes one, or asks for a new one.
class RoleSelect : public Layer
{
public:
    static RoleSelect* create(std::vector<GetPlayerBaseVOData> roles = {}, int lastLoginId = 0);
    bool init(std::vector<GetPlayerBaseVOData> roles, int lastLoginId);

    void setListener(IRoleLoginViewListener* listener);       // which hears at once who is selected
    const GetPlayerBaseVOData* getPlayerData(int id) const;   // null when there is none
    const GetPlayerBaseVOData* getSelected() const { return getPlayerData(m_nSelectedId); }

    bool touchBegan(Touch* touch) override;

private:
    void putCardArea(Node* menu, float bottom);
    void initRoleInfo();
    void select(int index);
    void showFigure();

    void startGameCallBack();
    void onStartAnswered(int error);
    void onLoginResult(int error);
    void deleteRoleCallBack();
    void onDeleteCharacter(const CReadNetData& packet);
    void entryCreateRoleViewCallBack();
    void onBackToSeverList();

    std::vector<GetPlayerBaseVOData> m_vecPlayers;
    int m_nSelectedId = 0;
    WeakPtr<IRoleLoginViewListener> m_pListener;
    MenuItem *m_start = nullptr, *m_delete = nullptr, *m_create = nullptr;
    Node* m_pCardNode = nullptr;
    Node* m_pSelectFrame = nullptr;
    Point m_ptCardOrigin;   // the upper left corner of the cards' area
};
