/*
 * Holds the key table and two positions that advance together: the index of the current key and a
 * running counter. A frame being scrambled takes both, and putBackKey undoes that step.
 */
#include "net/common/NetHelper.h"

#include "engine/base/Log.h"
#include "net/common/DecoderStandard.h"

NetHelper* NetHelper::getInstance()
{
    static NetHelper instance;
    return &instance;
}

void NetHelper::setValue(const void* data, int length)
{
    constexpr int ValueSize = 3;   // a typed short
    constexpr int TableSize = 256 * ValueSize;
    if (length != TableSize) logLine("it not except length %d", length);

    // Counts whole entries only and ignores what exceeds the table: 100 bytes give 33 entries,
    // 1000 give 256.
    const int count = std::clamp(length, 0, TableSize) / ValueSize;
    CDecoderStandard reader;
    reader.initData(static_cast<const char*>(data), count * ValueSize);
    std::array<unsigned short, 256> values{};
    for (int i = 0; i < count; ++i)
    {
        short value;
        if (!reader.read(value)) return;
        values[i] = value;
    }
    if (count == 0) return;

    m_values = values;
    m_count = count;
    m_counter = __generateKeyStart();
    logLine("key table of %d entries", count);
}

int NetHelper::getNewValue()
{
    return m_values[__getNewIndex()];
}

void NetHelper::putBackKey(const char* frame, unsigned length)
{
    // Byte 2 is the scramble flag; a frame without it took no key.
    if (length == 0 || !frame[2]) return;
    // Adding m_count keeps the index from going negative: with 256 keys, 0 steps back to 255.
    m_index = (m_index + m_count - 1) % m_count;
    --m_counter;
}

int NetHelper::__getNewIndex()
{
    // The index starts at -1, which counts as 0 here, so the first key taken is number 1; key 0
    // has its turn after the wrap.
    m_index = (std::max(m_index, 0) + 1) % m_count;
    return m_index;
}

int NetHelper::__generateKeyStart() const
{
    int sum = 0;
    for (int i = 0; i < m_count; i += 2) sum += m_values[i];   // every other key, as the server does
    return sum;
}
