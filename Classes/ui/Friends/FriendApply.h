#pragma once

#include "ui/Army/ArmyTable.h"
#include "ui/Friends/FriendMediator.h"
#include "ui/widgets/frames/DialogFrame.h"

namespace proto::getAddMyFriendList
{
class GetAddMyFriendList;
}

// Unused.
// Those who have made the player their friend. Each of them is offered once.
class FriendApply : public DialogFrame
{
public:
    static FriendApply* create();
    static FriendApply* create(std::vector<AddMyFriend> applicants);
    bool init(std::vector<AddMyFriend> applicants);

    void onExit() override;

private:
    void fillRow(ListRow* row, const AddMyFriend& applicant, int index);
    void answer(int index);
    void dismiss(int index);

    ArmyTable* m_table = nullptr;
    RecordList<AddMyFriend>* m_list = nullptr;
};

void parserGetFriendInfo(   // adds; unused
    std::vector<AddMyFriend>& applicants, const proto::getAddMyFriendList::GetAddMyFriendList& message);
