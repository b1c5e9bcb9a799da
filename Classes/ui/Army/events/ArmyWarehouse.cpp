/*
 * Shows the army's stock as a grid of slots beside a log of withdrawals, and plays the draw of an
 * item. The window stays hidden until the server's reply has filled m_stock; later notices change
 * that same stock and redraw what depends on it. A draw begins in onDrawButton, which sets the
 * light running with no target. The answer reaches onDrawn, where aimAt picks the slot, and roll
 * stops once m_lit equals it. A second after the aim, takePiece takes the drawn item out of the
 * stock.
 */
#include "ui/Army/events/ArmyWarehouse.h"

#include "engine/actions/Actions.h"
#include "game/items/ItemInfo.h"
#include "net/ErrorTexts.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetArmyStocksProtos.pb.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/lists/UIGPageView.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/PendingReply.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr Size LogBoard{340, 299};   // at most
constexpr int Columns = 5, Slots = 20;
constexpr int TooLittleContribution = -1000;   // in the place of the drawn item

// Positions run row by row from the top left, but y grows upwards, so the row is counted back from
// the bottom one. Position 7 is in column 2 of row 1: x is 2 * 84 + 2 = 170 and y is (4 - 1 - 1) *
// 99 + 25 = 223.
Point placeOf(int position, float slotWidth = 84)
{
    return {
        position % Columns * slotWidth + 2,
        (Slots / Columns - 1 - position / Columns) * (slotWidth + 15) + 25};
}

void fillLogRow(ListRow* row, const GetGoodSPerson& withdrawal)
{
    Line* line = FittedLine::create(
        row->getContentSize().width,
        {fitted(label(withdrawal.nickName, 16), 110), label(text(ArmyText::HasDrawn), 16),
         label(withdrawal.name, 16, getEItemQualityColor(getItemQualityById(withdrawal.itemid)))});
    // A withdrawal that cost no contribution gets no number behind the item.
    if (withdrawal.useoffer != 0)
        line->append(label(formatText("(%d%s", withdrawal.useoffer, text(ArmyText::SpentEnd)), 16));
    put(row, line);
}
}

ArmyWarehouse* ArmyWarehouse::create(Army* army)
{
    return created(new ArmyWarehouse, army);
}

bool ArmyWarehouse::init(Army* army)
{
    if (!DialogFrame::init({830, 550}, text(ArmyText::Warehouse), {28, Yellow})) return false;
    m_army = army;
    Placed(getTitle()).anchor(0, 0.5f).at(50, 497);
    const Rect title = getTitle()->boundingBox();
    // The contribution starts at 550, or 20 beyond a title that reaches further: one ending at 560
    // moves it to 580. It has to fit in the room that is left before the close button.
    const float x = std::max(550.0f, title.right() + 20), end = getCloseButton()->boundingBox().x - 10;
    put(this, FittedLine::create(end - x, {m_usable = label("", 18, Yellow)})).at(x, title.y);
    addSlots();
    addDesk();

    listen(UiNotice::ArmyWarehouse, &ArmyWarehouse::onWarehouse);
    listen(UiNotice::DrawArmyItem, &ArmyWarehouse::onDrawn);
    listen(UiNotice::ArmyItemRefused, &ArmyWarehouse::stopRoll);
    listen(UiNotice::ArmyItemDrawn, &ArmyWarehouse::onWithdrawal);
    listen(UiNotice::ArmyItemAdded, &ArmyWarehouse::onItemAdded);
    listen(UiNotice::ArmyItemRemoved, &ArmyWarehouse::onItemRemoved);
    listen(ArmyNotice::Changed, &ArmyWarehouse::showNumbers);

    // Hidden until onWarehouse has something to show; without an answer the window closes again.
    setVisible(false);
    tell(MessageId::ArmyWarehouse);
    closeUnlessAnswered(this, MessageId::ArmyWarehouse);
    return true;
}

void ArmyWarehouse::addSlots()
{
    putBox(this, {25, 25, 425, 425});
    UIGPageView* pages = put(this, UIGPageView::create({425, 425})).at(25, 25);
    pages->setLevelTouchPriority(-1);
    pages->setIndexIcon(Sprite::create("1.png"), Sprite::create("2.png"));
    Node* page = Node::create();
    pages->addPage(page);
    const float width = itemSlotSize().width;
    // The slots are added in the order of their positions, so that showStock can use an item's
    // position as the index into m_slots.
    for (int position = 0; position < Slots; ++position)
        m_slots.push_back(
            put(page, RewardSlot::create(0, 0, TooltipCount::Never)).at(placeOf(position, width)));
    m_light = putPicture(page, "PublicResource/ItemBox/LockBoxUnlockSelect.png").at(placeOf(0));
}

void ArmyWarehouse::addDesk()
{
    Node* box = putBox(this, {460, 25, 350, 425});
    put(box, Line::create({label(text(ArmyText::DrawsToday)), m_draws = label("", 18, Green)}))
        .anchor(0, 1)
        .at(20, 410);
    const std::string board = "Army/warehouseBox.png";
    const auto [width, height] = orRoom(Sprite::create(board), LogBoard)->getContentSize();
    // A larger picture is held to 340 by 299, while a smaller one sets the size of the board and,
    // through it, of the log.
    const Size size{std::min(width, LogBoard.width), std::min(height, LogBoard.height)};
    putBox(box, {5, 90, size.width, size.height}, board);
    const Rect heading = put(box, label(text(ArmyText::Withdrawals), 18, Yellow))
                             .anchor(0.5f, 1)
                             .at(5 + size.width / 2, 80 + size.height)
                             ->boundingBox();
    constexpr Point LogAt{25, 105};
    // The log ends 1 below the heading but is never higher than 238. With the heading at 350 there
    // would be 350 - 1 - 105 = 244, so 238 is taken.
    const Size view{size.width - 35, std::min(heading.y - 1 - LogAt.y, 238.0f)};
    const Size row{view.width, label("0", 16)->getContentSize().height};
    m_log =
        put(box,
            RecordList<GetGoodSPerson>::create({.view = view, .row = row, .bar = false}, {this, fillLogRow}))
            .at(LogAt);
    m_drawButton = put(box, armyButton(ArmyText::Draw, {this, &ArmyWarehouse::onDrawButton}))
                       .anchor(0.5f, 0)
                       .at(175, 40);
    m_price = put(box, label("")).anchor(0.5f, 1).at(175, 30);
}

void ArmyWarehouse::showStock()
{
    // Every slot is emptied first, or an item that has left the stock or moved would still be seen
    // in its old place.
    for (RewardSlot* slot : m_slots) slot->removeItemFrame();
    for (auto& [id, item] : m_stock.addPlayerItemList)
    {
        // An item outside positions 0 to 19 has no slot. It stays in the stock and can still be
        // found by its id.
        if (item.itemPosition < 0 || item.itemPosition >= Slots) continue;
        // This only rises, so the light goes on running over slots that have been emptied since.
        m_highestPosition = std::max(m_highestPosition, item.itemPosition);
        m_slots[item.itemPosition]->resetItemFrame(&item);
    }
}

// The contribution is read from the army itself and the rest from m_stock, so this has to run
// after a change to either.
void ArmyWarehouse::showNumbers()
{
    m_usable->setText(
        text(ArmyText::UsableContribution) + std::to_string(m_army->getMembership().useContribute));
    m_draws->setText(formatText("%d/%d", m_stock.todayNums, m_stock.totalNums));
    m_price->setText(
        text(ArmyText::DrawValue) + std::to_string(m_stock.contributeValue) + text(ArmyText::DrawValueEnd));
}

void ArmyWarehouse::showLog()
{
    // The newest withdrawal comes last in the stock, as onWithdrawal appends it, and is shown
    // first.
    m_log->setRecords({m_stock.getGoodSPerson.rbegin(), m_stock.getGoodSPerson.rend()});
}

void ArmyWarehouse::onWarehouse(const CReadNetData& packet)
{
    // Starts from an empty stock, so that nothing from an earlier reply is left in it.
    m_stock = {};
    m_stock.parser(packet.parse<proto::GetArmyStocks::GetArmyStocksProto>());
    showStock();
    showNumbers();
    showLog();
    setVisible(true);
}

void ArmyWarehouse::onWithdrawal(const CReadNetData& packet)
{
    const auto person = packet.parse<proto::GetArmyStocks::GetGoodSPerson>();
    m_stock.getGoodSPerson.push_back({person.nickname(), person.name(), person.itemid(), person.useoffer()});
    showLog();
}

void ArmyWarehouse::onItemAdded(const CReadNetData& packet)
{
    const auto item = packet.parse<proto::GetArmyStocks::PlayerItem>();
    // A new id gets its own entry, while an id that is already there has its entry filled again
    // instead of being listed twice.
    parserItemAttribute(m_stock.addPlayerItemList[item.playeritemid()], item);
    showStock();
}

void ArmyWarehouse::onItemRemoved(const CReadNetData& packet)
{
    int id;
    // Nothing is redrawn if the id can't be read or isn't in the stock.
    if (packet.read(id) && m_stock.addPlayerItemList.erase(id)) showStock();
}

void ArmyWarehouse::onDrawButton()
{
    if (m_stock.todayNums == m_stock.totalNums) return ShowTexttip(text(ArmyText::DrawsUsedUp), Red);
    tell(MessageId::DrawArmyItem);
    // After an error no target may ever come, and the light would run on with the button switched
    // off.
    auto onEnd = [this](int error) {
        if (error) stopRoll();
    };
    LoadingManager::Instance()->Enter({this, onEnd}, MessageId::DrawArmyItem, 10);
    // The target of the last draw has to go before the light starts, or it would stop there
    // without waiting for the answer. An empty target equals no position.
    m_target.reset();
    // The light moves every 0.05 seconds after a first wait of 0.1, and runs until stopRoll.
    schedule(&ArmyWarehouse::roll, 0.05f, Scheduler::Forever, 0.1f);
    m_drawButton->setEnableTouch(false, true);
}

void ArmyWarehouse::onDrawn(const CReadNetData& packet)
{
    int id, value;
    if (!packet.read(id, value)) return stopRoll();
    // This value comes instead of an id when the contribution doesn't suffice. The light goes back
    // to the first slot and no draw is counted.
    if (id == TooLittleContribution)
    {
        stopRoll();
        light(0);
        return showNotice(text(ErrorText::ContributionTooLow));
    }

    aimAt(id);
    // The count never passes the total, because onDrawButton tests the two for equality.
    if (m_stock.todayNums < m_stock.totalNums) ++m_stock.todayNums;
    if (value > m_stock.contributeValue)
        stopRoll();
    else
        m_stock.contributeValue = value;
    showNumbers();
    m_drawButton->setEnableTouch(true, true);
}

// An id that isn't in the stock stands for a kind of item.
void ArmyWarehouse::aimAt(int playerItemId)
{
    int itemId = playerItemId;
    // The light goes to the first slot if the drawn item isn't in the stock.
    m_target = 0;
    if (auto drawn = m_stock.addPlayerItemList.find(playerItemId); drawn != m_stock.addPlayerItemList.end())
    {
        itemId = drawn->second.itemId;
        // The target must lie where the light passes, since roll turns back after the highest
        // position and would never meet one beyond it. With 11 as the highest, a position of 14
        // becomes 11.
        m_target = std::clamp(drawn->second.itemPosition, 0, m_highestPosition);
        // The wait leaves the item in its slot for a second. Only its id is kept for then, as the
        // stock may change meanwhile.
        runAction(act::sequence({act::wait(1), act::call(this, [=, this] { takePiece(playerItemId); })}));
    }
    ShowTexttip(text(ArmyText::YouHaveDrawn) + getItemNameById(itemId) + "]", Green);
}

void ArmyWarehouse::takePiece(int playerItemId)
{
    // Looked up again, because a removal or a new stock may have come during the wait.
    auto drawn = m_stock.addPlayerItemList.find(playerItemId);
    if (drawn == m_stock.addPlayerItemList.end()) return;
    // A pile of 3 becomes 2, and the last piece takes the whole entry with it.
    if (drawn->second.itemNumber > 1)
        --drawn->second.itemNumber;
    else
        m_stock.addPlayerItemList.erase(drawn);
    showStock();
}

// Each step lights a slot and then compares it, so the light rests on the target itself. With 6 as
// the highest position and 2 as the target it goes 5, 6, 0, 1, 2 and stops. While there is no
// target it keeps going round.
void ArmyWarehouse::roll()
{
    light(m_lit > m_highestPosition ? 0 : m_lit);
    if (m_target == m_lit)
        stopRoll();
    else
        ++m_lit;
}

// Moves m_lit and the picture together, so that the next step goes on from the slot that is seen.
void ArmyWarehouse::light(int position)
{
    m_lit = position;
    Placed(m_light).at(placeOf(position));
}

// Ends the run wherever the light is and gives the button back, which onDrawButton had switched
// off.
void ArmyWarehouse::stopRoll()
{
    unschedule(&ArmyWarehouse::roll);
    m_drawButton->setEnableTouch(true, true);
}
