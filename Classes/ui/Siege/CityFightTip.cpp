/*
 * Shows a stronghold's state in a floating box for as long as a covering layer is on the scene.
 * onEnter builds the rows and opens the box at the given point; onExit closes it by the same tag,
 * so the box goes whenever the layer does. With an order allowed, the lowest row is a button that
 * sends the stronghold's id.
 */
#include "ui/Siege/CityFightTip.h"

#include "common/Texts.h"
#include "net/Requests.h"
#include "ui/Siege/SiegeTexts.h"
#include "ui/Siege/SiegeValues.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/TipColumn.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int BoxTag = 137, BoxTouches = TouchPriority::MessageBox;
constexpr Color3 Friendly{0, 255, 255};

Node* createRow(int caption, const std::string& value, Color3 color)
{
    return Placed(Line::create({label(text(caption)), label(value, 18, color)}, 5)).at(20, 0);
}
}

CityFightTip* CityFightTip::create(const FortifiedPoint& stronghold, Point point, bool withOrder)
{
    return created(new CityFightTip(stronghold, point, withOrder));
}

CityFightTip::CityFightTip(const FortifiedPoint& stronghold, Point point, bool withOrder)
    : m_stronghold(stronghold),
      m_point(point),
      m_withOrder(withOrder)
{}

void CityFightTip::onEnter()
{
    CoverLayer::onEnter();
    TipColumn* column = created(new TipColumn);
    column->append(__drawContent());
    column->show(m_point, BoxTag, BoxTouches);
}

void CityFightTip::onExit()
{
    TipColumn::close(BoxTag);
    CoverLayer::onExit();
}

// Only a touch beside the box gets here.
bool CityFightTip::touchBegan(Touch* touch)
{
    if (!CoverLayer::touchBegan(touch)) return false;
    // Removal runs onExit, which closes the box. The layer may be destroyed by it, so no member is
    // used afterwards.
    removeFromParent();
    return true;
}

Node* CityFightTip::__drawContent()
{
    const bool isOwn = siege::isOwnArmy(m_stronghold.armyId);
    // Colours go by side, not by role: the player's army is Friendly as holder, and its attackers
    // are Red; with another holder the two swap.
    const Color3 holder = isOwn ? Friendly : Red, attacker = isOwn ? Red : Friendly;
    Node* const fromTheBottom[] = {
        m_withOrder ? createOrder(isOwn) : nullptr,
        createRow(SiegeText::Defenders, std::to_string(m_stronghold.defendNum), holder),
        createRow(SiegeText::Attackers, std::to_string(m_stronghold.attackNum), attacker),
        createRow(SiegeText::Hp, formatText("%d/%d", m_stronghold.blood, m_stronghold.maxBlood), Pale),
        Placed(stretched("PublicResource/Separator.png", {TipColumn::Width, 0})).anchor(0, 0),
        createRow(SiegeText::HeldBy, m_stronghold.armyName, holder)};

    Node* content = Node::create();
    float y = 10;
    for (Node* row : fromTheBottom)
    {
        // Without an order the first entry is null; skipping it lets the next row start at 10,
        // with no hole left.
        if (!row) continue;
        put(content, row)->setPositionY(y);
        y += row->getContentSize().height + 20;
    }
    content->setContentSize({TipColumn::Width, y});
    return content;
}

Node* CityFightTip::createOrder(bool isOwn)
{
    // The id is copied, so the handler does not read the tip's record when the click comes.
    const auto order = [id = m_stronghold.id] { ask(MessageId::SiegeTarget, id); };
    return Placed(
               textButton(text(isOwn ? SiegeText::DefendHere : SiegeText::AttackHere), {this, order}, {18}))
        .anchor(0.5f, 0)
        .at(TipColumn::Width / 2, 0)
        .priority(BoxTouches - 1);
}
