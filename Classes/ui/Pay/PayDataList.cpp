/*
 * Sorts the server's purchases into groups by the number in isspecial, in order of arrival within
 * each group.
 */
#include "ui/Pay/PayDataList.h"

#include "common/text/ToInt.h"
#include "net/common/ReadNetData.h"
#include "proto/PayPlatProto.pb.h"

#include <algorithm>

void PayDataList::parse(const CReadNetData& packet)
{
    // Marks the list as parsed before reading it. A second packet would append its items to the
    // same groups, so it is ignored until clear().
    if (std::exchange(m_parsed, true)) return;
    const auto message = packet.parse<proto::payPlat::PayPlat>();
    for (const auto& info : message.payplatlist())
    {
        const int key = ToInt(info.isspecial());
        PayList& group = m_groups[key];
        group.key = key;
        group.tab = info.tab();
        group.items.push_back(
            {info.id(), info.money(), info.gold(), info.icon(), info.description(), ToInt(info.rebate())});
    }
}

void insertPayDataById(std::vector<PayData>& items, const PayData& item)
{
    // The items must already be sorted by id. A new 2 put into 1, 2, 3 lands just before the 3.
    items.insert(std::ranges::upper_bound(items, item.id, {}, &PayData::id), item);
}
