/*
 * Lists the messages that wait for an answer and carries the answers out. The messages belong to
 * the World's tip icon; the rows show copies of them, so showMessages has to follow each change.
 * One answer or acceptAll goes through takeOut, which removes the message and tells the server,
 * and then through accept, which acts by the message's type. accept also reports whether acceptAll
 * has to stop there.
 */
#include "ui/Activities/small/UiTipBox.h"

#include "game/guide/Features.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/requests/MineRequests.h"
#include "ui/Activities/small/SmallWindowTexts.h"
#include "ui/Athletics/AthleticsPanel.h"
#include "ui/Copy/rooms/RoomCopyPanel.h"
#include "ui/Friends/FriendMediator.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr Size RowSize{746, 50};

// The four kinds after FriendRequest take the values that follow it; VipLevel is set to 10, and so
// Challenge is 11.
enum Kind
{
    FriendRequest = PlayerMessageBox::FriendRequest,
    ArmyInvitation,
    RoomInvitation,
    MiningHelp,
    ArenaInvitation,
    VipLevel = 10,
    Challenge,
};
constexpr int MereNotices[] = {1, 2, 8, 9};   // which can't be refused

GetPlayerMessageBoxList& messages()
{
    return World::getInstance()->getUITipIcon()->getGetPlayerMessageBoxList();
}

// The server is told the same of yes and no.
PlayerMessageBox takeOut(GetPlayerMessageBoxList::iterator message)
{
    // Copied before the erase, which would leave a reference into the list dangling.
    const PlayerMessageBox taken = *message;
    messages().erase(message);
    if (messages().empty()) World::getInstance()->getUITipIcon()->closeIcon();
    tell(MessageId::AnswerPlayerMessage, 0, taken.id);
    return taken;
}
}

UiTipBox* UiTipBox::create()
{
    return created(new UiTipBox);
}

bool UiTipBox::init()
{
    if (!DialogFrame::init({800, 482}, text(InboxText::Title))) return false;
    m_list = RecordList<PlayerMessageBox>::create(
        {{RowSize.width, 296}, RowSize}, {this, &UiTipBox::fillRow}, &PlayerMessageBox::id);
    m_list->guardMovedRows(RowList::WholeRow);
    put(addInnerBox(300), m_list).at(2, 2);
    UIGButton* acceptAll = textButton(text(InboxText::AcceptAll), {this, &UiTipBox::acceptAll});
    put(this, acceptAll).anchor(0.5f, 0).at(400, 30);
    // The message's icon may have come up under his finger, and this opens duels.
    put(acceptAll, DoubleTapGuard::createForOpening(DoubleTapGuard::ReadingTime));
    showMessages();
    tutorial().AddUI(this, GuideWindow::MessageList);
    announceEnd();
    return true;
}

void UiTipBox::showMessages()
{
    // Built from back to front, so that the end of the stored list comes out on top.
    m_list->setRecords({messages().rbegin(), messages().rend()});
    put(this, DoubleTapGuard::create());   // others have moved under the finger
}

void UiTipBox::fillRow(ListRow* row, const PlayerMessageBox& message)
{
    float right = RowSize.width;
    // Buttons are set from right to left: each one ends 5 before right, which then becomes its
    // left edge. The first ends at 741. The id is captured by value, so a click doesn't depend on
    // the record the row was filled from.
    auto addAnswer = [&](int caption, bool accepted) {
        const Handler<UIGButton*> click{this, [this, accepted, id = message.id] { answer(id, accepted); }};
        right = put(row, textButton(text(caption), click, {18}, buttonSize(0.7f)))
                    .anchor(1, 0.5f)
                    .at(right - 5, RowSize.height / 2)
                    ->boundingBox()
                    .x;
    };
    row->addFrame();
    addAnswer(Text::Ok, true);
    if (!std::ranges::count(MereNotices, message.messageType)) addAnswer(Text::Cancel, false);
    // The text gets what the buttons leave: it starts at 10 and ends 10 before the leftmost
    // button, hence 20 less than right.
    put(row, paragraph(message.content, right - 20)).anchor(0, 0.5f).at(10, RowSize.height / 2);
}

void UiTipBox::answer(int messageId, bool accepted)
{
    // Looked up by id, since the stored list may have changed after the row was drawn. A message
    // that is gone is not answered again, but the rows are still renewed.
    if (const auto found = std::ranges::find(messages(), messageId, &PlayerMessageBox::id);
        found != messages().end())
    {
        const PlayerMessageBox message = takeOut(found);
        if (accepted) accept(message);
    }
    showMessages();
}

void UiTipBox::acceptAll()
{
    bool isFinal = false;
    std::size_t left = m_list->getRecords().size();   // without those that have come since
    // Goes from the front of the stored list, so the row shown lowest comes first. With three
    // messages of which the second opens a room, two are taken out and the third stays for later.
    for (; left > 0 && !isFinal; --left) isFinal = accept(takeOut(messages().begin()));
    showMessages();
}

bool UiTipBox::accept(const PlayerMessageBox& message)
{
    switch (message.messageType)
    {
    case FriendRequest:
        World::getInstance()->getFriendMediator()->sendAddFriend(message.playerName, 0);
        return false;
    case ArmyInvitation:
        ask(MessageId::AcceptArmyInvitation, message.targetId);
        return false;
    case RoomInvitation:
        // The message has been taken out by now. If the feature is closed, no window opens and
        // acceptAll may go on.
        if (!isFeatureOpen(Feature::RoomDungeons, true)) return false;
        close();
        addRoomCopy(message.targetId);
        return true;
    case MiningHelp:
        NET_MineHlepMineing(message.targetId);
        close();
        return true;
    case ArenaInvitation:
        if (!isFeatureOpen(Feature::Arena, true)) return false;
        close();
        addAthleticsRoom(message.targetId);
        return true;
    case Challenge:
        ask(MessageId::AcceptChallenge, 1, message.targetId);
        return true;
    default:
        // Notices need no action here, but one of VipLevel still ends acceptAll.
        return message.messageType == VipLevel;
    }
}
