#pragma once

#include <memory>
#include <string>

// Bytes with a cursor: what the writer and the reader of typed values share.
class CBaseMem
{
public:
    // A buffer of its own. An object that has one is never initialised again.
    void initWithAllocate(unsigned size);

    // Bytes of the caller's, which must outlive this object.
    void initWithUnallocate(const char* data, unsigned size);
    void initWithString(const std::string& text);
    void initWithString(const std::string* text);   // unused

    unsigned adjustMemSize(unsigned size);   // the capacity that a buffer gets for so many bytes

    char* getData() { return m_pData; }        // unused
    int getDataSize() { return m_nCurSize; }   // unused
    bool copyData(char* src, unsigned len);    // to the start; false when it does not fit; unused

protected:
    void reserve(unsigned size);

    char* m_pData = nullptr;
    int m_nCurSize = 0;   // written or read so far: the cursor
    unsigned m_nMemSize = 0;

private:
    std::unique_ptr<char[]> m_own;
};
