#include "engine/input/Keyboard.h"

#include "engine/scene/Scheduler.h"

#include <gtest/gtest.h>

namespace
{
struct Client : Object, KeyboardClient
{
    std::string getEditedText() const override { return text; }
    void insertText(const std::string& whole, bool withEnter) override
    {
        text = whole;
        heard += "+" + whole + (withEnter ? "! " : " ");
    }
    Rect getWritingPlace() const override { return {}; }
    void keyboardWillShow(const Rect&, const Rect& to) override { top = to.top(); }
    void keyboardWillHide(const Rect&, const Rect&) override { top = 0; }

    std::string text, heard;
    float top = 0;
};

struct KeyboardTest : testing::Test
{
    ~KeyboardTest() override { keyboard.detach(keyboard.getClient()); }
    Keyboard& keyboard = Keyboard::get();
    Client client, other;
};
}

TEST_F(KeyboardTest, ReportsEachEditAsTheWholeNewText)
{
    keyboard.type("lost");
    keyboard.attach(&client);
    keyboard.type("a");
    keyboard.type("\xe4\xbd\xa0");
    keyboard.backspace();
    keyboard.backspace();
    keyboard.backspace();
    EXPECT_EQ(client.heard, "+a +a\xe4\xbd\xa0 +a + ");
    client.heard.clear();
    keyboard.enter();
    client.text = "code";
    keyboard.enter();
    EXPECT_EQ(client.heard, "+! +code! ");
}

TEST_F(KeyboardTest, WritesToOneClientAtATime)
{
    keyboard.attach(&client);
    keyboard.attach(&other);
    keyboard.detach(&client);   // it has no say any more
    keyboard.type("a");
    EXPECT_EQ(other.text, "a");
    EXPECT_EQ(client.text, "");
}

TEST_F(KeyboardTest, WhoRoseForTheKeyboardHearsItHide)
{
    keyboard.attach(&client);
    keyboard.willShow({0, -300, 960, 300}, {0, 0, 960, 300});
    EXPECT_EQ(client.top, 300);
    keyboard.attach(&other);   // the next field, without hiding between
    keyboard.willShow({0, 0, 960, 300}, {0, 0, 960, 280});
    EXPECT_EQ(client.top, 0);
    EXPECT_EQ(other.top, 280);
    keyboard.attach(&client);   // nor does it tell each time that it stays
    Scheduler::get().tick(0);
    EXPECT_EQ(other.top, 0);
    EXPECT_EQ(client.top, 280);
    keyboard.detach(&client);
    keyboard.willHide({0, 0, 960, 280}, {0, -300, 960, 280});
    EXPECT_EQ(client.top, 0);
    keyboard.attach(&other);
    Scheduler::get().tick(0);
    EXPECT_EQ(other.top, 0);
}

TEST_F(KeyboardTest, ALineBreakByItselfIsTheEnterKey)
{
    keyboard.attach(&client);
    keyboard.type("a\nb");
    keyboard.type("\n");
    EXPECT_EQ(client.heard, "+a\nb +a\nb! ");
}
