/*
 * Checks the store of quests without any window: which quest it tracks, how its lists follow the
 * quests, and how a server message becomes a quest. Quests are built by hand and added in the
 * order given, which the lists keep. The store holds the quests and the lists of their ids
 * separately, so removing a quest completely takes a call for each.
 */
#include "game/quests/Task.h"

#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "proto/AddPlayerTaskProto.pb.h"

#include <gmock/gmock.h>
#include <google/protobuf/text_format.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
using enum ETaskType;
using enum ETaskState;
using namespace TaskStatus;

PlayerTask quest(int id, ETaskType type, int status, int level = 1, int baseId = 0)
{
    PlayerTask task;
    task.playerTaskId = id;
    task.status = status;
    task.lowestLevel = level;
    task.baseTask.type = type;
    task.baseTask.id = baseId;
    return task;
}

Task storeOf(const std::vector<PlayerTask>& quests)
{
    Task store;
    for (const PlayerTask& task : quests) store.addData(task.playerTaskId, task);
    return store;
}
}

TEST(TaskTest, TracksWhatThePlayerShouldDoNext)
{
    // Whether an offered quest can be taken depends on this level, so it is set before the first
    // choice.
    player().level = 10;
    const std::pair<std::vector<PlayerTask>, int> cases[]{
        {{}, 0},
        {{quest(1, Branch, Offered), quest(2, Main, Ready), quest(3, Main, Offered, 10)}, 3},
        {{quest(1, Branch, Offered, 5), quest(2, Branch, Offered, 3), quest(3, Branch, Offered, 3)}, 2},
        {{quest(1, Main, Running), quest(2, Branch, Ready)}, 2},
        {{quest(1, Main, Offered, 11), quest(2, Branch, Running)}, 2},
        {{quest(1, Main, Running, 12), quest(2, Main, Offered, 11)}, 1},   // the last that is too hard
        {{quest(1, Main, Announced), quest(2, Daily, Ready), quest(3, ETaskType(3), Offered)}, 0},
    };
    for (const auto& [quests, expected] : cases)
    {
        Task store = storeOf(quests);
        const PlayerTask* tracked = store.getTaskTargetTracking();
        EXPECT_EQ(tracked ? tracked->playerTaskId : 0, expected);
    }
}

TEST(TaskTest, ListsFollowTheQuests)
{
    Task store =
        storeOf({quest(7, Main, Announced, 1, 50), quest(4, Main, Offered, 1, 50), quest(5, Main, Done)});
    // The order is that of adding, not of the ids. Announced and offered quests both count as
    // available, while a finished one is still listed as taken.
    EXPECT_THAT(store.getList(Available, Main), ElementsAre(7, 4));
    EXPECT_EQ(store.getTaskVec(0, Taken, Main), 5);
    // A position past the end gives 0 and is no error.
    EXPECT_EQ(store.getTaskVec(1, Taken, Main), 0);
    EXPECT_EQ(store.getgetTaskTargetType(), 1);
    EXPECT_FALSE(store.taskDoNotIs(50));

    // The new status moves the id to the other list, where it goes to the end.
    store.modifyData(7, quest(7, Main, Running, 1, 50));
    EXPECT_THAT(store.getList(Taken, Main), ElementsAre(5, 7));
    EXPECT_TRUE(store.taskDoNotIs(50));   // the higher id of the two counts

    store.addTaskVec(4, Taken, Main);
    // Deleting the quest leaves its id in the lists, where it now leads to no quest. Only
    // delTaskIdAllVec takes it out.
    store.delData(4);
    EXPECT_EQ(store.getData(4), nullptr);
    EXPECT_THAT(store.getList(Available, Main), ElementsAre(4));
    store.delTaskIdAllVec(4);
    EXPECT_THAT(store.getList(Available, Main), IsEmpty());
    EXPECT_EQ(Task().getgetTaskTargetType(), -1);
}

TEST(TaskTest, IsReadFromTheServersMessage)
{
    proto::addPlayerTask::PlayerTask message;
    // The text form fills just the fields that are compared below. A misspelt field makes the
    // parsing fail, and the test ends here.
    ASSERT_TRUE(google::protobuf::TextFormat::ParseFromString(
        R"(playerTaskId: 9 status: 2 revMapId: 11 deliverMapId: 12
           baseTask { type: 2 recvNpcId: 3 deliverNpcId: 4 questionText: "Yes" answerText: "Thanks"
                      rewardItemList { itemId: 5 count: 6 } taskTalk { content: "a" } taskTalk { content: "b" } }
           playerTaskCounterList { counterNumber: 1 totoalNumber: 8 copyId: 10011 })",
        &message));
    PlayerTask task;
    parserPlayerTask(task, message);
    const BaseTask& base = task.baseTask;
    EXPECT_EQ(
        std::tie(task.playerTaskId, task.status, task.revMapId, task.deliverMapId), std::tuple(9, 2, 11, 12));
    // Type 2 in the message has to arrive as Branch.
    EXPECT_EQ(std::tie(base.type, base.recvNpcId, base.deliverNpcId), std::tuple(Branch, 3, 4));
    // The second talk is read to show that the repeated entries keep their order.
    EXPECT_EQ(base.questionText + base.answerText + base.taskTalk.at(1).content, "YesThanksb");
    EXPECT_EQ(base.rewardItemList.at(0).count, 6);
    EXPECT_EQ(task.playerTaskCounterList.at(0).totoalNumber, 8);
}
