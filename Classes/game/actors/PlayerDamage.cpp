/*
 * Takes the player through hits, death and revival. A hit that comes over the net enters at
 * hurtByNetSynch, which takes the damage, shows it and plays the reaction. A change of HP moves
 * the bar over his head and, while m_mayBeSaved is set, adds the talisman buffs that may still
 * save him. The local player's death in battle schedules a prompt that fits the map, and setHP
 * with a positive value, which revive uses too, calls it off. The requests for a fight's result
 * run on a timer of their own until m_hasResult is set.
 */
#include "common/Notices.h"
#include "common/Saturated.h"
#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/buffs/BufferManager.h"
#include "game/marks/DoubleHit.h"
#include "game/marks/HeadLabels.h"
#include "game/records/PlayerData.h"
#include "game/records/SyncRecords.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/tables/BuffTable.h"
#include "game/talismans/TalismanModel.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/CityWar/CityWarUI.h"
#include "ui/Copy/CopyResurrection.h"

namespace
{
constexpr int ClassEndure = 20;
constexpr float TutorialHpRatio = 0.2f;   // the tutorial lets him lose no more from there on
constexpr float DeathDelay = 2, DeathRequestInterval = 5, SafeAfterRevival = 3;
constexpr int LastStandBuffs[] = {
    10001, 10002};   // of talismans: they look at the HP whenever they are added

// Any attacker type but these two, a pet's for one, gives null.
Actor* findAttacker(const HurtSyncData& hit)
{
    const GameMediator* scene = GameMediator::getInstance();
    if (hit.attackerType == Actor::PlayerType) return scene->findPlayer(hit.attackerId);
    return hit.attackerType == Actor::MonsterType ? scene->findMonster(hit.attackerId) : nullptr;
}
}

int Player::getInvincibility()
{
    // A cast's own value wins even when it is 0, since value_or steps in only for an empty
    // optional.
    const bool hasClass = m_attribute.occupation >= Warrior && m_attribute.occupation <= Archer;
    return getCastEndure().value_or(hasClass ? ClassEndure : 0);
}

bool Player::hurt(BaseSkill* skill, int damage, int kinds, int direction, float time, bool critical)
{
    // In the tutorial a hit of 600 at 500 HP becomes 0; it isn't cut down to what he has left. It
    // still goes through Combatant::hurt, as a hit without damage.
    const bool isSpared = isOnMap(Map::Tutorial) && (getHPRatio() <= TutorialHpRatio || getHP() < damage);
    return Combatant::hurt(skill, isSpared ? 0 : damage, kinds, direction, time, critical);
}

void Player::onDamaged()
{
    Music* music = World::getInstance()->getMusic();
    if (!music || !isLocalPlayer()) return;
    const PlayerData& hero = player();
    if (isDeath())
        music->playPlayerDeathMusic(hero.sex, hero.occupation);
    else
        music->playPlayerHitMusic(hero.sex, hero.occupation);
}

void Player::onReel()
{
    // The sum is made in 64 bits, so that adding 1 to the largest int can't overflow.
    if (isOnMap(Map::NewFight)) m_syncWalkFlag = saturated(int64_t(m_syncWalkFlag) + 1);
}

bool Player::hurtByNetSynch(HurtSyncData* hit, bool remainingHp)
{
    if (!hit || isDeath() || !getHurtState()) return false;
    // The type is compared as well as the id, so a monster that has the same number can still hit
    // him.
    if (hit->attackerType == PlayerType && hit->attackerId == getId()) return false;
    // The flag never falls: with 7 here and 5 in the hit it stays 7.
    m_syncWalkFlag = std::max(m_syncWalkFlag, hit->flag);   // two may have struck him at once
    // In a new fight the attacker's client has told everybody how this ended.
    m_mayBeSaved = !isOnMap(Map::NewFight);
    // onActorChangeHP reads m_mayBeSaved, so it has to be set before the HP changes and raised
    // again afterwards. Left down, it would keep the last-stand buffs away at later changes too.
    const int damage = takeDamage(*hit, remainingHp);
    m_mayBeSaved = true;
    if (!remainingHp || isLocalPlayer())
        showDamage(damage, hit->isCritical, {hit->hurtPosX, hit->hurtPosY + 200}, getZOrder() + 1);
    // A hit without damage still counts as taken, but brings no reaction and no buff.
    if (damage == 0) return true;
    reactTo(*hit, hit->skillId > 0);
    if (hit->buffId > 0) getBufferManager()->AddBuffer(findAttacker(*hit), hit->buffId, false);
    return true;
}

void Player::setHP(int hp)
{
    if (hp > 0)
    {
        // The next death has to be announced again, and a prompt still waiting for the old one
        // would open over a living hero.
        m_deathHandled = false;
        unschedule(&Player::_onDeathDelay);
    }
    Combatant::setHP(hp);
}

// He is the first to hear of the change, so his talisman may save him before anybody hears of a death.
void Player::onActorChangeHP(Actor*)
{
    m_labels->setHpRatio(getHPRatio());
    if (!isRunning() || !m_mayBeSaved) return;
    // Goes over a copy, so that the loop stays valid should adding a buff rebuild m_talismanBuffs.
    for (int buffId : std::vector(m_talismanBuffs))
        if (std::ranges::count(LastStandBuffs, buffId)) getBufferManager()->AddBuffer(buffId, true);
}

bool Player::hasTalismanBuffs()
{
    const Map* map = Map::getRunningInstance();
    return map && (map->IsPVE() || map->IsPVP());
}

void Player::initBufferVec()
{
    m_talismanBuffs.clear();
    TalismanModel& talismans = *World::getInstance()->getTalismanModel();
    const int id = talismans.getEquipTalismanId();
    // Without an equipped talisman the list stays empty, as it was cleared above. Buffs that have
    // no row in the table are left out.
    if (const TalismanItemData* talisman = id > 0 ? talismans.getTalismanDataByItemId(id) : nullptr)
        for (const TalismanBuffAttr& buff : talisman->baseInfo.buffs)
            if (getBuffData(buff.buffId)) m_talismanBuffs.push_back(buff.buffId);
    World::getInstance()->resetBufferState();
}

void Player::addHitCount(int hits)
{
    if (!m_combo) return;
    const int count = m_combo->getHitCount() + hits;
    s_nMaxHitCount = std::max(s_nMaxHitCount, count);
    m_combo->setHitCount(count);
}

void Player::onActorDeath(Actor*)
{
    if (!isLocalPlayer() || !BaseState::isInBattle()) return;
    // A second notice of the same death must not start the delay anew; setHP lowers the flag once
    // he lives again.
    if (isRunning() && !m_deathHandled)
    {
        m_deathHandled = true;
        scheduleOnce(&Player::_onDeathDelay, DeathDelay);
    }
    setFightsAlone(false);
}

void Player::_onDeathDelay()
{
    const Map* map = Map::getRunningInstance();
    // Two seconds have passed, so both the map and his death are checked again.
    if (!map || !isDeath()) return;
    if (map->IsCopyResurrection())
        openInScene(CopyResurrection::create(map->GetSceneID()), NoTag, CopyResurrection::ZOrder);
    else if (map->getMapType() == Map::Siege && !m_hasResult)   // the hall would close the result
        CityWarUI::askForHall();
}

// Asks for the fight's result every few seconds until it comes.
void Player::startDeathRequests()
{
    // Once __stopSendDeathRequest has noted the result, a late call here starts nothing.
    if (!m_hasResult) schedule(&Player::__sendPlayerDeathRequest, DeathRequestInterval);
}

void Player::__sendPlayerDeathRequest()
{
    tell(MessageId::ArenaReward, m_pkPlayer.playerBaseId);   // `ask` would stop the hero, who may fight on
}

void Player::__stopSendDeathRequest()
{
    m_hasResult = true;
    unschedule(&Player::__sendPlayerDeathRequest);
}

bool Player::revive()
{
    if (!isDeath()) return false;
    // HP comes first, because setHP also ends the handling of the death.
    setHP(getMaxHP());
    setMP(getMaxMP());
    stand();
    // Follows stand(), as the label's height is read from the avatar at the moment of the call.
    adjustHeadLabel(false);
    getBufferManager()->initBuffer(m_skills);
    UnHurtableWithTime(SafeAfterRevival);
    return true;
}
