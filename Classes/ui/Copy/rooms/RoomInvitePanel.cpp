/*
 * Asks the player about an invitation and, if it is accepted, joins the dungeon room or the arena
 * room. create fixes the kind and leaves the message empty; setInvateAddCopyRoom then supplies
 * both the text and the room id, so it has to come before the answer.
 */
#include "ui/Copy/rooms/RoomInvitePanel.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "ui/Athletics/AthleticsPanel.h"
#include "ui/Copy/rooms/RoomCopyInvite.h"
#include "ui/Copy/rooms/RoomCopyPanel.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/Shell/openers/Opener.h"

RoomInvitePanel* RoomInvitePanel::create(int kind)
{
    return created(new RoomInvitePanel, kind);
}

bool RoomInvitePanel::init(int kind)
{
    // Any kind but Dungeon is taken as the arena.
    m_ofDungeon = kind == RoomCopyInvite::Dungeon;
    const int title = m_ofDungeon ? RoomText::DungeonInvitation : RoomText::ArenaInvitation;
    if (!QuestionBox::init(text(title), "", {this, &RoomInvitePanel::accept})) return false;
    m_message = caption(getInnerBox(), "").center(0, 20);
    tutorial().AddUI(this, GuideWindow::RoomInvitation);
    return true;
}

void RoomInvitePanel::setInvateAddCopyRoom(const InvateAddCopyRoom& invitation)
{
    m_roomId = invitation.roomId;
    const std::string where = m_ofDungeon ? text(RoomText::InvitesToDungeon) + invitation.copyName
                                          : text(RoomText::InvitesToArena) + std::to_string(m_roomId);
    m_message->setText(
        text(RoomText::Player) + invitation.nickName + where + text(RoomText::EndOfInvitation));
}

void RoomInvitePanel::accept()
{
    // Comes first because joinRoomCopy does nothing while the rooms or the arena are open.
    closeFeaturePanel();
    if (m_ofDungeon)
        joinRoomCopy(m_roomId);
    else
        joinAthleticsRoom(m_roomId, AthleticsPanel::Single);
}
