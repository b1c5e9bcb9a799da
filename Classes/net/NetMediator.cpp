/*
 * Carries a session with the game server from login to loss. onGetCharacter keeps the login data
 * and connects; once connected, the mediator asks for the key table, whose arrival leads to
 * __onNetStart and the login request. Requests go through sendQuietly to handOver, and packets
 * come back through onRecved, which ends waits and then routes the reply or shows its error. A
 * loss destroys the client in onError and backToLogin makes the next one, so m_client may be null
 * in between. The handled packet is shared, so whatever must outlast its handling is copied.
 */
#include "net/NetMediator.h"

#include "common/Notices.h"
#include "common/text/ToInt.h"
#include "engine/base/Log.h"
#include "engine/java/Device.h"
#include "engine/scene/Director.h"
#include "engine/scene/Scheduler.h"
#include "game/world/World.h"
#include "net/ErrorNotices.h"
#include "net/ErrorTexts.h"
#include "net/MessageIds.h"
#include "net/NetClient.h"
#include "net/ReplyRoutes.h"
#include "net/Requests.h"
#include "net/Timer.h"
#include "net/common/EncoderStandard.h"
#include "net/common/NetHelper.h"
#include "net/common/PackingData.h"
#include "net/common/ReadNetData.h"
#include "ui/CommonProgressCue/LoadingProgress.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/PendingReply.h"

#include <map>
#include <sstream>

namespace
{
constexpr int ConnectionWait = 1000000;                   // no message has this id
constexpr int LostConnectionBox = 148;                    // its tag
constexpr int SendTimeout = 105, ReceiveTimeout = -101;   // codes of a lost connection
constexpr int MaxBacklog = 50;                            // packets; above it movements wait

CReadNetData packet;   // the one that is handled: one for all, which keeps its buffer

using Walker = std::pair<int, char>;        // his id and kind
std::map<Walker, CReadNetData> lateWalks;   // the last one of each in a long backlog
}

NetMediator* NetMediator::getInstance()
{
    // A reference to an object that is never deleted: no destructor runs at exit, when other
    // statics may be gone already.
    static auto& instance = *new NetMediator;
    return &instance;
}

NetMediator::NetMediator()
{
    newClient();
    Scheduler::get().scheduleUpdate(this);
    listen(AppNotice::Resume, &NetMediator::onAppResume);
}

void NetMediator::update(float seconds)
{
    if (m_client) m_client->update(seconds);
    // m_client is tested again because its update may have ended in onError, which destroys it.
    // Kept walks stay until fewer than 50 packets wait, or until there is no client.
    if (lateWalks.empty() || (m_client && m_client->getRecvCachePackCount() >= MaxBacklog)) return;
    // The exchange empties the map before the first walk is routed, so a handler that leads to new
    // entries can't disturb the loop. The walks come out ordered by id and kind, not by arrival.
    for (auto& [walker, walk] : std::exchange(lateWalks, {})) routeReply(walk);
}

// Requests

void NetMediator::sendPack(
    unsigned short id, CEncoderStandard* body, bool showWait, int waitSeconds, bool scramble)
{
    request(id, body ? body->getAsString() : "", showWait, waitSeconds, scramble, false);
}

void NetMediator::sendProtoPack(
    unsigned short id, const std::string& body, bool showWait, int waitSeconds, bool scramble)
{
    request(id, body, showWait, waitSeconds, scramble, true);
}

void NetMediator::request(
    unsigned short id, const std::string& body, bool showWait, int waitSeconds, bool scramble, bool protobuf)
{
    const unsigned size = sendQuietly(id, body, scramble, protobuf);
    m_sentBytes += size;
    // A size of 0 means that nothing was queued; a wait for its reply could then end only by
    // running out of time.
    if (size && showWait) LoadingManager::Instance()->Enter(nullptr, id, waitSeconds);
}

void NetMediator::sendData(const char* frame, unsigned length)
{
    if (handOver(frame, length)) m_sentBytes += length;
}

unsigned NetMediator::sendQuietly(unsigned short id, const std::string& body, bool scramble, bool protobuf)
{
    CPackingData frame;
    if (m_client) frame.MakeAllOnce(id, body, scramble, protobuf);
    if (handOver(frame.data(), frame.getDataSize())) return frame.getDataSize();
    PendingReply::onUnsent(id);
    return 0;
}

// The one place where frames leave: the server counts only what arrives, so a refused one gives its key back.
bool NetMediator::handOver(const char* frame, unsigned length)
{
    if (m_client && m_client->sendData(frame, length)) return true;
    NetHelper::getInstance()->putBackKey(frame, length);
    return false;
}

// Connection and login

void NetMediator::newClient()
{
    // What the server says of people and monsters on a new map waits until they have been made.
    auto isReady = [] { return !LoadingProgress::isMakingPeople(); };
    if (!m_client) m_client = std::make_unique<NetClient>(this, isReady);
}

void NetMediator::deleteClient()
{
    m_client.reset();
}

void NetMediator::closeClient()
{
    if (m_client) m_client->Close();
}

void NetMediator::onGetCharacter(const Msg_Request_Login& login)
{
    // Kept even when the connection stands already, since __onNetStart reads the login data from
    // here, long after this call has returned.
    m_login = login;
    if (!m_client || m_client->isRuning()) return;
    // The three callbacks for a failed socket, a failed connection and a success each end this
    // wait by the same id.
    LoadingManager::Instance()->Enter(nullptr, ConnectionWait, -1);
    Timer::getInstance()->resetServerTime();
    // A refusal in an earlier session must not explain the loss of this one.
    m_logoutExpected = false;
    if (m_client->connectServer(m_login.address.c_str(), m_login.port) != 0)
        onSocketCreateFaild(m_client.get());
}

void NetMediator::onSocketCreateFaild(NetClient*)
{
    LoadingManager::Instance()->OnMsg(ConnectionWait, 0);
    ShowMsgBox(text(ErrorText::NoSocket), text(Text::Attention), MsgBox::Ok);
}

void NetMediator::onConnectFaild(NetClient*)
{
    LoadingManager::Instance()->OnMsg(ConnectionWait, 0);
    notify(UiNotice::Login, -2, nullptr);
}

void NetMediator::onConnectSuccess(NetClient* client)
{
    LoadingManager::Instance()->OnMsg(ConnectionWait, 0);
    // Holds back sending for a second, so the key request below waits in the queue first.
    client->startup();
    NET_RequestKeyArray();
}

void NetMediator::__onNetStart()
{
    constexpr int Mode = 1;
    tellQuietly(
        MessageId::Login, m_login.userName, m_login.account, m_login.loginTime, m_login.loginKey, Mode,
        m_login.accountKind, m_login.platformCode, m_login.areaId, std::string(getDeviceModel()),
        std::string(getVersionName()));
    // Entered by hand, because the quiet way of sending starts no wait. The Login reply ends it in
    // onRecved, otherwise it lasts 12 seconds.
    LoadingManager::Instance()->Enter(nullptr, MessageId::Login, 12);
}

void NetMediator::expectLogout()
{
    m_logoutExpected = true;
}

void NetMediator::onError(NetClient*, int code)
{
    deleteClient();   // first, so that a wait that ends now can't ask the server again
    PendingReply::onLoss();
    LoadingManager::Instance()->onLoss();

    int reason = ErrorText::ConnectionLost;
    // The two timeouts come before the expected logout: a connection that times out after a
    // refusal is still reported as timed out.
    if (code == SendTimeout)
        reason = ErrorText::SendTimedOut;
    else if (code == ReceiveTimeout)
        reason = ErrorText::ReceiveTimedOut;
    else if (m_logoutExpected)
        reason = ErrorText::LoggedOut;
    // The game goes on below the box: whatever still opens must not hide it or take its touches.
    ShowMsgBoxWithTagAndScene(
        text(reason), text(Text::Attention), MsgBox::Ok, nullptr, LostConnectionBox,
        {.ok = {this, &NetMediator::backToLogin},
         .touchPriority = MsgBox::TouchPriority - 1,
         .zOrder = MsgBox::ZOrder + 1});
}

void NetMediator::backToLogin()
{
    // The client has to exist before the login shows, because onGetCharacter does nothing without
    // one.
    newClient();
    World::getInstance()->returnToLogin();
}

void NetMediator::onReturnLogin()
{
    // newClient keeps a client that exists, so without this the old connection would live on.
    deleteClient();
    backToLogin();
}

void NetMediator::onExitGame()
{
    Director::get().end();
}

void NetMediator::onAppResume()
{
    if (!m_client) logLine("WARNING::::::::::::::m_client is NULL");
}

// What comes from the server

void NetMediator::onRecved(NetClient* client, NetData* data)
{
    packet.readData(data->getData(), data->getCreateTime());
    if (!packet.isReadSuccess())
    {
        logLine("readNetData failed");
        return;
    }
    m_receivedBytes += data->length();
    const int id = packet.getHead(), error = packet.getErrCode();
    logLine("recv head %d errcode %d len %d", id, error, data->length());

    // The packet still takes the steps below. The reply table has no row above Last, so without an
    // error it brings about nothing more than this box.
    if (id > MessageId::Last)
        ShowMsgBox(
            text(ErrorText::ConnectionLost), text(Text::Attention), MsgBox::Ok,
            {.ok = {this, &NetMediator::onReturnLogin}});
    if (id == MessageId::Walk && !error)
    {
        Walker walker;
        packet.read(walker.first, walker.second);
        // A newer walk replaces the kept one of the same walker, whether it is kept in turn or
        // routed now. Otherwise update would later send the walker back to an older place.
        lateWalks.erase(walker);
        // The count leaves this packet out: at MaxBacklog there is one more.
        if (client->getRecvCachePackCount() >= MaxBacklog) return void(lateWalks.emplace(walker, packet));
    }

    PendingReply::onReply(id, error);
    if (error)
        showError(packet);
    else
        routeReply(packet);
    // Comes after the reactions, so they run while the wait for this message still stands.
    LoadingManager::Instance()->OnMsg(id, error);
}

// The server chooses title, text and buttons: "label,action;label,action".
void NetMediator::parseSeverTips(const CReadNetData& packet)
{
    std::string title, content, list = text(Text::Ok);   // which may be left out
    packet.read(title, content, list);

    struct Button
    {
        std::string label;
        int action = 0;
        Handler<Object*> handler;
    };
    std::vector<Button> buttons;
    // The added semicolon makes even an empty list yield one entry, so there is at least one
    // button. "Back,2;Quit,3" gives two: one that returns to the login and one that ends the game.
    std::istringstream entries(list + ';');
    for (std::string entry; std::getline(entries, entry, ';');)
    {
        // Without a comma, find gives npos: the whole entry becomes the label and the action stays
        // 0, a button without a handler.
        const auto comma = entry.find(',');
        Button& button = buttons.emplace_back();
        button.label = entry.substr(0, comma);
        if (comma != std::string::npos) button.action = ToInt(entry.substr(comma + 1));
        if (button.action == 2) button.handler = {this, &NetMediator::onReturnLogin};
        if (button.action == 3) button.handler = {this, &NetMediator::onExitGame};
    }
    // Counted before the resize, which pads a single button to two so that both can be read below,
    // and drops a third.
    const bool two = buttons.size() > 1;
    buttons.resize(2);
    ShowMsgBox(
        content, title, two ? MsgBox::OkCancel : MsgBox::Ok,
        {.ok = buttons[0].handler,
         .cancel = buttons[1].handler,
         .okText = buttons[0].label,
         .cancelText = buttons[1].label,
         .switchButtons = buttons[1].action == 1});
}

void NetMediator::startBuyEneryCountDown(const CReadNetData& packet)
{
    int seconds = 0;
    packet.read(seconds);
    // A new count replaces the running one, and one of zero or less just stops it.
    stopBuyEneryCountDown();
    if (seconds > 0) Scheduler::get().scheduleOnce({this, &NetMediator::buyEneryCountDown}, seconds);
}

void NetMediator::stopBuyEneryCountDown()
{
    Scheduler::get().cancel(this, MethodKey(&NetMediator::buyEneryCountDown));
}
