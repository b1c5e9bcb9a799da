/*
 * Shows a grid of 36 boxes, of which the opened ones lead into dungeons, beside a preview of
 * rewards, prizes for entries used and a button that buys entries. init() builds the window,
 * registers its listeners and asks for the realm's state. onBoxes() then replaces the boxes and
 * redraws the grid, while onEntries() takes the counts. Both end in showEntries(), which brings
 * count, price and prize shades up to date from the members they have set.
 */
#include "ui/Copy/activities/CFamHurt.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetPlayerMjxbProto.pb.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Copy/activities/ActivityDungeonTexts.h"
#include "ui/Copy/activities/FamHelper.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/ColorLabel.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
namespace Words = ActivityDungeonText;

constexpr int Side = 6, Boxes = Side * Side;
constexpr int Common = 1, Gone = 2, Rare = 3;   // a box's status; any other is closed
constexpr int RealmEntry = 101;                 // the kind of entry, as the server knows it
constexpr Color3 Linen{228, 216, 159}, Rust{215, 116, 19};

void enter(const CFamHurt::FamHurtData& box)
{
    // The record of the last dungeon has room for its id alone, and this entry takes three values.
    forgetLastDungeon();
    tell(MessageId::EnterDungeon, box.copyid, RealmEntry, box.id);
    awaitDungeon();
}
}

CFamHurt* ShowCFamHurtAuto()
{
    CFamHurt* realm = CFamHurt::create();
    addNodeToScene(realm, SceneTag::FeaturePanel);
    return realm;
}

CFamHurt* CFamHurt::create()
{
    return created(new CFamHurt);
}

bool CFamHurt::init()
{
    if (!ScreenFrame::init(text(Words::SecretRealm), {30, Saffron}, PanelCorner)) return false;
    Placed(getTitle()).anchor(0, 0).at(56, 570);
    player().famHurtOpened = true;
    announceEnd();
    tutorial().AddUI(this, GuideWindow::SecretRealm);

    addFrames();
    addLegend();
    addExtraRewards();
    addEntries();
    m_grid = put(this, Node::create()).at(48, 48);
    const auto fillPreview = [](ListRow* cell, int itemId) {
        RewardSlot* slot = RewardSlot::create(itemId, 0);
        put(cell, slot).at(Point{5, 10} - slot->getIconCorner());
    };
    const ListLayout layout{.view = {380, 135}, .row = {95, 95}, .columns = 4, .bar = false};
    m_preview = put(this, RecordList<int>::create(layout, {this, fillPreview})).at(537, 281);
    // Draws the grid before any answer has come. It needs m_grid and the labels made by
    // addEntries(), so it can't move above them.
    showGrid();

    // The listeners stand before the request, so that its answer finds them. Two notices share
    // onEntries(), which reads the remaining entries and then the total from either packet.
    listen(FamHurtNotice::SecretRealm, &CFamHurt::onBoxes);
    listen(FamHurtNotice::BuySecretRealmEntry, &CFamHurt::onEntries);
    listen(FamHurtNotice::SecretRealmEntries, &CFamHurt::onEntries);
    ask(MessageId::SecretRealm);
    return true;
}

void CFamHurt::close()
{
    player().famHurtOpened = false;
    removeFromParent();
}

void CFamHurt::addFrames()
{
    putBox(this, {40, 40, 480, 486}, "Assistant/bgbox.png");
    putPicture(this, "FamHurt/bg1.jpg").at(47, 47);
    putPicture(this, "FamHurt/bg2.png").at(45, 45);
    putBox(this, {525, 40, 395, 486}, "Assistant/bgbox.png");
    putPicture(this, "FamHurt/bg3.jpg").at(528, 450);
    putBox(this, {530, 279, 386, 173}, "Assistant/bgbox.png");
    put(this, outlined(text(Words::MayBeFound), 18, Rust)).anchor(0, 0).at(537, 422);
}

void CFamHurt::addLegend()
{
    const ColorText nextLine{"\n", Linen};
    // The parts up to a nextLine form one line. The question mark's colour tells the two kinds of
    // box apart: red for common, magenta for rare.
    const LabeTTFColorData legend{{text(Words::RenewedAt), Linen},       {"24:00", Green},
                                  {text(Words::EveryDay), Linen},        nextLine,
                                  {text(Words::BoxWith) + '"', Linen},   {"?", Red},
                                  {'"' + text(Words::CommonBox), Linen}, nextLine,
                                  {text(Words::BoxesWith) + '"', Linen}, {"?", Magenta},
                                  {'"' + text(Words::RareBox), Linen},   nextLine,
                                  {text(Words::RealmEntries), Linen}};
    put(this, CreatColorLabeTTFExtern(legend, "Arial", 18, 0, 8)).anchor(0, 0).at(538, 170);
}

void CFamHurt::addExtraRewards()
{
    constexpr Size Box{395, 125}, Slot{84, 84};
    Node* box = orRoom(gen9Sprite("armyBox.png", {0, 0, 846, 246}, {}, Box), Box);
    put(put(this, box).at(724, 100).z(1), label(text(Words::ExtraRewards), 20, Rust)).at(55, 110);
    Point place{585, 90};
    for (const auto& [entries, itemId] : FamHelper::getInstance()->getRewardItems())
    {
        Node* slot =
            put(this, Node::create()).size(Slot.width, Slot.height).anchor(0.5f, 0.5f).at(place).z(2);
        put(slot, gen9Sprite("PublicResource/box.png", {0, 0, 83, 44}, {}, Slot)).center();
        // Both values are copied, because place moves on by 90 with each turn and the tooltip
        // needs this slot's own. The first one opens at (605, 110).
        const auto showTooltip = [place, id = itemId] { ShowTooltipByItemId(place + Point{20, 20}, id); };
        if (Node* icon = getItemSprite(itemId))
            put(slot, UIGButton::create(icon)).anchor(0.5f, 0.5f).at(42, 47).click(this, showTooltip);
        Label* condition = label(formatText(Words::AfterEntries, entries), 20, Linen);
        put(slot, FittedLine::create(Slot.width, {condition})).anchor(0.5f, 0.5f).at(42, 15);
        m_earnedShades[entries] =
            put(this, gen9Sprite("shadow.png", {0, 0, 64, 64}, {}, Slot)).at(place).z(2).visible(false);
        place.x += 90;
    }
}

void CFamHurt::addEntries()
{
    m_entries = put(this, Node::create());
    m_count = put(m_entries, outlined("", 18, Green)).anchor(0, 0).at(679, 479);
    put(m_entries,
        button("skillUi/addButtonUp.png", "skillUi/addButtonDown.png", this, &CFamHurt::askToBuyEntry))
        .anchor(0.5f, 0.5f)
        .at(760, 490);
    m_price = put(m_entries, label("", 20, Linen)).at(820, 490);
    put(m_entries, Sprite::create("lijin_icon.png")).at(885, 490);
}

void CFamHurt::onBoxes(const CReadNetData& packet)
{
    const auto realm = packet.parse<proto::GetPlayerMjxbProto::GetPlayerMjxbProto>();
    // Any other number is dropped whole and the old boxes stay, since showGrid() reads m_boxes[i]
    // for all 36 places once the list isn't empty.
    if (realm.box_size() != Boxes) return;
    m_boxes.clear();
    for (const auto& box : realm.box()) m_boxes.push_back({box.id(), box.copyid(), box.status()});
    // Places in the grid follow the ids, not the order of the packet.
    std::ranges::stable_sort(m_boxes, {}, &FamHurtData::id);
    showGrid();
    m_preview->setRecords({realm.prevewrewards().begin(), realm.prevewrewards().end()});
}

void CFamHurt::onEntries(const CReadNetData& packet)
{
    packet.read(m_remaining, m_total);
    showEntries();
}

void CFamHurt::showGrid()
{
    m_grid->removeAllChildren();
    // Fills rows of six from the top: index 8 stands in column 2 of row 1, at (156, 316), and
    // index 35 at (390, 0).
    for (int i = 0; i < Boxes; ++i)
        addBox(m_boxes.empty() ? FamHurtData{} : m_boxes[i], {78.0f * (i % Side), 395 - 79.0f * (i / Side)});
    showEntries();
}

void CFamHurt::addBox(const FamHurtData& box, Point place)
{
    // A box that is gone leaves its place bare, and a closed one gets a picture that can't be
    // clicked.
    if (box.status == Gone) return;
    if (box.status != Common && box.status != Rare)
    {
        putPicture(m_grid, "FamHurt/frame.jpg").at(place);
        return;
    }
    // The click holds its own copy of the box, because the reference may be to a temporary or to
    // an element that onBoxes() clears.
    put(m_grid, stillButton("FamHurt/frame.jpg", {this, [=] { enter(box); }})).at(place);
    put(m_grid, Sprite::create(box.status == Common ? "FamHurt/symbol1.png" : "FamHurt/symbol2.png"))
        .at(place + Point{37, 38});
}

void CFamHurt::showEntries()
{
    // Counts that arrive before the boxes are stored, but stay hidden until onBoxes() has filled
    // the list.
    m_entries->setVisible(!m_boxes.empty());
    m_count->setText(formatText("%d/%d", m_remaining, m_total));
    m_price->setText(formatText(Words::EntryPrice, getEntryPrice()));
    // With 10 in all and 4 remaining, 6 are used: the prize for 5 is shaded, that for 7 isn't. The
    // difference is taken in 64 bits so that extreme values can't overflow. Shades are switched on
    // here, not off again.
    for (const auto& [entries, shade] : m_earnedShades)
        if (int64_t(m_total) - m_remaining >= entries) Placed(shade).visible(true);
}

int CFamHurt::getEntryPrice() const
{
    // Asks for the entry after the last: with a total of 5, the price of the sixth. The cap keeps
    // the + 1 from overflowing at INT_MAX.
    return FamHelper::getInstance()->getFamConsumeGold(std::min(m_total, INT_MAX - 1) + 1);
}

void CFamHurt::askToBuyEntry()
{
    // The price is fixed in the text when the box opens; the request that OK sends carries none.
    ShowMsgBox(
        paragraph(formatText(Words::BuyEntryFor, getEntryPrice()), 370, 26, {206, 188, 137}),
        text(Words::Purchase), MsgBox::OkCancel, {.ok = {this, [] { ask(MessageId::BuySecretRealmEntry); }}});
}
