#pragma once

#include "engine/scene/Layer.h"
#include "ui/Login/RoleScreens.h"

class Sprite;

// The choice of class and sex for a new character. The name dialog follows, and once the server has accepted
// a name this asks for the character. Sex and name are kept in the player's data meanwhile.
class RoleCreate : public Layer
{
public:
    static RoleCreate* create(int occupation, int sex);
    bool init(int occupation, int sex);

    void setListener(IRoleLoginViewListener* listener);   // which hears at once what is chosen

    bool touchBegan(Touch* touch) override;

private:
    void putDescriptions();
    void initHeadIcon(Point corner);
    void showChoice(float frameOffset);
    void showFigure();

    void createRoleCallBack();
    void getNameToCreateCharacter();
    void onCreateAnswered(int error);
    void backCallBack();

    int m_nOccupation = 0;   // 0: none yet
    WeakPtr<IRoleLoginViewListener> m_pListener;
    MenuItem* m_create = nullptr;
    Node* m_pHeadNode = nullptr;
    Sprite* m_pHeadFrame = nullptr;
    Node* m_descriptions = nullptr;   // tagged by class
};
