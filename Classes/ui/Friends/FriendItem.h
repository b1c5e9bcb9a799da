#pragma once

#include "engine/scene/Node.h"
#include "ui/Friends/Friend.h"
#include "ui/Friends/PlayerSummary.h"
#include "ui/widgets/notices/PendingReply.h"

class UIGButton;

// A player in a row of the friend window, with the buttons that his list offers.
class FriendItem : public Node
{
public:
    static constexpr Size RowSize{616, 75};

    static FriendItem* create(FRIENDFLAG list, const PlayerSummary& player);
    bool init(FRIENDFLAG list, const PlayerSummary& player);

private:
    void addPortrait(float end);
    float addButtons();   // gives the place where the first begins

    void addButtonCallBack(UIGButton* button);
    void chatButtonCallBack(UIGButton*);
    void attackButtonCallBack(UIGButton*);
    void armyInviteButtonCallBack(UIGButton*);
    void delButtonCallBack(UIGButton*);
    void moveBlackButtonCallBack(UIGButton*);
    void requestAdd(FRIENDFLAG toList);

    FRIENDFLAG m_list = FRIENDFLAG_GOOD;
    PlayerSummary m_player;
    PendingReply m_adding;
};
