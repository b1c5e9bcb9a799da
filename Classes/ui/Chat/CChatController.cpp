/*
 * Moves the chat between its forms and sends what the player types. One node, the single instance,
 * is taken out of one parent and added to another: lieIn gives it a mini box and banner at home,
 * createChatView replaces them with the panel. The model is kept apart from these views, so
 * messages and contacts survive each move. Typed lines go through sendMsgToSever, which picks the
 * channel from the model's state.
 */
#include "ui/Chat/CChatController.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "engine/base/Log.h"
#include "engine/base/Stopwatch.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Chat/CChatBoardCastView.h"
#include "ui/Chat/CChatRecord.h"
#include "ui/Chat/CChatView.h"
#include "ui/Chat/CChatWidgetView.h"
#include "ui/Chat/ChatTexts.h"
#include "ui/Friends/Friend.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/Mail/CMailBoxMediator.h"
#include "ui/Shell/menus/BottomMenu.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
constexpr int RestingTag = 0, UnderWindowsZ = -1, OverRoomZ = 10;
constexpr float AboveMenu = 105;
constexpr int PauseSeconds = 4;   // between two public lines

void remove(WeakPtr<Node>& view)
{
    // The view may already be gone along with its parent, in which case the weak pointer is null
    // and only needs clearing.
    if (view) view->removeFromParent();
    view = nullptr;
}

int channelOf(ChannelBtn button)
{
    // Indexed by the button's value, so the order must match that of ChannelBtn.
    constexpr int Channels[] = {
        ServerChannel::Nearby, ServerChannel::World, ServerChannel::Team, ServerChannel::Army,
        ServerChannel::Horn};
    return Channels[int(button)];
}
}

CChatController::CChatController()
{
    listen(AppNotice::Pause, &CChatController::savePrivate);
}

CChatController::~CChatController() = default;

CChatController* CChatController::getInstance()
{
    // The holder is allocated and never freed, so the controller isn't destroyed among other
    // statics when the program ends.
    static auto& instance = *new RefPtr<CChatController>(created(new CChatController));
    return instance.get();
}

CChatModel* CChatController::getChatModel()
{
    // After shutdown the next call makes a fresh model, so callers needn't know whether one
    // exists.
    if (!m_model) m_model = std::make_unique<CChatModel>();
    return m_model.get();
}

void CChatController::shutdown()
{
    // The views work on the model and removePanel uses it, so they go first; the save comes next,
    // and only then is the model dropped.
    clearAllView();
    savePrivate();
    m_model = nullptr;
}

void CChatController::savePrivate()
{
    if (!m_model) return;
    m_model->getContacts().saveRemainNewMsg();
    m_model->getContacts().saveContactList();
}

void CChatController::clearAllMsg()
{
    shutdown();
    getChatModel();
    m_hasAskedAboutContacts = false;   // asks anew: the contacts' file has old names, and cuts long ones
}

void CChatController::clearAllView()
{
    remove(m_history);
    closeBoardcastAndWidgetView();
    removePanel();
}

// Returns home when others remove it: with the window that it lies in, or as the scene's open panel, whose
// tag it has while the chat is open.
void CChatController::onExit()
{
    Node::onExit();
    // lieIn and createChatView also take this node out, only to add it again. The check is
    // therefore left to a task for the main thread, where isRunning tells such a move from a real
    // removal. If another scene has taken over, nothing is done.
    runOnMainThread([this] {
        if (!isRunning() && m_scene.node == windowScene()) returnHome();
    });
}

void CChatController::moveTo(Node* scene, bool inBattle)
{
    getChatModel()->isGameMode = inBattle;
    m_scene = {scene, {-getScreenOffsetX(), -getScreenOffsetY()}, UnderWindowsZ};
    // A new scene ends the stay in a window, otherwise returnHome could still prefer the old one.
    m_window = {};
    lieIn(m_scene);
}

void CChatController::moveInto(Node* window, Point box)
{
    // m_scene is left as it is, so that returnHome can fall back on it once the window has closed.
    m_window = {window, box, OverRoomZ};
    lieIn(m_window);
}

void CChatController::returnHome()
{
    // A window that is gone or no longer running is forgotten, and the scene is home again. With
    // neither left, the views are only cleared.
    if (!m_window.node || !m_window.node->isRunning()) m_window = {};
    const Home& home = m_window.node ? m_window : m_scene;
    home.node ? lieIn(home) : clearAllView();
}

void CChatController::lieIn(const Home& home)
{
    // Old views go and the node leaves its parent before it is added to the new one. The caller
    // must make sure that home.node isn't null, as returnHome does.
    clearAllView();
    removeFromParent();   // which ends all that is scheduled on it
    createWidgetView();
    home.node->addChild(this, home.zOrder);
}

// The panel

bool CChatController::createChatView()
{
    // Keeps a second call from building another panel over the first.
    if (m_panel) return false;
    closeBoardcastAndWidgetView();
    removeFromParent();
    if (Node* scene = windowScene()) scene->addChild(this, 0);
    m_panel = CChatView::createView(*getChatModel());
    put(this, m_panel.get());
    setTag(SceneTag::FeaturePanel);
    tutorial().AddUI(this, GuideWindow::Chat);
    return true;
}

void CChatController::openPrivateChatView()
{
    if (createChatView()) m_panel->changeToPrivateChatView();
}

void CChatController::openPrivateViewWithFriend(const PlayerSummary& player)
{
    ContactList& contacts = getChatModel()->getContacts();
    // The contact must be in the list before it is chosen. The result of createChatView doesn't
    // matter here: new or already open, the panel then turns to the private chat.
    contacts.addToContactList({player});
    contacts.moveToTop(player.id);
    contacts.choose(player.id);
    createChatView();
    m_panel->changeToPrivateChatView();
}

void CChatController::closeChatView()
{
    if (m_panel) returnHome();
}

void CChatController::removePanel()
{
    // The tag is reset even without a panel, so that at home the node is not taken for the scene's
    // open panel.
    setTag(RestingTag);
    if (!m_panel) return;
    tutorial().RemoveUIByEnum(GuideWindow::Chat);
    m_panel->removeFromParent();
    m_panel = nullptr;
    // Saved before resetData, so that the contacts are written as the panel left them.
    savePrivate();
    m_model->resetData();
    m_model->isPrivateMsgComing = false;
}

void CChatController::createChatRecord()
{
    ContactList& contacts = getChatModel()->getContacts();
    const ContactListCell* contact = contacts.getCurrentChattingCell();
    if (!contact || m_history) return;
    // New messages that remain are written before the history view is made, and the save is
    // skipped when there is no chosen contact or a history is already open.
    contacts.saveRemainNewMsg();
    m_history = CChatRecord::createMsgReocrd(contact->id);
    put(this, m_history.get()).z(1);
}

void CChatController::chatWithSomeBody(const clickNameData& player)
{
    if (PlayerActions::isMyself(player.id))
        return ShowMsgBox(text(ChatText::ChatWithYourself), text(Text::Attention), MsgBox::Ok);
    ContactList& contacts = getChatModel()->getContacts();
    // Someone who isn't a contact yet is asked for first, and the panel isn't switched here; a
    // known one is chosen at once.
    if (!contacts.find(player.id)) return m_model->askForContact(player.name, CChatModel::Awaited::Chat);
    contacts.choose(player.id);
    if (m_panel) m_panel->changeToPrivateChatView();
}

// Sending

bool CChatController::sendMsgToSever(const std::string& typed)
{
    CChatModel* model = getChatModel();
    // Tested before the channel, so such a line goes out from any channel, unparsed and without
    // the pause between public lines.
    if (typed.starts_with("gm -"))
        tellQuietly(MessageId::Chat, ServerChannel::GameMaster, typed);
    else if (model->channelType == ChatChannel::Private)
        return sendPrivate(model->parseSendStr(typed));
    else
        return sendPublic(model->parseSendStr(typed));
    return true;
}

bool CChatController::sendPublic(const std::string& line)
{
    const int64_t now = stopwatchSeconds();
    // A line sent at second 10 blocks others through second 14; one at 15 goes. A refused line
    // doesn't renew the wait, and the first line has no earlier time to be measured against.
    if (m_lastPublicSecond && now - *m_lastPublicSecond <= PauseSeconds)
    {
        ShowTexttip(text(ChatText::TooFast), Chalk);
        return false;
    }
    m_lastPublicSecond = now;
    tellQuietly(MessageId::Chat, channelOf(m_model->channelBtnType), line);
    return true;
}

bool CChatController::sendPrivate(const std::string& line)
{
    const ContactListCell* contact = m_model->getContacts().getCurrentChattingCell();
    if (contact)
        tellQuietly(MessageId::Chat, ServerChannel::Private, contact->name, line);
    else
        ShowMsgBox(text(ChatText::NoContact), "", MsgBox::Ok);
    // True when there is a contact, so without one the caller learns that nothing was sent.
    return contact;
}

// The mini box and the banner

void CChatController::createWidgetView()
{
    CChatModel& model = *getChatModel();
    m_banner = CChatBoardCastView::create(model);
    m_widget = CChatWidgetView::create(model);
    put(this, m_banner.get());
    put(this, m_widget.get());
    // The list is loaded before askAboutContacts reads it.
    model.getContacts().loadContactList();
    askAboutContacts();
}

void CChatController::askAboutContacts()
{
    const std::deque<ContactListCell>& contacts = m_model->getContacts().getContactDeque();
    // An empty list returns before the flag is set, so a later call can still ask. Once asked,
    // moves between homes don't repeat the request until clearAllMsg resets the flag.
    if (contacts.empty() || m_hasAskedAboutContacts) return;
    m_hasAskedAboutContacts = true;
    std::string ids;
    for (const ContactListCell& contact : contacts) ids += formatText("%d,", contact.id);
    // Drops the last comma: contacts 5 and 8 give "5,8," and then "5,8". The list isn't empty
    // here, so there is a character to drop.
    ids.pop_back();
    logLine("----------->%s", ids.c_str());
    tell(MessageId::ContactInfos, ids);
}

void CChatController::closeBoardcastAndWidgetView()
{
    remove(m_widget);
    remove(m_banner);
}

Point CChatController::getBoxPlace() const
{
    const int menu = tutorial().GetSettingButtonState();   // a room has a menu of its own
    const bool isUnfolded = menu == BottomMenu::Unfolding || menu == BottomMenu::Unfolded;
    // The window comes before the scene, as in returnHome. An unfolded menu lifts the box: a place
    // at y 0 becomes 105.
    const Home& home = m_window.node ? m_window : m_scene;
    return home.box + Point{0, isUnfolded ? AboveMenu : 0};
}

void forgetChatMailAndFriends()
{
    CChatController::getInstance()->clearAllMsg();
    Friend::getInstance()->clearFriendList();
    CMailBoxMediator* mail = World::getInstance()->getMailBoxMediator();
    // There may be no mailbox; chat and friends are cleared by then in either case.
    if (!mail) return;
    mail->setIsNewMail(false);
    mail->clearAllMail();
}
