/*
 * Declares the dialog that lists the player's applications, and the record behind each of its
 * rows.
 */
#pragma once

#include "ui/Army/ArmyTable.h"
#include "ui/widgets/frames/DialogFrame.h"

class CReadNetData;

// onApplications fills this by position, so the order of the fields must match the values there.
struct ArmyMyApplyData
{
    std::string name;
    int level = 0;
    int applyTime = 0;   // seconds
    int armyId = 0;
};

// The armies to which the player has applied.
class ArmyMyApply : public DialogFrame
{
public:
    static ArmyMyApply* create();
    bool init() override;

private:
    void fillRow(ListRow* row, const ArmyMyApplyData& application);
    void onApplications(const CReadNetData& packet);

    ArmyTable* m_table = nullptr;
    RecordList<ArmyMyApplyData>* m_list = nullptr;
};
