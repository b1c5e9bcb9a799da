/*
 * Builds the pieces shared by the windows that sell for gold. Positions mostly follow from the
 * measured boxes of earlier pieces, so captions of different lengths keep their distances. Buying
 * is left to the handler passed in, and recharging to a notice that opens the payment list.
 */
#include "ui/Mall/OfferPieces.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "ui/Mall/MallTexts.h"
#include "ui/Pay/PayNotices.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/Fitted.h"

Node* goldIcon()
{
    return orRoom(Sprite::create(Money::gold().icon), {41, 41});
}

Label* struckThrough(Label* price)
{
    // The stroke is a child of the label, so it moves with it. It is 2 points thick about the
    // middle: a label 24 high has it from 11 to 13. Its width is fixed here, so set the text
    // first.
    const auto [width, height] = price->getContentSize();
    put(price, ColorLayer::create({193, 193, 193, 255}, width, 2)).at(0, height / 2 - 1);
    return price;
}

UIGButton* rechargeButton()
{
    UIGButton* recharge = textButton(text(MallText::Recharge), {});
    recharge->setClick({recharge, [] { notify(PayNotice::OpenPayList); }});
    return recharge;
}

void putPurchaseBar(Node* page, Handler<UIGButton*> buy, Size button)
{
    constexpr float Width = 881, Height = 45, Margin = 20;
    Node* bar = putBox(page, {42, 40, Width, Height});
    // Centres a button on the bar. A height of 47 gives y = -1, so the button stands out by one
    // point above and below.
    const float y = (Height - button.height) / 2;
    const Rect recharge = put(bar, rechargeButton()).at(Margin, y)->boundingBox();
    put(bar, AmountLabel::createPurse(Money::gold()))
        .anchor(0, 0.5f)
        .at(recharge.right() + 30, recharge.middle().y);
    put(bar, textButton(text(Text::Buy), std::move(buy))).at(Width - Margin - button.width, y);
}

Node* offerSummary(int itemId, Node* price, Size size)
{
    Node* summary = Placed(Node::create()).size(size.width, size.height);
    putBox(summary, {0, 0, size.width, size.height});
    const Rect slot =
        put(summary, RewardSlot::create(itemId, 0)).anchor(0, 0.5f).at(10, size.height / 2)->boundingBox();
    const float x = slot.right() + 50;
    // The name gets the room from x to 5 points before the right edge, so a long one stays inside
    // the box.
    const Node* name = put(summary, fitted(label(getItemNameById(itemId), 25, White), size.width - 5 - x))
                           .anchor(0, 1)
                           .at(x, slot.top() - 10);
    put(summary, price).anchor(0, 1).at(x, name->boundingBox().y - 10);
    return summary;
}

void addCardFrame(ListRow* row, Size card, const std::string& picture, const std::string& highlight)
{
    const Rect frame{0, 0, card.width, card.height};
    putBox(row, frame, picture);
    // The highlight lies over the plain box at the same place, and the row shows it while it is
    // chosen.
    row->showWhenChosen(putBox(row, frame, highlight));
}
