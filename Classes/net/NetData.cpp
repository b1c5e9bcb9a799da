/*
 * Holds one incoming frame in a zeroed buffer with a spare byte behind it; write stops at the
 * declared size and hands back the count left over.
 */
#include "net/NetData.h"

#include "engine/base/Clock.h"
#include "engine/base/Log.h"

NetData::NetData(unsigned size) : m_data(new char[size + 1]()), m_size(size), m_createTime(clockTicks())
{
    platformLog(LogPriority::Debug, "NetData", "size is %d", size);
    platformLog(LogPriority::Debug, "NetData", "data point is %p", m_data.get());
}

unsigned NetData::write(const char* bytes, unsigned count)
{
    // With size 10 and 8 filled, 5 more bytes give 2 taken and 3 returned.
    const unsigned taken = std::min(count, m_size - m_filled);
    std::memcpy(m_data.get() + m_filled, bytes, taken);
    m_filled += taken;
    return count - taken;
}
