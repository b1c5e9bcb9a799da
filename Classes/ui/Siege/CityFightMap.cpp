/*
 * Draws a siege's three lines of strongholds over the whole screen, and draws them anew with each
 * list that arrives. init() puts up only a backdrop and asks for the strongholds; the land, its
 * legend and the close button come with the first list. Every list then empties m_strongholds and
 * fills it again with barracks, HP bars, standards and counts of players. A tap on a barracks
 * opens a tip about that stronghold.
 */
#include "ui/Siege/CityFightMap.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetFortifiedPointListProto.pb.h"
#include "ui/Siege/CityFightTip.h"
#include "ui/Siege/SiegeTexts.h"
#include "ui/Siege/SiegeValues.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/notices/PendingReply.h"
#include "ui/widgets/texts/Line.h"

namespace
{
// From the city to the attackers' camp
constexpr Point UpperLine[] = {{549, 489}, {424, 500}, {317, 492}, {212, 436}, {124, 359}, {40, 180}};
constexpr Point MiddleLine[] = {{664, 422}, {567, 371}, {470, 309}, {371, 236}, {272, 173}, {111, 55}};
constexpr Point LowerLine[] = {{795, 348}, {830, 194}, {802, 88}, {691, 23}, {554, 0}, {357, 0}};

std::string barracksAt(std::size_t index)   // the beginning of its pictures' names
{
    if (index == 0) return "CityFight/upBarracks";
    // The three lines have six places each, so the length of UpperLine serves for all of them:
    // index 0 is the city's end, 5 the camp's, and 1 to 4 share the plain barracks.
    return index == std::size(UpperLine) - 1 ? "CityFight/downBarracks" : "CityFight/barracks";
}

Sprite* createCount(int players, bool areOwn)
{
    // Each number has its own picture: 3 players of the hero's side give CityFight/my3.png, 3 of
    // the other side CityFight/di3.png.
    return Sprite::create(formatText(areOwn ? "CityFight/my%d.png" : "CityFight/di%d.png", players));
}

float hpRatioOf(const FortifiedPoint& stronghold)
{
    // A maximum of 0 gives an empty bar instead of a division by zero. The cast keeps the
    // fraction, so 50 of 200 gives 0.25, and the clamp keeps the bar from outgrowing its frame.
    return stronghold.maxBlood == 0 ? 0 : std::clamp(float(stronghold.blood) / stronghold.maxBlood, 0.f, 1.f);
}
}

CityFightMap* CityFightMap::create(bool commands)
{
    return created(new CityFightMap, commands);
}

bool CityFightMap::init(bool commands)
{
    if (!GameWindow::init(getScreenSize())) return false;
    m_commands = commands;
    putBackdrop(this);
    // The listener is in place before the request goes out, so the reply cannot come too early for
    // it.
    listen(UiNotice::SiegeStrongholds, &CityFightMap::__cityFightFortifiedPointList);
    tell(MessageId::SiegeStrongholds);
    closeUnlessAnswered(this, MessageId::SiegeStrongholds);
    return true;
}

void CityFightMap::__cityFightFortifiedPointList(const CReadNetData& packet)
{
    GetFortifiedPointList lines;
    lines.parser(packet.parse<proto::getFortifiedPointList::GetFortifiedPointList>());
    // The first stronghold of the upper line stands nearest the city, and its holder tells which
    // side the hero is on. The flag is set but never cleared, so a defender who later loses this
    // stronghold still counts as one.
    if (!lines.up.empty() && siege::isOwnArmy(lines.up.front().armyId)) m_defends = true;

    if (!m_strongholds) addLand();
    // The tip was made from the previous list and would show old values, so it goes along with the
    // strongholds. It may be gone already if the player has closed it.
    if (m_tip) m_tip->removeFromParent();
    m_strongholds->removeAllChildren();
    __drawCityFightMap(lines.up, UpperLine);
    __drawCityFightMap(lines.middle, MiddleLine);
    __drawCityFightMap(lines.down, LowerLine);
}

void CityFightMap::addLand()
{
    putPicture(this, "CityFight/mapBg.jpg");
    // The strongholds get a node of their own, so that clearing it leaves the land, the texts and
    // the close button alone.
    m_strongholds = put(this, Node::create());
    put(this, label(text(SiegeText::MapLegend), 18, Yellow)).anchor(0, 0).at(10, 40);
    put(this, label(text(SiegeText::MapHint), 18, Yellow)).anchor(0, 0).at(10, 10);
    addCloseButton({8, 5}, "Copy/copyCloseDown.png", "Copy/copyCloseUp.png");
}

void CityFightMap::__drawCityFightMap(const std::deque<FortifiedPoint>& line, std::span<const Point> places)
{
    for (std::size_t i = 0; i < std::min(line.size(), places.size()); ++i)
    {
        // The stronghold is captured by value, because the list is local to the notice's handler
        // and is gone before any tap.
        const auto click = [this, stronghold = line[i]](UIGButton* tapped) {
            showTip(stronghold, tapped->getLastTouchPoint());
        };
        const std::string pictures = barracksAt(i);
        const Rect barracks = getNodeRect(
            put(m_strongholds, button(pictures + "Normal.png", pictures + "Select.png", this, click))
                .at(places[i]));
        addState(line[i], places[i] + Point{barracks.width / 2, barracks.height});
    }
}

void CityFightMap::addState(const FortifiedPoint& stronghold, Point top)
{
    const bool isOwn = siege::isOwnArmy(stronghold.armyId);
    const Rect frame =
        getNodeRect(put(m_strongholds, orRoom(Sprite::create("HPBar/character_hp_bg.png"), {100, 16}))
                        .anchor(0.5f, 0)
                        .at(top.x, top.y - 10));
    putPicture(m_strongholds, isOwn ? "HPBar/character_hp_1.jpg" : "HPBar/character_hp_0.jpg")
        .at(frame.x + 14, frame.y + 5)
        ->setScaleX(hpRatioOf(stronghold));
    put(m_strongholds, Sprite::create(isOwn ? "CityFight/myStandard.png" : "CityFight/diStandard.png"))
        .anchor(1, 1)
        .at(frame.right() - 10, frame.y);

    // The flags are opposites: if the hero defends, the defenders get the pictures of his own side
    // and the attackers the others. This depends on his side, not on who holds this stronghold,
    // which decides the bar and the standard.
    Line* attackers =
        Line::create({createCount(stronghold.attackNum, !m_defends), Sprite::create("CityFight/vs.png")});
    put(m_strongholds,
        Line::create({attackers, createCount(stronghold.defendNum, m_defends)}, 0, Line::AtFoot))
        .anchor(0, 1)
        .at(frame.x + 15, frame.y - 5);
}

void CityFightMap::showTip(const FortifiedPoint& stronghold, Point point)
{
    m_tip = open(CityFightTip::create(stronghold, point, m_commands));
}
