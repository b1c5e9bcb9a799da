/*
 * Keeps the handlers for a changed value and calls them in the order they were added.
 */
#include "engine/widgets/Control.h"

void Control::onValueChanged(Handler<Object*> handler)
{
    m_handlers.push_back(std::move(handler));
}

void Control::sendValueChanged()
{
    for (auto& handler : std::vector(m_handlers)) handler(this);   // calls may add more
}
