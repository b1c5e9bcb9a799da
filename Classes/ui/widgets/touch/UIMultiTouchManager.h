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

    void touchesBegan(const std::vector<Touch*>& touches) override;
    void touchesMoved(const std::vector<Touch*>& touches) override;
    void touchesEnded(const std::vector<Touch*>& touches) override;
    void touchesCancelled(const std::vector<Touch*>& touches) override;

private:
    void offer(Touch* touch);
    template <class Call>
    void callHolders(const std::vector<Touch*>& touches, Call call);

    UITouchables m_widgets;
    std::map<Touch*, UITouchable*> m_holders;   // always of widgets that are here
};
