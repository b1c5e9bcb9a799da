/*
 * Works out a node's place on an oval from the action's progress, with a cosine for the sideways
 * part and a sine for the height.
 */
#include "game/guide/CActionOval.h"

#include "engine/scene/Node.h"

#include <cmath>
#include <numbers>

CActionOval* CActionOval::creat(float seconds, float a, float b, Point centre, bool mirrored, float phase)
{
    if (seconds <= 0 || a <= 0 || b <= 0) return nullptr;
    auto* action = new CActionOval(seconds, {a, b}, centre, mirrored, phase);
    action->autorelease();
    return action;
}

CActionOval::CActionOval(float seconds, Size axes, Point centre, bool mirrored, float phase)
    : TimedAction(seconds),
      m_axes(axes),
      m_centre(centre),
      m_mirrored(mirrored),
      m_phase(phase)
{}

void CActionOval::onProgress(Node* node, float progress)
{
    constexpr float Round = 2 * std::numbers::pi_v<float>;
    const float a = m_axes.width;
    // Runs from 0 to 2a. Without a phase, the unmirrored oval starts at its leftmost point, and a
    // quarter round later x is a and the node stands at the top.
    const float x = a - a * std::cos(Round * (progress + m_phase));
    const float y = m_axes.height * std::sin(Round * progress);
    node->setPosition(m_centre + (m_mirrored ? Point{a + x, -y} : Point{x - a, y}));
}
