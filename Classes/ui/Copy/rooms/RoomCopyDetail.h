#pragma once

#include "engine/scene/Node.h"

// A card with the picture of a room's dungeon, which a button turns over to what may be found there.
class RoomCopyDetail : public Node
{
public:
    static RoomCopyDetail* create(int copyId);   // null for a dungeon that the table lacks
    bool init(int copyId);

private:
    void showPicture();
    void showDrops();
    void addTurnButton(Point place, void (RoomCopyDetail::*showOtherSide)());

    int m_copyId = 0;
};
