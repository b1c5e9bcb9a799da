/*
 * Converts between the siege's raw numbers and strings and what a player reads or types. Larger
 * amounts and bids are counted in whole BidUnits, and a remainder is dropped: 25000 is written as
 * 2 with the unit's text.
 */
#include "ui/Siege/SiegeValues.h"

#include "common/Texts.h"
#include "common/text/ParseBaseData.h"
#include "common/text/ToInt.h"
#include "game/items/AmountItem.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Siege/SiegeRecords.h"
#include "ui/Siege/SiegeTexts.h"

#include <climits>

std::string siege::amountText(int amount)
{
    if (amount < BidUnit) return std::to_string(amount);
    return std::to_string(amount / BidUnit) + text(SiegeText::TenThousands);
}

std::string siege::timeText(const std::string& time)
{
    // Without a hyphen the whole string is read as the day and also shown as the time; a day
    // outside 1 to 6 becomes Sunday.
    const std::size_t hyphen = time.find('-');
    const int day = ToInt(time.substr(0, hyphen));
    const int dayName = day >= 1 && day <= 6 ? SiegeText::Monday + day - 1 : SiegeText::Sunday;
    return text(dayName) + " " + (hyphen == time.npos ? time : time.substr(hyphen + 1));
}

std::optional<int> siege::incomeOf(const GetManorProtos& city)
{
    std::vector<int> ids, amounts;
    parseBaseData(ids, amounts, city.income);
    if (ids.empty() || amounts.empty()) return {};
    int income = 0;
    // Of several silver entries the last one counts; with other items but no silver the income is
    // 0, not empty.
    for (std::size_t i = 0; i < std::min(ids.size(), amounts.size()); ++i)
        if (ids[i] == AmountItem::Silver) income = amounts[i];
    return income;
}

int siege::lowestBid(const GetManorProtos& city)
{
    // Held in 64 bits, so adding the unit cannot overflow. A highest bid of 50000 gives 60000 /
    // 10000 = 6.
    const int64_t highest = city.mostAuctionValue;
    return int((highest != 0 ? highest + BidUnit : city.minAuctionValue) / BidUnit);
}

std::optional<int> siege::readBid(const std::string& typed)
{
    const int bid = ToInt(typed);
    // Writing the number back rejects forms such as "007" or "+7". The upper bound, 214748, keeps
    // bid * BidUnit within an int.
    if (bid < 1 || bid > INT_MAX / BidUnit || std::to_string(bid) != typed) return {};
    return bid;
}

bool siege::isOwnArmy(int armyId)
{
    return armyId == player().armyId;
}
