/*
 * Runs the talisman screen: a grid of slots, the details of the chosen one, and a box with the
 * price and the button of its next step. A choice goes through select, which marks the cell and
 * refreshes both panels, whether it comes from a click, from the opening of the screen or from a
 * reply. The buttons only send requests. The panels change when TalismanControl passes a reply on
 * as a notice, and both reply handlers redraw the grid before they select anew.
 */
#include "ui/Talisman/TalismanMainView.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "net/requests/TalismanRequests.h"
#include "ui/Talisman/TalismanControl.h"
#include "ui/Talisman/TalismanIcon.h"
#include "ui/Talisman/TalismanItemInfo.h"
#include "ui/Talisman/TalismanTexts.h"
#include "ui/Talisman/TalismanTipView.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr Rect GrowUpBox{454, 80, 468, 172}, BagBox{454, 260, 468, 266};
constexpr int Columns = 4;
constexpr float Rim = 6;   // of the bag's view, for the frame of the chosen slot

TalismanModel& model()
{
    return *World::getInstance()->getTalismanModel();
}

// What the player has. It is red when he is short of a single one.
AmountLabel* counter(const Money& money)
{
    // The price of 1 serves the colour alone, as the format ignores its argument and writes what
    // is owned. The capture copies the money, so the format does not hold on to the caller's
    // object.
    const auto owned = [=](int64_t) { return std::to_string(money.owned()); };
    return AmountLabel::createPrice(money, 1, {.gap = 4, .format = owned});
}

Line* ownedAndNeeded(const Money& items, int needed)
{
    const auto ownedOf = [](int64_t owned) { return formatText("%d/", owned); };
    // Two labels read as one figure: with 3 owned and 5 needed, the first writes the 3 and the
    // slash, the second the 5.
    return Line::create(
        {AmountLabel::createPurse(items, {.fontSize = 18, .color = Green, .format = ownedOf}),
         AmountLabel::createPrice(items, needed, {.fontSize = 18, .color = Green})});
}
}

TalismanMainView* TalismanMainView::create(Handler<> exit)
{
    return created(new TalismanMainView, std::move(exit));
}

bool TalismanMainView::init(Handler<> exit)
{
    if (!ScreenFrame::init(text(TalismanText::Title), {30, Yellow}, {40, 50, {0.5f, 0.5f}})) return false;

    m_exit = std::move(exit);
    CommonHelpButton::create(
        this, CommonHelpButton::Square, CommonHelpButton::Talismans,
        getCloseButton()->getPosition() - Point{70, 0});
    m_itemInfo = put(this, TalismanItemInfo::create()).at(40, 80);
    put(this, counter(Money::starStones())).anchor(0, 0.5f).at(52, 58);
    put(this, counter(Money::silver())).anchor(0, 0.5f).at(250, 58);
    m_growUpInfo = putBox(this, GrowUpBox, "Pay/vip_bg.png");
    initTalismanBag();
    // select uses the grid and both panels, so they have to exist by now. With no talisman out
    // nothing is chosen, and the panels stay as empty as they were built.
    if (const int out = model().getEquipTalismanId(); out > 0) select(out);

    tutorial().AddUI(this, GuideWindow::Other);
    listen(TalismanNotice::Evolved, &TalismanMainView::onTalismanUpdate);
    listen(TalismanNotice::BrokenUp, &TalismanMainView::onTalismanUpdate);
    listen(TalismanNotice::Used, &TalismanMainView::onExpeditionResponse);
    return true;
}

void TalismanMainView::initTalismanBag()
{
    std::vector<int> cells;
    // The talismans come first, then empty cells until there are at least three rows and the last
    // one is full. Five talismans get seven empty cells with the ids -6 to -12; thirteen get
    // three, -14 to -16. As the number comes from the growing size, no two empty cells share an
    // id, and the list can tell them apart.
    for (const auto& [id, talisman] : model().getTalismanItemInfoMap()) cells.push_back(id);
    while (cells.size() < 3 * Columns || cells.size() % Columns) cells.push_back(-1 - int(cells.size()));

    putBox(this, BagBox, "Pay/vip_bg.png");
    m_bag = RecordList<int>::create(
        {.view = {414 + Rim, 238 + Rim}, .row = {110, 96}, .columns = Columns},
        {this, &TalismanMainView::drawTalismanItem}, std::identity{});
    put(this, m_bag).at(482 - Rim, 272).click(this, [this](int weaponId) {
        playSound(Sound::Click);
        select(weaponId);
    });
    m_bag->setRecords(std::move(cells));
}

void TalismanMainView::drawTalismanItem(ListRow* cell, const int& weaponId)
{
    // The frame of the chosen slot is 96 wide and centred on an icon of 85, so it stands out by
    // 5.5 on each side. The rim of 6 leaves room for that at the left and the top.
    Node* icon = put(cell, TalismanIcon::create(model().getTalismanDataByItemId(weaponId)))
                     .anchor(0, 1)
                     .at(Rim, cell->getContentSize().height - Rim);
    cell->showWhenChosen(put(icon, gen9Sprite("PublicResource/ItemBox/ItemSelect.png", {96, 96})).center());
}

void TalismanMainView::select(const int& weaponId)
{
    // The negative id of an empty cell has no talisman, and the null then empties both panels.
    const TalismanItemData* talisman = model().getTalismanDataByItemId(weaponId);
    m_bag->choose(weaponId);
    m_itemInfo->refreshTalismanItemInfo(talisman);
    refreshGrowUpInfo(talisman);
}

void TalismanMainView::refreshGrowUpInfo(const TalismanItemData* talisman)
{
    m_growUpInfo->removeAllChildren();
    if (!talisman) return;

    const bool breaksUp = talisman->growUpCost.needsBreakUp();
    const int heading = breaksUp ? TalismanText::Breakthrough : TalismanText::Evolution;
    // The lower edge of the heading is measured rather than fixed, and the two drawing methods
    // hang their first line from it.
    const float headingY = put(m_growUpInfo, label(text(heading), 22))
                               .anchor(0.5f, 1)
                               .at(GrowUpBox.width / 2, GrowUpBox.height - 10)
                               ->boundingBox()
                               .y;
    breaksUp ? drawBreakInfo(*talisman, headingY) : drawEvolutionInfo(*talisman, headingY);

    // Only the id and the kind of step are kept for the click. evolve looks the talisman up again,
    // so no pointer to the record has to last that long.
    auto onActionButton = [=, this, id = talisman->weaponId] { breaksUp ? askToBreakUp(id) : evolve(id); };
    put(m_growUpInfo, textButton(
                          text(breaksUp ? TalismanText::BreakUp : TalismanText::Evolve),
                          {this, onActionButton}, {22}, {78, 62}))
        .anchor(0, 0.5f)
        .at(380, GrowUpBox.height / 2);
}

void TalismanMainView::drawEvolutionInfo(const TalismanItemData& talisman, float headingY)
{
    constexpr float Middle = GrowUpBox.height / 2;
    Label* level = outlined(text(TalismanText::Level), 20, Pale);
    // The next level is reckoned in 64 bits, so that adding 1 to the greatest int cannot overflow.
    Label* change = outlined(formatText("%d -> %d", talisman.level, int64_t(talisman.level) + 1), 20, Green);
    put(m_growUpInfo, Line::create({level, change}, 4)).anchor(0, 1).at(40, headingY - 4);

    const float x = put(m_growUpInfo, label(text(TalismanText::Cost), 20))
                        .anchor(0, 0.5f)
                        .at(40, Middle + 10)
                        ->getContentSize()
                        .width;
    const TalismanGrowUpCost& cost = talisman.growUpCost;
    // The row starts at x, the width of the caption. With a caption 60 wide it starts at 60, may
    // be 310 wide and so ends by 370, 10 before the button. The second column is at 190 within the
    // row, which puts the silver at 250 for a caption of whatever width.
    Line* prices = FittedLine::create(
        370 - x,
        {AmountLabel::createPrice(Money::starStones(), cost.star, {.gap = 4}),
         AmountLabel::createPrice(Money::silver(), cost.silver, {.gap = 4})},
        20);
    prices->setColumns({0, 250 - x});
    put(m_growUpInfo, prices).anchor(0, 0.5f).at(x, Middle - 30);
}

void TalismanMainView::drawBreakInfo(const TalismanItemData& talisman, float headingY)
{
    put(m_growUpInfo, label(text(TalismanText::Cost), 20)).anchor(0, 1).at(40, headingY);
    const std::vector<NeedCostItem>& items = talisman.growUpCost.items;
    // Four slots are drawn whatever the list holds. A place beyond its end gets a default item and
    // no figures, and a fifth item would not be shown.
    for (std::size_t i = 0; i < 4; ++i)
    {
        const NeedCostItem item = i < items.size() ? items[i] : NeedCostItem{};
        Node* slot = put(m_growUpInfo, RewardSlot::create(item.itemId, 0)).at(10 + 95.0f * i, 10);
        if (i < items.size())
            put(slot, ownedAndNeeded(Money::items(item.itemId), item.count))
                .anchor(1, 0)
                .at(slot->getContentSize().width - 4, 4)
                .z(2);
    }
}

void TalismanMainView::evolve(int weaponId)
{
    // The old attributes must be copied before the request goes out. When the reply comes,
    // onTalismanUpdate takes the talisman from the model as it is then, and the tip needs the
    // earlier values to compare with.
    if (const TalismanItemData* talisman = model().getTalismanDataByItemId(weaponId))
        m_beforeEvolution = talisman->attrs;
    NetInterface::NET_TalismanEvolution(weaponId);
}

void TalismanMainView::askToBreakUp(int weaponId)
{
    ShowMsgBox(
        text(TalismanText::BreakUpQuestion), text(TalismanText::BreakUpTitle), MsgBox::OkCancel,
        {.ok = {this, [=] { NetInterface::NET_TalismanBreakUp(weaponId); }}});
}

void TalismanMainView::onTalismanUpdate(int notice, const CReadNetData& packet)
{
    int weaponId = 0;
    if (!packet.read(weaponId)) return;
    // The ids in the cells stay the same, but the quality or the stars behind them may not, so the
    // icons have to be drawn again.
    m_bag->redraw();
    select(weaponId);

    // Both replies arrive here: a break-up is reported by a short text, an evolution by the window
    // that compares old and new. If the model no longer has the talisman, that window is left out.
    if (notice == TalismanNotice::BrokenUp)
        ShowTexttip(text(TalismanText::BrokenUp), Green);
    else if (const TalismanItemData* talisman = model().getTalismanDataByItemId(weaponId))
        open(TalismanTipView::create(*talisman, m_beforeEvolution));
}

void TalismanMainView::onExpeditionResponse(const CReadNetData& packet)
{
    int weaponId = 0, action = 0;
    if (!packet.read(weaponId, action)) return;

    const bool isOut = action == 0;
    // The model has to change before the grid and the panel are drawn, since the mark on the icon
    // and the caption of the button are both taken from isEquip there. In the other order they
    // would show the old state.
    model().setTalismanEquipState(weaponId, isOut);
    notify(UiNotice::Talismans, isOut);
    m_bag->redraw();
    select(weaponId);
}
