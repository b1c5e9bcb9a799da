/*
 * Assembles a frame in place in m_data. The steps depend on each other through m_hasHead,
 * m_bodySize and m_size: a body needs a head, and the end needs a body. Only MakeEnd scrambles, so
 * a frame that never gets its body takes no key from NetHelper.
 */
#include "net/common/PackingData.h"

#include "engine/base/Log.h"
#include "engine/files/Scrambler.h"
#include "net/common/NetHelper.h"
#include "net/common/PacketHead.h"

namespace
{
constexpr int HeadAt = 4;
// 4094 - 4088 = 6: two bytes each for the length, for the flag with the key index, and for the
// head word.
constexpr int BodyAt = CPackingData::MaxSize - CPackingData::MaxBody;

void writeWord(char* at, int value)
{
    // The high byte goes first: 300 is written as 1 and 44.
    at[0] = value >> 8;
    at[1] = value;
}
}

void CPackingData::MakeAllOnce(unsigned short id, const std::string& body, bool scramble, bool protobuf)
{
    MakeEncode(scramble);
    MakeHead(id, protobuf, 0);
    MakeBody(body);
    MakeEnd();
}

void CPackingData::MakeAllOnce(unsigned short id, const std::string* body, bool scramble, bool protobuf)
{
    MakeAllOnce(id, body ? *body : std::string(), scramble, protobuf);
}

void CPackingData::MakeEncode(bool scramble)
{
    m_scramble = scramble;
    m_data[2] = scramble;
    MakeEncodeIndex(0);
}

void CPackingData::MakeHead(unsigned short id, bool protobuf, int errorNibble)
{
    if (m_hasHead) return;
    // An error that does not fit into four bits becomes 15.
    if (errorNibble < 0 || errorNibble >= PacketHead::Errors) errorNibble = PacketHead::Errors - 1;
    writeWord(m_data + HeadAt, PacketHead{id, errorNibble, protobuf}.toWord());
    m_id = id;
    m_hasHead = true;
    logLine("send head %d", id);
}

void CPackingData::MakeBody(const std::string& body)
{
    if (!m_hasHead || m_bodySize >= 0) return;
    if (body.size() > MaxBody)
    {
        logLine("message %d is not sent: its body of %zu bytes is too long", m_id, body.size());
        // m_bodySize stays -1, so MakeEnd does nothing and the size remains 0.
        return;
    }
    std::memcpy(m_data + BodyAt, body.data(), body.size());
    m_bodySize = body.size();
}

void CPackingData::MakeBody(const std::string* body)
{
    MakeBody(body ? *body : std::string());
}

void CPackingData::MakeEnd()
{
    // A second call must not get through: it would scramble the frame again and use up another
    // key.
    if (m_bodySize < 0 || m_size > 0) return;
    if (m_scramble) __encryptData();
    // The length leaves out its own two bytes: a body of 10 gives 14, in a frame of 16.
    writeWord(m_data, BodyAt - 2 + m_bodySize);
    m_size = BodyAt + m_bodySize;
}

void CPackingData::__encryptData()
{
    NetHelper* keys = NetHelper::getInstance();
    const int value = keys->getNewValue();
    const int counter = keys->getIncKeyAndInc();
    // Starts at the head word. Length, flag and key index stay readable, as the receiver needs
    // them to find the key.
    EncodeDataWithKeyWithOffsetWithIndex(
        m_data + HeadAt, BodyAt - HeadAt + m_bodySize, PACKET_KEY, value, counter);
    MakeEncodeIndex(keys->getIndex());
}
