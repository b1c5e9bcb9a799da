#include "ui/Recharge/SaleGiftBag.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/files/WindowTable.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "ui/Mall/Mall.h"
#include "ui/Mall/MallBuy.h"
#include "ui/Mall/MallTexts.h"
#include "ui/Mall/OfferPieces.h"
#include "ui/Recharge/RechargeTexts.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr Color3 Heading{245, 175, 24}, Cream{255, 239, 165};
constexpr Rect Panel{385, 395, 535, 130};

Mall& mall()
{
    return *World::getInstance()->getMall();
}

Sprite* iconOf(const giftBagData& bag)
{
    Sprite* icon = getItemSprite(bag.id);
    if (icon) icon->setScale(65 / icon->getContentSize().width);
    return icon;
}

Label* statusOf(const giftBagData& bag)
{
    if (bag.total == 0) return label(text(RechargeText::SoldOut), 20, Red);
    if (bag.times == 0) return label(text(RechargeText::NoneLeftToday), 20, Red);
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
    if (!ScreenFrame::init(text(RechargeText::BagsTitle), {32, Heading}, {0, 13})) return false;
    Placed(getTitle()).anchor(0.5f, 0.5f).at(480, 590);
    initView();
    m_list = RecordList<giftBagData>::create(
        {{300, 480}, {300, 85}}, {this, &SaleGiftBag::createTableViewCell}, &giftBagData::id);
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
    m_bags = readGiftBags(table.getRoot(), World::getInstance()->getPlayerData().occupation);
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
    const int row = m_list->getChosenId() ? m_list->indexOf(*m_list->getChosenId()) : 0;
    std::vector<giftBagData> shown = m_bags;
    std::ranges::stable_partition(shown, &giftBagData::isBuyable);
    m_list->setRecords(shown);
    m_list->choose(shown[row].id);
    refreshItemData(shown[row]);
}

void SaleGiftBag::initView()
{
    putBox(this, Panel, "saleGiftBag/bg1.png");
    for (auto [captionId, y] : {std::pair{MallText::FullPrice, 84}, {MallText::Price, 44}})
    {
        put(this, label(text(captionId), 20, Cream)).anchor(1, 0.5f).at(Panel.x + 300, Panel.y + y);
        put(this, Sprite::create("zijin_icon_small.png")).at(Panel.x + 320, Panel.y + y);
    }

    float top = Panel.y;
    for (const char* picture :
         {"saleGiftBag/previewStr.png", "saleGiftBag/itemBG.jpg", "saleGiftBag/turnPageBG.jpg"})
        if (const Node* part = put(this, Sprite::create(picture)).anchor(0, 1).at(Panel.x + 5, top - 1))
            top = part->boundingBox().y;

    put(this, textButton(text(Text::Buy), {this, &SaleGiftBag::buyGift}))
        .anchor(0.5f, 0)
        .at(Panel.x + Panel.width / 2, 35);
    put(this, m_details = Node::create());
}

void SaleGiftBag::createTableViewCell(ListRow* row, const giftBagData& bag)
{
    row->addFrame("FrameUnselect.png", "skillLearn.png");
    put(row, gen9Sprite("minipackSlot.jpg", {80, 80})).at(45, 43);
    put(row, iconOf(bag)).at(45, 43);
    put(row, label(bag.name, 20, Heading)).at(185, 60);
    put(row, statusOf(bag)).at(185, 30);
}

void SaleGiftBag::refreshItemData(const giftBagData& bag)
{
    m_details->removeAllChildren();
    const float nameX = Panel.x + Panel.width / 4, priceX = Panel.x + Panel.width / 2 + 90;
    put(m_details, label(bag.name, 20, Cream)).at(nameX, Panel.top() - 30);
    put(m_details, iconOf(bag)).at(nameX, Panel.top() - 78);
    put(m_details, label(std::to_string(bag.yuanJia), 20, White)).at(priceX, Panel.y + 84);
    put(m_details, label(std::to_string(bag.xianJia), 20, {255, 0, 250})).at(priceX, Panel.y + 44);
    put(m_details, paragraph(bag.explain, Panel.width - 32, 20, Cream)).anchor(0, 0.5f).at(Panel.x + 16, 123);
    put(m_details, RewardGrid::create(bag.contents, {.columns = 5, .gap = {20, 10}}))
        .anchor(0, 1)
        .at(Panel.x + 18, Panel.y - 44);
}

void SaleGiftBag::buyGift()
{
    const giftBagData* bag = m_list->getChosen();
    if (!bag) return;
    CheckChain(this)
        .confirm(
            formatText(MallText::BuyForGold, bag->xianJia, bag->name), {text(MallText::PurchaseQuestion)})
        .then([this, id = bag->id] { confirmBuyCallBack(id); });
}

void SaleGiftBag::confirmBuyCallBack(int bagId)
{
    if (const MallData* offer = mall().getMallDataByItemId(bagId)) requestMallPurchase({offer->mallId}, 1);
}

void SaleGiftBag::buyItemResult(const CReadNetData& packet)
{
    int mallId = 0, times = 0, total = 0;
    packet.read(mallId, times, total);
    if (const auto bag = std::ranges::find(m_bags, mall().getItemId(mallId), &giftBagData::id);
        bag != m_bags.end())
    {
        bag->times = times;
        bag->total = total;
    }
    sort();
    ShowTexttip(text(MallText::Bought), Green);
}
