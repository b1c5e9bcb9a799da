/*
 * Answers the client about two things the army shares: a warehouse whose goods are drawn for
 * contribution, and an invasion fought lair by lair. Both keep their state with the hero, as Stock
 * and Invasion, and changes are made there before the outcome is sent. Stock holds the very
 * message that the warehouse request sends, while the invasion's message is built anew from
 * Invasion. An invasion has to be started, and its deadline still be running, before a lair lets
 * the hero in. Clearing a lair pays contribution, which is what a draw costs.
 */
#include "net/MessageIds.h"
#include "proto/GetArmyStocksProtos.pb.h"
#include "proto/MonsterInvasion.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Army.h"
#include "sample/world/Deadline.h"
#include "sample/world/Fights.h"
#include "sample/world/Forge.h"
#include "sample/world/Gifts.h"
#include "sample/world/Items.h"

// The army's warehouse, and the invasion of monsters.

namespace
{
using namespace sample;

constexpr int DrawPrice = 50, DrawsADay = 3;
constexpr Refusal NothingLeft{MessageId::DrawArmyItem, 3}, DrawsUsedUp{MessageId::DrawArmyItem, 4},
    NeedsContribution{MessageId::DrawArmyItem, 5};

struct Stock
{
    Stock()
    {
        constexpr int kinds[] = {2010102, 2010202, 2020101, 2050161, 2030101, 2030201,
                                 2030301, 2050101, 2050173, 2060102, 2060103};
        for (int kind : kinds)
        {
            auto& item = add(makeItem(kind));
            // The counts run 1, 4, 7, 10 and begin again: position 6 gives 1 + 2 * 3 = 7. This
            // reads the position that add has just set.
            item.set_itemnumber(1 + item.itemposition() % 4 * 3);
        }
        Item sword = makeItem(110144);
        setStrongLevel(sword, 12);
        add(sword);
        goods.set_contributevalue(DrawPrice);
        goods.set_totalnums(DrawsADay);
        // Comes last, because the invented withdrawals name goods that are already in the list.
        addWithdrawals(6);
    }

    proto::GetArmyStocks::PlayerItem& add(const Item& piece)
    {
        // Positions count from 0 and ids from 1, both taken from the size with the new entry in.
        // They are set after copyByName, so nothing copied from the piece can replace them. A
        // later removal doesn't renumber the rest.
        auto& item = *goods.add_addplayeritemlist();
        copyByName(piece, item);
        item.set_itemposition(goods.addplayeritemlist_size() - 1);
        item.set_playeritemid(goods.addplayeritemlist_size());
        return item;
    }

    // Adds to the withdrawals and not to the goods, so a reference to an item in stock stays valid
    // across the call. draw relies on that.
    const auto& note(const std::string& who, int kind)
    {
        auto& withdrawal = *goods.add_getgoodsperson();
        withdrawal.set_nickname(who);
        withdrawal.set_name(makeItem(kind).name());
        withdrawal.set_itemid(kind);
        withdrawal.set_useoffer(DrawPrice);
        return withdrawal;
    }

    void addWithdrawals(int count)
    {
        // With the twelve goods of a fresh stock, six withdrawals name the comrades 1, 4, 7, 10,
        // 13 and 16 and the goods at 0, 2, 4, 6, 8 and 10. The remainder wraps larger numbers
        // round. The list must not be empty, since its size is the divisor.
        for (int number = 0; number < count; ++number)
            note(
                makeComrade(number * 3 + 1).nickname(),
                goods.addplayeritemlist(number * 2 % goods.addplayeritemlist_size()).itemid());
    }

    proto::GetArmyStocks::GetArmyStocksProto goods;
};

Stock& stock()
{
    return hero().state<Stock>();
}

void draw(Connection& client, const std::string&)
{
    auto& goods = stock().goods;
    auto& own = army().own();
    if (goods.addplayeritemlist().empty()) return client.refuse(NothingLeft);
    if (goods.todaynums() >= goods.totalnums()) return client.refuse(DrawsUsedUp);
    if (own.usecontribute() < DrawPrice) return client.refuse(NeedsContribution);

    // The choice is fixed, not random. In a fresh stock the first draw takes index 7, which holds
    // 10 pieces. The second takes index 8, whose single piece goes and the entry with it. The
    // third takes index 9 of the remaining 11, which was index 10 before.
    const int index = (7 + goods.todaynums()) % goods.addplayeritemlist_size();
    auto& item = *goods.mutable_addplayeritemlist(index);
    goods.set_todaynums(goods.todaynums() + 1);
    own.set_usecontribute(own.usecontribute() - DrawPrice);
    giveOrMail(client, item.itemid());
    sendMembership(client);
    client.send(MessageId::DrawArmyItem, typed(item.playeritemid(), DrawPrice));
    client.send(MessageId::ArmyItemDrawn, stock().note(hero().base.nickname(), item.itemid()));
    item.set_itemnumber(item.itemnumber() - 1);
    // The removal has to wait until here: item refers into this list and would dangle afterwards,
    // while the messages above still need its id and kind.
    if (item.itemnumber() == 0) goods.mutable_addplayeritemlist()->DeleteSubrange(index, 1);
}

void stageStock(Connection& client, const Words& words)   // a position, and how many lie there now
{
    // The position is an index into the list as it is now, which after a removal can differ from
    // the position stored in the item.
    auto& item = *stock().goods.mutable_addplayeritemlist(words.number(0));
    item.set_itemnumber(words.number(1));
    if (item.itemnumber() > 0) return client.send(MessageId::ArmyItemAdded, item);
    // A count of zero or less takes the item away. Its id is read before the entry goes.
    client.send(MessageId::ArmyItemRemoved, typed(item.playeritemid()));
    stock().goods.mutable_addplayeritemlist()->DeleteSubrange(words.number(0), 1);
}

constexpr int FirstLair = 90'001, InvasionSeconds = 1800, InvasionCost = 5000, InvasionsAWeek = 3;
constexpr Refusal InvasionOver{MessageId::EnterDungeon, 5}, MayNotStart{MessageId::StartInvasion, 1},
    RunsAlready{MessageId::StartInvasion, 2}, UsedUp{MessageId::StartInvasion, 3};
constexpr const char* Lairs[] = {"The scouts", "The war band", "The horde"};

// The size of waves follows Lairs, so a further lair also needs a starting count here, or it would
// begin with zero waves.
struct Invasion
{
    Deadline end;
    std::array<int, std::size(Lairs)> waves{10, 6, 3};
    int starts = 0;   // this week
};

Invasion& invasion()
{
    return hero().state<Invasion>();
}

// The empty default lets the same function answer a request and be called from the others here.
void sendInvasion(Connection& client, const std::string& = "")
{
    proto::monsterInvasion::InvasionProto state;
    for (int index = 0; index < std::ssize(Lairs); ++index)
    {
        auto& lair = *state.add_invasionstatus();
        // The ids run on from FirstLair, 90001 to 90003, and enterLair turns them back into
        // indexes.
        lair.set_copyid(FirstLair + index);
        lair.set_name(Lairs[index]);
        lair.set_invasionwave(invasion().waves[index]);
        lair.set_status(invasion().waves[index] > 0);
        lair.set_grade(index + 1);
    }
    state.set_remaintime(invasion().end.secondsLeft());
    state.set_opencost(InvasionCost);
    state.set_opencountperweek(InvasionsAWeek);
    state.set_position(army().own().armyposition());
    client.send(MessageId::MonsterInvasion, state);
}

void startInvasion(Connection& client, const std::string&)
{
    if (!army().isLed()) return client.refuse(MayNotStart);
    if (invasion().end.secondsLeft() > 0) return client.refuse(RunsAlready);
    if (invasion().starts == InvasionsAWeek) return client.refuse(UsedUp);
    if (army().record.armygold() < InvasionCost)
    {
        client.refuse(ArmyNeedsFunds);
        return sendInvasion(client);   // which ends the wait
    }
    // The fresh value also puts the waves back to 10, 6 and 3. The old number of starts is read
    // before the assignment replaces it, so it carries over, plus one.
    invasion() = {.end = Deadline(InvasionSeconds), .starts = invasion().starts + 1};
    army().record.set_armygold(army().record.armygold() - InvasionCost);
    sendInvasion(client);
}

void fightInLair(Connection& client, int index)
{
    Fight fight{.type = Map::Invasion, .name = Lairs[index]};
    // The index sets number, kind and place: index 2 gives five monsters of kind 20003, at x from
    // 700 to 1060 in steps of 90, with y changing between 90 and 190.
    for (int number = 0; number < 3 + index; ++number)
        fight.monsters.push_back(
            makeMonster(20001 + index, {700 + 90 * number, 90 + number % 2 * 100}, hero().level() - 5));
    // Runs after this function has returned, hence the copy of index. The 1500 and 30 given here
    // stand again in the text of the reward message, so they have to change together.
    fight.onCleared = [=](Connection& client) {
        --invasion().waves[index];
        gainExperience(client, 1500);
        army().own().set_usecontribute(army().own().usecontribute() + 30);
        sendMembership(client);
        client.send(MessageId::InvasionReward, typed(std::string("2990007,1500#2990011,30")));
    };
    startFight(client, fight);
}

bool enterLair(Connection& client, const std::string& body)
{
    int id = 0;
    // False says that the id isn't a lair's. A refusal below still returns true, because the
    // request was meant for a lair.
    if (!readTyped(body, id) || id < FirstLair || id >= FirstLair + std::ssize(Lairs)) return false;
    if (invasion().end.secondsLeft() == 0)
        client.refuse(InvasionOver);
    else
        fightInLair(client, id - FirstLair);
    return true;
}

const Answers answers{
    {MessageId::ArmyWarehouse,
     [](Connection& client, const std::string&) { client.send(MessageId::ArmyWarehouse, stock().goods); }},
    {MessageId::DrawArmyItem, draw},
    {MessageId::MonsterInvasion, sendInvasion},
    {MessageId::StartInvasion, startInvasion}};
const Claims claims{{MessageId::EnterDungeon, enterLair}};
const Stagings stagings{
    {"army stock", stageStock},
    {"army withdrawals", [](Connection&, const Words& words) { stock().addWithdrawals(words.number(0)); }},
    {"invasion left", [](Connection& client, const Words& words) {   // seconds
         // Moves the deadline alone: the waves and the number of starts stay, and no gold is
         // taken.
         invasion().end.setIn(words.number(0));
         sendInvasion(client);
     }}};
}
