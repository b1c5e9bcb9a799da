#pragma once

#include <cstdint>
#include <memory>

// One packet on its way in: a whole frame, filled as its bytes arrive.
class NetData
{
public:
    explicit NetData(unsigned size);

    unsigned write(const char* bytes, unsigned count);   // returns how many bytes it did not take
    bool isReady() const { return m_filled == m_size; }

    char* getData() { return m_data.get(); }
    unsigned length() const { return m_filled; }
    int64_t getCreateTime() const { return m_createTime; }   // when its first bytes arrived, on clockTicks

private:
    std::unique_ptr<char[]> m_data;
    unsigned m_size;
    unsigned m_filled = 0;
    int64_t m_createTime;
};
