/*
 * Rates how far the hero has come in six fields, and turns the welcome gift into experience and a
 * weapon. For the rating, what he has reached is set against what is possible, mostly taken from
 * the configuration tables; Share makes one number of the two, and the six go out together in a
 * fixed order. The gift comes with a new hero's outfit and is opened through a claim on the
 * message for using items.
 */
#include "game/guide/Features.h"
#include "game/records/Enumerations.h"
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Advice.h"
#include "sample/world/Army.h"
#include "sample/world/Items.h"
#include "sample/world/Tables.h"

// What the tips on getting stronger live on.
namespace
{
using namespace sample;

constexpr int Gift = 2060101, Experience = 2700;

struct Share   // of all that he could have at his level
{
    int reached = 0, possible = 0;

    // As the client reads it: 10,000 for each grade, from 1 to 4, and a score up to 1000.
    int rating() const
    {
        // 3 of 10 make a score of 300, which is grade 2, so 20,300. The cap on the grade keeps a
        // full 1000 in grade 4, at 41,000. Where nothing is possible the score is 0.
        const int score = possible > 0 ? std::min(1000 * reached / possible, 1000) : 0;
        return 10'000 * std::min(1 + score / 250, 4) + score;
    }
};

void rateStrength(Connection& client, const std::string&)
{
    constexpr int Closed = -10'000, RuneLevels = 10, Holes = 4, TopArmyLevel = 10;
    const Readiness grown = readiness();
    Share stars, runes, training, enhancement, jewels;
    for (const auto& sign : grown.star()) stars.reached += sign.starlevel();
    // The comparison adds 1 for a star whose id the hero's level has reached, and 0 for the
    // others.
    for (const Row& sign : table("config/constellation").children)
        for (const Row& star : sign.children) stars.possible += star.number("id") <= hero().level();

    for (const auto& rune : grown.noticelist()) runes.reached += rune.amuletlevel();
    for (const Row& slot : table("config/incantation").child("openFuwenGrid")->children)
        if (slot.number("openNeedLev") <= hero().level()) runes.possible += RuneLevels;

    const auto& trained = grown.train();
    training.reached = trained.strength() + trained.body() + trained.clever() + trained.sharp();
    // The row for the hero's level tells the most for one of the four attributes. Without a row
    // the score stays 0.
    if (const Row* most = table("config/cult").child("max")->find(hero().level(), "lv"))
        training.possible = 4 * most->number("str");

    for (const auto& [id, item] : hero().items)
    {
        // Enhancement and jewels are rated on what he wears; with nothing worn both score 0.
        if (item.itemplace() != Worn) continue;
        enhancement.reached += item.playerequipprop().stronglevel();
        enhancement.possible += rowOfItem(item.itemid())->number("strengthenLv");
        for (const auto& hole : item.playerequipprop().inlaypropertylist())
            jewels.reached += hole.inlayid() != 0;
        jewels.possible += Holes;
    }
    // An army whose id is 0 doesn't exist yet. At level 4 of 10 the rating is 20,400.
    const int armys = army().record.id() ? Share{army().record.level(), TopArmyLevel}.rating() : Closed;
    auto rate = [](int feature, const Share& share) {
        // A feature without a row here counts as open.
        const Row* rule = table("config/openfun").find(feature);
        return rule && rule->number("openLv") > hero().level() ? Closed : share.rating();
    };
    client.send(
        MessageId::StrongerTips,
        typed(
            rate(Feature::StarSigns, stars), rate(Feature::Runes, runes), rate(Feature::Culture, training),
            rate(Feature::Enhancement, enhancement), rate(Feature::Inlaying, jewels), armys));
}

// The welcome gift: experience that leads from level 3 to level 5, and a better weapon, which binds when it
// is worn.
bool openGift(Connection& client, const std::string& body)
{
    int id;
    Item* gift = readTyped(body, id) ? findItem(id) : nullptr;
    // Leaves before anything is changed if the message doesn't name a gift that the hero has.
    if (!gift || gift->itemid() != Gift) return false;
    takeFrom(client, *gift, 1);
    gainExperience(client, Experience);
    // The occupation picks the weapon: occupation 2 gets item 120102.
    Item weapon = makeItem(100102 + hero().base.occupation() * 10000);
    weapon.set_isbind(int(EBindStatus::WhenUsed));
    giveItem(client, weapon);
    client.send(MessageId::UseItem);
    return true;
}

const Outfit outfit([](Hero& hero) {
    if (!hero.isVeteran()) addItem(hero, makeItem(Gift));
});
const Answers answers{{MessageId::StrongerTips, rateStrength}};
const Claims claims{{MessageId::UseItem, openGift}};
}
