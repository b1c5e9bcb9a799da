#pragma once

#include "engine/scene/Layer.h"

class UIGButton;

// The switch by which the hero fights alone. While it is on, it keeps nearly all touches from the game; and
// it stays on from one fight to the next.
class Trusteeship : public Layer
{
public:
    static Trusteeship* create();
    bool init() override;
    void onEnter() override;
    bool touchBegan(Touch*) override { return true; }

private:
    void _trusteeshipButtonCallBack();
    void _onChangeTrusteeship(int on);

    UIGButton* m_switch = nullptr;
};
