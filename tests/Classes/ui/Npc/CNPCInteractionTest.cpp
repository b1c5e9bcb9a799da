/*
 * Plays the dialogue with an NPC from its list of links to the requests it leads to. Quests are
 * put straight into the world's Task, talk() opens the dialogue, and tapping the first link moves
 * it on: from the list to the quest's text, through any lines of talk, to taking the quest or
 * handing it in. Mediator stands where the real requests would be made and writes them to a log,
 * which called() reads. reply() then plays the server's answer, which empties, rebuilds or closes
 * the dialogue.
 */
#include "ui/Npc/CNPCInteraction.h"
#include "game/world/OwnPlayer.h"

#include "game/quests/QuestNotices.h"
#include "game/quests/TaskMediator.h"
#include "game/records/PlayerData.h"
#include "game/tables/StoreTable.h"
#include "game/tables/Table.h"
#include "net/MessageIds.h"
#include "tests/FightStage.h"
#include "tests/Shown.h"
#include "ui/Npc/NpcTexts.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/texts/extLabelTTF.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
constexpr int Bram = 1, Greta = 2;

struct CNPCInteractionTest : FightStage
{
    struct Mediator : Owner
    {
        Mediator()
        {
            listen(QuestNotice::Take, &Mediator::onTake);
            listen(QuestNotice::HandIn, &Mediator::onHandIn);
        }
        void onTake(int id) { log += formatText("take %d ", id); }
        void onHandIn(int id) { log += formatText("hand in %d ", id); }
    };

    CNPCInteractionTest()
    {
        owner = created(new Mediator);
        Multilanguage::getInstance()->loadStrings();
        player().level = 10;
        quests = {};
        enter(Map::Town);
    }
    // Returns the task inside the stored record, so that changes made by the test reach the
    // dialogue. The reference must not be used after the quest is deleted.
    BaseTask& addQuest(int id, int status, int level = 1, int giver = Bram, int taker = Bram)
    {
        PlayerTask quest;
        quest.playerTaskId = id;
        quest.status = status;
        quest.lowestLevel = level;
        quest.baseTask.name = "Q" + std::to_string(id);
        quest.baseTask.type = ETaskType::Main;
        quest.baseTask.recvNpcId = giver;
        quest.baseTask.deliverNpcId = taker;
        quest.baseTask.questionText = "Yes";
        quest.baseTask.submitButtonText = "Done";
        quests.addData(id, quest);
        return quests.getData(id)->baseTask;
    }
    void talk(int function = Npc::None, const std::vector<int>& stores = {})
    {
        NpcObject bram;
        bram.id = Bram;
        bram.functionId = function;
        bram.shopIdList = stores;
        put(map, Npc::create(bram, false))->showDialog();
        wait(0.2f);
    }
    static Node* dialogue()
    {
        return World::getInstance()->getScene()->getChildByTag(SceneTag::FeaturePanel);
    }
    std::vector<std::string> links()
    {
        std::vector<std::string> texts;
        for (Node* child : dialogue()->getChildren())
            if (dynamic_cast<extLabelTTF*>(child)) texts.push_back(shownTexts(child).at(0));
        return texts;
    }
    // The tap lands a little inside the link, measured from its place, and one step lets the
    // dialogue change its links before they are read.
    void tapFirstLink()
    {
        const Point place = static_cast<CNPCInteraction*>(dialogue())->getFirstLinkPlace();
        tap(place.x + 250, place.y + 10);
        step();
    }
    static std::string link(int id, int suffix)
    {
        return text(NpcText::MainQuest) + "Q" + std::to_string(id) + text(suffix);
    }
    void reply(int message, int error = 0)
    {
        LoadingManager::Instance()->OnMsg(message, error);
        wait(0.5f);
    }

    Task& quests = *World::getInstance()->getTaskMed()->getTask();
};
}

// The player is at level 10, so quest 3 is too hard, and quest 6 is handed in to Greta. Quest 5
// comes from her but ends with Bram, so it is listed, and first because it is ready. The offer for
// level 2 goes before the one for level 7, and running quest 1 finds no place among the three.
TEST_F(CNPCInteractionTest, ListsThreeQuestsTheMostPressingFirst)
{
    addQuest(1, TaskStatus::Running);
    addQuest(2, TaskStatus::Offered, 7);
    addQuest(3, TaskStatus::Offered, 11);
    addQuest(4, TaskStatus::Offered, 2);
    addQuest(5, TaskStatus::Ready, 9, Greta);
    addQuest(6, TaskStatus::Ready, 1, Bram, Greta);
    talk();
    EXPECT_THAT(
        links(),
        ElementsAre(
            link(5, NpcText::QuestReady), link(4, NpcText::QuestOffered), link(2, NpcText::QuestOffered)));
}

// The two store ids leave one of the three places to quests. Store 902 is not added to the table
// and gets no link, so two links remain.
TEST_F(CNPCInteractionTest, StoresTakeThePlacesOfQuests)
{
    World::getStoreMap().add(901)->name = "Rare goods";
    addQuest(1, TaskStatus::Offered);
    addQuest(2, TaskStatus::Offered);
    talk(Npc::SpecialStores, {902, 901});
    EXPECT_THAT(links(), ElementsAre(link(1, NpcText::QuestOffered), "Rare goods"));
}

TEST_F(CNPCInteractionTest, AQuestWithTalkIsTakenByItsLastLine)
{
    BaseTask& offer = addQuest(1, TaskStatus::Offered);
    offer.recvText = "Help me!";
    offer.taskTalk = {{0, "One"}, {0, "Two"}};
    addQuest(2, TaskStatus::Offered);
    addQuest(3, TaskStatus::Offered, 11);   // too hard to keep him here
    talk();
    // Each tap brings the next line as the single link. The opening text belongs to the first page
    // and must be gone once the talk begins.
    for (const char* next : {"Yes", "One", "Two"})
    {
        tapFirstLink();
        EXPECT_THAT(links(), ElementsAre(next));
        EXPECT_EQ(std::ranges::count(shownTexts(dialogue()), "Help me!"), next == std::string("Yes"));
    }
    // Showing the last line takes nothing yet; the tap on it does.
    EXPECT_EQ(called(), "");
    tapFirstLink();
    EXPECT_EQ(called(), "take 1 ");

    reply(MessageId::TakeQuest);   // which may come before the quest itself
    EXPECT_THAT(links(), IsEmpty());
    quests.getData(1)->status = TaskStatus::Running;
    reply(MessageId::QuestTaken);
    // Quest 1 now runs and falls behind the offer of quest 2. That one has no talk, so two taps
    // take it: its link and its Yes.
    EXPECT_THAT(links(), ElementsAre(link(2, NpcText::QuestOffered), link(1, NpcText::QuestRunning)));
    tapFirstLink();
    tapFirstLink();
    EXPECT_EQ(called(), "take 2 ");
    reply(MessageId::QuestTaken);
    // Neither the running quest 1 nor the quest that is too hard keeps the dialogue open.
    EXPECT_EQ(dialogue(), nullptr);
}

// Quest 2 is still ready to be handed in, but an error closes the dialogue instead of returning to
// the list.
TEST_F(CNPCInteractionTest, ARefusalClosesIt)
{
    addQuest(1, TaskStatus::Ready);
    addQuest(2, TaskStatus::Ready);
    talk();
    tapFirstLink();
    tapFirstLink();
    EXPECT_EQ(called(), "hand in 1 ");
    reply(MessageId::CompleteQuest, 25202);
    EXPECT_EQ(dialogue(), nullptr);
}

// The dialogue may be older than the quests it lists. A link to a deleted quest leaves the page as
// it is, and works again once a record with the same id exists, so it must look the quest up by id
// at each tap. The same holds for the Yes on the quest's page.
TEST_F(CNPCInteractionTest, AQuestThatIsGoneDoesNothing)
{
    addQuest(1, TaskStatus::Offered);
    talk();
    quests.delData(1);
    tapFirstLink();
    EXPECT_THAT(links(), ElementsAre(link(1, NpcText::QuestOffered)));

    addQuest(1, TaskStatus::Offered);   // a new record of the same id
    tapFirstLink();
    EXPECT_THAT(links(), ElementsAre("Yes"));
    quests.delData(1);
    tapFirstLink();
    EXPECT_EQ(called(), "");
}
