#pragma once

#include "game/actors/Actor.h"
#include "game/records/SkillInfo.h"

struct SkillEffectSyncData   // an effect of a cast that others have to see in the same place
{
    bool isPresent = false;
    float delay = 0;   // seconds after the start of the cast
    int zOrder = 0;
};

// A skill of one actor, and how it is cast.
class BaseSkill : public Object
{
public:
    BaseSkill(int id, Actor* actor, Avatar* avatar) : m_id(id) { NOT_BUILT("skills that can be cast"); }

    int getId() const { return m_id; }
    void setSkillInfo(const SkillInfo& info) { m_info = info; }
    void getSkillInfo(SkillInfo* info) const { *info = m_info; }

    // The cast that is prepared or runs
    int getNextStage() const { return m_nextStage; }
    int getPreDir() const { return m_preDir; }
    double getNextCastTime() const { return m_nextCastTime; }   // its start, a server time in milliseconds
    float getSkillPlayTime(int stage) const { return 0; }       // seconds; -1: of the current stage
    virtual SkillEffectSyncData getEffectSyncData(int stage) { return {}; }

private:
    const int m_id;
    SkillInfo m_info;
    int m_nextStage = 0;
    int m_preDir = Avatar::Right;
    double m_nextCastTime = 0;
};
