#pragma once

#include <map>

// What all icons of items share.
class ItemFrameHelper
{
public:
    static ItemFrameHelper* getInstance();

    // How long the items of a group cool down, in seconds. The first to say so is right.
    void addCdgroupWithCd(int group, unsigned length) { m_lengths.try_emplace(group, length); }
    unsigned getCdByCdGroup(int group) const;   // 0 for an unknown group

private:
    std::map<int, unsigned> m_lengths;
};
