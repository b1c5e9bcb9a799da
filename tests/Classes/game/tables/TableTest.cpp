/*
 * Checks that a table refuses a second record for an id, keeps records in place while others are
 * added, and is walked in order of id.
 */
#include "game/tables/Table.h"

#include <gmock/gmock.h>

#include <string>

TEST(Table, KeepsTheFirstRecordOfAnIdWhereItIs)
{
    Table<std::string> table;
    std::string* first = table.add(20);
    *first = "first";
    EXPECT_EQ(table.add(20), nullptr);
    for (int id : {30, 5, 25}) *table.add(id) = std::to_string(id);
    EXPECT_EQ(table.find(20), first);
    EXPECT_EQ(table.find(21), nullptr);

    std::string all;
    for (auto& [id, text] : table) all += *text + " ";
    EXPECT_EQ(all, "5 first 25 30 ");
}
