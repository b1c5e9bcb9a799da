#pragma once

#include "ui/widgets/touch/UITouchable.h"

#include <map>

// Gives every finger a widget of its own: the first that takes it. Asked after all that swallow touches.
class UIMultiTouchManager : public Object, public TouchDelegate
{
public:
    static UIMultiTouchManager* get();

    void addTouchable(UITouchable* widget);
    void removeTouchable(UITouchable* widget);   // with the touches that it holds

    void touchesBegan(Touch* touch) override;
    void touchesMoved(Touch* touch) override;
    void touchesEnded(Touch* touch) override;
    void touchesCancelled(Touch* touch) override;

private:
    UITouchables m_widgets;
    std::map<Touch*, UITouchable*> m_holders;   // always of widgets that are here
};
