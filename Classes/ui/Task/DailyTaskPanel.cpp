/*
 * Shows the daily tasks as cards with one detail below, and keeps both in step with the server.
 * init builds the frame, starts listening and asks for the list; the header and the cards wait
 * until onList has it. Later messages are written into the mediator's records first, and showCards
 * and showDetail then rebuild their nodes from these. The lit card and the open detail are kept as
 * separate ids, since they can differ: a new list may light a card without opening it.
 */
#include "ui/Task/DailyTaskPanel.h"

#include "common/Saturated.h"
#include "common/Texts.h"
#include "game/Effect/EffectIds.h"
#include "game/guide/GuideResultManager.h"
#include "game/quests/QuestNotices.h"
#include "game/quests/TaskMediator.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Task/DailyTaskCard.h"
#include "ui/Task/DailyTaskDetail.h"
#include "ui/Task/TaskTexts.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/Countdown.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int Columns = 5;
constexpr std::size_t MostCards = 2 * Columns;

constexpr int CardsElement = 936;     // of the tutorial
constexpr int RefreshQuestion = 24;   // a consumption tag
constexpr int UpgradeEffect = 153, FailureEffect = 154;

TaskMediator& quests()
{
    return *World::getInstance()->getTaskMed();
}

void raiseRewards(BaseTask& task)   // by a star
{
    // Each star adds a fifth to the result of the one before: 100 becomes 120, then 144.
    for (int* reward : {&task.rewardMoney, &task.rewardExperience}) *reward = saturated(*reward * 1.2);
}

// Two rows of five, with the first five cards in the row of higher y. Neighbours overlap by at
// least 15, and by more if the row would not fit: in a box 876 wide, cards of 180 are 165 apart,
// but cards of 200 only 164, as (876 - 20 - 200) / 4 is less than 185.
Point placeOfCard(const Rect& box, int index, Size card)
{
    const float half = box.height / 2, margin = (half - card.height) / 2;
    const float step = std::min(card.width - 15, (box.width - 20 - card.width) / (Columns - 1));
    return {
        box.x + 10 + step * (index % Columns),
        std::trunc(box.y + margin + (index < Columns ? half - 35 : -15))};
}
}

DailyTaskPanel* DailyTaskPanel::create()
{
    return created(new DailyTaskPanel);
}

bool DailyTaskPanel::init()
{
    if (!ScreenFrame::init(text(DailyText::Title))) return false;
    announceEnd();
    const std::string lower = "DailyTask/box1.png", upper = "DailyTask/box.jpg";
    const Size lowerSize = pictureSize(lower, {876, 162}), upperSize = pictureSize(upper, {876, 314});
    // The lower picture is put at 42, 42, so the detail keeps a margin of 10 on each side of it.
    m_detailBox = {52, 52, lowerSize.width - 20, lowerSize.height - 20};
    m_cardsBox = {42, 213, upperSize.width, upperSize.height};
    const float width = getContentSize().width - 80;
    putBox(this, {40, 40, width, 166});
    putPicture(this, lower).at(42, 42);
    m_hint = caption(putBox(this, m_detailBox), text(DailyText::ChooseOne));
    putBox(this, {40, 211, width, 318});
    putPicture(this, upper).at(m_cardsBox.x, m_cardsBox.y);
    put(this, m_cards = Node::create());
    put(this, m_detail = Node::create()).at(m_detailBox.x, m_detailBox.y);
    const Rect closeButton = getCloseButton()->boundingBox();
    CommonHelpButton::create(
        this, CommonHelpButton::Square, CommonHelpButton::DailyTasks,
        {closeButton.x - 30, closeButton.y + 40});

    using GuideWindow::DailyTasks;
    tutorial().AddUI(this, DailyTasks);
    tutorial().AddUIElement(
        this, m_cards, Rect{65, 237, 837, 252}, ElementKind::Button, DailyTasks, CardsElement);
    tutorial().AddUIElement(this, getCloseButton(), ElementKind::Button, DailyTasks, GuideElement::Close);

    // The listeners are in place before the list is asked for, so that its arrival can't be
    // missed.
    listen(QuestNotice::DailyTasksReplaced, &DailyTaskPanel::onList);
    listen(UiNotice::DailyTaskStatus, &DailyTaskPanel::onStatus);
    listen(UiNotice::UpgradeDailyTask, &DailyTaskPanel::onUpgraded);
    listen(UiNotice::FinishDailyTask, &DailyTaskPanel::onStatusWithProgress);
    listen(UiNotice::GiveUpDailyTask, &DailyTaskPanel::onStatusWithProgress);
    ask(MessageId::DailyTasks);
    return true;
}

void DailyTaskPanel::close()
{
    // Told here and not in the button's click, so the tutorial also moves on when applyStatus
    // closes the panel.
    tutorial().SetClickUIElement(GuideWindow::DailyTasks, GuideElement::Close);
    ScreenFrame::close();
}

// What it shows

void DailyTaskPanel::addHeader()
{
    // m_quota and m_countdown are null until this has run. onList calls it once, before it uses
    // either of them.
    m_quota = label("", 20, Green);
    const Rect line = put(this, Line::create({label(text(DailyText::DoneToday), 20), m_quota}))
                          .anchor(0, 1)
                          .at(60, 509)
                          ->boundingBox();
    const float y = line.middle().y;

    Label* time = label("", 20, Green);
    m_countdown = Countdown::on(time);
    const Node* renewal = put(this, Line::create({label(text(DailyText::NewOnesIn), 20), time}, 10))
                              .anchor(0, 0.5f)
                              .at(getContentSize().width / 2 + 10, y);
    // Without the privileges a picture takes the place of the refresh button.
    Node* refresh = Sprite::create("DailyTask/vipTip.png");
    if (hasDailyTaskPrivileges())
        refresh =
            textButton(text(DailyText::Refresh), {this, &DailyTaskPanel::onRefresh}, {}, buttonSize(0.7f));
    put(this, refresh).anchor(0, 0.5f).at(renewal->boundingBox().right() + 20, y);
}

void DailyTaskPanel::showQuota()
{
    constexpr int All = TaskMediator::DailyTasksADay;
    // The record counts what is left, while the label shows what is done: out of 10 with 3 left it
    // reads 7/10.
    m_quota->setText(formatText("%d/%d", int64_t(All) - quests().getDailyTaskFinishTimes(), All));
}

void DailyTaskPanel::showCards()
{
    m_cards->removeAllChildren();
    for (int index = 0; const PlayerTask* task : getShownTasks())
    {
        // The click keeps the id and not the pointer, which leads into the mediator's vector and
        // may be stale by the time of the click.
        const int id = task->playerTaskId;
        Node* card = DailyTaskCard::create(*task, id == m_highlighted, {this, [=, this] { select(id); }});
        // The lit card gets z 1 and the others 0, so its overlapping neighbours don't cover it.
        put(m_cards, card)
            .at(placeOfCard(m_cardsBox, index++, card->getContentSize()))
            .z(id == m_highlighted);
    }
}

void DailyTaskPanel::showDetail()
{
    // An id that is no longer among the shown tasks counts as no choice: the hint comes back and
    // the detail stays empty.
    const PlayerTask* task = m_detailed ? findTask(*m_detailed) : nullptr;
    m_hint->setVisible(!task);
    m_detail->removeAllChildren();
    if (task)
        put(m_detail,
            DailyTaskDetail::create(this, {m_detailBox.width, m_detailBox.height}, *task, isSomeUnderWay()));
}

void DailyTaskPanel::select(int playerTaskId)
{
    m_highlighted = m_detailed = playerTaskId;
    showCards();
    showDetail();
    tutorial().SetClickUIElement(GuideWindow::DailyTasks, CardsElement);
}

void DailyTaskPanel::onRefresh()
{
    const std::string question = text(DailyText::AskToRefresh) + "\n" + text(DailyText::PaidInGold);
    whileDailyTasksAreLeft(this).confirm(question, {text(DailyText::Refresh), RefreshQuestion}).then([] {
        ask(MessageId::RefreshDailyTasks);
    });
}

// The tasks

std::vector<PlayerTask*> DailyTaskPanel::getShownTasks() const
{
    std::vector<PlayerTask*> shown;
    // Until this panel has received its list, whatever the mediator already holds is left out. As
    // findTask searches this result, status messages that come too early are ignored as well.
    for (PlayerTask& task : quests().getDailyTaskVec())
        if (m_hasList && shown.size() < MostCards) shown.push_back(&task);
    return shown;
}

PlayerTask* DailyTaskPanel::findTask(int playerTaskId) const
{
    for (PlayerTask* task : getShownTasks())
        if (task->playerTaskId == playerTaskId) return task;
    return nullptr;
}

bool DailyTaskPanel::isSomeUnderWay() const
{
    // This looks at all the records, so a task under way beyond the ten cards still blocks the
    // others.
    return std::ranges::any_of(quests().getDailyTaskVec(), isUnderWay);
}

// The server's messages

void DailyTaskPanel::onList()
{
    constexpr int BeyondAnyReward = 200;   // more stars than this raise no reward any further
    // The first star raises nothing: 3 stars mean two raises, from 100 to 144. The raised rewards
    // are written back into the records, so this must run just once for each fresh list.
    for (PlayerTask& task : quests().getDailyTaskVec())
        for (int star = 1; star < std::min(task.upgradeTimes, BeyondAnyReward); ++star)
            raiseRewards(task.baseTask);

    // m_hasList must be true before getShownTasks is called below, or the list would appear empty.
    if (!std::exchange(m_hasList, true)) addHeader();
    showQuota();
    m_countdown->start(std::max(quests().getDailyTaskRefreshTime(), 0));

    // A new list closes the detail. A task under way has its card lit, the last one if there are
    // several, but the hint stays until the player clicks a card.
    m_highlighted = m_detailed = std::nullopt;
    for (const PlayerTask* task : getShownTasks())
        if (isUnderWay(*task)) m_highlighted = task->playerTaskId;
    showCards();
    showDetail();
    if (m_highlighted) tutorial().SetClickUIElement(GuideWindow::DailyTasks, CardsElement);
}

void DailyTaskPanel::onStatus(const CReadNetData& packet)
{
    int id, status;
    if (packet.read(id, status)) applyStatus(id, status);
}

void DailyTaskPanel::onStatusWithProgress(const CReadNetData& packet)
{
    int id, status, progress;
    if (!packet.read(id, status, progress)) return;
    // The progress is stored first, because applyStatus rebuilds the detail from the record.
    if (PlayerTask* task = findTask(id); task && !task->playerTaskCounterList.empty())
        task->playerTaskCounterList.front().counterNumber = progress;
    applyStatus(id, status);
}

void DailyTaskPanel::applyStatus(int playerTaskId, int status)
{
    PlayerTask* task = findTask(playerTaskId);
    if (!task) return;
    // The old status decides whether the task has just been finished: a repeated Done must not
    // take a second one off the quota.
    const bool wasDone = std::exchange(task->status, status) == TaskStatus::Done;
    if (status == TaskStatus::Done && !wasDone)
    {
        int& left = quests().getDailyTaskFinishTimes();
        if (left > 0) --left;
        showQuota();
        // The card loses its light, but m_detailed stays, so the detail now shows the task as
        // done.
        m_highlighted.reset();
        showOutcome(EffectId::QuestDone);
    }
    if (isUnderWay(*task)) showOutcome(EffectId::QuestTaken);
    showCards();
    showDetail();

    const std::vector<PlayerTask>& all = quests().getDailyTaskVec();
    // This counts all the records, not just the ten shown. The vector can't be empty here, as a
    // task was found in it above. Closing comes last, after the drawing.
    if (std::ranges::count(all, TaskStatus::Done, &PlayerTask::status) == std::ssize(all)) close();
}

void DailyTaskPanel::onUpgraded(const CReadNetData& packet)
{
    constexpr int Success = 0, Failure = 1;
    int id, stars, result;
    if (!packet.read(id, stars, result)) return;
    // Only a shown task has its record changed; the effect and the tip appear in either case.
    if (PlayerTask* task = findTask(id))
    {
        task->upgradeTimes = stars;
        if (result == Failure)
            task->failFlag = 1;
        else
            raiseRewards(task->baseTask);
    }
    putEffect(this, result == Success ? UpgradeEffect : FailureEffect, getScreenMiddle());
    result == Success ? ShowTexttip(text(DailyText::StarAdded), Green)
                      : ShowTexttip(text(DailyText::StarFailed), Red);
    // The cards show neither stars nor rewards, so only the detail is rebuilt.
    showDetail();
}

void DailyTaskPanel::showOutcome(int effectId)
{
    putEffect(this, effectId, getScreenMiddle() - Point{0, 200}, 100);
}
