/*
 * Shows the rune shop as a grid of cards, one for each offer that the model holds when the window
 * is made. Offers that reach the model later do not appear in it, while the essence is read from
 * the model through a callback. A click on a card's rune shows its tip; a double click or the
 * button asks first, and only OK sends the purchase.
 */
#include "ui/Rune/RuneExchange.h"

#include "common/Texts.h"
#include "net/requests/RuneRequests.h"
#include "ui/Rune/RuneTexts.h"
#include "ui/Rune/RuneTip.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/lists/PagedGrid.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/numbers/AmountLabel.h"

RuneExchangeBox* RuneExchangeBox::create(const AmuletShop& offer)
{
    return created(new RuneExchangeBox, offer);
}

bool RuneExchangeBox::init(const AmuletShop& offer)
{
    // The card keeps its own copy, because the model's list is cleared when it is filled anew
    // while the card may still need the offer.
    m_offer = offer;
    setContentSize({207, 144});
    putBox(this, {0, 0, 207, 144}, "FrameUnselectSmallIcon.png");
    // Places the box by its corner, although a box is otherwise placed by its middle.
    put(this, RuneBox::create(ShopRuneBox, this)).anchor(0, 0).at(18, 41)->createRune(offer);
    put(this, paragraph(offer.name, 100, 16)).anchor(0, 0).at(100, 78);
    Column* price = put(this, Column::create(0, Align::Center)).anchor(0.5f, 0).at(53, 4);
    price->append(label(text(RuneText::Essence), 16));
    price->append(label(std::to_string(offer.money), 16, Yellow));
    put(this, textButton(text(RuneText::Buy), {this, &RuneExchangeBox::exchangeRune}, {16}, {100, 41}))
        .at(106, 4);
    return true;
}

void RuneExchangeBox::onClick(const RuneListenerData& data)
{
    // The box holds no rune data for an offer, so the tip is made from the card's copy.
    ShowRuneTip(data.point, m_offer);
}

void RuneExchangeBox::exchangeRune()
{
    // The offer's id is read when OK is pressed, not when the question is asked.
    ShowMsgBox(
        text(RuneText::BuyQuestion) + m_offer.name, text(RuneText::Exchange), MsgBox::OkCancel,
        {.ok = {this, [this] { NET_BuyRune(m_offer.amuletId); }}});
}

RuneExchange* RuneExchange::create(const RuneModel& model)
{
    return created(new RuneExchange, model);
}

bool RuneExchange::init(const RuneModel& model)
{
    if (!DialogFrame::init(
            {884, 610}, text(RuneText::Exchange), {30}, {.keepsBorders = true, .beside = Beside::Passes}))
        return false;
    Placed(getTitle()).anchor(0.5f, 0).at(442, 540);

    AmountLabel* essence =
        AmountLabel::createPurse({"", [&model] { return model.m_nEssence; }}, {25, Yellow});
    put(this, Line::create({label(text(RuneText::Essence), 25), essence}, 3)).at(22, 492);
    put(this, label(text(RuneText::ExchangeHint), 25)).anchor(0.5f, 0).at(442, 492);

    Node* box = putBox(this, {20, 22, 844, 464});
    PagedGrid* offers = put(box, PagedGrid::create({{842, 464}, 4, 3, {1, 302}, {212, 146}})).at(1, 0);
    // The cards keep the order of the model's list, and an empty list leaves the grid empty.
    for (const AmuletShop& offer : model.m_shopRunes) offers->addCard(RuneExchangeBox::create(offer));
    return true;
}
