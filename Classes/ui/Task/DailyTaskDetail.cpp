/*
 * Lays out one daily task from its own copy of the record and turns the buttons into requests.
 * Accepting, going, handing in, adding a star and finishing at once first pass
 * whileDailyTasksAreLeft; giving up is asked for directly. Nothing here changes the status: the
 * panel hears the server's answer and builds a new detail from the updated record.
 */
#include "ui/Task/DailyTaskDetail.h"

#include "common/Saturated.h"
#include "common/Texts.h"
#include "game/quests/QuestGoals.h"
#include "game/quests/TaskMediator.h"
#include "game/vip/VIPMediator.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Task/DailyTaskCard.h"
#include "ui/Task/TaskTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr int MostStars = 5;

// The consumption tags of the questions
constexpr int StarQuestion = 13, FinishQuestion = 20;

std::string captionFor(int status)
{
    switch (status)
    {
    case TaskStatus::Offered:
        return text(TaskText::Accept);
    case TaskStatus::Running:
        return text(DailyText::Go);
    case TaskStatus::Done:
        return text(DailyText::Done);
    case TaskStatus::Ready:
        return text(TaskText::HandIn);
    default:
        return "";
    }
}
}

DailyTaskDetail*
DailyTaskDetail::create(GameWindow* panel, Size size, const PlayerTask& task, bool someIsUnderWay)
{
    return created(new DailyTaskDetail, panel, size, task, someIsUnderWay);
}

bool DailyTaskDetail::init(GameWindow* panel, Size size, const PlayerTask& task, bool someIsUnderWay)
{
    m_panel = panel;
    m_task = task;
    setContentSize(size);
    addTexts();
    addButtons(someIsUnderWay);
    return true;
}

void DailyTaskDetail::addTexts()
{
    constexpr float Left = 15, Gap = 25;
    const auto [width, height] = getContentSize();
    const BaseTask& quest = m_task.baseTask;

    // The name goes in first because its box places the rest: the stars follow its right edge, and
    // the notes and the goal hang from its lower edge.
    const Rect name = put(this, label(quest.name, 20)).anchor(0, 1).at(Left, height - 10)->boundingBox();
    Line* stars = put(this, Line::create({}, 10)).anchor(0, 0.5f).at(name.right() + 10, name.middle().y);
    // There are five pictures whatever the count: upgradeTimes 3 gives three of star1 and two of
    // star0, and anything above five simply lights them all.
    for (int star = 0; star < MostStars; ++star)
        stars->append(
            orRoom(Sprite::create(star < m_task.upgradeTimes ? "star1.png" : "star0.png"), {28, 28}));
    put(this, label(text(DailyText::StarsNote) + "\n" + text(DailyText::ColorsNote), 20))
        .anchor(1, 1)
        .at(width - 20, name.y);

    // Only the first counter is described, and a task without counters keeps the bare caption.
    const std::string goal =
        m_task.playerTaskCounterList.empty() ? "" : describeDailyGoal(m_task.playerTaskCounterList.front());
    const Rect target = put(this, label(text(TaskText::Target) + goal, 20))
                            .anchor(0, 1)
                            .at(Left, name.y - Gap)
                            ->boundingBox();

    // The rewards must end before the leftmost button. A running task has its give-up button in
    // column 3, so its lines get one column less than the others.
    const int buttons = m_task.status == TaskStatus::Running ? 3 : 2;
    Label* silver = label(formatText(DailyText::Silver, quest.rewardMoney), 20);
    // The spacer fills the silver up to a width of 110, so that short and long amounts take the
    // same room: a label 80 wide gets 30 more, one 120 wide gets 0 and not a negative size.
    Node* rest = Placed(Node::create()).size(std::max(110 - silver->getContentSize().width, 0.0f), 0);
    Node* rewards = fittedLines(
        getButtonX(buttons) - 10 - Left,
        {Line::create({label(text(DailyText::Reward), 20), Line::create({silver, rest})}, 20),
         label(formatText(DailyText::Experience, quest.rewardExperience), 20)},
        20);
    put(this, rewards).anchor(0, 1).at(Left, target.y - Gap);
}

void DailyTaskDetail::addButtons(bool someIsUnderWay)
{
    const Size narrow = buttonSize(0.7f);
    const auto place = [&](UIGButton* button, int fromRight) -> UIGButton* {
        return put(this, button).at(getButtonX(fromRight), 5);
    };
    const int status = m_task.status;
    // Done counts as taken here, which keeps the star button away from finished tasks.
    const bool isTaken = isUnderWay(m_task) || status == TaskStatus::Done;
    // someIsUnderWay is also true when this very task is the one under way, so a taken task must
    // not be covered by it.
    const bool isCovered = status == TaskStatus::Done || (someIsUnderWay && !isTaken);

    const TextStyle style{20, isCovered ? Faded : Pale};
    place(textButton(captionFor(status), {this, &DailyTaskDetail::onTaskButton}, style, narrow), 2)
        ->setEnableTouch(!isCovered, isCovered);
    if (status == TaskStatus::Running)
        place(textButton(text(TaskText::GiveUp), {this, &DailyTaskDetail::onGiveUp}, {}, narrow), 3);
    if (status != TaskStatus::Offered && status != TaskStatus::Done && status != TaskStatus::Ready)
        addFinishButton();
    if (!isTaken && m_task.upgradeTimes < MostStars)
        place(textButton(text(DailyText::AddStar), {this, &DailyTaskDetail::onAddStar}, {}, narrow), 1);
}

float DailyTaskDetail::getButtonX(int fromRight) const
{
    // Columns count from the right, starting at 1. With a width of 800 and buttons 100 wide,
    // column 1 is at 690 and column 2 at 580.
    return getContentSize().width - fromRight * (buttonSize(0.7f).width + 10);
}

void DailyTaskDetail::addFinishButton()
{
    // Without the privileges both states use the disabled picture, but the click stays connected;
    // onFinish makes the check itself.
    const auto picture = [](const std::string& state) {
        return "DailyTask/finishButton" + (hasDailyTaskPrivileges() ? state : "Disable") + ".png";
    };
    UIGButton* finish =
        put(this, button(picture("Normal"), picture("Select"), this, &DailyTaskDetail::onFinish))
            .anchor(1, 0)
            .at(getContentSize().width - 10, 5);
    caption(finish, text(DailyText::FinishAtOnce)).at(finish->getContentSize().width / 2, 43 / 2.0f);
}

void DailyTaskDetail::onTaskButton()
{
    // The last step uses this detail, so the chain belongs to it and not to the panel, unlike the
    // chains with a question.
    whileDailyTasksAreLeft(this).then([this] { proceed(); });
}

void DailyTaskDetail::proceed()
{
    // Other statuses send nothing. Going to the goal is no request either: it closes the panel and
    // leads the hero to the first counter's goal.
    if (m_task.status == TaskStatus::Offered)
        change(MessageId::AcceptDailyTask);
    else if (m_task.status == TaskStatus::Ready)
        change(MessageId::SubmitDailyTask);
    else if (m_task.status == TaskStatus::Running)
    {
        m_panel->close();
        if (!m_task.playerTaskCounterList.empty()) goToDailyGoal(m_task.playerTaskCounterList.front());
    }
}

// The request has no reply of its own: the task's new status answers it.
void DailyTaskDetail::change(MessageId::Id request)
{
    tell(request, m_task.playerTaskId);
    LoadingManager::Instance()->Enter({}, MessageId::DailyTaskStatus, 10, request);
}

// The questions belong to the panel: the server may have this detail replaced before they are answered.
void DailyTaskDetail::onAddStar()
{
    // Two gold for each star already there, but at least 2: 0 and 1 stars both cost 2, 3 stars
    // cost 6. The product is made in 64 bits so that it can't overflow before saturated brings it
    // back to an int.
    const int price = saturated(int64_t(2) * std::max(m_task.upgradeTimes, 1));
    const std::string question = text(DailyText::Spend) + std::to_string(price) +
                                 text(DailyText::GoldForStar) + "\n" + text(DailyText::BoundGoldFirst);
    // The id is copied into the step, which must not touch this detail: it may be gone by the time
    // of the answer.
    whileDailyTasksAreLeft(m_panel)
        .confirm(question, {text(DailyText::AddStar), StarQuestion})
        .then([id = m_task.playerTaskId] { ask(MessageId::UpgradeDailyTask, id); });
}

void DailyTaskDetail::onFinish()
{
    const std::string question = text(DailyText::AskToFinish) + "\n" + text(DailyText::PaidInGold);
    whileDailyTasksAreLeft(m_panel)
        .need(hasDailyTaskPrivileges, [] {})
        .confirm(question, {text(DailyText::FinishAtOnce), FinishQuestion})
        .then([id = m_task.playerTaskId] { ask(MessageId::FinishDailyTask, id); });
}

void DailyTaskDetail::onGiveUp()
{
    ask(MessageId::GiveUpDailyTask, m_task.playerTaskId);
}

bool hasDailyTaskPrivileges()
{
    return getPlayerVipLevel() >= 5;
}

// Despite its name, getDailyTaskFinishTimes holds the finishes still left: the panel takes one off
// for each task done. It is read inside the check, so the chain sees the count of that moment and
// not an earlier one.
CheckChain whileDailyTasksAreLeft(Object* owner)
{
    const auto someAreLeft = [] {
        return World::getInstance()->getTaskMed()->getDailyTaskFinishTimes() != 0;
    };
    return CheckChain(owner).need(someAreLeft, text(DailyText::NoneLeftToday));
}
