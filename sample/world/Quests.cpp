/*
 * Keeps the hero's quests in a QuestLog within his state and answers the client's requests about
 * them. An id waits in awaited until the hero has the tale's level, then is announced as Offered,
 * or as Running if it is a daily one. Taking it makes it Running, or Ready when it has no goal;
 * countForQuests and checkForQuests turn Running into Ready. handIn then removes the quest,
 * records it as done, pays the reward and lets the next tale wait.
 */
#include "sample/world/Quests.h"

#include "net/MessageIds.h"
#include "proto/AddPlayerTaskProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Goods.h"
#include "sample/world/Items.h"
#include "sample/world/Results.h"
#include "sample/world/Tales.h"

#include <set>

namespace sample
{
namespace
{
// Only a quest made as Running gets a counter, so check the status before reading counter 0. The
// id is set before setGoal, which copies it into the counter.
Quest makeQuest(const Tale& tale, int status)
{
    Quest quest;
    quest.set_playertaskid(tale.id);
    quest.set_status(status);
    quest.set_lowestlevel(tale.level);
    quest.set_revmapid(tale.giver.town);
    quest.set_delivermapid(tale.taker.town);
    if (status == TaskStatus::Running) setGoal(quest, tale.goal);

    auto& base = *quest.mutable_basetask();
    base.set_id(tale.id);
    base.set_type(int(tale.type));
    base.set_name(tale.name);
    base.set_description(tale.story);
    base.set_recvnpcid(tale.giver.npc);
    base.set_delivernpcid(tale.taker.npc);
    base.set_rewardmoney(tale.silver);
    base.set_rewardexperience(tale.experience);
    base.set_recvtext(tale.story);
    base.set_questiontext("Leave it to me.");
    base.set_answertext(tale.thanks);
    base.set_submitbuttontext("Thank you.");
    for (const auto [kind, number] : tale.items)
    {
        auto& item = *base.add_rewarditemlist();
        item.set_itemid(kind);
        item.set_count(number);
    }
    return quest;
}

struct QuestLog
{
    explicit QuestLog(Hero& hero)
    {
        add(Rats, TaskStatus::Offered);
        if (hero.isVeteran())
            for (int id : {Blade, Oath}) add(id, TaskStatus::Running);
    }

    // Puts in a fresh quest and replaces one with the same id, progress included. The copied tale
    // gets the id asked for, so that staged ids such as 9001 keep their own number whatever taleOf
    // returns.
    Quest& add(int id, int status)
    {
        Tale tale = taleOf(id);
        tale.id = id;
        return quests[id] = makeQuest(tale, status);
    }

    std::map<int, Quest> quests;
    std::set<int> awaited{LastGate, Steel};   // until he has their level
    std::set<int> done;
};

QuestLog& questLog()
{
    return hero().state<QuestLog>();
}

// Null when the body can't be read, the id isn't in the log or its quest has another status. The
// pointer leads into the map: add with the same id overwrites what it shows and erase makes it
// dangle, so callers copy the id first.
Quest* questIn(const std::string& body, int status)
{
    int id;
    const auto found = readTyped(body, id) ? questLog().quests.find(id) : questLog().quests.end();
    return found != questLog().quests.end() && found->second.status() == status ? &found->second : nullptr;
}

void sendQuests(Connection& client)
{
    proto::getPlayerTask::GetPlayerTask list;
    for (const auto& [id, quest] : questLog().quests) *list.add_playertasklist() = quest;
    client.send(MessageId::QuestList, list);
}

void announce(Connection& client, int id, int status)
{
    proto::getPlayerTask::GetPlayerTask list;
    *list.add_playertasklist() = questLog().add(id, status);
    client.send(MessageId::NewQuests, list);
}

// Announces the quests that have waited for the hero's level.
void announceAwaited(Connection& client)
{
    // announce changes quests but not awaited, so the set can be trimmed while it is walked.
    std::erase_if(questLog().awaited, [&](int id) {
        const Tale& tale = taleOf(id);
        if (tale.level > hero().level()) return false;
        announce(client, id, tale.type == ETaskType::Daily ? TaskStatus::Running : TaskStatus::Offered);
        return true;
    });
}

void take(Connection& client, const std::string& body)
{
    constexpr Refusal NotYours{MessageId::TakeQuest, 1};
    const Quest* offered = questIn(body, TaskStatus::Offered);
    if (!offered) return client.refuse(NotYours);
    const int id = offered->playertaskid();
    // A tale whose goal has type 0 asks for nothing and is Ready at once.
    const Quest& quest = questLog().add(id, taleOf(id).goal.type ? TaskStatus::Running : TaskStatus::Ready);

    proto::addPlayerTask::AddPlayerTask taken;
    (void)taken.mutable_playertask()->ParseFromString(quest.SerializeAsString());
    client.send(MessageId::QuestTaken, taken);
    client.send(MessageId::TakeQuest);
    // Pieces enhanced before he took the quest count too. This follows QuestTaken, so that the
    // client knows the quest whose status changes.
    checkForQuests(client);
}

void handIn(Connection& client, const std::string& body)
{
    constexpr Refusal NotDone{MessageId::CompleteQuest, 2}, NoRoom{MessageId::CompleteQuest, 3};
    const Quest* quest = questIn(body, TaskStatus::Ready);
    if (!quest) return client.refuse(NotDone);
    const int id = quest->playertaskid();
    const Tale& tale = taleOf(id);
    // Two of kind 5 and one of kind 7 become "5,2#7,1#".
    std::string goods;
    for (const auto [kind, number] : tale.items)
        goods += std::to_string(kind) + ',' + std::to_string(number) + '#';
    // Checked before anything changes, so a refused quest stays Ready and can be handed in later.
    if (!hasRoomFor(goods)) return client.refuse(NoRoom);

    questLog().quests.erase(id);
    questLog().done.insert(id);
    client.send(MessageId::QuestsRemoved, typed(1, id));
    giveGoods(client, goods);
    give(client, Currency::Silver, tale.silver);
    gainExperience(client, tale.experience);
    // The experience is already in, so a level gained by this reward counts for the next tale.
    if (tale.next) questLog().awaited.insert(tale.next);
    announceAwaited(client);
    client.send(MessageId::CompleteQuest);
}

// The quest goes back on offer through add, which drops its counter, so taking it again starts
// from 0. Oath can't be given up.
void giveUp(Connection& client, const std::string& body)
{
    constexpr Refusal MustBeDone{MessageId::GiveUpQuest, 1};
    const Quest* quest = questIn(body, TaskStatus::Running);
    if (!quest || quest->playertaskid() == Oath) return client.refuse(MustBeDone);
    const int id = quest->playertaskid();
    client.send(MessageId::GiveUpQuest, typed(id));
    announce(client, id, TaskStatus::Offered);
}

// The client asks for those that are not in his list.
void sendState(Connection& client, const std::string& body)
{
    constexpr int NotOffered = 0, Done = 3;
    int id;
    if (readTyped(body, id))
        client.send(MessageId::GuideQuestState, typed(questLog().done.contains(id) ? Done : NotOffered, id));
}

// "quests" N, before the hero enters: so many branch quests are running, and there is no other.
void stageQuests(Connection&, const Words& words)
{
    // With awaited empty too, entering announces nothing more. "quests" 3 leaves 9001 to 9003,
    // named Errand 1 to Errand 3.
    questLog().quests.clear();
    questLog().awaited.clear();
    for (int errand = 1; errand <= words.number(0); ++errand)
        questLog()
            .add(9000 + errand, TaskStatus::Running)
            .mutable_basetask()
            ->set_name("Errand " + std::to_string(errand));
}

void stageNothingToFollow(Connection& client, const Words&)
{
    for (int id : {Rats, Blade, Oath})
        if (questLog().quests.erase(id)) client.send(MessageId::QuestsRemoved, typed(1, id));
}

// "main quest" 1012, before the hero enters: he has done all before it, and cleared their dungeons.
void stageMainQuest(Connection&, const Words& words)
{
    questLog().quests.erase(Rats);
    questLog().awaited.insert(words.number(0));
    // Stops at the wanted id or at the chain's end, so an id outside the chain marks the whole
    // chain as done. The wanted one only waits, and is announced on entering if he has the level.
    for (int id = Rats; id && id != words.number(0); id = taleOf(id).next)
    {
        questLog().done.insert(id);
        if (const int dungeon = taleOf(id).goal.dungeon) hero().state<DungeonProgress>().scores[dungeon] = 1;
    }
}

void stageFirstQuests(Connection& client, const Words&)
{
    questLog() = QuestLog(hero());
    sendQuests(client);
    announceAwaited(client);
}

// Announcing first puts the new quests into the log, so the full list that follows has them too.
const OnEnter list(OnEnter::Data, [](Connection& client) {
    announceAwaited(client);
    sendQuests(client);
});
const OnNewLevel more([](Connection& client, int) { announceAwaited(client); });

const Answers answers{
    {MessageId::QuestList, [](Connection& client, const std::string&) { sendQuests(client); }},
    {MessageId::TakeQuest, take},
    {MessageId::CompleteQuest, handIn},
    {MessageId::GiveUpQuest, giveUp},
    {MessageId::GuideQuestState, sendState}};

const Stagings stagings{
    {"deed", [](Connection& client,
                const Words& words) { countForQuests(client, words.number(0), words.number(1)); }},
    {"quests", stageQuests},
    {"main quest", stageMainQuest},
    {"announced quest",
     [](Connection&, const Words& words) { questLog().add(words.number(0), TaskStatus::Announced); }},
    {"nothing to follow", stageNothingToFollow},
    {"first quests", stageFirstQuests}};
}

// Appends a counter that starts at 0. The quest needs its id beforehand.
void setGoal(Quest& quest, const Goal& goal)
{
    auto& counter = *quest.add_playertaskcounterlist();
    counter.set_playertaskcounterid(quest.playertaskid());
    counter.set_countertype(goal.type);
    counter.set_targetid(goal.target);
    counter.set_totoalnumber(goal.amount);
    counter.set_copyid(goal.dungeon);
}

// Adds one when type and target match. A dungeon in the counter must match as well, unless the
// caller passes WhereverAsked; 0 there accepts any. With an amount of 3, the third call turns 2
// into 3 and the quest Ready, and a fourth returns false because it no longer runs.
bool advance(Quest& quest, int goalType, int target, int dungeon)
{
    if (quest.status() != TaskStatus::Running) return false;
    auto& counter = *quest.mutable_playertaskcounterlist(0);
    if (counter.countertype() != goalType || counter.targetid() != target) return false;
    if (counter.copyid() && dungeon != WhereverAsked && dungeon != counter.copyid()) return false;
    counter.set_counternumber(counter.counternumber() + 1);
    if (counter.counternumber() == counter.totoalnumber()) quest.set_status(TaskStatus::Ready);
    return true;
}

void countForQuests(Connection& client, int goalType, int target, int dungeon)
{
    for (auto& [id, quest] : questLog().quests)
    {
        if (!advance(quest, goalType, target, dungeon)) continue;
        client.send(MessageId::QuestProgress, typed(id, id, quest.playertaskcounterlist(0).counternumber()));
        if (quest.status() == TaskStatus::Ready)
            client.send(MessageId::QuestStatus, typed(id, quest.status()));
    }
    countForDailyTasks(client, goalType, target);
}

// For an enhancement goal, target is the number of pieces and amount the level that each must
// have. Target 3 and amount 5 ask for three pieces at level 5 or more. They are counted afresh on
// each call, without those in the BuyBack place.
void checkForQuests(Connection& client)
{
    for (auto& [id, quest] : questLog().quests)
    {
        if (quest.status() != TaskStatus::Running) continue;
        const auto& goal = quest.playertaskcounterlist(0);
        if (goal.countertype() != PlayerTaskCounter::EnhancementLevel) continue;
        const auto pieces = std::ranges::count_if(hero().items, [&](const auto& item) {
            return item.second.itemplace() != BuyBack &&
                   item.second.playerequipprop().stronglevel() >= goal.totoalnumber();
        });
        if (pieces < goal.targetid()) continue;
        quest.set_status(TaskStatus::Ready);
        client.send(MessageId::QuestStatus, typed(id, quest.status()));
    }
}
}
