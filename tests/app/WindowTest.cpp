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
        void onPSPOprateButtonDir(int bits, int) override { heard += "dir" + std::to_string(bits) + " "; }
        std::string getEditedText() const override { return text; }
        void insertText(const std::string& whole, bool withEnter) override
        {
            text = whole;
            if (withEnter) heard += "enter ";
        }
        Rect getWritingPlace() const override { return {100, 100, 50, 20}; }
        std::string heard, text;
    };

    void key(int symbol, bool repeated = false)
    {
        SDL_Event event{};
        event.type = SDL_KEYDOWN;
        event.key.keysym.sym = symbol;
        event.key.repeat = repeated;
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
    EXPECT_EQ(ear->heard, "back pad1 dir1 dir4368 ");
}

TEST_F(WindowTest, KeysStandInForThePadUnlessATextIsWritten)
{
    auto stroke = [](SDL_Scancode place) {
        for (bool down : {true, false})
        {
            SDL_Event event{};
            event.type = down ? SDL_KEYDOWN : SDL_KEYUP;
            event.key.state = down;
            event.key.keysym.scancode = place;
            SDL_PushEvent(&event);
        }
    };
    ear->setKeyEnabled(true);
    scene->addChild(ear);
    stroke(SDL_SCANCODE_UP);
    stroke(SDL_SCANCODE_S);
    window->pumpEvents();
    Keyboard::get().attach(ear);
    stroke(SDL_SCANCODE_S);
    window->pumpEvents();
    Keyboard::get().detach(ear);
    EXPECT_EQ(ear->heard, "dir1 dir4368 pad1 ");
}

TEST_F(WindowTest, EscapeFirstEndsTheWriting)
{
    ear->setKeyEnabled(true);
    scene->addChild(ear);
    Keyboard::get().attach(ear);
    key(SDLK_ESCAPE);
    window->pumpEvents();
    EXPECT_FALSE(Keyboard::get().getClient());
    EXPECT_EQ(ear->heard, "");
    key(SDLK_ESCAPE);
    window->pumpEvents();
    EXPECT_EQ(ear->heard, "back ");
}

TEST_F(WindowTest, KeysEditTheTextThatIsWritten)
{
    Keyboard::get().attach(ear);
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
