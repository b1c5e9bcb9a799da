#include "ui/SecretShop/SecretShopView.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "game/items/Money.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/SecretShop/SecretGoodsList.h"
#include "ui/SecretShop/SecretShopController.h"
#include "ui/SecretShop/SecretShopTexts.h"
#include "ui/widgets/lists/UIGPageView.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/Countdown.h"
#include "ui/widgets/texts/ColorLabel.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Color3 Cream{255, 239, 165};
constexpr Rect LuckyBox{492, 90, 412, 180};
constexpr int LinesOfAPage = 5, MostLuckyBuyers = 15;

std::string formatRefreshTime(int seconds)
{
    constexpr int Day = 24 * 60 * 60;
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
    if (!ScreenFrame::init(text(SecretShopText::Title), {32, {245, 175, 24}}, {0, 13})) return false;
    Placed(getTitle()).anchor(0.5f, 0.5f).at(480, 590);
    announceEnd();
    return true;
}

void SecretShopView::close()
{
    m_shop->removeFromParent();
}

void SecretShopView::onInitView()
{
    m_gold = label(std::to_string(Money::gold().owned()), 25, Cream);
    m_silver = label(convert10000(int(Money::silver().owned())), 25, Cream);
    put(this, Line::create({Sprite::create(Money::gold().icon), m_gold}, 5)).at(60, 38);
    put(this, Line::create({Sprite::create(Money::silver().icon), m_silver}, 5)).at(210, 38);
    m_countdown = Countdown::on(
        captionedValue(this, {480, 38}, text(SecretShopText::Countdown), "", 23, Cream, Cream),
        formatRefreshTime);

    const Handler<Node*> chosen{this, &SecretShopView::highlight};
    put(this, m_common = SecretGoodsList::create(m_shop, SecretGoods::Common, chosen));
    put(this, m_precious = SecretGoodsList::create(m_shop, SecretGoods::Precious, chosen));

    putBox(this, LuckyBox);
    put(this, label(text(SecretShopText::LuckyBuyers), 20, Cream))
        .anchor(0.5f, 1)
        .at(LuckyBox.x + LuckyBox.width / 2, LuckyBox.top() - 7);
    initLuckyList();
}

void SecretShopView::initLuckyList()
{
    Sprite* dot = Sprite::create("2.png");
    const float dotsHeight = dot ? dot->getContentSize().height : 0;
    UIGPageView* pages = put(this, UIGPageView::create({LuckyBox.width, LuckyBox.height}))
                             .at(LuckyBox.x, LuckyBox.y - dotsHeight);
    pages->setIndexIcon(Sprite::create("1.png"), dot);

    const std::vector<SecretShopLucky>& buyers = m_shop->getModel().luckyList;
    for (int index = 0; index < std::min(int(buyers.size()), MostLuckyBuyers); ++index)
    {
        const int line = index % LinesOfAPage;
        if (line == 0) pages->addPage(Node::create());
        Line* words = put(pages->getPage(index / LinesOfAPage), createLuckyLine(buyers[index]));
        Placed(words).at(8, LuckyBox.height - 58 - line * 29);
        words->setScale(std::min(1.f, (LuckyBox.width - 16) / words->getContentSize().width));
    }
}

Line* SecretShopView::createLuckyLine(const SecretShopLucky& buyer)
{
    UIGButton* name = UIGButton::create(CreatLabelWithUnderLineExtern(buyer.nickname, 22, 2, White, White));
    Placed(name).click(this, [nickname = buyer.nickname] { PlayerActions::viewEquipment(nickname); });
    Label* item = label(getItemNameById(buyer.itemId), 22, SecretShopModel::getItemColor(buyer.itemId));
    return Line::create({name, label(text(SecretShopText::HasBought), 22, Cream), item});
}

void SecretShopView::highlight(Node* frame)
{
    Placed(m_highlight.get()).visible(false);
    m_highlight = frame;
    frame->setVisible(true);
}

void SecretShopView::showShop()
{
    if (!m_countdown) onInitView();
    m_common->showGoods();
    m_precious->showGoods();
    m_countdown->start(
        std::max(m_shop->getModel().countDownTime, 1), {m_shop, &SecretShopController::refreshSecretShop});
}

void SecretShopView::showReroll(SecretGoods::Kind kind, int gold, int silver)
{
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
    m_common->disableBought();
    m_precious->disableBought();
}
