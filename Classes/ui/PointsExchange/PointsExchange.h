#pragma once

#include "ui/Copy/CopyNotices.h"
#include "ui/widgets/frames/ScreenFrame.h"
#include "ui/widgets/lists/RecordList.h"

class CReadNetData;

struct SingleExchangeData
{
    int id = 0;
    int itemId = 0, itemCount = 0;
    int listPrice = 0;
    int pointsPrice = 0, goldPrice = 0;
    int limit = 0;   // negative: none
};

// The shop of the timed events, whose goods cost points and gold:
//
//     openInScene(PointsExchange::create(PointsExchange::OfEvents), PointsExchange::Tag);
class PointsExchange : public ScreenFrame
{
public:
    static constexpr int Tag = 144;
    static constexpr int OfEvents = -500;   // a holiday's activity gives its own id instead

    static PointsExchange* create(int exchangeId);
    bool init(int exchangeId);

    void confirmBuyCallBack(int goodsId);   // buys without asking how many; unused

private:
    void addBar();
    void getData(const CReadNetData& packet);
    void setCellView(ListRow* card, const SingleExchangeData& goods);
    void onBuyItem();
    void buyItemResult(const CReadNetData& packet);
    void pointUpdate(const CReadNetData& packet);

    const HolidayWindow m_holiday;
    int m_exchangeId = 0;
    RecordList<SingleExchangeData>* m_grid = nullptr;   // from the first goods on
    Label* m_points = nullptr;
    WeakPtr<Node> m_dialog;
    std::optional<int> m_sentGoodsId;
};
