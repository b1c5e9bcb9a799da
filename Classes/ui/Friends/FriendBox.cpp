/*
 * Opens the friend window, asks the server for the data and builds the tabs when the friend list
 * arrives. The army's members come in a reply of their own, before or after that; they are kept in
 * m_army, from which the army page is made. One page is shown at a time, and m_page points to it;
 * while it is null, the tabs have not been built.
 */
#include "ui/Friends/FriendBox.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetArmyMemberProto.pb.h"
#include "ui/Friends/FriendPages.h"
#include "ui/Friends/FriendTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/PendingReply.h"

namespace
{
// The numbers are places in the tab row, so they follow the captions in initView. They differ from
// FRIENDFLAG, where the black list is 1 and not 3.
enum Tab
{
    FriendsTab,
    NearbyTab,
    ArmyTab,
    BlackListTab
};

constexpr Size TabSize{159, 45};

bool hasArmy()
{
    return player().armyId != 0;
}
}

FriendBox* FriendBox::create()
{
    return created(new FriendBox);
}

bool FriendBox::init()
{
    if (!GameWindow::init(getScreenSize())) return false;
    announceEnd();
    tutorial().AddUI(this, GuideWindow::Friends);
    listen(UiNotice::ArmyMembers, &FriendBox::getArmyMemberSucceed);
    listen(UiNotice::FriendList, &FriendBox::initView);

    if (hasArmy()) tell(MessageId::ArmyMembers);
    tell(MessageId::FriendList);
    closeUnlessAnswered(this, MessageId::FriendList);
    return true;
}

void FriendBox::getArmyMemberSucceed(const CReadNetData& packet)
{
    // Starts from an empty record, so that nothing of an earlier reply remains.
    m_army = {};
    parserGetArmyMember(m_army, packet.parse<proto::getArmyMember::GetArmyMember>(), true);
    // The cast also gives null when there is no page yet. The army page holds a copy of the
    // members, so an open one has to be made again.
    if (dynamic_cast<FriendArmy*>(m_page)) showPage(ArmyTab);
}

void FriendBox::initView()
{
    // The notice also comes for later replies; once a page is there, they must not build a second
    // row of tabs.
    if (m_page || !ScreenFrame::init(text(FriendText::Title))) return;
    TabRow* tabs = TabRow::create(
        {text(FriendText::Friends), text(FriendText::Nearby), text(FriendText::Army),
         text(FriendText::BlackList)},
        {.gap = 0, .size = TabSize, .caption = {.drop = 7}, .sound = Sound::ItemSelected, .again = false});
    put(this, tabs).at(130, 561).click(this, &FriendBox::showPage);
    leaveRoomFor(tabs);   // the window has entered the scene without them
    if (!hasArmy())
    {
        tabs->getTab(ArmyTab)->replaceDisable(stretched("commonDisableTab.png", TabSize));
        tabs->getTab(ArmyTab)->setEnableTouch(false, true);
    }
    showPage(FriendsTab);
}

void FriendBox::showPage(int tab)
{
    if (tab == ArmyTab && !hasArmy()) return;
    // The old page goes first: NearbyPlayerList::onExit empties the map that the init of a new one
    // fills, so in the reverse order a nearby page replaced by another would lose its players.
    if (m_page) m_page->removeFromParent();
    m_page = put(this, createPage(tab));
}

Node* FriendBox::createPage(int tab) const
{
    switch (tab)
    {
    case NearbyTab:
        return NearbyPlayerList::create();
    case ArmyTab:
        return FriendArmy::create(m_army);
    case BlackListTab:
        return FriendBlackList::create();
    default:
        return FriendList::create();
    }
}
