#pragma once

#include <string>

// Builds one frame for the server: length, scramble flag, key index, head word and body.
class CPackingData
{
public:
    static constexpr int MaxSize = 4094;   // what the client can queue
    static constexpr int MaxBody = MaxSize - 6;

    void MakeAllOnce(unsigned short id, const std::string& body, bool scramble, bool protobuf);
    void MakeAllOnce(unsigned short id, const std::string* body, bool scramble, bool protobuf);   // unused

    // The steps of MakeAllOnce, in order. Head and body are made once.
    void MakeEncode(bool scramble);
    void MakeHead(unsigned short id, bool protobuf, int errorNibble);
    void MakeBody(const std::string& body);
    void MakeBody(const std::string* body);   // null: empty; unused
    void MakeEnd();

    // The frame. Its size is 0 before the end is made, and for a body that is too long to send.
    const char* data() const { return m_data; }
    unsigned short getDataSize() const { return m_size; }

private:
    void MakeEncodeIndex(unsigned char index) { m_data[3] = index; }
    void __encryptData();

    char m_data[MaxSize];
    bool m_scramble = false;
    bool m_hasHead = false;
    int m_id = 0;
    int m_bodySize = -1;   // -1: no body yet
    int m_size = 0;
};
