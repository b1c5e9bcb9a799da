/*
 * Checks the helpers that read JSON values without throwing: what can't be converted comes back as
 * no value, and a damaged text as null.
 */
#include "common/files/Json.h"

#include <gtest/gtest.h>

TEST(Json, ReadsWhatCanBeConvertedAndNothingElse)
{
    const Json::Value reply =
        parseJson(R"({"port": 8080, "real": 2.75, "name": "Ann", "flag": true, "none": null,
        "big": 5000000000, "list": [{"id": 7}, 3], "sign": {"time": 12}})");
    EXPECT_EQ(jsonInt(reply, "port"), 8080);
    EXPECT_EQ(jsonText(reply, "port"), "8080");
    // The fraction is cut off, not rounded.
    EXPECT_EQ(jsonInt(reply, "real"), 2);
    EXPECT_EQ(jsonNumber(reply, "real"), 2.75);
    EXPECT_EQ(jsonBool(reply, "flag"), true);
    EXPECT_EQ(jsonInt(jsonObject(reply, "sign"), "time"), 12);

    // The number 5000000000 is above the largest int, 2147483647, so it counts as unreadable
    // rather than being cut down.
    for (const char* key : {"name", "none", "big", "list", "sign", "absent"})
        EXPECT_EQ(jsonInt(reply, key), std::nullopt) << key;
    for (const char* key : {"none", "list", "sign", "absent"})
        EXPECT_EQ(jsonText(reply, key), std::nullopt) << key;

    std::vector<int> ids;
    // The second entry is a bare 3, not an object. Asking it for a member must give no value,
    // which becomes -1 here.
    for (const Json::Value& entry : jsonArray(reply, "list"))
        ids.push_back(jsonInt(entry, "id").value_or(-1));
    EXPECT_EQ(ids, (std::vector{7, -1}));
    for (const char* key : {"sign", "port", "absent"}) EXPECT_TRUE(jsonArray(reply, key).empty()) << key;
}

TEST(Json, DamagedTextsAreEmptyValues)
{
    // Empty, cut short, and nested 5000 deep: the last must not exhaust the stack.
    for (const std::string& text : {std::string(), std::string("{\"a\": "), std::string(5000, '[')})
        EXPECT_TRUE(parseJson(text).isNull()) << text.substr(0, 9);
}
