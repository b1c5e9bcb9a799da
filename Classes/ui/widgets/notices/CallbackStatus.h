#pragma once

#include <vector>

// Unused.
// Counts through the checks that come before a request: each one that is passed leads to the next.
class CallbackStatus
{
public:
    void addStatus(int status, int nextStatus);   // both 0 to 19
    void resetStatus() { m_nCurStatus = 0; }
    int getCurStatus() const { return m_nCurStatus; }
    int getNextStatus() const { return m_nextStatus[m_nCurStatus]; }
    bool processStatus() { return setStatus(getNextStatus()); }   // unused
    bool setStatus(int status);                                   // false: there is no such status

private:
    bool __checkRange(int status) const { return status >= 0 && status < int(m_nextStatus.size()); }

    int m_nCurStatus = 0;
    std::vector<int> m_nextStatus{0};
};
