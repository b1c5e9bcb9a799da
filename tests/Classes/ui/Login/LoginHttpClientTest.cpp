/*
 * Tests how the client turns the account centre's JSON into the login and server records and tells
 * its listener how a request ended. answer() sets the reply, sends a GameLogin request and steps
 * frames until the listener has heard something; hear() hands that text over and clears it for the
 * next request. The 1 in the texts is the type of that request.
 */
#include "ui/Login/LoginHttpClient.h"

#include "tests/LoginStage.h"
#include "tests/Patience.h"
#include "ui/widgets/Layers.h"

namespace
{
struct LoginHttpClientTest : LoginStage
{
    struct Listener : Node, ILoginHttpClientListener
    {
        void onRequestCompleted(int type) override { heard += "completed " + std::to_string(type); }
        void onRequestFailed(int type) override { heard += "failed " + std::to_string(type); }
        std::string heard;
    };

    // What the listener hears when the account centre answers this.
    std::string answer(const std::string& reply, int status = 200)
    {
        http.on("/front/game-login.action", [=](auto&) { return HttpServer::Reply{reply, status}; });
        client->sendHttpRequest(LoginHttpClient::GameLogin, "areaId=1");
        return hear();
    }
    std::string hear()
    {
        outlast([this] { return !listener->heard.empty(); }, [this] { step(); });
        return std::exchange(listener->heard, "");
    }

    // Has to stand before the client, whose initialiser uses it. Members are destroyed in reverse,
    // so the client also goes first.
    RefPtr<Listener> listener = created(new Listener);
    RefPtr<LoginHttpClient> client = LoginHttpClient::create(listener.get());
};
}

TEST_F(LoginHttpClientTest, ReadsServers)
{
    // The token comes as a number and is kept as text, and neither the null nor the empty object
    // spoils the answer. The first server lacks both flags and gets true and 1.
    EXPECT_EQ(
        answer(R"({"code": 0, "allServer": [{"id": 7, "name": "Seven"}, {"openFlag": 0, "heatFlag": 0}],
                   "token_key": 12, "token360": null, "user": {}, "userid": 5, "username": "sam"})"),
        "completed 1");
    ASSERT_EQ(servers().allServer.size(), 2);
    const SeverListData& seven = servers().allServer[0];
    EXPECT_EQ(
        std::tuple(seven.id, seven.name, seven.openFlag, seven.heatFlag), std::tuple(7, "Seven", true, 1));
    EXPECT_FALSE(servers().allServer[1].openFlag);
    EXPECT_EQ(
        std::tuple(login().tokenKey, login().userId, login().loginUserName), std::tuple("12", 5, "sam"));

    EXPECT_EQ(
        answer(R"({"allServer": [], "recommendServer": "none", "loginSign": {"ip": "1.2.3.4"}})"),
        "completed 1");
    // An empty list leaves the two known servers in place, whereas a missing userid sets the 5
    // from before back to 0.
    EXPECT_EQ(servers().allServer.size(), 2);
    EXPECT_EQ(std::tuple(login().ip, login().port, login().userId), std::tuple("1.2.3.4", 0, 0));
}

TEST_F(LoginHttpClientTest, TellsOfEachFailure)
{
    // Any mix of texts and numbers becomes one line each. The token of a refused login isn't taken
    // over.
    EXPECT_EQ(answer(R"({"code": 5, "actionErrors": ["Full", 7], "token_key": "new"})"), "failed 1");
    EXPECT_EQ(login().errorText, "Full\n7\n");
    EXPECT_EQ(login().tokenKey, "");
    // A refusal without actionErrors keeps the earlier text. The replies below, which are no JSON
    // objects at all, clear it.
    EXPECT_EQ(answer(R"({"code": 5})"), "failed 1");
    EXPECT_EQ(login().errorText, "Full\n7\n");

    for (const char* reply : {"", "{", "[1]", "7", "null"})
    {
        login().errorText = "of an earlier answer";
        EXPECT_EQ(answer(reply), "failed 1") << reply;
        EXPECT_EQ(login().errorText, "") << reply;
    }
    // The same body succeeds with status 200, so here the status alone makes the failure.
    EXPECT_EQ(answer("{}", 500), "failed 1");
}

// Otherwise an account login could pass for the address of a game server.
TEST_F(LoginHttpClientTest, OnlyTheLastRequestCounts)
{
    client->sendHttpRequest(LoginHttpClient::AccountLogin, "token_key=tirn-sam");
    EXPECT_EQ(answer("{}"), "completed 1");
    // Leaves time for the first request's answer to turn up late. It must stay unheard, and the
    // busy animation must not wait for it.
    steps(20);
    EXPECT_EQ(listener->heard, "");
    EXPECT_EQ(World::getInstance()->getScene()->getChildByTag(SceneTag::BusyAnimation), nullptr);
}
