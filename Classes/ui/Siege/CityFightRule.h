/*
 * A frame with fixed text; the times it is given change nothing in it.
 */
#pragma once

#include "ui/Siege/SiegePage.h"

// The rules of the siege.
class CityFightRule : public SiegePage
{
public:
    static CityFightRule* create();
    bool init() override;

    void setCityFightTime(const SiegeTimes& times) { m_times = times; }

private:
    SiegeTimes m_times;
};
