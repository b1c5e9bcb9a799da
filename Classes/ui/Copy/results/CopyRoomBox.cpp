/*
 * Lets the members of a room place their rewards in eight shared boxes. A pick merely asks the
 * server; a box is filled when the server's notice arrives in onPlaced. Once all owned rewards are
 * announced, or 15 seconds after opening, fill places the rest, reveal shows the items 2 seconds
 * later, and a countdown leaves the dungeon. m_since is one clock for picks, reveal and countdown,
 * so whatever restarts it delays the next stage.
 */
#include "ui/Copy/results/CopyRoomBox.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "common/nodes/Screen.h"
#include "engine/base/Stopwatch.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Copy/CopyPieces.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Copy/results/LeaveButtons.h"
#include "ui/Copy/results/ResultScreen.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr int Columns = 4;
constexpr int MostRetries = 10;
constexpr int SecondsToPick = 5, SecondsToFill = 15, SecondsToReveal = 2;

bool isOwn(const CopyResultInfo& reward)
{
    return reward.playerBaseId == player().playerBaseId;
}

bool hasOwner(const CopyResultInfo& reward)
{
    return reward.playerBaseId != 0;
}
}

CopyRoomBox* CopyRoomBox::create(CopyResultData& result)
{
    return created(new CopyRoomBox(result));
}

bool CopyRoomBox::init()
{
    m_openedAt = m_since = stopwatchSeconds();
    // Rewards without an owner are left out, as no member will pick them; fill places those.
    m_unannounced = int(std::ranges::count_if(m_rewards, hasOwner));

    const Node* panel = putPicture(this, "Copy/copyResultBg2.png", {580, 64})
                            .anchor(1, 1)
                            .at(getScreenWidth(), getScreenHeight() - 100);
    const Rect heading = getNodeRect(putPicture(this, "Copy/copyResultReward.png", {170, 40})
                                         .anchor(1, 0.5f)
                                         .at(getScreenWidth() - 20, getNodeMidPoint(panel).y));
    putPicture(this, "Copy/vipTip.png").anchor(1, 0).at(heading.x - 5, heading.y + 3);
    addSlots(heading);
    m_buttons = put(this, LeaveButtons::create()).visible(false);

    listen(UiNotice::RewardBoxChosen, &CopyRoomBox::onPlaced);
    listen(UiNotice::RewardBoxTaken, &CopyRoomBox::onPickRefused);
    scheduleUpdate();
    return true;
}

void CopyRoomBox::addSlots(const Rect& heading)
{
    for (int i = 0; i < CopyResultData::Boxes; ++i)
    {
        Node* frame = putPicture(this, "Copy/copyResultPropBox.png", {90, 90}).anchor(0, 1);
        const Rect size = getNodeRect(frame);
        Placed(frame).at(
            heading.right() + 10 - (size.width + 30) * (Columns - i % Columns),
            heading.y - 40 - (size.height + 60) * (i / Columns));
        m_slots[i].middle = getNodeMidPoint(frame);
        m_slots[i].button = put(this, stillButton("Copy/unknown.png", {this, [=, this] { onClosedBox(i); }}))
                                .anchor(0.5f, 0.5f)
                                .at(m_slots[i].middle);
    }
}

CopyResultInfo* CopyRoomBox::findUnplaced(const std::function<bool(const CopyResultInfo&)>& matches) const
{
    for (CopyResultInfo& reward : m_rewards)
        if (reward.isSelf != CopyResultInfo::Placed && matches(reward)) return &reward;
    return nullptr;
}

CopyResultInfo* CopyRoomBox::findOwnUnplaced() const
{
    return findUnplaced(isOwn);
}

void CopyRoomBox::onClosedBox(int slot)
{
    if (std::ranges::none_of(m_rewards, isOwn)) return ShowTexttip(text(CopyText::NoBoxOfYours), Red);
    const CopyResultInfo* reward = findOwnUnplaced();
    // All his rewards are placed already, so the touch does nothing.
    if (!reward) return;
    m_pickedByItself = false;
    pick(slot, *reward);
}

// The slot with the reward's own number, if it is free, so that the members don't all reach for the first.
void CopyRoomBox::pickByItself()
{
    m_pickedByItself = true;
    const CopyResultInfo* reward = findOwnUnplaced();
    const auto firstFree = std::ranges::find(m_slots, nullptr, &Slot::reward);
    if (!reward || firstFree == m_slots.end()) return;
    // The reward's index in the array, which all eight slots can match: the sixth reward tries
    // slot 5 first, and takes the first free one if that is filled.
    const int own = int(reward - m_rewards.data());
    pick(m_slots[own].reward ? int(firstFree - m_slots.begin()) : own, *reward);
}

void CopyRoomBox::pick(int slot, const CopyResultInfo& reward)
{
    // The server counts boxes from 1. Nothing is marked here, so until its notice arrives the same
    // reward is still the next to be picked.
    ask(MessageId::ChooseRewardBox, slot + 1, reward.itemId);
    m_since = stopwatchSeconds();
}

void CopyRoomBox::onPickRefused()
{
    // A choice made by hand isn't repeated, so that the player can choose again. The 10 retries
    // are shared by all his rewards, as the count isn't reset.
    if (!m_pickedByItself || m_retries >= MostRetries) return;
    ++m_retries;
    pickByItself();
}

void CopyRoomBox::onPlaced(const CReadNetData& packet)
{
    int number = 0, owner = 0, itemId = 0;
    packet.read(number, owner, itemId);
    // Back to an index from 0; a number below 1 is taken as the first box.
    const int slot = std::max(number, 1) - 1;

    const auto isMeant = [=](const CopyResultInfo& one) {
        return one.itemId == itemId && one.playerBaseId == owner;
    };
    // A member may own the same item twice. Since placed rewards are skipped, the second notice
    // finds the second one.
    if (CopyResultInfo* reward = findUnplaced(isMeant))
    {
        // Checked before anything changes, so a notice for a filled or nonexistent box leaves both
        // the reward and the count untouched.
        if (slot >= CopyResultData::Boxes || m_slots[slot].reward)
            return showNotice(text(CopyText::BoxTaken));
        place(m_slots[slot], *reward);
        --m_unannounced;
        if (isOwn(*reward)) putEffect(this, CopyEffect::Chest, m_slots[slot].middle);
    }
    // With five owned rewards the fifth placement brings the count to 0, and fill sets out the
    // other three.
    if (m_unannounced == 0) fill();
}

void CopyRoomBox::place(Slot& slot, CopyResultInfo& reward)
{
    // Overwrites the server's mark, which is why this class tells own rewards by the player's id
    // instead.
    reward.isSelf = CopyResultInfo::Placed;
    slot.reward = &reward;
    if (slot.button) slot.button->removeFromParent();
    // The handler keeps a reference to the slot, which is sound because the slots are a member
    // array that lasts as long as this node.
    slot.button = put(this, stillButton(reward.getChestPicture(), {this, [this, &slot] { onChest(slot); }}))
                      .anchor(0.5f, 0.5f)
                      .at(slot.middle);
    if (hasOwner(reward))
        put(this, fitted(label(reward.playerName), 105))
            .anchor(0.5f, 1)
            .at(slot.middle.x, getNodeRect(slot.button).y - 20);
}

void CopyRoomBox::fill()
{
    m_revealPending = true;
    m_since = stopwatchSeconds();
    for (Slot& slot : m_slots)
    {
        CopyResultInfo* reward =
            slot.reward ? nullptr : findUnplaced([](const CopyResultInfo&) { return true; });
        if (reward) place(slot, *reward);
    }
}

void CopyRoomBox::reveal()
{
    for (const Slot& slot : m_slots)
        if (slot.button && slot.reward && slot.reward->itemId != 0)
            slot.button->replaceNormal(getItemSprite(slot.reward->itemId));
    m_revealPending = false;
    m_revealed = true;
    // From here the clock measures the countdown.
    m_since = stopwatchSeconds();
    tell(MessageId::DungeonResult);
}

void CopyRoomBox::update(float)
{
    if (m_revealPending && stopwatchSeconds() - m_since >= SecondsToReveal) reveal();
    // After fill no unplaced reward is left to pick, so this call can't restart the clock during
    // the countdown.
    if (stopwatchSeconds() - m_since >= SecondsToPick) pickByItself();
    // Measured from the opening, not from m_since, so that repeated picks can't put it off.
    if (!m_revealed && !m_revealPending && stopwatchSeconds() - m_openedAt >= SecondsToFill) fill();
    if (m_revealed && !m_hasLeft) countDown();
}

void CopyRoomBox::countDown()
{
    // Taken from the clock rather than counted down, so slow frames don't stretch it: 4 seconds
    // after the reveal it gives 11.
    const int secondsLeft = int(m_since + LeaveButtons::Seconds - stopwatchSeconds());
    // Set before leaving, so that update doesn't ask to leave again.
    m_hasLeft = secondsLeft <= 0;
    if (m_hasLeft) return leaveResult();
    m_buttons->showSecondsLeft(secondsLeft);
    m_buttons->setVisible(true);
}

void CopyRoomBox::onChest(const Slot& slot)
{
    // Before the reveal a tooltip would give the item away.
    if (!m_revealed) return;
    const Rect box = slot.button->boundingBox();
    ShowTooltipByItemId(
        toWorldSpace({box.x, box.y}), slot.reward->itemId, TOOLTIP_NOTIFY_NONE, {}, slot.reward->number);
}
