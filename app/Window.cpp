#include "app/Window.h"

#include "app/Keys.h"
#include "engine/render/Renderer.h"
#include "engine/scene/View.h"

#include <GLES2/gl2.h>
#include <SDL.h>
#include <malloc.h>
#include <png.h>

#include <cstdio>
#include <cstdlib>

namespace
{
// X11 on a Wayland desktop, too: only with X11 a window always has a title, and the panels' room is known.
constexpr char Drivers[] = "x11,wayland,kmsdrm,offscreen";
constexpr uint32_t Subsystems = SDL_INIT_VIDEO | SDL_INIT_GAMECONTROLLER;

[[noreturn]] void fail(const char* what)
{
    std::fprintf(stderr, "%s: %s\n", what, SDL_GetError());
    std::exit(1);
}

// The library is held once more than the window does: unloaded, the driver's own allocations would count as
// leaks.
bool startVideo()
{
    return SDL_Init(Subsystems) == 0 && SDL_GL_LoadLibrary(nullptr) == 0;
}

// Where the screen has room for the window and its title, which is larger on finer screens.
SDL_Rect fitScreen(int width, int height, bool mayGrow)
{
    constexpr int Steps = 320;   // in which 960 x 640 keeps its shape to the pixel
    SDL_Rect screen;
    if (SDL_GetDisplayUsableBounds(0, &screen) != 0)
        return {SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height};
    const int title = std::max(40, screen.h / 20);
    float part = std::min(float(screen.w) / width, float(screen.h - title) / height);
    if (!mayGrow) part = std::min(part, 1.0f);
    part = std::floor(part * Steps) / Steps;
    width = int(std::lround(width * part));
    height = int(std::lround(height * part));
    return {screen.x + (screen.w - width) / 2, screen.y + (screen.h - height) / 2, width, height};
}

// A driver takes and frees megabytes for each frame. Given back to the system, they would be faulted in anew
// every time, which costs a software renderer a third of its frame.
void keepFreedMemory()
{
    mallopt(M_TRIM_THRESHOLD, 64 << 20);
    mallopt(M_MMAP_THRESHOLD, 16 << 20);
}

int fingerOf(const SDL_Event& event)
{
    return int(event.tfinger.fingerId) + 1;   // 0 is the mouse
}

Point placeOf(const SDL_Event& event)
{
    Size frame = View::get().getFrameSize();
    return {event.tfinger.x * frame.width, event.tfinger.y * frame.height};
}
}

Window::Window(int width, int height, const std::string& title, bool fillsScreen)
{
    keepFreedMemory();
    SDL_SetHint(SDL_HINT_IME_INTERNAL_EDITING, "1");       // the input method shows what is being composed
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");         // fingers come as fingers
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");   // a click that brings the focus counts
    SDL_SetHint(SDL_HINT_VIDEODRIVER, Drivers);
    if (!startVideo())
    {
        SDL_QuitSubSystem(Subsystems);
        // The environment may name the video driver of another desktop.
        SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, Drivers, SDL_HINT_OVERRIDE);
        SDL_SetHint(SDL_HINT_VIDEO_X11_FORCE_EGL, "1");   // a remote display may have no GLX
        if (!startVideo()) fail("No video");
    }
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);   // the order of drawing decides what lies in front
    SDL_Rect place{0, 0, width, height};
    if (isSeen())
        place = fitScreen(width, height, fillsScreen);
    else
        SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");   // nobody listens, and there may be no sound card
    m_width = place.w;
    m_height = place.h;
    m_window = SDL_CreateWindow(title.c_str(), place.x, place.y, place.w, place.h, SDL_WINDOW_OPENGL);
    if (!m_window) fail("No window");
    m_context = SDL_GL_CreateContext(m_window);
    if (!m_context) fail("No OpenGL ES 2");
    SDL_StopTextInput();   // until there is something to write into
    Renderer::get().start();
    View::get().setFrameSize(float(m_width), float(m_height));
}

Window::~Window()
{
    Renderer::get().stop();
    SDL_GL_DeleteContext(m_context);
    SDL_DestroyWindow(m_window);
}

bool Window::isSeen() const
{
    std::string driver = SDL_GetCurrentVideoDriver();
    return driver != "offscreen" && driver != "dummy";
}

bool Window::pumpEvents()
{
    followWriting();
    SDL_Event event;
    while (SDL_PollEvent(&event))
    {
        View& view = View::get();
        if (event.type == SDL_MOUSEBUTTONUP || event.type == SDL_FINGERUP) takeLastWord();
        switch (event.type)
        {
        case SDL_QUIT:
            return false;
        case SDL_WINDOWEVENT:
            onFocus(event.window.event);
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            onMouseButton(event.button);
            break;
        case SDL_MOUSEMOTION:
            if (event.motion.state & SDL_BUTTON_LMASK)
                view.touchMoved(0, {float(event.motion.x), float(event.motion.y)});
            break;
        case SDL_FINGERDOWN:
            view.touchBegan(fingerOf(event), placeOf(event));
            break;
        case SDL_FINGERMOTION:
            view.touchMoved(fingerOf(event), placeOf(event));
            break;
        case SDL_FINGERUP:
            view.touchEnded(fingerOf(event), placeOf(event));
            break;
        default:
            obeyKeys(event);
        }
        if ((event.type == SDL_MOUSEBUTTONDOWN || event.type == SDL_FINGERDOWN) && askForLastWord())
            return true;   // its end waits for the word
    }
    return true;
}

// Nobody tells of a button that is let go over another window.
void Window::onFocus(int change)
{
    if (change == SDL_WINDOWEVENT_FOCUS_GAINED) m_hasFocus = true;
    if (change != SDL_WINDOWEVENT_FOCUS_LOST) return;
    m_hasFocus = m_isPressed = false;
    View::get().touchCancelled(0, {});
}

void Window::onMouseButton(const SDL_MouseButtonEvent& event)
{
    if (event.button != SDL_BUTTON_LEFT) return;
    const Point place{float(event.x), float(event.y)};
    const bool isPressed = event.state == SDL_PRESSED;
    const bool wasPressed = std::exchange(m_isPressed, isPressed);
    // SDL takes that button for pressed until the next click is over, and tells only of that one's end.
    if (isPressed || (!wasPressed && m_hasFocus)) View::get().touchBegan(0, place);
    if (!isPressed) View::get().touchEnded(0, place);
}

void Window::show()
{
    SDL_GL_SwapWindow(m_window);
}

std::vector<uint32_t> Window::readPixels() const
{
    std::vector<uint32_t> pixels(std::size_t(m_width) * m_height);
    glReadPixels(0, 0, m_width, m_height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    for (int y = 0; y < m_height / 2; ++y)
        std::swap_ranges(
            &pixels[y * m_width], &pixels[y * m_width] + m_width, &pixels[(m_height - 1 - y) * m_width]);
    return pixels;
}

bool Window::savePicture(const std::string& path) const
{
    png_image picture{};
    picture.version = PNG_IMAGE_VERSION;
    picture.width = m_width;
    picture.height = m_height;
    picture.format = PNG_FORMAT_RGBA;
    picture.flags = PNG_IMAGE_FLAG_FAST;   // packing it tightly would take longer than drawing it
    auto pixels = readPixels();
    for (uint32_t& pixel : pixels) pixel |= 0xff000000;   // a window shows no alpha
    return png_image_write_to_file(&picture, path.c_str(), false, pixels.data(), 0, nullptr);
}
