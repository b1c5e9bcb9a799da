#pragma once

#include "ui/Army/Army.h"
#include "ui/Army/ArmyTable.h"
#include "ui/widgets/frames/DialogFrame.h"

class CReadNetData;

// How long ago a member was seen. Months count as 30 days.
std::string offlineText(int offlineTime, int64_t now);

// All members of the army. Some headings sort them, and a row opens what can be done with its member.
class ArmyMember : public DialogFrame
{
public:
    static ArmyMember* create(Army* army);
    bool init(Army* army);

    void updateDelMemberList(int playerBaseId);   // he has been expelled

private:
    using SortKey = int ArmyMemberData::*;

    void fillRow(ListRow* row, const ArmyMemberData& member);
    void sortBy(int column);
    void showMembers();
    void openBox(const ArmyMemberData& member);
    void onAppointed(const CReadNetData& packet);

    RefPtr<Army> m_army;
    SortKey m_sortKey = nullptr;   // without one they stand in the server's order
    ArmyTable* m_table = nullptr;
    RecordList<ArmyMemberData>* m_list = nullptr;
};
