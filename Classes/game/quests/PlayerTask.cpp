/*
 * Copies a quest message field by field into plain records, from the quest itself down to its
 * talk, rewards and goals. The functions are templates because two protobuf packages declare
 * messages of the same shape as unrelated types. Their bodies stand only here, so the last two
 * lines have to name the types that other sources may use.
 */
#include "game/quests/PlayerTask.h"

#include "proto/AddPlayerTaskProto.pb.h"
#include "proto/GetPlayerTaskProto.pb.h"

namespace
{
void parserTaskTalk(TaskTalk& talk, const auto& message)
{
    talk.talker = message.talker();
    talk.content = message.content();
}

void parserSimpleItem(SimpleItem& item, const auto& message)
{
    item.itemId = message.itemid();
    item.count = message.count();
}

void parserBaseTask(BaseTask& task, const auto& message)
{
    task.id = message.id();
    task.name = message.name();
    // The number is not checked. A type outside the enum is kept as it is, and Task then puts the
    // quest in none of its lists.
    task.type = ETaskType(message.type());
    task.description = message.description();
    task.target = message.target();
    task.recvNpcId = message.recvnpcid();
    task.deliverNpcId = message.delivernpcid();
    task.rewardMoney = message.rewardmoney();
    task.rewardExperience = message.rewardexperience();
    task.recvText = message.recvtext();
    task.submitButtonText = message.submitbuttontext();
    task.questionText = message.questiontext();
    task.answerText = message.answertext();
    // Each entry is appended and filled in place. Nothing is cleared before, so a record that is
    // parsed into twice would hold its rewards and talk twice.
    for (const auto& item : message.rewarditemlist())
        parserSimpleItem(task.rewardItemList.emplace_back(), item);
    for (const auto& talk : message.tasktalk()) parserTaskTalk(task.taskTalk.emplace_back(), talk);
}

void parserPlayerTaskCounter(PlayerTaskCounter& counter, const auto& message)
{
    counter.playerTaskCounterId = message.playertaskcounterid();
    counter.counterId = message.counterid();
    // Stays a plain number, so that a type without a row in the goal table still arrives and gets
    // the fallback of QuestGoal::of.
    counter.counterType = message.countertype();
    counter.targetId = message.targetid();
    counter.counterNumber = message.counternumber();
    counter.totoalNumber = message.totoalnumber();
    counter.counterCode = message.countercode();
    counter.counterName = message.countername();
    counter.pathx = message.pathx();
    counter.pathy = message.pathy();
    counter.mapId = message.mapid();
    counter.copyId = message.copyid();
}
}

void parserPlayerTask(PlayerTask& task, const auto& message)
{
    task.playerTaskId = message.playertaskid();
    task.playerBaseId = message.playerbaseid();
    task.status = message.status();
    task.lowestLevel = message.lowestlevel();
    task.revMapId = message.revmapid();
    task.deliverMapId = message.delivermapid();
    task.nextNpcId = message.nextnpcid();
    task.nextMapId = message.nextmapid();
    task.upgradeTimes = message.upgradetimes();
    task.failFlag = message.failflag();
    parserBaseTask(task.baseTask, message.basetask());
    for (const auto& counter : message.playertaskcounterlist())
        parserPlayerTaskCounter(task.playerTaskCounterList.emplace_back(), counter);
}

template void parserPlayerTask(PlayerTask&, const proto::getPlayerTask::PlayerTask&);
template void parserPlayerTask(PlayerTask&, const proto::addPlayerTask::PlayerTask&);
