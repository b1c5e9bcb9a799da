/*
 * Shows the line of strongholds and the two head counts of a fight. A GetLinePointList sets the
 * status, the counts and the icons together; after that updatePlayerNumber() overwrites the counts
 * at each tick with the players found in the scene. init() has to build the labels and the bar
 * before the first update, which writes into them.
 */
#include "ui/CityWar/CityWarBattleUI.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/actors/Player.h"
#include "game/scene/GameMediator.h"
#include "ui/CityWar/CityWarTexts.h"
#include "ui/CityWar/CommandView.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// A hostile stronghold is reported as such whatever the number of attackers. One of ours is safe
// with 0 attackers and attacked with 3; a negative number, or another host, leaves the text empty.
std::string statusOf(const GetLinePointList& line)
{
    if (line.host == HoldPoint::Theirs) return text(CityWarText::StrongholdHostile);
    if (line.host != HoldPoint::Ours || line.attackNum < 0) return "";
    return text(line.attackNum > 0 ? CityWarText::StrongholdAttacked : CityWarText::StrongholdSafe);
}

// The line runs from the right to the left.
float offsetOf(const HoldPoint& point, const std::vector<HoldPoint>& line)
{
    // The index comes from the address, so the point must be an element of this very vector and
    // not a copy. Of five points the first stands at 41 * 4 = 164 and the last at 0.
    return 41 * (&line.back() - &point);
}
}

CityWarBattleUI* CityWarBattleUI::create(const GetLinePointList& line)
{
    return created(new CityWarBattleUI, line);
}

bool CityWarBattleUI::init(const GetLinePointList& line)
{
    const Point corner{getScreenWidth() + getScreenOffsetX(), getScreenHeight() + getScreenOffsetY()};
    m_status = put(this, outlined("", 18, White)).at(getScreenWidth() / 2, corner.y - 160);
    put(this, CommandView::create(CityWarText::TargetInBattle));
    addCounts(corner - Point{165, 60});
    addBar(corner - Point{125, 85});
    updateLinePointList(line);
    schedule(&CityWarBattleUI::updatePlayerNumber, 1);
    return true;
}

void CityWarBattleUI::addCounts(Point place)
{
    Node* panel = put(this, orRoom(Sprite::create("CityFight/dikuang.png"), {})).anchor(0, 0).at(place);
    putPicture(panel, "CityFight/vs.png").at(80, 0);
    m_ownCount = put(panel, outlined("", 18, Sky)).anchor(1, 0).at(80, 3);
    m_otherCount = put(panel, outlined("", 18, {255, 50, 0})).anchor(0, 0).at(100, 3);
}

void CityWarBattleUI::addBar(Point place)
{
    Node* bar = put(this, orRoom(Sprite::create("CityFight/jvdianTiao.png"), {250, 44})).at(place);
    m_strongholds = put(bar, Node::create());
    m_marker = putPicture(bar, "CityFight/jvDianCheck.png");
}

void CityWarBattleUI::updateLinePointList(const GetLinePointList& line)
{
    m_status->setText(statusOf(line));
    showCounts(line.defendNum, line.attackNum);
    const std::vector<HoldPoint>& points = line.linePoint;
    // The marker is a sibling of this node and not its child, so it outlives the icons.
    m_strongholds->removeAllChildren();
    for (const HoldPoint& point : points)
    {
        // Any host but ours gets the enemy's icon, also when statusOf() would have no text for it.
        const char* icon =
            point.host == HoldPoint::Ours ? "CityFight/myJvdian.png" : "CityFight/enemyJvdian.png";
        putPicture(m_strongholds, icon).at(offsetOf(point, points) + 4, 7);
    }
    const auto current = std::ranges::find(points, line.currentPointId, &HoldPoint::id);
    // When the current id isn't in the line, the marker stays where it was.
    if (current != points.end()) Placed(m_marker).at(offsetOf(*current, points) + 1, 3);
}

void CityWarBattleUI::showCounts(int own, int others)
{
    m_ownCount->setText(text(CityWarText::OwnSide) + std::to_string(own));
    m_otherCount->setText(text(CityWarText::OtherSide) + std::to_string(others));
}

void CityWarBattleUI::updatePlayerNumber()
{
    int own = 0, others = 0;
    // An entry may hold no player and then counts for neither side.
    for (const auto& [id, player] : GameMediator::getInstance()->getPlayers())
        if (player) ++(player->getBattlePlayer().isSameCamp ? own : others);
    showCounts(own, others);
}
