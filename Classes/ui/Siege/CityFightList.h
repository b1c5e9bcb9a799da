#pragma once

#include "ui/Siege/SiegePage.h"
#include "ui/Siege/SiegeRecords.h"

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
