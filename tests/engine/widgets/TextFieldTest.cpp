/*
 * Types into a field through the shared keyboard and checks its text, its width, its colour and
 * who holds the keyboard. Enter or removal from the scene has to let the keyboard go.
 */
#include "engine/widgets/TextField.h"

#include "tests/Stage.h"

namespace
{
struct TextFieldTest : Stage
{
    Keyboard& keyboard = Keyboard::get();
    TextField* field = put(scene, TextField::create("your name", "Arial", 20)).at(100, 100);
};
}

TEST_F(TextFieldTest, IsWrittenIntoWhileTheKeyboardIsAttached)
{
    float placeholderWidth = field->getContentSize().width;
    EXPECT_GT(placeholderWidth, 50);
    EXPECT_EQ(field->getText(), "");
    field->attachKeyboard();
    keyboard.type("ab");
    // One character of three UTF-8 bytes. A backspace has to take it whole, since three of them
    // clear all that was typed.
    keyboard.type("\xe4\xbd\xa0");
    EXPECT_EQ(field->getText(), "ab\xe4\xbd\xa0");
    EXPECT_NE(field->getContentSize().width, placeholderWidth);
    for (int i = 0; i < 3; ++i) keyboard.backspace();
    EXPECT_EQ(field->getText(), "");
    EXPECT_EQ(field->getContentSize().width, placeholderWidth);
    keyboard.type("c");
    keyboard.enter();
    EXPECT_EQ(field->getText(), "c");
    EXPECT_EQ(keyboard.getClient(), nullptr);

    field->setText("");
    field->attachKeyboard();
    keyboard.enter();
    EXPECT_EQ(field->getText(), "");
    EXPECT_EQ(keyboard.getClient(), nullptr);

    field->attachKeyboard();
    field->removeFromParent();
    EXPECT_EQ(keyboard.getClient(), nullptr);
}

TEST_F(TextFieldTest, ItsPlaceholderStaysGrey)
{
    field->setPlaceholder("████");
    field->setColor(Gold);
    step();
    // The gold set before does not touch the placeholder, but shows as soon as there is real text.
    EXPECT_EQ(pixel(110, 100), (Color4{127, 127, 127}));
    field->setText("████");
    step();
    EXPECT_EQ(pixel(110, 100), Color4(Gold));
}
