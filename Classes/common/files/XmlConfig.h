#pragma once

#include "common/files/XmlFields.h"

// An XML file without which something can't work: when it is of no use, a box of the system's says why.
class XmlConfig
{
public:
    // Formats that take the file's path, and the title of the box.
    struct Complaints
    {
        std::string missing, empty, wrongRoot, title;
    };
    static Complaints usualComplaints();
    static Complaints indexComplaints();   // for a file that lists other files

    // A root name of null accepts any.
    XmlConfig(
        const std::string& path, const char* rootName, const Complaints& complaints = usualComplaints());

    const xmlNode* getRoot() const { return m_root; }   // null after a complaint

private:
    XmlDocument m_document;
    const xmlNode* m_root;
};

std::vector<std::string> attributeValuesOf(const xmlNode* element);   // for formats that go by position

// Reads an element whose first attributes count only in a fixed order, though each may be left out:
//
//     OrderedAttributes(element).take(FIELDS(type, id)).rest(FIELDS(x, y));
class OrderedAttributes
{
public:
    explicit OrderedAttributes(const xmlNode* element)
        : m_next(reinterpret_cast<const xmlNode*>(element->properties))
    {}

    template <class... Members>
    OrderedAttributes& take(std::string_view names, Members&... members)
    {
        (takeIfNext(nextName(names), members), ...);
        return *this;
    }

    template <class... Members>
    void rest(std::string_view names, Members&... members) const   // in any order
    {
        readFields(m_next, names, members...);
    }

private:
    template <class Member>
    void takeIfNext(std::string_view name, Member& member)
    {
        if (!m_next || name != reinterpret_cast<const char*>(m_next->name)) return;
        readField(textOf(m_next), member);
        m_next = m_next->next;
    }

    const xmlNode* m_next;
};
