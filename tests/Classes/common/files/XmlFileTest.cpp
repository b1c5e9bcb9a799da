#include "common/files/XmlFile.h"

#include "tests/Assets.h"

#include <gtest/gtest.h>

TEST(XmlFile, IsStoredUnderAShorterName)
{
    Assets assets;
    for (const char* stored : {"config/a.xm", "axm", "a.XML", "b.xm", "map.mapproject"})
        assets.write(stored, "<" + std::string(1, stored[0]) + "/>");
    for (const char* name : {"config/a.xml", "axml", "a.XML", "b.xm", "b.xml", "map.mapproject"})
    {
        XmlDocument document = OpenXmlFile(name);
        ASSERT_TRUE(document) << name;
        EXPECT_EQ(*xmlDocGetRootElement(document.get())->name, name[0]) << name;
    }
    EXPECT_FALSE(OpenXmlFile("c.xml"));
    EXPECT_FALSE(OpenXmlFile(""));
}

TEST(XmlFile, IsReadAsFarAsItIsSound)
{
    Assets assets;
    assets.write("table.xm", "<table><row id='1'/> text <other/><row id='2'></wrong>");
    XmlDocument document = OpenXmlFile("table.xml");
    ASSERT_TRUE(document);
    std::string ids;
    for (const xmlNode* row : childrenOf(xmlDocGetRootElement(document.get()), "row"))
        ids += attributeOf(row, "id").value_or("none");
    EXPECT_EQ(ids, "12");
}
