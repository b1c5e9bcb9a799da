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
    listen("UI", UiNotice::ItemCooldowns, &ItemFrameHelper::onCdGroupUpdate);
}

unsigned ItemFrameHelper::getCdByCdGroup(int group) const
{
    const auto found = m_lengths.find(group);
    return found == m_lengths.end() ? 0 : found->second;
}

void ItemFrameHelper::attachCdProp(int group, ItemFrame* frame)
{
    m_groups[group].frames.push_back(frame);
    notifyUpdate(group, true);   // so that all count together
}

void ItemFrameHelper::onCdGroupUpdate(int, void* packet)
{
    proto::getItemCDList::GetItemCDList list;
    list.ParseFromString(static_cast<CReadNetData*>(packet)->getBody());
    for (const auto& item : list.itemcd())
    {
        m_groups[item.cdgroup()].begin = now() - item.times() / 1e3;
        notifyUpdate(item.cdgroup(), false);
    }
}

void ItemFrameHelper::notifyUpdate(int group, bool restart)
{
    PropCdData& data = m_groups[group];
    std::erase(data.frames, nullptr);
    const int length = getCdByCdGroup(group);
    const double passed = std::max(0.0, now() - data.begin);
    if (passed >= length) return;
    for (auto& frame : data.frames)
        if (restart || !frame->isCoolingDown()) frame->updateCdItem(length - int(passed));
}
