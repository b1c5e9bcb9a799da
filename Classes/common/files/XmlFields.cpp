/*
 * Fills the members of records from XML attributes or elements by name. nextName cuts the list of
 * names that FIELDS makes, and the header's template pairs each name with its member and a reader.
 * readFields then hands each node's text to the field of the same name.
 */
#include "common/files/XmlFields.h"

#include "common/text/NumberText.h"
#include "common/text/ToFloat.h"
#include "common/text/ToInt.h"
#include "engine/base/Log.h"

void readField(std::string text, int& number)
{
    number = ToInt(text);
}

void readField(std::string text, float& number)
{
    number = ToFloat(text);
}

void readField(std::string text, bool& flag)
{
    flag = ToBool(text);
}

void readField(std::string text, std::string& copy)
{
    copy = std::move(text);
}

void readField(std::string text, std::vector<int>& numbers)
{
    numbers = GetIntInfo(text);
}

void readField(std::string text, std::array<int, 2>& numbers)
{
    const std::vector<int> found = GetIntInfo(text);
    // With one number found the second keeps its value; a third is dropped.
    std::copy_n(found.begin(), std::min(found.size(), numbers.size()), numbers.begin());
}

// Cuts off the first name: "type, id" gives "type" and leaves "id", which the next call returns
// whole, leaving nothing.
std::string_view nextName(std::string_view& names)
{
    const std::string_view name = names.substr(0, names.find(','));
    names.remove_prefix(std::min(name.size() + 1, names.size()));
    if (names.starts_with(' ')) names.remove_prefix(1);
    return name;
}

int readFields(const xmlNode* first, std::span<const XmlField> fields)
{
    int others = 0;
    std::size_t next = 0;   // mostly they come in the order of the fields
    for (const xmlNode* node = first; node; node = node->next)
    {
        if (node->type != XML_ATTRIBUTE_NODE && node->type != XML_ELEMENT_NODE) continue;
        const std::string_view name = reinterpret_cast<const char*>(node->name);
        std::size_t tried = 0;
        // Goes round the fields once at most. An unknown name ends the circle where it began, so
        // the next node still starts at the expected field.
        while (tried < fields.size() && fields[next].name != name)
        {
            next = (next + 1) % fields.size();
            ++tried;
        }
        if (tried == fields.size())
        {
            ++others;
            continue;
        }
        // A name that comes twice overwrites the earlier value.
        fields[next].read(textOf(node), fields[next].member);
        next = (next + 1) % fields.size();
    }
    return others;
}

void logOthers(int others, const char* text)
{
    while (others-- > 0) logLine("%s", text);
}
