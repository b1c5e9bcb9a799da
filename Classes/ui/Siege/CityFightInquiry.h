#pragma once

#include "ui/Siege/SiegePage.h"
#include "ui/Siege/SiegeRecords.h"

// The map of the cities and the armies that hold them, while no battlefield is open.
class CityFightInquiry : public SiegePage
{
public:
    static CityFightInquiry* create(const GetHostCityList& cities);
    bool init(const GetHostCityList& cities);

    void setCityFightTime(const SiegeTimes& times) { m_times = times; }
    void close() override;

private:
    void addCity(const HostCity& city, Point place);
    void openRules();
    void __cityFightDetail(const CReadNetData& packet);

    SiegeTimes m_times;
};
