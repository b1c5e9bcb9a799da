/*
 * Loads text files made for each test and checks the texts found by id, as well as the message
 * boxes that report trouble. The last test reads the sample's real file instead.
 */
#include "common/Multilanguage.h"

#include "common/Texts.h"
#include "engine/base/MessageBox.h"
#include "tests/Assets.h"

#include <gtest/gtest.h>

namespace
{
std::string boxes;

struct MultilanguageTest : testing::Test
{
    MultilanguageTest()
    {
        boxes.clear();
        setMessageBoxDisplay(
            [](const std::string& text, const std::string& title) { boxes += title + ": " + text + "\n"; });
    }
    ~MultilanguageTest() override { setMessageBoxDisplay(nullptr); }

    void load(const std::string& file)
    {
        assets.write("chinese_string.xm", file);
        texts.loadStrings();
    }

    Assets assets;
    Multilanguage texts;
};
}

TEST_F(MultilanguageTest, ReadsTheTextsOfTheFile)
{
    // In this raw string the \n are two characters each, which the loader must turn into line
    // breaks, while a lone backslash stays. The order of attributes does not matter, nor does the
    // declared encoding.
    load(R"(<?xml version="1.0" encoding="GBK"?><any other="1">
        <info changeLanguage="one\n\ntwo\" more="x" id="5"/>
        <info id="5" changeLanguage="late"/>
        <note id="6" changeLanguage="no"/><info id="7"/>
        <info id="8" changeLanguage="中文 &lt;%d&gt;"><info id="9" changeLanguage="deep"/></info>
    </any>)");
    EXPECT_EQ(texts.getString(5), "one\n\ntwo\\");
    EXPECT_EQ(texts.getString(8), "中文 <%d>");
    // These are no texts: 6 is in another element, 7 has no text, and 9 lies too deep.
    for (int id : {6, 7, 9}) EXPECT_EQ(texts.getString(id), "") << id;
    // The first text with an id wins, and the second is reported.
    EXPECT_EQ(boxes, "prompt: strings ID 5 is exist\n");
}

TEST_F(MultilanguageTest, TellsThePlayerWhenThereIsNoFile)
{
    load("");
    EXPECT_EQ(boxes, "prompt: chinese_string.xml is missing or damaged\n");
    EXPECT_EQ(texts.getString(1), "");
}

TEST_F(MultilanguageTest, TheSampleWorldHasTheTextsThatTheCodeNames)
{
    // This replaces the folder the fixture has set, and is relative to the working directory.
    Files::get().setAssetsFolder("assets");
    Multilanguage::getInstance()->loadStrings();
    EXPECT_EQ(boxes, "");
    EXPECT_EQ(text(Text::Delay), "Ping: ");
    EXPECT_EQ(formatText(79, "x.xml"), "x.xml can't be opened");
}
