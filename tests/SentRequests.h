#pragma once

#include "common/Notices.h"
#include "net/NetMediator.h"
#include "sample/server/GameServer.h"
#include "tests/Hex.h"
#include "tests/Packets.h"
#include "tests/Patience.h"
#include "ui/widgets/notices/LoadingManager.h"

// A request as text, the message and its body: "126 04 00 00 00 05".
template <class... Values>
std::string requestOf(int id, const Values&... values)
{
    return std::to_string(id) + " " + hex(typed(values...));
}

// What a game server gets from the client.
class SentRequests
{
public:
    // Connected, with nothing in it. A suite has one connection, because that takes a second.
    static SentRequests& get()
    {
        static auto& instance = *new SentRequests;
        static const testing::TestSuite* suite = nullptr;
        const auto* current = testing::UnitTest::GetInstance()->current_test_suite();
        if (std::exchange(suite, current) != current) instance.connect();
        instance.take();
        return instance;
    }

    std::vector<std::string> take()
    {
        NetMediator::getInstance()->update(0);
        NetMediator::getInstance()->sendQuietly(End, typed(++m_ends));
        return takeUntil(requestOf(End, m_ends));
    }

private:
    static constexpr int Login = 3, KeyTable = 4;
    static constexpr int End = 1999;   // closes what is taken, with a number of its own

    SentRequests()
    {
        m_server.onRequest = [this](int id, const std::string& body) {
            if (id != KeyTable)
                m_server.mischief.ignoreNext(id);   // a reply would come at any point of a test
            std::lock_guard lock(m_mutex);
            m_requests.push_back(std::to_string(id) + " " + hex(body));
        };
    }
    void connect()
    {
        NetMediator* mediator = NetMediator::getInstance();
        mediator->deleteClient();
        mediator->newClient();
        Msg_Request_Login login;
        login.address = "127.0.0.1";
        login.port = m_server.port();
        NetMediator::getInstance()->onGetCharacter(login);
        takeUntil(requestOf(Login, login.userName, login.account, login.loginTime));
        LoadingManager::Instance()->OnMsg(Login, 0);
    }
    std::vector<std::string> takeUntil(const std::string& last)
    {
        auto hasCome = [&] {
            std::lock_guard lock(m_mutex);
            return !m_requests.empty() && m_requests.back().starts_with(last);
        };
        if (!outlast(hasCome, [] { NetMediator::getInstance()->update(0); }))
            ADD_FAILURE() << "the server did not get " << last;
        std::lock_guard lock(m_mutex);
        if (!m_requests.empty()) m_requests.pop_back();
        return std::exchange(m_requests, {});
    }

    GameServer m_server;
    std::mutex m_mutex;
    std::vector<std::string> m_requests;
    int m_ends = 0;
};
