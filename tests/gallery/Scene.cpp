/*
 * Registers three gallery pages: gauges under blows, walking figures, and a quest giver to talk
 * to. Each GalleryPage object takes a name and a function that fills the page, laying the meadow
 * first and the figures over it. Blows drives its gauges from one shared ratio, which changes with
 * each click. QuestGiver fills the world's own quest list and opens the talk window. On the
 * notices Take and HandIn it changes that list at once and, a moment later, delivers the message
 * that the game waits for from a server.
 */
#include "engine/actions/Actions.h"
#include "game/actors/Avatar.h"
#include "game/marks/CharacterHP.h"
#include "game/marks/FlyNumber.h"
#include "game/marks/MonsterHead.h"
#include "game/quests/QuestNotices.h"
#include "game/quests/TaskMediator.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/tables/Table.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/MessageIds.h"
#include "tests/gallery/Gallery.h"
#include "ui/Npc/CNPCInteraction.h"
#include "ui/widgets/buttons/Button.h"
#include "ui/widgets/figures/UIAvatar.h"
#include "ui/widgets/figures/UIPlayer.h"
#include "ui/widgets/notices/LoadingManager.h"

namespace
{
// Has to be put before the other things on a page, since later children are drawn over earlier
// ones.
void addMeadow(Node* page)
{
    put(page, ColorLayer::create(Color3{74, 92, 66}, 960, 600));
}

// Every gauge and every number, under the blows of a button.
class Blows : public Node
{
public:
    bool init() override
    {
        addHead(MonsterHead::General, 20001, "Lv.2 Mill rat", 1, 520);
        addHead(MonsterHead::Elite, 20006, "Lv.14 Lantern ghost", 12, 440);
        addHead(MonsterHead::Boss, 20007, "Lv.16 Mine golem", 20, 310);
        for (CharacterHP::EType type : {CharacterHP::Friendly, CharacterHP::Hostile})
            m_bars.push_back(put(this, CharacterHP::create(type)).at(120 + 160 * type, 520));
        put(this, CreateNormalButton("Strike")).center(200, 400).click(this, &Blows::strike);
        return true;
    }

private:
    // The model number picks the picture, so 20001 loads MonsterHead/20001.png. The head is also
    // kept in m_heads, through which strike reaches it.
    void addHead(MonsterHead::EBarType type, int model, const char* name, int bars, float y)
    {
        Sprite* face = Sprite::create("MonsterHead/" + std::to_string(model) + ".png");
        m_heads.push_back(put(this, MonsterHead::create(type, face, name, bars)).at(920, y));
    }
    void strike()
    {
        // From 1 the blows lead to 0.63, 0.26 and about -0.11, so the gauges are also handed a
        // ratio below zero. The blow after that starts again at 1.
        m_ratio = m_ratio > 0 ? m_ratio - 0.37f : 1;
        for (CharacterHP* bar : m_bars) bar->setRatio(m_ratio);
        for (MonsterHead* head : m_heads)
        {
            head->setVisible(true);
            head->setHpRatio(m_ratio);
        }
        // The colours have to be consecutive enum values, as the loop counts through them and uses
        // the number as a column, 210 apart. The size serves as a flag: zero puts the number at
        // height 150, thrown by a figure facing left, and any other value at height 40, facing
        // right.
        for (int color = FlyNumber::RedDigits; color <= FlyNumber::GoldDigits; ++color)
            for (FlyNumber::ESize size : {FlyNumber::Small, FlyNumber::Big})
                put(this, FlyNumber::create(
                              -365, FlyNumber::EColor(color), size, size ? Avatar::Right : Avatar::Left))
                    .at((size ? 160 : 60) + color * 210, size ? 40 : 150);
        put(this, FlyNumber::create(FlyNumber::Miss)).at(400, 400);
    }

    std::vector<MonsterHead*> m_heads;
    std::vector<CharacterHP*> m_bars;
    float m_ratio = 1;
};

GalleryPage blows("blows", [](Node* page) {
    addMeadow(page);
    put(page, created(new Blows));
});

GalleryPage travellers("travellers", [](Node* page) {
    addMeadow(page);
    put(page, UIAvatar::create({22204, 22205}, {})).at(200, 120);
    UIPlayer* walker = put(page, UIPlayer::create({21104, 21105})).at(820, 80);
    // Goes to move as its handler; the label stands just below the last point of the path, at
    // height 230 against 260.
    const Handler<> arrive(page, [=] { put(page, Label::create("Arrived", "Arial", 24)).at(520, 230); });
    walker->move({{640, 100}, {520, 260}}, arrive);
});

// Captain Bram's quests, and a server that agrees to everything.
class QuestGiver : public Node
{
public:
    bool init() override
    {
        // The list belongs to the world and outlives this node, so it is emptied here; otherwise
        // quests taken or handed in on an earlier visit would still show.
        m_quests = {};
        // The reference leads into the stored record, so the texts below go straight into the
        // list. It is finished with before the next add, and so need not survive the list growing.
        BaseTask& rats = add(1, TaskStatus::Ready, ETaskType::Main, "Rats in the mill");
        rats.answerText = "So the miller can sleep again. Ironhold won't forget that, and neither will I.";
        rats.submitButtonText = "Not one of them is left.";
        rats.rewardItemList = {{110101, 1}, {2010101, 5}, {2010201, 5}, {2020101, 2}};
        BaseTask& wolves = add(2, TaskStatus::Offered, ETaskType::Branch, "The hungry pack");
        wolves.recvText = "Wolves have taken three sheep this week. Will you see to them?";
        wolves.questionText = "Tell me more.";
        wolves.taskTalk = {{0, "Where is their den?"}, {0, "Then I go at once."}};
        wolves.rewardItemList = {{2010101, 3}};
        add(3, TaskStatus::Running, ETaskType::Daily, "The night watch");

        NpcObject bram;
        bram.id = Bram;
        bram.name = "Captain Bram";
        bram.dialog = "The road to Greenwood is not safe any more.";
        m_bram = Npc::create(bram, false);
        put(this, CreateNormalButton("Talk")).center(480, 30).click(this, &QuestGiver::talk);
        listen(QuestNotice::Take, &QuestGiver::onTake);
        listen(QuestNotice::HandIn, &QuestGiver::onHandIn);
        return true;
    }

private:
    static constexpr int Bram = 100001;

    // Returns the task inside the list and not the one in the local quest, which is gone after the
    // return. Bram both gives and receives every quest, so he is the one to see for each step.
    // Rewards grow with the id: quest 2 brings 1000 money and 2400 experience.
    BaseTask& add(int id, int status, ETaskType type, const std::string& name)
    {
        PlayerTask quest;
        quest.playerTaskId = id;
        quest.status = status;
        quest.baseTask.type = type;
        quest.baseTask.name = name;
        quest.baseTask.recvNpcId = quest.baseTask.deliverNpcId = Bram;
        quest.baseTask.rewardMoney = 500 * id;
        quest.baseTask.rewardExperience = 1200 * id;
        m_quests.addData(id, quest);
        return m_quests.getData(id)->baseTask;
    }
    void talk() { put(this, CNPCInteraction::create(m_bram, 1)); }
    // The id has to be in the list, since the record is dereferenced straight away. The status is
    // changed on a copy, which modifyData then stores under the same id.
    void onTake(int id)
    {
        PlayerTask taken = *m_quests.getData(id);
        taken.status = TaskStatus::Running;
        m_quests.modifyData(taken.playerTaskId, taken);
        replySoon(MessageId::QuestTaken);
    }
    void onHandIn(int id)
    {
        m_quests.delData(id);
        replySoon(MessageId::CompleteQuest);
    }
    // Stands in for the server. The list is already changed when the message arrives 0.2 seconds
    // later, so a window that reads it then finds the new state.
    void replySoon(int message)
    {
        Action* reply = act::call(this, [=] { LoadingManager::Instance()->OnMsg(message, 0); });
        runAction(act::sequence({act::wait(0.2f), reply}));
    }

    Task& m_quests = *World::getInstance()->getTaskMed()->getTask();
    // Bram is not put into the node tree, so this reference keeps him from one talk to the next.
    RefPtr<Npc> m_bram;
};

GalleryPage quests("quest giver", [](Node* page) {
    // An empty equipment map is the sign that no tables were read yet; the check saves parsing
    // them again on each visit.
    if (World::getBaseEquipMap().size() == 0) parseTables();
    player().level = 30;
    addMeadow(page);
    put(page, created(new QuestGiver));
});
}
