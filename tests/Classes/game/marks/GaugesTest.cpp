/*
 * Checks a monster's head, the player's head in town, and two small rules of portals and drops by
 * what can be seen of them. The widgets are built on a test stage and read back through their
 * labels, colours, pictures and visibility. The waits are chosen to fall shortly before or after a
 * change is due. For silver the order matters: the record is written first, then the notice makes
 * the widget read it.
 */
#include "common/Notices.h"
#include "engine/render/TextureCache.h"
#include "game/marks/MonsterHead.h"
#include "game/records/PlayerData.h"
#include "game/scene/CopyGateView.h"
#include "game/scene/DropMaterial.h"
#include "game/world/OwnPlayer.h"
#include "tests/Shown.h"
#include "tests/WidgetStage.h"
#include "ui/Battle/BattleTexts.h"
#include "ui/Battle/PlayerHeadWithTown.h"
#include "ui/widgets/texts/Colors.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
using GaugesTest = WidgetStage;

// The elite's bars, the lower one first, as the number of their picture and their length: "1:100% 2:50% ".
std::string barsOf(MonsterHead* head)
{
    // The outer loop follows the order of the children, and this is what puts the lower bar first.
    // A bar is recognised by its texture, so two sprites made from one file must share that
    // texture.
    std::string bars;
    for (Node* child : head->getChildren())
        for (int number = 1; number <= 5; ++number)
        {
            const Sprite* whole = Sprite::create(formatText("HPBar/elite_hp_%d.png", number));
            const Sprite* bar = dynamic_cast<Sprite*>(child);
            if (!bar->isVisible() || bar->getTexture() != whole->getTexture()) continue;
            bars += formatText(
                "%d:%.0f%% ", number, 100 * bar->getContentSize().width / whole->getContentSize().width);
        }
    return bars;
}
}

TEST_F(GaugesTest, AMonstersBarsDrainOneAfterAnother)
{
    // Ratio times count gives the bars that are left, with the pictures taken in turn from 1 to 5.
    // For 12 monsters at 10.25 / 12 the tenth bar is picture 5 and full, the eleventh is picture 1
    // at 25%, and the number is rounded up to x11. A ratio of 1.5 counts as 1, and -1 as 0.
    const std::tuple<int, float, const char*, const char*> cases[]{
        {3, 0.5f, "1:100% 2:50% ", "x2"},
        {12, 1.5f, "1:100% 2:100% ", "x12"},
        {12, 10.25f / 12, "5:100% 1:25% ", "x11"},
        {3, 0.1f, "1:30% ", "x1"},
        {3, -1, "1:0% ", "x1"}};
    for (const auto& [count, ratio, bars, left] : cases)
    {
        MonsterHead* head = MonsterHead::create(MonsterHead::Elite, nullptr, "Ghost", count);
        head->setHpRatio(ratio);
        EXPECT_EQ(barsOf(head), bars);
        EXPECT_THAT(shownTexts(head), ElementsAre("Ghost", left));
    }
    EXPECT_THAT(shownTexts(MonsterHead::create(MonsterHead::General, nullptr, "Rat", 5)), ElementsAre("Rat"));
    // Nothing is expected here except that a count of zero does not break the call.
    MonsterHead::create(MonsterHead::Boss, nullptr, "Nobody", 0)->setHpRatio(0.5f);
}

TEST_F(GaugesTest, ADeadMonstersHeadGoesUnlessItRises)
{
    MonsterHead* head = put(scene, MonsterHead::create(MonsterHead::Boss, nullptr, "Golem", 20));
    head->setHpRatio(0);
    wait(2);
    // Rising must call off the first countdown of about 3 s. The second zero starts a new one, so
    // the head is still there after 2.9 s and gone after 3.1 s.
    head->setHpRatio(1);
    wait(2);
    head->setHpRatio(0);
    wait(2.9f);
    EXPECT_TRUE(head->isVisible());
    wait(0.2f);
    EXPECT_FALSE(head->isVisible());
}

TEST_F(GaugesTest, SilverIsShortenedAndFlashesWhenItChanges)
{
    Multilanguage::getInstance()->loadStrings();
    // This is a reference into the player's record, so the assignments below change the record
    // itself.
    int& silver = player().silver = 99999;
    const Label* label = findLabel(put(scene, PlayerHeadWithTown::create(1)), "99999");
    ASSERT_NE(label, nullptr);
    wait(0.25f);
    EXPECT_EQ(label->getColor(), Honey);

    // Amounts from 100000 on are cut to whole ten thousands: 123456 shows 12, while 99999 stayed
    // in full. The colour compares with the amount before, so 100000 flashes red after 123456.
    const std::tuple<int, std::string, Color3> changes[]{
        {123456, "12" + text(BattleText::TenThousand), Green},
        {100000, "10" + text(BattleText::TenThousand), Red},
        {-5, "0", Red}};
    for (const auto& [amount, shown, flash] : changes)
    {
        silver = amount;
        notify(UiNotice::Silver);
        wait(0.2f);
        EXPECT_EQ(label->getText(), shown);
        EXPECT_EQ(label->getColor(), flash);
        wait(2);
        EXPECT_EQ(label->getColor(), Honey);
    }
}

TEST_F(GaugesTest, APortalIsAnOvalAndMoneyGrowsInSteps)
{
    // With a size of 80 the oval reaches 80 sideways but only 40 up: 39 above the middle is
    // inside, 41 is outside.
    EXPECT_TRUE(circleContainPoint({100, 100}, 80, {179, 100}));
    EXPECT_TRUE(circleContainPoint({100, 100}, 80, {100, 139}));
    EXPECT_FALSE(circleContainPoint({100, 100}, 80, {100, 141}));
    for (const auto& [amount, icon] :
         {std::pair{999, 680041}, {1000, 680042}, {9999, 680042}, {10000, 680043}})
        EXPECT_EQ(getDropIconFile(2990001, amount), formatText("ItemIcon/%d.png", icon));
}
