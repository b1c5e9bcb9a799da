/*
 * Splits a frame into message id, error code and body. A scrambled frame is first copied into the
 * shared buffer and restored there; since the next one overwrites that buffer, the body is copied
 * out at once.
 */
#include "net/common/ReadNetData.h"

#include "engine/files/Scrambler.h"
#include "net/common/DataTmp.h"
#include "net/common/NetHelper.h"
#include "net/common/PacketHead.h"

namespace
{
int readWord(const char* at)
{
    // Without the casts, bytes from 128 up could count as negative where char is signed.
    return uint8_t(at[0]) << 8 | uint8_t(at[1]);
}

const char* unscramble(const char* bytes, int size, unsigned char keyIndex)
{
    DataTmp* buffer = DataTmp::getInstance();
    buffer->setDataSize(size);
    std::memcpy(buffer->getData(), bytes, size);
    // The frame names its own key, so receiving does not move the index used for sending.
    const int key = NetHelper::getInstance()->getValueByIndex(keyIndex);
    UnEncodeDataWithKeyWithOffset(buffer->getData(), size, PACKET_KEY, key);
    return buffer->getData();
}
}

void CReadNetData::readData(const char* bytes, int64_t receiveTicks)
{
    m_receiveTicks = receiveTicks;
    const int length = bytes ? readWord(bytes) : 0;   // of what follows it
    // Flag, key index and head word take four bytes; exactly 4 means an empty body.
    m_success = length >= 4;
    if (!m_success) return;

    const char* head = bytes + 4;
    if (bytes[2]) head = unscramble(head, length - 2, bytes[3]);
    const PacketHead packet = PacketHead::fromWord(readWord(head));
    m_id = packet.id;
    m_errorCode = packet.getErrorCode();
    m_body.assign(head + 2, length - 4);
}
