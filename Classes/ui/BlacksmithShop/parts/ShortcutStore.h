#pragma once

#include "ui/Mall/Prices.h"
#include "ui/widgets/frames/DialogFrame.h"

class AmountLabel;
class StepInputControl;

// A line of the quick buy: an item, its price, and how many of it are wanted.
class StepInputBuyFrame : public Node
{
public:
    static constexpr Size LineSize{507, 89};

    static StepInputBuyFrame* create(int itemId, Handler<int> change);
    bool init(int itemId, Handler<int> change);

    int getItemId() const { return m_itemId; }
    int getValue() const;
    PriceType getPriceType() const { return m_priceType; }
    int64_t getTotal() const { return int64_t(std::max(m_price, 0)) * getValue(); }

private:
    int m_itemId = 0, m_price = 0;
    PriceType m_priceType = PriceType::None;
    StepInputControl* m_stepper = nullptr;
};

// Sells what a piece of work lacks, without leaving its window. The first item decides whether all are bought
// in the mall, for gold, or in a store, for silver.
class ShortcutStore : public DialogFrame
{
public:
    static ShortcutStore* create(const std::vector<int>& itemIds);   // null without any
    bool init(const std::vector<int>& itemIds);

private:
    int64_t getTotal() const;
    void showTotal();
    void onBuy();
    void buyInMall();

    std::vector<StepInputBuyFrame*> m_lines;
    Label* m_total = nullptr;
};

// Asks for so many of each item. Those that the mall doesn't offer are left out.
void buyFromMall(const std::vector<std::pair<int, int>>& itemsAndCounts);
