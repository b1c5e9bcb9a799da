#pragma once

#include "ui/widgets/lists/RecordList.h"

// The mall's first page: the three offers that sell best, and all props for gold. One of them may be chosen.
class MallProp : public Node
{
public:
    static MallProp* create();
    bool init() override;

    void clearChoice();

private:
    using Offers = RecordList<int>;   // by mall id

    Offers* addOffers(const ListLayout& layout, const std::vector<int>& mallIds, Point place);
    void fillCell(ListRow* cell, int mallId);
    void onChosen(const Offers* list, int mallId);
    void buyMenuCallBack();

    Offers *m_ranking = nullptr, *m_props = nullptr;
};
