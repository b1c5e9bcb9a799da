/*
 * Keeps for each group the start of its last cool-down and the icons that show it. Lengths are
 * given by addCdgroupWithCd and starts come by packet; notifyUpdate turns the two into seconds
 * left, for the icons still waiting to be told.
 */
#include "ui/widgets/items/ItemFrameHelper.h"

#include "common/Notices.h"
#include "engine/base/Clock.h"
#include "net/common/ReadNetData.h"
#include "proto/GetItemCDList.pb.h"
#include "ui/widgets/items/ItemFrame.h"

namespace
{
double now()   // in seconds
{
    return clockTicks() / 1e6;
}
}

ItemFrameHelper* ItemFrameHelper::getInstance()
{
    static auto& instance = *new ItemFrameHelper;
    return &instance;
}

ItemFrameHelper::ItemFrameHelper()
{
    listen(UiNotice::ItemCooldowns, &ItemFrameHelper::onCdGroupUpdate);
}

unsigned ItemFrameHelper::getCdByCdGroup(int group) const
{
    const auto found = m_lengths.find(group);
    return found == m_lengths.end() ? 0 : found->second;
}

void ItemFrameHelper::attachCdProp(int group, ItemFrame* frame)
{
    m_groups[group].cells.push_back({frame});
    for (ItemCell& cell : m_groups[group].cells) cell.shouldUpdate = true;   // so that all count together
    notifyUpdate(group);
}

void ItemFrameHelper::detachCdProp(const ItemFrame* frame)
{
    for (auto& [group, data] : m_groups)
        std::erase_if(data.cells, [=](const ItemCell& cell) { return cell.frame.get() == frame; });
}

void ItemFrameHelper::clearAllCDItemCellList()
{
    // The start times stay, so an icon that joins later still gets the right rest.
    for (auto& [group, data] : m_groups) data.cells.clear();
}

void ItemFrameHelper::setCanNotifyCDItem(bool can)
{
    m_canNotify = can;
    for (const auto& [group, data] : m_groups) notifyUpdate(group);
}

void ItemFrameHelper::onCdGroupUpdate(const CReadNetData& packet)
{
    const auto list = packet.parse<proto::getItemCDList::GetItemCDList>();
    for (const auto& item : list.itemcd())
    {
        // The packet tells how many milliseconds ago the cool-down began: 4000 puts the start 4
        // seconds back.
        m_groups[item.cdgroup()].begin = now() - item.times() / 1e3;
        notifyUpdate(item.cdgroup());
    }
}

void ItemFrameHelper::notifyUpdate(int group)
{
    if (!m_canNotify) return;
    PropCdData& data = m_groups[group];
    std::erase_if(data.cells, [](const ItemCell& cell) { return !cell.frame; });
    const int length = getCdByCdGroup(group);
    const double passed = std::max(0.0, now() - data.begin);
    // A group without a known length ends here too, its length being 0.
    if (passed >= length) return;
    // Part seconds passed are dropped: 3.7 of 10 leaves 7. As passed is below length, an icon gets
    // at least 1.
    for (ItemCell& cell : data.cells)
        if (std::exchange(cell.shouldUpdate, false)) cell.frame->updateCdItem(length - int(passed));
}
