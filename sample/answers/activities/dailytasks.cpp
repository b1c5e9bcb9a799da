/*
 * Deals the hero ten tasks and leads each from Offered through Running and Ready to Done. Requests
 * find their task with taskIn(), by id and by the status they need, so one that comes out of turn
 * finds nothing and is refused. Progress comes in through countForDailyTasks(), or finish() buys
 * it for gold. The tasks, the day's remaining number and the count of star tries live in
 * DailyTasks, which today() fetches. deal() replaces the whole vector, so no pointer or reference
 * to a task may be used after it.
 */
#include "game/guide/Features.h"
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Deadline.h"
#include "sample/world/Hero.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"

// Ten tasks at a time, and twenty a day. Every second try at a star fails. A beginner gets those of the ten
// that he can do.
namespace
{
using namespace sample;
using Counter = PlayerTaskCounter;

constexpr int ADay = 20, FinishPrice = 10, RefreshPrice = 20;

const struct Chore
{
    // It also serves as the task's base id, by which isOpen() finds the chore again, so no two
    // chores may share one.
    int kind;   // its hundreds tell the quality
    const char* name;
    Goal goal;
    int feature = Feature::DailyTasks;   // that it needs
} Chores[] = {
    {3101, "Rat catcher at the mill", {Counter::Kills, 20001, 2}},
    {3201, "Wolf hunt in the hollow", {Counter::Kills, 20002, 4}},
    {3102, "At the anvil", {Counter::Enhancements, 0, 1}},
    {3301, "Deep waters of Ironhold", {Counter::ClearedDungeon, 10031, 1}},
    {3103, "Lead into silver", {Counter::Alchemy, 0, 2}, Feature::Metallurgy},
    {3401, "Blood and sand", {Counter::Arena, 0, 3}, Feature::Arena},
    {3202, "Fresh ink", {Counter::Runes, 0, 5}, Feature::Runes},
    {3104, "On patrol", {Counter::AnyDungeon, 0, 3}},
    {3203, "Gem cutter", {Counter::Syntheses, 0, 1}, Feature::JewelSynthesis},
    {3302, "Wave after wave", {Counter::TrialLand, 0, 1}, Feature::TrialLand},
};

bool isOpen(const Quest& task)
{
    // The search succeeds because deal() takes the base ids from this same table.
    const int feature = std::ranges::find(Chores, task.basetask().id(), &Chore::kind)->feature;
    return table("config/openfun").find(feature)->number("openLv") <= hero().level();
}

struct DailyTasks
{
    DailyTasks() { deal(); }

    void deal()
    {
        tasks.clear();
        for (std::size_t i = 0; i < std::size(Chores); ++i)
        {
            // Each deal starts three chores further on and wraps around: the second begins with
            // "Deep waters of Ironhold". As there are ten chores and all are dealt, only their
            // order changes.
            const Chore& chore = Chores[(i + 3 * deals) % std::size(Chores)];
            // 3401 / 100 is 34, so its quality is 4, worth 4000 silver and 14000 experience before
            // stars.
            const int quality = chore.kind / 100 - 30;
            Quest& task = tasks.emplace_back();
            // The first deal has ids 5001 to 5010 and the second 5011 to 5020, so a late request
            // for a replaced task does not hit a new one.
            task.set_playertaskid(5001 + 10 * deals + int(i));
            task.set_status(TaskStatus::Offered);
            // The number of stars: a task starts with one and can reach five.
            task.set_upgradetimes(1);
            task.mutable_basetask()->set_id(chore.kind);
            task.mutable_basetask()->set_name(chore.name);
            task.mutable_basetask()->set_rewardmoney(1000 * quality);
            task.mutable_basetask()->set_rewardexperience(3500 * quality);
            setGoal(task, chore.goal);
        }
        // Raised last, as both the order and the ids above are worked out from the old value.
        ++deals;
    }

    std::vector<Quest> tasks;
    int deals = 0, tries = 0, left = ADay;
    Midnight midnight;
};

DailyTasks& today()
{
    return hero().state<DailyTasks>();
}

Quest* taskIn(const std::string& body, int status)
{
    // No task has id 0, since they begin at 5001.
    int id = 0;
    readTyped(body, id);
    for (Quest& task : today().tasks)
        if (task.playertaskid() == id && task.status() == status) return &task;
    return nullptr;
}

void sendList(Connection& client, int messageId)
{
    // A new day takes effect when a list is sent. The allowance is then full again, but the tasks
    // are replaced only if none is Running or Ready, so that work under way outlasts midnight.
    if (today().midnight.hasPassed())
    {
        today().left = ADay;
        const auto isUnderWay = [](const Quest& task) {
            return task.status() == TaskStatus::Running || task.status() == TaskStatus::Ready;
        };
        if (std::ranges::none_of(today().tasks, isUnderWay)) today().deal();
    }
    proto::getPlayerTask::GetPlayerTask list;
    for (const Quest& task : today().tasks)
        if (isOpen(task)) *list.add_playertasklist() = task;
    list.set_remaintime(Midnight::secondsLeft());
    list.set_times(today().left);
    client.send(messageId, list);
}

void setStatus(Connection& client, Quest& task, int status)
{
    task.set_status(status);
    client.send(MessageId::DailyTaskStatus, typed(task.playertaskid(), status));
}

void setProgress(Connection& client, int messageId, Quest& task, int status, int progress)
{
    task.set_status(status);
    // Expects the task to have a counter already; its first one holds the progress.
    task.mutable_playertaskcounterlist(0)->set_counternumber(progress);
    client.send(messageId, typed(task.playertaskid(), status, progress));
}

int withStars(int reward, const Quest& task)
{
    // Every star after the first adds a fifth, and fractions are dropped at each step. With five
    // stars 1000 becomes 1200, 1440, 1728 and at last 2073.
    for (int star = 1; star < task.upgradetimes(); ++star) reward = int(reward * 1.2);
    return reward;
}

void addStar(Connection& client, const std::string& body)
{
    constexpr Refusal HasAllStars{MessageId::UpgradeDailyTask, 1}, Begun{MessageId::UpgradeDailyTask, 2},
        NeedsGold{MessageId::UpgradeDailyTask, 3};
    Quest* task = taskIn(body, TaskStatus::Offered);
    // Both refusals share this test: a task that was found has all five stars, and one that was
    // not found is no longer on offer.
    if (!task || task->upgradetimes() == 5) return client.refuse(task ? HasAllStars : Begun);
    // The price grows with the stars: 2, 4, 6 and then 8 gold.
    if (!payAnyGold(client, 2 * task->upgradetimes(), NeedsGold)) return;
    // Even tries succeed and odd ones fail, counting from 0, so the first works. The counter runs
    // on across tasks and deals, and a failed try still costs its gold.
    const int failed = today().tries++ % 2;
    if (!failed) task->set_upgradetimes(task->upgradetimes() + 1);
    client.send(MessageId::UpgradeDailyTask, typed(task->playertaskid(), task->upgradetimes(), failed));
}

void take(Connection& client, const std::string& body)
{
    constexpr Refusal NotTaken{MessageId::AcceptDailyTask, 1};
    Quest* task = taskIn(body, TaskStatus::Offered);
    task ? setStatus(client, *task, TaskStatus::Running) : client.refuse(NotTaken);
}

void handIn(Connection& client, const std::string& body)
{
    constexpr Refusal NotHandedIn{MessageId::SubmitDailyTask, 1};
    Quest* task = taskIn(body, TaskStatus::Ready);
    if (!task) return client.refuse(NotHandedIn);
    --today().left;
    give(client, Currency::Silver, withStars(task->basetask().rewardmoney(), *task));
    gainExperience(client, withStars(task->basetask().rewardexperience(), *task));
    // This must come before the check below, which counts the task as left until it is Done, and
    // before deal(), which destroys it.
    setStatus(client, *task, TaskStatus::Done);
    // Tasks that are not open to the hero don't hold up the next deal, since he cannot see them.
    auto isLeft = [](const Quest& other) { return isOpen(other) && other.status() != TaskStatus::Done; };
    if (std::ranges::none_of(today().tasks, isLeft)) today().deal();
}

void giveUp(Connection& client, const std::string& body)
{
    constexpr Refusal NotBegun{MessageId::GiveUpDailyTask, 1};
    Quest* task = taskIn(body, TaskStatus::Running);
    // The task goes back on offer with its progress at 0, but it keeps its stars.
    task ? setProgress(client, MessageId::GiveUpDailyTask, *task, TaskStatus::Offered, 0)
         : client.refuse(NotBegun);
}

void finish(Connection& client, const std::string& body)
{
    constexpr Refusal NeedsGold{MessageId::FinishDailyTask, 1}, NotRunning{MessageId::FinishDailyTask, 3};
    Quest* task = taskIn(body, TaskStatus::Running);
    if (!task) return client.refuse(NotRunning);
    if (!pay(client, Currency::Gold, FinishPrice, NeedsGold)) return;
    // The counter is filled up to its goal, so the client sees a complete task. The reward still
    // has to be fetched with handIn().
    const int all = task->playertaskcounterlist(0).totoalnumber();
    setProgress(client, MessageId::FinishDailyTask, *task, TaskStatus::Ready, all);
}

void refresh(Connection& client, const std::string&)
{
    constexpr Refusal NeedsGold{MessageId::RefreshDailyTasks, 1};
    if (!pay(client, Currency::Gold, RefreshPrice, NeedsGold)) return;
    // All tasks are replaced, even those under way, while the day's remaining number stays as it
    // is.
    today().deal();
    sendList(client, MessageId::RefreshDailyTasks);
}

const Answers answers{
    {MessageId::DailyTasks, [](Connection& client, auto&) { sendList(client, MessageId::DailyTasks); }},
    {MessageId::UpgradeDailyTask, addStar},
    {MessageId::AcceptDailyTask, take},
    {MessageId::SubmitDailyTask, handIn},
    {MessageId::GiveUpDailyTask, giveUp},
    {MessageId::FinishDailyTask, finish},
    {MessageId::RefreshDailyTasks, refresh}};

// "daily status" ID STATUS only tells the client so.
const Stagings stagings{{"daily status", [](Connection& client, const Words& words) {
                             client.send(MessageId::DailyTaskStatus, typed(words.number(0), words.number(1)));
                         }}};
}

void sample::countForDailyTasks(Connection& client, int goalType, int target)
{
    // One event can move several tasks. The client hears from here only about those that are now
    // Ready.
    for (Quest& task : today().tasks)
        if (advance(task, goalType, target) && task.status() == TaskStatus::Ready)
            setStatus(client, task, TaskStatus::Ready);
}
