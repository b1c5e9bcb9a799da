#pragma once

#include "engine/scene/Node.h"
#include "game/records/RoomRecords.h"

// A member of a room: his figure, which stands at its place, his name, and the marks of his role.
class RoomSeat : public Node
{
public:
    static RoomSeat* create(const RoomPlayer& member, Color3 nameColor, Handler<> kick);
    bool init(const RoomPlayer& member, Color3 nameColor, Handler<> kick);

    void show(const RoomPlayer& member, bool mayKick);

private:
    Node *m_captainMark = nullptr, *m_kick = nullptr;
    WeakPtr<Node> m_glow;
    int m_glowId = 0;
};
