/*
 * Shows the world map, walks the hero's marker to a town and then asks the server for that town's
 * map. The walk starts by itself if the panel is created with a known target, or by a touch on a
 * town. Both ways go through walkTo and playerMoveOver. What to do on arrival waits in the
 * player's pending fields, which outlive the panel, so leaving without having arrived must clear
 * them; m_hasArrived tells onExit which case it is.
 */
#include "ui/Shell/MapPanel.h"

#include "common/nodes/Screen.h"
#include "common/text/Format.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/figures/UIPlayer.h"
#include "ui/widgets/frames/Backdrop.h"

namespace
{
constexpr struct Town
{
    int mapId;
    // Only written under the town: onTown doesn't compare them with the hero's level. The bounds
    // overlap, so level 14 fits two towns.
    int lowestLevel, highestLevel;
    Point place;   // of its lower left corner
} Towns[] = {
    {2010101, 1, 14, {411, 132}},
    {2020101, 14, 39, {411, 288}},
    {2030101, 39, 59, {551, 391}},
    {2050101, 59, 80, {171, 304}},
};

void giveUpJourney()
{
    player().pendingAutoTask = false;
    player().pendingNpcId = 0;
}
}

MapPanel* MapPanel::create(int targetMapId, std::optional<int> npcId)
{
    return created(new MapPanel, targetMapId, npcId);
}

int MapPanel::getMapPosIndex(int mapId)
{
    const Town* town = std::ranges::find(Towns, mapId, &Town::mapId);
    // An unknown map gives 0, the same as the first town. A caller for whom that matters has to
    // compare the id itself.
    return town != std::end(Towns) ? int(town - Towns) : 0;
}

bool MapPanel::init(int targetMapId, std::optional<int> npcId)
{
    // Made before the window's own init, which takes its size from the picture.
    const Node* picture = put(this, orRoom(Sprite::create("map/map.png"), getScreenSize())).anchor(0, 0);
    if (!GameWindow::init(picture->getContentSize())) return false;
    putBackdrop(this);
    tutorial().AddUI(this, GuideWindow::WorldMap);
    announceEnd();

    for (int index = 0; index < std::ssize(Towns); ++index) addTown(index);
    addCloseButton({}, "Copy/copyCloseDown.png", "Copy/copyCloseUp.png")
        .at(getScreenWidth() - 8, getScreenHeight() - 5);
    // In a scene that isn't among the towns, the marker starts at the first one.
    m_pPlayerMarker = put(this, UIPlayer::create()).at(Towns[getMapPosIndex(player().sceneId)].place);

    const int target = getMapPosIndex(targetMapId);
    // Without this check an unknown target would send him to the first town.
    if (Towns[target].mapId == targetMapId) gotoMap(target, npcId);
    return true;
}

void MapPanel::addTown(int index)
{
    const Town& town = Towns[index];
    const std::string picture = "map/" + std::to_string(town.mapId);
    const Node* item =
        put(this, button(picture + "Normal.png", picture + "Select.png", this, [=, this] { onTown(index); }))
            .anchor(0, 0)
            .at(town.place);
    const std::string levels = formatText("Lv.%d-%d", town.lowestLevel, town.highestLevel);
    put(this, outlined(levels, 18, Cream, 2))
        .anchor(0.5f, 0)
        .at(town.place + Point{item->getContentSize().width / 2, -5});
}

// The next town's scene goes on with the quest, or leads him to the NPC.
void MapPanel::gotoMap(int index, std::optional<int> npcId)
{
    // Just one of the two is set. With NPC 7 they become false and 7, without an NPC true and 0,
    // where 0 means none.
    player().pendingAutoTask = !npcId;
    player().pendingNpcId = npcId.value_or(0);
    walkTo(index);
}

void MapPanel::onTown(int index)
{
    // A town of his own choice cancels the journey that the panel was opened for.
    giveUpJourney();
    walkTo(index);
}

void MapPanel::walkTo(int index)
{
    m_hasArrived = false;
    // Without a marker there is no walk to wait for, so he arrives at once.
    if (!m_pPlayerMarker) return playerMoveOver(index);
    m_pPlayerMarker->move(Towns[index].place, {this, [=, this] { playerMoveOver(index); }});
}

void MapPanel::playerMoveOver(int index)
{
    // He is there already, so no map is asked for. close also clears the pending fields.
    if (Towns[index].mapId == player().sceneId)
        close();
    else
    {
        // Set before the request, so that onExit keeps the pending fields for the next scene.
        m_hasArrived = true;
        ask(MessageId::ChangeMap, Towns[index].mapId);
    }
}

void MapPanel::close()
{
    // Closing gives the journey up even after the arrival, unlike onExit.
    giveUpJourney();
    GameWindow::close();
}

// A reward may close the map before the hero's figure has arrived.
void MapPanel::onExit()
{
    if (!m_hasArrived) giveUpJourney();
    GameWindow::onExit();
}
