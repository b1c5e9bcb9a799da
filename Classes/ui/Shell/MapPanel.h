#pragma once

#include "ui/widgets/frames/GameWindow.h"

#include <optional>

class UIPlayer;

// The world map. The hero's figure walks to the town that is tapped, and then the server is asked to take him
// there. For a quest he sets out by himself, until the player taps a town or closes the map.
class MapPanel : public GameWindow
{
public:
    // The town for which he sets out, or 0, and the NPC to whom he goes there. Without one his quest goes on.
    static MapPanel* create(int targetMapId, std::optional<int> npcId = {});
    bool init(int targetMapId, std::optional<int> npcId);
    static int getMapPosIndex(int mapId);   // the first town for all other maps
    void close() override;
    void onExit() override;

private:
    void addTown(int index);
    void gotoMap(int index, std::optional<int> npcId);
    void onTown(int index);
    void walkTo(int index);
    void playerMoveOver(int index);

    UIPlayer* m_pPlayerMarker = nullptr;
    bool m_hasArrived = false;
};
