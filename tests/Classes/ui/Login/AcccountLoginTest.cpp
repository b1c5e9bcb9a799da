/*
 * Plays the way from an account to the game server against the fixture's own HTTP and game
 * servers. Short scripts tap buttons and wait for texts, and comesIn() tells whether the game was
 * reached. To disturb the login, tests replace the account centre's reply, slow it down or drop
 * the game connection; after that the player must still find a way on. answerLogins() puts working
 * replies back.
 */
#include "ui/Login/AcccountLogin.h"

#include "engine/net/HttpClient.h"
#include "tests/LoginStage.h"

using AcccountLoginTest = LoginStage;

TEST_F(AcccountLoginTest, LeadsToTheGameServer)
{
    play("until \"Log in\" 60");
    // White space around and inside the token has to go, or the account centre wouldn't know it as
    // tirn-sam.
    logIn(" tirn-\tsam\r\n");
    play(R"(until "Account: sam" 60
            until "Recommended server: Silver Harbour" 60
            tap "Enter game")");
    EXPECT_TRUE(comesIn());
    EXPECT_EQ(GetVelmarAreaId(), 1);
    EXPECT_STREQ(GetVelmarServerName(), "Silver Harbour");

    step();
    EXPECT_EQ(AcccountLogin::getInstance(), nullptr);
    // An array, because the callback wants a char* it could write to, and a literal doesn't
    // convert to that.
    char token[] = "tirn-sam";
    EXPECT_TRUE(GamePlatform::GamePlatformLoginCallBack(token));   // reaches nobody
}

TEST_F(AcccountLoginTest, ComesInAfterARefusal)
{
    logIn();
    play(R"(tap "Servers"
            until "Iron Peak" 60
            tap "Iron Peak"
            until "This server is full" 60
            tap "OK"
            tap "Silver Harbour")");
    EXPECT_TRUE(comesIn());
}

TEST_F(AcccountLoginTest, ReturnsAfterALoss)
{
    logIn();
    play("tap \"Enter game\"");
    EXPECT_TRUE(comesIn());
    game.drop();
    play(R"(until "OK" 60
            wait 0.5
            tap "OK"
            until "Log in" 60)");
    logIn();
    play(R"(wait 0.5
            tap "Enter game")");
    EXPECT_TRUE(comesIn());
}

// The account centre takes a minute over the next try, but nobody has to wait for it.
TEST_F(AcccountLoginTest, ReturnsWhenTheServerThatWasFullHangsUp)
{
    logIn();
    play(R"(tap "Servers"
            tap "Iron Peak"
            until "This server is full" 60
            tap "OK")");
    // At two bytes a second the answer for Silver Harbour is still on its way when the game server
    // hangs up.
    http.bytesPerSecond = 2;
    play("tap \"Silver Harbour\"");
    game.drop();
    play(R"(until "connection to the server is lost" 60
            tap "OK"
            until "Log in" 60)");
}

TEST_F(AcccountLoginTest, ASecondAccountTakesTheFirstOnesPlace)
{
    logIn();
    const int children = AcccountLogin::getInstance()->getChildrenCount();
    // The string lives only to the end of this statement, so the callback has to copy the token.
    GamePlatform::GamePlatformLoginCallBack(std::string("tirn-tom").data());
    play("until \"Account: tom\" 60");
    // A script throws when it can't find what to tap, which shows here that the first account's
    // button is gone.
    EXPECT_THROW(play("tap \"Account: sam\""), TourFailure);
    EXPECT_EQ(AcccountLogin::getInstance()->getChildrenCount(), children);
}

TEST_F(AcccountLoginTest, AnAnswerThatNobodyAwaitsAnyMoreLeavesTheLoginAlone)
{
    struct Screen : Object, ILoginHttpClientListener
    {
        void onRequestCompleted(int) override {}
        void onRequestFailed(int) override {}
    };
    logIn();
    RefPtr<Screen> former = new Screen;
    // Gives back the reference that came with new, so that clearing the pointer below lets go of
    // the last one held here.
    former->release();
    LoginHttpClient::create(former)->sendHttpRequest(LoginHttpClient::AccountLogin, "token_key=tirn-tom");
    former = nullptr;
    // Runs until the answer has come in; checked any earlier, the name would be unchanged whatever
    // the client did.
    do play("wait 0");
    while (HttpClient::get().isBusy());
    EXPECT_EQ(login().userName, "sam");
}

TEST_F(AcccountLoginTest, AsksAgainWhileThereAreNoServers)
{
    // An empty object is a valid answer that names no servers, so the login goes through and only
    // the buttons complain.
    http.on("/front/login/tirn-login.action", [](auto&) { return HttpServer::Reply{"{}"}; });
    logIn();
    for (const char* button : {"Enter game", "Servers"})
        play("wait 0.5\ntap \"" + std::string(button) + R"("
            until "There is no server" 60
            tap "OK")");
    answerLogins(http, game.port());
    logIn();
    play("until \"Recommended server: Silver Harbour\" 60");
}

TEST_F(AcccountLoginTest, OffersAnotherTryWhenTheAccountCentreFails)
{
    http.on("/front/login/tirn-login.action", [](auto&) { return HttpServer::Reply{"", 503}; });
    char token[] = "tirn-sam";
    GamePlatform::GamePlatformLoginCallBack(token);
    play(R"(until "doesn't answer" 60
            tap "Try again")");
    answerLogins(http, game.port());
    logIn();
}

// There is never a silence, and yet the answer would take minutes.
TEST_F(AcccountLoginTest, GivesUpAnAnswerThatDrips)
{
    http.on(
        "/front/login/tirn-login.action", [](auto&) { return HttpServer::Reply{std::string(10000, ' ')}; });
    // 10000 bytes would take 5000 seconds, with a byte every half second. A limit of one second on
    // silence alone would never end this, so it has to cover the whole answer.
    http.bytesPerSecond = 2;
    HttpClient::get().setTimeout(1);
    GamePlatform::GamePlatformLoginCallBack(std::string("tirn-sam").data());
    play("until \"doesn't answer\"");
    // The client is shared, and later tests with slow answers need the long limit.
    HttpClient::get().setTimeout(HttpClient::LongestSeconds);
}
