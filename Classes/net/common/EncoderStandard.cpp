/*
 * Appends values behind their tags and enlarges the buffer when they no longer fit. Strings and
 * arrays also carry a length of two bytes, so "abc" takes six bytes in all.
 */
#include "net/common/EncoderStandard.h"

void CEncoderStandard::write(const std::string& value)
{
    writeType(DataType::String);
    writeShort(value.size());
    writeBytes(value.data(), value.size());
}

void CEncoderStandard::write(CMixArray& values)
{
    writeType(DataType::Array);
    // The length counts the bytes of the run, not its values.
    writeShort(values.getDataSize());
    writeBytes(values.getData(), values.getDataSize());
}

void CEncoderStandard::writeBytes(const char* bytes, unsigned len)
{
    if (m_nCurSize + len > m_nMemSize) reserve(m_nCurSize + len);
    std::memcpy(m_pData + m_nCurSize, bytes, len);
    m_nCurSize += len;
}

const std::string& CEncoderStandard::getAsString()
{
    if (m_strCache.empty()) m_strCache.assign(m_pData, m_nCurSize);
    return m_strCache;
}
