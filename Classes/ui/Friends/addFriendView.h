#pragma once

#include "ui/widgets/frames/NameDialog.h"

// Asks for the name of a new friend. Whether there is such a player is for the server to say.
class addFriendView : public NameDialog
{
public:
    static addFriendView* create();
    bool init() override;

private:
    void onName(const std::string& name) override;
};
