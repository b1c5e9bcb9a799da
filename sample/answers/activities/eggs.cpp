/*
 * Tells the client the state of the eggs, smashes one for gold and sells the title. The three
 * handlers share one counter in the hero's state: smash raises it, sendInfo reports it and
 * buyTitle demands two. Refusals are settled before gold is taken, and gifts, points and the count
 * follow once it is paid.
 */
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Gifts.h"
#include "sample/world/Purse.h"
#include "sample/world/Titles.h"

// The holiday's eggs, and the title that can be bought once some are smashed.
namespace
{
using namespace sample;
using namespace std::string_literals;

constexpr Refusal BagFull{MessageId::SmashEgg, 1}, NoGoldToSmash{MessageId::SmashEgg, 2},
    NoneLeft{MessageId::SmashEgg, 3}, TooFewSmashes{MessageId::EggTitle, 1},
    NoGoldForTitle{MessageId::EggTitle, 2};
constexpr int Allowed = 10, SmashesForTitle = 2, TitlePrice = 200, TitleId = 6;

constexpr struct Egg
{
    int price;
    const char* gifts;
} Eggs[] = {{10, "2010102,2"}, {30, "2030202,1#2050173,2"}, {80, "2030103,1#2050101,2"}};

struct Smashes
{
    int count = 0;
};

void sendInfo(Connection& client, const std::string&)
{
    const int count = hero().state<Smashes>().count;
    // Prices go from the first egg to the last, but gifts from the last to the first. The s suffix
    // makes a std::string, as two plain character pointers can't be added.
    client.send(
        MessageId::EggSmashing,
        typed(
            Eggs[0].price, Eggs[1].price, Eggs[2].price, count, count, Allowed, SmashesForTitle, TitlePrice,
            TitleId, Eggs[2].gifts + "#"s + Eggs[1].gifts + "#" + Eggs[0].gifts));
}

void smash(Connection& client, const std::string& body)
{
    int& count = hero().state<Smashes>().count;
    int number = 0;
    // The client numbers eggs from 1: 3 is Eggs[2], and 4 is refused. After ten smashes the same
    // refusal goes out.
    if (!readTyped(body, number) || number < 1 || number > int(std::size(Eggs)) || count >= Allowed)
        return client.refuse(NoneLeft);
    // Room is checked before payment, so a full bag costs nothing.
    if (!freeCell(Bag)) return client.refuse(BagFull);
    const Egg& egg = Eggs[number - 1];
    if (!payAnyGold(client, egg.price, NoGoldToSmash)) return;
    giveOrMail(client, egg.gifts);
    hero().holidayPoints += egg.price;
    ++count;
    client.send(MessageId::SmashEgg, typed(std::string(egg.gifts), count, count));
}

void buyTitle(Connection& client, const std::string&)
{
    if (hero().state<Smashes>().count < SmashesForTitle) return client.refuse(TooFewSmashes);
    if (!pay(client, Currency::Gold, TitlePrice, NoGoldForTitle)) return;
    client.send(MessageId::EggTitle);
    grantTitle(client, TitleId);
}

const Answers answers{
    {MessageId::EggSmashing, sendInfo}, {MessageId::SmashEgg, smash}, {MessageId::EggTitle, buyTitle}};
}
