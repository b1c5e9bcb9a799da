/*
 * Rolls changes to the hero's four attributes, which he then saves or drops. A roll is paid for at
 * once and waits in his state until decide settles it; meanwhile another one is refused. Rolling
 * also earns experience, which decide turns into points on all four attributes, whether the roll
 * is kept or not. Only then are the bonuses counted again.
 */
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Advice.h"
#include "sample/world/Growth.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"

// The hero rolls for his four attributes. The dearer the style, the better the dice.
namespace
{
using namespace sample;

// In the order of Values, which is not that of the ids: values[2] belongs to attribute 4 and
// values[3] to attribute 3.
constexpr int Attributes[] = {1, 2, 4, 3};   // strength, body, sharp, clever
constexpr int FullExperience = 100, ExperienceOfRoll = 20;
using Values = std::array<int, 4>;

struct Culture
{
    explicit Culture(const Hero& hero)
    {
        if (!hero.isVeteran()) return;
        values = {240, 185, 120, 66};
        // One roll adds 20, so the first decision already brings a point on each attribute.
        experience = 80;
    }

    Values values{};
    int experience = 0;
    // The changes, not the new values, and they may be negative. Empty while nothing awaits a
    // decision.
    std::optional<Values> roll;
};

Culture& culture()
{
    return hero().state<Culture>();
}

std::string typedValues(const Values& values)
{
    return typed(values[0], values[1], values[2], values[3]);
}

Gain gainBy(const Values& values)
{
    Gain gain;
    for (std::size_t i = 0; i < values.size(); ++i) gain[Attributes[i]] = values[i];
    return gain;
}

const Bonus bonus([](Bonus::Sum& sum) { sum.add(gainBy(culture().values)); });

// The four changes, then what they would add to the hero's worth: that of the changed values less
// that of the present ones.
std::string typedRoll(const Values& roll)
{
    Values after = culture().values;
    for (std::size_t i = 0; i < roll.size(); ++i) after[i] += roll[i];
    return typedValues(roll) + typed(worthOf(gainBy(after)) - worthOf(gainBy(culture().values)));
}

// The price depends on the style and on the hero's exact level; 0 when no row has both.
int priceOf(int sign)
{
    for (const Row& row : table("config/cult").child("consume")->children)
        if (row.number("sign") == sign && row.number("level") == hero().level()) return row.number("num");
    return 0;
}

void sendCulture(Connection& client, const std::string&)
{
    const auto& [values, experience, roll] = culture();
    client.send(
        MessageId::Culture, typed(experience) + typedValues(values) + typed(int(roll.has_value())) +
                                (roll ? typedRoll(*roll) : ""));
}

void rollAttributes(Connection& client, const std::string& body)
{
    constexpr Refusal NeedsSilver{MessageId::CultureAttributes, 1}, NotSaved{MessageId::CultureAttributes, 3},
        NeedsGold{MessageId::CultureAttributes, 5};
    int sign = 1;
    readTyped(body, sign);
    // A second roll would overwrite the one that he has paid for.
    if (culture().roll) return client.refuse(NotSaved);
    const Currency currency = sign == 1 ? Currency::Silver : sign == 2 ? Currency::BoundGold : Currency::Gold;
    if (!pay(client, currency, priceOf(sign), sign == 1 ? NeedsSilver : NeedsGold)) return;

    const Row* most = table("config/cult").child("max")->find(hero().level(), "lv");
    // emplace stores four zeros and marks the roll as waiting; the loop then fills them in place.
    Values& changes = culture().roll.emplace();
    // The bounds of the dice are -2 and 3 for sign 1, -1 and 5 for sign 2, 0 and 7 for sign 3. The
    // new value is clamped and the old one taken off again, so that the stored change is what
    // really fits: at 119 of 120, a 3 becomes 1.
    for (std::size_t i = 0; i < changes.size(); ++i)
        changes[i] =
            std::clamp(
                culture().values[i] + roll(sign - 3, 2 * sign + 1), 0, most ? most->number("str") : 0) -
            culture().values[i];
    countForQuests(client, PlayerTaskCounter::Culture);
    culture().experience += ExperienceOfRoll;
    client.send(MessageId::CultureAttributes, typedRoll(changes) + typed(std::string()));
}

void decide(Connection& client, const std::string& body)
{
    constexpr Refusal NothingRolled{MessageId::SaveCulture, 1};
    // These are references into the hero's state, so the assignments below change it.
    auto& [values, experience, roll] = culture();
    int drops = 0;
    if (!readTyped(body, drops) || !roll) return client.refuse(NothingRolled);

    // Experience of 240 gives 2 points on each attribute and leaves 40.
    const int allRise = experience / FullExperience;
    experience %= FullExperience;
    // The roll must be added before the reset below empties it.
    for (std::size_t i = 0; i < values.size(); ++i) values[i] += allRise + (drops ? 0 : (*roll)[i]);
    roll.reset();
    client.send(MessageId::SaveCulture, typed(allRise, experience) + typedValues(values));
    countBonuses(client);
    renewAdvice(client);
}

const Advised training([](Readiness& readiness) {
    const auto [strength, body, sharp, clever] = culture().values;
    auto& trained = *readiness.mutable_train();
    trained.set_strength(strength);
    trained.set_body(body);
    trained.set_sharp(sharp);
    trained.set_clever(clever);
});

const Answers answers{
    {MessageId::Culture, sendCulture},
    {MessageId::CultureAttributes, rollAttributes},
    {MessageId::SaveCulture, decide}};
}
