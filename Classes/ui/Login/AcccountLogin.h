#pragma once

#include "engine/render/SheetInUse.h"
#include "engine/scene/Layer.h"
#include "game/records/LoginRequestData.h"
#include "ui/Login/LoginHttpClient.h"

class CReadNetData;
class Label;
class UIMenuItem;

// The first screen of the game. It leads the player from the platform's login over the account centre to a
// game server.
class AcccountLogin : public Layer, public ILoginHttpClientListener
{
public:
    static AcccountLogin* create();
    static AcccountLogin* getInstance();   // the latest one; null when that is gone
    bool init() override;

    void platformLogin(const char* token);                            // the platform lets the player in
    void selectSeverViewLoginGame(int id, const std::string& name);   // a server is chosen

    void onRequestCompleted(int type) override;
    void onRequestFailed(int type) override;

private:
    void onEnterGamePlatform();
    void schecduleSendHttpRequest();
    void userLogin();
    void onEntryGame();
    void onSeverList();
    void onGetCharacterInfo(int value, const CReadNetData* packet);
    void reconnection();
    void onExitCallBack();

    const SheetInUse m_sheet{"loginView.plist"};
    std::string m_token;
    LoginHttpClient* m_httpClient = nullptr;
    Node* m_layer = nullptr;   // all that is seen; hidden behind the server list
    UIMenuItem *m_enter = nullptr, *m_servers = nullptr;
    Label *m_enterLabel = nullptr, *m_userLabel = nullptr, *m_serverLabel = nullptr;
    std::vector<SeverListData> m_defaultServers;   // the first one is offered
};
