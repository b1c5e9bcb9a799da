/*
 * Builds the page on which an army bids for a city, and sends the bid. The page keeps its own copy
 * of the city's record, from which it shows the auction so far and takes the lowest bid and the
 * step. The amount is typed in units of siege::BidUnit; the field starts at the lowest bid, and a
 * button raises it by one step. bid() checks the amount and sends it, but the page stays open
 * until the DeclareSiege notice arrives and closes it.
 */
#include "ui/Siege/CityFightDeclareWar.h"

#include "common/Texts.h"
#include "net/Requests.h"
#include "ui/Siege/SiegeTexts.h"
#include "ui/Siege/SiegeValues.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
constexpr Size PageSize{664, 470};
}

CityFightDeclareWar* CityFightDeclareWar::create(const GetManorProtos& city)
{
    return created(new CityFightDeclareWar, city);
}

bool CityFightDeclareWar::init(const GetManorProtos& city)
{
    if (!SiegePage::init(PageSize, SiegeText::DeclareWar)) return false;
    // Kept before anything is laid out, because addAuction() reads the copy, as raiseByStep() and
    // bid() do later.
    m_city = city;

    putBox(this, {25, 80, 614, 292});
    addAuction();
    const std::string lowest = std::to_string(siege::lowestBid(city));
    put(this, label(text(SiegeText::LowestBid) + lowest + text(SiegeText::EndOfLowestBid)))
        .anchor(0.5f, 0)
        .at(PageSize.width / 2, 210);
    addAmount();
    // Has to follow addAmount(), which makes the field; until then m_amount is null.
    m_amount->insertString(lowest);
    addButton(SiegeText::Bid, {this, &CityFightDeclareWar::bid}, 25);

    listen(UiNotice::DeclareSiege, &CityFightDeclareWar::__cityFightDeclareWar);
    return true;
}

void CityFightDeclareWar::addAuction()
{
    constexpr Color3 Sulphur{238, 238, 0};
    constexpr float Left = 65, Right = 370, Upper = 325, Lower = 285;
    putBox(this, {27, 240, 610, 130}, "armyBox.png");
    const std::string level = "(" + std::to_string(m_city.level) + text(SiegeText::EndOfLevel);
    // An id of 0 means that nobody has bid yet, and the name is then left blank whatever the
    // record holds.
    const std::string bidder = m_city.mostAuctionArmyId != 0 ? m_city.mostAuctionArmyName : "";
    addValue({Left, Upper}, m_city.name + ":", level, Sulphur);
    addValue(
        {Right, Upper}, text(SiegeText::StartingPrice), siege::amountText(m_city.minAuctionValue), Sulphur);
    addValue({Left, Lower}, text(SiegeText::HighestBidder), bidder, Sulphur, 1);
    addValue(
        {Right, Lower}, text(SiegeText::HighestBid), siege::amountText(m_city.mostAuctionValue), Sulphur, 1);
}

void CityFightDeclareWar::addAmount()
{
    constexpr float Gap = 5;
    // The row is laid from left to right, each piece placed by the rectangle of the one before it,
    // so a longer caption moves the box, the unit and the button along.
    const Rect caption = getNodeRect(put(this, label(text(SiegeText::YourBid))).anchor(0, 1).at(220, 170));
    const float middle = caption.middle().y;
    const Rect box{caption.right() + Gap, middle - 17.5f, 150, 35};
    putBox(this, box);
    const Point place{box.x + 10, caption.y};
    m_amount = put(this, InputTextField::textFieldWithPlaceHolder(text(SiegeText::Amount), "Arial", 18))
                   .at(place)
                   .color(Pale);
    m_amount->setLimitNum(6);
    m_amount->setReplacedByTyping();
    m_amount->setDefaultRect({place.x, place.y - 20, PageSize.width - 100, 50});

    const Rect unit = getNodeRect(
        put(this, label(text(SiegeText::TenThousands))).anchor(0, 0.5f).at(box.right() + Gap, middle));
    put(this,
        button(
            "skillUi/addButtonDown.png", "skillUi/addButtonUp.png", this, &CityFightDeclareWar::raiseByStep))
        .anchor(0, 0.5f)
        .at(unit.right() + Gap, middle);
}

void CityFightDeclareWar::raiseByStep()
{
    // A negative number counts as 0. The record gives the step in the measure that bid() sends, so
    // it is divided by BidUnit to match the field.
    const int64_t raised =
        std::max<int64_t>(m_amount->getNumber(), 0) + m_city.stepAuctionValue / siege::BidUnit;
    m_amount->clearContent();
    m_amount->insertString(std::to_string(raised));
}

void CityFightDeclareWar::bid()
{
    // No value means text that cannot be read as a bid, which gets another message than a number
    // that is too low. A bid equal to the lowest one passes.
    const std::optional<int> units = siege::readBid(m_amount->getTextContent());
    if (!units)
        ShowTexttip(text(SiegeText::BidInvalid), Red);
    else if (*units < siege::lowestBid(m_city))
        ShowTexttip(text(SiegeText::BidTooLow), Red);
    else
        ask(MessageId::DeclareSiege, m_city.id, *units * siege::BidUnit);
}

void CityFightDeclareWar::__cityFightDeclareWar()
{
    close();
    ShowTexttip(text(SiegeText::BidAccepted), Green);
}
