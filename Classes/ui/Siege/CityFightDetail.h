#pragma once

#include "ui/Siege/SiegePage.h"
#include "ui/Siege/SiegeRecords.h"

// A city: what it yields, who holds it, and who bids most for the right to attack it.
class CityFightDetail : public SiegePage
{
public:
    static CityFightDetail* create(const GetManorProtos& city);
    bool init(const GetManorProtos& city);

private:
    void addCity();
    void addHolder();
    void addPeriod();
    void onButton();
    void __cityFightDeclareWar(const CReadNetData& packet);

    GetManorProtos m_city;
    Label *m_bidder = nullptr, *m_bid = nullptr;
};
