/*
 * Checks what entering the game keeps and what it clears. The first test logs in twice and looks
 * at tables, items and flags. The others hand lists of traces to expectEnded, which enters the
 * game, leaves the traces, changes heroes and looks for them again. Much of this state lies in
 * singletons and static members that outlive a hero, so it has to be cleared on purpose.
 */
#include "game/actors/Cooldowns.h"
#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/scene/SculptureModel.h"
#include "game/tables/SkillTable.h"
#include "game/tables/Table.h"
#include "game/vip/VIPMediator.h"
#include "game/world/WorldNotices.h"
#include "net/MessageIds.h"
#include "proto/GetPlayerItemProto.pb.h"
#include "proto/PlayerBase.pb.h"
#include "proto/UpdatePlayerVipProto.pb.h"
#include "tests/Assets.h"
#include "tests/Notices.h"
#include "tests/Replies.h"
#include "tests/SentRequests.h"
#include "tests/TownStage.h"
#include "ui/Activities/daily/OnlineRewardHelper.h"
#include "ui/Activities/daily/RewardHelper.h"
#include "ui/Copy/CopyTitleView.h"
#include "ui/Mining/MyMine.h"
#include "ui/Mining/NewMineXmlData.h"

#include <gmock/gmock.h>

TEST(WorldLogin, ReadsTheTablesOnceAndForgetsThePlayerBefore)
{
    Assets assets;
    assets.write("config/skillBase.xm", "<skills><skill id='1'/></skills>");
    HeardNotices heard{"Designation"};
    World& world = *World::getInstance();

    // Items that come too early don't pass for a login.
    proto::getplayeritem::GetPlayerItem items;
    items.add_playeritem()->set_playeritemid(5);
    reply(MessageId::Items, items);

    proto::playerbase::PlayerBase message;
    message.set_nickname("Anh");
    // The first login reads the tables, which the ReadTable notice shows. Item 5, which came
    // before it, has to survive.
    reply(MessageId::EnterGame, message);
    EXPECT_EQ(player().nickName, "Anh");
    EXPECT_EQ(world.getSkillPropMap().size(), 1);
    EXPECT_THAT(heard.take(), testing::ElementsAre(noticeOf(DesignationNotice::ReadTable)));
    EXPECT_TRUE(world.getItemById(5));

    // An emptied file shows whether the second login reads it again: the count of skills would
    // drop from 1 to 0.
    assets.write("config/skillBase.xm", "<skills/>");
    player().militaryRank = 3;
    player().windowFlags.helperSeen = true;
    world.getActivityPanelId() = {1};
    message.set_nickname("Binh");
    // Creating a role counts as entering the game too. It clears what the player before has left,
    // item 5 included, but keeps the tables and sends no second ReadTable.
    reply(MessageId::CreateRole, message);
    EXPECT_EQ(player().nickName, "Binh");
    EXPECT_EQ(player().militaryRank, 0);
    EXPECT_FALSE(player().windowFlags.helperSeen);
    EXPECT_EQ(world.getSkillPropMap().size(), 1);
    EXPECT_THAT(heard.take(), testing::IsEmpty());
    EXPECT_FALSE(world.getItemById(5));
    EXPECT_FALSE(world.getActivityState(1));
    // There is no fixture here to do this, and World would go on into the next test.
    World::shutdown();
}

namespace
{
// Something that a hero leaves behind. tours/settings/last-hero has what shows in the town.
struct Trace
{
    const char* name;
    // Runs after the first login and must make isThere answer true.
    std::function<void()> leave;
    std::function<bool()> isThere;
};

class NextHero : public TownStage
{
protected:
    static void enterGame() { reply(MessageId::EnterGame, proto::playerbase::PlayerBase{}); }
    // The lambdas refer to the caller's int itself, not to this parameter, and may outlive the
    // call. The int has to stay at its address while the heroes change.
    static Trace number(const char* name, int& value)
    {
        return {name, [&] { value = 1; }, [&] { return value != 0; }};
    }
    // Begins cooldown 7 of the group. A group that was cleared must report 60 seconds or more for
    // it, as if it had not been used lately.
    static Trace cooldown(const char* name, const Cooldowns& group)
    {
        return {name, [&] { group.begin(7, 0); }, [&] { return group.getSecondsSince(7) < 60; }};
    }

    // Plays the whole change of heroes. A trace is looked for twice: it has to be there once it is
    // left, or its absence at the end would prove nothing, and it has to be gone after the next
    // hero's login.
    void expectEnded(const std::vector<Trace>& traces)
    {
        // The first hero must be in the game before leaving traces; otherwise this login itself
        // could clear them.
        enterGame();
        CReadNetData clock = packetOf(1, typed(0, 0, 1e12, 0.0));   // cooldowns go by it
        notify(NetNotice::ServerClock, 0, clock);
        for (const Trace& trace : traces)
        {
            trace.leave();
            EXPECT_TRUE(trace.isThere()) << trace.name << " was never left";
        }
        // The change goes through the same steps in order: another scene, the notice that the hero
        // left, then the next login.
        world().transformScene();
        notify(WorldNotice::HeroLeft);
        enterGame();
        wait(1.5f);   // a clock that ran on would tick
        for (const Trace& trace : traces) EXPECT_FALSE(trace.isThere()) << trace.name;
    }
};
}

TEST_F(NextHero, HasNoneOfTheLastOnesRecords)
{
    SculptureModelData statue;
    // Any value but 0 would do, to tell this statue from an empty one.
    statue.fight = 1;
    // Covers numbers in the player's record as well as state kept by helpers, mediators and the
    // tutorial. A trace whose value may be 0 after leave() doesn't fit in here, as it would count
    // as never left.
    expectEnded({
        number("sweep", player().copyClear.copyId),
        number("army post", player().playerBaseArmy.armyPosition),
        number("arena points", player().warPoint),
        number("gallery", player().gallery.luckScore),
        number("quick slot", world().getPlayerSetting()[0].settingId),
        {"old mine", [] { world().GetMyMine()->finds = 1; }, [] { return world().GetMyMine()->finds != 0; }},
        {"statue", [&] { world().getSculptureModelDate()->setSculptureModelData(statue); },
         [] { return world().getSculptureModelDate()->getSculptureModelData().fight != 0; }},
        {"energy purchases", [] { receive(UiNotice::EnergyPurchases, typed(3, 20, 40)); },
         [] { return VIPMediator::getInstance()->getBuyEneryRemainCount() != 0; }},
        {"days in a row", [] { RewardHelper::getInstance()->setLoginDayAndLoginRewardInfo(3, 1); },
         [] { return RewardHelper::getInstance()->getUserLoginDay() != 0; }},
        {"open dialogue", [] { tutorial().TransferNpcID(9); },
         [] { return tutorial().GetNpcDialogState(9); }},
    });
}

TEST_F(NextHero, HasNoneOfTheLastOnesClocks)
{
    proto::updatePlayerVip::UpdatePlayerVip lastDay;
    lastDay.set_level(1);
    lastDay.set_leftsecond(50);
    MineTimer& mine = *NewMineXmlData::getInstance()->getUpdateMyMineRemainTimer();
    SentRequests& server = SentRequests::get();
    // The clocks are given 50 seconds and the wait is 1.5, so none of them can run out by itself.
    // A 0 at the end means that it was cleared.
    expectEnded({
        cooldown("potion", Cooldowns::Items),
        {"membership", [&] { receive(UiNotice::VipState, lastDay.SerializeAsString()); },
         [] { return player().playerVip.leftSecond != 0; }},
        {"online reward", [] { receive(UiNotice::OnlineRewardTimer, typed(1, 50)); },
         [] {
             return OnlineRewardHelper::getInstance()->getOnlineRewardStatus() != OnlineRewardStatus::Unknown;
         }},
        {"trial land", [] { reply(MessageId::TrialLandTimeLeft, 50); },
         [] { return world().getTrialsLandLeftTime() != 0; }},
        {"mine", [&] { mine.refereshTimer(50); }, [&] { return mine.getTime() != 0; }},
    });
    // Covers the whole run, both logins included: nothing may have asked for the membership. Other
    // requests are allowed.
    EXPECT_THAT(server.take(), testing::Not(testing::Contains(requestOf(MessageId::VipState))));
}

TEST_F(NextHero, DoesNotGoOnWithTheLastOnesFight)
{
    // The view counts up from 0, so the time is there to be found only after some seconds of
    // waiting.
    auto fightForAWhile = [this] {
        enter(Map::StoryDungeon);
        put(world().getScene(), CopyTitleView::create("The old mill", TimerView::CountUp, 0, 0));
        wait(3);
    };
    // Skills and items have cooldown groups of their own; the potion in the test above doesn't
    // cover this one.
    expectEnded({
        {"time", fightForAWhile, [] { return CopyTitleView::getCopyTime() != 0; }},
        {"auto-fight", [] { Player::setFightsAlone(true); }, [] { return Player::fightsAlone(); }},
        cooldown("skill", Cooldowns::Skills),
    });
}
