/*
 * Extends the invitation list with the online friends as guests and a button that invites
 * everybody. Two settings choose between dungeon and arena: the one given to create for the
 * request to everybody, the one of setType for a single guest. Both start as the dungeon, so a
 * caller for the arena has to set both.
 */
#include "ui/Copy/rooms/RoomCopyInvite.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "engine/base/Stopwatch.h"
#include "net/Requests.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/Friends/Friend.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/texttip.h"

RoomCopyInvite* RoomCopyInvite::create(bool ofDungeon)
{
    return created(new RoomCopyInvite, ofDungeon);
}

bool RoomCopyInvite::init(bool ofDungeon)
{
    if (!InvitationList::init()) return false;
    m_ofDungeon = ofDungeon;
    put(this, textButton(text(RoomText::InviteAll), {this, &RoomCopyInvite::inviteAll}, {25}))
        .anchor(1, 0)
        .at(getContentSize().width / 2 - 20, m_refresh->getPositionY());
    listen(UiNotice::InviteEverybody, &RoomCopyInvite::onAllInvited);
    return true;
}

std::vector<InvitationList::Guest> RoomCopyInvite::getFriends() const
{
    std::vector<Guest> guests;
    for (const PlayerFriend& one : Friend::getInstance()->getGoodFriendVec())
        if (one.isOnline()) guests.push_back({one.friendId, one.name, one.sex, one.occupation, one.level});
    return guests;
}

void RoomCopyInvite::invite(int playerId)
{
    // A kind that is neither of the two sends nothing.
    if (m_kind == Dungeon) tell(MessageId::InviteToRoom, playerId);
    if (m_kind == Arena) tell(MessageId::InviteToArenaRoom, playerId);
}

void RoomCopyInvite::inviteAll()
{
    constexpr int Pause = 29999;   // seconds, not milliseconds: in effect once for each opened window
    const int64_t now = stopwatchSeconds();
    // Empty until the first click, which therefore passes. After a click at second 100, one at
    // 30099 is still refused and one at 30100 goes out.
    if (m_allInvitedAt && now - *m_allInvitedAt <= Pause)
        return ShowTexttip(text(RoomText::InvitedAlready), Green);
    // Noted when asking, not in onAllInvited, so a second click before the answer is refused too.
    m_allInvitedAt = now;
    ask(m_ofDungeon ? MessageId::InviteEverybody : MessageId::InviteEverybodyToArena);
}

void RoomCopyInvite::onAllInvited()
{
    ShowTexttip(text(RoomText::AllInvited), Green);
}
