#include "ui/Character/PlayerAttributeAttribute.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/actors/Player.h"
#include "game/records/Enumerations.h"
#include "game/records/PlayerData.h"
#include "game/scene/Map.h"
#include "game/world/World.h"
#include "ui/Character/CharacterTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr float Width = 450, Height = 485;
constexpr float Left = 34, Right = 225, BaseTop = 347, SpecialTop = 227, RowHeight = 24;
constexpr float GaugeLength = 167, ExperienceLength = 338;

struct Row
{
    EAdditionPropertyType type;
    int format;
    float x, groupTop;
    int line;
};

using enum EAdditionPropertyType;
constexpr Row Rows[] = {
    {Body, CharacterText::BodyIs, Left, BaseTop, 0},
    {Strength, CharacterText::StrengthIs, Left, BaseTop, 1},
    {Sharp, CharacterText::SharpIs, Left, BaseTop, 2},
    {Clever, CharacterText::CleverIs, Left, BaseTop, 3},
    {PhysicalAttack, CharacterText::PhysicalAttackIs, Right, BaseTop, 0},
    {PhysicalDefend, CharacterText::PhysicalDefendIs, Right, BaseTop, 1},
    {MagicAttack, CharacterText::MagicAttackIs, Right, BaseTop, 2},
    {MagicDefend, CharacterText::MagicDefendIs, Right, BaseTop, 3},
    {Critical, CharacterText::CriticalIs, Left, SpecialTop, 0},
    {Tenacity, CharacterText::TenacityIs, Left, SpecialTop, 1},
    {Hit, CharacterText::HitIs, Left, SpecialTop, 2},
    {Avoid, CharacterText::AvoidIs, Right, SpecialTop, 0},
    {Penetrate, CharacterText::PenetrateIs, Right, SpecialTop, 1},
    {Stem, CharacterText::StemIs, Right, SpecialTop, 2},
};

void fillTo(Sprite* fill, float length)
{
    if (fill) fill->setTextureRect({0, 0, length, fill->getContentSize().height});
}
}

PlayerAttributeAttribute* PlayerAttributeAttribute::create()
{
    return created(new PlayerAttributeAttribute);
}

bool PlayerAttributeAttribute::init()
{
    setContentSize({Width, Height});
    putBox(this, {0, 0, Width, Height});
    put(this, Sprite::create("PlayerAttribute/attributeBox.png")).anchor(0, 1).at(4, Height - 4);
    put(this, Sprite::create("PlayerAttribute/attributeBox1.png")).anchor(0, 0).at(4, 4);
    CommonHelpButton::create(this, CommonHelpButton::Round, CommonHelpButton::Attributes, {386, 133});

    addExperience();
    m_hp = addGauge(CharacterText::Hp, "PlayerAttribute/hpSlip.png", {255, 48, 0}, 431);
    m_mp = addGauge(CharacterText::Mp, "PlayerAttribute/mpSlip.png", {0, 186, 255}, 388);
    for (const Row& row : Rows)
        m_rows.push_back(put(this, label("", 18, {255, 200, 0}))
                             .anchor(0, 1)
                             .at(row.x, row.groupTop - RowHeight * row.line));

    showValues();
    listen(UiNotice::Attributes, &PlayerAttributeAttribute::showValues);
    return true;
}

void PlayerAttributeAttribute::addExperience()
{
    const PlayerAttribute& attribute = World::getInstance()->getPlayerData().playerAttribute;
    const float ratio =
        attribute.levelExp > 0 ? std::max(0.0, attribute.currentLevelExp / attribute.levelExp) : 0;

    Node* groove = putBox(this, {Width / 2 - 173, 19, 346, 26}, "PlayerAttribute/expBox.png");
    if (ratio > 0)
        putBox(groove, {4, 4, std::min(ratio, 1.0f) * ExperienceLength, 18}, "PlayerAttribute/expSlip.png");
    const std::string progress =
        formatText(CharacterText::Experience, attribute.currentLevelExp, attribute.levelExp, ratio * 100);
    put(this, label(progress + "%)", 18, {255, 96, 0})).anchor(0.5f, 0).at(Width / 2, 50);
}

PlayerAttributeAttribute::Gauge
PlayerAttributeAttribute::addGauge(int caption, const std::string& fill, Color3 color, float y)
{
    put(this, label(text(caption), 20, {255, 241, 176})).anchor(0, 0.5f).at(Left, y);
    Node* groove = putBox(this, {231, y - 11, GaugeLength + 8, 22}, "PlayerAttribute/hpBox.png");
    return {
        .number = put(this, label("", 18, color)).anchor(0, 0.5f).at(Left + 36, y),
        .fill = put(groove, Sprite::create(fill)).anchor(0, 0).at(4, 4)};
}

void PlayerAttributeAttribute::showValues()
{
    const World* world = World::getInstance();
    m_hp.number->setText(formatText("   %d", world->getPlayerAttributeValueByType(Hp)));
    m_mp.number->setText(formatText("   %d", world->getPlayerAttributeValueByType(Mp)));
    for (std::size_t i = 0; i < m_rows.size(); ++i)
        m_rows[i]->setText(formatText(Rows[i].format, world->getPlayerAttributeValueByType(Rows[i].type)));

    const Map* map = Map::getRunningInstance();
    const Player* hero = Player::getLocalPlayer();
    if (!map || !map->isBattleMode() || !hero) return;
    fillTo(m_hp.fill, hero->getHPRatio() * GaugeLength);
    fillTo(m_mp.fill, hero->getMPRatio() * GaugeLength);
}
