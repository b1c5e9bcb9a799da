#pragma once

#include "engine/scene/Layer.h"

// The ground of a scene, as large as its content size, with everybody on it. Its type decides on the rules.
class Map : public Layer
{
public:
    enum EMapType : int   // there are more; these are asked for by name
    {
        NewFight = -3,
        Town = -1,
        Room = 1,   // a dungeon for several players
        WorldBoss = 4,
        Siege = 9,
        Arena = 11,
    };

    static Map* getRunningInstance();   // null between the scenes
    static Map* create(int mapId, EMapType type, int sceneId);

    EMapType getMapType() const { return m_type; }
    int GetSceneID() const { return m_sceneId; }
    int getMapHeight() const { return int(getContentSize().height); }

    bool isBattleMode() const;
    bool IsPVP() const;
    bool IsSingleCopyMode() const;   // the player is alone with the monsters
    bool IsMultiCopyMode() const;
    bool IsSendMove() const;                                     // the server is told where the player walks
    bool IsNewFightMode() const { return m_type == NewFight; }   // fights speak protobuf

private:
    Map(EMapType type, int sceneId) : m_type(type), m_sceneId(sceneId) {}
    bool isOneOf(std::initializer_list<int> types) const;

    const EMapType m_type;
    const int m_sceneId;
};
