#pragma once

#include "ui/Copy/rooms/RoomRecords.h"
#include "ui/widgets/frames/QuestionBox.h"

// Unused.
// Asks whether to follow an invitation into a room.
class RoomInvitePanel : public QuestionBox
{
public:
    static RoomInvitePanel* create(int kind);   // a RoomCopyInvite::Kind
    bool init(int kind);

    void setInvateAddCopyRoom(const InvateAddCopyRoom& invitation);

private:
    void accept();

    bool m_ofDungeon = true;
    int m_roomId = 0;
    Label* m_message = nullptr;
};
