/*
 * Plays through the shop windows by touch: mall, VIP zone, points exchange, gift bags, stores,
 * buy-back and alchemist. The helpers of Shops open a window or answer it with a list, the tests
 * tap on texts or places, and the outcome is read from the labels shown and the requests sent.
 * requests.take() hands over what was sent since the last call, so a test empties it before the
 * step it wants to check. Where a test goes on after a request, LoadingManager is told that the
 * answer has come.
 */
#include "game/items/ItemAttribute.h"
#include "net/MessageIds.h"
#include "proto/MallActivityProto.pb.h"
#include "proto/MallProto.pb.h"
#include "proto/MallSpecialProto.pb.h"
#include "tests/WindowStage.h"
#include "ui/Backpack/StorageWindows.h"
#include "ui/Friends/FriendNotices.h"
#include "ui/Friends/MallFriendList.h"
#include "ui/Mall/Mall.h"
#include "ui/Mall/MallPanel.h"
#include "ui/Mall/Prices.h"
#include "ui/Metallurgy/CAlchemist.h"
#include "ui/Metallurgy/MetallurgyTexts.h"
#include "ui/PointsExchange/PointsExchange.h"
#include "ui/Recharge/SaleGiftBag.h"
#include "ui/Store/ShopPanel.h"
#include "ui/Store/StoreKinds.h"
#include "ui/widgets/Layers.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using namespace std::string_literals;

namespace
{
constexpr int HealingPotion = 2010101, ManaPotion = 2010201, Sword = 110101, Unknown = 2019999;
constexpr int PipsStore = 1, Smithy = 2;

struct Receiver : Object
{
    bool init()
    {
        listen(FriendNotice::Picked, &Receiver::onPicked);
        return true;
    }
    // The notice carries an index, which is turned into a name at once, while it still fits the
    // list of friends.
    void onPicked(int index) { name = pickedFriend(index).value().name; }

    std::string name;
};

struct Shops : WindowStage
{
    // Each offer has its item's id.
    static void listMall(std::initializer_list<int> itemIds, int price = 5)
    {
        proto::mall::Mall list;
        for (int itemId : itemIds)
        {
            proto::mall::MallInfo& offer = *list.add_malllist();
            offer.set_mallid(itemId);
            offer.set_itemid(itemId);
            offer.set_malltype(1);
            offer.set_selltype(1);
            offer.set_price(price);
            offer.set_times(1);
            offer.set_total(1);
        }
        answer(MessageId::Mall, UiNotice::Mall, list.SerializeAsString());
    }

    // Offer n has 10 n left.
    static void listVipOffers(int count)
    {
        proto::mallActivity::MallActivity list;
        for (int id = 1; id <= count; ++id)
        {
            auto& offer = *list.add_malllist();
            offer.set_mallactivityid(id);
            offer.set_itemid(HealingPotion);
            offer.set_maxnubplayer(10 * id);
        }
        answer(MessageId::VipZone, UiNotice::VipZone, list.SerializeAsString());
    }

    // The window is opened before the list is sent, so that it is there to receive the answer.
    // Whatever it asked for on opening is dropped, and the caller sees its own requests alone.
    PointsExchange* openExchange(int count)
    {
        PointsExchange* exchange = PointsExchange::create(PointsExchange::OfEvents);
        openInScene(exchange);
        proto::mallSpecial::MallSpecial list;
        for (int id = 1; id <= count; ++id)
        {
            auto& goods = *list.add_mallspeciallist();
            goods.set_id(id);
            goods.set_goods(std::to_string(HealingPotion) + ",1");
            goods.set_limited(10 * id);
        }
        answer(MessageId::PointsShop, UiNotice::PointsShop, list.SerializeAsString());
        requests.take();
        return exchange;
    }

    // Waits for the window to open, drops the requests made by opening it, and looks for the
    // ShopPanel among the window's direct children. Returns null if there is none.
    ShopPanel* openStore(int storeId)
    {
        ShowShopWithBackpack(storeId);
        wait(0.8f);
        requests.take();
        Node* window = world().getScene()->getChildByTag(SceneTag::FeaturePanel);
        for (Node* child : window->getChildren())
            if (auto* panel = dynamic_cast<ShopPanel*>(child)) return panel;
        return nullptr;
    }

    // The world's map owns the item, so the pointer holds for as long as the entry stays. Using a
    // playerItemId again frees the item that had it before.
    static ITEM_ATTRIBUTE* addSoldItem(int playerItemId, int itemId)
    {
        auto& item = world().getPlayerItemsMap()[playerItemId] = std::make_unique<ITEM_ATTRIBUTE>();
        item->playerItemId = playerItemId;
        item->itemId = itemId;
        item->itemType = EItemType::Property;
        item->itemPlace = EItemPlace::BuyBack;
        item->itemNumber = 1;
        return item.get();
    }

    // An icon over the store's list.
    static UIDragButton* addIcon(StoreRows& listener, void* carried)
    {
        UIDragButton* icon = UIDragButton::create(Sprite::create("PublicResource/ItemBox/ItemSlot.png"));
        icon->setListener(&listener);
        icon->setUserData(carried);
        return put(world().getScene(), icon).center().at(200, 150).z(10).priority(-100);
    }
};
}

// listMall sets no VIP price, so the offer has 0 there. The player meets the conditions for VIP
// prices, yet 0 must count as no price given and the normal 40 applies.
TEST_F(Shops, AnOfferWithoutAVipPriceIsNotFreeForVipPlayers)
{
    player().playerVip = {.level = 5, .isVip = 1};
    listMall({HealingPotion}, 40);
    world().getMall()->getMallDataByItemId(HealingPotion)->isVip = 1;
    EXPECT_EQ(getPrice(HealingPotion), 40);
    player().playerVip = {};
}

// A new list drops the choice even if the chosen item is on it again, so Buy opens no
// confirmation. The second half has the confirmation open already: the mana potion is missing from
// the new list, and Confirm must not send a request for it.
TEST_F(Shops, ASecondListOfTheMallReplacesThePageAndTheChoice)
{
    openInScene(MallPanel::create());
    listMall({HealingPotion});
    tapOn("Small healing potion");
    listMall({HealingPotion, ManaPotion});
    tapOn("Buy");
    EXPECT_EQ(timesShown("Confirm"), 0);

    tapOn("Small mana potion");
    tapOn("Buy");
    listMall({HealingPotion});
    requests.take();
    tapOn("Confirm");
    EXPECT_THAT(requests.take(), IsEmpty());
}

// Two potions cost 3,000,000,000, above INT_MAX. Wrapped to 32 bits the total would be
// -1,294,967,296, which any player could pay, and the request would go out.
TEST_F(Shops, ATotalBeyond32BitsIsMoreThanThePlayerHas)
{
    player().gold = INT_MAX;
    openInScene(MallPanel::create());
    listMall({HealingPotion}, 1'500'000'000);
    tapOn("Small healing potion");
    tapOn("Buy");
    requests.take();

    press(580, 270);   // the last wheel, by one
    for (int y = 272; y <= 312; y += 2)
    {
        slide(580, y);
        step();
    }
    wait(0.5f);
    lift(580, 312);
    wait(1);
    EXPECT_EQ(timesShown("3000000000"), 1);
    tapOn("Confirm");
    EXPECT_EQ(timesShown(text(Text::NotEnoughGoldBuy)), 1);
    EXPECT_THAT(requests.take(), IsEmpty());
}

// The second list would bring an offer with 30 left, but the zone keeps the first list. Offer 1 is
// sent, then offer 2 is chosen before the reply comes; the 9 left must go to offer 1, and offer 2
// keeps its 20.
TEST_F(Shops, TheVipZoneTakesOneListAndAReplyChangesTheOfferThatWasSent)
{
    openInScene(MallPanel::create());
    listMall({});
    tapOn("VIP");
    listVipOffers(2);
    listVipOffers(4);
    EXPECT_EQ(timesShown("Left: 10"), 1);
    EXPECT_EQ(timesShown("Left: 30"), 0);

    tapOn("Left: 10");
    tapOn("Buy");
    tapOn("Confirm");
    EXPECT_THAT(requests.take(), Contains(requestOf(MessageId::BuyVipZoneItem, "1"s, "1"s)));
    LoadingManager::Instance()->OnMsg(MessageId::BuyVipZoneItem, 0);
    tapOn("Left: 20");
    answer(MessageId::BuyVipZoneItem, UiNotice::BuyVipZoneItem, typed(9, 0));
    EXPECT_EQ(timesShown("Left: 9"), 1);
    EXPECT_EQ(timesShown("Left: 20"), 1);
}

TEST_F(Shops, AReplyOfTheExchangeChangesTheGoodsThatWereSent)
{
    PointsExchange* exchange = openExchange(2);
    tapOn("Left: 20");
    // Goods 3 are not on the list of two, so this call sends nothing and the one request belongs
    // to goods 1. Goods 2 stay chosen throughout, yet the reply lowers the count of goods 1.
    exchange->confirmBuyCallBack(3);
    exchange->confirmBuyCallBack(1);
    EXPECT_THAT(
        requests.take(), ElementsAre(requestOf(MessageId::BuyWithPoints, 1, PointsExchange::OfEvents)));
    answer(MessageId::BuyWithPoints, UiNotice::BuyWithPoints, typed(1, 0));
    EXPECT_EQ(timesShown("Left: 0"), 1);
    EXPECT_EQ(timesShown("Left: 20"), 1);
}

// The two taps are 15 units apart on the same card. The first falls on the part that is cut off
// and chooses nothing, so Buy has nothing to confirm; the second falls on the visible part.
TEST_F(Shops, ACardTakesNoTouchWhereItIsOutOfSight)
{
    openExchange(9);
    tap(300, 85);   // between the grid and the bar, where the third row goes on
    tapOn("Buy");
    EXPECT_EQ(timesShown("Confirm"), 0);
    tap(300, 100);
    tapOn("Buy");
    EXPECT_EQ(timesShown("Confirm"), 1);
}

// Selene is chosen at index 1. When Borin leaves she moves to index 0 and must still be the one
// picked, so the choice cannot be kept as an index. When she leaves herself, Pick tells nobody,
// rather than naming Yen, who has moved up.
TEST_F(Shops, TheFriendWhoIsPickedIsTheOneWhoWasChosen)
{
    Friend& friends = *Friend::getInstance();
    for (int id = 0; const char* name : {"Borin", "Selene", "Yen"})
    {
        PlayerFriend entry;
        entry.name = name;
        entry.friendId = ++id;
        friends.push_back(entry);
    }
    const RefPtr<Receiver> receiver = created(new Receiver);

    for (const auto& [leaver, picked] : {std::pair{1, "Selene"}, {2, ""}})
    {
        openInScene(MallFriendList::create());
        tapOn("Selene");
        friends.eraseFriendList(leaver);
        tapOn("Pick");
        // Reading the name also empties it, so a name from the first round cannot pass for an
        // answer in the second.
        EXPECT_EQ(std::exchange(receiver->name, ""), picked);
    }
    friends.clearFriendList();
}

TEST_F(Shops, TheGiftBagsKeepToTheChosenRowAndToTheBagThatWasNamed)
{
    constexpr int HealersBag = 2060151, SmithsBag = 2060152, JewellersBag = 2060153;
    listMall({HealersBag, SmithsBag, JewellersBag});
    openInScene(SaleGiftBag::create());
    tapOn("Smith's bag");
    answer(MessageId::BuyMallItem, UiNotice::BuyMallItem, typed(HealingPotion, 0, 0));
    // A bag's name is shown twice while it is chosen. The reply names a potion that is no bag, so
    // it leaves the choice alone.
    EXPECT_EQ(timesShown("Smith's bag"), 2);

    tapOn("Buy");
    answer(MessageId::BuyMallItem, UiNotice::BuyMallItem, typed(HealersBag, 0, 1));
    // Once the healer's bag is gone, the chosen second row holds the jeweller's bag. The question
    // opened by Buy was about the smith's bag, and OK must still buy that one.
    EXPECT_EQ(timesShown("Jeweller's bag"), 2);
    steps(20);
    tapOn("OK");
    EXPECT_THAT(
        requests.take(), ElementsAre(requestOf(MessageId::BuyMallItem, std::to_string(SmithsBag), "1"s)));
}

// The second article is offered while the picker for the first is open and must not change what
// Buy sends. At the end the picker is open again and has to vanish together with the store's
// window, or it would go on without its store.
TEST_F(Shops, ThePickerBuysWhatItWasOpenedForAndGoesWithTheStore)
{
    ShopPanel* store = openStore(PipsStore);
    store->selectAndPrepareSellItem(articleOf(HealingPotion).get());
    store->selectAndPrepareSellItem(articleOf(ManaPotion).get());
    steps(20);
    tapOn("Buy");
    EXPECT_THAT(requests.take(), ElementsAre(requestOf(MessageId::BuyItem, HealingPotion, 2, 1)));
    LoadingManager::Instance()->OnMsg(MessageId::BuyItem, 0);

    store->selectAndPrepareSellItem(articleOf(ManaPotion).get());
    EXPECT_EQ(timesShown("Cancel"), 1);
    world().getScene()->removeChildByTag(SceneTag::FeaturePanel);
    EXPECT_EQ(timesShown("Cancel"), 0);
}

// The item with the unknown id gets no row and must not stop those after it. Two items then leave
// the list: the expired one goes silently, while the one that was asked for brings the message.
// The request has to be remembered until then to tell them apart.
TEST_F(Shops, TheBuyBackListSkipsWhatIsUnknownAndLosesWhatHasLeft)
{
    ITEM_ATTRIBUTE* expired = addSoldItem(1, HealingPotion);
    addSoldItem(2, Unknown);
    ITEM_ATTRIBUTE* wanted = addSoldItem(3, 2010103);
    ShopPanel* store = openStore(Smithy);
    tapOn("Buy back");
    EXPECT_EQ(timesShown("Great healing potion"), 1);

    store->repurchaseItems(wanted->playerItemId);
    notify(UiNotice::RepurchaseItemRemoved, 0, *expired);
    EXPECT_EQ(timesShown("Small healing potion"), 0);
    EXPECT_EQ(timesShown("It is yours again."), 0);
    notify(UiNotice::RepurchaseItemRemoved, 0, *wanted);
    EXPECT_EQ(timesShown("It is yours again."), 1);
    LoadingManager::Instance()->OnMsg(MessageId::RepurchaseItem, 0);
}

TEST_F(Shops, AnIconOfGoodsBuysByItsTooltipByTwoTapsAndByADropOnTheBag)
{
    TradeBoxController rows;
    rows.setOwner(openStore(Smithy));
    const auto sword = articleOf(Sword);
    const UIDragButton* icon = addIcon(rows, sword.get());
    // Waits a second for a single tap to take effect, then ends the wait for the answer. It takes
    // the requests as well, so each call tells whether exactly one purchase was sent since the
    // last.
    const auto isBought = [this] {
        wait(1);
        LoadingManager::Instance()->OnMsg(MessageId::BuyItem, 0);
        return std::ranges::count(requests.take(), requestOf(MessageId::BuyItem, Sword, 1, 1)) == 1;
    };

    tapOn(icon);
    EXPECT_FALSE(isBought());
    tapOn("Buy");
    EXPECT_TRUE(isBought());

    tapOn(icon);
    tapOn(icon);
    EXPECT_TRUE(isBought());

    // Holding the icon for 0.6 seconds makes the movement a drag. A drop at x 700 is on the bag
    // and buys; one at 400 does not.
    for (const auto& [x, isOnBag] : {std::pair{400, false}, {700, true}})
    {
        press(200, 150);
        wait(0.6f);
        slide(300, 300);
        slide(x, 300);
        lift(x, 300);
        EXPECT_EQ(isBought(), isOnBag) << x;
    }
}

// The request names the player's own item, 7, and not the kind of item, since several sold items
// may be of one kind.
TEST_F(Shops, AnIconOfASoldItemBuysItBackByItsTooltip)
{
    ITEM_ATTRIBUTE* sold = addSoldItem(7, HealingPotion);
    RepurchaseBoxController rows;
    rows.setOwner(openStore(Smithy));
    tapOn(addIcon(rows, sold));
    wait(1);
    tapOn("Buy back");
    EXPECT_THAT(requests.take(), ElementsAre(requestOf(MessageId::RepurchaseItem, 7)));
    LoadingManager::Instance()->OnMsg(MessageId::RepurchaseItem, 0);
}

TEST_F(Shops, APriceInLaierIsRedUntilThePlayerHasIt)
{
    constexpr int Cabinet = 101, Laier = 2050125;
    Node* store = openStore(Cabinet);
    EXPECT_EQ(findLabel(store, "180")->getColor(), Red);
    ITEM_ATTRIBUTE* laier = addSoldItem(1, Laier);
    // addSoldItem puts the item on the buy-back list, where it is not the player's to spend. In
    // the bag it counts, and exactly 180 is enough; no notice is sent, so the panel has to see the
    // change by itself within a step.
    laier->itemPlace = EItemPlace::Bag;
    laier->itemNumber = 180;
    step();
    EXPECT_EQ(findLabel(store, "180")->getColor(), Yellow);
}

// Going from 0 to 3 and back to 0 shows that the button and the message for no uses replace each
// other both ways. The window is opened once and follows the notice.
TEST_F(Shops, TheAlchemistFollowsTheLatestCount)
{
    ShowAlchemistHelper();
    LoadingManager::Instance()->OnMsg(MessageId::Alchemist, 0);
    for (int uses : {0, 3, 0})
    {
        player().alchemistTimes = uses;
        notify(AlchemistNotice::Alchemist);
        EXPECT_EQ(timesShown("The furnace is cold. Come back tomorrow."), uses == 0);
        EXPECT_EQ(timesShown(text(MetallurgyText::Transmute)), uses == 0 ? 1 : 2)
            << "the title and the button";
    }
}
