/*
 * Drives a text field through the touch stage and the shared Keyboard and checks what it holds,
 * what it shows and when it is open. Typing reaches whichever field is the keyboard's client, so a
 * test opens the field by a tap or openIME() first. The fixture's clock moves only when a test
 * changes it, so taps in a row count as quick ones. Some tests put a new field in place of the
 * fixture's, and isOpen() then asks about that one.
 */
#include "ui/widgets/texts/InputTextField.h"

#include "engine/base/Clock.h"
#include "tests/WidgetStage.h"

namespace
{
struct InputTextFieldTest : WidgetStage
{
    InputTextFieldTest()
    {
        setClockTicks([] { return now; });
        field->setLimitNum(12);
        field->setDefaultRect({100, 100, 200, 40});
    }
    ~InputTextFieldTest() override { setClockTicks(nullptr); }
    // Sends one call per byte, so it suits plain ASCII only; longer characters have to go through
    // Keyboard::type as a whole.
    static void type(const std::string& text)   // key by key
    {
        for (char key : text) Keyboard::get().type(std::string(1, key));
    }
    bool isOpen() { return Keyboard::get().getClient() == field; }

    // Static, so that the clock's lambda can read it without a capture. It isn't reset between
    // tests, which is fine as long as they rely on differences alone.
    static inline int64_t now = 0;
    InputTextField* field =
        put(scene, InputTextField::textFieldWithPlaceHolder("name", "Arial", 20)).at(100, 100);
};
}

TEST_F(InputTextFieldTest, ATapOpensTheKeyboardAndOneBesideItCloses)
{
    // Far right of the short placeholder, but within the default rectangle, which ends at 300.
    tap(290, 130);
    EXPECT_TRUE(isOpen());
    press(400, 300);
    lift(421, 300);   // a drag
    EXPECT_TRUE(isOpen());
    tap(400, 300);
    EXPECT_FALSE(isOpen());
    // Press and lift are both on the field, so it opens although the finger has wandered by 20
    // each way.
    press(150, 120);
    lift(130, 140);
    EXPECT_TRUE(isOpen());
    field->closeIME();
    field->setCannTouch(false);
    tap(150, 120);
    EXPECT_FALSE(isOpen());
    field->setCannTouch(true);
    field->setVisible(false);
    tap(150, 120);
    EXPECT_FALSE(isOpen());
}

TEST_F(InputTextFieldTest, IsTypedAndShortened)
{
    field->openIME();
    type("abc");
    Keyboard::get().backspace();
    EXPECT_EQ(field->getTextContent(), "ab");
    EXPECT_EQ(field->getContentLength(), 2);
    Keyboard::get().backspace();
    Keyboard::get().backspace();
    EXPECT_EQ(field->getTextContent(), "");
    type("d");
    Keyboard::get().enter();
    EXPECT_EQ(field->getTextContent(), "d");
    EXPECT_FALSE(isOpen());
}

TEST_F(InputTextFieldTest, AnAmountIsReplacedByWhatIsTypedAfterATap)
{
    // From here on the first key after the opening tap replaces the text: "70" becomes "8" and
    // then "80".
    field->setReplacedByTyping();
    field->setText("70");
    tap(150, 120);
    type("80");
    // Enough time passes for the next tap not to count as a quick one, so "0" is added behind
    // "80".
    now += 500'000;
    tap(150, 120);
    type("0");
    EXPECT_EQ(field->getTextContent(), "800");
    for (int i = 0; i < 3; ++i) tap(150, 120);   // quick ones let it be replaced behind typing, too,
    Keyboard::get().backspace();                 // but Backspace takes one digit there
    type("1");
    EXPECT_EQ(field->getTextContent(), "801");
    tap(150, 120);
    tap(150, 120);
    type("80");
    EXPECT_EQ(field->getTextContent(), "80");
    Keyboard::get().pressEnter();
    EXPECT_FALSE(isOpen());

    tap(150, 120);
    Keyboard::get().backspace();   // which takes one digit,
    type("5");
    EXPECT_EQ(field->getTextContent(), "85");
    field->closeIME();
    // The first tap opens the field and the second is a quick one. Nothing has been typed since,
    // so Backspace clears it all, unlike above.
    tap(150, 120);
    tap(150, 120);
    Keyboard::get().backspace();   // and after quick taps all of them
    EXPECT_EQ(field->getTextContent(), "");
}

TEST_F(InputTextFieldTest, TakesAsMuchAsFits)
{
    field->openIME();
    // A refused key brings up a notice in the scene, so the number of children tells whether one
    // was shown.
    const auto before = scene->getChildrenCount();
    type("123456789012 ");   // a keyboard that completes words adds the blank, which doesn't count
    Keyboard::get().backspace();
    EXPECT_EQ(scene->getChildrenCount(), before);
    type("345");
    EXPECT_EQ(field->getTextContent(), "123456789012");
    // Three keys were refused, yet there is one notice.
    EXPECT_EQ(scene->getChildrenCount(), before + 2);   // one box, with its shade
    type(" 3 4 5");
    EXPECT_EQ(field->getText(), "123456789012") << "unseen blanks don't pile up";
    field->clearContent();
    type("  1234567890123");
    // Blanks in front do count while typing: 2 + 10 = 12.
    EXPECT_EQ(field->getWriting(), "  1234567890");
    field->clearContent();

    Keyboard::get().type("六个字的名字");   // each counts twice
    // The length is in bytes: six characters of three bytes make 18, although they count as 12
    // against the limit.
    EXPECT_EQ(field->getContentLength(), 18);
    // Thirteen digits are refused as a whole instead of being cut to fit.
    field->insertString("1234567890123");
    EXPECT_EQ(field->getContentLength(), 18);
    field->insertString("[/07]");   // code may add to a full field
    EXPECT_EQ(field->getTextContent(), "六个字的名字[/07]");
    // Takes the "]" away, and "!" is then accepted although the text is still beyond the limit of
    // 12.
    Keyboard::get().backspace();   // and the player goes on with what is there
    Keyboard::get().type("!");
    EXPECT_EQ(field->getTextContent(), "六个字的名字[/07!");
    Keyboard::get().enter();
    EXPECT_EQ(field->getTextContent(), "六个字的名字[/07!");
    field->clearContent();
    EXPECT_EQ(field->getTextContent(), "");
}

TEST_F(InputTextFieldTest, IsReadWithoutTheBlanksOfAKeyboard)
{
    field->openIME();
    Keyboard::get().type("\nBorin\nthe 3 ");   // pasted with its line
    // In a field of one line the break inside becomes a blank and the outer ones go. A pasted
    // break isn't Enter, so the field stays open.
    EXPECT_EQ(field->getTextContent(), "Borin the 3");
    EXPECT_TRUE(isOpen());
    field->setText("  ");
    EXPECT_EQ(field->getTextContent(), "");
    EXPECT_EQ(field->getContentLength(), 0);
    EXPECT_EQ(field->getNumber(), 0);
    // Blanks around a number are ignored. Separators within it, or a number too large for an int,
    // give -1, while an empty field gives 0.
    constexpr std::pair<const char*, int> Amounts[] = {
        {" 1000 ", 1000}, {"1.000", -1}, {"1 000", -1}, {"9999999999", -1}};
    for (const auto& [amount, number] : Amounts)
    {
        field->setText(amount);
        EXPECT_EQ(field->getNumber(), number) << amount;
    }

    // The last argument gives the field a width and makes it one of several lines, where breaks
    // are kept.
    field = put(scene, InputTextField::textFieldWithPlaceHolder("", "Arial", 20, 100)).at(100, 400);
    field->openIME();
    Keyboard::get().type("one\ntwo");
    Keyboard::get().choose(Keyboard::Choice::All);
    // Even with the whole text chosen, the key adds a line here, while it closes a field of one
    // line.
    Keyboard::get().pressEnter();   // it replaces nothing
    Keyboard::get().type("three");
    EXPECT_EQ(field->getTextContent(), "one\ntwo\nthree");
    Keyboard::get().enter();   // a phone's
    EXPECT_FALSE(isOpen());
    field->setText("  An indent ");
    // The indent stays and the blank at the end goes.
    EXPECT_EQ(field->getWriting(), "  An indent");
}

TEST_F(InputTextFieldTest, ShowsWhatItIsToldTo)
{
    // The qualified call reads the letters that the base Label draws, which differ from the
    // field's content for a placeholder or a password.
    auto shown = [&] { return static_cast<Label*>(field)->Label::getText(); };
    EXPECT_EQ(shown(), "name");
    field->setIsPassWord(true);
    EXPECT_EQ(shown(), "name");
    field->setText("aé名");
    // One star per character and not per byte: the text has three characters in six bytes.
    EXPECT_EQ(shown(), "***");
    EXPECT_EQ(field->getTextContent(), "aé名");
    field->setIsPassWord(false);

    field->setText("a much longer text than there is room for");
    field->setInputLimitSize({100, 30});
    EXPECT_EQ(field->getContentSize().width, 100);
    // The end of the text, where writing goes on, stays within the limit too.
    EXPECT_EQ(field->getEnd().x, 100);
    field->setText("i");
    EXPECT_LT(field->getContentSize().width, 100);

    InputTextField* lines =
        put(scene, InputTextField::textFieldWithPlaceHolder("", "Arial", 20, 100)).at(100, 400);
    lines->setText("some words that need some lines");
    // The top edge stays at the field's position, so further lines grow downwards.
    EXPECT_EQ(lines->boundingBox().top(), 400);
    EXPECT_GT(lines->getContentSize().height, 50);
}

TEST_F(InputTextFieldTest, ItsWindowRisesAboveTheKeyboard)
{
    // The field stands at 20 + 0 + 80 = 100 on the screen, and the rises below are measured from
    // there.
    Node* window = put(scene, Node::create()).at(0, 20);
    Node* panel = put(window, Node::create());
    field->removeFromParent();
    field = put(panel, InputTextField::textFieldWithPlaceHolder("name", "Arial", 20)).at(100, 80);
    Keyboard& keyboard = Keyboard::get();
    field->openIME();
    keyboard.willShow({}, {0, 0, 960, 90});
    // The keyboard ends at 90, below the field, so nothing has to move.
    EXPECT_EQ(window->getPositionY(), 20);
    keyboard.willShow({}, {0, 0, 960, 300});
    // The window rises by 230, which brings the field from 100 to 330, 30 above the keyboard.
    // Without a chosen node it is the window that moves and not the panel.
    EXPECT_EQ(window->getPositionY(), 250);
    keyboard.willHide({}, {});
    EXPECT_EQ(window->getPositionY(), 20);

    field->setNotificationRiseUpNode(panel);
    keyboard.willShow({}, {0, 0, 960, 300});
    EXPECT_EQ(window->getPositionY(), 20);
    EXPECT_EQ(panel->getPositionY(), 230);
    keyboard.willShow({}, {0, 0, 960, 340});   // it shows suggestions, too
    // Worked out from the place at rest, 340 - 100 + 30 = 270, and not added to the earlier 230.
    EXPECT_EQ(panel->getPositionY(), 270);
    field->removeFromParent();
    // A field that leaves while the keyboard is up must put the panel back, as nothing else would.
    EXPECT_EQ(panel->getPositionY(), 0);

    field = put(panel, InputTextField::textFieldWithPlaceHolder("", "Arial", 20, 100)).at(100, 400);
    field->openIME();
    keyboard.willShow({}, {0, 0, 960, 360});
    // The empty field is still above the keyboard. It rises once its lines grow down to it, and
    // sinks back when they are cleared.
    EXPECT_EQ(panel->getPositionY(), 0);
    keyboard.type("several lines, of which the last one is written now");
    EXPECT_GE(field->toWorldSpace({0, 0}).y, 360);
    field->clearContent();
    EXPECT_EQ(panel->getPositionY(), 0);
}
