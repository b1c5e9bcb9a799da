/*
 * Shows one dungeon as a card with two sides, a picture and a grid of drops. Each side clears the
 * node, draws itself and adds a button bound to the function of the other side, so no field
 * records which side is up.
 */
#include "ui/Copy/rooms/RoomCopyDetail.h"

#include "common/Texts.h"
#include "game/tables/DungeonTables.h"
#include "ui/Copy/CopyPieces.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr Size Card{248, 184};
}

RoomCopyDetail* RoomCopyDetail::create(int copyId)
{
    return created(new RoomCopyDetail, copyId);
}

bool RoomCopyDetail::init(int copyId)
{
    // An id that the table lacks fails here, before anything is drawn.
    if (!getGameCopy(copyId)) return false;
    m_copyId = copyId;
    setContentSize(Card);
    showPicture();
    return true;
}

void RoomCopyDetail::showPicture()
{
    removeAllChildren();
    const Rect picture =
        getNodeRect(putPicture(this, formatText("RoomCopy/mapIcon%d.jpg", m_copyId), {226, 180})
                        .anchor(0.5f, 0)
                        .at(Card.width / 2, 0));
    // A picture of 226 by 180 starts at 124 - 113 = 11, so the box is at 9, 230 wide and 184 high,
    // like the frame in showDrops.
    putBox(this, {picture.x - 2, -2, picture.width + 4, picture.height + 4}, "RoomCopy/BoxFrame.png").z(-1);
    addTurnButton({picture.x, 2}, &RoomCopyDetail::showDrops);
}

void RoomCopyDetail::showDrops()
{
    removeAllChildren();
    const Rect frame{9, -2, 230, Card.height};
    Node* box = putBox(this, frame, "RoomCopy/BoxFrame.png");
    // Two rows, with 7 below and above them, share the height: slots 80 high would leave 184 - 2 *
    // 87 = 10 between them.
    const float gap = frame.height - 2 * (7 + itemSlotSize().height);
    put(box, RewardGrid::create(dropsOf(m_copyId), {.columns = 2, .gap = {25, gap}, .slots = 4})).at(25, 7);
    addTurnButton({frame.x, frame.top()}, &RoomCopyDetail::showPicture);
}

void RoomCopyDetail::addTurnButton(Point place, void (RoomCopyDetail::*showOtherSide)())
{
    UIGButton* turn = put(this, button("RoomCopy/button.png", this, showOtherSide)).at(place);
    turn->setTouchScale(1.05f);
    put(turn, label(text(RoomText::Drops), 15)).anchor(0.5f, 0).at(turn->getContentSize().width / 2 - 7, 2);
}
