/*
 * Checks that waiting for a reply locks the screen and that each way a wait can end unlocks it:
 * the reply, a refusal, the time limit, a change of scene or a request that never left. A button
 * in the corner is the probe, since it logs a click only when touches get through. Callbacks log
 * the id and the result in the same place, so one string shows both what ended and whether the
 * screen was free.
 */
#include "ui/widgets/notices/LoadingManager.h"

#include "net/Requests.h"
#include "tests/SentRequests.h"
#include "tests/WidgetStage.h"
#include "ui/widgets/buttons/Button.h"
#include "ui/widgets/notices/PendingReply.h"

namespace
{
struct LoadingManagerTest : WidgetStage
{
    LoadingManagerTest() { addButton(); }
    void addButton()
    {
        put(scene, Button::create(picture(100, 100), nullptr, nullptr)).click(owner.get(), &Owner::onClick);
    }
    void enter(int id, float seconds = -1)
    {
        // The callback is bound to the owner, whose log it writes to; once the owner is gone it
        // must not run.
        waits->Enter({owner.get(), [this, id](int result) { note(id, result); }}, id, seconds);
    }
    void note(int id, int result) { owner->log += std::to_string(id) + ":" + std::to_string(result) + " "; }
    std::string touched()
    {
        tap(500, 500);   // elsewhere, so that the next one isn't taken for a quick second tap
        tap(0, 0);
        return called();
    }

    LoadingManager* waits = LoadingManager::Instance();
};
}

TEST_F(LoadingManagerTest, LocksTheScreenUntilTheLastReply)
{
    enter(251, 10);
    enter(252, 10);
    // Two waits for the same id: one reply ends both, and the screen stays locked for 252.
    enter(251);
    EXPECT_EQ(touched(), "");
    waits->OnMsg(250, 0);
    EXPECT_EQ(called(), "");
    waits->OnMsg(251, 3);
    EXPECT_EQ(called(), "251:3 251:3 ");
    wait(9.9f);
    EXPECT_EQ(touched(), "");
    // Now 10.1 seconds have passed, more than the 10 that 252 was given, and it ends with 10000.
    wait(0.2f);
    EXPECT_EQ(touched(), "252:10000 click ");
}

TEST_F(LoadingManagerTest, AnImpatientTapDoesNothingBeforeTheReplyCanBeRead)
{
    enter(251);
    // This tap during the wait makes the one after the reply a quick second tap on the same spot,
    // which is swallowed. Half a second later the button hears again. touched() would not show
    // this, as it taps elsewhere first.
    tap(0, 0);
    waits->OnMsg(251, 0);
    tap(0, 0);
    EXPECT_EQ(called(), "251:0 ");
    wait(0.5f);
    tap(0, 0);
    EXPECT_EQ(called(), "click ");
}

// There is no room for the stack of another thread.
TEST_F(LoadingManagerTest, NobodyWaitsForAConnectionThatNoThreadCanMake)
{
    pthread_attr_t usual, huge;
    pthread_getattr_default_np(&usual);
    huge = usual;
    // 2^47 bytes are 128 TiB, so creating a thread fails.
    pthread_attr_setstacksize(&huge, std::size_t(1) << 47);
    pthread_setattr_default_np(&huge);
    NetMediator::getInstance()->onGetCharacter({});
    // The default holds for the whole process, so it is put back before anything else starts a
    // thread.
    pthread_setattr_default_np(&usual);
    EXPECT_FALSE(waits->IsLoading());
}

TEST_F(LoadingManagerTest, EndsWithTheRefusalOfItsRequest)
{
    // The last argument names a second message that ends the wait, but only with an error: 252
    // with 0 changes nothing, 252 with 3 ends it with that result.
    waits->Enter({owner.get(), [this](int result) { note(251, result); }}, 251, -1, 252);
    waits->OnMsg(252, 0);
    EXPECT_EQ(touched(), "");
    waits->OnMsg(252, 3);
    EXPECT_EQ(touched(), "251:3 click ");
}

TEST_F(LoadingManagerTest, BearsWhatCallbacksDo)
{
    // The callback begins another wait, and ends the one for 252.
    waits->Enter(
        {owner.get(),
         [this](int result) {
             note(251, result);
             enter(251);
             waits->OnMsg(252, 2);
         }},
        251, 10);
    enter(252);
    // The reply must end just the wait that was there when it came. The one begun in the callback
    // has the same id and has to survive, which the locked screen shows.
    waits->OnMsg(251, 1);
    EXPECT_EQ(called(), "251:1 252:2 ");
    EXPECT_EQ(touched(), "");
    // With its owner gone the remaining wait still ends and clears the screen, but its callback
    // stays silent. Only the button is left in the scene.
    owner = nullptr;
    step();
    waits->OnMsg(251, 0);
    wait(0.5f);
    EXPECT_EQ(scene->getChildrenCount(), 1);
}

TEST_F(LoadingManagerTest, EndsWithItsScene)
{
    enter(251);
    // The fixture's scene is replaced too, so that the next button lands in the new one.
    Director::get().runScene(scene = Scene::create());
    step();
    EXPECT_EQ(called(), "251:10000 ");
    addButton();
    EXPECT_EQ(touched(), "click ");
}

TEST_F(LoadingManagerTest, AwaitsOnlyWhatWasSent)
{
    SentRequests::get();
    PendingReply purchase;
    // The wait begins before the request is made, so that a failure to send finds something to
    // end.
    purchase.begin(251);
    ask(MessageId::Id(251), std::string(5000, '#'));   // more than fits
    EXPECT_FALSE(purchase.isPending());
    EXPECT_EQ(touched(), "click ");

    NetMediator::getInstance()->deleteClient();
    // Without a client the wait doesn't lock the screen, and its callback comes with the next
    // step, not from within Enter.
    enter(252, 10);
    EXPECT_EQ(touched(), "click ");
    step();
    EXPECT_EQ(called(), "252:10000 ");
    // The mediator is shared by all tests, so it gets its client back.
    NetMediator::getInstance()->newClient();
}
