#include "net/common/ReadNetData.h"

#include "engine/files/Scrambler.h"
#include "net/common/DataTmp.h"
#include "net/common/NetHelper.h"

namespace
{
int readWord(const char* at)
{
    return uint8_t(at[0]) << 8 | uint8_t(at[1]);
}

const char* unscramble(const char* bytes, int size, unsigned char keyIndex)
{
    DataTmp* buffer = DataTmp::getInstance();
    buffer->setDataSize(size);
    std::memcpy(buffer->getData(), bytes, size);
    const int key = NetHelper::getInstance()->getValueByIndex(keyIndex);
    UnEncodeDataWithKeyWithOffset(buffer->getData(), size, PACKET_KEY, key);
    return buffer->getData();
}
}

void CReadNetData::readData(const char* bytes, timeval receiveTime)
{
    m_receiveTime = receiveTime;
    const int length = bytes ? readWord(bytes) : 0;   // of what follows it
    m_success = length >= 4;
    if (!m_success) return;

    const char* head = bytes + 4;
    if (bytes[2]) head = unscramble(head, length - 2, bytes[3]);
    const int word = readWord(head);
    m_id = word & 0x7FF;
    const int error = word >> 11 & 0xF;
    m_errorCode = error ? m_id * 100 + error : 0;
    m_body.assign(head + 2, length - 4);
}
