/*
 * Checks how the fields of a record are filled from a row's attributes or child elements, matched
 * by name. The result counts the names that no field wanted.
 */
#include "common/files/XmlFields.h"

#include "common/files/XmlFile.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
struct Record
{
    int id = 1, count = 7;
    float rate = 0;
    bool open = false;
    std::string name;
    std::vector<int> times;
    std::array<int, 2> prices{3, 4};
};

XmlDocument documentOf(const std::string& text)
{
    return XmlDocument(xmlReadMemory(text.data(), int(text.size()), nullptr, "UTF-8", 0));
}
}

TEST(XmlFields, AreReadInAnyOrder)
{
    const XmlDocument document = documentOf("<row prices='9' name='a &amp; &lt;b&gt;' strange='' id=' 12x' "
                                            "times='10:30-12' open='True' rate='.5'/>");
    Record record;
    // The bindings refer to the record's members and carry the names used in the XML.
    auto& [id, count, rate, open, name, times, prices] = record;
    EXPECT_EQ(
        readAttributes(
            xmlDocGetRootElement(document.get()), FIELDS(id, count, rate, open, name, times, prices)),
        1);
    // Spaces and trailing letters around a number are skipped. The missing count keeps its 7, and
    // the single price leaves the second at 4.
    EXPECT_EQ(id, 12);
    EXPECT_EQ(count, 7);
    EXPECT_EQ(rate, 0.5f);
    EXPECT_TRUE(open);
    EXPECT_EQ(name, "a & <b>");
    EXPECT_THAT(times, ElementsAre(10, 30, 12));
    EXPECT_THAT(prices, ElementsAre(9, 4));
}

TEST(XmlFields, CanBeElements)
{
    const XmlDocument document =
        documentOf("<row><!-- id --><id>5</id><name>a<![CDATA[<b>]]></name><count/><id>6</id></row>");
    Record record;
    auto& [id, count, rate, open, name, times, prices] = record;
    EXPECT_EQ(readChildren(xmlDocGetRootElement(document.get()), FIELDS(id, count, name)), 0);
    // Of two elements with one name the later wins. An empty element sets 0, unlike a missing one,
    // and CDATA is joined to the text before it.
    EXPECT_EQ(id, 6);
    EXPECT_EQ(count, 0);
    EXPECT_EQ(name, "a<b>");
}
