#pragma once

#include "common/files/XmlFields.h"
#include "game/tables/Table.h"

#include <functional>

// One file of the game's data. What is missing or holds something else reads like an empty file.
//
// Most files hold a row for each record, an element with the record's fields as its attributes. For them
// parseTable does everything, and the record's parse only names its fields.
class CParseData
{
public:
    // The texts are logged.
    CParseData(
        const char* path, const char* rootName, const char* emptyText = "", const char* wrongRootText = "");

    const xmlNode* root = nullptr;

private:
    const XmlDocument m_document;
};

// How a table differs from the others.
struct TableRules
{
    const char* keylessText = "id must first parse";   // logged for a row that doesn't begin with its key
    const char* key = "id";                    // an attribute that comes first, or else the first element
    bool keyAnywhere = false;                  // the attribute may come later
    std::function<void(int key)> again = {};   // called for a further row with the same key
    bool lastWins = false;                     // such a row replaces the record
    const char* wrongRootText = "";
};

// The row's key; empty, and logged, when it isn't where the rules want it.
std::optional<int> keyOf(const xmlNode* row, const TableRules& rules = {});

// An empty record for a row; null when the row has no key, or when the key is taken and lastWins isn't set.
template <class T>
T* addRecord(const xmlNode* row, Table<T>& table, const TableRules& rules = {})
{
    const std::optional<int> key = keyOf(row, rules);
    if (!key) return nullptr;
    if (T* record = table.add(*key)) return record;
    if (rules.again) rules.again(*key);
    if (!rules.lastWins) return nullptr;
    T* record = table.find(*key);
    *record = {};
    return record;
}

template <class T>
void parseRows(const xmlNode* parent, const char* name, Table<T>& table, const TableRules& rules = {})
{
    for (const xmlNode* row : childrenOf(parent, name))
        if (T* record = addRecord(row, table, rules)) record->parse(row);
}

// Reads a file anew; false when there is no such file.
template <class T>
bool parseTable(
    const char* path, const char* rootName, const char* rowName, Table<T>& table, const char* emptyText = "",
    const TableRules& rules = {})
{
    const CParseData file(path, rootName, emptyText, rules.wrongRootText);
    table = {};
    parseRows(file.root, rowName, table, rules);
    return file.root;
}
template <class T>
bool parseTable(
    const char* path, const char* rootName, const char* rowName, std::vector<T>& records,
    const char* emptyText = "")
{
    const CParseData file(path, rootName, emptyText);
    records.clear();
    parseRows(file.root, rowName, records);
    return file.root;
}

// The same for a file that is one record.
template <class T>
bool parseTable(const char* path, const char* rootName, T& record, const char* emptyText = "")
{
    const CParseData file(path, rootName, emptyText);
    record = {};
    if (file.root) record.parse(file.root);
    return file.root;
}
