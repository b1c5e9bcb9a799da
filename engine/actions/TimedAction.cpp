/*
 * Adds up the seconds and sets the node by their share of the duration; a duration of 0 ends
 * before it would be divided by.
 */
#include "engine/actions/TimedAction.h"

#include <numbers>

double TimedAction::onStep(double seconds)
{
    m_passed += seconds;
    bool ends = m_passed >= m_duration;
    float progress = ends ? 1 : float(m_passed / m_duration);
    if (m_easesOut && !ends) progress = std::sin(progress * std::numbers::pi_v<float> / 2);
    if (Node* node = getNode()) onProgress(node, progress);
    return ends ? m_passed - m_duration : Goes;
}
