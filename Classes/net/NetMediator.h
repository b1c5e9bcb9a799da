#pragma once

#include "engine/base/Object.h"
#include "net/INetListener.h"

#include <memory>

class CReadNetData;
class CEncoderStandard;

// What a login at the game server takes, as the account centre gave it.
struct Msg_Request_Login
{
    std::string userName, account, loginTime, platformCode;
    std::string address;   // of the game server, dotted
    int port = 0;
    std::string loginKey;
    int accountKind = 0;
    int areaId = 0;   // of the game server
};

// Stands between the features of the game and its server. It owns the connection and logs in; requests leave
// through it, and what the server sends becomes tips, boxes, notices and calls of the world root.
//
// Nothing reconnects by itself: a lost connection shows a box that leads back to the account login.
class NetMediator : public Object, public INetListener
{
public:
    static NetMediator* getInstance();

    // Sends a request in the next frame; a null body is an empty one. With showWait no touch gets through
    // until the reply comes, or that many seconds have passed. Without a connection nothing happens.
    //
    //     NetMediator::getInstance()->sendPack(MessageId::FriendList, nullptr, true);
    void sendPack(
        unsigned short id, CEncoderStandard* body, bool showWait, int waitSeconds = 10, bool scramble = true);
    void sendProtoPack(
        unsigned short id, const std::string& body, bool showWait, int waitSeconds = 10,
        bool scramble = true);
    void sendData(const char* frame, unsigned length);   // unused

    // Sends a request without a wait, and doesn't count it as traffic. Returns the size of the frame, or 0
    // when there is no connection or no room.
    unsigned
    sendQuietly(unsigned short id, const std::string& body, bool scramble = true, bool protobuf = false);

    uint64_t getSendByte() const { return m_sentBytes; }
    uint64_t getRecvByte() const { return m_receivedBytes; }

    // The client, which is gone from the loss of a connection until the return to the login.
    NetClient* getClient() const { return m_client.get(); }
    void newClient();
    void deleteClient();   // never from inside its calls, other than onError
    void closeClient();    // its end is reported like any other

    void backToLogin();
    void onReturnLogin();   // ends the connection first
    void onExitGame();

    void onGetCharacter(const Msg_Request_Login& login);   // connects, unless it is connected
    void __onNetStart();                                   // logs in, once there is a key table
    void expectLogout();   // the server has refused the player and will end the connection

    // Server messages
    void parseSeverTips(const CReadNetData& packet);
    void startBuyEneryCountDown(const CReadNetData& packet);
    void stopBuyEneryCountDown();

    void update(float seconds) override;
    void onSocketCreateFaild(NetClient* client) override;
    void onConnectSuccess(NetClient* client) override;
    void onConnectFaild(NetClient* client) override;
    void onRecved(NetClient* client, NetData* data) override;
    void onError(NetClient* client, int code) override;

private:
    NetMediator();

    void onAppResume();
    void buyEneryCountDown() {}   // nobody waits for its end
    void request(
        unsigned short id, const std::string& body, bool showWait, int waitSeconds, bool scramble,
        bool protobuf);
    bool handOver(const char* frame, unsigned length);

    std::unique_ptr<NetClient> m_client;
    uint64_t m_sentBytes = 0, m_receivedBytes = 0;
    bool m_logoutExpected = false;
    Msg_Request_Login m_login;
};
