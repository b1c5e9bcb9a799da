#pragma once

#include "ui/widgets/frames/ScreenFrame.h"
#include "ui/widgets/lists/RecordList.h"

struct ExchangeBox
{
    int id = 0, itemId = 0;
    int remaining = 0;   // negative: without a limit
    int points = 0, gold = 0;
};

// Sells boxes for the points that the treasure draw has given, and gold.
class GalleryExchange : public ScreenFrame
{
public:
    static GalleryExchange* create(std::vector<ExchangeBox> boxes);
    bool init(std::vector<ExchangeBox> boxes);

    void countPurchase(int boxId);   // off its box and off the points; also once the list is closed

private:
    void fillRow(ListRow* row, const ExchangeBox& box);
    void offer(const ExchangeBox& box);

    RecordList<ExchangeBox>* m_list = nullptr;
    Label* m_points = nullptr;
};

Label* putLuckPoints(Node* parent, Point place);   // with their caption; gives the number's label
