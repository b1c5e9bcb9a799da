/*
 * Shows the total for a VIP offer at the chosen count, and sends the offer's id with that count.
 */
#include "ui/Mall/MallVipZoneBuy.h"

#include "common/Texts.h"
#include "net/Requests.h"
#include "ui/Mall/MallTexts.h"

MallVipZoneBuy* MallVipZoneBuy::create()
{
    return created(new MallVipZoneBuy);
}

void MallVipZoneBuy::setPrice(const Money& currency, int unitPrice)
{
    m_unitPrice = unitPrice;
    // The label must exist before addTotalLine, which calls refereshTotalPrice at once and so
    // writes into it.
    m_total = label("", 25, White);
    addTotalLine(148, {label(text(MallText::Total), 25), Sprite::create(currency.icon), m_total});
}

void MallVipZoneBuy::ensureBuy()
{
    tell(MessageId::BuyVipZoneItem, std::to_string(m_offerId), std::to_string(getCount()));
    awaitReply(MessageId::BuyVipZoneItem);
}
