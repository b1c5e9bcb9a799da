#pragma once

#include "engine/scene/Node.h"
#include "ui/widgets/touch/UITouchable.h"

// The base of widgets that take one touch at a time. While it is in the scene it belongs to the manager of
// its touch priority.
class UIObject : public Node, public UITouchable
{
public:
    void setTouchPriority(int priority);   // the smaller one is asked first, layers and menus included
    int getTouchPriority() const { return m_touchPriority; }
    void setLevelTouchPriority(int priority) override;   // among widgets of the same touch priority

    void onEnter() override;
    void onExit() override;

protected:
    // Keeps new touches from all others of its priority; ends at the latest when it leaves the scene.
    void openExclusiveMode();
    void closeExclusiveMode();

private:
    int m_touchPriority = 0;
};
