/*
 * Runs small scripted events read from XML: a text on the map, a piece of music, or the stopping
 * of another trigger. Messages and the hero's place fulfil the conditions, and Update then counts
 * the delay, enables the trigger and later disables it. Enabling sends a message of its own, so
 * triggers can follow one another.
 */
#include "game/scene/Trigger.h"

#include "common/files/XmlConfig.h"
#include "engine/text/Label.h"
#include "game/actors/Player.h"
#include "game/scene/Map.h"
#include "game/scene/Trigger_Manager.h"
#include "game/world/Music.h"
#include "game/world/World.h"

bool TriggerCondition::parse(const xmlNode* element)
{
    int type = 0, x = 0, y = 0, width = 0, height = 0;
    // Both attributes end up in the one id that OnMsg compares.
    int &mapid = id, &triggerEnterID = id;
    OrderedAttributes attributes(element);
    attributes.take(FIELDS(type));
    switch (this->type = Condition_Type(type))
    {
    case Condition_Type::EnterScene:
        attributes.take(FIELDS(mapid));
        return true;
    case Condition_Type::TriggerEnter:
        attributes.rest(FIELDS(triggerEnterID));
        return true;
    case Condition_Type::Area:
    case Condition_Type::LeaveArea:
        attributes.rest(FIELDS(mapid, x, y, width, height));
        area = {float(x), float(y), float(width), float(height)};
        return true;
    }
    return false;
}

bool TriggerCondition::IsSatisfied() const
{
    if (type != Condition_Type::Area && type != Condition_Type::LeaveArea) return hasHappened;
    const Map* map = Map::getRunningInstance();
    const Player* hero = Player::getLocalPlayer();
    if (!map || !hero) return false;
    // The far edges lie outside: with x 100 and width 50, 100 is inside and 150 is not. Another
    // map counts as outside, which satisfies LeaveArea.
    const Point place = hero->getPosition() - Point{area.x, area.y};
    const bool isInside = map->GetMapID() == id && place.x >= 0 && place.x < area.width && place.y >= 0 &&
                          place.y < area.height;
    return isInside == (type == Condition_Type::Area);
}

bool Trigger::parse(const xmlNode* element)
{
    int next = 0;   // has its place among the others, and no meaning
    OrderedAttributes(element)
        .take("type, id, next, delay, stop", m_type, m_id, next, m_delay, m_stop)
        .rest(
            "text, fontname, fontsize, x, y, musicid, loop, stopTriggerID", m_text, m_fontName, m_fontSize,
            m_x, m_y, m_musicId, m_loop, m_stoppedId);
    for (const xmlNode* child : childrenOf(element))
        if (TriggerCondition condition; condition.parse(child)) m_conditions.push_back(condition);
    return m_type == Text || m_type == Music || m_type == StopTrigger;
}

void Trigger::OnMsg(const Trigger_Msg_Base& message)
{
    for (TriggerCondition& condition : m_conditions)
        if (condition.type == message.type && condition.id == message.id) condition.hasHappened = true;
}

void Trigger::Update(float seconds)
{
    if (!m_satisfied)
    {
        // Once met, the conditions are not asked again until Disabled. A trigger without
        // conditions is satisfied at once.
        m_satisfied = std::ranges::all_of(m_conditions, &TriggerCondition::IsSatisfied);
        if (!m_satisfied) return;
        m_map = Map::getRunningInstance();
    }
    // In milliseconds. Enable starts the count anew, so delay 2000 and stop 3000 mean a start
    // after 2 seconds and an end 3 seconds later. A stop of 0 sets no end.
    m_elapsed += int64_t(seconds * 1000);
    if (!m_started && m_elapsed >= m_delay)
        Enable();
    else if (m_started && m_stop != 0 && m_elapsed >= m_stop)
        Disabled();
}

void Trigger::Enable()
{
    m_started = true;
    m_elapsed = 0;
    Trigger_Manager* manager = Trigger_Manager::GetInstance();
    manager->OnMsg(Trigger_Msg_TriggerEnter(m_id));
    switch (m_type)
    {
    case Text:
        if (!m_map) break;   // the hero has left it
        m_label = Label::create(m_text, m_fontName, m_fontSize, {.outline = 1});
        put(m_map.get(), m_label.get()).at(m_x, m_y).z(m_map->getMapHeight() + 1);
        break;
    case Music:
        if (auto* music = World::getInstance()->getMusic()) music->playUIMusic(m_musicId, m_loop);
        break;
    case StopTrigger:
        if (Trigger* stopped = manager->FindTrigger(m_stoppedId)) stopped->Disabled();
        break;
    }
}

void Trigger::Disabled()
{
    // Everything returns to the state before the first Update, so the trigger can run again.
    for (TriggerCondition& condition : m_conditions) condition.hasHappened = false;
    // A StopTrigger may reach one that has not started; then there is no music of its own to stop.
    const bool wasStarted = std::exchange(m_started, false);
    m_satisfied = false;
    m_elapsed = 0;
    if (m_label) m_label->removeFromParent();
    auto* music = World::getInstance()->getMusic();
    if (m_type == Music && wasStarted && music) music->stopUIMusic(m_musicId);
}
