/*
 * Fills a grid with the bag items of one kind that pass canSell, and turns a double tap, the
 * tooltip's button or a drop on the slot into a call of the choose handler. All three gestures end
 * in onDoubleClick, which hands most kinds over at once with a count of 1 and sends items of type
 * Property through a dialog that asks for the count. The dialog keeps the item's id and not its
 * pointer, and looks the item up again when the player confirms.
 */
#include "ui/Auction/AuctionScrollFrame.h"

#include "common/Notices.h"
#include "common/nodes/NodeGeometry.h"
#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "game/world/World.h"
#include "ui/Auction/AuctionTexts.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/Tooltip/Tooltip.h"
#include "ui/widgets/items/ItemGrid.h"
#include "ui/widgets/numbers/ThreeNumScrollBox.h"

namespace
{
// Equipment is refused only when it is Bound, so its other bind states pass; the other kinds must
// be exactly Tradable.
bool canSell(const ITEM_ATTRIBUTE& item)
{
    using enum EBindStatus;
    return item.itemType == EItemType::Equipment ? item.isBind != Bound : item.isBind == Tradable;
}
}

AuctionScrollFrame* AuctionScrollFrame::create(GameWindow* window, EItemType kind, Node* slot, Choose choose)
{
    return created(new AuctionScrollFrame, window, kind, slot, std::move(choose));
}

bool AuctionScrollFrame::init(GameWindow* window, EItemType kind, Node* slot, Choose choose)
{
    m_window = window;
    m_slot = slot;
    m_choose = std::move(choose);
    m_grid = put(this, ItemGrid::create(5, 5));
    setContentSize(m_grid->getContentSize());
    m_grid->setListener(this);
    World::Items items;
    World::getInstance()->getItemsByPlaceAndType(EItemPlace::Bag, kind, items);
    for (ITEM_ATTRIBUTE* item : items)
        if (canSell(*item)) m_grid->add(ItemFrame::create(item));
    m_grid->followItems();
    return true;
}

// AuctionSell also calls this with the id 0 of an empty choice, the first time before anything has
// been chosen.
void AuctionScrollFrame::setLock(int playerItemId, bool locked)
{
    m_grid->setInUse(m_grid->findItem(playerItemId), locked);
}

void AuctionScrollFrame::onClick(ItemFrame* frame)
{
    ShowTooltip(frame, TOOLTIP_NOTIFY_PUT_IN, everyButton({this, &AuctionScrollFrame::tipButton1}));
}

void AuctionScrollFrame::tipButton1(Tooltip* tooltip)
{
    const ITEM_ATTRIBUTE* item = tooltip->getItemAttribute();
    // The frame is looked up afresh by the item's id, and nothing happens if the item or its frame
    // is missing.
    if (ItemFrame* frame = item ? m_grid->getFrame(m_grid->findItem(item->playerItemId)) : nullptr)
        onDoubleClick(frame);
}

void AuctionScrollFrame::onDoubleClick(ItemFrame* frame)
{
    ITEM_ATTRIBUTE* item = frame->getItemAttribute();
    if (!item) return;
    if (item->itemType == EItemType::Property)
        m_window->open(AuctoiinScrollFramePutNum::create(*item, m_choose));
    else
        m_choose(item, 1);
}

void AuctionScrollFrame::onDragEnd(ItemFrame* frame)
{
    // The middle of the dragged picture decides: one that merely overlaps the slot's edge is moved
    // within the grid instead.
    const Point drop = getNodeMidPoint(frame->getShadowSpr());
    if (getViewRect(m_slot).contains(drop))
        onDoubleClick(frame);
    else
        m_grid->move(m_grid->findFrame(frame), m_grid->getPositionAt(drop));
}

AuctoiinScrollFramePutNum*
AuctoiinScrollFramePutNum::create(const ITEM_ATTRIBUTE& item, AuctionScrollFrame::Choose choose)
{
    return created(new AuctoiinScrollFramePutNum, item, std::move(choose));
}

bool AuctoiinScrollFramePutNum::init(const ITEM_ATTRIBUTE& item, AuctionScrollFrame::Choose choose)
{
    if (!DialogFrame::init({454, 487}, text(AuctionText::HowMany), {25, Yellow}, {54, {1, 12}, true}))
        return false;
    m_playerItemId = item.playerItemId;
    m_choose = std::move(choose);
    Node* line = putBox(this, {21, 279, 408, 105});
    ItemBox* slot = put(line, ItemBox::create()).anchor(0, 0.5f).at(10, 52.5f);
    const Rect box = slot->boundingBox();
    put(slot, getItemSprite(item.itemId)).center();
    put(line, label(getItemNameById(item.itemId), 25, White))
        .anchor(0, 1)
        .at(box.right() + 50, box.top() - 10);
    m_count = put(this, ThreeNumScrollBox::create()).anchor(0, 0).at(59, 121);
    m_count->setEventCallback(this, &AuctoiinScrollFramePutNum::eventCallback);
    m_ok = put(this, textButton(text(Text::Ok), {this, &AuctoiinScrollFramePutNum::ensureSelect}, {25}))
               .anchor(0.5f, 0)
               .at(227, 33);
    listen(UiNotice::ItemGone, &AuctoiinScrollFramePutNum::onItemGone);
    return true;
}

void AuctoiinScrollFramePutNum::eventCallback()
{
    // The count isn't settled while the wheels turn, so the button is off until they stop.
    m_ok->setEnableTouch(!m_count->isScrolling(), m_count->isScrolling());
}

void AuctoiinScrollFramePutNum::ensureSelect()
{
    ITEM_ATTRIBUTE* item = World::getInstance()->getItemById(m_playerItemId);
    // A count of 0 chooses nothing but still closes the dialog. A count above the present stack is
    // cut down to it: 250 out of a stack of 99 gives 99.
    if (item && m_count->getNumValue()) m_choose(item, std::min(m_count->getNumValue(), item->itemNumber));
    close();
}

void AuctoiinScrollFramePutNum::onItemGone(const ITEM_ATTRIBUTE& item)
{
    if (item.playerItemId == m_playerItemId) close();
}
