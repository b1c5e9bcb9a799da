#pragma once

#include "engine/scene/Layer.h"
#include "engine/widgets/MenuItem.h"

#include <initializer_list>

// Holds buttons. It claims only touches that hit one of them, and nobody behind it gets these.
class Menu : public Layer
{
public:
    static Menu* create(std::initializer_list<MenuItem*> items = {});   // passes over null
    Menu();
    bool init() override;   // at the centre of the window

    void setEnabled(bool enabled) { m_enabled = enabled; }
    bool isEnabled() const { return m_enabled; }

    void onExit() override;
    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override;

private:
    bool isHit(const MenuItem* item, const Touch* touch) const;
    void letGo();

    bool m_enabled = true;
    WeakPtr<Touch> m_touch;   // the finger on m_item
    WeakPtr<MenuItem> m_item;
};
