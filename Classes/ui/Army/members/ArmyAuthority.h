#pragma once

#include "ui/Army/ArmyData.h"
#include "ui/Army/ArmyRights.h"
#include "ui/widgets/frames/DialogFrame.h"

// The rights of each post. Everybody may look at them, and the leader sets them.
class ArmyAuthority : public DialogFrame
{
public:
    static ArmyAuthority* create(const ArmyData& army);
    bool init(const ArmyData& army);

private:
    bool leads() const { return m_army.playerBaseArmy.armyPosition == ArmyPost::Leader; }
    Node* createPosts();
    Rect putRight(Node* lines, Point place, int post, ArmyRight right);   // gives the room of its name
    Node* createToggle(Node* line, Node* tick, int post, ArmyRight right);
    void save();
    void onSaved();

    ArmyData m_army;   // a copy, with the ticks that are not saved yet
};
