#pragma once

#include "engine/scene/Layer.h"

// The base of widgets that hold a value: whether they are enabled, and who is told when the value changes.
class Control : public Layer
{
public:
    void setEnabled(bool enabled) { m_enabled = enabled; }
    bool isEnabled() const { return m_enabled; }

    void onValueChanged(Handler<Object*> handler);   // gets the control; several may listen
    void sendValueChanged();

private:
    bool m_enabled = true;
    std::vector<Handler<Object*>> m_handlers;
};
