/*
 * Keeps two flags, so that onStart runs with the first step and onStop only between beginning and
 * end.
 */
#include "engine/actions/Action.h"

void Action::start(Node* node)
{
    m_node = node;
    m_begun = m_done = false;
}

double Action::step(double seconds)
{
    if (!std::exchange(m_begun, true)) onStart();
    double left = onStep(seconds);
    if (left >= 0) m_done = true;
    return left;
}

void Action::stop()
{
    if (!std::exchange(m_done, true) && m_begun) onStop();
}
