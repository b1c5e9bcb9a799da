/*
 * The chat panel: a row of tabs, one scroll view for the lines, the contact pane and the input
 * bar. It owns none of the lines; the scroll view is handed a stack of the model or the container
 * of the current contact. Changes of tab go through switchChatChannel, which records the tab in
 * the model, lays out the parts and refreshes them. As the model's delegate, the panel is also
 * told when contacts change, and then renews the pane, the lines and the unread count.
 */
#include "ui/Chat/CChatView.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "engine/widgets/ScrollView.h"
#include "ui/Chat/CAddContactView.h"
#include "ui/Chat/CChatController.h"
#include "ui/Chat/ChatInputBar.h"
#include "ui/Chat/ChatTexts.h"
#include "ui/Chat/ContactPane.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr Rect PublicLines{84, 112, CChatModel::PublicView.width, CChatModel::PublicView.height};
constexpr Rect PrivateLines{320, 115, ContactListCell::View.width, ContactListCell::View.height};
constexpr int BeforeTheLinks = -30;   // so that a drag may begin on one
constexpr int InputBarZ = 10;

void attack(int playerId)
{
    if (PlayerActions::isMyself(playerId)) return ShowTexttip(text(ChatText::AttackYourself), Red);
    PlayerActions::attack(playerId);
    ShowTexttip(text(ChatText::AttackSent), Green);
}

void invite(const clickNameData& player)
{
    if (PlayerActions::isMyself(player.id)) return ShowTexttip(text(ChatText::InviteYourself), Red);
    PlayerActions::inviteToArmy(player.name);
}
}

CChatView* CChatView::createView(CChatModel& model)
{
    return created(new CChatView, model);
}

bool CChatView::init(CChatModel& model)
{
    if (!ScreenFrame::init(text(ChatText::Title), {32, Lemon}, {0, 13})) return false;
    Placed(getTitle()).anchor(0, 1).at(34, getContentSize().height - 34);
    m_model = &model;
    model.setDelegate(this);

    m_frame = putBox(this, {});
    m_contacts =
        put(this, ContactPane::create(
                      model.getContacts(), {this, &CChatView::viewUpdateContactInfo},
                      {this, &CChatView::addContactMenuCallBack}));
    m_scrollView = put(this, ScrollView::create()).priority(BeforeTheLinks);
    m_scrollView->setDirection(ScrollView::Vertical);
    m_inputBar = put(this, ChatInputBar::create(model)).z(InputBarZ);
    addTabs();
    // Comes last, because it uses the frame, the pane, the scroll view, the input bar and the tabs
    // made above.
    switchChatChannel(ChatChannel::All);
    return true;
}

void CChatView::close()
{
    CChatController::getInstance()->closeChatView();
}

// Tabs

void CChatView::addTabs()
{
    // The order must be that of ChatChannel, since onTab turns the index straight into a channel
    // and mark takes the channel as an index.
    m_tabs = TabRow::create(
        {text(ChatText::AllTab), text(ChatText::TeamTab), text(ChatText::Army), text(ChatText::Private)},
        {.gap = 15, .size = tabSize(0.75f, 0.75f), .caption = {25, Pale, Umber, 3}});
    put(this, m_tabs).at((getScreenWidth() - 525) / 2, getScreenHeight() - 78).click(this, &CChatView::onTab);

    // The bubble with the unread count hangs at the right end of the row, over the private tab.
    const Rect tabs = m_tabs->boundingBox();
    m_bubble = put(this, Node::create()).at(tabs.right() - 15, tabs.y + tabSize(1).height - 15);
    put(m_bubble, Sprite::createWithFrameName("chatNewMsgbubble.png"));
    m_unread = put(m_bubble, label("", 32, White));
}

void CChatView::onTab(int index)
{
    // While the input bar is raised the tab may not change, so the mark is put back on the one
    // that is open.
    if (m_inputBar->isRaised())
        m_tabs->mark(int(m_model->channelType));
    else if (ChatChannel(index) != m_model->channelType)
        switchChatChannel(ChatChannel(index));
}

void CChatView::changeToPrivateChatView()
{
    switchChatChannel(ChatChannel::Private);
}

void CChatView::switchChatChannel(ChatChannel channel)
{
    const bool isPrivate = channel == ChatChannel::Private;
    m_model->channelType = channel;
    m_tabs->mark(int(channel));
    // Done before the height of the bar is read for the frame below, as the bar may change with
    // its mode.
    m_inputBar->setPrivate(isPrivate);
    const float lines = isPrivate ? PrivateLines.height : PublicLines.height;
    Placed(m_frame)
        .at(isPrivate ? 306 : 44, 45)
        .size(isPrivate ? 600 : 872, m_inputBar->getContentSize().height + lines + 14);
    // Must precede the refresh, which looks at this visibility to decide whether there are
    // contacts to show. The private lines are also set there, because they depend on who is the
    // current contact.
    m_contacts->setVisible(isPrivate);
    if (!isPrivate) showLines(m_model->getContainer(channel), PublicLines);
    refreshContactTableView();
}

void CChatView::showLines(LineStack* lines, const Rect& view)
{
    // Leaves the scroll position alone when the same lines are already shown, so that a refresh
    // caused by a new message does not throw the reader back.
    if (lines == m_scrollView->getContainer()) return;
    m_scrollView->setContainer(lines);
    // There are no lines when no contact is chosen; the view is then hidden and its old place and
    // size do not matter.
    m_scrollView->setVisible(lines != nullptr);
    if (!lines) return;
    m_scrollView->setPosition(view.x, view.y);
    m_scrollView->setViewSize({view.width, view.height});
    m_scrollView->setContentOffset({0, 0});
}

// Contacts

void CChatView::refreshContactTableView()
{
    viewUpdateContactInfo();
    if (m_contacts->isVisible()) m_contacts->scrollToCurrent();
}

void CChatView::viewUpdateContactInfo()
{
    // On the other tabs only the unread count is renewed, and the pane catches up when the private
    // tab is opened.
    if (m_contacts->isVisible())
    {
        m_contacts->refresh();
        // Asked for each time, since the current contact may have changed, and the lines have to
        // follow him.
        const ContactListCell* current = m_model->getContacts().getCurrentChattingCell();
        showLines(current ? current->container.get() : nullptr, PrivateLines);
    }
    changeUnreadLabel();
}

void CChatView::changeUnreadLabel()
{
    const int count = m_model->getContacts().getUnreadMsgCount();
    m_bubble->setVisible(count > 0);
    m_unread->setText(std::to_string(count));
}

void CChatView::addContactMenuCallBack()
{
    if (!m_inputBar->isRaised()) open(CAddContactView::create(*m_model));
}

// Names

void CChatView::clickNamePopUpMenu(const Touch* touch)
{
    constexpr float NamesFrom = 26, NamesTo = 208;
    const float x = toNodeSpace(touch).x - PublicLines.x;
    LineStack* lines = m_model->getContainer(m_model->channelType);
    // x is measured from the left edge of the lines, which lies at 84, so the band of names runs
    // from 110 to 292 in the panel. The private tab has no stack in the model and stops here, as
    // does a touch that is dragging.
    if (!lines || m_scrollView->isDragging() || x <= NamesFrom || x >= NamesTo) return;
    if (nodeContainsTouchLocation(touch, lines)) openNamePopUpMenu(touch, m_clickedName);
}

void CChatView::openNamePopUpMenu(const Touch* touch, const clickNameData& player)
{
    m_clickedName = player;
    using namespace PlayerActions;
    // The callbacks hold copies of the player, because they run after this call has returned.
    // ::attack names the function at the top, which refuses an attack on oneself; without the
    // colons it would clash with PlayerActions::attack.
    showChatOptions(
        this, {toWorldSpace({PublicLines.x + 104, 0}).x, touch->getLocation().y},
        {{ChatIcons::Chat,
          ChatText::Private,
          {this, [=] { CChatController::getInstance()->chatWithSomeBody(player); }}},
         {ChatIcons::Befriend, ChatText::Befriend, {this, [=] { befriend(player.name); }}},
         {ChatIcons::Blacklist, ChatText::Blacklist, {this, [=] { blacklist(player.name); }}},
         {ChatIcons::View, ChatText::View, {this, [=] { viewEquipment(player.name); }}},
         {ChatIcons::Attack, ChatText::Attack, {this, [=] { ::attack(player.id); }}},
         {ChatIcons::Invite, ChatText::Invite, {this, [=] { invite(player); }}}});
}
