/*
 * Grants wishes, up to ten, with a rest after each that grows longer. Tree holds the number of
 * wishes made and the end of the rest, which wish sets, sendTree reports and clearRest sells off.
 * A wish brings its own gift and experience by level. Paying, or a VIP level above 0, spares the
 * hero the rest.
 */
#include "net/MessageIds.h"
#include "proto/PrayTreeProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Items.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Rests.h"

// The wish tree.
namespace
{
using namespace sample;

constexpr int WishesADay = 10, WishTreeCooldown = 114, AssistantsTask = 114;
constexpr Refusal UnknownWish{MessageId::Wish, 1}, AllWished{MessageId::Wish, 2}, NoGold{MessageId::Wish, 3},
    StillResting{MessageId::Wish, 5}, NoRoom{MessageId::Wish, 6};
constexpr int Experience = 2990007;

const std::map<int, std::pair<int, int>> Gifts = {   // item and number, by the kind of wish
    {1, {2990001, 8000}},
    {2, {2990005, 30}},
    {4, {2990004, 10}},
    {5, {2060102, 1}}};

struct Tree
{
    // The rest that the next wish will bring, in seconds: 60 for the first, 180 for the second,
    // 360 for the third, 2700 for the ninth. The tenth brings 0, as no wish follows it.
    int nextRest() const { return wishes + 1 < WishesADay ? (wishes + 1) * (wishes + 2) / 2 * 60 : 0; }

    int wishes = 0;
    Deadline endOfRest{};
};

void sendTree(Connection& client, const std::string& = "")
{
    const Tree& tree = hero().state<Tree>();
    client.send(MessageId::WishTree, typed(tree.wishes, tree.nextRest(), tree.endOfRest.secondsLeft()));
}

void wish(Connection& client, const std::string& body)
{
    Tree& tree = hero().state<Tree>();
    int kind = 0, pays = 0;
    if (!readTyped(body, kind, pays) || !Gifts.contains(kind)) return client.refuse(UnknownWish);
    if (tree.wishes >= WishesADay) return client.refuse(AllWished);
    if (tree.endOfRest.secondsLeft() > 0) return client.refuse(StillResting);
    if (!freeCell(Bag)) return client.refuse(NoRoom);
    // Paying buys off the rest that this wish would bring. It doesn't end one already running,
    // which was refused above.
    if (pays && !payAnyGold(client, priceOfRest(tree.nextRest()), NoGold)) return;

    const std::pair<int, int> gains[] = {Gifts.at(kind), {Experience, 50 * hero().level()}};
    const bool rests = !pays && hero().base.playervip().level() == 0;
    proto::PrayTree::PrayTree result;
    // Must be read before the count goes up, or it would be the rest of the wish after this one.
    // The deadline below is set from this stored value for the same reason.
    result.set_time(tree.nextRest());
    result.set_step(++tree.wishes);
    result.set_logo(!rests);
    result.set_flag(1);
    result.set_type(kind);
    for (const auto& [item, number] : gains)
    {
        giveItem(client, item, number);
        auto& gain = *result.add_praytreelist();
        gain.set_id(item);
        gain.set_number(number);
    }
    if (rests) tree.endOfRest.setIn(result.time());
    client.send(MessageId::Wish, result);
    countForAssistant(client, AssistantsTask);
}

bool clearRest(Connection& client, const std::string& body)
{
    int cooldown = 0;
    // The peak duel claims this message too, so false leaves a different cooldown to others.
    if (!readTyped(body, cooldown) || cooldown != WishTreeCooldown) return false;
    sellEndOfRest(client, hero().state<Tree>().endOfRest);
    return true;
}

// "wishes" N: so many are made today.
void stageWishes(Connection& client, const Words& words)
{
    // Assigning a fresh tree also drops a rest that was running.
    hero().state<Tree>() = {.wishes = words.number(0)};
    sendTree(client);
}

const Answers answers{
    {MessageId::WishTree, sendTree},
    {MessageId::WishLimit,
     [](Connection& client, auto&) { client.send(MessageId::WishLimit, typed(WishesADay)); }},
    {MessageId::Wish, wish}};
const Claims claims{{MessageId::ClearCooldown, clearRest}};
const Stagings stagings{{"wishes", stageWishes}};
}
