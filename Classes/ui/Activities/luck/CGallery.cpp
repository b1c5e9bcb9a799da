/*
 * Shows a treasure draw that lives off the player's gallery record. The window asks the server for
 * the preview and the state, and the replies arrive as notices whose handlers redraw what has
 * changed. Draws left, points and waiting items are read from the record, while the prompt, the
 * lucky draws and the exchange offers come straight from the packets. A draw or a take only sends
 * a request, and the view changes when the answer comes. Whatever depends on the waiting items
 * hangs under one node that is emptied and built anew.
 */
#include "ui/Activities/luck/CGallery.h"

#include "common/Notices.h"
#include "common/nodes/NodeGeometry.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/CimeliaBoxProto.pb.h"
#include "ui/Activities/luck/LotteryTexts.h"
#include "ui/Activities/luck/PutAroundIcon.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/notices/BriefTip.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/RefusalText.h"
#include "ui/widgets/texts/TextHelpers.h"

namespace
{
constexpr TextStyle ButtonStyle{18, Bright};
// The distance between the two draw buttons and also the greatest width of each, so that the first
// can't reach into the second.
constexpr float OpenerStep = 200;
constexpr int PreviewColumns = 3, DrawQuestion = 30, GlintEffect = 180;
constexpr Refusal NoGoldToDraw{MessageId::DrawTreasure, 1}, NoGoldToBuy{MessageId::ExchangeTreasure, 3};

// The two refusals for lack of gold are left out, because onRefused answers them with the deposit
// window and not with a tip. A refusal is the pair of request and reason: reason 2 means something
// else for a draw, a take and a purchase.
constexpr RefusalText Refusals[] = {
    {{MessageId::DrawTreasure, 2}, TreasureText::NoDrawsLeft},
    {{MessageId::DrawTreasure, 3}, TreasureText::BagFull},
    {{MessageId::DrawTreasure, 4}, TreasureText::TakeFirst},
    {{MessageId::TakeTreasures, 1}, TreasureText::NothingToTake},
    {{MessageId::TakeTreasures, 2}, TreasureText::BagFull},
    {{MessageId::TakeTreasures, 3}, TreasureText::NoSuchThing},
    {{MessageId::ExchangeTreasure, 1}, TreasureText::NoSuchThing},
    {{MessageId::ExchangeTreasure, 2}, TreasureText::TooFewPoints},
    {{MessageId::ExchangeTreasure, 4}, TreasureText::BagFull},
    {{MessageId::ExchangeTreasure, 5}, TreasureText::SoldOut},
};

// Gives a reference, so that the clearing in onTaken changes the player's own record and not a
// copy.
__Gallery& gallery()
{
    return player().gallery;
}

// Takes the awaited reply apart from the request, because a draw goes out as DrawTreasure but is
// waited for as Gallery. For the plain requests of askFor both are the same.
void await(MessageId::Id reply, MessageId::Id request)
{
    LoadingManager::Instance()->Enter(nullptr, reply, 20, request);
}

template <MessageId::Id Message>
void askFor()
{
    await(Message, Message);
    tell(Message);
}

RewardSlot* slotOf(int itemId)
{
    return RewardSlot::create(itemId, 0, TooltipCount::Never);
}

LabeTTFColorData lineOf(const proto::cimeliabox::LuckDesc& draw)
{
    LabeTTFColorData line = {{draw.nickname(), Green}, {text(TreasureText::HasDrawn), {201, 191, 144}}};
    // An item that the table doesn't know leaves the line with the name and the verb alone.
    if (const BaseProperty_Data* item = getBasePropData(draw.itemid()))
        line.push_back({item->name, getEItemQualityColor(getItemQualityById(draw.itemid())), true});
    return line;
}
}

void ShowCGalleryAuto()
{
    openInScene(CGallery::create(), SceneTag::FeaturePanel);
}

CGallery* CGallery::create()
{
    return created(new CGallery);
}

bool CGallery::init()
{
    if (!GameWindow::init({960, 640})) return false;
    putBox(this, {138, 45, 822, 550}, "Gallery/bg.png");
    addCloseButton({}, "Npc/CloseButton_Normal.png", "Npc/CloseButton_Select.png").anchor(0, 0).at(879, 504);
    putPicture(this, "Gallery/bg1.png").at(242, 190);
    addBox({590, 317, 288, 186}, "Gallery/tittle1.png");
    addBox({590, 100, 288, 211}, "Gallery/tittle2.png");
    const float stripWidth = pictureSize("boardcastMsgBG.png", {528, 39}).width / 2;
    put(this, stretched("boardcastMsgBG.png", {stripWidth, 0})).anchor(0, 0).at(213, 459);
    m_title = put(this, label("", 18, {254, 251, 0})).anchor(0, 0).at(249, 468);
    addExchangeButton();
    addLists();
    // Holds what showState removes and rebuilds, so that the frame, the lists and the title stay
    // untouched.
    m_state = put(this, Node::create());
    putPicture(this, "Gallery/girl.png").at(-88, 34).z(1);
    // Draws what the record holds already, so the window isn't bare until the reply comes.
    showState();

    tutorial().AddUI(this, GuideWindow::TreasureGallery);
    announceEnd();
    // The listeners are set before the requests below, so that neither reply can be missed.
    listen(GalleryNotice::Gallery, &CGallery::onInfo);
    listen(GalleryNotice::GalleryExchanges, &CGallery::onExchanges);
    listen(GalleryNotice::ExchangeTreasure, &CGallery::onBought);
    listen(GalleryNotice::DrawTreasure, &CGallery::onDrawn);
    listen(GalleryNotice::TakeTreasures, &CGallery::onTaken);
    listen(GalleryNotice::TreasurePreview, &CGallery::onPreview);
    listen(GalleryNotice::Refused, &CGallery::onRefused);
    askFor<MessageId::TreasurePreview>();
    askFor<MessageId::Gallery>();
    return true;
}

void CGallery::addBox(const Rect& box, const char* title)
{
    put(putBox(this, box, "Gallery/bg2.png"), Sprite::create(title))
        .anchor(0.5f, 0)
        .at(box.width / 2, box.height - 44);
}

void CGallery::addExchangeButton()
{
    // The click only asks for the offers. Their window is opened by onExchanges when they arrive.
    const Handler<UIGButton*> click{this, [] { askFor<MessageId::GalleryExchanges>(); }};
    Node* exchange = put(this, textButton("", click, {}, {114, 0})).at(478, 454);
    const Size size = exchange->getContentSize();
    Node* glint = putEffect(exchange, GlintEffect, size.middle());
    if (glint) glint->setScaleX(2 * size.width / buttonSize().width);   // narrowed like the button
    put(this, label(text(TreasureText::Exchange), ButtonStyle.fontSize, ButtonStyle.color))
        .at(getNodeMidPoint(exchange));   // over the glint
}

void CGallery::addLists()
{
    m_preview = RecordList<int>::create(
        {.view = {300, 134}, .row = {90, 90}, .columns = PreviewColumns, .bar = false},
        {this, [](ListRow* cell, int itemId) {
             putAroundIcon(cell, slotOf(itemId), {5, 0});
         }});
    // Six lines of 24 fill the height of 144.
    m_luckyDraws = RecordList<LabeTTFColorData>::create(
        {.view = {272, 144}, .row = {272, 24}, .bar = false},
        {this, [](ListRow* row, const LabeTTFColorData& line) {
             put(row, fittedColorLine(line, 16, 0, row->getContentSize().width)).anchor(0, 0);
         }});
    put(this, m_preview).at(601, 323);
    put(this, m_luckyDraws).at(600, 118);
}

// Rebuilds the state node from the record. The Take button needs waiting items and the draw
// buttons need none, so the two kinds never stand there together.
void CGallery::showState()
{
    m_state->removeAllChildren();
    showWaitingItems();
    showDraw(Once, 196);
    showDraw(Many, 196 + OpenerStep);
}

void CGallery::showWaitingItems()
{
    const std::vector<int>& items = gallery().itemIds;
    const int count = int(items.size());
    if (count == 0)
    {
        putPicture(m_state, "Copy/copyResultGoldBox.png").at(345, 279);
        return;
    }
    // An even number of items stands further left.
    const float firstX = 348 - 80 * (count / 2) - (count % 2 ? 0 : 40);
    // The icons stand 80 apart. One item is at 348, three are at 268, 348 and 428, and two are at
    // 228 and 308.
    for (int index = 0; index < count; ++index)
        putAroundIcon(m_state, slotOf(items[index]), {firstX + 80 * index, 283});
    put(m_state,
        textButton(text(TreasureText::Take), {this, [] { askFor<MessageId::TakeTreasures>(); }}, ButtonStyle))
        .at(290, 196);
}

void CGallery::showDraw(Draw draw, float x)
{
    const int uses = draw == Once ? gallery().single : gallery().more;
    LabeTTFColorData price = {{text(draw == Once ? TreasureText::OneDraw : TreasureText::ManyDraws), Bright}};
    // The cost of a single draw isn't shown here. The player meets it in offerDraw's question, if
    // it is above zero.
    if (draw == Many) price.push_back({formatText("(%d PQ)", gallery().moreCost), Red});
    const LabeTTFColorData left = {
        {text(TreasureText::BeforeUses), Bright},
        {formatText("%d ", uses), Red},
        {text(TreasureText::AfterUses), Bright}};
    put(m_state, CreatColorLabeTTF(price, "Arial", 18)).anchor(0.5f, 0).at(x + 90, 154);
    put(m_state, CreatColorLabeTTF(left, "Arial", 18)).anchor(0.5f, 0).at(x + 90, 126);
    // While items wait, the price and the draws left stay visible and only the button is missing.
    if (!gallery().itemIds.empty()) return;

    const int caption = draw == Once ? TreasureText::OpenOnce : TreasureText::OpenMany;
    const Size size{std::min(buttonSize().width, OpenerStep), 0};
    UIGButton* opener =
        textButton(text(caption), {this, [this, draw] { offerDraw(draw); }}, ButtonStyle, size);
    // With no draws left the button still stands there but takes no touch.
    if (put(m_state, opener).at(x, 196)) opener->setEnableTouch(uses > 0, true);
}

// What answers a draw is the new state.
void CGallery::offerDraw(Draw draw)
{
    // Items may have come into the record after this button was built. Then nothing is sent, and
    // the rebuilt view offers to take them instead.
    if (!gallery().itemIds.empty()) return showState();
    // Holds its own copy of draw, since the question box may call it after offerDraw has returned.
    const auto send = [draw] {
        await(MessageId::Gallery, MessageId::DrawTreasure);
        // The enum's values 1 and 2 go to the server, so they can't be renumbered freely.
        tell(MessageId::DrawTreasure, int(draw));
    };
    const int price = draw == Once ? gallery().singleCost : gallery().moreCost;
    // A draw that costs nothing is sent without a question.
    if (price <= 0) return send();
    ComExpenseTipsBox(DrawQuestion, formatText(TreasureText::DrawFor, price), White, {this, send});
}

// The label is made on the first call, so no points are seen before a reply has brought them.
// Later calls only change its text.
void CGallery::showPoints()
{
    if (!m_points) m_points = putLuckPoints(this, {470, 410});
    m_points->setText(std::to_string(gallery().luckScore));
}

// The state and the points come from the record, which must therefore be up to date when this
// notice goes out. The packet is read only for the lucky draws.
void CGallery::onInfo(const CReadNetData& packet)
{
    showState();
    showPoints();
    const auto message = packet.parse<proto::cimeliabox::CimeliaBox>();
    std::vector<LabeTTFColorData> lines;
    for (const auto& draw : message.luckdesc()) lines.push_back(lineOf(draw));
    // A message without lucky draws leaves the earlier lines in place instead of blanking the
    // list.
    if (!lines.empty()) m_luckyDraws->setRecords(std::move(lines));
}

// Only full rows are shown.
void CGallery::onPreview(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::cimeliabox::PreviewItem>();
    if (!message.prompt().empty()) m_title->setText(message.prompt());
    // The remainder is cut from the end: of 8 ids, 8 % 3 = 2 are dropped and 6 shown. Fewer than 3
    // ids give an empty list.
    m_preview->setRecords(
        {message.itemid().begin(), message.itemid().end() - message.itemid_size() % PreviewColumns});
}

void CGallery::onExchanges(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::cimeliabox::ExchangeItems>();
    std::vector<ExchangeBox> boxes;
    for (const auto& box : message.exchanges())
        boxes.push_back({box.boxid(), box.itemid(), box.remaintime(), box.integralcost(), box.moneycost()});
    // A new answer replaces the earlier window instead of lying on top of it. The reference in
    // m_exchange keeps that window alive even if the player has closed it, so the call is still
    // valid.
    if (m_exchange) m_exchange->removeFromParent();
    m_exchange = open(GalleryExchange::create(std::move(boxes)));
}

void CGallery::onBought(const CReadNetData& packet)
{
    int boxId = 0;
    packet.read(boxId);
    // The pointer is null until offers have been opened once. The packet gives just the box here,
    // and the points are read from the record.
    if (m_exchange) m_exchange->countPurchase(boxId);
    showPoints();
    showBriefTip(text(TreasureText::Bought), Green);
}

// Passes the packet on under the Gallery id, so that a draw's result takes the same way as a state
// that was asked for.
void CGallery::onDrawn(const CReadNetData& packet)
{
    World::getInstance()->translateMessage(MessageId::Gallery, packet);
}

void CGallery::onTaken()
{
    // Must come before showState, which reads the record to decide between the Take button and the
    // draw buttons.
    gallery().itemIds.clear();
    showState();
    showBriefTip(text(TreasureText::Taken), Green);
}

void CGallery::onRefused(const CReadNetData& packet)
{
    const int error = packet.getErrCode();
    if (const auto reason = findRefusal(Refusals, error)) showBriefTip(*reason);
    if (error == NoGoldToDraw || error == NoGoldToBuy) ShowDepositGold();
}
