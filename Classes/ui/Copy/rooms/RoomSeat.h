#pragma once

#include "engine/scene/Node.h"
#include "ui/Copy/rooms/RoomRecords.h"

// A member of a room: his figure, which stands at its place, his name, and the marks of his role.
class RoomSeat : public Node
{
public:
    struct Look
    {
        Color3 color;
        float nameRise, captainRise;   // over his head, and over his name
    };

    static RoomSeat* create(const RoomPlayer& member, const Look& look, Handler<> kick);
    bool init(const RoomPlayer& member, const Look& look, Handler<> kick);

    void show(const RoomPlayer& member, bool mayKick);
    void writeBelowName(const std::string& line);

private:
    Node *m_name = nullptr, *m_captainMark = nullptr, *m_kick = nullptr;
    WeakPtr<Node> m_glow;
    int m_glowId = 0;
};
