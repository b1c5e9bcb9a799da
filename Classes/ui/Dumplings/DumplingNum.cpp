/*
 * Lets the player set a number on wheels, either of turns to buy or of dumplings to exchange. The
 * two init overloads choose the captions, the handlers and the limit, and share the frame and
 * wheels. Each change of the wheels goes through onChangeValue into m_amount, which is compared
 * with m_limit when the player accepts. A purchase then asks once more with the price, while an
 * exchange is sent at once.
 */
#include "ui/Dumplings/DumplingNum.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "net/Requests.h"
#include "ui/Dumplings/DumplingHelper.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/numbers/NumWheels.h"

DumplingNum* DumplingNum::createPurchase(int bought, int buyable)
{
    return created(new DumplingNum, bought, buyable);
}

DumplingNum* DumplingNum::createExchange(const DumplingKind& kind, int owned)
{
    return created(new DumplingNum, kind, owned);
}

bool DumplingNum::init(int bought, int buyable)
{
    const Answer ok{Text::Ok, {this, &DumplingNum::offerPurchase}};
    if (!initFrame(DumplingText::HowManyTurns, ok, {Text::Cancel, {this, &DumplingNum::close}})) return false;

    m_limit = buyable;
    const Point corner = addWheels(2, 62);
    put(this, label(formatText(DumplingText::Purchases, bought, buyable), 25, Yellow))
        .at(corner + Point{162, 210});
    return true;
}

bool DumplingNum::init(const DumplingKind& kind, int owned)
{
    const Answer some{DumplingText::Use, {this, &DumplingNum::exchangeAmount}};
    // Sends all that is owned, whatever the wheels show. The limit is read at the click, so it may
    // be set after this line.
    const Answer all{DumplingText::UseAll, {this, [this] { exchange(m_limit); }}};
    if (!initFrame(DumplingText::HowManyToUse, some, all)) return false;

    m_kind = kind;
    m_limit = owned;
    const Point corner = addWheels(3, 15);
    put(this, Sprite::create(kind.picture)).at(corner + Point{60, 210});
    m_amountText = put(this, label("", 25, Yellow)).at(corner + Point{200, 210});
    // Fills the text for the first time, so the kind, the wheels and the label must be set before
    // it.
    onChangeValue();
    return true;
}

bool DumplingNum::initFrame(int title, Answer left, Answer right)
{
    if (!DumplingDialog::init({453, 488}, title, {225, 425}, {375, 395}, {20, 20, 413, 370})) return false;
    addButtons({60, 31, 140, 47}, 255, std::move(left), std::move(right));
    return true;
}

Point DumplingNum::addWheels(int digits, float x)
{
    const Node* background =
        put(this, createWheelFrame()).anchor(0.5f, 0).at(getContentSize().width / 2, 120);
    // The background stands on height 120 and is centred across, so only its left edge has to be
    // measured.
    const Point corner{getNodeRect(background).x, 120}, middle = getNodeMidPoint(background);
    m_wheels = put(this, NumWheels::create(digits, 103)).at(corner + Point{x, 15});
    if (m_wheels) m_wheels->setEventCallback(this, &DumplingNum::onChangeValue);
    put(this, createWheelCover("Slide/SlideShadow.png")).at(middle + Point{0, 2});
    put(this, createWheelCover("Slide/SlideTransparent.png")).at(middle);
    return corner;
}

void DumplingNum::onChangeValue()
{
    // While a wheel turns, the amount keeps its last settled value.
    if (m_wheels && !m_wheels->isScrolling()) m_amount = m_wheels->getNumValue();
    if (m_amountText)
        m_amountText->setText(formatText(DumplingText::KindAndAmount, text(m_kind.name), m_amount));
}

// A wheel that still turns must not change what the question names.
void DumplingNum::offerPurchase()
{
    if (m_amount > m_limit)
    {
        showDumplingTip(text(DumplingText::TooManyTurns), Red);
        return close();
    }
    // Hidden rather than closed, because both answers to the question below are handled by this
    // window.
    setVisible(false);
    if (m_wheels) std::exchange(m_wheels, nullptr)->removeFromParent();

    // Multiplied in 64 bits, since 50 turns at 1,000,000,000 make 50,000,000,000, which int cannot
    // hold. The price is only shown; the request carries just the number of turns.
    const int64_t price = int64_t(m_amount) * DumplingHelper::getInstance()->getExgold();
    ShowMsgBox(
        formatText(DumplingText::BuyFor, price, m_amount), text(Text::Notice), MsgBox::OkCancel,
        {.ok = {this, &DumplingNum::confirmBuy}, .cancel = {this, &DumplingNum::close}});
}

void DumplingNum::confirmBuy()
{
    tell(MessageId::BuyDumplingTimes, DumplingFestivalId, m_amount);
    close();
}

void DumplingNum::exchangeAmount()
{
    // An amount equal to what is owned still passes; a larger one closes the window with a tip and
    // sends nothing.
    if (m_amount <= m_limit) return exchange(m_amount);
    showDumplingTip(text(DumplingText::TooFewOwned), Red);
    close();
}

void DumplingNum::exchange(int amount)
{
    tell(MessageId::ExchangeDumplings, m_kind.code, amount, DumplingFestivalId);
    close();
}
