#pragma once

#include "ui/Mining/MineRecords.h"
#include "ui/widgets/buttons/UIGButton.h"

// The place of somebody who works in a mine. One that is free may be a button that invites.
class MinePlayerButton : public UIGButton
{
public:
    enum Status
    {
        Empty,
        Helper,
        Owner,
        Invitation
    };

    static MinePlayerButton* create();
    bool init() override;

    void refereshStatus(Status status, const mining::PlayerInfo* player = nullptr);

private:
    Node* m_content = nullptr;
};
