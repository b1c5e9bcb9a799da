/*
 * Keeps a hero's quick slots as one stored message and sends that whole message on entering and
 * after a change. A new hero gets his learnt skills and two potions. Setting and clearing share
 * one removal step, so setting leaves an id in a single slot and a slot with a single entry.
 */
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"
#include "sample/world/Skills.h"

// What lies on a hero's quick slots: at first the skills that he knows, and potions.
namespace
{
using namespace sample;

void fillSlots(Hero& hero)
{
    const LearntSkills learnt(hero);
    // Skill ids run on from the basic attack, and skill i belongs in slot i + 1. One not learnt
    // leaves its slot empty.
    for (int i = 0; i < SkillSlots; ++i)
        if (const int skill = basicAttackOf(hero.base.occupation()) + i; learnt.levels.contains(skill))
            fillSlot(hero, i + 1, skill, learnt.levels.at(skill));
    fillSlot(hero, SkillSlots + 1, 2010101);
    fillSlot(hero, SkillSlots + 2, 2010201);
}

void clear(int id, int position)
{
    auto& slots = *hero().slots.mutable_playersetting();
    // Either match is enough. The slots are numbered from 1, so the 0 from clearSlot matches none
    // that fillSlots filled.
    auto goes = [=](const auto& slot) { return slot.settingid() == id || slot.position() == position; };
    slots.erase(std::remove_if(slots.begin(), slots.end(), goes), slots.end());
}

void setSlot(Connection& client, const std::string& body)
{
    constexpr Refusal NotLearnt{MessageId::SetSkillSlot, 2};
    int id, position;
    if (!client.inGame || !readTyped(body, id, position)) return;
    const std::map<int, int>& learnt = hero().state<LearntSkills>().levels;
    if (position <= SkillSlots && !learnt.contains(id)) return client.refuse(NotLearnt);
    // Moving a skill from slot 1 to slot 3 empties slot 1 and drops what slot 3 held.
    clear(id, position);
    // Slots above SkillSlots get level 0. For the others the check above has proved that at()
    // finds the id.
    fillSlot(hero(), position, id, position <= SkillSlots ? learnt.at(id) : 0);
    client.send(MessageId::SetSkillSlot, hero().slots);
}

void clearSlot(Connection& client, const std::string& body)
{
    if (int id; readTyped(body, id)) clear(id, 0);
    client.send(MessageId::ClearSkillSlot, hero().slots);
}

const Answers answers{{MessageId::SetSkillSlot, setSlot}, {MessageId::ClearSkillSlot, clearSlot}};
const Outfit outfit(fillSlots);
const OnEnter push(OnEnter::Data, [](Connection& client) {
    client.send(MessageId::SkillSlots, hero().slots);
});
}
