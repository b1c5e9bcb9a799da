#pragma once

#include "ui/Recharge/GiftBags.h"
#include "ui/widgets/frames/ScreenFrame.h"
#include "ui/widgets/lists/RecordList.h"

class CReadNetData;

// The discounted gift bags of the player's class. Their counts are those of the mall's last list, so ask for
// a new one before opening it.
class SaleGiftBag : public ScreenFrame
{
public:
    static SaleGiftBag* create();
    bool init() override;

private:
    void LoadXml();
    void sort();
    void initView();
    void createTableViewCell(ListRow* row, const giftBagData& bag);
    void refreshItemData(const giftBagData& bag);

    void buyGift();
    void confirmBuyCallBack(int bagId);
    void buyItemResult(const CReadNetData& packet);

    std::vector<giftBagData> m_bags;   // in the order of the file
    RecordList<giftBagData>* m_list = nullptr;
    Node* m_details = nullptr;
};
