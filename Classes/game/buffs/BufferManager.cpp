/*
 * Keeps an actor's buffs, one in each slot, and answers what they change in its attributes and
 * skills. One `initBuffer` applies passive skills and item buffs, the other only shows item buffs
 * and listens for news of them. After that `AddBuffer` and `exit` change the table, and the
 * effects of entering and leaving buffs keep the inherited sums in step with it. `update` must run
 * in every frame for buffs to tick and end. `m_initialised` holds back notices while the table is
 * being filled.
 */
#include "game/buffs/BufferManager.h"

#include "common/MessageSystem.h"
#include "engine/base/Stopwatch.h"
#include "game/actors/Actor.h"
#include "game/buffs/BuffNotices.h"
#include "game/buffs/BufferFactory.h"
#include "game/buffs/ItemBuffList.h"
#include "game/playerState/HurtParams.h"
#include "game/scene/Map.h"
#include "game/skills/BaseSkill.h"
#include "game/tables/BuffTable.h"
#include "game/world/World.h"
#include "net/FightSync.h"

namespace
{
constexpr int64_t Unlimited = -1;   // an item buff's time

bool roll(int chance)
{
    // The remainder is 0 to 99, so a chance of 30 passes for 0 to 29, 0 or less never passes and
    // 100 always does.
    return lrand48() % 100 < chance;
}

// A copy of a table's entry, which is empty or 0 when there is none.
template <class Value>
Value entryOf(const std::map<int, Value>& table, int key)
{
    const auto found = table.find(key);
    return found == table.end() ? Value() : found->second;
}

int64_t millisecondsSince(int64_t then)
{
    return stopwatchMilliseconds() - then;
}
}

BufferManager* BufferManager::getNewInstance(Actor* actor)
{
    auto* manager = new BufferManager;
    manager->setActor(actor);
    manager->autorelease();
    return manager;
}

void BufferManager::setActor(Actor* actor)
{
    m_actor = actor;
}

void BufferManager::initBuffer(const std::vector<SkillInfo>& skills)
{
    // Silences `AddBuffer`, so that filling the table gives one notice at the end instead of one
    // for each buff.
    m_initialised = false;
    RemoveAllBuffer();
    const bool local = canCastLocalBuffer(nullptr);
    for (const SkillInfo& skill : skills)
        if (skill.type == SkillInfo::Passive && skill.buffer > 0)
            AddBuffer(m_actor.get(), skill.buffer, local);

    const ItemBuffList* itemBuffs =
        isLocalPlayer(m_actor.get()) ? World::getInstance()->getBufferServerList() : nullptr;
    const bool hasItemBuffs = itemBuffs && !itemBuffs->empty();
    if (hasItemBuffs)
        for (const auto& [id, itemBuff] : *itemBuffs) applyItemBuff(itemBuff);
    m_initialised = true;
    if (hasItemBuffs) announce();
}

void BufferManager::applyItemBuff(const ItemBuffData& itemBuff)
{
    const BuffData* data = getBuffData(itemBuff.id);
    if (!data) return;
    // Only real time has gone on since the news came. With 60000 milliseconds told 45000 ago,
    // 15000 remain; told 70000 ago, the buff is over and isn't added.
    const int64_t elapsed = data->buffTimeType == BuffData::RealTime ? millisecondsSince(itemBuff.toldAt) : 0;
    const int64_t remaining = std::max<int64_t>(itemBuff.beginTime - elapsed, 0);
    // An unlimited buff comes out as 0 remaining after the maximum, hence the second test; the
    // factory reads 0 as the full life.
    if (remaining > 0 || itemBuff.beginTime == Unlimited)
        AddBuffer(
            BufferFactory::GetInstance()->CreateBuffer(itemBuff.id, remaining, m_actor.get(), nullptr), true);
}

void BufferManager::initBuffer(const std::map<int, ItemBuffData>& itemBuffs)
{
    m_initialised = false;
    RemoveAllBuffer();
    // This may be called again, and a second listener would handle each piece of news twice.
    if (m_actor && !m_hearsOfItemBuffs)
    {
        m_hearsOfItemBuffs = true;
        listen(UiNotice::ItemBuff, &BufferManager::AddServerBuffer);
    }

    for (const auto& [id, itemBuff] : itemBuffs)
        showItemBuff(id, itemBuff.beginTime - millisecondsSince(itemBuff.toldAt));
    m_initialised = true;
    if (!itemBuffs.empty()) announce();
}

void BufferManager::showItemBuff(int id, int64_t remaining)
{
    if (remaining > 0)
        AddBuffer(BufferFactory::GetInstance()->CreateServerBuffer(id, remaining, m_actor.get()), true);
}

void BufferManager::AddServerBuffer(const ItemBuffData& itemBuff)
{
    // A time of 0 means that the buff has ended; other values are milliseconds left.
    if (itemBuff.beginTime != 0) return showItemBuff(itemBuff.id, itemBuff.beginTime);

    const BuffData* ended = getBuffData(itemBuff.id);
    BufferBase* buff = ended ? findBufferByType(ended->buffType) : nullptr;
    // Another buff may have taken the slot since, and that one must stay.
    if (!buff || buff->GetData() != ended) return;
    RemoveBuffer(buff);
    announce();
}

BufferBase* BufferManager::AddBuffer(Actor* source, int id, bool local, int remaining)
{
    BufferBase* buff = BufferFactory::GetInstance()->CreateBuffer(id, remaining, m_actor.get(), source);
    if (!buff) return nullptr;
    const bool ticksHere = local && buff->GetBaseType() == BufferBase::CycleBuffer;
    // With an id of its own a buff that ticks here replaces the same one that ticks elsewhere.
    buff->SetID(int(id * 10LL + ticksHere));
    return AddBuffer(buff, local);
}

BufferBase* BufferManager::AddBuffer(BufferBase* buff, bool local)
{
    const auto isUsed = [](const BufferEffect* effect) { return effect->getUseState(); };
    // An effect that has already saved the player bars its buff from coming back.
    if (!buff || std::ranges::any_of(buff->GetData()->effects, isUsed)) return nullptr;
    buff->setLocal(local);
    if (buff->GetBufferKind() == BuffData::OneShot)
    {
        // A one-shot buff acts at once and never enters the table, so it has no exit and nothing
        // is returned for it.
        buff->onEnter();
        return nullptr;
    }

    const int slot = buff->GetFlag();
    BufferBase* older = findBufferByType(slot);
    if (older && older->GetID() == buff->GetID() && older->isLocal() != local)
    {
        // Taken back under the old flag: once the buff is no longer local, its `LocalBuffs`
        // effects would be skipped and their sums would stay.
        older->onExit();   // some effects hold only while it is local
        older->setLocal(local);
        older->map(*buff);
        older->onEnterAgain();
    }
    else
    {
        exit(slot);
        // Stored before it enters, so that an effect run by `onEnter` can find and remove it.
        m_buffs[slot] = buff;
        buff->onEnter();
    }
    if (m_initialised) announce();
    // Looked up again, because entering may already have removed or replaced the buff.
    return findBufferByType(slot);
}

void BufferManager::RemoveBuffer(BufferBase* buff)
{
    if (buff) exit(buff->GetFlag());
}

// It leaves the table first, because its effects may add and remove buffs.
void BufferManager::exit(int slot)
{
    if (const auto entry = m_buffs.extract(slot)) entry.mapped()->onExit();
}

void BufferManager::RemoveAllBuffer()
{
    // No buff's `onExit` runs here. Clearing the sums as a whole does that work, so the two steps
    // belong together.
    m_buffs.clear();
    resetAll();
}

BufferBase* BufferManager::findBufferByType(int slot) const
{
    return entryOf(m_buffs, slot);
}

// A tick of damage sets the HP, which adds and removes buffs.
void BufferManager::update(float seconds)
{
    bool changed = false;
    // Walks a copy, since a tick may change the table. A buff that has left its slot or been
    // replaced meanwhile is skipped by the first test.
    for (const auto& [slot, buff] : BufferMap(m_buffs))
    {
        if (findBufferByType(slot) != buff || buff->advance(seconds)) continue;
        exit(slot);
        changed = true;
    }
    if (changed) announce();
}

void BufferManager::announce() const
{
    if (isLocalPlayer(m_actor.get())) notify(BuffNotice::Changed);
}

// What other players do, and what they bear, is worked out by their clients.
bool BufferManager::canCastLocalBuffer(Actor* other) const
{
    // The first player found decides, the own actor before the other. A monster's buff on the
    // local player is local, one on another player isn't, and between two robots it is.
    for (const Actor* actor : {m_actor.get(), other})
        if (actor && actor->getActorType() == Actor::PlayerType) return actor->isLocalPlayer();
    return true;
}

void BufferManager::updateActorAttribute(BattleAttribute& sum) const
{
    BattleAttribute own;
    if (m_actor) m_actor->getBattleAttributeFromEncode(own);
    doPlusAttribute(own, sum);
}

int BufferManager::alterSkillHurtType(const BaseSkill* skill) const
{
    // The kinds are rolled in order and the first to pass wins. With 30 per cent for each of two,
    // the second comes in 0.7 x 0.3, or 21 per cent of cases.
    for (const auto& [kind, control] : entryOf(controlChances, skill->getId()))
        if (roll(control.chance)) return kind;
    return skill->getHurtType();
}

int BufferManager::alterSkillHurtValue(int skillId, int value) const
{
    if (value <= 0 || !hurtIncreases.contains(skillId)) return value;
    const SkillHurtInc& more = hurtIncreases.at(skillId);
    // A value of 200 with `seniorHurt` at 25 and `baseHurt` at 30 gives 200 x 1.25 + 30 = 280. A
    // value of 0 or less has been returned unchanged, so a bonus can't turn it into damage.
    return int(float(value) * (more.seniorHurt / 100 + 1) + float(more.baseHurt));
}

float BufferManager::getControlTime(const BaseSkill* skill, int hurtType) const
{
    if (!(hurtType & (HurtKind::Frozen | HurtKind::Stun))) return 0;
    // When both bits are set, freezing goes before stunning.
    const int kind = hurtType & HurtKind::Frozen ? HurtKind::Frozen : HurtKind::Stun;
    const SkillInfo& info = skill->getSkillInfo();
    int time = kind == HurtKind::Frozen ? info.freezeTime : info.stunTime;
    // A skill without a time of its own takes the one that came with the chance: 1500 from there
    // and 500 more from `controlTimes` make 2000. The index works on a copy, so it adds no entry
    // to the manager's table.
    if (time == 0) time = entryOf(controlChances, skill->getId())[kind].time;
    return float(time) + float(entryOf(controlTimes, skill->getId())[kind]);
}

void BufferManager::addBuffForSelf(int skillId)
{
    // Each buff is rolled for by itself, so one use of a skill may bring several.
    for (const auto& [id, chance] : entryOf(selfBuffs, skillId))
        if (roll(chance)) AddBuffer(id, canCastLocalBuffer(nullptr));
}

// Unlike `addBuffForSelf` it gives at most one buff, the first in order of id whose roll passes,
// and returns that id, or 0 for none.
int BufferManager::addBuffForEnemy(int skillId, Actor* target, const BufferBase::BufferParam& param)
{
    BufferManager* theirs = getBufferManager(target);
    if (!theirs) return 0;
    for (const auto& [id, chance] : entryOf(enemyBuffs, skillId))
    {
        if (!roll(chance)) continue;
        // `param` carries the damage of the hit, from which a buff with damage over time works out
        // its ticks.
        BufferBase* buff = BufferFactory::GetInstance()->CreateBuffer(id, 0, target, m_actor.get(), &param);
        theirs->AddBuffer(buff, canCastLocalBuffer(target));
        return id;
    }
    return 0;
}

BufferManager* getBufferManager(Actor* actor)
{
    return actor ? actor->getBufferManager() : nullptr;
}

bool isLocalPlayer(const Actor* actor)
{
    return actor && actor->isLocalPlayer();
}

void doBuffHurt(Actor*, Actor* target, int damage)
{
    // In a new fight a buff takes HP only from robots, whose ids are below 1: a player's own client wouldn't
    // hear of it.
    const bool counts = !isOnMap(Map::NewFight) || target->getId() < 1;
    // A buff can outlast its target's life, so the dead are passed over before any HP is touched.
    if (target->isDeath() || !counts) return;
    const Avatar* avatar = target->getAvatar();
    target->hurtOnlyNumber(damage, avatar ? avatar->getDirection() : Avatar::Front, false);
    net_hurtSynch(0, target, HurtKind::None, damage, 0, 0, {});
}
