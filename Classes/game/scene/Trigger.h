#pragma once

#include "common/files/XmlFile.h"
#include "engine/base/Geometry.h"
#include "engine/base/WeakPtr.h"

class Map;
class Node;

enum class Condition_Type : int
{
    EnterScene,
    Area,
    LeaveArea,
    TriggerEnter,
};

// Something that has happened, for the conditions of one type.
struct Trigger_Msg_Base
{
    Condition_Type type;
    int id;
};
inline Trigger_Msg_Base Trigger_Msg_EnterScene(int mapId)
{
    return {Condition_Type::EnterScene, mapId};
}
inline Trigger_Msg_Base Trigger_Msg_TriggerEnter(int triggerId)
{
    return {Condition_Type::TriggerEnter, triggerId};
}

struct TriggerCondition
{
    Condition_Type type = Condition_Type::EnterScene;
    int id = 0;   // of a map, or of a trigger
    Rect area;
    bool hasHappened = false;

    bool parse(const xmlNode* element);   // false when there is no such type
    bool IsSatisfied() const;
};

// Once all its conditions have held it waits, fires, and perhaps begins anew some time later.
class Trigger
{
public:
    enum Trigger_Type : int
    {
        Text,    // on the map
        Music,   // a sound
        StopTrigger,
    };

    bool parse(const xmlNode* element);   // false when there is no such type
    int getId() const { return m_id; }
    bool isStarted() const { return m_started; }

    void OnMsg(const Trigger_Msg_Base& message);
    void Update(float seconds);
    void Disabled();   // takes back what it did, and waits for its conditions again

private:
    void Enable();

    int m_type = Text, m_id = 0;
    int m_delay = 0, m_stop = 0;   // milliseconds before and after it fires; a stop of 0 never comes
    std::vector<TriggerCondition> m_conditions;

    std::string m_text, m_fontName;
    int m_fontSize = 0, m_x = 0, m_y = 0;
    int m_musicId = 0;
    bool m_loop = false;
    int m_stoppedId = 0;

    bool m_satisfied = false, m_started = false;
    int64_t m_elapsed = 0;
    WeakPtr<Map> m_map;   // where its conditions held
    WeakPtr<Node> m_label;
};
