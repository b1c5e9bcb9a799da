/*
 * Draws the shop's window and follows the controller's replies. It is built in two stages: init
 * makes the frame, and the first showShop calls onInitView for the rest, since the lucky list is
 * built from a filled model. m_countdown doubles as the sign that the second stage is done, and
 * showReroll and buyItemSuccess do nothing without it. When the countdown ends, the controller
 * asks for new goods, and their reply leads back to showShop.
 */
#include "ui/SecretShop/SecretShopView.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "game/items/Money.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/Mall/OfferPieces.h"
#include "ui/SecretShop/SecretGoodsList.h"
#include "ui/SecretShop/SecretShopController.h"
#include "ui/SecretShop/SecretShopTexts.h"
#include "ui/widgets/lists/UIGPageView.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/numbers/Countdown.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr Rect LuckyBox{492, 90, 412, 180};
constexpr int LinesOfAPage = 5, MostLuckyBuyers = 15;

// Places the dots by their number, from the left edge of the box.
void spreadDots(Node* dots)
{
    // Indexed by the number of dots, so there may be three at most: 15 buyers at 5 a page. More
    // pages need more values here. Three dots start at 100 - 8 = 92 and stand 90 apart; the 8
    // makes up for the shift of the pages inside the box.
    constexpr float Starts[] = {0, 190, 160, 100}, Gaps[] = {0, 0, 60, 90};
    const int count = dots->getChildrenCount();
    dots->setPositionX(Starts[count] - 8);
    dots->setPositionY(dots->getPositionY() - 5);
    float x = 0;
    for (Node* dot : dots->getChildren())
    {
        dot->setPositionX(x);
        x += dot->getContentSize().width + Gaps[count];
    }
}

std::string formatRefreshTime(int seconds)
{
    constexpr int Day = 24 * 60 * 60;
    // Whole days are dropped: 90'000 seconds show as one hour.
    return seconds < 1 ? "" : hoursText(seconds % Day);
}
}

SecretShopView* SecretShopView::create(SecretShopController* shop)
{
    return created(new SecretShopView, shop);
}

bool SecretShopView::init(SecretShopController* shop)
{
    m_shop = shop;
    if (!ScreenFrame::init(text(SecretShopText::Title), {32, Apricot}, {0, 13})) return false;
    Placed(getTitle()).anchor(0.5f, 0.5f).at(getContentSize().width / 2, getContentSize().height - 50);
    announceEnd();
    return true;
}

void SecretShopView::close()
{
    // The controller is the parent, so the window goes with it, and so do the model and the
    // requests' handlers.
    m_shop->removeFromParent();
}

void SecretShopView::onInitView()
{
    AmountLabel* gold = AmountLabel::createPurse(Money::gold(), {25, Cream, 5});
    m_gold = gold->getLabel();
    m_silver = label(convert10000(int(Money::silver().owned())), 25, Cream);
    Line* silver = Line::create({Sprite::create(Money::silver().icon), m_silver}, 5);
    put(this, Line::create({gold, silver}, 30)).at(60, 38);

    m_timeLeft = label("", 23, Cream);
    put(this, Line::create({label(text(SecretShopText::Countdown), 23, Cream), m_timeLeft}, 5)).at(480, 42);
    m_countdown = Countdown::on(m_timeLeft, formatRefreshTime);

    // One handler serves both lists, so that touching an entry in one puts out the highlight in
    // the other.
    const Handler<Node*> chosen{this, &SecretShopView::highlight};
    put(this, m_common = SecretGoodsList::create(m_shop, SecretGoods::Common, chosen));
    put(this, m_precious = SecretGoodsList::create(m_shop, SecretGoods::Precious, chosen));

    putBox(this, LuckyBox);
    put(this, label(text(SecretShopText::LuckyBuyers), 20, Cream))
        .anchor(0.5f, 1)
        .at(LuckyBox.middle().x, LuckyBox.top() - 7);
    initLuckyList();
}

void SecretShopView::initLuckyList()
{
    UIGPageView* pages = put(this, UIGPageView::create({LuckyBox.width - 12, LuckyBox.height}));
    pages->setIndexIcon(Sprite::create("1.png"), Sprite::create("2.png"));
    pages->setTurning(20, 0.3f);

    const std::vector<SecretShopLucky>& buyers = m_shop->getModel().luckyList;
    for (int index = 0; index < std::min(int(buyers.size()), MostLuckyBuyers); ++index)
    {
        if (index % LinesOfAPage == 0) pages->addPage(Node::create());
        addLuckyLine(pages->getPage(index / LinesOfAPage), index % LinesOfAPage, buyers[index]);
    }
    Node* dots = pages->getIcons();
    pages->setPosition(LuckyBox.x + 8, LuckyBox.y - dots->getContentSize().height);
    // Comes after the last page, because the gaps depend on how many dots there are.
    spreadDots(dots);
}

void SecretShopView::addLuckyLine(Node* page, int line, const SecretShopLucky& buyer)
{
    UIGButton* name = UIGButton::create(fitted(label(buyer.nickname, 22, White), LuckyBox.width / 2));
    // A strip 2 high just below the name underlines it, as wide as the name turned out after
    // fitting.
    put(name, ColorLayer::create(White, name->getContentSize().width, 2)).at(0, -2);
    // Lines run down from 125 to 9 in the box of 180. The nickname is copied, since buyer refers
    // to an element of the model's vector, which can move when the vector grows.
    put(page, name).at(0, LuckyBox.height - 55 - line * 29.0f).click(this, [nickname = buyer.nickname] {
        PlayerActions::viewEquipment(nickname);
    });
    const Node* words = putAfter(page, name, {2, 0}, label(text(SecretShopText::HasBought), 22, Cream));
    Label* item = label(getItemNameById(buyer.itemId), 22, SecretShopModel::getItemColor(buyer.itemId));
    // The item's name gets what the buyer's name, held to half the box, and the words leave of the
    // page's 400.
    const float room = LuckyBox.width - 12 - words->boundingBox().right();
    putAfter(page, words, {-2, 0}, FittedLine::create(room, {item}));
}

void SecretShopView::highlight(Node* frame)
{
    // The old frame is hidden before the new one is shown, so touching the same entry twice leaves
    // it lit. The pointer is weak because showGoods removes the cells together with their
    // highlights.
    Placed(m_highlight.get()).visible(false);
    m_highlight = frame;
    frame->setVisible(true);
}

void SecretShopView::showShop()
{
    if (!m_countdown) onInitView();
    m_common->showGoods();
    m_precious->showGoods();
    const int seconds = m_shop->getModel().countDownTime;
    // A time of 0 still runs for one second, so that the request for new goods goes out from the
    // countdown. The label is emptied after the start and not before, to clear what the start may
    // have written.
    m_countdown->start(std::max(seconds, 1), {m_shop, &SecretShopController::refreshSecretShop});
    if (seconds < 1) m_timeLeft->setText("");
}

void SecretShopView::showReroll(SecretGoods::Kind kind, int gold, int silver)
{
    // Before the first goods there are no lists or labels to change.
    if (!m_countdown) return;
    (kind == SecretGoods::Common ? m_common : m_precious)->showGoods();
    if (gold >= 0) m_gold->setText(std::to_string(gold));
    if (silver >= 0) m_silver->setText(convert10000(silver));
}

void SecretShopView::buyItemSuccess(int gold, int silver)
{
    if (!m_countdown) return;
    if (gold >= 0) m_gold->setText(std::to_string(gold));
    if (silver >= 0) m_silver->setText(std::to_string(silver));
    ShowTexttip(text(SecretShopText::Bought), Green);
    // The view isn't told which kind was bought, so both lists read their marks again.
    m_common->disableBought();
    m_precious->disableBought();
}
