/*
 * Keeps a list of rules and a list of pending actions for each monster. An update empties the
 * pending list and fires the rules in their order; the results stay readable until the next update
 * or the monster's removal. The two instances run the same code over separate maps, but adding and
 * removing a monster reaches into both. Choosing a skill starts no cooldown here: callers report
 * that through the two CDState methods.
 */
#include "game/ai/MonsterAIManager.h"

#include "game/actors/Cooldowns.h"
#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/ai/Sight.h"
#include "game/records/Enumerations.h"
#include "game/skills/SkillIds.h"

namespace
{
using namespace SkillId;

constexpr int HookRange = 2000;
constexpr int NoRule = -1;
constexpr int LongestCooldown = 1000000;   // seconds, whose milliseconds fit an int

struct Repertoire
{
    int occupation;
    int basicAttack;
    int skills[5];   // the best first
};

constexpr Repertoire Repertoires[] = {
    {Warrior, Slash, {WindThrust, ThunderRush, RisingDragon, Whirlwind, Thunderclap}},
    {Mage, EnergyBolt, {FrostSeal, MeteorShower, LightningBeam, LightningOrb, FrostNova}},
    {Archer, Shot, {MultipleArrows, MagicArrow, ArrowRain, IceArrow, EagleWings}},
};

const Repertoire* repertoireOf(Player* hero)
{
    if (!hero) return nullptr;
    const int inDungeon = hero->getBattlePlayer().occupation;
    const int occupation = inDungeon != 0 ? inDungeon : hero->getPKPlayer().occupation;
    auto found = std::ranges::find(Repertoires, occupation, &Repertoire::occupation);
    return found == std::end(Repertoires) ? nullptr : found;
}
}

MonsterAIManager* MonsterAIManager::GetInstance()
{
    static auto* instance = new MonsterAIManager;
    return instance;
}

MonsterAIManager* MonsterAIManager::GetInstanceForPlayerHook()
{
    static auto* instance = new MonsterAIManager;
    return instance;
}

void MonsterAIManager::AddActionResultByMonster(Monster* monster, const std::vector<MonsterAi>& records)
{
    if (std::ranges::all_of(records, MonsterRule::isKnown, &MonsterAi::action))
        for (const MonsterAi& record : records)
            m_monsters[monster].rules.emplace_back(record, monster->getBattleMonster().range);
    else
        RemoveActionResultByMonster(monster);
    // Has to come last: the removal above also erases the auto-fight's entry, and this call puts a
    // fresh one in its place. An empty list of records passes the check, adds no rule, and still
    // gets the monster entered here.
    AddActionResultByMonsterJusetForHook(monster);
}

void MonsterAIManager::AddActionResultByMonsterJusetForHook(Actor* monster)
{
    // Entered even without rules: while no monster is entered, the auto-fight casts nothing at all.
    Entry& entry = GetInstanceForPlayerHook()->m_monsters[monster] = {};
    // The hero's skills are taken as they are now, so one learnt later is missing from this
    // monster's rules until it is entered again.
    for (const MonsterAi& record : GetPlayerHookDefaultAi()) entry.rules.emplace_back(record, HookRange);
}

void MonsterAIManager::RemoveActionResultByMonster(Actor* monster)
{
    m_monsters.erase(monster);
    GetInstanceForPlayerHook()->m_monsters.erase(monster);
}

bool MonsterAIManager::UpdateMonsterIsAllConditionSatisfied(Actor* monster)
{
    auto found = m_monsters.find(monster);
    if (found == m_monsters.end()) return false;
    Entry& entry = found->second;
    entry.pending.clear();
    // Each rule is a starting point, even one that is also a successor. If rule 1 leads to rule 2
    // and both hold, the actions noted are those of 1, 2 and 2.
    for (MonsterRule& rule : entry.rules) entry.fire(rule, monster);
    return !entry.pending.empty();
}

// Notes the actions of this rule and its successors, up to one that doesn't hold or comes round again.
void MonsterAIManager::Entry::fire(MonsterRule& first, const Actor* monster)
{
    std::vector<const MonsterRule*> passed;
    for (MonsterRule* rule = &first; rule && rule->holds(monster); rule = findNext(*rule))
    {
        // Ids can form a ring. With 1 leading to 2 and 2 back to 1, both actions are noted once
        // and the walk ends here; otherwise it would go on for as long as both hold.
        if (std::ranges::count(passed, rule)) return;
        passed.push_back(rule);
        pending.push_back(rule->getAction());
    }
}

MonsterRule* MonsterAIManager::Entry::findNext(const MonsterRule& rule)
{
    if (rule.getNextId() == 0 || rule.getNextId() == NoRule) return nullptr;
    auto next = std::ranges::find(rules, rule.getNextId(), &MonsterRule::getId);
    return next == rules.end() ? nullptr : &*next;
}

const MonsterAIManager::Actions* MonsterAIManager::GetMonsterActionResult(Actor* monster) const
{
    auto found = m_monsters.find(monster);
    // The pointer leads into the stored entry: the next update changes the list behind it, and
    // removing the monster leaves it dangling.
    return found == m_monsters.end() || found->second.pending.empty() ? nullptr : &found->second.pending;
}

bool MonsterAIManager::SetMonsterSKillCDState(Actor* monster, int skillId, bool cooling)
{
    auto found = m_monsters.find(monster);
    if (found == m_monsters.end()) return false;
    for (MonsterRule& rule : found->second.rules)
        if (rule.getAction().skillId == skillId)
        {
            rule.setCooling(cooling);
            return true;
        }
    return false;
}

// The auto-fight

std::vector<MonsterAi> MonsterAIManager::GetPlayerHookDefaultAi()
{
    Player* hero = Player::getLocalPlayer();
    const Repertoire* repertoire = repertoireOf(hero);
    if (!repertoire) return {};
    // A skill of 8 seconds gives 9000 milliseconds, so its rule rests a second longer than the
    // skill. The clamp keeps the largest result at 1,000,001,000, which fits an int.
    std::vector<MonsterAi> records;
    for (int skillId : repertoire->skills)
        if (const SkillInfo* skill = hero->getSkillInfo(skillId); skill && skill->level > 0)
            records.push_back(
                {.cd = std::clamp(skill->cd, 0, LongestCooldown) * 1000 + 1000,
                 .next = NoRule,
                 .action = {MonsterRule::UseSkill, skill->level, skillId, skill->seniorHurt},
                 .condition = {{MonsterRule::WarnRange, 1}}});
    return records;
}

// Against its name: the farthest, and of equals the one with the lowest id.
Actor* MonsterAIManager::GetNearestDistanceMonsterForPlayer(Player* player) const
{
    auto farthest = std::ranges::max_element(m_monsters, {}, [player](const auto& entry) {
        return std::pair(squaredDistance(entry.first, player), -int64_t(entry.first->getId()));
    });
    return farthest == m_monsters.end() ? nullptr : farthest->first;
}

int MonsterAIManager::GetPlayerHookActionResult()
{
    Player* hero = livingHero();
    Actor* monster = hero ? GetNearestDistanceMonsterForPlayer(hero) : nullptr;
    if (!monster) return 0;

    UpdateMonsterIsAllConditionSatisfied(monster);
    // Pending actions keep the order of the repertoire, so the first that passes is the best. For
    // a mage whose FrostSeal cools, MeteorShower is tried next. If none passes, or the monster is
    // out of range, the basic attack is returned without a check of its own.
    for (ActionData action : m_monsters[monster].pending)
        if (IsOkToUseThisSkill(hero, action.skillId)) return action.skillId;
    const Repertoire* repertoire = repertoireOf(hero);
    return repertoire ? repertoire->basicAttack : 0;
}

bool MonsterAIManager::IsOkToUseThisSkill(Player* player, int skillId)
{
    const SkillInfo* skill = player->getSkillInfo(skillId);
    if (!skill || skill->mpConsume > player->getMP()) return false;
    const int64_t seconds = Cooldowns::Skills.getSecondsSince(skillId);
    return seconds < 1 || seconds >= skill->cd;
}

bool MonsterAIManager::SetPlayerHookSKillCDState(int skillId, bool cooling)
{
    bool changed = false;
    // Every monster has its own copy of the skill's rule, and the next decision may ask another
    // monster, so all are set. A rule that already cools is passed over and keeps its start time.
    for (auto& [monster, entry] : m_monsters)
        for (MonsterRule& rule : entry.rules)
            if (!rule.isCooling() && rule.getAction().skillId == skillId)
            {
                rule.setCooling(cooling);
                changed = true;
            }
    return changed;
}
