/*
 * Asks for a count and buys that many of one or more mall offers. The caller creates the dialog,
 * gives it mall ids and only then calls initView, which lists the offers and adds the wheels and
 * the total. Each sum and each purchase looks the offers up again by id, because a new list
 * replaces the records. ensureBuy checks the money and sends the request, but leaves the dialog
 * open.
 */
#include "ui/Mall/MallBuy.h"

#include "common/Texts.h"
#include "game/items/Money.h"
#include "game/vip/VIPMediator.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Mall/Mall.h"
#include "ui/Mall/MallNotices.h"
#include "ui/Mall/MallTexts.h"
#include "ui/Mall/OfferPieces.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/numbers/ThreeNumScrollBox.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int LevelForVipPrices = 3;   // in the mall; `getPrice` gives them to every VIP player
}

int getMallUnitPrice(const MallData& offer)
{
    const bool isEntitled = getPlayerVipLevel() >= LevelForVipPrices;
    // With a price of 50 and a valid VIP price of 40, a player pays 40 from level 3 on and 50
    // below it.
    return isEntitled && offer.hasVipPrice() ? offer.vipPrice : offer.price;
}

void requestMallPurchase(const std::vector<int>& mallIds, int count)
{
    std::string ids, counts;
    for (int mallId : mallIds)
    {
        // Chosen before ids grows, and used for both strings so that they stay in step: ids 7 and
        // 9 with a count of 2 give 7#9 and 2#2.
        const std::string separator = ids.empty() ? "" : "#";
        ids += separator + std::to_string(mallId);
        counts += separator + std::to_string(count);
    }
    ask(MessageId::BuyMallItem, ids, counts);
}

MallBuy* MallBuy::create()
{
    return created(new MallBuy);
}

bool MallBuy::init()
{
    if (!GameWindow::init({453, 488})) return false;
    putBox(this, {0, 0, 453, 488}, "Mall/ejectBox.png");
    put(this, label(text(MallText::PurchaseTitle), 25, Yellow)).at(226.5f, 438);
    putBox(this, {20, 20, 413, 370});
    addCloseButton();
    return true;
}

void MallBuy::initView()
{
    const std::vector<const MallData*> offers = getOffers();
    constexpr Size Row{403, 100};
    // The upper edge of the inner box, 20 + 370. Each row goes 105 lower, so the first stands at
    // 285 and the second at 180.
    float y = 390;
    for (const MallData* offer : offers)
    {
        Label* price = label(std::to_string(getMallUnitPrice(*offer)), 25, White);
        Line* line = Line::create({Sprite::create(offer->getMoney().icon), price}, 20);
        put(this, offerSummary(offer->itemId, line, Row)).at(25, y -= Row.height + 5);
    }

    addControls(ThreeNumScrollBox::createSpaced());
    const float middle = getContentSize().width / 2;
    Placed(m_wheels).at(middle - m_wheels->getContentSize().width / 2, 120);
    const Rect ok = Placed(m_okButton).at(middle, 30)->boundingBox();
    // refereshTotalPrice writes through m_total, so the label must exist before the sum is
    // refreshed.
    m_total = label("", 25);
    Node* icon = offers.empty() ? nullptr : Sprite::create(offers.front()->getMoney().icon);
    addTotalLine(ok.x + 20, {label(text(MallText::Total), 25), Line::create({icon, m_total}, 10)})
        .anchor(0, 0)
        .at(ok.x + 20, ok.top() + 10);
}

std::vector<const MallData*> MallBuy::getOffers() const
{
    std::vector<const MallData*> offers;
    // emplace_back returns the pointer just added. A single null empties the whole result, so a
    // set is not priced or bought in part.
    for (int mallId : m_mallIds)
        if (!offers.emplace_back(World::getInstance()->getMall()->getMallData(mallId))) return {};
    return offers;
}

int64_t MallBuy::getUnitSum() const
{
    int64_t sum = 0;
    for (const MallData* offer : getOffers()) sum += getMallUnitPrice(*offer);
    return sum;
}

void MallBuy::ensureBuy()
{
    const std::vector<const MallData*> offers = getOffers();
    if (offers.empty()) return;

    // The first offer's currency is used for the whole sum, so the offers of one dialog must share
    // it.
    const MallData& first = *offers.front();
    // A count of 0 would make the sum 0, so it is turned away before the money is tested.
    if (getCount() == 0)
        showNotice(text(MallText::ChooseACount));
    else if (first.getMoney().isEnough(getUnitSum() * getCount()))
        requestMallPurchase(m_mallIds, getCount());
    else if (first.sellType == MallData::ForGold)
        ShowDepositGold();
    else
        showNotice(text(MallText::NotEnoughBoundGold));
}

void MallBuy::close()
{
    // MallPanel forgets the dialog on this notice, which goes out before the base class closes it.
    notify(MallNotice::DialogClosed);
    PurchaseDialog::close();
}
