/*
 * Posts forms to the account centre and stores its JSON answers in the world's login record and
 * server lists. A new request replaces the one under way, and m_request tells which answer still
 * counts. When that answer comes, the wait is ended, the contents are stored, and only then is the
 * listener told, so it can read the record and the lists at once. Without a listener nothing is
 * stored.
 */
#include "ui/Login/LoginHttpClient.h"

#include "common/files/Json.h"
#include "common/platform/AccountCentre.h"
#include "engine/net/HttpClient.h"
#include "game/records/LoginRequestData.h"
#include "game/world/World.h"
#include "ui/Login/LoginTexts.h"
#include "ui/widgets/notices/LoadingManager.h"

namespace
{
// Indexed by Type, so the order must be that of the enum.
constexpr const char* Paths[] = {"front/login/tirn-login.action?", "front/game-login.action?"};
constexpr int FirstWait = 10000;   // a wait's id is this plus the request's type

// An empty list leaves the old one.
void severDataProcess(const Json::Value& list, std::vector<SeverListData>& servers)
{
    if (list.empty()) return;
    servers.clear();
    for (const Json::Value& server : list)
        servers.push_back(
            {jsonInt(server, "id").value_or(0), jsonText(server, "name").value_or(""),
             jsonBool(server, "openFlag").value_or(true), jsonInt(server, "heatFlag").value_or(1)});
}

void readGameServer(const Json::Value& sign, loginRequestData& login)
{
    login.account.clear();
    login.userId = 0;
    login.userName = login.loginUserName = jsonText(sign, "userName").value_or("");
    login.loginTime = jsonText(sign, "time").value_or("");
    login.ip = jsonText(sign, "ip").value_or("");
    login.port = jsonInt(sign, "port").value_or(0);
    login.loginKey = jsonText(sign, "key").value_or("");
    login.ptCode = jsonText(sign, "ptCode").value_or("");
}

// False when it tells of an error.
bool parseJSonRoot(const Json::Value& root)
{
    loginRequestData& login = World::getInstance()->getLoginRequestData();
    // An answer without a code counts as a success.
    if (jsonInt(root, "code").value_or(0) != 0)
    {
        const Json::Value& errors = jsonArray(root, "actionErrors");
        if (!errors.isNull()) login.errorText.clear();
        for (const Json::Value& error : errors)
            login.errorText += jsonText(error).value_or("") + text(LoginText::LoginErrorEnd);
        return false;
    }

    GameSeverData& servers = World::getInstance()->getSeverData();
    severDataProcess(jsonArray(root, "loginServer"), servers.loginServer);
    severDataProcess(jsonArray(root, "recommendServer"), servers.recommendServer);
    severDataProcess(jsonArray(root, "allServer"), servers.allServer);
    // A token that the answer lacks keeps its old value, so the answer to GameLogin need not
    // repeat it.
    login.tokenKey = jsonText(root, "token_key").value_or(login.tokenKey);
    login.token360 = jsonText(root, "token360").value_or(login.token360);
    if (!root["user"].isNull())   // his id and his name are members of the root
    {
        login.userId = jsonInt(root, "userid").value_or(0);
        login.userName = login.loginUserName = jsonText(root, "username").value_or("");
    }
    const Json::Value& sign = jsonObject(root, "loginSign");
    // Read after the user, so the name in loginSign stands when an answer has both.
    if (!sign.isNull()) readGameServer(sign, login);
    return true;
}
}

LoginHttpClient* LoginHttpClient::create(ILoginHttpClientListener* listener)
{
    LoginHttpClient* client = created(new LoginHttpClient);
    client->m_listener = listener;
    return client;
}

LoginHttpClient::~LoginHttpClient()
{
    HttpClient::get().release();
}

void LoginHttpClient::sendHttpRequest(Type type, const std::string& form)
{
    // Must come before m_type changes, because the id of the old wait is made from it: after an
    // AccountLogin it closes 10000, and the GameLogin then opens 10001.
    endWait();
    m_type = type;
    m_request = HttpRequest::create(getAccountCentre() + Paths[type], HttpRequest::Post);
    m_request->body = form;
    m_request->callback = {this, &LoginHttpClient::onHttpRequestCompleted};
    HttpClient::get().setConnectTimeout(12);
    HttpClient::get().send(m_request);
    LoadingManager::Instance()->Enter(nullptr, FirstWait + type, -1);
    logLine("sendHttpRequest = %s", m_request->url.c_str());
}

void LoginHttpClient::onHttpRequestCompleted(Node*, HttpResponse* response)
{
    // The answer to a replaced request must not end the wait, which belongs to the newer request.
    if (response->request != m_request) return;
    endWait();
    logLine("getResponseCode = %d, %zu bytes", response->status, response->body.size());

    if (!m_listener) return;   // another account may have logged in since
    const Json::Value root = response->succeeded ? parseJson(response->body) : Json::Value();
    // A failed request, unreadable text and JSON that is no object all count as no answer;
    // parseJSonRoot is then skipped and the listener hears of a failure.
    const bool answered = root.isObject();
    if (!answered) World::getInstance()->getLoginRequestData().errorText.clear();   // of an earlier answer
    const bool completed = answered && parseJSonRoot(root);
    if (completed)
        m_listener->onRequestCompleted(m_type);
    else
        m_listener->onRequestFailed(m_type);
}

void LoginHttpClient::endWait()
{
    // A request that is set means an open wait. Clearing it makes a second call do nothing.
    if (m_request) LoadingManager::Instance()->OnMsg(FirstWait + m_type, 0);
    m_request = nullptr;
}
