/*
 * Teaches the hero skills level by level for silver and skill points. An upgrade is checked
 * against the skill table, paid for, stored in the learnt levels and copied to the skill slots.
 * Passive skills feed the bonus instead of taking a slot. New hero levels supply the points.
 */
#include "game/records/Enumerations.h"
#include "net/MessageIds.h"
#include "proto/GetPlayerSkillProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Growth.h"
#include "sample/world/Items.h"
#include "sample/world/Purse.h"
#include "sample/world/Skills.h"
#include "sample/world/Tables.h"

// The hero learns his skills.
namespace
{
using namespace sample;

constexpr Refusal Unknown{MessageId::UpgradeSkill, 1}, Mastered{MessageId::UpgradeSkill, 3},
    NeedsLevel{MessageId::UpgradeSkill, 4}, NeedsPoints{MessageId::UpgradeSkill, 5},
    NeedsSilver{MessageId::UpgradeSkill, 6};

std::map<int, int>& levels()
{
    return hero().state<LearntSkills>().levels;
}

// Serves both the full list and the answer to an upgrade, which holds just the one changed skill.
void sendSkills(Connection& client, int messageId, const std::map<int, int>& skills)
{
    proto::getPlayerSkill::GetPlayerSkill list;
    for (auto [id, level] : skills)
    {
        auto& skill = *list.add_playerskill();
        skill.set_playerskillid(id);
        skill.set_skillid(id);
        skill.set_skilllevel(level);
    }
    client.send(messageId, list);
}

void layOnFreeSlot(int skill)
{
    // Takes the lowest position that no slot uses. When none is free, the skill stays learnt but
    // is not laid out.
    for (int position = 1; position <= SkillSlots; ++position)
        if (std::ranges::none_of(
                hero().slots.playersetting(), [=](const auto& slot) { return slot.position() == position; }))
            return fillSlot(hero(), position, skill, levels()[skill]);
}

void upgrade(Connection& client, const std::string& body)
{
    int id = 0, level = 0;
    readTyped(body, id, level);
    const Row* skill = table("config/skillBase").find(id);
    // Levels come one at a time: after level 3 only a request for 4 passes. An unlearnt skill
    // counts as 0, and contains keeps the question from adding it to the map.
    if (!skill || level != (levels().contains(id) ? levels()[id] : 0) + 1) return client.refuse(Unknown);
    const Row* step = skill->find(level, "value");
    if (!step) return client.refuse(Mastered);
    if (hero().level() < step->number("studyLevel")) return client.refuse(NeedsLevel);
    // The points are only compared here and are taken once the silver is paid, so a refusal costs
    // neither.
    if (amountOf(Currency::SkillPoints) < step->number("sp")) return client.refuse(NeedsPoints);
    if (!pay(client, Currency::Silver, step->number("costSilver"), NeedsSilver)) return;
    pay(client, Currency::SkillPoints, step->number("sp"));

    // This comes before layOnFreeSlot, which reads the level back from the map.
    levels()[id] = level;
    // The slots hold their own copy of the level.
    for (auto& slot : *hero().slots.mutable_playersetting())
        if (slot.settingid() == id) slot.set_level(level);
    const bool isPassive = skill->number("by");
    if (level == 1 && !isPassive) layOnFreeSlot(id);
    client.send(MessageId::SkillSlots, hero().slots);
    countBonuses(client);
    sendSkills(client, MessageId::UpgradeSkill, {{id, level}});
}

void giveBindingItem(Connection& client, const Words& words)
{
    Item item = makeItem(words.number(0));
    item.set_isbind(int(EBindStatus::WhenUsed));
    giveItem(client, item);
}

const Bonus passive([](Bonus::Sum& sum) {
    // A passive skill with "by" 5 adds 15 at level 3. Where "by" is 0 the skill is active and adds
    // nothing.
    for (const auto& [id, level] : levels())
        if (const Row* skill = table("config/skillBase").find(id); skill && skill->number("by"))
            sum.add({{attributeCalled(skill->text("raises")), level * skill->number("by")}});
});

// Each new level gives as many skill points as its number.
const OnNewLevel points([](Connection& client, int before) {
    int gain = 0;
    // Several levels may be gained at once: from 5 to 8 gives 6 + 7 + 8 = 21 points.
    for (int level = before + 1; level <= hero().level(); ++level) gain += level;
    if (gain) give(client, Currency::SkillPoints, gain);
});
const Answers answers{
    {MessageId::SkillList,
     [](Connection& client, auto&) { sendSkills(client, MessageId::SkillList, levels()); }},
    {MessageId::UpgradeSkill, upgrade}};
const Stagings stagings{{"binding item", giveBindingItem}};
}
