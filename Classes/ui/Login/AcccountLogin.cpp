/*
 * Leads the player through the login step by step, where the answer to one step starts the next:
 * the platform gives a token, the account centre answers it with server lists, and the chosen
 * server's answer leads on to the game server. Both requests to the account centre run through one
 * LoginHttpClient child and meet again in onRequestCompleted, which tells them apart by type. The
 * middle button changes its handler on the way, from the platform's login to entering the game.
 * What the steps share lies in the world's login record and server lists, which must be filled
 * before the next step reads them.
 */
#include "ui/Login/AcccountLogin.h"

#include "common/Notices.h"
#include "common/nodes/Screen.h"
#include "common/platform/GamePlatform.h"
#include "engine/java/Device.h"
#include "engine/scene/Director.h"
#include "engine/scene/NineSlice.h"
#include "engine/widgets/Menu.h"
#include "game/world/Music.h"
#include "game/world/World.h"
#include "ui/Login/GameLogin.h"
#include "ui/Login/LoginTexts.h"
#include "ui/Login/SelectServer.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIMenuItem.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// Names the wait that onEnterGamePlatform opens and platformLogin closes. It must differ from the
// ids of LoginHttpClient, which are 10000 and 10001.
constexpr int PlatformWait = -1;

// Weak, so that a platform callback that comes after the screen has gone finds null and not a
// dangling pointer.
WeakPtr<AcccountLogin> latest;

void showPlatformLogin()
{
    // The callbacks capture nothing and look the screen up when they run, so a token goes to
    // whichever login screen is then the latest.
    GamePlatform::ShowGamePlatformLogin(
        [](const char* token) {
            if (latest) latest->platformLogin(token);
            return true;
        },
        [](void*) {
            World::getInstance()->logoutGame();
            return true;
        });
}

UIMenuItem* createButton()
{
    return UIMenuItem::create(
        Sprite::create("ButtonNormal.png"), Sprite::create("ButtonSelect.png"),
        Sprite::create("ButtonDisable.png"));
}
}

AcccountLogin* AcccountLogin::create()
{
    return created(new AcccountLogin);
}

AcccountLogin* AcccountLogin::getInstance()
{
    return latest.get();
}

bool AcccountLogin::init()
{
    if (!Layer::init()) return false;
    const auto [width, height] = getContentSize();
    m_layer = put(this, Node::create()).size(width, height);
    putPicture(m_layer, "bgLogo.jpg");
    Node* bar = put(m_layer, orRoom(NineSlice::createWithFrameName("topbar.png"), {width, 76}))
                    .anchor(0, 1)
                    .at(0, height);
    put(m_layer, NineSlice::createWithFrameName("topbar.png")).size(width, 42).anchor(0, 0);
    const Node* logo = put(m_layer, orRoom(Sprite::createWithFrameName("logo.png"), {560, 210}))
                           .anchor(0.5f, 1)
                           .at(width / 2, height - 4);
    Node* frame =
        put(m_layer, orRoom(Sprite::createWithFrameName("bigFrame.png"), {520, 240})).anchor(0.5f, 1);
    const float barHeight = bar->getContentSize().height;
    // Only the width is stretched to the screen; the height is the one read before.
    bar->setContentSize({width, barHeight});
    m_userLabel = put(m_layer, label("", 29, {48, 255, 0})).anchor(0, 0.5f).at(18, height - barHeight / 2);
    // The frame hangs by its top edge from the logo and overlaps it by 5. Its bottom is read only
    // after this, because the server's name and the button are placed from there.
    frame->setPosition(width / 2, logo->boundingBox().y + 5);
    const float frameBottom = frame->boundingBox().y, frameHeight = frame->getContentSize().height;
    m_serverLabel = put(m_layer, label("", 25, Cream)).at(width / 2, frameBottom + frameHeight / 2 + 10);

    Menu* menu = put(m_layer, Menu::create()).at(0, 0);
    // Anchored at its left edge, so a button 198 wide stands in the middle: on a screen 960 wide
    // it starts at 381.
    m_enter = put(menu, createButton()).anchor(0, 0).at((width - 198) / 2, frameBottom + 30);
    m_enter->setClick({this, &AcccountLogin::onEnterGamePlatform});
    m_enterLabel = caption(m_enter, text(LoginText::LogIn));
    // Hidden until userLogin, since there are no server lists to choose from before.
    m_servers = put(menu, createButton()).anchor(1, 1).at(width - 20, height - 10).visible(false);
    m_servers->setClick({this, &AcccountLogin::onSeverList});
    caption(m_servers, text(LoginText::Servers));

    m_httpClient = put(this, LoginHttpClient::create(this));
    // connectToGameServer passes this on as the accountKind.
    World::getInstance()->getLoginRequestData().loginType = 0;
    listen(UiNotice::Login, &AcccountLogin::onGetCharacterInfo);
    // Set before the platform is asked, because its answer finds the screen only through this
    // pointer.
    latest = this;
    showPlatformLogin();
    return true;
}

// The platform

void AcccountLogin::onEnterGamePlatform()
{
    LoadingManager::Instance()->Enter(nullptr, PlatformWait, 5);
    showPlatformLogin();
}

void AcccountLogin::platformLogin(const char* token)
{
    if (!token) return;
    LoadingManager::Instance()->OnMsg(PlatformWait, 0);
    const std::string received = token;
    // An empty token is never taken for a repeat, so it gets through to the message about the
    // missing token each time.
    if (!received.empty() && received == m_token) return;   // of an impatient second tap
    m_token = received;
    // Deferred, so that neither the request nor the message box is made inside the platform's
    // callback.
    Scheduler::get().scheduleOnce({this, &AcccountLogin::schecduleSendHttpRequest}, 0);
}

void AcccountLogin::schecduleSendHttpRequest()
{
    if (m_token.empty())
    {
        ShowMsgBox(
            text(LoginText::LoginWithoutToken), text(Text::Attention), MsgBox::Ok,
            {.ok = {this, &AcccountLogin::onExitCallBack}, .okText = text(LoginText::LeaveLogin)});
        return;
    }
    // The form is sent as it stands, so blanks and line breaks around or within the token would
    // end up in the request.
    for (char blank : {' ', '\n', '\t', '\r'}) std::erase(m_token, blank);
    m_httpClient->sendHttpRequest(
        LoginHttpClient::AccountLogin, "token_key=" + m_token + "&ptCode=" +
                                           GamePlatform::GetGamePlatformSign() + "&ver=" + getVersionName());
}

void AcccountLogin::reconnection()
{
    // Without this, platformLogin would drop the token as a repeat if the platform gives the same
    // one again.
    m_token.clear();
    showPlatformLogin();
}

void AcccountLogin::onExitCallBack()
{
    Director::get().end();
}

// The account centre

void AcccountLogin::onRequestCompleted(int type)
{
    if (type == LoginHttpClient::AccountLogin)
        userLogin();
    else
        connectToGameServer();
}

void AcccountLogin::onRequestFailed(int)
{
    // The client clears this text when no readable answer came, and then the general message is
    // shown.
    const std::string& error = World::getInstance()->getLoginRequestData().errorText;
    ShowMsgBox(
        error.empty() ? text(LoginText::LoginFailed) : error, text(Text::Warning), MsgBox::OkCancel,
        {.ok = {this, &AcccountLogin::reconnection},
         .cancel = {this, &AcccountLogin::onExitCallBack},
         .okText = text(LoginText::LoginAgain),
         .cancelText = text(LoginText::LeaveLogin)});
}

// The player has an account and can choose a server. This happens again after each platform login.
void AcccountLogin::userLogin()
{
    World* world = World::getInstance();
    if (Music* music = world->getMusic()) music->playBackgroundMusic(0, false, false);

    const GameSeverData& servers = world->getSeverData();
    // The servers of loginServer go before the recommended ones, and the first entry of the chosen
    // list is offered. With loginServer empty and recommendServer holding A and B, the label names
    // A and the button enters A.
    int offer = LoginText::NoServerOffered;
    if (!servers.loginServer.empty())
    {
        offer = LoginText::LastServer;
        m_defaultServers = servers.loginServer;
    }
    else if (!servers.recommendServer.empty())
    {
        offer = LoginText::RecommendedServer;
        m_defaultServers = servers.recommendServer;
    }
    const std::string name = m_defaultServers.empty() ? "" : m_defaultServers[0].name;
    m_serverLabel->setText(formatText(offer, name, name));
    m_userLabel->setText(text(LoginText::Account) + world->getLoginRequestData().loginUserName);
    // From here on the same button enters the game; a tap no longer asks the platform.
    m_enter->setClick({this, &AcccountLogin::onEntryGame});
    m_enterLabel->setText(text(LoginText::EnterGame));
    m_servers->setVisible(true);
}

void AcccountLogin::onEntryGame()
{
    if (m_defaultServers.empty())
        ShowMsgBox(
            text(LoginText::NoServer), text(Text::Attention), MsgBox::Ok,
            {.ok = {this, &AcccountLogin::reconnection}});   // a server may be open by now
    else
        selectSeverViewLoginGame(m_defaultServers[0].id, m_defaultServers[0].name);
}

void AcccountLogin::onSeverList()
{
    // Nobody could leave an empty list.
    if (m_defaultServers.empty() && World::getInstance()->getSeverData().allServer.empty())
        return onEntryGame();
    // A child of this layer and not of m_layer, so that it stays visible when m_layer is hidden.
    put(this, SelectServer::create(false));
    m_layer->setVisible(false);
}

void AcccountLogin::selectSeverViewLoginGame(int id, const std::string& name)
{
    loginRequestData& login = World::getInstance()->getLoginRequestData();
    m_httpClient->sendHttpRequest(
        LoginHttpClient::GameLogin,
        "token_key=" + login.tokenKey + "&areaId=" + std::to_string(id) + "&ver=" + getVersionName());
    // Kept here because readGameServer takes no area from the answer, while connectToGameServer
    // needs it for the game server.
    login.areaId = id;
    login.serverName = name;
}

// The game server

void AcccountLogin::onGetCharacterInfo(int value, const CReadNetData* packet)
{
    const std::map<int, int> refusals{
        {-1, LoginText::GameLoginRefused}, {-2, LoginText::NoGameServer}, {-3, LoginText::GameServerFull}};
    // A value outside the table opens the characters if a packet came with it, and does nothing
    // without one. So -3 tells that the server is full, while 2 with a packet goes on to
    // showRoles.
    auto refusal = refusals.find(value);
    if (refusal != refusals.end())
        ShowMsgBox(text(refusal->second), text(Text::Attention), MsgBox::Ok);
    else if (packet)
        showRoles(value, *packet);
}
