#pragma once

#include "game/records/SiegeRecords.h"
#include "ui/Siege/SiegePage.h"

class ListRow;

// The open battlefields, of which the player enters one.
class CityFightList : public ChoicePage
{
public:
    static CityFightList* create(const GetBattlefieldList& fields);
    bool init(const GetBattlefieldList& fields);

    void close() override;

private:
    void fillRow(ListRow* row, const Battlefield& field);
};
