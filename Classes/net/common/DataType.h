#pragma once

#include <string>

// The tags of the typed value stream: each value follows one byte that tells its type.
struct DataType
{
    enum E_DATA_TYPE : int
    {
        Null = -1,   // no value
        String,
        Boolean,
        Byte,
        Short,
        Int,
        Float,
        Double,
        Protocol,
        Array,
        ByteArray,
    };

    static std::string convert(E_DATA_TYPE type);   // its name; unused
};
