#pragma once

#include "engine/scene/Node.h"

// The animated figure of an actor.
class Avatar : public Node
{
public:
    enum EDirection : int   // that it faces
    {
        Left = 2,
        Right = 6,
    };

    EDirection getDirection() const { return m_direction; }

private:
    EDirection m_direction = Right;
};
