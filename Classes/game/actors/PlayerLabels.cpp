/*
 * Keeps the captions over the player's head in step with the record behind them. The setters for
 * name, level, title, army, rank and VIP level write to the record that currentRecord picks, pass
 * the value to m_labels and let adjustHeadLabel place the whole again. The talisman's icon goes to
 * the label alone.
 */
#include "game/actors/Player.h"
#include "game/marks/HeadLabels.h"
#include "game/records/SceneRecords.h"
#include "game/scene/Map.h"
#include "game/tables/RankTable.h"
#include "game/talismans/TalismanModel.h"
#include "game/world/World.h"

// The fields of the record that goes with the running map.
struct Player::LabelFields
{
    std::string &name, &title, &army;
    int &level, &vip, &rank;
};

Player::LabelFields Player::currentRecord()
{
    if (!BaseState::isInBattle())
    {
        ScenePlayer& own = *m_scenePlayer;
        return {own.nickName, own.title, own.armyName, own.level, own.vip, own.rank};
    }
    // In battle a map has to be running, as its kind chooses the fighter. The result is a
    // reference to the member itself; a copy would swallow what the setters write.
    Fighter& own = Map::getRunningInstance()->IsPVP() ? static_cast<Fighter&>(m_pkPlayer) : m_battlePlayer;
    return {own.name, own.title, own.armyName, own.battleAttribute.level, own.vipLevel, own.rank};
}

void Player::showLabels(const Captions& captions)
{
    setNickName(captions.name);
    setTitleName(captions.title);
    setArmyName(captions.army);
    setVipLevel(captions.vip);
    setMilitaryRank(captions.rank);
}

void Player::setNickName(const std::string& name)
{
    currentRecord().name = name;
    // Name and level share one text, so setLevel redraws both with the level on record.
    setLevel(currentRecord().level);
}

void Player::setLevel(int level)
{
    currentRecord().level = level;
    m_labels->setName(level, currentRecord().name);
    adjustHeadLabel(false);
}

void Player::setTitleName(const std::string& title)
{
    currentRecord().title = title;
    m_labels->setTitle(title);
    adjustHeadLabel(false);
}

void Player::setArmyName(const std::string& name)
{
    currentRecord().army = name;
    m_labels->setArmy(name);
    adjustHeadLabel(false);
}

void Player::setMilitaryRank(int rank)
{
    const RankIntegraData* row = getRankIntegraData(rank);
    // An unknown rank leaves both the record and the label as they were.
    if (!row) return;
    currentRecord().rank = rank;
    m_labels->setRank(row->rankName);
    adjustHeadLabel(false);
}

void Player::setVipLevel(int level)
{
    currentRecord().vip = level;
    m_labels->setVipLevel(level);
    adjustHeadLabel(false);
}

void Player::setAutoFight(bool on)
{
    m_labels->setAutoFight(on);
    if (on) adjustHeadLabel(true);
}

void Player::adjustHeadLabel(bool preferBodyHeight)
{
    float height = getAvatar()->getContentSize().height, other = getAvatar()->getBodyHeight();
    if (preferBodyHeight) std::swap(height, other);
    // A height of 1 or less counts as not known: with 0 and a body height of 170 the label goes to
    // 170.
    m_labels->setPosition(0, height > 1 ? height : other);
    m_labels->layOut(BaseState::isInBattle());
}

void Player::setTalismanIcon(int iconId)
{
    m_labels->changeTalismanIconDirection(getAvatar()->getDirection());
    m_labels->setTalismanIcon(iconId);
}

void Player::removeTalismanIcon()
{
    m_labels->removeTalismanIcon();
}

void Player::showEquippedTalisman()
{
    setTalismanIcon(World::getInstance()->getTalismanModel()->getEquipTalismanHeadId());
}

void Player::upDateTalismanHead(int equipped)
{
    if (!isLocalPlayer()) return;
    // The buffs are gathered again whatever the argument is; the icon changes only for 0 and 1.
    if (hasTalismanBuffs()) initBufferVec();
    if (equipped == 0) removeTalismanIcon();
    if (equipped == 1) showEquippedTalisman();
}
