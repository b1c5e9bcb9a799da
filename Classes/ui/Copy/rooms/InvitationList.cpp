/*
 * Lists friends or army members in rows with an invite button. The friends come from the subclass
 * whenever they are shown, while the army is requested from the server and kept in m_army. Both
 * end in show, which replaces the records and scrolls back to the top. init shows the friends
 * first, so the window needn't wait for the army's answer.
 */
#include "ui/Copy/rooms/InvitationList.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetArmyMemberProto.pb.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr float Width = 520;
constexpr float TabsX = 150;
constexpr Size Row{Width - 58, 60};
// The places of the captions that addTabs hands to the TabRow.
constexpr int FriendTab = 0, ArmyTab = 1;

bool hasArmy()
{
    return player().armyId != 0;
}
}

bool InvitationList::init()
{
    if (!DialogFrame::init({Width, 555}, text(RoomText::Invite), {35, Amber})) return false;
    // The title begins at 50 and gets 95 of width, so it ends at 145, just before the tabs at 150.
    Placed(fitted(getTitle(), TabsX - 55)).anchor(0, 0.5f).at(50, 503);
    putBox(this, {25, 70, Width - 50, 385});
    putBox(this, {25, 15, Width - 50, 55}, "BottomBoard2.png");
    addTabs();
    m_refresh = put(this, textButton(text(RoomText::Refresh), {this, &InvitationList::refresh}, {25}))
                    .at(Width / 2 + 20, 20);

    const ListLayout layout{.view = {Width - 60, 375}, .row = Row, .bar = false};
    m_list =
        put(this, RecordList<Guest>::create(layout, {this, &InvitationList::fillRow}, &Guest::id)).at(30, 75);
    // Needs m_list, and fits the tab that is open at first, as m_tab starts at 0.
    show(getFriends());

    // Listens before it asks, so that the answer finds its handler.
    listen(UiNotice::ArmyMembers, &InvitationList::onArmy);
    if (hasArmy()) ask(MessageId::ArmyMembers);
    return true;
}

void InvitationList::addTabs()
{
    const TabStyle style{.gap = 0, .size = tabSize(0.7f), .caption = {25, Pale, Pale, 5, 0}};
    TabRow* tabs = put(this, TabRow::create({text(RoomText::Friends), text(RoomText::Army)}, style))
                       .at(TabsX, 476)
                       .click(this, &InvitationList::onTab);
    // Without an army the second tab keeps its place, but looks disabled and takes no taps.
    if (hasArmy()) return;
    tabs->getTab(ArmyTab)->replaceDisable(stretched("commonDisableTab.png", style.size));
    tabs->getTab(ArmyTab)->setEnableTouch(false, true);
}

void InvitationList::onTab(int tab)
{
    // Stores the new tab and compares the old one in one go. A tap on the open tab changes
    // nothing, so the list keeps its place.
    if (std::exchange(m_tab, tab) == tab) return;
    // Shows the members known so far, including those offline, without a request. Only an answer
    // that arrives while this tab is open narrows them to those online.
    if (tab == ArmyTab)
        showArmy(false);
    else
        show(getFriends());
}

void InvitationList::refresh()
{
    if (m_tab == FriendTab)
        refreshFriends();
    else
        ask(MessageId::ArmyMembers);
}

void InvitationList::showFriends()
{
    // With the army's tab open there is nothing to do, since onTab fetches the friends anew on the
    // way back.
    if (m_tab == FriendTab) show(getFriends());
}

void InvitationList::readArmy(GetArmyMember& army, const proto::getArmyMember::GetArmyMember& message) const
{
    parserGetArmyMember(army, message, true);
}

void InvitationList::onArmy(const CReadNetData& packet)
{
    // Starts from an empty record, so that nothing of the former answer stays behind.
    m_army = {};
    readArmy(m_army, packet.parse<proto::getArmyMember::GetArmyMember>());
    // An answer that comes while the friends are shown is only kept, until onTab needs it.
    if (m_tab == ArmyTab) showArmy(true);
}

void InvitationList::showArmy(bool onlineOnly)
{
    std::vector<Guest> guests;
    for (const ArmyMemberData& member : m_army.members)
        if (member.isOnline() || !onlineOnly)
            guests.push_back(
                {member.playerbaseid, member.nickname, member.sex, member.occupation, member.level});
    show(std::move(guests));
}

void InvitationList::show(std::vector<Guest> guests)
{
    m_list->setRecords(std::move(guests));
    m_list->scrollToTop();
}

void InvitationList::fillRow(ListRow* row, const Guest& guest)
{
    const float middle = Row.height / 2;
    row->addFrame("FrameUnselect.png", "FrameSelect.png");
    const float nameX =
        put(row, createSexMark(guest.sex, 25)).anchor(0, 0.5f).at(10, middle)->boundingBox().right() + 10;
    put(row, fitted(label(guest.name, 25), 125)).anchor(0, 0.5f).at(nameX, middle);

    // The id is copied, because the records may be replaced before the tap comes. The list closes
    // first, as invite expects.
    const auto onInvite = [this, id = guest.id] {
        close();
        invite(id);
    };
    const Rect button = put(row, textButton(text(RoomText::Invite), {this, onInvite}, {}, buttonSize(0.6f)))
                            .anchor(1, 0.5f)
                            .at(Row.width - 10, middle)
                            ->boundingBox();
    // Fills the gap between name and button. With nameX 45 and the button at 360 it gets 180 of
    // width from 175 on and so ends at 355, 5 before the button. The name's limit of 125 leaves
    // the same gap of 5 on the other side.
    Line* calling = FittedLine::create(
        button.x - nameX - 135,
        {label(getClassName(guest.occupation), 25), label(formatText(RoomText::Level, guest.level), 25)}, 10);
    put(row, calling).anchor(0, 0.5f).at(nameX + 130, middle);
}
