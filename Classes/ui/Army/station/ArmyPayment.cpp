/*
 * Gives dialogs that sell points for gold or silver their common lines and the handling of a typed
 * amount. A derived dialog calls init, which stores the terms, and then the add methods; addAmount
 * must have run before the first frame, since update reads its field. Each frame update compares
 * the text with m_checked, and a new one goes to checkAmount, which shows its price or has cutBack
 * lower it. Choosing a currency prices the amount again. onOk repeats the checks, asks for consent
 * and leaves the payment itself to the derived send.
 */
#include "ui/Army/station/ArmyPayment.h"

#include "game/items/Money.h"
#include "ui/Activities/small/NotEnoughGuide.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/frames/NameDialog.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr int HighestAmount = 9'999'999;
constexpr int ConsumptionTag = 18;
}

bool ArmyPayment::init(Size size, int title, const Terms& terms)
{
    m_terms = terms;
    scheduleUpdate();
    return DialogFrame::init(size, text(title), ArmyTitle);
}

Point ArmyPayment::addPurses(Point place, float silverX)
{
    const AmountStyle style{
        .fontSize = 18,
        .gap = 0,
        .format = [](int64_t amount) { return formatText(":%d", amount); },
        .across = Line::AtFoot};
    auto add = [&](const Money& money, float x) {
        AmountLabel* purse = AmountLabel::createPurse(money, style);
        put(this, Line::create({label(text(ArmyText::YouHave)), purse})).at(x, place.y);
        // The amount's label is nested in other nodes, so its corner goes through world space to
        // become a point of this dialog. Only the gold's corner is given back.
        return toNodeSpace(purse->getLabel()->toWorldSpace({}));
    };
    add(Money::silver(), silverX);
    return add(Money::boundGold(), place.x);
}

void ArmyPayment::addCurrencies(Point place, float silverX, const Rate& shownGoldRate)
{
    // Must exist before the radio buttons, because addCurrency puts it into the one already
    // chosen.
    m_marker = Sprite::create("RadioButtonPoint.png");
    // The gold rate shown comes from the caller, while checks of the purse go by the one in
    // m_terms.
    addCurrency(
        InGold, place, formatText(ArmyText::GoldRate, shownGoldRate[0], shownGoldRate[1]), {233, 0, 233});
    addCurrency(
        InSilver, {silverX, place.y}, formatText(ArmyText::SilverRate, m_terms.silver[0], m_terms.silver[1]),
        {233, 233, 0});
}

void ArmyPayment::addCurrency(Currency currency, Point place, const std::string& rate, Color3 color)
{
    UIGButton* radio = button("RadioButton.png", "RadioButton.png", this, [=, this](UIGButton* pressed) {
        choose(currency, pressed);
    });
    Label* name = label(text(currency == InGold ? ArmyText::InGold : ArmyText::InSilver));
    // A line that starts in the left half may reach to the middle, another to 25 before the right
    // edge. In a dialog 600 wide, a start at 40 leaves 260 and one at 320 leaves 255.
    const float middle = getContentSize().width / 2,
                end = place.x < middle ? middle : getContentSize().width - 25;
    put(this, FittedLine::create(end - place.x, {radio, name, label(rate, 18, color)})).at(place);
    if (currency == m_currency) put(radio, m_marker.get()).center();
}

void ArmyPayment::addAmount(Point place, int priceCaption, Color3 color)
{
    const Rect caption = put(this, label(text(ArmyText::Donate))).anchor(0, 0).at(place)->boundingBox();
    const Rect box{caption.right() + 5, caption.middle().y - 20, 100, 40};
    m_amount = putNameField(this, box, text(ArmyText::Amount), {18, color}, 2);
    setTapArea(m_amount, {box.width, box.height}, 10);
    m_amount->setLimitNum(5);
    m_amount->setReplacedByTyping();
    m_priceIcon = Sprite::create(Money::boundGold().icon);
    Line* price = Line::create({m_priceIcon, m_price = label("0")}, 0, Line::AtFoot);
    put(this, Line::create({label(text(priceCaption)), price})).at(box.right(), place.y);
}

void ArmyPayment::addButtons(int okCaption, float y)
{
    put(this, armyButton(okCaption, {this, &ArmyPayment::onOk})).anchor(0, 0.5f).at(60, y);
    put(this, armyButton(Text::Cancel, {this, &ArmyPayment::close}))
        .anchor(1, 0.5f)
        .at(getContentSize().width - 60, y);
}

void ArmyPayment::choose(Currency currency, Node* button)
{
    m_currency = currency;
    // A node can have only one parent, so the marker leaves the old button first; m_marker's own
    // reference keeps it alive in between.
    if (m_marker) m_marker->removeFromParent();
    put(button, m_marker.get()).center();
    Sprite* icon = Sprite::create(currency == InGold ? Money::gold().icon : Money::silver().icon);
    if (m_priceIcon && icon) m_priceIcon->setPictureOf(icon);
    // An amount that was within his means in one currency may be beyond them in the other.
    checkAmount();
}

Money ArmyPayment::getMoney() const
{
    return m_currency == InGold ? Money::anyGold() : Money::silver();
}

void ArmyPayment::update(float)
{
    if (m_amount->getTextContent() != m_checked) checkAmount();
}

void ArmyPayment::checkAmount()
{
    // Noted before the early returns, so that a text which is out of range is not looked at again
    // each frame.
    m_checked = m_amount->getTextContent();
    const int amount = m_amount->getNumber();
    if (amount < 0 || amount > HighestAmount) return;
    // The product is 64 bits wide, as 9,999,999 points at 1000 each no longer fit an int. The unit
    // price is a whole quotient: a rate of {30, 10} gives 3.
    if (!getMoney().isEnough(int64_t(amount) * getUnitPrice(m_currency))) return cutBack();
    // A rate that buys 0 points has no price and shows dashes.
    m_price->setText(hasPrice(m_currency) ? std::to_string(getShownPrice(amount, m_currency)) : "--");
    onAmount(amount);
}

// Cuts the amount to what he can pay for; the next frame shows its price.
void ArmyPayment::cutBack()
{
    m_amount->closeIME();
    if (m_currency == InSilver)
        NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE::Silver, text(ArmyText::ShortOfSilver));
    else
        showNotice(text(ArmyText::ShortOfGold));
    m_amount->clearContent();
    // With 1000 silver at 3 a point this writes 333. The divisor is at least 1, so a unit price of
    // 0 cannot divide by zero. m_checked still holds the refused text, which is why update notices
    // the new one.
    m_amount->insertString(std::to_string(getMoney().owned() / std::max(getUnitPrice(m_currency), 1)));
}

void ArmyPayment::onOk()
{
    // Copies of the currency and the amount are kept for the consent below, so what is sent is
    // what was asked, even if the field changes meanwhile.
    const Currency currency = m_currency;
    const int amount = m_amount->getNumber();
    const int64_t price = int64_t(amount) * getUnitPrice(currency);
    if (amount < m_terms.lowestAmount || amount > HighestAmount || !hasPrice(currency))
        return showNotice(text(ArmyText::AmountWrong));
    if (!getMoney().isEnough(price))
        return showNotice(text(currency == InSilver ? ArmyText::ShortOfSilver : ArmyText::ShortOfGold));
    if (m_amount->getContentLength() == 0) return showNotice(text(ArmyText::AmountMissing));

    // Shows the price that a derived dialog may reckon in its own way; the purse was checked
    // against the plain one above.
    const std::string cost = std::to_string(getShownPrice(amount, currency)) +
                             text(currency == InSilver ? ArmyText::Silver : ArmyText::Gold);
    CheckChain(this)
        .confirm(text(ArmyText::PayQuestion) + cost, {text(ArmyText::Donate), ConsumptionTag})
        .then([=, this] {
            send(amount, currency);
            m_amount->clearContent();
        });
}
