#pragma once

#include "ui/Mall/OfferPieces.h"

#include <ctime>

class CReadNetData;

struct MallVipZoneItem
{
    int mallActivityId = 0, itemId = 0;
    int initPrice = 0, rebatePrice = 0;   // before and after the discount
    std::time_t startTime = 0, endTime = 0;
    int vipGrade = 0;
    int state = 0;   // its badge, from 1
    int maxNubPlayer = 0, maxNubDay = 0;
    std::string describe;
};

// The mall's page of discounts for VIP members. It only shows their rules, which the server enforces.
class MallVipZone : public Node
{
public:
    static MallVipZone* create();
    bool init() override;

private:
    void delaySendMsg();
    void getMallVipZoneMsg(const CReadNetData& packet);
    void setCellView(ListRow* card, const MallVipZoneItem& offer);
    void buyCallBack();
    void getMallVipZoneBuyMsg(const CReadNetData& packet);

    RecordList<MallVipZoneItem>* m_grid = nullptr;   // from the first offers on
    WeakPtr<Node> m_dialog;
    std::optional<int> m_sentOfferId;
};
