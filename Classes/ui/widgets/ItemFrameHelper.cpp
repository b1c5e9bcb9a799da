/*
 * Keeps one table of cool-down lengths by item group; the single instance is never deleted.
 */
#include "ui/widgets/ItemFrameHelper.h"

ItemFrameHelper* ItemFrameHelper::getInstance()
{
    static auto& instance = *new ItemFrameHelper;
    return &instance;
}

unsigned ItemFrameHelper::getCdByCdGroup(int group) const
{
    const auto found = m_lengths.find(group);
    return found == m_lengths.end() ? 0 : found->second;
}
