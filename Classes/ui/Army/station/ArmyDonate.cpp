/*
 * Takes a donation to the army and shows how it raises contribution and development. Both grow by
 * the same amount, so one number feeds both previews while the player chooses. The totals change
 * only when the server's reply arrives, and by the amount it names.
 */
#include "ui/Army/station/ArmyDonate.h"

#include "common/Notices.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/FittedLine.h"

ArmyDonate* ArmyDonate::create(int development, int contribution)
{
    return created(new ArmyDonate, development, contribution);
}

bool ArmyDonate::init(int development, int contribution)
{
    const ArmyEXP& rules = armyRules().junTuan;
    if (!ArmyPayment::init({690, 400}, ArmyText::DonationTitle, {rules.moJing, rules.jinBi, 0})) return false;
    m_development = development;
    m_contribution = contribution;

    auto gain = [] { return label(" +0", 18, Honey); };
    // Each total has a room that ends 10 before the next column: in a width of 690 the middle is
    // 345, and 50 + 285 gives 335.
    const float middle = getContentSize().width / 2, first = 248, room = middle - 60;
    put(this, FittedLine::create(room, {m_contributionLabel = label(""), m_contributionGain = gain()}))
        .at(50, first);
    put(this, FittedLine::create(room, {m_developmentLabel = label(""), m_developmentGain = gain()}))
        .at(middle, first);
    // Both labels must exist before this call, as it writes into them.
    showTotals();
    const float height = label("0")->getContentSize().height, second = first - height - 20;
    const Point gold = addPurses({50, second}, middle);
    // Each row is placed from the measured height of its parts, so a larger font or picture moves
    // it down.
    const float third = second - pictureSize("RadioButton.png").height - 20;
    // The two values of the pair change places here, while ArmyBuild passes its pair as it is.
    addCurrencies({50, third}, middle, {rules.moJing[1], rules.moJing[0]});
    addAmount({gold.x, gold.y - height - 80}, ArmyText::DonationCosts, Cerise);
    addButtons(ArmyText::Donate, 50);
    listen(UiNotice::DonateToArmy, &ArmyDonate::onDonated);
    return true;
}

int64_t ArmyDonate::getShownPrice(int amount, Currency currency) const
{
    // The rate is a price for a number of points. At a price of 2 for 100 points, an amount of 300
    // costs 3 * 2 = 6. The product is widened so that large amounts don't overflow.
    const auto [price, points] = getRate(currency);
    return int64_t(quotient(amount, points)) * price;
}

void ArmyDonate::onAmount(int amount)
{
    for (Label* gain : {m_contributionGain, m_developmentGain}) gain->setText(formatText(" +%d", amount));
}

void ArmyDonate::send(int amount, Currency currency)
{
    ask(MessageId::DonateToArmy, amount, int(currency));
}

void ArmyDonate::showTotals()
{
    m_contributionLabel->setText(formatText(ArmyText::ContributionTotal, m_contribution));
    m_developmentLabel->setText(formatText(ArmyText::DevelopmentTotal, m_development));
}

void ArmyDonate::onDonated(const CReadNetData& packet)
{
    int currency, amount;
    std::string message;
    if (!packet.read(currency, amount)) return;
    packet.read(currency, amount, message);
    // The totals are kept in 64 bits, so repeated donations don't overflow them.
    m_contribution += amount;
    m_development += amount;
    showTotals();
    showNotice(message.empty() ? describe(amount, currency) : message);
}

std::string ArmyDonate::describe(int amount, int currency) const
{
    // Silver is priced per point: at a price of 1000, 5 points cost 5000.
    if (currency != InGold)
        return formatText(ArmyText::DonatedSilver, int64_t(getRate(InSilver)[0]) * amount, amount);
    // Gold is counted back from the points: 100 points for 2 gold are 50 for each, so 300 points
    // tell of 6 gold.
    const auto [price, points] = getRate(InGold);
    return formatText(ArmyText::DonatedGold, quotient(amount, quotient(points, price)), amount);
}
