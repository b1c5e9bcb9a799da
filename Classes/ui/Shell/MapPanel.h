#pragma once

#include "ui/widgets/frames/GameWindow.h"

class UIPlayer;

// The world map. The hero's figure walks to the town that is tapped, and then the server is asked to take him
// there.
class MapPanel : public GameWindow
{
public:
    static MapPanel* create(int targetMapId);   // 0: none; to any other he sets out by himself, for a quest
    bool init(int targetMapId);
    static int getMapPosIndex(int mapId);   // the first town for all other maps
    void close() override;

private:
    void addTown(int index);
    void walkTo(int index);
    void gotoMap(int index);
    void playerMoveOver(int index);

    UIPlayer* m_pPlayerMarker = nullptr;
};
