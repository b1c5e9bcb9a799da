#pragma once

#include "ui/Army/Army.h"
#include "ui/widgets/frames/GameWindow.h"

// A tab of the army's window. What it opens lies over that whole window.
class ArmyPage : public Node
{
protected:
    static constexpr Rect Frame{40, 40, 880, 487};

    ArmyPage(GameWindow* window, Army* army) : m_army(army), m_window(window) {}

    void open(Node* popup)
    {
        if (m_window) m_window->open(popup);
    }

    const RefPtr<Army> m_army;

private:
    const WeakPtr<GameWindow> m_window;
};
