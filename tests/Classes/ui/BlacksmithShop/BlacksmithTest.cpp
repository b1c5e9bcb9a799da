/*
 * Checks the smith's rules of price, chance and choice against small tables that each test writes
 * itself, and then the stepper that sets amounts. The order matters: a rule object is built after
 * its table is written. SmithRules puts items straight into the world's bag and clears it at the
 * end, as the world outlives the test. Many rows are incomplete or out of order on purpose, to pin
 * down what a lookup gives when a row is absent.
 */
#include "game/items/ExplodeInheriteHleper.h"
#include "game/items/ItemAttribute.h"
#include "game/items/StrongRule.h"
#include "game/items/SyntheticJewelHelper.h"
#include "game/items/xilianHelper.h"
#include "game/tables/Tables.h"
#include "game/world/World.h"
#include "tests/Assets.h"
#include "tests/WidgetStage.h"
#include "ui/BlacksmithShop/parts/StepButton.h"
#include "ui/BlacksmithShop/popups/StrongProgress.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopModel.h"

namespace
{
// Equipment of levels 2, 20 and 70 in the table below: one inside the first range, one on a border
// and one beyond most tables.
constexpr int Plain = 100001, Fine = 100002, Grand = 100003;
constexpr int Stone = 2020101, Ruby = 2030101;

struct SmithRules : testing::Test
{
    SmithRules()
    {
        assets.write(
            "config/baseEquip.xm",
            "<BaseEquips><BaseEquip id='100001' levelFlag='2' quality='1' strengthenLv='10'/>"
            "<BaseEquip id='100002' levelFlag='20' quality='2'/><BaseEquip id='100003' "
            "levelFlag='70'/></BaseEquips>");
        parseTables();
    }
    // The items lie in a singleton and would otherwise count in the next test.
    ~SmithRules() override { World::getInstance()->getPlayerItemsMap().clear(); }

    static ITEM_ATTRIBUTE& own(int kind, int level = 0)
    {
        auto& items = World::getInstance()->getPlayerItemsMap();
        const int id = int(items.size()) + 1;
        // The map holds pointers, so this reference stays valid while further items are added.
        ITEM_ATTRIBUTE& item = *(items[id] = std::make_unique<ITEM_ATTRIBUTE>());
        item.playerItemId = id;
        item.itemId = kind;
        item.itemPlace = EItemPlace::Bag;
        item.playerEquipProp.strongLevel = level;
        return item;
    }

    static ITEM_ATTRIBUTE& ownStack(int kind, EItemPropSubclassType subclass, int count, int bind)
    {
        ITEM_ATTRIBUTE& item = own(kind);
        item.itemType = EItemType::Property;
        item.subclass = int(subclass);
        item.itemNumber = count;
        item.isBind = EBindStatus(bind);
        return item;
    }

    Assets assets;
};

struct Stepper : WidgetStage
{
    Stepper() { stepper = put(scene, StepInputControl::create({})).at(100, 100); }

    // The plus button of a stepper that stands at (100, 100).
    static constexpr float PlusX = 260, PlusY = 125;
    StepInputControl* stepper;
};
}

TEST_F(SmithRules, EnhancementGoesByTheRowOfTheNextLevel)
{
    assets.write(
        "config/strengthen.xm",
        "<qianghua><stoneWorth><qianghuashi value='1'/><qianghuashi value='3'/></stoneWorth>"
        "<baseMoney><equip value='101'/><equip value='200'/></baseMoney><coefficient>"
        "<equip lv='1' value='1.5' Worth='9' promote='0.5'/><equip lv='1' Worth='4'/><equip lv='2'/>"
        "<equip Worth='7' lv='3'/></coefficient></qianghua>");
    const StrongRule rule;
    EXPECT_EQ(rule.getStrongIncreaseRatio(1), 1.5f);
    EXPECT_EQ(rule.getStrongIncreaseRatio(2), 0);
    EXPECT_EQ(rule.getEquipFactor(&own(Plain, 2)), 0);
    // The base price changes every ten levels: 1 to 10 pay 101 * 1.5 = 151.5, rounded up to 152,
    // and 11 pays 200 * 1.5 = 300. Level 0 and level 21, for which there is no base price, give 0.
    for (auto [level, silver] : {std::pair{0, 0}, {1, 152}, {10, 152}, {11, 300}, {21, 0}})
        EXPECT_EQ(rule.getStrongConsume(level, 1), silver) << level;

    const ITEM_ATTRIBUTE* item = &own(Plain);
    // The first stone is worth 1 and the other, beyond the list, nothing: 1 of the 4 needed is 25
    // percent. The first row with lv 1 asks for 9, but it is not the one that counts here.
    EXPECT_EQ(rule.getStrongSuccessRate(item, {Stone, Stone + 5}), 25);
    // Twice 3 is more than the 4 needed, and the rate stops at 100.
    EXPECT_EQ(rule.getStrongSuccessRate(item, {Stone + 1, Stone + 1}), 100);
    EXPECT_EQ(StrongProgress::getRemainToPercent100(3, 5000, 1), 0);
}

TEST_F(SmithRules, BetterEquipmentTakesBetterJewels)
{
    // No table has been written yet, so there is no level to tell.
    EXPECT_EQ(StrongRule().getMinLevelStoneCanInlay(1), -1);
    assets.write(
        "config/strengthen.xm",
        "<qianghua><stoneData><stone equipLevMax='20' stoneLev='2'/><stone equipLevMax='40' stoneLev='4'/>"
        "<stone equipLevMax='60' stoneLev='6'/></stoneData></qianghua>");
    const StrongRule rule;
    // The upper bound is exclusive: level 20 already belongs to the row up to 40 and takes stones
    // of level 4. Level 70 lies past the last row and keeps its 6; a ruby is no equipment and gets
    // 0.
    for (auto [kind, level] : {std::pair{Plain, 2}, {Fine, 4}, {Grand, 6}, {Ruby, 0}})
        EXPECT_EQ(rule.getMaxInlayStoneLevel(kind), level) << kind;
    // The same borders read backwards: a jewel of level 3 is too good for the first row and needs
    // equipment of level 20.
    for (auto [jewel, level] : {std::pair{2, 1}, {3, 20}, {6, 40}, {7, 60}})
        EXPECT_EQ(rule.getMinLevelStoneCanInlay(jewel), level) << jewel;
}

TEST_F(SmithRules, ARollThatTheTableLacksCannotBePaid)
{
    assets.write(
        "config/recasting.xm", "<recasting><proportion><gaoji><pro level='2' stone='1,2'/><pro level='69' "
                               "stone='5'/></gaoji></proportion></recasting>");
    const xilianHelper rules;
    constexpr int None = xilianHelper::Unpayable;
    // The number of locks picks the entry of the list, so one lock on level 2 costs the second, 2,
    // and two locks find nothing. Level 20 goes by the next row upwards, 69, while level 70 lies
    // beyond it. Types without a section in the table cannot be paid either.
    const int cases[][4] = {{Plain, 1, 2, 2},    {Fine, 0, 2, 5},     {Plain, 2, 2, None},
                            {Grand, 0, 2, None}, {Plain, 0, 1, None}, {Plain, 0, 5, None}};
    for (const auto [kind, locks, type, stones] : cases)
        EXPECT_EQ(rules.getXilianStoneValue(&own(kind), locks, type), stones) << kind << locks << type;
    EXPECT_FALSE(isTopProperty({.drillFactor = 499}));
    EXPECT_TRUE(isTopProperty({.drillFactor = 500}));
}

TEST_F(SmithRules, PricesOfSalvageGoByThePlaceOfTheirRowsAndDoNotWrap)
{
    assets.write(
        "config/stithy.xm",
        "<stithy><proportion><pro id='9' num='1.5'/></proportion><consumes><consume lv='5'/>"
        "<consume lv='6' decompose='101' descent='10' price='7'/></consumes>"
        "<decomposesitem><item ID='2020101' decomposePrice='2000000000'/></decomposesitem></stithy>");
    const ExplodeInheriteHleper rules;
    // Quality 1 takes the first proportion whatever its id, and level 2 the second consume row
    // whatever its lv: 101 * 1.5 = 151.5, cut to 151.
    EXPECT_EQ(rules.getExplodeMoney(Plain, 3), 151);
    EXPECT_EQ(rules.getExplodeMoney(Fine, 1), -1);
    // Three times 2000000000 no longer fits into 32 bits.
    EXPECT_EQ(rules.getExplodeMoney(Stone, 3), 6'000'000'000);
    // Silver takes the proportion, 10 * 1.5; the gold below stays at the plain 7.
    EXPECT_EQ(rules.getInheritMoney(&own(Plain)), 15);
    EXPECT_EQ(rules.getInheritGold(&own(Plain)), 7);

    using enum InheritError;
    // The target has level 5 and its table row ends at 10, so a source of 10 is the last that
    // fits.
    for (auto [level, error] : {std::pair{5, SourceNotHigher}, {10, None}, {11, BeyondTarget}})
        EXPECT_EQ(rules.judgeInheritError(&own(Fine, level), &own(Plain, 5)), error) << level;
}

TEST_F(SmithRules, SynthesisGivesUpTheBestCopyInTheBag)
{
    // The highest level of all, but worn, and so not up for choice.
    own(Plain, 9).itemPlace = EItemPlace::Worn;
    // The better jewel loses, as the level is compared first. Between the two copies of level 2 a
    // jewel outweighs a top property.
    own(Plain, 1).playerEquipProp.inlayPropertyList.push_back({.inlayId = Ruby + 4});
    ITEM_ATTRIBUTE& best = own(Plain, 2);
    best.playerEquipProp.inlayPropertyList.push_back({.inlayId = Ruby});
    own(Plain, 2).playerEquipProp.vicePropertyList.push_back({.drillFactor = 500});
    EXPECT_EQ(SyntheticJewelHelper::getBestSuitForSynthesis(Plain), &best);
    EXPECT_EQ(SyntheticJewelHelper::getBestSuitForSynthesis(Fine), nullptr);
}

TEST_F(SmithRules, TheInlayTabCountsOnlyJewelsAndTellsBoundFromUnbound)
{
    using enum EItemPropSubclassType;
    const ITEM_ATTRIBUTE& going = ownStack(Ruby, Jewel, 2, 0);
    ownStack(Ruby, Jewel, 3, 0);
    const ITEM_ATTRIBUTE& bound = ownStack(Ruby, Jewel, 1, 4);
    const BlacksmithShopModel inlay(BlacksmithShopMenu::Inlay);
    // The stack that is going is left out: 2 + 3 - 2 = 3. The single bound ruby does not mix with
    // these and leaves 0.
    EXPECT_EQ(inlay.recount(going, true)->count, 3);
    EXPECT_EQ(inlay.recount(bound, true)->count, 0);
    EXPECT_FALSE(inlay.recount(ownStack(Stone, StrengtheningStone, 1, 0), false));
    // Synthesis does not ask about binding, so it finds 2 + 3 + 1 = 6.
    EXPECT_EQ(BlacksmithShopModel(BlacksmithShopMenu::Synthesis).recount(bound, false)->count, 6);
}

TEST_F(Stepper, GoesFasterTheLongerItIsHeldAndStopsAtItsEnd)
{
    tap(PlusX, PlusY);
    EXPECT_EQ(stepper->getValue(), 1);
    press(PlusX, PlusY);
    wait(0.9f);
    // In the first second it is still slow; two more seconds are enough to reach the limit of 99.
    EXPECT_GT(stepper->getValue(), 3);
    EXPECT_LT(stepper->getValue(), 10);
    wait(2);
    lift(PlusX, PlusY);
    EXPECT_EQ(stepper->getValue(), 99);
}

TEST_F(Stepper, GivesNoStepForACancelledTouchOrWhileHidden)
{
    press(PlusX, PlusY);
    TouchDispatcher::get().cancel(0, {PlusX, PlusY});
    // Time enough for many steps, if the cancelled touch still counted as held.
    wait(1);
    stepper->setVisible(false);
    tap(PlusX, PlusY);
    EXPECT_EQ(stepper->getValue(), 0);
}
