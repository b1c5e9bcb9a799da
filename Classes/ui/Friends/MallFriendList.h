#pragma once

#include "ui/Friends/Friend.h"
#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/lists/RecordList.h"

#include <optional>

// Lets the player pick one of his friends:
//
//     listen(FriendNotice::Picked, &GiftDialog::getFriend);
//     open(MallFriendList::create());
//
//     void GiftDialog::getFriend(int index)
//     {
//         if (const auto picked = pickedFriend(index)) m_receiver->setText(picked->name);
//     }
class MallFriendList : public GameWindow
{
public:
    static MallFriendList* create();   // null without friends, and the player is told so
    bool init() override;

private:
    void fillRow(ListRow* row, const PlayerFriend& entry);
    void okButtonCallBack();

    RecordList<PlayerFriend>* m_list = nullptr;
};

std::optional<PlayerFriend> pickedFriend(int index);
