#pragma once

#include "game/records/Enumerations.h"
#include "game/tables/AuctionTable.h"
#include "ui/widgets/lists/RecordList.h"

// The tree of categories beside a search. What is open is noted in the categories' own records.
class AuctionClassify : public Node
{
public:
    static AuctionClassify* create(EItemType kind);
    bool init(EItemType kind);
    ~AuctionClassify() override;

    void clearChoice();   // what is open stays so

private:
    struct Row   // its category, and those above it
    {
        Classify* top;
        ClassifyMiddle* division = nullptr;
        ClassifySmall* section = nullptr;
        bool isOpen = false;   // its own rows follow
    };

    void __updateList();
    void fillRow(ListRow* row, const Row& category);
    void onRow(const Row& row);
    void onClassifyButtonButton(Classify& top);
    void onClassifyMiddleButtonButton(Classify& top, ClassifyMiddle& division);
    void closeOpenClass();

    EItemType m_kind{};
    RecordList<Row>* m_rows = nullptr;
    Classify* m_open = nullptr;
    const ClassifyMiddle* m_markedDivision = nullptr;
    const ClassifySmall* m_markedSection = nullptr;
};
