#pragma once

#include "engine/scene/Layer.h"

class InputTextField;

// Has a character deleted, if the player types the word for it. Its pictures are the role screen's.
class ConfirmDeletePlayer : public Layer
{
public:
    static ConfirmDeletePlayer* create(int playerId);
    bool init(int playerId);

    bool touchBegan(Touch*) override { return true; }

private:
    Rect putButtons();   // answers where OK stands
    void putInstruction();
    void putInput(float bottom);
    void okCallback();
    void CancelCallback() { removeFromParent(); }

    int m_nPlayerId = 0;
    InputTextField* m_pInput = nullptr;
};
