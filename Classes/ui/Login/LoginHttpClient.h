#pragma once

#include "engine/scene/Node.h"

struct HttpResponse;
class HttpRequest;

class ILoginHttpClientListener
{
public:
    virtual void onRequestCompleted(int type) = 0;
    virtual void onRequestFailed(int type) = 0;   // the login record's errorText may tell why

protected:
    ~ILoginHttpClientListener() = default;
};

// Logs in at the publisher's account centre, and puts what it answers into the world's login record and
// server lists, unless the listener has gone by then. It is a child of the screen that uses it, and nobody
// touches the screen while it waits.
class LoginHttpClient : public Node
{
public:
    enum Type
    {
        AccountLogin,   // gets the servers, and the token for GameLogin
        GameLogin,      // gets a game server's address, and the key to it
    };

    static LoginHttpClient* create(ILoginHttpClientListener* listener);
    ~LoginHttpClient() override;

    // The form is sent as it stands. Only the last request counts: the answer to an earlier one is dropped.
    void sendHttpRequest(Type type, const std::string& form);

private:
    void onHttpRequestCompleted(Node*, HttpResponse* response);
    void endWait();

    WeakPtr<ILoginHttpClientListener> m_listener;
    Type m_type = AccountLogin;
    RefPtr<HttpRequest> m_request;   // under way
};
