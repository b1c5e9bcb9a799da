/*
 * Lists what the rounds of a sweep bring and runs the countdown beside them. The update method
 * counts whole seconds by the stopwatch and asks the server for results; replies and offline
 * rounds both end in append, which fills the list and calls the owner's handler. Once the time is
 * over it sends notices, and for a room its own onStopped turns the stop notice into the one that
 * the window waits for.
 */
#include "ui/Copy/sweeps/CopySweepReward.h"

#include "common/Texts.h"
#include "common/text/TimeText.h"
#include "engine/base/Stopwatch.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/CopyClearProto.pb.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/Copy/sweeps/SweepRounds.h"
#include "ui/Copy/sweeps/SweepRules.h"
#include "ui/Copy/sweeps/SweepTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Colors.h"

CopySweepReward* CopySweepReward::create(bool multi)
{
    return created(new CopySweepReward, multi);
}

bool CopySweepReward::init(bool multi)
{
    m_multi = multi;
    m_rounds = put(this, SweepRounds::create(SweepText::Round, true));
    m_countdown = put(this, Node::create());
    put(m_countdown, label(text(SweepText::TimeLeft), 20, {220, 201, 146})).anchor(0, 0).at(335, 428);
    m_time = caption(putBox(m_countdown, {335, 333, 290, 60}), "", 35, Yellow);
    m_hint = putPicture(m_countdown, "Copy/sweepTip.png").anchor(0, 1).at(340, 75).visible(!multi);

    listen(UiNotice::SweepResult, &CopySweepReward::onReply);
    listen(UiNotice::FinishSweep, &CopySweepReward::onReply);
    listen(CopyNotice::OfflineRounds, &CopySweepReward::onOfflineRounds);
    if (multi) listen(UiNotice::StopSweeps, &CopySweepReward::onStopped);
    scheduleUpdate();
    return true;
}

void CopySweepReward::setSweepTime(int seconds)
{
    m_seconds = seconds;
    // Without a last tick the next update only takes the starting time and counts nothing.
    m_lastTick.reset();
}

void CopySweepReward::setFirstVisble(bool visible)
{
    m_countdown->setVisible(visible);
    Placed(m_hint).visible(visible);
}

bool CopySweepReward::hasRounds() const
{
    return !m_rounds->isEmpty();
}

void CopySweepReward::onReply(const CReadNetData& packet)
{
    append(packet.parse<proto::CopyClear::CopyClear>());
}

void CopySweepReward::onOfflineRounds(const proto::CopyClear::CopyClear& message)
{
    append(message);
}

void CopySweepReward::append(const proto::CopyClear::CopyClear& message)
{
    // A reply without rounds changes nothing, so the owner's handler is not called for it.
    if (m_rounds->append(message) == 0) return;
    m_listed();
    if (m_multi) tell(MessageId::RoomList);   // for the entries that are left
}

void CopySweepReward::update(float)
{
    // The last tick stays as it is while the node is hidden, so the time spent hidden is counted
    // at once when it shows again.
    if (!isVisible()) return;
    // Whole seconds since the start: any sooner the server has no round yet, and the end would cancel it.
    const int64_t now = stopwatchMilliseconds();
    const int64_t seconds = m_lastTick ? (now - *m_lastTick) / 1000 : 0;
    if (m_lastTick && seconds < 1) return;

    // The tick moves by the seconds counted, not to the present: after 2,300 ms it moves by 2,000,
    // and the other 300 count towards the next second.
    m_lastTick = m_lastTick ? *m_lastTick + 1000 * seconds : now;
    if (seconds > 0) countDown(seconds);
    m_time->setText(hoursText(m_seconds));
    announceIfOver();
}

// Many seconds pass at once when the game comes back from the background.
void CopySweepReward::countDown(int64_t seconds)
{
    // With 5 seconds left and 8 gone this gives -1, and it stays there.
    m_seconds = int(std::max<int64_t>(std::max(m_seconds, 0) - seconds, -1));
    const bool isFast = hasFastSweep(m_multi ? FastFrom::Room : FastFrom::Dungeon);
    // A slow sweep asks at full minutes, the last time at 0; -1 % 60 is -1, so after that it falls
    // silent. A jump of several seconds may have passed over a full minute and therefore asks,
    // too.
    if (isFast || seconds > 1 || m_seconds % 60 == 0)
        tell(m_multi ? MessageId::SweepsResult : MessageId::SweepResult);
}

void CopySweepReward::announceIfOver()
{
    // The notice is repeated each second until the countdown is hidden.
    if (m_seconds > 0 || !m_countdown->isVisible()) return;
    notify(CopyNotice::SweepTimeOver);
    // The 1 says that the time ran out; MultiCopySweep::onEnded books the rounds only for this
    // value.
    if (m_multi) notify(UiNotice::StopSweeps, 1);
}

void CopySweepReward::onStopped(int value)
{
    // Hidden before the notice goes out, so that announceIfOver does not tell of the end again.
    setFirstVisble(false);
    notify(CopyNotice::SweepsEnded, value);
}
