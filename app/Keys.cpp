/*
 * Turns SDL's keyboard and controller events into the game's key codes, or into edits while a
 * keyboard client is attached. obeyKeys chooses between the two at each key down; a release always
 * goes to the pad and is told by the negative code. followWriting switches SDL's text input on and
 * off to match the client. takeLastWord brings waiting text in ahead of the next key down, so that
 * the word is complete before a key acts on it.
 */
#include "app/Keys.h"

#include "engine/input/KeyDispatcher.h"
#include "engine/input/Keyboard.h"
#include "engine/scene/View.h"
#include "engine/text/Utf8.h"

#include <SDL.h>

namespace
{
constexpr std::pair<int, int> PadKeys[] = {
    {SDL_CONTROLLER_BUTTON_DPAD_UP, AndroidKey::Up},
    {SDL_CONTROLLER_BUTTON_DPAD_DOWN, AndroidKey::Down},
    {SDL_CONTROLLER_BUTTON_DPAD_LEFT, AndroidKey::Left},
    {SDL_CONTROLLER_BUTTON_DPAD_RIGHT, AndroidKey::Right},
    {SDL_CONTROLLER_BUTTON_A, AndroidKey::A},
    {SDL_CONTROLLER_BUTTON_B, AndroidKey::B},
    {SDL_CONTROLLER_BUTTON_X, AndroidKey::X},
    {SDL_CONTROLLER_BUTTON_Y, AndroidKey::Y},
    {SDL_CONTROLLER_BUTTON_LEFTSHOULDER, AndroidKey::L1},
    {SDL_CONTROLLER_BUTTON_START, AndroidKey::Start},
    {SDL_CONTROLLER_BUTTON_BACK, AndroidKey::Select}};

// A mouse is one finger, so the keys stand in for a game pad. No letter answers a box or leaves a dungeon: a
// player may type on when his text has ended.
constexpr std::pair<SDL_Scancode, int> PadOnKeys[] = {
    {SDL_SCANCODE_UP, AndroidKey::Up},
    {SDL_SCANCODE_DOWN, AndroidKey::Down},
    {SDL_SCANCODE_LEFT, AndroidKey::Left},
    {SDL_SCANCODE_RIGHT, AndroidKey::Right},
    {SDL_SCANCODE_A, AndroidKey::A},
    {SDL_SCANCODE_S, AndroidKey::B},
    {SDL_SCANCODE_D, AndroidKey::X},
    {SDL_SCANCODE_F, AndroidKey::Y},
    {SDL_SCANCODE_LSHIFT, AndroidKey::L1},
    {SDL_SCANCODE_RETURN, AndroidKey::Start},
    {SDL_SCANCODE_KP_ENTER, AndroidKey::Start},
    {SDL_SCANCODE_TAB, AndroidKey::Select}};

constexpr int StickHalfway = 1 << 14;         // presses an arrow,
// The product comes before the shift: 3 << 12 is 12288, against 16384 for the press. Between the
// two an arrow stays as it was.
constexpr int StickBackAgain = 3 * 1 << 12;   // and lets go of it: a stick trembles
constexpr int LongestPaste = 1000;            // letters

// The left stick presses the arrows.
void tiltStick(const SDL_ControllerAxisEvent& event)
{
    // In the order of SDL_CONTROLLER_AXIS_LEFTX and SDL_CONTROLLER_AXIS_LEFTY
    constexpr int Arrows[][2] = {{AndroidKey::Left, AndroidKey::Right}, {AndroidKey::Up, AndroidKey::Down}};
    // The arrow held by each axis, kept between events. It is shared by all controllers.
    static int pressed[std::size(Arrows)];   // 0: none
    // The right stick and the triggers have higher numbers and are passed over.
    if (event.axis >= std::size(Arrows)) return;
    const int before = pressed[event.axis], arrow = Arrows[event.axis][event.value > 0];
    // At 13000 the right arrow stays pressed if it was, but isn't pressed anew. A swing from far
    // right to far left in one event releases the one and presses the other.
    const int key = std::abs(event.value) > (arrow == before ? StickBackAgain : StickHalfway) ? arrow : 0;
    pressed[event.axis] = key;
    if (key == before) return;
    if (before) KeyDispatcher::get().deliver(-before);
    if (key) KeyDispatcher::get().deliver(key);
}

void paste()
{
    char* const clipboard = SDL_GetClipboardText();
    std::string_view rest = clipboard;
    std::string text;
    // Counted in whole characters, so the limit can't cut one in the middle of its bytes. A zero
    // adds nothing.
    for (int i = 0; i < LongestPaste; ++i)
        if (const char32_t letter = takeCharacter(rest)) appendCharacter(text, letter);
    // Not earlier: rest looks into this memory.
    SDL_free(clipboard);
    constexpr char Blanks[] = " \t\r\n";
    // If there are only blanks, the search gives npos, and npos + 1 is 0: the text becomes empty,
    // and nothing is typed.
    text.resize(text.find_last_not_of(Blanks) + 1);
    text.erase(0, text.find_first_not_of(Blanks));
    if (!text.empty()) Keyboard::get().type(text);
}

void write(const SDL_KeyboardEvent& key)
{
    Keyboard& keyboard = Keyboard::get();
    const bool withControl = key.keysym.mod & KMOD_CTRL;
    // Asked before the check for repeats, so that holding the key goes on deleting.
    if (key.keysym.sym == SDLK_BACKSPACE) return keyboard.backspace();
    if (key.repeat) return;
    // The input method's word may wait behind this key. It has to be in the text before Enter or
    // Escape ends the writing.
    takeLastWord();
    // Plain letters do nothing here: they arrive as SDL_TEXTINPUT.
    switch (key.keysym.sym)
    {
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
        return keyboard.pressEnter();
    case SDLK_LEFT:
    case SDLK_RIGHT:
    case SDLK_UP:
    case SDLK_DOWN:
    case SDLK_HOME:
    case SDLK_END:
        return keyboard.pressArrow();
    case SDLK_ESCAPE:
    case SDLK_TAB:
        return keyboard.detach(keyboard.getClient());
    case SDLK_a:
        if (withControl) keyboard.choose(Keyboard::Choice::All);
        break;
    case SDLK_v:
        if (withControl) paste();
        break;
    }
}

void pressPad(const SDL_KeyboardEvent& event)
{
    const bool down = event.type == SDL_KEYDOWN;
    // Compared by the place on the board, not by the letter, so the row of four keys stays
    // together in other layouts.
    for (auto [place, key] : PadOnKeys)
        if (place == event.keysym.scancode) KeyDispatcher::get().deliver(down ? key : -key);
}

void press(const SDL_KeyboardEvent& key)
{
    pressPad(key);
    // Back and Menu are told when they go down; no release follows.
    if (key.keysym.sym == SDLK_ESCAPE) KeyDispatcher::get().deliver(AndroidKey::Back);
    if (key.keysym.sym == SDLK_MENU) KeyDispatcher::get().deliver(AndroidKey::Menu);
}
}

void obeyKeys(const SDL_Event& event)
{
    switch (event.type)
    {
    case SDL_KEYDOWN:
        if (Keyboard::get().getClient()) return write(event.key);
        if (!event.key.repeat) press(event.key);
        break;
    case SDL_KEYUP:
        pressPad(event.key);   // also while a text is written: it may have gone down before
        break;
    case SDL_TEXTINPUT:
        Keyboard::get().type(event.text.text);
        break;
    case SDL_CONTROLLERDEVICEADDED:
        SDL_GameControllerOpen(event.cdevice.which);
        break;
    case SDL_CONTROLLERDEVICEREMOVED:
        // A removal names the controller by its instance id, while an arrival gives a device
        // index.
        SDL_GameControllerClose(SDL_GameControllerFromInstanceID(event.cdevice.which));
        break;
    case SDL_CONTROLLERBUTTONDOWN:
    case SDL_CONTROLLERBUTTONUP:
        for (auto [button, key] : PadKeys)
            if (button == event.cbutton.button)
                KeyDispatcher::get().deliver(event.cbutton.state == SDL_PRESSED ? key : -key);
        break;
    case SDL_CONTROLLERAXISMOTION:
        tiltStick(event.caxis);
        break;
    }
}

void followWriting()
{
    static std::pair<KeyboardClient*, int> last;
    KeyboardClient* client = Keyboard::get().getClient();
    const std::pair call{client, Keyboard::get().getCalls()};
    // The count of calls belongs to the comparison, so that a new call for the same client places
    // the input method again.
    if (std::exchange(last, call) == call) return;
    if (!client) return SDL_StopTextInput();
    Rect place = View::get().toPixels(client->getWritingPlace());
    // The view counts from the bottom and SDL from the top: in a frame 640 high, a text whose top
    // is at 600 begins at 40.
    float top = View::get().getFrameSize().height - place.top();
    SDL_Rect window{int(place.x), int(top), int(place.width), int(place.height)};
    SDL_SetTextInputRect(&window);
    SDL_StartTextInput();
}

bool askForLastWord()
{
    if (!Keyboard::get().getClient()) return false;
    takeLastWord();
    if (SDL_HasEvent(SDL_KEYDOWN)) return false;   // SDL would forget what waits
    // Stopping makes the input method hand over its word; starting again lets the player write on.
    SDL_StopTextInput();
    SDL_StartTextInput();
    return true;
}

void takeLastWord()
{
    SDL_Event event;
    // The range runs from key down to text input, so mouse and window events keep their places in
    // the queue.
    const auto next = [&](SDL_eventaction action) {
        return SDL_PeepEvents(&event, 1, action, SDL_KEYDOWN, SDL_TEXTINPUT) > 0;
    };
    // Peeks before it takes: a key down stays in the queue and ends the loop. obeyKeys therefore
    // never gets one from here and can't come back into this function.
    SDL_PumpEvents();
    while (next(SDL_PEEKEVENT) && event.type != SDL_KEYDOWN && next(SDL_GETEVENT)) obeyKeys(event);
}
