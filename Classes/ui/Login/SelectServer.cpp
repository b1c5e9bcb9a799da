/*
 * Lists the game servers and acts on a tap in one of two ways. Opened by the login screen, it
 * passes the server to AcccountLogin. Opened inside the game, it sends an HTTP request, connects
 * anew once that is answered, and hands the roles on when the login notice arrives; a set
 * m_httpClient marks this second way. m_choice holds the tapped server during the wait, and
 * m_hasLeftServer records that the old connection was given up, which changes what closing does.
 */
#include "ui/Login/SelectServer.h"

#include "common/Notices.h"
#include "engine/text/Label.h"
#include "engine/widgets/ScrollView.h"
#include "game/world/World.h"
#include "net/NetMediator.h"
#include "ui/Chat/CChatController.h"
#include "ui/Login/AcccountLogin.h"
#include "ui/Login/GameLogin.h"
#include "ui/Login/LoginTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
// Lower numbers are served first, so the buttons at -4001 and the list at -4010 get a touch before
// this layer does.
constexpr int Touches = -4000;
constexpr Size ListSize{750, 350};
constexpr int Columns = 2;
constexpr float ColumnWidth = 390, RowHeight = 72, RowGap = 10;
constexpr Color3 Vanilla{255, 239, 180};

// A closed server is shown as closed whatever its load. A load other than 0 or 1 gives null, and
// createServer then centres the name alone.
Label* createStatus(const SeverListData& server)
{
    if (!server.openFlag) return label(text(LoginText::ServerClosed), 19, White);
    const std::map<int, std::pair<int, Color3>> loads{
        {0, {LoginText::ServerFree, {20, 250, 20}}}, {1, {LoginText::ServerBusy, {255, 130, 0}}}};
    auto load = loads.find(server.heatFlag);
    if (load == loads.end()) return nullptr;
    Label* label = Label::create(text(load->second.first), "Arial", 19);
    label->setColor(load->second.second);
    return label;
}
}

SelectServer* SelectServer::create(bool fromGame)
{
    return created(new SelectServer, fromGame);
}

bool SelectServer::init(bool fromGame)
{
    if (!Layer::init()) return false;
    takeTouches(Touches);
    putBackdrop(this, 250);
    const auto [width, height] = getContentSize();
    // The size of the background is the base for the places of the servers and of the close
    // button, so it has to be known before drawSeverList.
    m_background = putPicture(this, "selectSeverBG.jpg", {width, height})->getContentSize();
    put(this, outlined(text(LoginText::ChooseServer), 25, Marigold)).at(width / 2, 580);
    put(this, outlined(text(LoginText::LastLogin), 25, Vanilla)).at(width / 2 - 200, 510);
    put(this, outlined(text(LoginText::Recommended), 25, Vanilla)).at(width / 2 + 200, 510);
    drawSeverList();
    // For the login screen the setup ends here: no way to close, no client and no listening to the
    // login notice.
    if (!fromGame) return true;

    put(this, button("CloseButtonNormal.png", "CloseButtonDown.png", this, &SelectServer::closeView))
        .anchor(0, 0)
        .at(m_background.width - 90, m_background.height - 80)
        .priority(Touches - 1);
    m_httpClient = put(this, LoginHttpClient::create(this));
    listen(UiNotice::Login, &SelectServer::onGetCharacterInfo);
    return true;
}

void SelectServer::drawSeverList()
{
    const GameSeverData& servers = World::getInstance()->getSeverData();
    constexpr float WideText = 248;
    const float middle = m_background.width / 2, top = m_background.height - 210;
    // Of the recommended servers and of those last used only the first is shown, and its place
    // stays empty when there is none.
    if (!servers.recommendServer.empty())
        put(this, createServer(servers.recommendServer[0], "tuijiansever.jpg", WideText, 20))
            .at(middle + 60, top);
    if (!servers.loginServer.empty())
        put(this, createServer(servers.loginServer[0], "tuijiansever.jpg", WideText, 20))
            .at(middle - 330, top);
    if (servers.allServer.empty()) return;

    // Rounded up, so that an odd server still gets a row: 5 servers give (5 + 1) / 2 = 3 rows.
    const int count = int(servers.allServer.size()), rows = (count + Columns - 1) / Columns;
    // The last row has no gap below it. 3 rows need 3 * 72 - 10 = 206 and are raised to the 350 of
    // the view, so that a short list starts at its top; 6 rows need 422 and scroll.
    const float height = std::max(rows * RowHeight - RowGap, ListSize.height);
    const float cellWidth = pictureSize("normalSeverBtn.jpg", {270, 46}).width;
    Node* cells = Node::create();
    // Heights count upwards, so the rows are placed down from the top. At a height of 350, server
    // 3 is in column 1 and row 1: x is 45 + 390 = 435 and y is 360 - 2 * 72 = 216.
    for (int i = 0; i < count; ++i)
        put(cells, createServer(servers.allServer[i], "normalSeverBtn.jpg", cellWidth, 12))
            .at(45 + i % Columns * ColumnWidth, height + RowGap - (i / Columns + 1) * RowHeight);
    ScrollView* list = put(this, ScrollView::create(ListSize, cells)).at(middle - ListSize.width / 2, 40);
    list->setTouchPriority(Touches - 10);
    list->setDirection(ScrollView::Vertical);
    list->setContentSize({ListSize.width, height});
    // Moves the upper end of the cells into view: with a height of 422 the offset is 350 - 422 =
    // -72. Without it the list would open at its last rows.
    list->setContentOffset({0, ListSize.height - height});
}

UIGButton* SelectServer::createServer(
    const SeverListData& server, const std::string& picture, float textWidth, float textY)
{
    UIGButton* button = UIGButton::create(
        Sprite::create(picture), Sprite::create("selectedSeverBtn.jpg"),
        Sprite::create("disableSeverBtn.jpg"));
    button->setTouchPriority(Touches - 1);
    button->setAnchorPoint({0, 0});
    // The lambda holds its own copy of the server, so a later change to the world's lists can't
    // alter what this button stands for.
    button->setClick({this, [=, this] { onLoginGameSever(server); }});

    Label* name = put(button, label(server.name, 19, Vanilla)).anchor(0, 0);
    Label* status = put(button, createStatus(server)).anchor(0, 0);
    const float nameWidth = name->getContentSize().width;
    const float statusWidth = status ? status->getContentSize().width + 8 : 0;
    // Name and status are centred as one block. With a width of 248, a name of 100 and a status of
    // 40 the block counts 148, so the name starts at 50 and the status at 155.
    const float left = (textWidth - nameWidth - statusWidth) / 2;
    name->setPosition(left, textY);
    if (status) status->setPosition(left + nameWidth + 5, textY);
    return button;
}

void SelectServer::onLoginGameSever(const SeverListData& server)
{
    // The client exists only inside the game. Without it the login screen takes over, and if that
    // is gone too the tap has no effect.
    if (m_httpClient)
        sendLoginMsg(server);
    else if (AcccountLogin* login = AcccountLogin::getInstance())
        login->selectSeverViewLoginGame(server.id, server.name);
}

// Inside the game

void SelectServer::sendLoginMsg(const SeverListData& server)
{
    NetMediator::getInstance()->stopBuyEneryCountDown();
    // Kept here because the answer brings only a request type, not the server it was asked for.
    m_choice = server;
    const std::string& token = World::getInstance()->getLoginRequestData().tokenKey;
    m_httpClient->sendHttpRequest(
        LoginHttpClient::GameLogin, "token_key=" + token + "&areaId=" + std::to_string(server.id));
}

// Once the old connection is given up, nothing behind the list works any more.
void SelectServer::closeView()
{
    if (m_hasLeftServer) return NetMediator::getInstance()->onReturnLogin();
    // The handler is called while this layer is still attached, since the removal may destroy the
    // layer and the handler with it.
    m_closed();
    removeFromParent();
}

void SelectServer::onRequestCompleted(int)
{
    // Recorded only now: until this answer, and without one, the player stays on the old server.
    loginRequestData& login = World::getInstance()->getLoginRequestData();
    std::vector<SeverListData>& loginServers = World::getInstance()->getSeverData().loginServer;
    login.areaId = m_choice.id;
    login.serverName = m_choice.name;
    // Makes room for the first entry when the list is empty; in a longer list only that entry is
    // replaced.
    loginServers.resize(std::max<std::size_t>(loginServers.size(), 1));
    loginServers[0] = m_choice;

    // Set before connecting, so that closing the list from now on leads back to the login instead
    // of to a game without its connection.
    m_hasLeftServer = true;
    forgetChatMailAndFriends();
    connectToGameServer();
}

// Nothing has been recorded by a failed request, so the player can choose again. The error text
// kept with the login data goes before the general wording.
void SelectServer::onRequestFailed(int)
{
    const std::string& error = World::getInstance()->getLoginRequestData().errorText;
    ShowMsgBox(error.empty() ? text(LoginText::LoginFailed) : error, text(Text::Attention), MsgBox::Ok);
}

void SelectServer::onGetCharacterInfo(int value, const CReadNetData* packet)
{
    const std::map<int, int> refusals{
        {-1, LoginText::GameLoginRefused},
        {-2, LoginText::NewGameServerAway},
        {-3, LoginText::NewGameServerFull}};
    // Three negative values are refusals with their own wording. Other values count only when a
    // packet came along, which showRoles then gets together with the value.
    auto refusal = refusals.find(value);
    if (refusal != refusals.end())
        ShowMsgBox(text(refusal->second), text(Text::Attention), MsgBox::Ok);
    else if (packet)
        showRoles(value, *packet);
}
