/*
 * Holds the triggers by id and hands each of them the frame time and whatever message comes in.
 * Messages reach them without further ado, but the scheduler brings them time only after Run.
 */
#include "game/scene/Trigger_Manager.h"

#include "common/files/XmlConfig.h"
#include "engine/scene/Scheduler.h"

Trigger_Manager* Trigger_Manager::GetInstance()
{
    static auto& instance = *new Trigger_Manager;
    return &instance;
}

void Trigger_Manager::LoadXml()
{
    const XmlConfig table("config/Trigger.xml", "Triggers");
    // Pointers that FindTrigger gave out end here, and so does the progress of the triggers.
    m_triggers.clear();
    for (const xmlNode* element : childrenOf(table.getRoot(), "Trigger"))
        if (Trigger trigger; trigger.parse(element)) m_triggers[trigger.getId()] = trigger;
}

void Trigger_Manager::Run()
{
    Scheduler::get().scheduleUpdate(this);
}

void Trigger_Manager::update(float seconds)
{
    for (auto& [id, trigger] : m_triggers) trigger.Update(seconds);
}

void Trigger_Manager::OnMsg(const Trigger_Msg_Base& message)
{
    for (auto& [id, trigger] : m_triggers) trigger.OnMsg(message);
}

Trigger* Trigger_Manager::FindTrigger(int id)
{
    const auto found = m_triggers.find(id);
    return found == m_triggers.end() ? nullptr : &found->second;
}
