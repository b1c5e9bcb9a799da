#pragma once

#include "engine/base/Object.h"

#include <map>

class CReadNetData;
class ItemFrame;

// Knows how long the items of a group still cool down, and has the icons of such items show it.
class ItemFrameHelper : public Object
{
public:
    static ItemFrameHelper* getInstance();

    // How long the items of a group cool down, in seconds. The first value of a group counts.
    void addCdgroupWithCd(int group, unsigned length) { m_lengths.try_emplace(group, length); }
    unsigned getCdByCdGroup(int group) const;   // 0 for an unknown group

    void attachCdProp(int group, ItemFrame* frame);   // as long as there is such a frame
    void detachCdProp(const ItemFrame* frame);
    void clearAllCDItemCellList();
    void setCanNotifyCDItem(bool can);       // the icons catch up when it is switched on again
    void clearData() { m_groups.clear(); }   // another player comes

private:
    struct ItemCell
    {
        WeakPtr<ItemFrame> frame;
        bool shouldUpdate = true;   // it is told once, until another icon joins the group
    };
    struct PropCdData
    {
        double begin = -1e9;   // of the last cool-down, on the clock; at first long ago
        std::vector<ItemCell> cells;
    };

    ItemFrameHelper();
    void onCdGroupUpdate(const CReadNetData& packet);
    void notifyUpdate(int group);

    std::map<int, unsigned> m_lengths;
    std::map<int, PropCdData> m_groups;
    bool m_canNotify = true;
};
