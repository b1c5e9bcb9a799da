#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"
#include "game/Story/StoryParser.h"

class StoryManager;

// A step of a story at play. What it puts on the story's layer stays there, unless its kind takes it away
// again.
class ProcessBase : public Object
{
public:
    static ProcessBase* create(StoryManager* owner, const ProcessBaseInfo& info);   // of its kind
    bool init(StoryManager* owner, const ProcessBaseInfo& info);

    virtual void onEnter() = 0;
    virtual void onExit() {}
    void update(float seconds) override { m_elapsed = int(m_elapsed + seconds * 1000); }

    int GetWaitTime() const { return m_info.wait; }
    bool IsTimeOver() const { return m_info.wait >= 0 && m_elapsed >= m_info.wait; }
    void ForceOver() { m_info.wait = 0; }

protected:
    Point getPlace() const;   // on the story's layer

    StoryManager* m_story = nullptr;
    ProcessBaseInfo m_info;

private:
    int m_elapsed = 0;   // milliseconds
};
