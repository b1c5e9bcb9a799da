/*
 * Builds one column of the shop, common or precious, from the goods in the controller's model, and
 * hands purchases and re-rolls back to the controller. showGoods throws the old nodes away and
 * rebuilds the re-roll button and the rows. Buy buttons are kept in row order, so that
 * disableBought can pair them with the entries by index. Nothing here changes the goods: a buy
 * button goes dead only after the reply has marked its entry and disableBought has run again.
 */
#include "ui/SecretShop/SecretGoodsList.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "game/items/Money.h"
#include "ui/Mall/MallTexts.h"
#include "ui/Mall/OfferPieces.h"
#include "ui/SecretShop/SecretShopController.h"
#include "ui/SecretShop/SecretShopTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{

struct Look
{
    float x;
    // Entries beyond this number get no row, though the model keeps them.
    std::size_t mostEntries;
    Point rerollPlace;
    int rerollCaption, rerollQuestion, consumptionTag;
};

constexpr Look CommonLook{
    .x = 60,
    .mostEntries = 4,
    .rerollPlace = {100, 93},
    .rerollCaption = SecretShopText::NewCommon,
    .rerollQuestion = SecretShopText::RerollCommon,
    .consumptionTag = 28};

constexpr Look PreciousLook{
    .x = 490,
    .mostEntries = 2,
    .rerollPlace = {510, 280},
    .rerollCaption = SecretShopText::NewPrecious,
    .rerollQuestion = SecretShopText::RerollPrecious,
    .consumptionTag = 29};

// A picture of 289 by 46 makes a cell of about 419 by 92.
Size cellSize()
{
    const auto [width, height] = pictureSize("FrameUnselect.png", {289, 46});
    return {width * 1.45f, height * 2};
}

// Only whole ten thousands are cut short: he pays what he reads.
std::string silverPrice(int price)
{
    // 25'000 leaves a remainder and is written out, while 30'000 goes to convert10000. 10'000 goes
    // there too, but comes back in figures, as only larger amounts are shortened.
    return price % 10'000 ? std::to_string(price) : convert10000(price);
}

const Look& lookOf(SecretGoods::Kind kind)
{
    return kind == SecretGoods::Common ? CommonLook : PreciousLook;
}
}

SecretGoodsList*
SecretGoodsList::create(SecretShopController* shop, SecretGoods::Kind kind, Handler<Node*> chosen)
{
    return created(new SecretGoodsList, shop, kind, std::move(chosen));
}

// Only stores what it is given. The column stays empty until showGoods is called, which needs the
// goods in the model.
bool SecretGoodsList::init(SecretShopController* shop, SecretGoods::Kind kind, Handler<Node*> chosen)
{
    m_shop = shop;
    m_kind = kind;
    m_chosen = std::move(chosen);
    return true;
}

const SecretGoods& SecretGoodsList::getGoods() const
{
    // Fetched anew on each call, because a reply replaces the goods in the model.
    return m_shop->getModel().getGoods(m_kind);
}

void SecretGoodsList::showGoods()
{
    // m_buyButtons holds plain pointers to buttons inside these children, so both are emptied
    // together.
    removeAllChildren();
    m_buyButtons.clear();
    addRerollButton();

    const Look& look = lookOf(m_kind);
    const std::vector<SecretShopItemData>& entries = getGoods().entries;
    // Each row lies one cell height below the last: with cells 92 high the rows stand at 430, 338,
    // 246 and 154.
    for (std::size_t row = 0; row < std::min(entries.size(), look.mostEntries); ++row)
        addEntry(entries[row], {look.x, 430 - row * cellSize().height});
    // Goods may arrive with entries that are bought already, so the fresh buttons are set at once.
    disableBought();
}

void SecretGoodsList::addRerollButton()
{
    const Look& look = lookOf(m_kind);
    const int cost = getGoods().rerollCost;
    const Node* reroll = put(this, textButton(text(look.rerollCaption), {this, &SecretGoodsList::onReroll}))
                             .at(look.rerollPlace);
    Label* words = isCommon()
                       ? label(silverPrice(cost), 25, Cream)
                       : label(formatText(SecretShopText::PreciousCost, cost, cost), 25, {92, 24, 228});
    const Node* price = putAfter(this, reroll, {10, 8}, words);
    // The precious re-roll shows the icon of bound gold, while the precious entries show that of
    // gold. The icon is placed after the price, so a longer price pushes it to the right.
    const Money money = isCommon() ? Money::silver() : Money::boundGold();
    putAfter(this, price, {0, isCommon() ? -6.f : -4.f}, orRoom(Sprite::create(money.icon), {41, 41}));
}

void SecretGoodsList::addEntry(const SecretShopItemData& entry, Point place)
{
    const Size size = cellSize();
    UIGButton* cell = UIGButton::create(
        orRoom(stretched("FrameUnselect.png", size), size), stretched("FrameUnselect.png", size));
    Node* highlight = putBox(cell, {0, 0, size.width, size.height}, "FrameSelect.png").visible(false);
    // Reacts to the press itself. The highlight is a child of this cell, so it is there whenever
    // the handler can run.
    put(this, cell).at(place).priority(1)->setEventHandler(ButtonDown, this, [=, this] {
        m_chosen(highlight);
    });

    put(cell, DoubleTapGuard::createForOpening());

    const Node* slot =
        put(cell, RewardSlot::create(entry.itemId, entry.num)).anchor(0, 0.5f).at(8, size.height / 2);
    const Rect box = slot->boundingBox();
    Label* name = label(getItemNameById(entry.itemId), 25, SecretShopModel::getItemColor(entry.itemId));
    // The name starts 4 right of the slot and may reach to 5 before the cell's edge. In a cell 419
    // wide with the slot ending at 80, that leaves 330.
    put(cell, fitted(name, size.width - 9 - box.right())).anchor(0, 1).at(box.right() + 4, box.top() - 8);

    const Money money = isCommon() ? Money::silver() : Money::gold();
    const Node* icon =
        putAfter(cell, slot, {3, isCommon() ? -2.f : 4.f}, orRoom(Sprite::create(money.icon), {41, 41}));
    const std::string price = isCommon() ? silverPrice(entry.money) : std::to_string(entry.money);
    // The handler copies the entry: the reference points into the model's vector, which a re-roll
    // replaces.
    UIGButton* buy =
        textButton(text(Text::Buy), {this, [this, entry] { onBuy(entry); }}, {}, buttonSize(0.7f, 0.7f));
    const float buyX = size.width - buy->getContentSize().width - 5;
    m_buyButtons.push_back(put(cell, buy).at(buyX, (size.height - 47) / 2 - 20));
    // The price is fitted between the icon and the buy button. It starts 3 after the icon, so the
    // 8 taken off keep 5 free before the button.
    const float room = buyX - 8 - getNodeRect(icon).right();
    putAfter(cell, icon, {3, isCommon() ? 6.f : 3.f}, FittedLine::create(room, {label(price, 25, Cream)}));
}

void SecretGoodsList::disableBought()
{
    // Runs over the buttons, since there can be more entries than rows. The buttons must belong to
    // the present entries: after goods are replaced, showGoods has to come first.
    for (std::size_t row = 0; row < m_buyButtons.size(); ++row)
        m_buyButtons[row]->setEnableTouch(!getGoods().entries[row].isBought, true);
}

// A question ends with the buttons: it means nothing once other goods have come.
void SecretGoodsList::onReroll(UIGButton* button)
{
    const Look& look = lookOf(m_kind);
    const std::string& title = text(SecretShopText::Title);
    const int cost = getGoods().rerollCost;
    // The warning comes first, and only if an unbought entry of gold quality would be lost. The
    // question about the cost always follows, and the request goes out after both.
    CheckChain(button)
        .confirmIf(getGoods().hasTopQualityLeft(), text(SecretShopText::TopQualityWarning), {title})
        .confirm(formatText(look.rerollQuestion, cost, cost), {title, look.consumptionTag})
        .then([this] { m_shop->reroll(m_kind); });
}

void SecretGoodsList::onBuy(const SecretShopItemData& entry)
{
    const std::string question = formatText(MallText::BuyForGold, entry.money, getItemNameById(entry.itemId));
    // Only precious goods ask first. The list has a front button, since one of its buttons was
    // just pressed, and all of them are removed together, so the question ends with the first as
    // it would with the pressed one.
    CheckChain(m_buyButtons.front())
        .confirmIf(!isCommon(), question, {text(SecretShopText::Title)})
        .then([this, shopId = entry.shopId] { m_shop->buy(m_kind, shopId); });
}
