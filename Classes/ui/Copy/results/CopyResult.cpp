/*
 * Ends a lone player's dungeon in stages driven by afterCounting: the tray of boxes slides in, the
 * boxes start their clocks, and a countdown then leads out. A null m_arrival means that the tray
 * is still sliding. Opening all boxes is a request, and from the question until its outcome
 * m_promptOpen holds the countdown. The boxes hear the same TakeAllResults notice and open
 * themselves.
 */
#include "ui/Copy/results/CopyResult.h"

#include "common/Texts.h"
#include "common/nodes/NodeEffects.h"
#include "common/nodes/NodeGeometry.h"
#include "common/nodes/Screen.h"
#include "engine/actions/Actions.h"
#include "engine/base/Stopwatch.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Copy/CopyTitleView.h"
#include "ui/Copy/results/AllBoxesQuestion.h"
#include "ui/Copy/results/CopyClearanceAward.h"
#include "ui/Copy/results/LeaveButtons.h"
#include "ui/Pay/PayNotices.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/texttip.h"

CopyResult* CopyResult::create()
{
    return created(new CopyResult);
}

CopyResult::CopyResult()
    : ResultScreen(
          {.background = "Copy/copyResultBg.png",
           .margin = 50,
           .scoreDepth = 192,
           .gainsGap = 30,
           .steps = 100},
          315)
{}

CopyResult::~CopyResult()
{
    CopyTitleView::clearCopyTime();
}

bool CopyResult::init()
{
    if (!ResultScreen::init()) return false;
    listen(UiNotice::TakeAllResults, &CopyResult::onAllTaken);
    listen(PayNotice::Closed, &CopyResult::onPromptClosed);
    m_takeAll.onFailure({this, &CopyResult::onTakeAllFailed});
    return true;
}

void CopyResult::addRewards()
{
    const Rect board = m_board->getBackground();
    const Rect title = getNodeRect(putPicture(this, "Copy/copyResultReward.png", {170, 40})
                                       .anchor(1, 1)
                                       .at(board.right() - 20, board.top() - 300));
    m_vipMark = putPicture(this, "Copy/vipTip.png").anchor(1, 0).at(title.x - 5, title.y + 3).visible(false);

    m_tray = put(this, Node::create());
    // The frames are laid from right to left, each 20 before the last, so slot 0 is the rightmost.
    // Frames 90 wide have their right edges 20, 130, 240 and 350 from the board's right.
    m_lastFrame.x = board.right();
    for (int slot = 0; slot < Boxes; ++slot)
    {
        const Node* frame = putPicture(m_tray, "Copy/copyResultPropBox.png", {90, 90})
                                .anchor(1, 1)
                                .at(m_lastFrame.x - 20, title.y - 20);
        m_boxes.push_back(put(m_tray, CopyClearanceAward::create(*this, slot)).at(getNodeMidPoint(frame)));
        m_lastFrame = getNodeRect(frame);
        // Adds 1 for each reward of the player's; areOwnBoxesOpen measures against this sum.
        m_own += getCopyResultData().copyResultInfo[slot].isSelf == CopyResultInfo::Own;
    }
    // Far enough to the right for the whole row: 4 * 110 = 440 for frames 90 wide, plus the
    // screen's offset.
    m_slideOffset = int((m_lastFrame.width + 20) * Boxes) + int(getScreenOffsetX());
    m_tray->setPositionX(m_slideOffset);

    m_buttons = put(this, LeaveButtons::create(player().lastCopyId)).visible(false);
}

void CopyResult::stamp(Node* grade)
{
    const Point place = grade->getPosition() - Point{0, 20};
    // The grade starts three times its size and 400 too high, then drops and shrinks within 0.1
    // seconds; the shake follows the landing.
    Placed(grade).scale(3).anchor(0.5f, 0.3f).at(place + Point{0, 400});
    grade->runAction(act::sequence(
        {act::spawn({act::scaleTo(0.1f, 1), act::moveTo(0.1f, place)}),
         act::call(this, [this] { runEffect_ShakeY(this, 15, 0.25f, 3); })}));
}

void CopyResult::afterCounting()
{
    if (!m_arrival) slideBoxes();
    // Not an else: the call in which the boxes arrive also makes the first check of the countdown.
    if (m_arrival) countDown();
}

void CopyResult::slideBoxes()
{
    if (m_slideOffset < 1) onBoxesArrived();
    m_tray->setPositionX(std::max(m_slideOffset, 0));
    // Each call moves the tray one further than the last: 10, 11, 12 and so on. An offset of 440
    // is down to 20 after 21 calls and to -11 after 22, so the 23rd sees the arrival. The max
    // above keeps the tray from passing its place.
    m_slideOffset -= m_slideSpeed++;
}

void CopyResult::onBoxesArrived()
{
    // Set first, as it ends the slide and starts the 4 seconds before the countdown.
    m_arrival = stopwatchSeconds();
    m_board->showGains();
    Placed(m_vipMark).visible(true);
    for (CopyClearanceAward* box : m_boxes) box->setStart();

    UIGButton* takeAll =
        put(this, button("ButtonNormal1.png", "ButtonSelect1.png", this, &CopyResult::onTakeAll))
            .anchor(1, 0.5f)
            .at(m_tray->getPositionX() + m_lastFrame.x - 40, m_lastFrame.middle().y);
    caption(takeAll, text(CopyText::TakeAllAbove)).center(0, 5).anchor(0.5f, 0);
    caption(takeAll, text(CopyText::TakeAllBelow)).center(0, -5).anchor(0.5f, 1);
}

// It rests while the player waits to enter the next dungeon, and begins anew when this one could not be left.
void CopyResult::countDown()
{
    const int64_t now = stopwatchSeconds();
    if (m_secondsLeft == 0 && (m_allTaken || now - *m_arrival >= 4))
    {
        m_buttons->setVisible(true);
        m_secondsLeft = LeaveButtons::Seconds;
        m_lastTick = now;
    }
    const bool rests = m_promptOpen || LoadingManager::Instance()->IsLoading();
    if (m_secondsLeft == 0 || now - m_lastTick < 1 || rests) return;

    // The missed time isn't made up: after a rest of 10 seconds one second is taken off, not ten.
    m_lastTick = now;
    m_buttons->showSecondsLeft(--m_secondsLeft);
    if (m_secondsLeft == 0) leaveResult();
}

void CopyResult::onTakeAll()
{
    if (m_takeAll.isPending()) return;
    if (m_allTaken) return ShowTexttip(text(CopyText::AllTaken), Red);
    // Stays set when the player agrees, so that the countdown also waits for the answer.
    // Cancelling, success, a timeout or the closing of the pay prompt clears it.
    m_promptOpen = true;
    askToOpenAllBoxes({this, &CopyResult::takeAll}, {this, &CopyResult::onPromptClosed});
}

void CopyResult::takeAll()
{
    // Sends the request just when a new wait has begun, so one wait doesn't send it twice.
    if (m_takeAll.begin(MessageId::TakeAllResults)) tell(MessageId::TakeAllResults);
}

void CopyResult::onAllTaken()
{
    m_promptOpen = false;
    // Also lets the countdown begin without the 4 seconds' wait.
    m_allTaken = true;
}

// A refusal offers to buy gold, and the countdown waits for that prompt too.
void CopyResult::onTakeAllFailed(int error)
{
    // No prompt follows a timeout, so nothing else would clear the flag. After other errors
    // onPromptClosed does it.
    if (error == LoadingManager::TimedOut) m_promptOpen = false;
}
