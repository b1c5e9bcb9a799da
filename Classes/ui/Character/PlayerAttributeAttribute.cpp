/*
 * Shows the hero's attributes: two gauges and fourteen rows of values on the upper panel, the
 * experience on the lower one. init() lays everything out once, with the labels still empty, and
 * showValues() fills them, first directly and then at each Attributes notice. The experience is
 * refreshed by a timer instead. The table of rows drives both the layout and the refresh, which
 * are tied together by index.
 */
#include "ui/Character/PlayerAttributeAttribute.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/actors/Player.h"
#include "game/records/Enumerations.h"
#include "game/records/PlayerData.h"
#include "game/scene/Map.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/Character/CharacterTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr float Width = 450, Height = 485;
constexpr float BaseTop = 243, SpecialTop = 123;   // above the foot of the upper panel
// Lengths of the fills at a ratio of 1; half the hit points, for instance, show 83.5 of the 167.
constexpr float GaugeLength = 167, ExperienceLength = 338;

enum Side
{
    Left,
    Right
};

// One attribute's label: which value it shows, in which text, and where. The line counts downwards
// from groupTop, within one side.
struct Row
{
    EAdditionPropertyType type;
    int format;
    Side side;
    float groupTop;
    int line;
};

using enum EAdditionPropertyType;
// init() makes one label for each entry, in this order, and showValues() pairs them again by
// index. An entry can therefore be added or moved here alone, as long as its format takes one
// value.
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

// Shows only the first part of the picture, so that it is cut off at the right and not squeezed.
// The fills are anchored at their left edge, which therefore stays in place. A null fill is
// skipped.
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
    Sprite* upper = orRoom(Sprite::create("PlayerAttribute/attributeBox.png"), {442, 377});
    // Taken only after the panel is anchored and placed, because the help button, the gauges and
    // the rows are all positioned from this box.
    const Rect box = put(this, upper).anchor(0, 1).at(4, Height - 4)->boundingBox();
    putPicture(this, "PlayerAttribute/attributeBox1.png").at(4, 4);
    CommonHelpButton::create(
        this, CommonHelpButton::Round, CommonHelpButton::Attributes, {box.right() - 60, box.y + 25});

    addExperience();
    addGauges(box);
    const float lineHeight = label("0")->getContentSize().height + 3;
    for (const Row& row : Rows)
        m_rows.push_back(put(this, label("", 18, Sunflower))
                             .anchor(0, 1)
                             .at(row.side == Left ? box.x + 30 : box.middle().x,
                                 box.y + row.groupTop - lineHeight * row.line));

    // Comes after the gauges and rows, since it writes to their labels without testing for null.
    showValues();
    listen(UiNotice::Attributes, &PlayerAttributeAttribute::showValues);
    return true;
}

void PlayerAttributeAttribute::addExperience()
{
    const std::string groove = "PlayerAttribute/expBox.png";
    // Never added to the page: only its width is needed, to find the middle of the lower panel. A
    // width of 442 puts the foot at x = 4 + 221 = 225 and y = 19.
    const Sprite* panel = orRoom(Sprite::create("PlayerAttribute/attributeBox1.png"), {442, 96});
    const Point foot{4 + panel->getContentSize().width / 2, 4 + 15};
    const float height = pictureSize(groove, {420, 28}).height;
    put(this, Sprite::create(groove)).anchor(0.5f, 0).at(foot);
    m_experience.fill = put(this, Sprite::create("PlayerAttribute/expSlip.png")).anchor(0, 0.5f);
    // Places the left end where that of a centred fill would be. The width must be read here,
    // while the picture is still whole, because showExperience() cuts it.
    if (Sprite* fill = m_experience.fill)
        fill->setPosition(foot + Point{2 - fill->getContentSize().width / 2, height / 2 + 4});
    m_experience.number =
        put(this, label("", 18, {255, 96, 0})).anchor(0.5f, 0).at(foot + Point{0, height + 5});
    showExperience();
    schedule(&PlayerAttributeAttribute::showExperience, 0.5f);   // no notice tells of it
}

void PlayerAttributeAttribute::showExperience()
{
    const PlayerAttribute& attribute = player().playerAttribute;
    // A levelExp of 0 gives a ratio of 0 instead of a division by zero. With 150 of 600 the ratio
    // is 0.25, so the fill gets 84.5 of its 338 and the text says 25.
    const float ratio =
        attribute.levelExp > 0 ? std::max(0.0, attribute.currentLevelExp / attribute.levelExp) : 0;
    // Only the fill is capped at 1; the percentage in the text may go above 100.
    fillTo(m_experience.fill, std::min(ratio, 1.0f) * ExperienceLength);
    const std::string progress =
        formatText(CharacterText::Experience, attribute.currentLevelExp, attribute.levelExp, ratio * 100);
    // The ending is added after formatting, so its percent sign is not taken for a conversion.
    m_experience.number->setText(progress + "%)");
}

void PlayerAttributeAttribute::addGauges(const Rect& box)
{
    const std::string groove = "PlayerAttribute/hpBox.png";
    const auto [width, height] = pictureSize(groove, {175, 22});
    // Adds one gauge's caption, groove and fill, and returns what has to change later. The number
    // gets no position yet, because that depends on the width of the Hp caption.
    auto add = [&](Label* caption, Point place, const std::string& fill, Color3 color) {
        put(this, caption).anchor(0, 0).at(place);
        const Point middle{box.right() - width / 2 - 40, place.y + caption->getContentSize().height / 2 - 5};
        put(this, Sprite::create(groove)).at(middle);
        Sprite* slip = put(this, Sprite::create(fill)).anchor(0, 0.5f);
        if (slip) slip->setPosition(middle + Point{1 - slip->getContentSize().width / 2, 3});
        return Gauge{.number = put(this, label("", 18, color)).anchor(0, 0), .fill = slip};
    };
    constexpr Color3 Custard{255, 241, 176};
    Label *hp = label(text(CharacterText::Hp), 20, Custard),
          *mp = label(text(CharacterText::Mp), 20, Custard);
    const Point upper{box.x + 30, box.y + 315};
    const Point lower = upper - Point{0, 20 + mp->getContentSize().height};
    m_hp = add(hp, upper, "PlayerAttribute/hpSlip.png", {255, 48, 0});
    m_mp = add(mp, lower, "PlayerAttribute/mpSlip.png", Azure);
    // Both numbers start at the right edge of the Hp caption, so they line up even if the Mp
    // caption has another width.
    const float numberX = hp->boundingBox().right();
    m_hp.number->setPosition(numberX, upper.y);
    m_mp.number->setPosition(numberX, lower.y);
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
    // The numbers above come from World at any time, but the ratios need the hero on a map in
    // battle mode. Otherwise the fills keep their present length, which is the whole picture if
    // they were never cut.
    if (!map || !map->isBattleMode() || !hero) return;
    fillTo(m_hp.fill, hero->getHPRatio() * GaugeLength);
    fillTo(m_mp.fill, hero->getMPRatio() * GaugeLength);
}
