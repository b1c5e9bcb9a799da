#pragma once

#include <algorithm>
#include <array>

// The key table that the server sends after the connection is made, and which of its keys is next. The server
// counts the scrambled frames that reach it, so every frame that takes a key must arrive.
class NetHelper
{
public:
    static NetHelper* getInstance();

    // Installs a table from the reply's body. One that can't be read whole changes nothing.
    void setValue(const void* data, int length);

    int getNewValue();   // of the next key, whose index getIndex then gives
    int getIndex() const { return m_index; }
    int getLastValue() const { return m_values[std::max(m_index, 0)]; }   // unused
    int getValueByIndex(unsigned char index) const { return m_values[index]; }
    int getIncKeyAndInc() { return m_counter++; }

    // Puts back the key that this frame took, the last one built, because it was not sent.
    void putBackKey(const char* frame, unsigned length);

private:
    int __getNewIndex();
    int __generateKeyStart() const;

    int m_index = -1;
    int m_count = 256;
    int m_counter = 0;
    std::array<unsigned short, 256> m_values{};
};
