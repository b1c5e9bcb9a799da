/*
 * Shows bonus banners before a fight and then tells the scene to go on. init picks the path by
 * map: the rank banner for PVE, the privilege banner and then the rank banner for PVP, or just a
 * short wait. Each path ends in NonOver, which sends the notice and removes the layer. A
 * FightStart that arrives meanwhile changes the mode which that notice carries.
 */
#include "ui/Battle/AttributeAdditionUI.h"

#include "common/text/Format.h"
#include "engine/actions/Actions.h"
#include "engine/text/NumberLabel.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/scene/SceneNotices.h"
#include "game/tables/RankTable.h"
#include "game/world/OwnPlayer.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int FirstLevel = 15;   // that sees a banner
constexpr float PrivilegeBonus = 1.5f;
constexpr float UpperRow = 100, LowerRow = 60;

// Weak, so that it empties itself when the layer is destroyed and holdsInput needs no cleanup.
WeakPtr<Node> holding;

Sprite* picture(const std::string& name)
{
    return Sprite::create("AttributeAddition/" + name + ".png");
}

// The strip of digits has its point in the place of ':', and its times sign in that of ';'.
Node* createBonus(const std::string& format, float bonus)
{
    // A bonus of 1.25 with ";%.2f" becomes ";1.25" and then ";1:25". In ASCII ':' and ';' follow
    // '9', so their pictures come right after the ten digits.
    std::string digits = formatText(format, bonus);
    std::ranges::replace(digits, '.', ':');
    return NumberLabel::create(digits, "AttributeAddition/AttributeAdditionNumber.png", 19, 25, '0');
}

Node* createRankBonus(int rank)
{
    if (rank == 0) return picture("NonAddition");
    const RankIntegraData* data = getRankIntegraData(rank);
    return data ? createBonus(";%.2f", data->attr) : nullptr;
}

void putRow(Node* banner, float y, Node* caption, Node* value)
{
    put(banner, Line::create({caption, value})).anchor(0.5f, 0.5f).at(banner->getContentSize().width / 2, y);
}

// Finds the hero by base id among the fighters of this duel; a hero who isn't listed has no
// privilege.
bool hasPrivilege()
{
    for (const PKPlayer& fighter : GameMediator::getInstance()->getPKInit().battlePlayerList)
        if (fighter.playerBaseId == player().playerBaseId) return fighter.useBattleCoin != 0;
    return false;
}
}

AttributeAdditionUI* AttributeAdditionUI::create(int mode)
{
    return created(new AttributeAdditionUI(mode));
}

AttributeAdditionUI::AttributeAdditionUI(int mode) : m_mode(mode)
{
    listen(NetNotice::FightStart, &AttributeAdditionUI::onStartMulitCopy);
}

bool AttributeAdditionUI::init()
{
    if (!Layer::init()) return false;
    // Below the first level the map counts as null, which leads to createNon whatever the map is.
    const Map* map = player().level >= FirstLevel ? Map::getRunningInstance() : nullptr;
    if (map && map->IsPVE())
        createJunXian();
    else if (map && map->IsPVP())
        createQuanLi();
    else
        createNon();
    return true;
}

void AttributeAdditionUI::onEnter()
{
    const bool holds = m_mode != DungeonEntry::Rejoin;
    takeTouches(TouchPriority::MessageBox, holds);
    // A rejoining player's layer is not noted here, so holdsInput doesn't report it.
    if (holds) holding = this;
    Layer::onEnter();
}

bool AttributeAdditionUI::holdsInput()
{
    return holding && holding->isRunning();
}

void AttributeAdditionUI::createJunXian()
{
    const int rank = player().militaryRank;
    Node* banner = slideBanner(&AttributeAdditionUI::JunXianOver);
    putRow(banner, UpperRow, picture("JunXian"), picture(rank ? std::to_string(rank) : "Non"));
    putRow(banner, LowerRow, picture("AllAttribute"), createRankBonus(rank));
}

// The rank banner follows when this one has left, so a duel shows two banners of 1.6 seconds each.
void AttributeAdditionUI::createQuanLi()
{
    const bool privileged = hasPrivilege();
    Node* banner = slideBanner(&AttributeAdditionUI::QuanLiOver);
    Node* bonus = privileged ? createBonus(";%.1f", PrivilegeBonus) : picture("NonAddition");
    putRow(banner, LowerRow, picture("AllAttribute"), bonus);
    put(banner, picture(privileged ? "QuanLi" : "PuTong")).at(190, UpperRow);
}

void AttributeAdditionUI::createNon()
{
    // init runs before the creator has added the layer, so calling NonOver directly would remove
    // it from a parent it doesn't have yet.
    runAction(act::sequence({act::wait(0.1f), act::call(this, &AttributeAdditionUI::NonOver)}));
}

// Returns the banner at once, so that the caller's rows become its children and travel along. On a
// screen 960 wide a banner of 380 goes from -380 to 480, rests a second and leaves for 1340; then
// the given method runs.
Node* AttributeAdditionUI::slideBanner(void (AttributeAdditionUI::*over)())
{
    Sprite* banner = orRoom(picture("AttributeAdditionBG"), {380, 150});
    const float width = banner->getContentSize().width;
    const Size screen = getContentSize();
    const float y = screen.height / 2;
    put(this, banner).at(-width, y);
    banner->runAction(act::sequence(
        {act::moveTo(0.3f, {screen.width / 2, y}), act::wait(1), act::moveTo(0.3f, {screen.width + width, y}),
         act::call(this, over)}));
    return banner;
}

void AttributeAdditionUI::NonOver()
{
    // Comes before the removal, which may destroy this layer while m_mode is still needed.
    readyToEnterCopy();
    removeFromParent();
}

void AttributeAdditionUI::readyToEnterCopy()
{
    const Map* map = Map::getRunningInstance();
    if (map && map->IsPVE())
        notify(SceneNotice::DungeonLoaded, m_mode);
    else if (map && map->IsPVP())
        notify(SceneNotice::DuelLoaded);
}

void AttributeAdditionUI::onStartMulitCopy()
{
    m_mode = DungeonEntry::CountDown;
}
