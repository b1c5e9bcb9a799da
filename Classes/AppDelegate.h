#pragma once

// What the platform tells the game.
class AppDelegate
{
public:
    static AppDelegate& get();

    // There is a surface to draw on, of this size in pixels. The first one launches the game; one that was
    // lost and made again changes nothing.
    void surfaceCreated(int width, int height);

private:
    void launch();

    bool m_launched = false;
};
