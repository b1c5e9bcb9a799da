/*
 * Follows a purchase from its checks to the reply: a chain of conditions, a button blocked while a
 * request is pending, a window that depends on its answer, and the labels for prices and time.
 * Replies are fed in by hand through PendingReply and LoadingManager, so no server takes part.
 * Requests and handlers are tied to an owner or a button, and the tests check that these are
 * released or silenced at the right moment.
 */
#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Refusal.h"
#include "tests/WidgetStage.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/PendingReply.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/numbers/Countdown.h"

namespace
{
using Spending = WidgetStage;

TEST_F(Spending, AChainChecksAfterItsQuestionAndEndsWithItsOwner)
{
    Handler<Object*> ok;
    bool rich = true;
    std::string done;
    CheckChain(owner)
        .confirmIf(false, "not asked")
        .step([&](Handler<Object*> next) { ok = next; })
        .need([&] { return rich; }, [&] { done += "refused "; })
        .then([&] { done += "sent "; });
    EXPECT_EQ(done, "");
    rich = false;
    // The continuation outlives the chain object and can run repeatedly. The need is checked at
    // each run: short of money it refuses, then it sends, and after the owner is gone it does
    // nothing.
    ok(nullptr);
    rich = true;
    ok(nullptr);
    step();
    owner = nullptr;
    ok(nullptr);
    EXPECT_EQ(done, "refused sent ");
}

TEST_F(Spending, AButtonComesBackWithTheReplyAnErrorOrTheTimeOut)
{
    UIGButton* button = put(scene, UIGButton::create(picture(50, 50)));
    // Static, so that the lambdas below can use it without capturing it.
    static constexpr Refusal NoSweep{MessageId::SweepDungeon, 1};
    PendingReply pending;
    std::vector<int> failures;
    pending.onFailure({owner.get(), [&](int error) { failures.push_back(error); }});
    const std::function<void()> ends[] = {
        [] { PendingReply::onReply(MessageId::SweepDungeon, 0); },
        [] { PendingReply::onReply(MessageId::SweepDungeon, NoSweep); }, [this] { wait(1.2f); }};
    for (const auto& end : ends)
    {
        EXPECT_TRUE(pending.begin(MessageId::SweepDungeon, button, 1));
        // A reply to another message leaves the request pending, so a second begin is refused and
        // the button stays off.
        PendingReply::onReply(MessageId::SweepResult, 0);
        EXPECT_FALSE(pending.begin(MessageId::SweepDungeon, button, 1));
        EXPECT_FALSE(button->isEnableTouch());
        end();
        EXPECT_TRUE(button->isEnableTouch());
    }
    // Three endings but two failures: the reply with 0 is a success and isn't reported.
    EXPECT_EQ(failures, (std::vector<int>{NoSweep, LoadingManager::TimedOut}));
}

TEST_F(Spending, OfThoseThatAwaitTheSameMessageAReplyEndsTheFirstAndAnUnsentRequestTheLast)
{
    PendingReply first, second, third;
    for (PendingReply* pending : {&first, &second, &third}) pending->begin(MessageId::UseItem);
    // Replies come in the order of the requests, so the oldest waits for the next one. A request
    // that couldn't be sent is the newest, so the third goes, the reply then ends the first, and
    // the second is left.
    PendingReply::onUnsent(MessageId::UseItem);
    EXPECT_TRUE(first.isPending());
    EXPECT_FALSE(third.isPending());
    PendingReply::onReply(MessageId::UseItem, 0);
    EXPECT_FALSE(first.isPending());
    EXPECT_TRUE(second.isPending());
}

TEST_F(Spending, AWindowGoesUnlessItsReplyComes)
{
    for (int error : {0, int(Refusal{MessageId::VipState, 1})})
    {
        // Held here because a refusal takes the node out of the scene, and it is still looked at
        // afterwards.
        const RefPtr<Node> waiting = Node::create();
        put(scene, waiting.get());
        closeUnlessAnswered(waiting, MessageId::VipState);
        EXPECT_TRUE(LoadingManager::Instance()->IsLoading());
        LoadingManager::Instance()->OnMsg(MessageId::VipState, error);
        EXPECT_FALSE(LoadingManager::Instance()->IsLoading());
        EXPECT_EQ(waiting->isRunning(), error == 0);
    }
}

TEST_F(Spending, APriceIsRedWhileThePlayerIsShortAndDoesNotWrap)
{
    // Bound to the player's own amount, so changing it below is the same as earning gold. The
    // label notices in the next step.
    int& gold = player().gold = 99;
    AmountLabel* price = put(scene, AmountLabel::createPrice(Money::gold(), 100));
    EXPECT_EQ(price->getLabel()->getColor(), Red);
    gold = 100;
    step();
    EXPECT_EQ(price->getLabel()->getColor(), Pale);
    // 5000000 * 999 is 4995000000, too much for 32 bits, where it would wrap to 700032704.
    price->setPrice(5000000, 999);
    EXPECT_EQ(price->getLabel()->getText(), "4995000000");
    EXPECT_FALSE(price->isAffordable());
}

TEST_F(Spending, ACountdownTellsItsEndOnce)
{
    Label* shown = put(scene, label(""));
    Countdown::on(shown)->start(2, {owner.get(), &Owner::onClick});
    wait(1.1f);
    EXPECT_EQ(shown->getText() + called(), "00:00:01");
    // More than a second past the end, so a second report would show up here.
    wait(2.1f);
    EXPECT_EQ(shown->getText() + called(), "00:00:00click ");
}
}
