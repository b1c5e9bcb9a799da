/*
 * Checks the icon of an item: the text on it, the touches it reports and its red tint when the
 * player's level is too low. An icon is made from an id and a count, or from an item of the player
 * that it follows but doesn't own. Notices make it look at the item or the player again. The
 * listener and the event callback write to one log, so their order is checked too.
 */
#include "ui/widgets/items/ItemFrame.h"

#include "common/Notices.h"
#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/tables/Table.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "tests/WidgetStage.h"

namespace
{
constexpr int Potion = 2010101, Sword = 110101;

struct ItemFrameTest : WidgetStage
{
    struct Listener : Owner, IItemFrameListener
    {
        void onClick(ItemFrame*) override { log += "click "; }
        void onDoubleClick(ItemFrame*) override { log += "double "; }
        void onDragBegin(ItemFrame*) override { log += "begin "; }
        void onDragEnd(ItemFrame*) override { log += "end "; }
        void onEvent(ItemFrameEvent event) { log += std::to_string(event) + " "; }
    };

    ItemFrameTest()
    {
        owner = listener.get();
        item->itemId = Sword;
        item->itemType = EItemType::Equipment;
        if (BaseEquip_Data* sword = World::getBaseEquipMap().add(Sword)) sword->strengthenLv = 12;
    }
    // Gives the first visible label's text, or nothing if the icon shows none.
    static std::string textOf(ItemFrame* frame)
    {
        for (auto& child : frame->getChildren())
            if (auto* label = dynamic_cast<Label*>(child.get()); label && label->isVisible())
                return label->getText();
        return "";
    }
    ItemFrame* place(ItemFrame* frame)
    {
        put(scene, frame).at(200, 200);
        frame->setListener(listener);
        frame->setEventCallback(listener.get(), &Listener::onEvent);
        return frame;
    }

    RefPtr<Listener> listener = created(new Listener);
    std::unique_ptr<ITEM_ATTRIBUTE> item = std::make_unique<ITEM_ATTRIBUTE>();
};
}

TEST_F(ItemFrameTest, WritesCounts)
{
    constexpr int Silver = 2990001;
    // Neither a zero count nor a count of equipment is written. Silver is shortened from 1000 on,
    // with two decimals at most and no rounding up: 12345 becomes 12.34K, and 1005 becomes 1K, as
    // its zeros are dropped.
    const std::tuple<int, int, const char*> cases[] = {
        {Potion, 0, ""},      {Potion, 1999, "1999"},  {Sword, 5, ""},         {Silver, 999, "999"},
        {Silver, 1005, "1K"}, {Silver, 1050, "1.05K"}, {Silver, 2100, "2.1K"}, {Silver, 12345, "12.34K"}};
    for (auto [id, count, expected] : cases) EXPECT_EQ(textOf(ItemFrame::create(id, count)), expected);

    ItemFrame* frame = ItemFrame::create(Potion, 3);
    frame->setIsUnknownNumbers(true);
    EXPECT_EQ(textOf(frame), "?");
}

TEST_F(ItemFrameTest, ReportsTapsAndDrags)
{
    place(ItemFrame::create(Potion, 1));
    tap(200, 200);
    // The click is held back until no second tap can follow, which is why two quick taps below
    // give a double click and no click.
    wait(0.5f);
    EXPECT_EQ(called(), "click 0 ");
    tap(200, 200);
    tap(200, 200);
    wait(0.5f);
    // For a click the listener is told before the callback; for a double click and both ends of a
    // drag the callback comes first, so the number leads.
    EXPECT_EQ(called(), "1 double ");
    press(200, 200);
    wait(0.3f);
    for (int x = 210; x < 300; x += 10) slide(x, 200);
    wait(0.1f);
    EXPECT_EQ(called(), "2 begin ");
    lift(300, 200);
    wait(0.1f);
    EXPECT_EQ(called(), "3 end ");
}

TEST_F(ItemFrameTest, GoesWithTheItemOfThePlayer)
{
    EXPECT_EQ(ItemFrame::create(nullptr), nullptr);
    ItemFrame* frame = place(ItemFrame::create(item.get()));
    step();
    EXPECT_NE(pixel(200, 200), Color4(Black));
    tap(200, 200);
    // The item dies while the click is still held back, and that click must not be delivered for
    // an item that is gone.
    item = nullptr;
    wait(0.5f);
    tap(200, 200);
    wait(0.5f);
    EXPECT_EQ(called(), "");
    EXPECT_EQ(frame->getItemAttribute(), nullptr);
    EXPECT_EQ(pixel(200, 200), Color4(Black));
}

TEST_F(ItemFrameTest, ShowsHowStrongTheItemIs)
{
    ItemFrame* frame = ItemFrame::create(item.get());
    EXPECT_EQ(textOf(frame), "");
    item->playerEquipProp.strongLevel = 3;
    notify(UiNotice::ItemModified, 0, *item);
    EXPECT_EQ(textOf(frame), "+3");
}

TEST_F(ItemFrameTest, IsRedUntilThePlayerHasItsLevel)
{
    constexpr int Axe = 110199, Needed = 30;
    BaseEquip_Data* axe = World::getBaseEquipMap().add(Axe);
    ASSERT_TRUE(axe);
    // With the player's own occupation, the level is left as the reason for the red.
    axe->occupation = player().occupation;
    axe->levelFlag = Needed;
    // Looks through the whole tree below the icon; it is a std::function because the lambda has to
    // call itself.
    const std::function<bool(Node*)> isRed = [&](Node* node) {
        const auto* sprite = dynamic_cast<Sprite*>(node);
        return (sprite && sprite->getColor() == Red) || std::ranges::any_of(node->getChildren(), isRed);
    };
    // One level short of what the axe needs. The player's level is put back at the end so that
    // other tests find it unchanged.
    const int before = std::exchange(player().level, Needed - 1);
    ItemFrame* frame = place(ItemFrame::create(Axe, 1));
    EXPECT_TRUE(isRed(frame));
    player().level = Needed;
    notify(NetNotice::Level);
    EXPECT_FALSE(isRed(frame));
    player().level = before;
}
