#pragma once

#include "ui/Siege/SiegePage.h"
#include "ui/Siege/SiegeRecords.h"
#include "ui/widgets/lists/RecordList.h"

// Those who fight a siege on the hero's side, of whom he appoints one as their commander.
class CityFightMember : public ChoicePage
{
public:
    static CityFightMember* create();
    bool init() override;

private:
    float addHeadings();
    void fillRow(ListRow* row, const GetMember& member);
    void __cityFightMemberList(const CReadNetData& packet);
    void __cityFightAssignmentCommand(const CReadNetData& packet);

    RecordList<GetMember>* m_list = nullptr;
};
