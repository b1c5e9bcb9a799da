#pragma once

#include "common/files/XmlFile.h"

#include <array>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// Reads the members of a record that are called like the attributes of an element, or like the elements in
// it:
//
//     void MapData::parse(const xmlNode* row) { readAttributes(row, FIELDS(id, name)); }
//
// What the element lacks stays as it is. A member of another type than these needs a readField of its own.
#define FIELDS(...) #__VA_ARGS__, __VA_ARGS__

void readField(std::string text, int& number);
void readField(std::string text, float& number);
void readField(std::string text, bool& flag);
void readField(std::string text, std::string& copy);
void readField(std::string text, std::vector<int>& numbers);     // whatever stands between them
void readField(std::string text, std::array<int, 2>& numbers);   // the same; one that is missing stays

struct XmlField
{
    std::string_view name;
    void* member;
    void (*read)(std::string text, void* member);
};
std::string_view nextName(std::string_view& names);

// Reads the attributes or elements of a list into the fields; returns how many had none.
int readFields(const xmlNode* first, std::span<const XmlField> fields);

template <class... Members>
int readFields(const xmlNode* first, std::string_view names, Members&... members)
{
    const XmlField fields[] = {{nextName(names), &members, [](std::string text, void* member) {
                                    readField(std::move(text), *static_cast<Members*>(member));
                                }}...};
    return readFields(first, fields);
}

template <class... Members>
int readAttributes(const xmlNode* element, std::string_view names, Members&... members)
{
    return readFields(reinterpret_cast<const xmlNode*>(element->properties), names, members...);
}

template <class... Members>
int readChildren(const xmlNode* element, std::string_view names, Members&... members)
{
    return readFields(element->children, names, members...);
}

void logOthers(int others, const char* text);   // once for each that had no field

// Each element of that name becomes a record of its own.
template <class T>
void parseRows(const xmlNode* parent, const char* name, std::vector<T>& records)
{
    for (const xmlNode* row : childrenOf(parent, name)) records.emplace_back().parse(row);
}
