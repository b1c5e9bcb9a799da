#pragma once

#include "engine/scene/Layer.h"
#include "game/records/LoginRequestData.h"
#include "ui/Login/LoginHttpClient.h"

class CReadNetData;
class UIGButton;

// The account centre's game servers. Opened by the login screen it hands over the one that the player taps;
// opened from inside the game it can be closed, and takes the player there itself.
class SelectServer : public Layer, public ILoginHttpClientListener
{
public:
    static SelectServer* create(bool fromGame);
    bool init(bool fromGame);
    void setCloseHandler(Handler<> closed) { m_closed = std::move(closed); }   // for when the player stays

    void onRequestCompleted(int type) override;
    void onRequestFailed(int type) override;

private:
    void drawSeverList();
    UIGButton*
    createServer(const SeverListData& server, const std::string& picture, float textWidth, float textY);
    void onLoginGameSever(const SeverListData& server);
    void sendLoginMsg(const SeverListData& server);
    void closeView();
    void onGetCharacterInfo(int value, const CReadNetData* packet);

    LoginHttpClient* m_httpClient = nullptr;   // only inside the game
    Handler<> m_closed;
    Size m_background;
    bool m_hasLeftServer = false;
    SeverListData m_choice;
};
