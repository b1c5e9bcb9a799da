/*
 * Checks that a box hands its listener and its ban on dragging to each new item it shows, so that
 * both items report one click and no drag.
 */
#include "ui/widgets/items/ItemBox.h"

#include "tests/WidgetStage.h"

namespace
{
struct ItemBoxTest : WidgetStage
{
    struct Listener : Owner, IItemFrameListener
    {
        void onClick(ItemFrame*) override { log += "click "; }
        void onDragBegin(ItemFrame*) override { log += "begin "; }
    };
};
}

TEST_F(ItemBoxTest, GivesItsSettingsToEveryItem)
{
    RefPtr<Listener> listener = created(new Listener);
    owner = listener.get();
    ItemBox* box = put(scene, ItemBox::create()).at(200, 200);
    box->setListener(listener);
    box->setEnableDrag(false);
    for (int id : {2010101, 110101})
    {
        box->resetItemFrame(id, 1);
        tap(200, 200);
        // A click is told only when no second tap has followed, so the test waits before it
        // presses again.
        wait(0.5f);
        press(200, 200);
        wait(0.3f);
        for (int x = 210; x < 300; x += 10) slide(x, 200);
        wait(0.1f);
        lift(300, 200);
        wait(0.5f);
        EXPECT_EQ(called(), "click ");
    }
    // A null item empties the box.
    box->resetItemFrame(static_cast<ITEM_ATTRIBUTE*>(nullptr));
    EXPECT_EQ(box->getItemFrame(), nullptr);
}
