#pragma once

#include "engine/scene/Node.h"

class InputTextField;
class VipViewDelegate;

// Unused.
// Buys the chosen term for another player, whose name has to be given twice.
class VIPOthersRecharge : public Node
{
public:
    static VIPOthersRecharge* create(VipViewDelegate* delegate);
    bool init(VipViewDelegate* delegate);

private:
    InputTextField* addField(int captionId, float y);
    void __onFriendMenu();
    void getFriend(int index);
    void __onSendMenu();
    void onVipOpenErr();

    VipViewDelegate* m_delegate = nullptr;
    InputTextField *m_nameField = nullptr, *m_confirmField = nullptr;
};
