/*
 * Checks how long the banner at the start of a fight keeps the fight waiting, for four ways of
 * entering. Each round enters a map, lays a button under the banner and looks shortly before and
 * shortly after the expected moment. Before it no notice may have been heard; after it the loading
 * notice is out and the banner is gone.
 */
#include "ui/Battle/AttributeAdditionUI.h"
#include "game/world/OwnPlayer.h"

#include "game/records/PlayerData.h"
#include "game/scene/SceneNotices.h"
#include "net/common/ReadNetData.h"
#include "tests/FightStage.h"
#include "tests/Notices.h"
#include "ui/widgets/buttons/UIGButton.h"

#include <gmock/gmock.h>

namespace
{
using Banner = FightStage;

TEST_F(Banner, ItHoldsTheFightBackUntilItHasPassed)
{
    const struct
    {
        int level;
        Map::EMapType type;
        int mode;
        bool othersStart;
        float seconds;
        std::string posted;
    } cases[] = {
        {14, Map::StoryDungeon, DungeonEntry::Wait, false, 0.1f, noticeOf(SceneNotice::DungeonLoaded)},
        {15, Map::Room, DungeonEntry::Wait, true, 1.6f, noticeOf(SceneNotice::DungeonLoaded, 1)},
        {15, Map::Room, DungeonEntry::Rejoin, false, 1.6f, noticeOf(SceneNotice::DungeonLoaded, 2)},
        {15, Map::NewFight, DungeonEntry::Wait, false, 3.2f, noticeOf(SceneNotice::DuelLoaded)},
    };
    // The mediator would need a started world.
    MessageSystem::getInstance("GAME")->removeObserver(GameMediator::getInstance());
    for (const auto& each : cases)
    {
        enter(each.type);
        player().level = each.level;
        // It fills the screen, so the tap below reaches it exactly when the banner lets touches
        // through, as it does for Rejoin.
        put(map->getParent(), UIGButton::create(picture(960, 640)))
            .priority(-5000)
            .click(owner.get(), &Owner::onClick);
        // A weak pointer does not keep the banner alive, so the last check can see that it has
        // gone.
        const WeakPtr<Node> banner = AttributeAdditionUI::create(each.mode);
        put(World::getInstance()->getScene(), banner.get());
        if (each.othersStart) notify(NetNotice::FightStart, 0, CReadNetData());
        // Set up after FightStart, so that it hears just what follows from here.
        HeardNotices heard{"GAME"};

        wait(each.seconds - 0.07f);
        tap(480, 320);
        EXPECT_EQ(called(), each.mode == DungeonEntry::Rejoin ? "click " : "");
        EXPECT_THAT(heard.take(), testing::IsEmpty());
        wait(0.2f);
        EXPECT_THAT(heard.take(), testing::Contains(each.posted));
        EXPECT_FALSE(banner);
    }
}
}
