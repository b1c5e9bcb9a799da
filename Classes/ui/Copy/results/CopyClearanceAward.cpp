/*
 * Runs one reward box through its stages: card, chest, item. The boxes share the screen's reward
 * array and its count of opened boxes, and keep in step through notices: OwnBoxOpened restarts
 * their clocks and, once the player's own are all open, turns the rest; RevealBoxes then shows the
 * items. Touches and the clock in update lead through the same steps.
 */
#include "ui/Copy/results/CopyClearanceAward.h"

#include "engine/base/Stopwatch.h"
#include "game/Effect/Effect.h"
#include "game/world/Music.h"
#include "net/Requests.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/Copy/CopyPieces.h"
#include "ui/Copy/results/CopyResult.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/buttons/UIGButton.h"

#include <span>

namespace
{
constexpr float Side = 62;
constexpr int FaceTag = 1;   // the card, the chest or the item
constexpr int ChestSound = 30012, ItemSound = 30013;
constexpr int SecondsToTurn = 5, SecondsToReveal = 2;
}

CopyClearanceAward* CopyClearanceAward::create(CopyResult& screen, int slot)
{
    return created(new CopyClearanceAward(screen, slot));
}

bool CopyClearanceAward::init()
{
    Placed(this).size(Side, Side).anchor(0.5f, 0.5f);
    put(this, stillButton("Copy/unknown.png", {this, &CopyClearanceAward::onCard})).center().tag(FaceTag);
    listen(CopyNotice::RevealBoxes, &CopyClearanceAward::reveal);
    listen(CopyNotice::OwnBoxOpened, &CopyClearanceAward::onOwnBoxOpened);
    listen(UiNotice::TakeAllResults, &CopyClearanceAward::onAllTaken);
    return true;
}

CopyResultInfo& CopyClearanceAward::getReward() const
{
    // Looked up afresh on each call, since onCard may swap the rewards between slots.
    return m_screen.getCopyResultData().copyResultInfo[m_slot];
}

void CopyClearanceAward::setStart()
{
    m_since = stopwatchSeconds();
    scheduleUpdate();
}

void CopyClearanceAward::update(float)
{
    if (!m_turned && stopwatchSeconds() - m_since >= SecondsToTurn)
    {
        turn();
        // Somebody else's reward just shows its chest; it isn't counted as opened.
        if (getReward().isSelf != CopyResultInfo::Own) return;
        openForPlayer();
        finishIfLast();
    }
    if (m_done && !m_revealed && stopwatchSeconds() - m_since >= SecondsToReveal) revealAll();
}

void CopyClearanceAward::onCard()
{
    const auto rewards = std::span(m_screen.getCopyResultData().copyResultInfo).first(CopyResult::Boxes);
    const auto own = std::ranges::find(rewards, CopyResultInfo::Own, &CopyResultInfo::isSelf);
    // Brings the player's next reward under the card he touched. With his reward in slot 2 and a
    // touch on slot 0, the two trade places, and slot 2 later shows what slot 0 held. This must
    // come before turn, which picks the chest's picture from the reward.
    if (own != rewards.end()) std::swap(*own, getReward());
    turn();
    if (own != rewards.end()) openForPlayer();
    notify(CopyNotice::OwnBoxOpened);
}

void CopyClearanceAward::onChest()
{
    if (m_done && getReward().isSelf == CopyResultInfo::Opened) revealAll();
}

void CopyClearanceAward::onOwnBoxOpened()
{
    // Restarted even when own boxes remain, so after each opening the player has the full 5
    // seconds again for his next card.
    m_since = stopwatchSeconds();
    if (m_done || !m_screen.areOwnBoxesOpen()) return;
    turn();
    m_done = true;
}

void CopyClearanceAward::onAllTaken()
{
    turn();
    // Counts boxes that aren't the player's as well, so the count may pass the number of his own;
    // areOwnBoxesOpen therefore compares with >=.
    openForPlayer();
    finishIfLast();
}

void CopyClearanceAward::turn()
{
    m_since = stopwatchSeconds();
    // A second call restarts the clock but leaves the chest alone.
    if (std::exchange(m_turned, true)) return;
    removeChildByTag(FaceTag);
    put(this, stillButton(getReward().getChestPicture(), {this, &CopyClearanceAward::onChest}))
        .center()
        .tag(FaceTag);
}

void CopyClearanceAward::openForPlayer()
{
    Placed(putEffect(this, CopyEffect::Chest, {Side / 2, Side / 2})).z(100);
    playSound(ChestSound);
    getReward().isSelf = CopyResultInfo::Opened;
    m_screen.countOpenedBox();
}

void CopyClearanceAward::finishIfLast()
{
    if (!m_done && m_screen.areOwnBoxesOpen()) notify(CopyNotice::OwnBoxOpened);
}

void CopyClearanceAward::revealAll()
{
    tell(MessageId::DungeonResult);
    notify(CopyNotice::RevealBoxes);
}

void CopyClearanceAward::reveal()
{
    if (std::exchange(m_revealed, true)) return;
    CopyResultInfo& reward = getReward();
    // The state has to be read before the next line overwrites it: the sound belongs to boxes
    // opened for the player.
    if (reward.isSelf == CopyResultInfo::Opened) playSound(ItemSound);
    reward.isSelf = CopyResultInfo::Revealed;
    m_turned = m_done = true;

    removeChildByTag(FaceTag);
    ItemFrame* item = put(this, reward.itemId != 0 ? ItemFrame::create(reward.itemId, 0) : nullptr).center();
    // A reward with item id 0 has no frame, and its place stays empty.
    if (!item) return;
    item->setListener(this);
    item->setEnableDrag(false);
    item->setEnableQualityFrame(false);
}

void CopyClearanceAward::onClick(ItemFrame* frame)
{
    ShowTooltipByItemId(
        frame->getTouchPoint(), frame->getItemId(), TOOLTIP_NOTIFY_NONE, {}, getReward().number);
}
