#pragma once

#include "engine/scene/Node.h"

class UIGButton;

// At the foot of a result: the ways out of the dungeon and back into its scene, and perhaps into it once
// more.
class LeaveButtons : public Node
{
public:
    static constexpr int Seconds = 15;   // after which the dungeon is left anyway

    static LeaveButtons* create(int againCopyId = 0);
    bool init(int againCopyId);

    void showSecondsLeft(int seconds);

private:
    UIGButton* addButton(int captionText, Handler<UIGButton*> click);

    UIGButton* m_leave = nullptr;
    float m_right = 0;   // of the next button
};
