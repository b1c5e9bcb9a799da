/*
 * Gathers the player's equipment once, in init, and lays it out on pages of 18 slots. Each item
 * gets a frame that can't be dragged and reports its clicks here; they are passed to the listener
 * as items. Nothing follows later changes, so a new view is needed to show them.
 */
#include "ui/Backpack/MiniBackpackView.h"

#include "game/records/Enumerations.h"
#include "game/world/World.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/UIGPageView.h"

namespace
{
constexpr std::size_t Columns = 9, CellsOnPage = 2 * Columns;
constexpr Point FirstCell{59, 148};   // its middle
constexpr Size Cell{98, 96};
}

MiniBackpackView* MiniBackpackView::create(int touchPriority)
{
    return created(new MiniBackpackView, touchPriority);
}

bool MiniBackpackView::init(int touchPriority)
{
    setContentSize(putPicture(this, "minipackBG.jpg", {960, 252})->getContentSize());
    UIGPageView* pages = put(this, UIGPageView::create({900, 198})).at(30, 33);
    pages->setLevelTouchPriority(-1);
    addTouchChild(pages, -1);

    World::Items items;
    for (EItemPlace place : {EItemPlace::Worn, EItemPlace::Bag})
        World::getInstance()->getItemsByPlaceAndType(place, EItemType::Equipment, items);
    // Runs for an empty list too, so there is at least one page. Exactly 18 items give a second
    // one with empty slots.
    for (std::size_t first = 0; first <= items.size(); first += CellsOnPage)
        pages->addPage(createPage(items, first));

    setTouchPriority(touchPriority);
    setTouchEnabled(true);
    return true;
}

Node* MiniBackpackView::createPage(const std::vector<ITEM_ATTRIBUTE*>& items, std::size_t first)
{
    Node* page = Node::create();
    for (std::size_t i = 0; i < CellsOnPage; ++i)
    {
        // Rows go downwards: i = 10 is column 1 of row 1, at 59 + 98 = 157 and 148 - 96 = 52.
        const Point middle{FirstCell.x + i % Columns * Cell.width, FirstCell.y - i / Columns * Cell.height};
        put(page, Sprite::create("minipackSlot.jpg")).at(middle);
        // The slot's picture is already there, so the last page is filled up with empty slots.
        if (first + i >= items.size()) continue;
        ItemFrame* frame = put(page, ItemFrame::create(items[first + i])).at(middle);
        if (!frame) continue;
        frame->setEnableDrag(false);
        frame->setListener(this);
        addTouchChild(frame, -1);
    }
    return page;
}

void MiniBackpackView::onClick(ItemFrame* frame)
{
    // A frame without an item stays silent, so the listener gets no null item.
    if (ITEM_ATTRIBUTE* item = frame->getItemAttribute())
        call(m_listener, &IMiniBackpackViewListener::onButtonClick, item, frame->getTouchPoint());
}

void MiniBackpackView::onDoubleClick(ItemFrame* frame)
{
    if (ITEM_ATTRIBUTE* item = frame->getItemAttribute())
        call(m_listener, &IMiniBackpackViewListener::onButtonDBClick, item);
}
