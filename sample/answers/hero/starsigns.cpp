/*
 * Keeps how many stars the hero has lit in each sign and lets him buy the next one with star
 * stones. The client asks for the list, then names a sign to light, and the new count goes into
 * the hero's LitStars. From that state the bonus sums attributes and the advice reads the levels.
 */
#include "net/MessageIds.h"
#include "proto/GetStarStoneListProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Advice.h"
#include "sample/world/Growth.h"
#include "sample/world/Hero.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"

// The hero lights the stars of his signs. The veteran lacks one to the first sign's first cycle.
namespace
{
using namespace sample;

struct LitStars
{
    explicit LitStars(const Hero& hero)
    {
        if (hero.isVeteran()) bySign = {{1, 9}, {2, 37}, {3, 14}, {4, 25}, {5, 6}};
    }

    std::map<int, int> bySign;
};

const Bonus bonus([](Bonus::Sum& sum) {
    for (const auto& [type, level] : hero().state<LitStars>().bySign)
    {
        // A lookup in sendSigns or lightStar leaves a 0 for a sign without stars, even for a type
        // the table lacks, so zeros are skipped before the row is dereferenced.
        if (level == 0) continue;
        const Row& sign = *table("config/constellation").find(type, "type");
        int gain = 0;
        for (int star = 0; star < level; ++star) gain += sign.children[star].number("value");
        sum.add({{sign.number("addAttributeType"), gain}});
    }
});

void sendSigns(Connection& client, const std::string&)
{
    proto::getStarStoneList::GetStarStoneList list;
    for (const Row& row : table("config/constellation").children)
    {
        if (hero().level() < row.number("lv")) continue;
        auto& sign = *list.add_starstone();
        sign.set_type(row.number("type"));
        sign.set_level(hero().state<LitStars>().bySign[sign.type()]);
        sign.set_attributetype(row.number("addAttributeType"));
    }
    client.send(MessageId::StarSigns, list);
}

void lightStar(Connection& client, const std::string& body)
{
    constexpr Refusal Complete{MessageId::UpgradeStarSign, 1}, NeedsStones{MessageId::UpgradeStarSign, 2};
    int type = 0;
    readTyped(body, type);
    const Row* sign = table("config/constellation").find(type, "type");
    int& level = hero().state<LitStars>().bySign[type];
    // The level is also the index of the next star: with 2 lit, children[2] is the third. The size
    // is tested first, so a full sign is not indexed past its end.
    if (!sign || level >= int(sign->children.size()) || hero().level() < sign->children[level].number("id"))
        return client.refuse(Complete);

    const Row& star = sign->children[level];
    if (!pay(client, Currency::StarStones, star.number("xingshi"), NeedsStones)) return;
    ++level;
    countBonuses(client);
    countForQuests(client, PlayerTaskCounter::StarSigns);
    client.send(MessageId::UpgradeStarSign, typed(type, level));
    renewAdvice(client);
}

const Advised signs([](Readiness& readiness) {
    // The levels go in ascending order of sign type, without the type itself.
    for (const auto& [type, level] : hero().state<LitStars>().bySign)
        readiness.add_star()->set_starlevel(level);
});

const Answers answers{{MessageId::StarSigns, sendSigns}, {MessageId::UpgradeStarSign, lightStar}};
}
