#pragma once

#include "ui/Army/ArmyTable.h"
#include "ui/widgets/frames/ScreenFrame.h"

class CReadNetData;
class ArmyPanel;

struct ArmyListData
{
    int id = 0;
    std::string name;
    int level = 0;
    std::string owner;
    int armyNumber = 0;   // of its members
    int isApply = 0;
};

// All armies, or those that a search has found.
class ArmyList : public ScreenFrame
{
public:
    // As the panel's page for a player without an army it lets him found one, and the panel closes with it.
    static ArmyList* create(ArmyPanel* panel = nullptr);
    bool init(ArmyPanel* panel);
    void close() override;

private:
    void addButtons();
    void fillRow(ListRow* row, const ArmyListData& army);
    void onArmies(const CReadNetData& packet);

    WeakPtr<ArmyPanel> m_panel;
    ArmyTable* m_table = nullptr;
    RecordList<ArmyListData>* m_list = nullptr;
};
