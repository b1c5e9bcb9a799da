#pragma once

#include <map>
#include <string>
#include <vector>

namespace sample
{
// An element of one of the game's XML tables, so that the server goes by the same numbers as the client.
struct Row
{
    int number(const std::string& attribute, int otherwise = 0) const;
    std::string text(const std::string& attribute) const;
    const Row* child(const std::string& name) const;                         // null when there is none
    const Row* find(int value, const std::string& attribute = "id") const;   // among the children

    std::string name;
    std::map<std::string, std::string> attributes;
    std::vector<Row> children;
};

// The root of a table: table("config/store").find(1000). An empty one when there is no such file.
const Row& table(const std::string& name);
}
