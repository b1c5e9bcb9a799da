/*
 * Names a type by its tag, so the names must keep the enum's order.
 */
#include "net/common/DataType.h"

std::string DataType::convert(E_DATA_TYPE type)
{
    static constexpr const char* names[] = {"string", "boolean", "byte",     "short", "int",
                                            "float",  "double",  "protocol", "array", "bytearray"};
    return type >= String && type <= ByteArray ? names[type] : "null";
}
