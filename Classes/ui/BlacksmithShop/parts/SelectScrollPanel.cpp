/*
 * Shows items in a grid and hands the one the player picks to a handler. Items and stacks are
 * wrapped in frames; a touch stores one frame as the selection, and a click opens its tooltip.
 * Whatever confirms the choice ends in putInNotify, which reads only the stored selection, so a
 * touch has to come first.
 */
#include "ui/BlacksmithShop/parts/SelectScrollPanel.h"

#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/BlacksmithShop/parts/WorkSlot.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/items/ItemGrid.h"

SelectScrollPanel* SelectScrollPanel::create(Handler<ItemFrame*> chosen, Node* extra)
{
    return created(new SelectScrollPanel, std::move(chosen), extra);
}

bool SelectScrollPanel::init(Handler<ItemFrame*> chosen, Node* extra)
{
    // An extra that is 60 high makes the panel 590 high. Everything is placed from the top down,
    // with the grid's top at 490, so the added room comes out at the foot.
    const Size size{560, 530 + (extra ? extra->getContentSize().height : 0)};
    if (!DialogFrame::init(size, text(SmithText::ChooseItem), {30, Yellow}, PopupLayout)) return false;
    m_chosen = std::move(chosen);

    const float middle = size.width / 2;
    m_grid = put(this, ItemGrid::create(4, 6)).anchor(0.5f, 1).at(middle, size.height - 100);
    m_grid->setListener(this);
    m_grid->setEnableDrag(false);
    m_putIn = put(this, smithButton(SmithText::PutIn, {this, &SelectScrollPanel::putInNotify}))
                  .anchor(0.5f, 1)
                  .at(middle, m_grid->boundingBox().y);
    put(this, extra).anchor(0.5f, 1).at(middle, m_putIn->boundingBox().y);
    return true;
}

void SelectScrollPanel::addItems(const std::vector<ITEM_ATTRIBUTE*>& items)
{
    for (ITEM_ATTRIBUTE* item : items) add(ItemFrame::create(item));
}

void SelectScrollPanel::addStacks(const Stacks& stacks)
{
    for (const BlacksmithPropData& stack : stacks) add(StackFrame::create(stack));
}

void SelectScrollPanel::add(ItemFrame* frame)
{
    if (!frame) return;
    frame->setEnableSelectFrame(true);
    frame->setEnablePlayerBodyEquipTick(true);
    m_grid->add(frame);
}

// At once, for the next tap may be on the button.
void SelectScrollPanel::onTouched(ItemFrame* frame)
{
    if (m_selected) m_selected->normalSelectFrameOff();
    m_selected = frame;
    frame->normalSelectFrameOn();
}

void SelectScrollPanel::onClick(ItemFrame* frame)
{
    const auto putIn = everyButton({this, &SelectScrollPanel::putInNotify});
    // A frame without an attribute gets its tooltip by item id.
    if (ITEM_ATTRIBUTE* item = frame->getItemAttribute())
        ShowTooltip(frame->getTouchPoint(), item, TOOLTIP_NOTIFY_PUT_IN, putIn);
    else
        ShowTooltipByItemId(frame->getTouchPoint(), frame->getItemId(), TOOLTIP_NOTIFY_PUT_IN, putIn);
}

void SelectScrollPanel::putInNotify()
{
    // Without a selection the panel just closes. The handler runs before close, while the panel
    // still stands.
    if (m_selected) m_chosen(m_selected.get());
    close();
}
