/*
 * Gives the reader and the writer one pointer, m_pData, to either a buffer of their own or bytes
 * of the caller's. m_own is set only in the first case, and only that buffer grows, through
 * reserve.
 */
#include "net/common/BaseMem.h"

#include <bit>

#include "engine/base/Log.h"

void CBaseMem::initWithAllocate(unsigned size)
{
    ASSERT(!m_own, "initialised twice");
    m_nCurSize = 0;
    reserve(size);
}

void CBaseMem::initWithUnallocate(const char* data, unsigned size)
{
    ASSERT(!m_own, "initialised twice");
    m_own.reset();
    m_pData = const_cast<char*>(data);   // only read from
    m_nCurSize = 0;
    m_nMemSize = size;
}

void CBaseMem::initWithString(const std::string& text)
{
    initWithUnallocate(text.data(), text.size());
}

void CBaseMem::initWithString(const std::string* text)
{
    initWithString(*text);
}

unsigned CBaseMem::adjustMemSize(unsigned size)
{
    // Rounds up to a power of two: 100 gives 1024, 1500 gives 2048.
    return std::max(1024u, std::bit_ceil(size));
}

bool CBaseMem::copyData(char* src, unsigned len)
{
    if (!m_pData || len > m_nMemSize) return false;
    std::memcpy(m_pData, src, len);
    return true;
}

void CBaseMem::reserve(unsigned size)
{
    m_nMemSize = adjustMemSize(size);
    std::unique_ptr<char[]> larger(new char[m_nMemSize]);
    // Must come before the move below, which frees the buffer that m_pData still points to.
    if (m_nCurSize > 0) std::memcpy(larger.get(), m_pData, m_nCurSize);
    m_own = std::move(larger);
    m_pData = m_own.get();
}
