#pragma once

#include <algorithm>

#include "net/common/BaseMem.h"
#include "net/common/CharSet.h"
#include "net/common/DataType.h"

class CMixArray;

// Writes the body of a request: typed values one after the other, numbers with the most significant byte
// first.
class CEncoderStandard : public CBaseMem
{
public:
    CEncoderStandard() { initWithAllocate(1024); }

    void write(const std::string& value);
    void write(const std::string& value, ECharSet, ECharSet) { write(value); }   // as it stands; unused
    void write(const char& value) { writeType(DataType::Byte), writeByte(value); }
    void write(const short& value) { writeType(DataType::Short), writeShort(value); }
    void write(const int& value) { writeType(DataType::Int), writeInt(value); }
    void write(const float& value) { writeType(DataType::Float), writeFloat(value); }
    void write(const double& value) { writeType(DataType::Double), writeDouble(value); }
    void write(CMixArray& values);   // unused
    template <class T>
    void write(const std::vector<T>& values)   // one after the other, without their number
    {
        for (const T& value : values) write(value);
    }
    void write(const bool&) = delete;   // the server knows none; nor may a "text" become one

    // The same without a type.
    void writeType(char tag) { writeByte(tag); }
    void writeByte(char value) { writeBytes(&value, 1); }
    void writeShort(short value) { writeNumber(value); }
    void writeInt(int value) { writeNumber(value); }
    void writeFloat(float value) { writeNumber(value); }
    void writeDouble(double value) { writeNumber(value); }
    void writeBytes(const char* bytes, unsigned len);

    // The bytes written so far. Taken at the first call: values written later do not appear.
    const std::string& getAsString();

private:
    template <class Number>
    void writeNumber(Number value)
    {
        auto* bytes = reinterpret_cast<char*>(&value);
        std::reverse(bytes, bytes + sizeof value);
        writeBytes(bytes, sizeof value);
    }

    std::string m_strCache;
};

// A run of values that travels as one value.
class CMixArray : public CEncoderStandard
{};
