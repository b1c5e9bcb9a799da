/*
 * Keeps a table in which each status names its successor, and moves only to statuses the table
 * holds.
 */
#include "ui/widgets/notices/CallbackStatus.h"

#include <cstdio>

namespace
{
constexpr int Limit = 20;
}

void CallbackStatus::addStatus(int status, int nextStatus)
{
    if (std::min(status, nextStatus) < 0 || std::max(status, nextStatus) >= Limit)
    {
        std::printf("addStatus error status %d nextstatus %d\n", status, nextStatus);
        return;
    }
    // The table only grows, and gaps lead to 0: after addStatus(2, 5) it has at least six entries.
    m_nextStatus.resize(std::max({int(m_nextStatus.size()), status + 1, nextStatus + 1}));
    m_nextStatus[status] = nextStatus;
}

bool CallbackStatus::setStatus(int status)
{
    if (!__checkRange(status)) return false;
    m_nCurStatus = status;
    return true;
}
