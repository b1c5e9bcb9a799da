/*
 * Shows the discounted bags as a list on the left and the chosen one's details on the right, and
 * buys through the mall. LoadXml joins the bags of the file with the mall's counts into m_bags,
 * and sort makes from it the order that the list shows. A purchase runs from buyGift over a
 * question to a mall request; its answer comes back as a notice to buyItemResult, which updates
 * the counts and sorts again.
 */
#include "ui/Recharge/SaleGiftBag.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/files/WindowTable.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "ui/Mall/Mall.h"
#include "ui/Mall/MallBuy.h"
#include "ui/Mall/MallTexts.h"
#include "ui/Mall/OfferPieces.h"
#include "ui/Recharge/RechargeTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/texttip.h"

namespace
{

// The panel stands to the right of a picture that isn't shown.
Rect panelRect()
{
    const Size girl = pictureSize("saleGiftBag/girl.png", {328, 585}),
               panel = pictureSize("saleGiftBag/bg1.png", {540, 130});
    // With pictures of 328 by 585 and 540 by 130 the panel's corner is at 374, 395. initView and
    // refreshItemData both build on it, so captions and prices stay in line.
    return {43 + girl.width + 3, 55 + girl.height - 115 - panel.height, panel.width, panel.height};
}

Mall& mall()
{
    return *World::getInstance()->getMall();
}

Sprite* iconOf(const giftBagData& bag)
{
    constexpr float Side = 65;   // whatever the picture's own sides
    Sprite* icon = getItemSprite(bag.id);
    if (!icon) return nullptr;
    const auto [width, height] = icon->getContentSize();
    // Each side has its own scale, so a picture of 130 by 65 is squeezed to 65 by 65.
    icon->setScaleX(Side / width);
    icon->setScaleY(Side / height);
    return icon;
}

Sprite* stretchedWhole(const std::string& file, Size size)
{
    const auto [width, height] = pictureSize(file);
    const Rect whole{0, 0, width, height};
    return gen9Sprite(file, whole, whole, size);
}

Label* statusOf(const giftBagData& bag)
{
    // Asked first, since a bag that is sold out altogether may have a daily count of zero too.
    if (bag.total == 0) return label(text(RechargeText::SoldOut), 20, Red);
    if (bag.times == 0) return label(text(RechargeText::NoneLeftToday), 20, Red);
    // Of 5 a day with 3 left, 2 are bought.
    return label(
        formatText(RechargeText::BoughtToday, int64_t(bag.dayNum) - bag.times, bag.dayNum), 20, Cream);
}
}

SaleGiftBag* SaleGiftBag::create()
{
    return created(new SaleGiftBag);
}

bool SaleGiftBag::init()
{
    if (!ScreenFrame::init(text(RechargeText::BagsTitle), {32, Apricot}, {0, 13})) return false;
    Placed(getTitle()).anchor(0.5f, 0.5f).at(getContentSize().width / 2, getContentSize().height - 50);
    // initView makes m_details, and sort fills it and the list, so both must exist by then and
    // LoadXml must have run.
    initView();
    m_list = RecordList<giftBagData>::create(
        {.view = {300, 480}, .row = {300, 85}, .barShift = 10}, {this, &SaleGiftBag::createTableViewCell},
        &giftBagData::id);
    put(this, m_list).at(50, 45).click(this, &SaleGiftBag::refreshItemData);

    LoadXml();
    sort();
    m_list->scrollToTop();

    tutorial().AddUI(this, GuideWindow::SaleGifts);
    listen(UiNotice::BuyMallItem, &SaleGiftBag::buyItemResult);
    return true;
}

void SaleGiftBag::LoadXml()
{
    const WindowTable table(
        "config/CheapBag.xml", "cheapBags", formatText(RechargeText::FileMissing, "CheapBag.xml"));
    m_bags = readGiftBags(table.getRoot(), player().occupation);
    for (giftBagData& bag : m_bags)
    {
        bag.times = mall().getMallDataNum(bag.id);
        bag.total = mall().getMallDataAllNum(bag.id);
    }
}

// The choice stays in its row, where another bag moves up when one is sold out.
void SaleGiftBag::sort()
{
    if (m_bags.empty()) return;
    // The row is taken before setRecords changes the order; without a choice it is the first.
    const int row = m_list->getChosenId() ? m_list->indexOf(*m_list->getChosenId()) : 0;
    std::vector<giftBagData> shown = m_bags;
    // With A, B, C, D and B in row 1 just sold out, this gives A, C, D, B, and the choice falls on
    // C. Only the copy is reordered, so m_bags keeps the order of the file for the next sort.
    std::ranges::stable_partition(shown, &giftBagData::isBuyable);
    m_list->setRecords(shown);
    m_list->choose(shown[row].id);
    refreshItemData(shown[row]);
}

void SaleGiftBag::initView()
{
    const Rect panel = panelRect();
    putPicture(this, "saleGiftBag/bg1.png").at(panel.x, panel.y);
    Label *full = label(text(MallText::FullPrice), 20, Cream),
          *price = label(text(MallText::Price), 20, Cream);
    const float captionsEnd = panel.x + (panel.width - full->getContentSize().width) / 2 + 80;
    for (auto [words, y] : {std::pair{full, panel.y + 74}, {price, panel.y + 34}})
        put(this, words).anchor(1, 0).at(captionsEnd, y);

    // Each picture hangs one below the foot of the last: with the panel at 395 the first top is
    // 404, and a height of 30 puts the next at 373.
    float top = panel.y + 9;
    const std::pair<const char*, Size> parts[] = {
        {"saleGiftBag/previewStr.png", {150, 30}},
        {"saleGiftBag/itemBG.jpg", {530, 225}},
        {"saleGiftBag/turnPageBG.jpg", {530, 66}}};
    for (const auto& [picture, size] : parts)
        top = putPicture(this, picture, size).anchor(0, 1).at(panel.x + 5, top)->boundingBox().y - 1;

    put(this, textButton(text(Text::Buy), {this, &SaleGiftBag::buyGift}))
        .at(panel.x + (panel.width - 198) / 2, 35);
    put(this, m_details = Node::create());
}

void SaleGiftBag::createTableViewCell(ListRow* row, const giftBagData& bag)
{
    const Size size = row->getContentSize();
    put(row, stretchedWhole("FrameUnselect.png", size)).center();
    put(row, stretchedWhole("minipackSlot.jpg", {80, 80})).at(45, 43);
    put(row, iconOf(bag)).at(45, 43);
    put(row, label(bag.name, 20, Apricot)).at(185, 60);
    put(row, statusOf(bag)).at(185, 30);
    row->showWhenChosen(put(row, stretchedWhole("skillLearn.png", size)).center());
}

void SaleGiftBag::refreshItemData(const giftBagData& bag)
{
    m_details->removeAllChildren();
    const Rect panel = panelRect();
    const float nameX = panel.x + panel.width / 4, priceX = panel.middle().x + 90;
    Label* name = label(bag.name, 20, Cream);
    const float nameHeight = name->getContentSize().height;
    const Node* shown = put(m_details, name).at(nameX, panel.top() - nameHeight - 20);
    put(m_details, iconOf(bag)).at(nameX, shown->getPositionY() - 32.5f - nameHeight / 2);
    const auto addPrice = [=, this](int amount, Color3 color, float y) {
        const Node* price = put(m_details, label(std::to_string(amount), 20, color)).at(priceX, y + 10);
        // The icon follows the end of the number, however many digits it has.
        const float iconX = price->boundingBox().right() + 3;
        putPicture(m_details, "zijin_icon_small.png").at(iconX, y);
    };
    addPrice(bag.yuanJia, White, panel.y + 74);
    addPrice(bag.xianJia, {255, 0, 250}, panel.y + 34);
    // The text stands above the buy button: a button 60 high lifts it to 96, while a low one
    // leaves it at 83.
    put(m_details, paragraph(bag.explain, panel.width - 20, 20, Cream))
        .anchor(0, 0)
        .at(panel.x + 10, std::max(83.0f, 36 + buttonSize().height));
    put(m_details, RewardGrid::create(bag.contents, {.columns = 5, .gap = {20, 10}}))
        .anchor(0, 1)
        .at(panel.x + 25, panel.y - 113 + itemSlotSize().height);
}

void SaleGiftBag::buyGift()
{
    const giftBagData* bag = m_list->getChosen();
    if (!bag) return;
    // The id is copied because the list's records may be replaced while the question is open.
    CheckChain(this)
        .confirm(
            formatText(MallText::BuyForGold, bag->xianJia, bag->name), {text(MallText::PurchaseQuestion)})
        .then([this, id = bag->id] { confirmBuyCallBack(id); });
}

void SaleGiftBag::confirmBuyCallBack(int bagId)
{
    // The request needs the mall's own id for the offer; without an offer for the bag nothing is
    // sent.
    if (const MallData* offer = mall().getMallDataByItemId(bagId)) requestMallPurchase({offer->mallId}, 1);
}

void SaleGiftBag::buyItemResult(const CReadNetData& packet)
{
    int mallId = 0, times = 0, total = 0;
    packet.read(mallId, times, total);
    // The answer names the offer, while m_bags goes by item. An offer that is no bag changes no
    // counts.
    if (const auto bag = std::ranges::find(m_bags, mall().getItemId(mallId), &giftBagData::id);
        bag != m_bags.end())
    {
        bag->times = times;
        bag->total = total;
    }
    sort();
    ShowTexttip(text(MallText::Bought), Green);
}
