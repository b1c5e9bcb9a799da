#pragma once

#include "engine/scene/Layer.h"

#include <list>
#include <memory>

class AStar;

// The ground of a scene, as large as its content size, with everybody on it. Its type decides on the rules.
// Its points count from the lower left corner; those of the server and of the walk grid from the upper left.
class Map : public Layer
{
public:
    // A duel is fought against other players' stand-ins, who count as monsters; a new fight against players.
    enum EMapType : int
    {
        SiegeHall = -5,   // where one waits for the fight
        WorldBossHall = -4,
        NewFight = -3,    // the server echoes every attack before it counts
        PlainDuel = -2,   // the server names no type for this and the new fight
        Town = -1,
        StoryDungeon = 0,
        Room = 1,   // a dungeon for several players
        SoloBattle = 2,
        Waves = 3,
        WorldBoss = 4,
        PeakDuel = 6,   // on the ladder
        Siege = 9,
        Tutorial = 10,
        TimedDuel = 11,   // lasts two minutes; only the server knows its occasion
        GoldDungeon = 12,
        StarDungeon = 13,
        Skirmish = 14,
        Hunt = 15,
        WesternJourney = 16,
        JewelDungeon = 17,
        LectionDungeon = 18,
        ExperienceDungeon = 19,
        ChapterDungeon = 100,
        NightmareDungeon = 101,
        SpecialDungeon = 102,
        Invasion = 103,
    };

    enum EMapLayer : int
    {
        FarLayer,
        MiddleLayer,
        FrontLayer,   // hides those who stand behind it
    };

    static Map* create(int mapId, EMapType type, int sceneId);
    static Map* getRunningInstance();                          // null between the scenes
    static EMapType getOldMapType() { return m_oldMapType; }   // of the last one that ended
    static void resetOldMapType() { m_oldMapType = Town; }

    explicit Map(const std::string& gridPath);
    ~Map() override;
    bool init() override { return true; }   // keeps the size that the grid gave it
    void onEnter() override;
    void onExit() override;

    EMapType getMapType() const { return m_type; }
    int GetMapID() const { return m_mapId; }
    int GetSceneID() const { return m_sceneId; }
    int getMapWidth() const { return int(getContentSize().width); }
    int getMapHeight() const { return int(getContentSize().height); }
    const std::string& getMapName() const { return m_name; }
    void setMapName(const std::string& name) { m_name = name; }
    Point flipped(float x, float y) const { return {x, getMapHeight() - y}; }   // to the server's, or back

    // The rules
    bool isBattleMode() const;
    bool IsPVE() const;
    bool IsPVP() const;   // a duel or a new fight
    bool isPlainPK() const { return m_type == NewFight || m_type == PlainDuel; }
    bool IsCreateMonsterAI() const;    // the monsters think here, not on the server
    bool IsCopyResurrection() const;   // a dead hero may come back to life
    bool IsSingleCopyMode() const;     // the player is alone with the monsters
    bool IsMultiCopyMode() const;
    bool IsSendMove() const;                                     // the server is told where the player walks
    bool IsTrusteeship() const;                                  // the hero may fight by himself
    bool IsNewFightMode() const { return m_type == NewFight; }   // fights speak protobuf
    bool isCopyActivityMap() const;
    bool forbidsHealing() const;             // by potions
    bool IsAddAttributeAdditionUI() const;   // a battle begins with a look at the hero's bonuses
    bool startsMonstersAtOnce() const;       // without waiting for anybody

    // The view
    void setMapLayer(EMapLayer kind, Node* layer);
    void setScrollable(bool scrollable) { m_scrollable = scrollable; }
    void adjustViewTo(Point point);

    // Walking. Without a grid nothing is walkable, and every point stays where it is.
    bool findPath(Point from, Point to, std::list<Point>& path);   // adds the waypoints, or else `from`
    Point findFarPoint(Point from, Point to) const;                // as far as the straight line is free
    Point findNearPoint(Point point) const;
    bool hasPath(Point from, Point to) const;   // quicker than findPath
    bool isFree(Point from, Point to) const;    // the straight line
    bool isWalkable(Point point) const;

private:
    void readGrid(const std::string& path);
    void onAddOrRemoveLowHpEffect(int low);
    Node* createLowHpEffect() const;

    static inline EMapType m_oldMapType = Town;

    EMapType m_type = StoryDungeon;
    int m_mapId = 0, m_sceneId = 0;
    std::string m_name;
    std::unique_ptr<AStar> m_pathFinder;

    const Point m_margin;   // of the screen
    const Size m_visible;
    bool m_scrollable = true;
    WeakPtr<Node> m_farLayer;
    float m_parallax = 0;
    WeakPtr<Node> m_lowHpEffect;
};

inline bool isOnMap(Map::EMapType type)   // the one that runs
{
    const Map* map = Map::getRunningInstance();
    return map && map->getMapType() == type;
}
