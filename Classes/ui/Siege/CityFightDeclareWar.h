#pragma once

#include "ui/Siege/SiegePage.h"
#include "ui/Siege/SiegeRecords.h"

class InputTextField;

// Where an army bids for the right to attack a city.
class CityFightDeclareWar : public SiegePage
{
public:
    static CityFightDeclareWar* create(const GetManorProtos& city);
    bool init(const GetManorProtos& city);

private:
    void addAuction();
    void addAmount();
    void raiseByStep();
    void bid();
    void __cityFightDeclareWar();

    GetManorProtos m_city;
    InputTextField* m_amount = nullptr;
};
