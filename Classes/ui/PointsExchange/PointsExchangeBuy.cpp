/*
 * Fills a purchase dialog with a running total in points and gold, and sends the goods, the
 * exchange and the chosen count to buy them.
 */
#include "ui/PointsExchange/PointsExchangeBuy.h"

#include "common/Texts.h"
#include "net/Requests.h"
#include "ui/PointsExchange/PointsTexts.h"

PointsExchangeBuy* PointsExchangeBuy::create()
{
    return created(new PointsExchangeBuy);
}

void PointsExchangeBuy::setNeedData(int goodsId, int exchangeId)
{
    m_goodsId = goodsId;
    m_exchangeId = exchangeId;
}

void PointsExchangeBuy::setPrice(const Money& currency, int goldPrice, int pointsPrice)
{
    m_goldPrice = goldPrice;
    m_pointsPrice = pointsPrice;
    // The labels start empty and get their numbers in refereshTotalPrice, which uses them
    // unchecked, so setPrice has to run before the first refresh.
    m_goldTotal = label("", 25, White);
    m_pointsTotal = label("", 25, White);
    addTotalLine(
        48, {label(text(PointsText::Total), 25, White), m_pointsTotal, label(" + ", 25, White),
             Sprite::create(currency.icon), m_goldTotal});
}

void PointsExchangeBuy::refereshTotalPrice()
{
    m_pointsTotal->setText(totalOf(m_pointsPrice));
    m_goldTotal->setText(totalOf(m_goldPrice));
}

void PointsExchangeBuy::ensureBuy()
{
    tell(MessageId::BuyWithPoints, m_goodsId, m_exchangeId, getCount());
    awaitReply(MessageId::BuyWithPoints);
}
