#pragma once

#include "proto/GetArmyMemberProto.fwd.h"
#include "ui/Army/ArmyRecords.h"
#include "ui/widgets/frames/DialogFrame.h"
#include "ui/widgets/lists/RecordList.h"

class CReadNetData;
class TabRow;

// The player's friends and the members of his army, on two tabs, each with a button that invites him.
class InvitationList : public DialogFrame
{
public:
    struct Guest
    {
        int id = 0;
        std::string name;
        int sex = 0, occupation = 0, level = 0;
    };

protected:
    bool init() override;

    virtual std::vector<Guest> getFriends() const = 0;
    virtual void refreshFriends() { showFriends(); }
    virtual void readArmy(GetArmyMember& army, const proto::getArmyMember::GetArmyMember& message) const;
    virtual void invite(int playerId) = 0;   // the list has closed

    void showFriends();   // if theirs is the open tab

    UIGButton* m_refresh = nullptr;

private:
    void addTabs();
    void onTab(int tab);
    void refresh();
    void onArmy(const CReadNetData& packet);
    void showArmy(bool onlineOnly);
    void show(std::vector<Guest> guests);
    void fillRow(ListRow* row, const Guest& guest);

    GetArmyMember m_army;
    int m_tab = 0;
    RecordList<Guest>* m_list = nullptr;
};
