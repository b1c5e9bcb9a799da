/*
 * Builds the ground of a scene and answers questions about places on it. The constructor reads the
 * walk grid, whose header gives the size that the layers, the view and the coordinates rest on.
 * create() sets the type afterwards, on which battle mode, music and the low health glow depend.
 * Path questions turn their points over into the grid's downward y, ask the AStar and turn the
 * answers back. Entering sets the director's stepwise mode and leaving undoes it.
 */
#include "game/scene/Map.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "engine/base/MessageBox.h"
#include "engine/files/Files.h"
#include "engine/scene/Director.h"
#include "game/actors/AStar.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/scene/DropMaterialManager.h"
#include "game/scene/MapFactory.h"
#include "game/scene/SceneEffects.h"
#include "game/scene/SceneNotices.h"
#include "game/scene/SceneTexts.h"
#include "game/scene/Trigger_Manager.h"
#include "game/tables/MapTables.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/widgets/Effects.h"

namespace
{
WeakPtr<Map> running;

// The beginning of a walk grid's file. A byte for each cell follows, from the upper left, row by row.
struct GridHeader
{
    static constexpr std::size_t Length = 20;

    int mapWidth = 0, mapHeight = 0;
    int cellWidth = 0, cellHeight = 0;
    short rows = 0, columns = 0;
};

std::optional<GridHeader> readHeader(const std::string& file)
{
    if (file.size() < GridHeader::Length) return {};
    auto number = [&](int offset, int length) {
        unsigned value = 0;
        // The highest byte comes first: 0, 0, 4, 0 is 4 * 256 = 1024.
        for (unsigned char byte : file.substr(offset, length)) value = value << 8 | byte;
        return int(value);
    };
    const GridHeader header{number(1, 4),  number(5, 4),         number(9, 1),
                            number(10, 1), short(number(11, 2)), short(number(13, 2))};
    // A count of 32768 or more turns negative as a short and is refused here. What passes is at
    // most 32767, so rows * columns below still fits an int.
    if (std::min<int>({header.mapWidth, header.mapHeight, header.rows, header.columns}) < 0) return {};
    if (std::max(header.mapWidth, header.mapHeight) > LongestMapSide) return {};
    if (header.cellWidth == 0 || header.cellHeight == 0) return {};
    if (file.size() - GridHeader::Length < std::size_t(header.rows * header.columns)) return {};
    return header;
}

AStarPoint toGrid(const Map& map, Point point)
{
    return {point.x, map.getMapHeight() - point.y};
}

Point fromGrid(const Map& map, AStarPoint point)
{
    return map.flipped(point.x, point.y);
}

// How much of the map lies before the visible part, when a place is to be so far behind the visible edge.
float scrolled(float place, float behindEdge, float mapLength, float visibleLength)
{
    // With a map 2000 long and 960 of it visible, a place at 1000 that is to be 480 behind the
    // edge gives 520; one at 1900 stops at 2000 - 960 = 1040. A map shorter than the view gives 0.
    return std::clamp(place - behindEdge, 0.f, std::max(mapLength - visibleLength, 0.f));
}
}

Map* Map::create(int mapId, EMapType type, int sceneId)
{
    Map* map = MapFactory::createMap(mapId);
    if (!map) return nullptr;
    // The constructor has already made this the running map, so its fields must be set before the
    // messages go out to those who may ask for them.
    map->m_type = type;
    map->m_mapId = mapId;
    map->m_sceneId = sceneId;
    tutorial().ReciveMsg(
        type == Town ? ConditionType_Enum::TownCreated : ConditionType_Enum::OtherMapCreated);
    tutorial().ReciveMsg(ConditionType_Enum::WindowsChanged);
    Trigger_Manager::GetInstance()->OnMsg(Trigger_Msg_EnterScene(mapId));
    return map;
}

Map* Map::getRunningInstance()
{
    return running.get();
}

// m_visible is computed from m_margin, which must therefore stay declared before it: members are
// initialised in the order of their declaration.
Map::Map(const std::string& gridPath)
    : m_margin{getScreenOffsetX(), getScreenOffsetY()},
      m_visible{getScreenWidth() + 2 * m_margin.x, getScreenHeight() + 2 * m_margin.y}
{
    running = this;
    setAnchorPoint({0, 0});
    readGrid(gridPath);
    listen(SceneNotice::LowHp, &Map::onAddOrRemoveLowHpEffect);
}

Map::~Map()
{
    // IsAddAttributeAdditionUI() of the next map reads this, so the old map must be gone before
    // that is asked.
    m_oldMapType = m_type;
}

void Map::readGrid(const std::string& path)
{
    const std::string file = Files::get().getText(path);
    const std::optional<GridHeader> header = readHeader(file);
    setContentSize(header ? Size{float(header->mapWidth), float(header->mapHeight)} : Size{});
    if (!header) return showNativeMessageBox(text(SceneText::GridMissing) + path, "");

    std::string cells = file.substr(GridHeader::Length);
    // Only the lowest bit of a cell reaches the path finder: 3 becomes 1, and 2 becomes 0.
    for (char& cell : cells) cell &= 1;
    m_pathFinder = std::make_unique<AStar>(
        cells.data(), header->cellWidth, header->cellHeight, header->columns, header->rows);
}

void Map::onEnter()
{
    Layer::onEnter();
    World* world = World::getInstance();
    if (Music* music = world->getMusic()) music->playBackgroundMusic(player().sceneId, isBattleMode(), false);
    DropMaterialManager::GetInstance()->RemoveAllMaterial();
    Director::get().setStepwise(isBattleMode());
}

void Map::onExit()
{
    Director::get().setStepwise(false);
    // The glow hangs on the scene and not on the map, so it would not leave together with the map.
    onAddOrRemoveLowHpEffect(false);
    Layer::onExit();
}

void Map::setMapLayer(EMapLayer kind, Node* layer)
{
    if (!layer) return;
    if (kind != FarLayer)
    {
        // An Npc's depth is the map's height less its y, so the front layer covers those who stand
        // above the map's lower edge.
        put(this, layer).anchor(0, 0).at(0, 0).z(kind == MiddleLayer ? -1 : getMapHeight());
        return;
    }
    m_farLayer = layer;
    put(this, layer).anchor(0, 1).at(0, getMapHeight()).z(-2);
    const float way = getMapWidth() - m_visible.width;
    // The far layer's right edge meets the map's just when the view reaches the right end. With a
    // map of 3000, a view of 1000 and a layer of 2000 this is -1000 / 2000 = -0.5; at the end 2000
    // is hidden, and the layer stands at 1000.
    m_parallax = way > 0 ? (layer->getContentSize().width - getMapWidth()) / way : 0;
}

// The point stays in the middle of the screen, a quarter of its height above the lower edge.
void Map::adjustViewTo(Point point)
{
    if (!m_scrollable) return;
    const Point hidden{
        scrolled(point.x, m_visible.width / 2, getMapWidth(), m_visible.width),
        scrolled(point.y, m_visible.height / 4, getMapHeight(), m_visible.height)};
    setPosition(Point{} - m_margin - hidden);
    if (m_farLayer) m_farLayer->setPositionX(-hidden.x * m_parallax);
}

bool Map::findPath(Point from, Point to, std::list<Point>& path)
{
    std::list<AStarPoint> waypoints;
    AStarPoint end = toGrid(*this, to);
    if (!m_pathFinder || !m_pathFinder->FindPath(toGrid(*this, from), end, waypoints))
    {
        path.push_back(from);
        return false;
    }
    for (AStarPoint waypoint : waypoints) path.push_back(fromGrid(*this, waypoint));
    return true;
}

Point Map::findFarPoint(Point from, Point to) const
{
    if (!m_pathFinder) return from;
    return fromGrid(*this, m_pathFinder->FindFarPoint(toGrid(*this, from), toGrid(*this, to)));
}

Point Map::findNearPoint(Point point) const
{
    return m_pathFinder ? fromGrid(*this, m_pathFinder->FindNearPoint(toGrid(*this, point))) : point;
}

bool Map::hasPath(Point from, Point to) const
{
    return m_pathFinder && m_pathFinder->HasPath(toGrid(*this, from), toGrid(*this, to));
}

bool Map::isFree(Point from, Point to) const
{
    return m_pathFinder && m_pathFinder->IsFree(toGrid(*this, from), toGrid(*this, to));
}

bool Map::isWalkable(Point point) const
{
    return m_pathFinder && !m_pathFinder->IsBlock(toGrid(*this, point));
}

void Map::onAddOrRemoveLowHpEffect(int low)
{
    Node* scene = World::getInstance()->getScene();
    // A repeated notice changes nothing while the glow is there.
    if (low && !m_lowHpEffect && isBattleMode() && scene)
    {
        m_lowHpEffect = createLowHpEffect();
        put(scene, m_lowHpEffect.get()).at(Point{} - m_margin).z(-1);
    }
    if (!low && m_lowHpEffect)
    {
        m_lowHpEffect->removeFromParent();
        m_lowHpEffect = nullptr;
    }
}

// A glow along the four edges of the screen.
Node* Map::createLowHpEffect() const
{
    Node* frame = Node::create();
    frame->setContentSize(m_visible);
    const auto [width, height] = m_visible;
    const struct
    {
        Point corner;
        float rotation, length, lift;   // the last in widths of the effect
    } edges[] = {
        {{0, height}, 0, width, 0},
        {{width, 0}, 180, width, 0},
        {{0, 0}, -90, height, 1},
        {{width, height}, 90, height, -1}};
    for (const auto& edge : edges)
    {
        Node* glow = putEffect(frame, SceneEffect::LowHp, {});
        const float glowWidth = glow ? glow->getContentSize().width : 0;
        // Without a width there is nothing to stretch, and the scale would divide by zero. A glow
        // 100 wide on an edge of 1000 is scaled by 10.
        if (glowWidth <= 0) continue;
        glow->setRotation(edge.rotation);
        glow->setScaleX(edge.length / glowWidth);
        glow->setPosition(edge.corner + Point{0, edge.lift * glowWidth});
    }
    return frame;
}
