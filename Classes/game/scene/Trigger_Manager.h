#pragma once

#include "engine/base/Object.h"
#include "game/scene/Trigger.h"

#include <map>

// Runs the triggers: small reactions to where the hero is. They outlast the scenes.
class Trigger_Manager : public Object
{
public:
    static Trigger_Manager* GetInstance();   // reads the table when it is first asked for

    void LoadXml();
    void Run();
    void update(float seconds) override;
    void OnMsg(const Trigger_Msg_Base& message);
    Trigger* FindTrigger(int id);   // null when there is none

private:
    Trigger_Manager() { LoadXml(); }

    std::map<int, Trigger> m_triggers;
};
