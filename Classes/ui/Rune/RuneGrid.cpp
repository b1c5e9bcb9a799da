/*
 * Holds the slots of the bag and of the worn runes and turns clicks and drags into requests.
 * Nothing is moved here: the boxes change when the model is shown anew through showRunes(). Boxes
 * are tagged from 0, while the positions of runes and the slots in requests count from 1. m_other
 * has to point to the opposite grid before a double click or a drag out of this one can be
 * handled.
 */
#include "ui/Rune/RuneGrid.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "game/guide/GuideResultManager.h"
#include "net/requests/RuneRequests.h"
#include "ui/Rune/RuneControl.h"
#include "ui/Rune/RuneHelper.h"
#include "ui/Rune/RuneTexts.h"
#include "ui/Rune/RuneTip.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/lists/ScrollBox.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr int FirstWornElement = 910;

// Inside one grid the request needs a real slot. AnySlot works only between the grids, where
// RuneControl looks for a free one. Taking a rune off goes by its present position, not by its id.
void requestMove(const PlayerAmulet& rune, RUNE_BOX_TYPE from, RUNE_BOX_TYPE to, int slot)
{
    if (from == to && to == BagRuneBox)
        NET_AddjustRunePositionOnBag(rune.id, slot);
    else if (from == to)
        NET_AddjustRunePositionOnLoad(rune.id, slot);
    else if (to == LoadRuneBox)
        RuneControl::getInstance()->loadRune(rune.id, slot);
    else
        RuneControl::getInstance()->unloadRune(rune.position, slot);
}

std::string nameOf(const PlayerAmulet& rune)
{
    return RuneHelper::getInstance()->getRuneName(rune.amuletId);
}
}

void RuneGrid::addBox(RUNE_BOX_TYPE type, Point place)
{
    // The size before the insertion is the new box's index, so the tags run 0, 1, 2 and match
    // m_boxes.
    m_boxes.push_back(put(this, RuneBox::create(type, this)).at(place).tag(int(m_boxes.size())));
}

// `slot` tells which member holds the position, as bag and worn runes use different ones. All
// boxes are emptied first, so runes that are gone vanish. The result follows the order of `runes`,
// not that of the slots.
std::vector<RuneBox*> RuneGrid::showRunes(
    const std::vector<PlayerAmulet>& runes, int PlayerAmulet::*slot, int openSlots, int logText)
{
    // The bag's slots are never locked: the server refuses those beyond the opened ones.
    for (RuneBox* box : m_boxes) box->removeRune(box->getType() == LoadRuneBox && box->getTag() >= openSlots);

    std::vector<RuneBox*> filled;
    for (const PlayerAmulet& rune : runes)
    {
        // With 5 open slots, position 5 goes to m_boxes[4], while 0 and 6 are only logged.
        if (rune.*slot >= 1 && rune.*slot <= std::min(openSlots, int(m_boxes.size())))
            filled.emplace_back(m_boxes[rune.*slot - 1])->createRune(rune);
        else
            logLine("%s", formatText(logText, __FILE__, __LINE__, __func__).c_str());
    }
    return filled;
}

RuneBox* RuneGrid::getRuneBoxByIndex(int index) const
{
    // The cast turns -1 into a huge number, so the result of getEmptyPosition() can be passed in
    // even when nothing is free.
    return std::size_t(index) < m_boxes.size() ? m_boxes[index] : nullptr;
}

const PlayerAmulet* RuneGrid::getRune(int index) const
{
    const RuneBox* box = getRuneBoxByIndex(index);
    return box ? box->getRuneData() : nullptr;
}

int RuneGrid::getEmptyPosition() const
{
    for (const RuneBox* box : m_boxes)
        if (!box->isLock() && !box->getRuneData()) return box->getTag();
    return -1;
}

bool RuneGrid::isAt(Point inWorld) const
{
    return getViewRect(this).contains(inWorld);
}

RuneBox* RuneGrid::getBoxAt(Point inWorld) const
{
    const auto found =
        std::ranges::find_if(m_boxes, [=](RuneBox* box) { return box->isContainPoint(inWorld); });
    // A hidden grid takes no drops, even where its boxes would contain the point.
    return isVisible() && found != m_boxes.end() ? *found : nullptr;
}

// The rune is there whenever this is called: only an icon reports clicks, and in a grid an icon is
// made together with the rune's data.
void RuneGrid::onClick(const RuneListenerData& data)
{
    ShowRuneTip(data.point, *data.box->getRuneData(), data.box->getType() == LoadRuneBox);
}

// Bag fragments are sold even if the other grid has room. When it has none, runes of a quality up
// to RuneFragment are sold from either grid.
void RuneGrid::onDoubleClick(const RuneListenerData& data)
{
    const PlayerAmulet& rune = *data.box->getRuneData();
    const bool inBag = data.box->getType() == BagRuneBox;
    const RuneBox* target = m_other->getRuneBoxByIndex(m_other->getEmptyPosition());
    if ((inBag && rune.quality == RuneFragment) || (!target && rune.quality <= RuneFragment))
        NET_SellRuneFragment(rune.id);
    else if (target)
        move(data.box, target);
    else
        requestMove(rune, data.box->getType(), inBag ? LoadRuneBox : BagRuneBox, RuneControl::AnySlot);
}

void RuneGrid::onDragEnd(const RuneListenerData& data)
{
    const PlayerAmulet& rune = *data.box->getRuneData();
    // A drop between the boxes of its own grid finds no box, and move() then does nothing.
    if (isAt(data.point))
        move(data.box, getBoxAt(data.point));
    else if (data.box->getType() == BagRuneBox && rune.quality == RuneFragment)
        NET_SellRuneFragment(rune.id);
    else
        move(data.box, m_other->getBoxAt(data.point));
}

void RuneGrid::onLockClick(const RuneListenerData& data)
{
    constexpr int TipTouches = -999;
    const int level = RuneHelper::getInstance()->getBoxOpenLevel(data.box->getTag());
    Label* tip = label(text(RuneText::LockedUntil) + std::to_string(level) + text(RuneText::LockedUntilEnd));
    showScrollTip(data.point, tip, TipTouches, {12, 12});
}

// A rune that meets another one devours it, or is devoured. The player is asked when something of value is at
// stake.
void RuneGrid::move(const RuneBox* from, const RuneBox* to)
{
    // Drops beside a box, back on the same box or on a locked one end here.
    if (!to || to == from || to->isLock()) return;
    // Copies, because the boxes may be refilled while the question is open. For the same reason
    // `request` takes types and a slot and no boxes.
    const PlayerAmulet moved = *from->getRuneData();
    auto request = [moved, source = from->getType(), target = to->getType(), slot = to->getTag() + 1] {
        requestMove(moved, source, target, slot);
    };
    if (!to->getRuneData()) return request();

    const PlayerAmulet met = *to->getRuneData();
    if (moved.quality == ExperienceRune && met.quality == ExperienceRune)
        return ShowTexttip("(" + nameOf(moved) + text(RuneText::CannotDevour) + nameOf(moved) + ")", Red);

    // An experience rune is the one devoured, whichever of the two was dragged. Between two others
    // it is the one that was met.
    const auto [atStake, other] =
        moved.quality == ExperienceRune ? std::tie(moved, met) : std::tie(met, moved);
    // Up to BlueRune the devoured rune goes without a question.
    if (atStake.quality <= BlueRune) return request();

    // Replies can arrive while the player thinks. OK sends the request only if the model still
    // finds both runes unmoved.
    auto requestIfUnchanged = [=] {
        const RuneModel* model = RuneHelper::getInstance()->getModel();
        if (model && model->findUnmoved(moved) && model->findUnmoved(met)) request();
    };
    ShowMsgBox(
        "(" + nameOf(other) + text(RuneText::Devours) + nameOf(atStake) + ")!", text(Text::Notice),
        MsgBox::OkCancel, {.ok = {this, requestIfUnchanged}});
}

RuneBagBox* RuneBagBox::create()
{
    return created(new RuneBagBox);
}

// Nine boxes stand in a row, 92 apart: box 0 at (92, 120), box 9 below it at (92, 40), box 10 at
// (184, 40).
bool RuneBagBox::init()
{
    constexpr int Columns = 9;
    setContentSize({920, 160});
    for (int i = 0; i < RuneModel::BagSlots; ++i)
        addBox(BagRuneBox, {92.0f * (i % Columns + 1), 120.0f - 80 * (i / Columns)});
    return true;
}

void RuneBagBox::refereshBagItem(const RuneModel& model)
{
    showRunes(model.m_bagRunes, &PlayerAmulet::bagPosition, model.m_nBagOpenCount, RuneText::BagSlotUnknown);
    // Sent after the boxes are refilled, so the tutorial meets the new icons.
    tutorial().ReciveMsgWithObjects(
        ConditionType_Enum::ElementsChanged, GuideResultManager::Audience::Guides);
}

RuneLoadBox* RuneLoadBox::create()
{
    return created(new RuneLoadBox);
}

bool RuneLoadBox::init()
{
    constexpr int Columns = 4;
    // The board gives the grid its size; if the picture is missing, an empty room of 960 by 190
    // stands in.
    Sprite* board = orRoom(Sprite::create("Rune/RuneBackBottom.jpg"), {960, 190});
    setContentSize(board->getContentSize());
    put(this, board).anchor(0, 0);
    // Four boxes to a row, the first row at three quarters of the height and the second at one
    // quarter. With a height of 190, box 5 stands at x 254 and y 47.5.
    for (int i = 0; i < RuneModel::LoadSlots; ++i)
        addBox(
            LoadRuneBox,
            {40.0f + 214 * (i % Columns), getContentSize().height / 4 * (3 - 2 * (i / Columns))});
    return true;
}

void RuneLoadBox::refereshLoadItem(const RuneModel& model)
{
    // The icons are new after each refresh, so they are registered again and numbered from the
    // start. Three runes get 910, 911 and 912 in the order of the model's list; a rune without an
    // icon takes no number.
    int element = FirstWornElement;
    for (const RuneBox* box : showRunes(
             model.m_loadRunes, &PlayerAmulet::position, model.m_nLoadOpenCount, RuneText::WornSlotUnknown))
        if (UIDragButton* icon = box->getRuneItem())
            tutorial().AddUIElement(nullptr, icon, ElementKind::Slot, GuideWindow::Runes, element++);
}
