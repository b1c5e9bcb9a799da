/*
 * Takes typed values off a byte buffer by moving the cursor m_nCurSize. Each typed read compares
 * the tag, skips it and then reads the value; the numbers share one template for this, while
 * strings add a length. The start is remembered because a value may turn out to be cut short after
 * its tag was skipped.
 */
#include "net/common/DecoderStandard.h"

#include "engine/base/Log.h"

DataType::E_DATA_TYPE CDecoderStandard::getCurType()
{
    // The cast to unsigned keeps a byte of 255 from becoming -1, which is Null and means the end.
    return left() > 0 ? DataType::E_DATA_TYPE(uint8_t(m_pData[m_nCurSize])) : DataType::Null;
}

void CDecoderStandard::skipByte()
{
    if (left() > 0) ++m_nCurSize;
}

template <class Number>
bool CDecoderStandard::readNumber(Number& value)
{
    if (left() < int(sizeof value)) return false;
    const char* bytes = m_pData + m_nCurSize;
    // The most significant byte comes first in the stream, and reversing suits a little-endian
    // machine: the bytes 0, 0, 1, 2 become the int 258.
    std::reverse_copy(bytes, bytes + sizeof value, reinterpret_cast<char*>(&value));
    m_nCurSize += sizeof value;
    return true;
}

template <class Number>
bool CDecoderStandard::readNumber(DataType::E_DATA_TYPE type, Number& value, const char* failure)
{
    const int start = m_nCurSize;
    if (compareWithCurType(type))
    {
        skipByte();
        if (readNumber(value)) return true;
    }
    m_nCurSize = start;
    logLine("%s", failure);
    return false;
}

bool CDecoderStandard::forceReadShort(short& value)
{
    return readNumber(value);
}

bool CDecoderStandard::readByte(char& value)
{
    return readNumber(DataType::Byte, value, "readByte false");
}
bool CDecoderStandard::readShort(short& value)
{
    return readNumber(DataType::Short, value, "readShort false");
}
bool CDecoderStandard::readInt(int& value)
{
    return readNumber(DataType::Int, value, "readInt false");
}
bool CDecoderStandard::readDouble(double& value)
{
    return readNumber(DataType::Double, value, "readDouble false");
}

bool CDecoderStandard::readString(std::string& value)
{
    const int start = m_nCurSize;
    if (compareWithCurType(DataType::String))
    {
        skipByte();
        short length;
        // The length is signed, so one above 32767 arrives negative and is refused. The check
        // against left() keeps the copy within the body.
        if (forceReadShort(length) && length >= 0 && length <= left())
        {
            value.assign(m_pData + m_nCurSize, length);
            m_nCurSize += length;
            return true;
        }
    }
    m_nCurSize = start;
    logLine("readString false");
    return false;
}
