/*
 * Drives a siege tower: the bar over it, the numbers of the hits it takes, its change of sides and
 * the effects of its strikes. Its side comes from the last CityWarInfo when it is created and
 * later from changeHost. Hits only lower the HP and show a number; strikes arrive as notices and
 * are drawn on the player they name.
 */
#include "game/actors/CityWarTower.h"

#include "common/Notices.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/Player.h"
#include "game/marks/CharacterHP.h"
#include "game/records/CityWarRecords.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "net/common/ReadNetData.h"
#include "ui/widgets/Effects.h"

namespace
{
enum TowerEffect : int
{
    Aura = 185,
    Bolts = 10245,
    Scorch = 10247,
};

class TowerIdle : public BaseState
{
public:
    using BaseState::BaseState;

    void onEnter() override { getAvatar()->playAnimate(Avatar::BattleStand, Avatar::Front); }
};

class TowerDeath : public BaseState
{
public:
    using BaseState::BaseState;

    void onEnter() override
    {
        getAvatar()->playAnimate(Avatar::BattleStand, Avatar::Front);
        getAvatar()->setOpacity(100);
    }
    // A tower can leave this state, because changeHost revives it, and it must not stay faded
    // then.
    void onExit() override { getAvatar()->setOpacity(255); }
};
}

CityWarTower* CityWarTower::create(const BattleMonster& record)
{
    return created(new CityWarTower(record));
}

CityWarTower::CityWarTower(const BattleMonster& record)
    : FixedActor(TowerType, record),
      m_isFriend(record.camp == CityWarInfo::last().camp)
{
    addStates<TowerIdle, TowerDeath>();
    addHpBar();
    putEffect(getAvatar(), Aura, {});
    listen(NetNotice::TowerAttack, &CityWarTower::_onTowerAttack);
}

void CityWarTower::addHpBar()
{
    m_hpBar = put(this, CharacterHP::create(m_isFriend ? CharacterHP::Friendly : CharacterHP::Hostile))
                  .at(0, 150)
                  .z(1);
    m_hpBar->setScaleX(2.5f);
    m_hpBar->setScaleY(1.2f);
    m_hpBar->setRatio(getHPRatio());
}

void CityWarTower::onActorChangeHP(Actor*)
{
    m_hpBar->setRatio(getHPRatio());
}

bool CityWarTower::hurtOnlyNumber(int damage, int, bool critical)
{
    if (isDeath()) return false;
    loseHP(damage);
    // The direction that is passed in goes unused: the number flies left or right at random.
    showHit(damage, lrand48() % 2 ? Avatar::Left : Avatar::Right, critical, getPosition() + Point{0, 170});
    return true;
}

void CityWarTower::changeHost(bool friendly)
{
    if (friendly == m_isFriend) return;
    // The HP come before the new bar, which reads their ratio when it is made.
    setHP(getMaxHP());
    m_isFriend = friendly;
    // A bar gets its kind at creation, so a new side needs a new bar.
    m_hpBar->removeFromParent();
    addHpBar();
    // The controller answers with Idle, which brings a fallen tower out of TowerDeath.
    m_machine.transformState();
}

void CityWarTower::_onTowerAttack(const CReadNetData& packet)
{
    int striker = 0, playerId = 0;
    if (!packet.read(striker, playerId)) return;
    const Player* player = GameMediator::getInstance()->findPlayer(playerId);
    Map* map = Map::getRunningInstance();
    if (!player || !map) return;
    EffectFactory* effects = EffectFactory::GetInstance();
    effects->CreateEffect(EffectOnMap, map, Bolts, player->getPosition(), player->getZOrder() + 1);
    effects->CreateEffect(EffectOnMap, map, Scorch, player->getPosition());
}
