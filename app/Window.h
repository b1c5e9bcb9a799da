#pragma once

#include <cstdint>
#include <string>
#include <vector>

struct SDL_MouseButtonEvent;
struct SDL_Window;

// The window on the desktop, or an unseen one of SDL's offscreen driver, with its GL context and the engine's
// view on it.
class Window
{
public:
    // Smaller where the screen is; with fillsScreen as large as the screen holds in this shape. Ends the
    // program with a message when no window can be made.
    Window(int width, int height, const std::string& title, bool fillsScreen = false);
    ~Window();

    bool isSeen() const;
    bool pumpEvents();   // false once it was closed
    void show();         // what was drawn

    int getWidth() const { return m_width; }
    int getHeight() const { return m_height; }
    std::vector<uint32_t> readPixels() const;   // RGBA from the upper left
    bool savePicture(const std::string& path) const;

private:
    void onFocus(int change);
    void onMouseButton(const SDL_MouseButtonEvent& event);

    int m_width, m_height;
    SDL_Window* m_window;
    void* m_context;
    bool m_hasFocus = false, m_isPressed = false;   // the mouse button, too
};
