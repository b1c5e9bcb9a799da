#pragma once

#include "net/common/BaseMem.h"
#include "net/common/CharSet.h"
#include "net/common/DataType.h"

// Reads typed values from the body of a reply, in place. A read that meets another type or the end of the
// body logs so, returns false and leaves the cursor and its target as they were.
class CDecoderStandard : public CBaseMem
{
public:
    void initData(const char* data, unsigned size) { initWithUnallocate(data, size); }

    bool read(std::string& value) { return readString(value); }
    bool read(std::string& value, ECharSet, ECharSet) { return readString(value); }   // unused
    bool read(char& value) { return readByte(value); }
    bool read(short& value) { return readShort(value); }
    bool read(int& value) { return readInt(value); }
    bool read(double& value) { return readDouble(value); }

    bool readString(std::string& value);
    bool readByte(char& value);
    bool readShort(short& value);
    bool readInt(int& value);
    bool readDouble(double& value);

    DataType::E_DATA_TYPE getCurType();   // Null at the end
    bool compareType(DataType::E_DATA_TYPE a, DataType::E_DATA_TYPE b) { return a == b; }
    bool compareWithCurType(DataType::E_DATA_TYPE type) { return compareType(getCurType(), type); }
    void skipByte();
    bool forceReadShort(short& value);   // without a type

private:
    int left() const { return m_nMemSize - m_nCurSize; }
    template <class Number>
    bool readNumber(Number& value);
    template <class Number>
    bool readNumber(DataType::E_DATA_TYPE type, Number& value, const char* failure);
};
