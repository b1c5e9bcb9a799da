/*
 * Keeps the texts and marks over a player's head and stacks them on demand. The setters change
 * only contents, and layOut then computes the places from the sizes, skipping what is empty or
 * absent. The talisman moves apart from this, in a loop of actions that starts anew from the
 * name's place with each leg.
 */
#include "game/marks/HeadLabels.h"

#include "engine/actions/Actions.h"
#include "engine/scene/NineSlice.h"
#include "engine/text/Label.h"
#include "game/actors/Avatar.h"
#include "game/marks/CharacterHP.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
constexpr float TalismanAside = 60, TalismanBob = 5;

void discard(Node*& node)
{
    // The pointer is cleared along with the removal, since null is how the other methods tell that
    // a mark is absent.
    if (node) std::exchange(node, nullptr)->removeFromParent();
}
}

HeadLabels* HeadLabels::create(bool local)
{
    return created(new HeadLabels, local);
}

bool HeadLabels::init(bool local)
{
    m_name = addLabel(0.5);
    m_rank = addLabel(0);
    m_title = addLabel(0.5);
    m_army = addLabel(0.5);
    m_name->setColor(local ? Papaya : Ivory);
    if (local) m_army->setColor({50, 255, 0});
    return true;
}

Label* HeadLabels::addLabel(float anchorX)
{
    return put(this, Label::create("", "Arial", 20, {.outline = 2})).anchor(anchorX, 0);
}

Node* HeadLabels::addMark(const std::string& picture)
{
    return put(this, Sprite::create(picture)).anchor(0.5, 0).z(1);
}

void HeadLabels::setName(int level, const std::string& name)
{
    m_name->setText("Lv" + std::to_string(level) + " " + name);
}

void HeadLabels::setRank(const std::string& rankName)
{
    m_rank->setText("[" + rankName + "]");
}

void HeadLabels::setTitle(const std::string& title)
{
    m_title->setText(title);
}

void HeadLabels::setArmy(const std::string& army)
{
    m_army->setText(army);
}

void HeadLabels::setVipLevel(int level)
{
    discard(m_vip);
    if (level > 0) m_vip = addMark("PlayerAttribute/vipIcon/vip" + std::to_string(level) + ".png");
}

void HeadLabels::setAutoFight(bool on)
{
    if (!on) discard(m_autoFight);
    // A mark that is already there is kept, so switching on twice adds no second one.
    if (on && !m_autoFight) m_autoFight = addMark("AutoFight.png");
}

void HeadLabels::layOut(bool inBattle)
{
    // In battle the column starts 20 higher, above the HP bar.
    float y = inBattle ? 20 : 0;
    // Name and rank are centred as a pair. With a name 100 wide and a rank 40 wide, the name's
    // middle is at -20, so it reaches from -70 to 30, and the rank follows from 30 to 70. The name
    // goes first, because the rank's place is taken from it.
    m_name->setPosition(-m_rank->getContentSize().width / 2, y);
    m_rank->setPosition(m_name->getPositionX() + m_name->getContentSize().width / 2, y);
    if (m_talisman) m_talisman->setPositionY(y);
    y += m_name->getContentSize().height + 2;

    for (Label* line : {m_title, m_army})
    {
        if (line->getText().empty()) continue;
        line->setPosition(0, y);
        y += line->getFontSize() + 5;
    }
    for (Node* mark : {m_vip, m_autoFight})
    {
        if (!mark) continue;
        mark->setPosition(0, y);
        y += mark->getContentSize().height;
    }
}

void HeadLabels::addHpBar(bool friendly)
{
    m_hpBar = put(this, CharacterHP::create(friendly ? CharacterHP::Friendly : CharacterHP::Hostile));
}

void HeadLabels::setHpRatio(float ratio)
{
    if (m_hpBar) m_hpBar->setRatio(ratio);
}

void HeadLabels::setTalismanIcon(int iconId)
{
    // Setting the icon already shown changes nothing, so its bobbing isn't restarted; an id of 0
    // or less leaves the present icon alone.
    if (iconId <= 0 || (m_talisman && iconId == m_talismanId)) return;
    discard(m_talisman);
    const Point start = m_name->getPosition() + Point{TalismanAside, 0};
    const std::string picture = "ItemIcon/" + std::to_string(iconId) + ".png";
    m_talisman = put(this, NineSlice::create(picture)).anchor(0.5, 1).scale(0.5).at(start).z(1);
    if (!m_talisman) return;
    m_talismanId = iconId;
    // flickerMove turns this over before it moves, so the first leg goes up.
    m_talismanRises = false;
    flickerMove();
}

void HeadLabels::removeTalismanIcon()
{
    // The id stays behind, but setTalismanIcon compares it only while there is an icon, so the
    // same one can be shown again.
    discard(m_talisman);
}

// Each call runs one leg of half a second and then calls itself, alternating between 5 above the
// name's height and level with it. The target is computed anew each time, so a changed direction
// or a moved name counts from the next leg. The talisman must exist.
void HeadLabels::flickerMove()
{
    m_talismanRises = !m_talismanRises;
    const Point offset{
        m_direction == Avatar::Left ? TalismanAside : -TalismanAside, m_talismanRises ? TalismanBob : 0};
    m_talisman->runAction(act::sequence(
        {act::moveTo(0.5f, m_name->getPosition() + offset), act::call(this, &HeadLabels::flickerMove)}));
}
