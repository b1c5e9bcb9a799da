#pragma once

#include "engine/actions/TimedAction.h"
#include "engine/base/Geometry.h"

// Unused.
// Moves a node once round an oval with the half axes a and b. The phase is a part of a round, and shifts the
// movement from side to side only. A mirrored oval lies 2a further right, and is run the other way round.
class CActionOval : public TimedAction
{
public:
    // Null unless the time and both axes are positive.
    static CActionOval* creat(float seconds, float a, float b, Point centre, bool mirrored, float phase);

private:
    CActionOval(float seconds, Size axes, Point centre, bool mirrored, float phase);
    void onProgress(Node* node, float progress) override;

    const Size m_axes;
    const Point m_centre;
    const bool m_mirrored;
    const float m_phase;
};
