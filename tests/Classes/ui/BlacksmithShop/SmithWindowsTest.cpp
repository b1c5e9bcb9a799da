/*
 * Opens the smith's windows in a town and checks what they show and what they send. SmithWindows
 * writes tables with very large prices and logs a player in; the tests then put an item into the
 * bag, show a panel for it and read its texts after a frame. Taps and simulated replies drive the
 * rest, and SentRequests tells what would have gone to the server. For the reroll tests Bench
 * stands in for the window around a RerollFlow.
 */
#include "common/Texts.h"
#include "common/text/Format.h"
#include "game/items/ItemAttribute.h"
#include "game/tables/ItemTables.h"
#include "game/tables/Tables.h"
#include "tests/SentRequests.h"
#include "tests/Shown.h"
#include "tests/TownStage.h"
#include "ui/BlacksmithShop/parts/ShortcutStore.h"
#include "ui/BlacksmithShop/parts/StepButton.h"
#include "ui/BlacksmithShop/popups/SynthesisPanel.h"
#include "ui/BlacksmithShop/popups/XilianAgainPanel.h"
#include "ui/BlacksmithShop/tabs/BlacksmithShopControl.h"
#include "ui/BlacksmithShop/tabs/StrongStoneFrame.h"
#include "ui/widgets/notices/MsgBox.h"

#include <gmock/gmock.h>

using testing::Contains, testing::ElementsAre, testing::IsEmpty, testing::Not;

namespace
{
constexpr int Sword = 110144, Oilstone = 2020101, Ruby = 2030101;

struct Bench : RerollFlow::Host
{
    ITEM_ATTRIBUTE* getRerollItem() const override { return item; }
    RerollPrice getRerollPrice() const override { return {}; }
    // Sends nothing, so a roll goes on only when the test itself delivers a reply.
    void sendReroll(const ITEM_ATTRIBUTE&, bool) override {}
    void onAutomatic(bool) override {}

    ITEM_ATTRIBUTE* item = nullptr;
};

struct SmithWindows : TownStage
{
    // The smith reads his tables once: 200 recipes for jewels, and prices of which two exceed 32 bits.
    SmithWindows()
    {
        // Three groups: jewels, special items and an empty one. The only special recipe costs
        // 2147483647, so that already two of them exceed a signed 32-bit number.
        writeTable(
            "combineBase",
            "<combine><combineBase><combineType>" + jewelRecipes(200) +
                "</combineType></combineBase><combineBase><combineType>"
                "<combineDate productID='2020102' combineMaterial='2020101,1' silver='2147483647'/>"
                "</combineType></combineBase><combineBase/></combine>");
        writeTable(
            "recasting",
            "<recasting><proportion><putong><pro level='99' stone='2000000000' silver='1'/></putong>"
            "</proportion></recasting>");
        // The tables stay loaded from one test to the next, so they have to be written before the
        // first parse. A test that changes a table later must parse again itself.
        if (!getBaseEquipData(Sword)) parseTables();
        logIn(60);
        enter(Map::Town);
    }
    ~SmithWindows() override { world().getPlayerItemsMap().clear(); }

    // Recipes of which only the last one takes rubies.
    static std::string jewelRecipes(int count)
    {
        std::string rows;
        for (int number = 1; number <= count; ++number)
            rows += formatText(
                "<combineDate productID='2030102' productName='Recipe %d' combineMaterial='%d,3'/>", number,
                number == count ? Ruby : Ruby + 1);
        return rows;
    }

    static int own(int kind, EItemType type)
    {
        const int id = int(world().getPlayerItemsMap().size()) + 1;
        ITEM_ATTRIBUTE& item = *(world().getPlayerItemsMap()[id] = std::make_unique<ITEM_ATTRIBUTE>());
        item.playerItemId = id;
        item.itemId = kind;
        item.itemType = type;
        item.itemPlace = EItemPlace::Bag;
        item.itemNumber = 1;
        // The panels ask for an item by its id, so the id is returned and not the item.
        return id;
    }

    std::vector<std::string> show(GameWindow* window)
    {
        put(world().getScene(), window).center().at(480, 320);
        return shown();
    }
    std::vector<std::string> shown()
    {
        // A frame has to pass before changes reach the texts.
        step();
        return shownTexts(world().getScene());
    }
};
}

TEST_F(SmithWindows, OfTwoHundredRecipesOnlyThoseInSightAreDrawn)
{
    const auto texts = show(SynthesisPanel::create(own(Ruby, EItemType::Property)));
    // The panel opens at the recipe for the item it was given, here the last one, and with one
    // ruby of the three needed.
    EXPECT_THAT(texts, Contains("Recipe 200"));
    EXPECT_THAT(texts, Contains("1/3"));
    EXPECT_THAT(texts, Not(Contains("Recipe 190")));

    press(700, 480);
    // Drawn down in small steps, with a frame after each. The rows follow the finger, so earlier
    // recipes come into sight and the last one leaves it.
    for (int y = 480; y >= 100; y -= 20)
    {
        slide(700, y);
        step();
    }
    lift(700, 100);
    EXPECT_THAT(shown(), Contains("Recipe 190"));
    EXPECT_THAT(shown(), Not(Contains("Recipe 200")));
}

TEST_F(SmithWindows, ThePriceOfSeveralSpecialItemsDoesNotWrap)
{
    SentRequests& server = SentRequests::get();
    show(SynthesisPanel::create(own(Oilstone, EItemType::Property)));
    tap(325, 220);   // plus
    // Two at 2147483647 each.
    EXPECT_THAT(shown(), Contains("4294967294"));
    tap(258, 122);
    EXPECT_THAT(server.take(), IsEmpty());
}

TEST_F(SmithWindows, ThePriceOfMissingStonesDoesNotWrap)
{
    // The roll asks for 2000000000 stones, none of which the player owns; their price in full is
    // far beyond 4294967295.
    EXPECT_THAT(show(XilianAgainPanel::create(own(Sword, EItemType::Equipment))), Contains("10000000000"));
}

TEST_F(SmithWindows, ARollIsOverWithItsResultOrARefusal)
{
    Bench bench;
    bench.item = world().getItemById(own(Sword, EItemType::Equipment));
    RerollFlow* flow =
        put(world().getScene(), RerollFlow::create(&bench, RerollFlow::Caution::AsksForStonesOnly));
    flow->beginAutomatic();
    steps(20);
    // The flow asks before it rolls, and nothing is sent until the box is answered.
    tapOn(text(Text::Ok));
    wait(1);
    PendingReply::onReply(MessageId::RerollProperties, 0);
    // The first reply merely accepts the roll; the wait ends with the message that brings the
    // result.
    EXPECT_TRUE(flow->awaitsResult());
    PendingReply::onReply(MessageId::RerollResult, 0);
    EXPECT_FALSE(flow->awaitsResult());

    // In automatic mode a handled result leads to the next roll after a moment, without another
    // question.
    flow->onResult({});
    wait(1);
    EXPECT_TRUE(flow->awaitsResult()) << "of the next roll";
    // A code other than 0 is a refusal. No result will follow, so both the wait and the automatic
    // rolling end.
    PendingReply::onReply(MessageId::RerollProperties, 5);
    EXPECT_FALSE(flow->awaitsResult());
    EXPECT_FALSE(flow->isAutomatic());
}

TEST_F(SmithWindows, OnlyTheRowsOfTheTabCount)
{
    Bench bench;
    bench.item = world().getItemById(own(Sword, EItemType::Equipment));
    std::vector<PlayerEquipViceProp>& properties = bench.item->playerEquipProp.vicePropertyList;
    // The one top property stands in the last row. As the sixth it is beyond what the tab looks
    // at; as the fifth it is found.
    for (std::size_t count : {6, 5})
    {
        properties.assign(count, {});
        properties.back().drillFactor = 500;
        const RerollFlow* tab = RerollFlow::create(&bench, RerollFlow::Caution::AsksForStonesOnly);
        EXPECT_EQ(tab->isGoldNotLock(properties), count == 5);
    }
}

TEST_F(SmithWindows, TheTotalOfAQuickBuyDoesNotWrap)
{
    writeTable(
        "baseProperty",
        "<BasePropertys><BaseProperty id='2020199' module='1101' buyPrice='2000000000'/></BasePropertys>");
    // Needed here, because the fixture does not parse again once the equipment is known.
    parseTables();
    // The same item twice, each at 2000000000, which is more than a signed 32-bit number holds.
    EXPECT_THAT(show(ShortcutStore::create({2020199, 2020199})), Contains("4000000000"));
}

TEST_F(SmithWindows, AHeldButtonGivesNoStepsUnderABox)
{
    StepInputControl* stones = put(world().getScene(), StepInputControl::create(nullptr)).at(100, 100);
    press(250, 115);   // plus
    steps(20);
    const int before = stones->getValue();
    // Shows that the button really was counting, or standing still under the box would prove
    // nothing.
    EXPECT_GT(before, 0);
    ShowMsgBox("Not enough gold", "", MsgBox::Ok);
    // The finger is still down all this time, and the box alone has to stop the steps.
    wait(1);
    lift(250, 115);
    EXPECT_EQ(stones->getValue(), before);
}

TEST_F(SmithWindows, TheRingListsItsStonesAndWhichOfThemAreBound)
{
    BlacksmithPropScrollFrame* picker = put(world().getScene(), BlacksmithPropScrollFrame::create(1, 5));
    picker->addStacks({{Oilstone, 1, 4}, {Oilstone + 1, 5, 0}});
    const StrongStoneFrame* ring = put(world().getScene(), StrongStoneFrame::create(picker));
    // The first stack holds a single stone and is used up by the first click, yet the second stack
    // keeps its cell 1 for the clicks that follow.
    for (int cell : {0, 1, 1}) picker->onDoubleClick(picker->getFrame(cell));
    // One entry per stone, not per stack. The status 4 is told as 1, so the second number says
    // just whether the stone is bound.
    EXPECT_EQ(ring->getStoneStr(), "2020101,1#2020102,0#2020102,0");
}

TEST_F(SmithWindows, AGuideCanPointIntoTheRerollPopup)
{
    enterTown();
    XilianAgainPanel* popup = XilianAgainPanel::create(own(Sword, EItemType::Equipment));
    show(popup);
    EXPECT_TRUE(tutorial().isOnTop(GuideWindow::Rerolling));
    const std::pair<int, Point> elements[] = {
        {801, {157, 474}}, {802, {157, 474}}, {804, {700, 400}}, {805, {373, 74}}};
    for (const auto& [element, middle] : elements)
    {
        const auto rect = tutorial().GetUIElementRect(GuideWindow::Rerolling, element);
        // A rectangle has to exist and also hold the point where the element is drawn; 801 and 802
        // cover the same spot.
        EXPECT_TRUE(rect && rect->contains(middle)) << element;
    }

    const auto close = tutorial().GetUIElementRect(GuideWindow::Rerolling, GuideElement::Close);
    // Without a rectangle there would be nothing to read the middle from below.
    ASSERT_TRUE(close);
    tap(close->x + close->width / 2, close->y + close->height / 2);
    step();
    EXPECT_FALSE(tutorial().isOnTop(GuideWindow::Rerolling));
}

TEST_F(SmithWindows, TheControlAsksOnlyAboutHolesThatThereAre)
{
    SentRequests& server = SentRequests::get();
    // Holes run from 1 to 4, so 0 and 5 lie just outside and only the calls for 4 are sent.
    for (int hole : {0, 4, 5})
    {
        BlacksmithShopControl::_drillEquip(7, hole);
        BlacksmithShopControl::_inlayJewel(7, hole, Ruby);
        BlacksmithShopControl::_removeJewel(7, hole);
    }
    // No item has the id 0, so this sends nothing although the hole is a valid one.
    BlacksmithShopControl::_removeJewel(0, 1);
    BlacksmithShopControl::_strongEquip(7, 3, 1);
    // The 5 names a property and not a hole, so the limit of four does not apply; true goes out as
    // 1.
    BlacksmithShopControl::_xilianLockAdditionalProperty(7, 5, true);
    EXPECT_THAT(
        server.take(),
        ElementsAre(
            requestOf(MessageId::DrillHole, 7, 4), requestOf(MessageId::InlayJewel, 7, 4, Ruby),
            requestOf(MessageId::RemoveJewel, 7, 4), requestOf(MessageId::StrengthenEquip, 7, 3, 1),
            requestOf(MessageId::LockProperty, 7, 5, 1)));
}
