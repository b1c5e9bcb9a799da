/*
 * Lists boxes that can be bought with luck points and gold, and keeps the list and the points in
 * step with what has been bought. A row's button asks for confirmation, and only the player's yes
 * sends the request. Nothing is deducted at that moment; countPurchase does it when called from
 * outside with the id of the box. The points live in the player's record, and the label is
 * rewritten from there.
 */
#include "ui/Activities/luck/GalleryExchange.h"

#include "common/Notices.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/Activities/luck/LotteryTexts.h"
#include "ui/Activities/luck/PutAroundIcon.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/ColorLabel.h"
#include "ui/widgets/texts/Line.h"

namespace
{
// A consumption tag, which the world boss's inspiration has, too: the server keeps one choice for both.
constexpr int PurchaseQuestion = 9;

// This is a reference into the player's record, so that countPurchase can assign to it.
int& luckPoints()
{
    return player().gallery.luckScore;
}

void buy(int boxId)
{
    askWithin(20, MessageId::ExchangeTreasure, boxId);
}
}

Label* putLuckPoints(Node* parent, Point place)
{
    Label* points = outlined(std::to_string(luckPoints()), 18, Orchid);
    put(parent, Line::create({outlined(text(TreasureText::Points), 18, Pale), points})).at(place);
    return points;
}

GalleryExchange* GalleryExchange::create(std::vector<ExchangeBox> boxes)
{
    return created(new GalleryExchange, std::move(boxes));
}

bool GalleryExchange::init(std::vector<ExchangeBox> boxes)
{
    if (!ScreenFrame::init(text(TreasureText::ExchangeTitle), {30, Saffron}, PanelCorner)) return false;
    Placed(getTitle()).anchor(0, 0).at(56, 570);
    // The points stand at 357, or 20 past a longer title: one that ends at 350 moves them to 370.
    m_points = putLuckPoints(this, {std::max(357.0f, getTitle()->boundingBox().right() + 20), 570});
    m_list = RecordList<ExchangeBox>::create({{858, 482}, {858, 147}}, {this, &GalleryExchange::fillRow});
    put(this, m_list).at(43, 43);
    m_list->setRecords(std::move(boxes));
    return true;
}

void GalleryExchange::fillRow(ListRow* row, const ExchangeBox& box)
{
    const std::string left =
        box.remaining < 0 ? text(TreasureText::Unlimited) : std::to_string(box.remaining);
    Label* name = getBasePropData(box.itemId) ? itemNameLabel(box.itemId)
                                              : label(formatText("NotFoundID%d", box.itemId), 18, Black);
    putBox(row, {0, 0, 858, 143}, "Mall/homeitemBoxDown.png");
    putAroundIcon(row, RewardSlot::create(box.itemId, 0, TooltipCount::Never), {22, 20});
    const LabeTTFColorData exchanges = {{text(TreasureText::ExchangesLeft), Parchment}, {left, Green}};
    put(row, CreatColorLabeTTF(exchanges, "Arial", 18, 1)).at(22, 115);
    put(row, name).anchor(0, 0).at(124, 71);
    const LabeTTFColorData prices = {
        {text(TreasureText::Points), Pale},
        {formatText("%-20d", box.points), Orchid},
        {text(TreasureText::Gold), Pale},
        {std::to_string(box.gold), Orchid}};
    put(row, CreatColorLabeTTF(prices, "Arial", 18, 1)).at(124, 27);

    // The click keeps a copy of the box, since countPurchase may replace the list's records before
    // it comes.
    UIGButton* purchase =
        textButton(text(TreasureText::Buy), {this, [this, box] { offer(box); }}, {18, Bright});
    // Only 0 disables the button; a negative count means no limit.
    if (put(row, purchase).at(651, 29)) purchase->setEnableTouch(box.remaining != 0, true);
}

void GalleryExchange::offer(const ExchangeBox& box)
{
    // The handler is the parent's: a new list may have taken this one's place by then.
    ShowMsgBox(
        formatText(TreasureText::BuyFor, box.gold), text(Text::Notice), MsgBox::OkCancel,
        {.ok = {getParent(), [id = box.id] { buy(id); }}, .consumptionTag = PurchaseQuestion});
}

// The records are changed in a copy and set again as a whole. A limited box goes from 3 to 2,
// while one without a limit stays negative. An id that is not listed changes neither boxes nor
// points.
void GalleryExchange::countPurchase(int boxId)
{
    std::vector<ExchangeBox> boxes = m_list->getRecords();
    if (const auto bought = std::ranges::find(boxes, boxId, &ExchangeBox::id); bought != boxes.end())
    {
        if (bought->remaining > 0) --bought->remaining;
        luckPoints() = int(int64_t(luckPoints()) - bought->points);
    }
    m_list->setRecords(std::move(boxes));
    m_points->setText(std::to_string(luckPoints()));
}
