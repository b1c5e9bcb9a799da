/*
 * Shows the entries left for one dungeon beside a button that buys another. create leaves the
 * number blank and setDungeon fills it in; after that a purchase or a new room list makes it read
 * the shared hall record again, so no count is kept here.
 */
#include "ui/Copy/rooms/RoomEntries.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr float CountX = 140;
}

RoomEntries* RoomEntries::create(HallRecord* hall, int usualPurchases)
{
    return created(new RoomEntries, hall, usualPurchases);
}

bool RoomEntries::init(HallRecord* hall, int usualPurchases)
{
    m_hall = hall;
    m_usualPurchases = usualPurchases;
    const Rect plate = put(this, orRoom(Sprite::create("RoomCopy/customsEvaluation.jpg"), {244, 52}))
                           .anchor(0, 0)
                           ->boundingBox();
    setContentSize({plate.width, plate.height});
    m_count = put(this, label("", 18, Green)).anchor(0, 0.5f).at(CountX, plate.height / 2);

    // The dungeon and its purchases are looked up at the click, so the button follows every later
    // setDungeon.
    const auto buy = [this] { m_hall->offerEntry(m_copyId, getPurchasesLeft()); };
    m_add = put(this, button("skillUi/addButtonDown.png", "skillUi/addButtonUp.png", this, buy))
                .anchor(1, 0.5f)
                .at(plate.width - 5, plate.height / 2);
    listen(UiNotice::BuyRoomEntry, &RoomEntries::onBought);
    listen(UiNotice::RoomList, &RoomEntries::showCounts);
    return true;
}

void RoomEntries::setDungeon(int copyId)
{
    m_copyId = copyId;
    showCounts();
}

void RoomEntries::showCounts()
{
    m_count->setText(std::to_string(m_hall->getEntriesLeft(m_copyId)));
    // Measured after the new text is set, since its width counts. The number keeps 5 clear of the
    // button: with the button at 199, a number 60 wide moves from 140 to 134, and one 20 wide
    // stays at 140.
    const float room = getNodeRect(m_add).x - 5 - m_count->getContentSize().width;
    m_count->setPositionX(m_add ? std::min(CountX, room) : CountX);
    Placed(m_add).visible(getPurchasesLeft() > 0);
}

void RoomEntries::showAddButton()
{
    Placed(m_add).visible(true);
}

int RoomEntries::getPurchasesLeft() const
{
    const MuiltyCopyInfo* counts = m_hall->findCounts(m_copyId);
    return counts ? counts->buyTimes : m_usualPurchases;
}

void RoomEntries::onBought()
{
    // Nothing is added up here: the number is whatever the record gives now.
    showCounts();
    ShowTexttip(text(RoomText::Bought), Green);
}
