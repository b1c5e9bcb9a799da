#pragma once

#include "net/Timer.h"

#include <cstdint>

// When the local hero's cooldowns began, by the server's clock, so that they outlast a change of the scene.
class Cooldowns
{
public:
    static const Cooldowns Skills;   // by the skill's id
    static const Cooldowns Items;    // by the items' group

    constexpr explicit Cooldowns(const char* name) : m_name(name) {}

    void begin(int key, double inMilliseconds) const
    {
        Timer::getInstance()->recordTime(m_name, std::to_string(key), inMilliseconds);
    }
    // A cooldown that never began is as old as the server's clock, which no int holds in milliseconds.
    int64_t getSecondsSince(int key) const
    {
        return int64_t(Timer::getInstance()->getDelayOfRecordTime(m_name, std::to_string(key))) / 1000;
    }
    // Until a cooldown of this duration is over; 0 while the server's clock isn't known yet.
    int getSecondsLeft(int key, int duration) const
    {
        const double since = Timer::getInstance()->getDelayOfRecordTime(m_name, std::to_string(key));
        return since > 0 && since < duration * 1000.0 ? duration - int(since / 1000) : 0;
    }
    void clear() const { Timer::getInstance()->clearRecordTime(m_name); }

private:
    const char* m_name;
};

inline constexpr Cooldowns Cooldowns::Skills{"skillCd"}, Cooldowns::Items{"itemCd"};
