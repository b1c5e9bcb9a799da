/*
 * Builds a scrolling tab of four titled groups of buttons, each button described by an entry that
 * knows how to make its window. Windows are made only when their button is pressed, so they start
 * from the army data of that moment. The shared Army object is handed to those windows that work
 * on it. Whether a button can be pressed is settled earlier, when the tab is built.
 */
#include "ui/Army/members/ArmyMemberManage.h"

#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyRights.h"
#include "ui/Army/ArmyRules.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Army/joining/ArmyList.h"
#include "ui/Army/members/ArmyApply.h"
#include "ui/Army/members/ArmyAuthority.h"
#include "ui/Army/members/ArmyInvite.h"
#include "ui/Army/members/ArmyMember.h"
#include "ui/Army/members/ArmyQuestions.h"
#include "ui/Army/members/ArmyRename.h"
#include "ui/Army/members/ArmyZhuanRang.h"
#include "ui/Mail/ArmyMailView.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
constexpr int ButtonsInRow = 3;
constexpr float Gap = 30;
}

ArmyMemberManage* ArmyMemberManage::create(GameWindow* window, Army* army)
{
    return created(new ArmyMemberManage(window, army));
}

bool ArmyMemberManage::init()
{
    Column* groups = Column::create(20);
    for (Node* group : {createMembersGroup(), createOfficeGroup(), createLeadersGroup(), createOtherGroup()})
        groups->append(group);
    putScrolling(this, Frame, groups, false);
    return true;
}

Node* ArmyMemberManage::createGroup(int title, const std::vector<Entry>& entries)
{
    // Each group measures the same title here instead of its own, so the buttons of all groups
    // line up in columns.
    const float left = 94 + label(text(ArmyText::OtherGroup))->getContentSize().width;
    // Keeps three buttons and their gaps within the frame. Were it 760 wide and left 174, each
    // button could take (760 - 10 - 174) / 3 - 30 = 162, and a narrower standard size would stay
    // as it is.
    const float widest = (Frame.width - 10 - left) / ButtonsInRow - Gap;
    const Size button{std::min(buttonSize().width, widest), buttonSize().height},
        step{button.width + Gap, button.height + 15};
    // A fourth entry starts a second row. One row gives a height of 100 with the buttons at 50;
    // two give 140 with the first row at 70 + 30 = 100. There is no height for a third, so a group
    // holds six entries at most.
    const bool hasTwoRows = entries.size() > ButtonsInRow;
    const float height = hasTwoRows ? 140 : 100, firstRow = height / 2 + hasTwoRows * 30;
    Node* group = Node::create();
    group->setContentSize({Frame.width, height});
    putBox(group, {0, 0, Frame.width, height});
    put(group, label(text(title), 18, Honey)).anchor(0, 0.5f).at(24, height / 2);
    for (int index = 0; index < std::ssize(entries); ++index)
    {
        const Entry& entry = entries[index];
        // The click keeps its own copy of the entry, as the list passed in is gone once the tab is
        // built. Index 3 lands in column 0 of the second row. A disabled entry keeps its place but
        // takes no touch.
        put(group, armyButton(entry.caption, {this, [this, entry] { openPopup(entry); }}, button))
            .anchor(0, 0.5f)
            .at(left + index % ButtonsInRow * step.width, firstRow - index / ButtonsInRow * step.height)
            ->setEnableTouch(entry.enabled, true);
    }
    return group;
}

void ArmyMemberManage::openPopup(const Entry& entry)
{
    Node* popup = entry.make();
    open(popup);
    // Set after opening, so that it replaces the usual place in the middle.
    if (entry.corner) Placed(popup).anchor(0, 0).at(*entry.corner);
}

Node* ArmyMemberManage::createMembersGroup()
{
    // The army is looked up at the press, and the window receives the same object as this tab, so
    // what it changes there is seen by both.
    auto memberList = [this] { return ArmyMember::create(m_army.get()); };
    return createGroup(
        ArmyText::MembersGroup, {{ArmyText::MemberList, memberList},
                                 {ArmyText::Applicants, ArmyApply::create},
                                 {ArmyText::MutedMembers, ArmyGag::create},
                                 {ArmyText::Invite, ArmyInvite::create}});
}

Node* ArmyMemberManage::createOfficeGroup()
{
    // ArmyAuthority gets the army data as it stands at the press and works on its own copy of it.
    return createGroup(
        ArmyText::OfficeGroup,
        {{ArmyText::Rights, [this] { return ArmyAuthority::create(m_army->getArmyData()); }},
         {ArmyText::MailToAll, [] { return ArmyMailView::createArmyView(ArmyMailView::ToWholeArmy); }},
         {ArmyText::Rename, [] { return ArmyRename::create(false, 0); }}});
}

Node* ArmyMemberManage::createLeadersGroup()
{
    // Read once, while the tab is built, so these two buttons keep their state for as long as the
    // tab exists. Both stay visible to the other members.
    const bool leads = m_army->getMembership().armyPosition == ArmyPost::Leader;
    return createGroup(
        ArmyText::LeadersGroup,
        {{ArmyText::HandOver, [this] { return ArmyZhuanRang::create(m_army.get()); }, leads, Point{184, 115}},
         {ArmyText::Dissolve, DissolutionArmy::create, leads}});
}

Node* ArmyMemberManage::createOtherGroup()
{
    auto otherArmies = [] { return ArmyList::create(); };
    // The name is fetched at the press, so a rename that has reached the army data since then
    // shows in the question.
    auto quit = [this] { return ArmyQuit::create(m_army->getArmyData().name); };
    return createGroup(ArmyText::OtherGroup, {{ArmyText::OtherArmies, otherArmies}, {ArmyText::Quit, quit}});
}

void ArmyMemberManage::openUpgrade()
{
    const ArmyData& army = m_army->getArmyData();
    if (army.level == TopArmyLevel)
        showNotice(text(ArmyText::NoHigherLevel));
    else
        open(ArmyUpgrade::create(army.develop, army.level));
}
