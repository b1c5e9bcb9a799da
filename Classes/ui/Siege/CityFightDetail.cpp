/*
 * Shows one city with its holder and the state of its auction or fight, and leads to the bidding
 * page while bids are taken. init() copies the record, and the three add methods lay the page out
 * from that copy, from top to bottom. The DeclareSiege notice brings a new highest bid, which goes
 * into the copy as well as the two labels, so that a bidding page opened afterwards starts from
 * it.
 */
#include "ui/Siege/CityFightDetail.h"

#include "common/Texts.h"
#include "net/common/ReadNetData.h"
#include "ui/Siege/CityFightDeclareWar.h"
#include "ui/Siege/SiegeTexts.h"
#include "ui/Siege/SiegeValues.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr int DefaultCity = 2;
constexpr float LeftColumn = 70, RightColumn = 332;

enum Period : int   // any other is that of the fight
{
    BeforeBidding = 1,
    Bidding,
};

// Gives the button's caption, which is also what the tip says when the button is tapped outside
// the bidding period. Any period but the first two counts as over, so 3 gives BiddingOver.
int buttonCaptionIn(int period)
{
    if (period == Bidding) return SiegeText::DeclareWar;
    return period == BeforeBidding ? SiegeText::NotYet : SiegeText::BiddingOver;
}

std::string periodText(const std::string& start, const std::string& end)
{
    return siege::timeText(start) + " - " + siege::timeText(end);
}
}

CityFightDetail* CityFightDetail::create(const GetManorProtos& city)
{
    return created(new CityFightDetail, city);
}

bool CityFightDetail::init(const GetManorProtos& city)
{
    if (!SiegePage::init({664, 470}, SiegeText::CityDetail)) return false;
    m_city = city;
    // The id names the city's picture and goes out with a bid, so a record with id 0 is treated as
    // city 2 and shows CityFight/2.jpg.
    if (m_city.id == 0) m_city.id = DefaultCity;

    putBox(this, {25, 30, 614, 342});
    addCity();
    addHolder();
    addPeriod();
    addButton(buttonCaptionIn(m_city.timeType), {this, &CityFightDetail::onButton}, 35);
    listen(UiNotice::DeclareSiege, &CityFightDetail::__cityFightDeclareWar);
    return true;
}

void CityFightDetail::addCity()
{
    putBox(this, {27, 240, 610, 130}, "armyBox.png");
    put(this, Sprite::create(formatText("CityFight/%d.jpg", m_city.id))).anchor(0, 0.5f).at(42, 305);
    addValue({267, 325}, text(SiegeText::City), m_city.name, Yellow);
    // There may be no income to tell, and then the value stays blank rather than showing 0.
    const std::optional<int> income = siege::incomeOf(m_city);
    addValue({267, 285}, text(SiegeText::Income), income ? siege::amountText(*income) : "", Yellow, 1);
    const std::string level = std::to_string(m_city.level) + text(SiegeText::AfterLevel);
    addValue({467, 325}, text(SiegeText::CityLevel), level, Yellow);
}

void CityFightDetail::addHolder()
{
    const std::string holder = m_city.hostId != 0 ? m_city.hostName : text(SiegeText::NoHolder);
    // A power of 0 is put in words, whether or not the city has a holder.
    const std::string power = m_city.fight != 0 ? std::to_string(m_city.fight) : text(SiegeText::NoPower);
    addValue({LeftColumn, 205}, text(SiegeText::Holder), holder, Marigold, 0.5f);
    addValue({RightColumn, 205}, text(SiegeText::HoldersPower), power, Marigold, 0.5f);
    put(this, Sprite::create("dividingStrip_1.png")).anchor(0.5f, 0).at(RightColumn, 170);
}

void CityFightDetail::addPeriod()
{
    // Up to the end of bidding the page shows the declaration times and the highest bidder. In any
    // later period it shows the fight's times, and the same army is then named as the challenger.
    const bool isDeclaring = m_city.timeType == BeforeBidding || m_city.timeType == Bidding;
    const std::string period = isDeclaring ? periodText(m_city.declareWarStartTime, m_city.declareWarEndTime)
                                           : periodText(m_city.fightStartTime, m_city.fightEndTime);
    const int periodCaption = isDeclaring ? SiegeText::DeclarationPeriod : SiegeText::FightPeriod;
    const int bidderCaption = isDeclaring ? SiegeText::HighestBidder : SiegeText::Challenger;
    const Label* times = addValue({LeftColumn, 155}, text(periodCaption), period, Marigold, 1);
    // The next row hangs 20 below the block that holds the times, so a taller block pushes it
    // down.
    const float bidTop = times->getParent()->boundingBox().y - 20;
    m_bidder = addValue({LeftColumn, bidTop}, text(bidderCaption), m_city.mostAuctionArmyName, Marigold, 1);
    m_bid = addValue(
        {RightColumn, bidTop}, text(SiegeText::HighestBid), siege::amountText(m_city.mostAuctionValue),
        Yellow, 1);
}

void CityFightDetail::onButton()
{
    // The period is the one in the record with which the page was opened; nothing here changes it
    // while the page is up.
    if (m_city.timeType == Bidding)
        open(CityFightDeclareWar::create(m_city));
    else
        ShowTexttip(text(buttonCaptionIn(m_city.timeType)), Red);
}

void CityFightDetail::__cityFightDeclareWar(const CReadNetData& packet)
{
    // The values are read in the order amount, name, id, so these arguments must keep their
    // places.
    packet.read(m_city.mostAuctionValue, m_city.mostAuctionArmyName, m_city.mostAuctionArmyId);
    m_bid->setText(siege::amountText(m_city.mostAuctionValue));
    m_bidder->setText(m_city.mostAuctionArmyName);
}
