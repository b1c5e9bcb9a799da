/*
 * Checks the tooltip's buttons and texts, and the bag that is shown beside other windows. The
 * fixture logs in at level 60 with a bag of 25 places, and items are put straight into the world's
 * map. Tests then send the notices that a server's message would cause and look at the texts or
 * nodes on the screen. Locks and cooldowns run with the steps that a test takes, so time passes
 * there without waiting.
 */
#include "ui/Tooltip/Tooltip.h"

#include "common/Texts.h"
#include "engine/scene/RadialProgress.h"
#include "game/tables/ItemTables.h"
#include "game/tables/Tables.h"
#include "sample/server/Values.h"
#include "tests/Cooldown.h"
#include "tests/SentRequests.h"
#include "tests/Shown.h"
#include "tests/TownStage.h"
#include "ui/Backpack/BackpackView.h"
#include "ui/Backpack/StorageWindows.h"
#include "ui/BlacksmithShop/JewelDescription.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/Tooltip/TooltipButtons.h"
#include "ui/Tooltip/TooltipScrollBox.h"
#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/items/ItemFrameHelper.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::ElementsAre;
using testing::Not;

namespace
{
constexpr int Sword = 110144, Breastplate = 110201, Potion = 2010101, Ruby = 2030102;
// An empty slot, which keeps the buttons after it in their places.
constexpr auto Gap = TOOLTIP_BUTTON_NONE;

// Searches depth first, beginning with the node itself, and returns the first match or null.
template <class Kind>
Kind* findIn(Node* node)
{
    if (auto* found = dynamic_cast<Kind*>(node)) return found;
    for (Node* child : node->getChildren())
        if (Kind* found = findIn<Kind>(child)) return found;
    return nullptr;
}

struct TooltipTest : TownStage
{
    TooltipTest()
    {
        Multilanguage::getInstance()->loadStrings();
        parseTables();
        logIn(60);
        player().bagNumber = 25;
        enterTown();
    }
    // The world outlives the fixture, and items left in its map would show up in the next test's
    // bag.
    ~TooltipTest() override { world().getPlayerItemsMap().clear(); }

    // The stack always has the id 1, so another call replaces it and ends the earlier reference.
    static ITEM_ATTRIBUTE& givePotions(int count)
    {
        auto& item = *(world().getPlayerItemsMap()[1] = std::make_unique<ITEM_ATTRIBUTE>());
        item.playerItemId = item.itemPosition = 1;
        item.itemId = Potion;
        item.itemType = EItemType::Property;
        item.itemPlace = EItemPlace::Bag;
        item.itemNumber = count;
        return item;
    }
};
}

TEST_F(TooltipTest, ButtonsKeepTheirSlots)
{
    // There are six slots whatever the item can do. Without the gaps, a button would answer to the
    // handle of another slot.
    EXPECT_THAT(
        getTooltipButtons(Breastplate, TOOLTIP_NOTIFY_EQUIPPED),
        ElementsAre(
            TOOLTIP_BUTTON_ENHANCE, TOOLTIP_BUTTON_INLAY, Gap, TOOLTIP_BUTTON_INHERIT, Gap,
            TOOLTIP_BUTTON_UNEQUIP));
    EXPECT_THAT(
        getTooltipButtons(Potion, TOOLTIP_NOTIFY_BAG),
        ElementsAre(Gap, Gap, Gap, Gap, TOOLTIP_BUTTON_USE, TOOLTIP_BUTTON_SELL));

    // At level 10 the same place offers less: inlay and inherit leave gaps, and the other two
    // buttons do not move.
    logIn(10);
    EXPECT_THAT(
        getTooltipButtons(Sword, TOOLTIP_NOTIFY_EQUIPPED),
        ElementsAre(TOOLTIP_BUTTON_ENHANCE, Gap, Gap, Gap, Gap, TOOLTIP_BUTTON_UNEQUIP));
}

TEST_F(TooltipTest, AButtonIsAnsweredByTheHandleInItsSlot)
{
    std::vector<int> heard;
    // Five empty handles fill the slots 0 to 4, so the one added next has index 5, the slot of the
    // buy button.
    TipTargetHandles handles(5);
    handles.push_back(
        {world().getScene(), [&](Tooltip* tip) { heard.push_back(tip->getCurrentTooltipButtonType()); }});
    // The weak pointer turns null when the box goes, which shows below whether a tap has closed
    // it.
    WeakPtr<Node> box = ShowTooltipByItemId({}, Potion, TOOLTIP_NOTIFY_STORE_BUY, handles);
    // This tap comes before the first step and must neither call the handle nor close the box.
    tapOn(findLabel(box.get(), text(Text::Buy)));   // so soon that nobody has seen it
    EXPECT_TRUE(box);
    steps(20);
    tapOn(findLabel(box.get(), text(Text::Buy)));
    EXPECT_THAT(heard, ElementsAre(TOOLTIP_BUTTON_BUY));
    EXPECT_FALSE(box);
}

TEST_F(TooltipTest, AKindShowsAPlaceholderForEachExtraProperty)
{
    const std::string line = "A random property";
    // The four lines are in one label, so they are compared as one text with line breaks.
    EXPECT_THAT(
        shownTexts(ShowTooltipByItemId({}, Sword)), Contains(line + "\n" + line + "\n" + line + "\n" + line));
}

TEST_F(TooltipTest, AJewelDoesOneThingOnWeaponsAndAnotherOnArmour)
{
    EXPECT_EQ(getJewelDescription(Ruby, Sword), "Attack+12");
    EXPECT_EQ(getJewelDescription(Ruby, Breastplate), "Armour+8");
    EXPECT_EQ(getJewelDescription(Potion, Sword), "");
}

TEST_F(TooltipTest, TheBagDropsAChangedItemThatHasLeftIt)
{
    ITEM_ATTRIBUTE& potions = givePotions(17);
    Node* bag = put(world().getScene(), BackpackView::create(BackpackView::InCharacterPanel));
    ASSERT_THAT(shownTexts(bag), Contains("17"));

    // The place changes between the two notices, as when an item is moved away. The second notice
    // says that it was added, so the bag has to look at itemPlace before it shows the stack.
    notify(UiNotice::BackpackItemRemoved, 0, potions);
    potions.itemPlace = EItemPlace::Warehouse;
    notify(UiNotice::BackpackItemAdded, 0, potions);
    EXPECT_THAT(shownTexts(bag), Not(Contains("17")));
}

TEST_F(TooltipTest, AnOpenPanelKeepsItsBag)
{
    // This bag is part of an open panel. Both windows below want a bag beside them, and taking
    // this one would leave the panel without it.
    Node* panel = Node::create();
    const Node* bag = put(panel, BackpackView::create(BackpackView::InCharacterPanel));
    openInScene(panel, SceneTag::FeaturePanel);
    ShowWarehouseWithBackpack();
    ShowShopWithBackpack(GeneralStoreId);
    EXPECT_EQ(bag->getParent(), panel);
}

TEST_F(TooltipTest, TheBagsLockKeepsRunningInAnotherWindow)
{
    Node* bag = put(world().getScene(), BackpackView::create(BackpackView::InCharacterPanel));
    // The lock has 60 seconds left when the message comes.
    CReadNetData minuteLeft = packetOf(MessageId::BackpackLockTime, typed(60, 0));
    notify(UiNotice::BackpackLockTime, 0, minuteLeft);

    ShowWarehouseWithBackpack();
    // The bag has moved to the warehouse's window, and its lock must go on there without a new
    // message.
    ASSERT_EQ(bag->getParent()->getTag(), SceneTag::FeaturePanel);
    step();
    // Thirty steps of one second leave half of the 60, so the circle should stand near 50 percent.
    for (int second = 0; second < 30; ++second) step(1);
    EXPECT_NEAR(findIn<RadialProgress>(bag)->getPercentage(), 50, 2);
}

TEST_F(TooltipTest, CooldownsShowAgainAfterARefusedTidy)
{
    constexpr int Group = 1;
    SentRequests::get();
    givePotions(17);
    Node* bag = put(world().getScene(), BackpackView::create(BackpackView::InCharacterPanel));
    // From here the bag waits for a reply. The cooldown that begins meanwhile is not shown on its
    // frames yet.
    tapOn(findLabel(bag, "Tidy"));
    ItemFrameHelper::getInstance()->addCdgroupWithCd(Group, 15);
    reportCooldown(Group, 0);
    ASSERT_FALSE(findIn<ItemFrame>(bag)->isCoolingDown());

    // A refusal brings no new list of items that would redraw the frames, so the reply itself must
    // bring the cooldown back.
    PendingReply::onReply(MessageId::TidyBackpack, 10801);
    EXPECT_TRUE(findIn<ItemFrame>(bag)->isCoolingDown());
    // The helper is shared, and its running cooldown would otherwise reach later tests.
    ItemFrameHelper::getInstance()->clearData();
}
