/*
 * Checks how the window turns SDL's events into what the engine hears: keys, pad buttons, the
 * stick, the mouse and text from an input method. The helpers put events into SDL's queue, and
 * nothing is heard until pumpEvents works through them, so several pushed before one pump play a
 * single long frame. Ear writes down key and pad calls and holds the text that is being edited,
 * while Finger writes down touches and can end or move the writing. The Keyboard is shared by the
 * whole program, so a test leaves no client attached.
 */
#include "app/Window.h"

#include "engine/input/KeyDispatcher.h"
#include "engine/input/Keyboard.h"
#include "engine/scene/Layer.h"
#include "tests/Stage.h"

#include <SDL.h>

namespace
{
struct WindowTest : Stage
{
    struct Ear : Layer, KeyboardClient
    {
        void keyBackClicked() override { heard += "back "; }
        int onPSPOprateButtonClick(int index) override
        {
            heard += "pad" + std::to_string(index) + " ";
            return 1;
        }
        void onPSPButtonClick(int index) override { heard += "button" + std::to_string(index) + " "; }
        void onPSPOprateButtonDir(int bits, int) override { heard += "dir" + std::to_string(bits) + " "; }
        std::string getEditedText() const override { return text; }
        void insertText(const std::string& whole, bool withEnter) override
        {
            text = whole;
            if (withEnter) heard += "enter ";
        }
        Rect getWritingPlace() const override { return {100, 100, 50, 20}; }
        bool hasLines() const override { return isOfLines; }
        std::string heard, text;
        bool isOfLines = false;
    };
    struct Finger : Layer   // ends the writing, as a tap beside the text does, or begins it elsewhere
    {
        bool touchBegan(Touch*) override
        {
            heard += "down ";
            return true;
        }
        void touchEnded(Touch*) override
        {
            heard += "up ";
            Keyboard::get().detach(Keyboard::get().getClient());
            if (field) Keyboard::get().attach(field);
        }
        void touchCancelled(Touch*) override { heard += "lost "; }
        KeyboardClient* field = nullptr;
        std::string heard;
    };

    void key(int symbol, bool repeated = false, int modifiers = 0)
    {
        SDL_Event event{};
        event.type = SDL_KEYDOWN;
        event.key.keysym = {SDL_GetScancodeFromKey(symbol), symbol, uint16_t(modifiers), 0};
        event.key.repeat = repeated;
        SDL_PushEvent(&event);
    }
    void stroke(int symbol)
    {
        key(symbol);
        SDL_Event event{};
        event.type = SDL_KEYUP;
        event.key.keysym.scancode = SDL_GetScancodeFromKey(symbol);
        SDL_PushEvent(&event);
    }
    void word(const std::string& text)   // from an input method
    {
        SDL_Event event{};
        event.type = SDL_TEXTINPUT;
        // One byte less than the buffer is copied into a zeroed event, so the text always ends
        // with a zero; a longer one is cut.
        text.copy(event.text.text, sizeof event.text.text - 1);
        SDL_PushEvent(&event);
    }
    void button(bool pressed)   // the mouse's
    {
        SDL_Event event{};
        event.type = pressed ? SDL_MOUSEBUTTONDOWN : SDL_MOUSEBUTTONUP;
        event.button.button = SDL_BUTTON_LEFT;
        event.button.state = pressed;
        SDL_PushEvent(&event);
    }
    void stick(int axis, int way)
    {
        SDL_Event event{};
        event.type = SDL_CONTROLLERAXISMOTION;
        event.caxis.axis = uint8_t(axis);
        event.caxis.value = int16_t(way);
        SDL_PushEvent(&event);
    }
    void pad(int button, bool pressed)
    {
        SDL_Event event{};
        event.type = pressed ? SDL_CONTROLLERBUTTONDOWN : SDL_CONTROLLERBUTTONUP;
        event.cbutton.button = uint8_t(button);
        event.cbutton.state = pressed;
        SDL_PushEvent(&event);
    }

    RefPtr<Ear> ear = created(new Ear);
};
}

TEST_F(WindowTest, KeysAndPadReachTheEngine)
{
    ear->setKeyEnabled(true);
    scene->addChild(ear);
    key(SDLK_ESCAPE);
    key(SDLK_ESCAPE, true);
    pad(SDL_CONTROLLER_BUTTON_B, true);
    pad(SDL_CONTROLLER_BUTTON_B, false);
    pad(SDL_CONTROLLER_BUTTON_DPAD_UP, true);
    pad(SDL_CONTROLLER_BUTTON_DPAD_UP, false);
    window->pumpEvents();
    // The repeated Escape and the release of B add nothing. A direction's press tells its own bit,
    // its release the other three of 4369: 4369 - 1 = 4368.
    EXPECT_EQ(ear->heard, "back pad1 dir1 dir4368 ");
}

TEST_F(WindowTest, TheStickPressesAnArrowOnceItIsHalfwayThere)
{
    ear->setKeyEnabled(true);
    scene->addChild(ear);
    // 9000 is too little to press. 18000 presses right, and 16000 doesn't let it go although it is
    // under half of 32767. At -13000 right comes up (4369 - 4096 = 273) with left not yet down;
    // -20000 presses left, and 0 ends that (4369 - 256 = 4113).
    for (int way : {9000, 18000, 16000, 17000, 32767, -13000, -20000, 0})
        stick(SDL_CONTROLLER_AXIS_LEFTX, way);
    window->pumpEvents();
    EXPECT_EQ(ear->heard, "dir4096 dir273 dir256 dir4113 ");
    ear->heard.clear();
    // SDL's vertical axis is negative upwards, so this is the up arrow. The right stick in between
    // must stay unheard.
    stick(SDL_CONTROLLER_AXIS_LEFTY, -32768);
    stick(SDL_CONTROLLER_AXIS_RIGHTX, 32767);
    stick(SDL_CONTROLLER_AXIS_LEFTY, 0);
    window->pumpEvents();
    EXPECT_EQ(ear->heard, "dir1 dir4368 ");
}

TEST_F(WindowTest, KeysStandInForThePadUnlessATextIsWritten)
{
    ear->setKeyEnabled(true);
    scene->addChild(ear);
    for (int symbol : {SDLK_UP, SDLK_s, SDLK_RETURN, SDLK_TAB, SDLK_LSHIFT}) stroke(symbol);
    // No key-up follows, so Shift is still held when the writing starts below; the stroke made
    // there lets it go.
    key(SDLK_LSHIFT);
    key(SDLK_TAB);
    window->pumpEvents();
    EXPECT_EQ(ear->heard, "dir1 dir4368 pad1 button-1 button-3 button-2 ");

    ear->heard.clear();
    Keyboard::get().attach(ear);
    for (int symbol : {SDLK_LSHIFT, SDLK_s, SDLK_RETURN}) stroke(symbol);
    window->pumpEvents();
    EXPECT_EQ(ear->heard, "enter ") << "which says no OK";
    Keyboard::get().detach(ear);
    stroke(SDLK_s);
    window->pumpEvents();
    EXPECT_EQ(ear->heard, "enter pad1 ") << "Shift has come up while the text was written";
}

TEST_F(WindowTest, EscapeAndTabFirstEndTheWriting)
{
    ear->setKeyEnabled(true);
    scene->addChild(ear);
    // Each key ends the writing and is used up by that, so the client has to be attached again for
    // the second one.
    for (int symbol : {SDLK_ESCAPE, SDLK_TAB})
    {
        Keyboard::get().attach(ear);
        stroke(symbol);
        window->pumpEvents();
        EXPECT_FALSE(Keyboard::get().getClient());
    }
    EXPECT_EQ(ear->heard, "");
    key(SDLK_ESCAPE);
    window->pumpEvents();
    EXPECT_EQ(ear->heard, "back ");
}

TEST_F(WindowTest, KeysEditTheTextThatIsWritten)
{
    Keyboard::get().attach(ear);
    // The middle character takes three bytes. The literal is split because b is a hex digit and
    // would be read as part of the escape before it. The backspaces remove b and then all three
    // bytes; the held key counts here, unlike a held Escape.
    Keyboard::get().type("a\xe4\xbd\xa0"
                         "b");
    key(SDLK_BACKSPACE);
    key(SDLK_BACKSPACE, true);
    key(SDLK_RETURN);
    window->pumpEvents();
    EXPECT_EQ(ear->text, "a");
    EXPECT_EQ(ear->heard, "enter ");
    EXPECT_TRUE(SDL_IsTextInputActive());
    SDL_StopTextInput();   // the player closes the keyboard, and taps on the text again
    Keyboard::get().attach(ear);
    window->pumpEvents();
    EXPECT_TRUE(SDL_IsTextInputActive());
    Keyboard::get().detach(ear);
    window->pumpEvents();
    EXPECT_FALSE(SDL_IsTextInputActive());
}

TEST_F(WindowTest, ATextIsPastedAndReplaced)
{
    const auto press = [this](int symbol) {
        key(symbol, false, KMOD_LCTRL);
        window->pumpEvents();
    };
    // Blanks and line ends go from both ends, while the space inside stays.
    SDL_SetClipboardText(" \r\n CODE 17\t\r\n");
    Keyboard::get().attach(ear);
    Keyboard::get().type("a");
    press(SDLK_v);
    EXPECT_EQ(ear->text, "aCODE 17");
    // Ctrl+A chooses the whole text until the next change: 12 replaces it, and 3 is then added
    // behind.
    press(SDLK_a);
    Keyboard::get().type("12");
    Keyboard::get().type("3");
    EXPECT_EQ(ear->text, "123");
    press(SDLK_a);
    press(SDLK_v);
    EXPECT_EQ(ear->text, "CODE 17");
    press(SDLK_a);
    key(SDLK_BACKSPACE);
    window->pumpEvents();
    EXPECT_EQ(ear->text, "");

    for (const auto& [hasLines, text] : {std::pair{false, "13"}, {true, "1313"}})
    {
        ear->isOfLines = hasLines;
        press(SDLK_a);
        // In the second round the text is 13, End gives up the choice, and the new 13 goes behind
        // the old: 1313.
        key(SDLK_END);
        window->pumpEvents();
        Keyboard::get().type("13");
        EXPECT_EQ(ear->text, text);
    }

    press(SDLK_a);
    // Attaching again drops the choice, so the paste goes behind the text instead of replacing it,
    // and just 1000 of the 300,000 letters are taken.
    Keyboard::get().attach(ear);   // he taps on the text
    SDL_SetClipboardText(std::string(300'000, 'x').c_str());
    ear->text = "long: ";
    press(SDLK_v);
    EXPECT_EQ(ear->text, "long: " + std::string(1000, 'x'));
    Keyboard::get().detach(ear);
}

TEST_F(WindowTest, TheLastWordOfAnInputMethodIsWrittenBeforeTheEnd)
{
    SDL_version library;
    SDL_GetVersion(&library);
    if (library.patch >= 50) GTEST_SKIP() << "The SDL 2 that stands on SDL 3 can't queue a text.";

    Keyboard::get().attach(ear);
    ear->text = "123";
    // The word is queued behind the key but belongs before it; in the queue's order it would
    // replace 123.
    key(SDLK_a, false, KMOD_LCTRL);
    word(" bạn");
    window->pumpEvents();
    EXPECT_EQ(ear->text, "123 bạn") << "which was written before all was chosen";

    Keyboard::get().attach(ear);
    ear->text = "xin ";
    stroke(SDLK_ESCAPE);
    word("chào");
    // A text behind its own key-down is ordinary typing and comes too late for the writing that
    // Escape has ended.
    key(SDLK_q);
    word("q");
    window->pumpEvents();
    EXPECT_EQ(ear->text, "xin chào");

    Finger* finger = put(scene, created(new Finger));
    finger->setTouchEnabled(true);
    Keyboard::get().attach(ear);
    button(true);
    // The release is held back until the next pump, so that a word still on its way reaches the
    // text before touchEnded detaches the client.
    button(false);
    window->pumpEvents();
    EXPECT_EQ(finger->heard, "down ") << "the word takes a moment";
    word(" bạn");
    window->pumpEvents();
    EXPECT_EQ(finger->heard, "down up ");
    EXPECT_EQ(ear->text, "xin chào bạn");

    // From now on the tap begins the writing anew, so the q has a text to go to.
    finger->field = ear;
    Keyboard::get().attach(ear);
    button(true);
    button(false);
    key(SDLK_q);
    word("q");
    window->pumpEvents();
    EXPECT_EQ(ear->text, "xin chào bạnq") << "typed behind the click in one long frame";
    Keyboard::get().detach(ear);
}

TEST_F(WindowTest, TheMouseLetsGoWhenTheFocusLeaves)
{
    const auto focus = [](SDL_WindowEventID change) {
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT;
        event.window.event = change;
        SDL_PushEvent(&event);
    };
    Finger* finger = put(scene, created(new Finger));
    finger->setTouchEnabled(true);
    const auto hear = [&] {
        window->pumpEvents();
        return std::exchange(finger->heard, "");
    };
    focus(SDL_WINDOWEVENT_FOCUS_GAINED);
    button(true);
    focus(SDL_WINDOWEVENT_FOCUS_LOST);
    EXPECT_EQ(hear(), "down lost ");
    button(false);
    EXPECT_EQ(hear(), "");
    focus(SDL_WINDOWEVENT_FOCUS_GAINED);
    // A release without a press is heard as a whole tap, and the next click must again give just
    // one.
    button(false);
    EXPECT_EQ(hear(), "down up ") << "SDL has dropped the press";
    button(true);
    button(false);
    EXPECT_EQ(hear(), "down up ");
}
