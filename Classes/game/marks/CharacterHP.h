#pragma once

#include "engine/scene/Node.h"

// The small bar over an actor's head. Its place is the middle of its lower edge.
class CharacterHP : public Node
{
public:
    enum EType : int
    {
        Friendly,
        Hostile,
    };

    static CharacterHP* create(EType type);   // full
    bool init(EType type);

    void setRatio(float ratio);

private:
    Node* m_fill = nullptr;
};
