/*
 * Looks up rooms and entries for the windows of the room dungeons and handles the purchase of an
 * entry. offerEntry only asks the player and sends the order; the counts change in onBought, when
 * the server's notice arrives. The find methods point into the lists themselves, so their results
 * are for use at once and not for keeping.
 */
#include "ui/Copy/rooms/HallRecord.h"

#include "common/Saturated.h"
#include "common/Texts.h"
#include "game/tables/DungeonTables.h"
#include "game/vip/VipHelper.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

HallRecord* HallRecord::create()
{
    return created(new HallRecord);
}

bool HallRecord::init()
{
    listen(UiNotice::BuyRoomEntry, &HallRecord::onBought);
    return true;
}

MuiltyCopyInfo* HallRecord::findCounts(int copyId)
{
    const auto found = std::ranges::find(copyInfo, copyId, &MuiltyCopyInfo::copyId);
    return found == copyInfo.end() ? nullptr : &*found;
}

const CopyRoom* HallRecord::findRoom(int roomId) const
{
    const auto found = std::ranges::find(copyRoom, roomId, &CopyRoom::id);
    return found == copyRoom.end() ? nullptr : &*found;
}

// A room tells only the name of its dungeon.
int HallRecord::getDungeonOf(int roomId) const
{
    constexpr int First = 30101, Last = 30108;
    const CopyRoom* room = findRoom(roomId);
    // The names have to be equal, and the first match in the range wins. An unknown room ends the
    // loop before it starts.
    for (int id = First; room && id <= Last; ++id)
        if (const GameCopyData* dungeon = getGameCopy(id); dungeon && dungeon->name == room->name) return id;
    return 0;
}

int HallRecord::getEntriesLeft(int copyId)
{
    const MuiltyCopyInfo* counts = findCounts(copyId);
    // A dungeon without counts is taken to have all its entries left.
    return counts ? counts->times : totalTimes;
}

void HallRecord::offerEntry(int copyId, int purchasesLeft, Handler<> ordered)
{
    constexpr int ConsumptionTag = 15;
    const GameCopyData* dungeon = getGameCopy(copyId);
    if (!dungeon) return;
    // The number of this purchase, counted from 1: with totalTimes 3 and 2 purchases left it is
    // the second. The sum is done in 64 bits and then limited, so that extreme values don't
    // overflow.
    const int purchase = saturated(int64_t(totalTimes) - purchasesLeft + 1);
    const int price = VipHelper::getInstance()->getCopyConsumeGold(purchase, dungeon->level);
    if (price == VipHelper::NoPrice) return ShowTexttip(text(RoomText::NotSold), Red);

    const std::string question = "[" + dungeon->name + text(RoomText::CanBeBought) +
                                 std::to_string(purchasesLeft) + text(RoomText::PurchasesLeft) + "\n" +
                                 text(RoomText::EntryCosts) + std::to_string(price) + text(RoomText::Gold);
    // Captures by copy, since it runs after offerEntry has returned. The caller's handler hears of
    // the order before it is sent.
    const auto buy = [=] {
        ordered();
        ask(MessageId::BuyRoomEntry, copyId);
        tell(MessageId::UndergroundCity);
    };
    ShowMsgBox(
        question, text(RoomText::BuyEntries), MsgBox::OkCancel,
        {.ok = {this, buy}, .consumptionTag = ConsumptionTag});
}

void HallRecord::onBought(const CReadNetData& packet)
{
    int copyId = 0;
    packet.read(copyId);
    if (MuiltyCopyInfo* counts = findCounts(copyId))
    {
        // One purchase turns into one entry. A dungeon without counts has nothing to book.
        counts->times = saturated(int64_t(counts->times) + 1);
        counts->buyTimes = saturated(int64_t(counts->buyTimes) - 1);
    }
}

void enterRoom(int roomId)
{
    // Listeners hear of the room before the request goes out.
    notify(CopyNotice::EnteringRoom, roomId);
    ask(MessageId::EnterRoom, roomId);
}
