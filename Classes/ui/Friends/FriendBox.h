#pragma once

#include "ui/Army/ArmyRecords.h"
#include "ui/widgets/frames/ScreenFrame.h"

class CReadNetData;

// The window with the player's friends, those nearby, his army and his black list. It shows nothing before
// the server has sent the friends.
class FriendBox : public ScreenFrame
{
public:
    static FriendBox* create();
    bool init() override;

private:
    void getArmyMemberSucceed(const CReadNetData& packet);
    void initView();
    void showPage(int tab);
    Node* createPage(int tab) const;

    GetArmyMember m_army;
    Node* m_page = nullptr;
};
