/*
 * Puts up the overlay of a siege's hall and keeps the siege's record, a single one that
 * CommandView reads and updates as well. init() copies the record before it builds anything, since
 * CommandView fills its labels from it at once.
 */
#include "ui/CityWar/CityWarUI.h"

#include "common/nodes/Screen.h"
#include "game/actors/Player.h"
#include "game/records/PlayerData.h"
#include "game/scene/Npc.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/CityWar/CityWarTexts.h"
#include "ui/CityWar/CommandView.h"
#include "ui/Siege/CityFightMap.h"

namespace
{
constexpr int RevivalQuestion = 27;   // a consumption tag
}

CityWarUI* CityWarUI::create(const CityWarInfo& info)
{
    return created(new CityWarUI, info);
}

bool CityWarUI::init(const CityWarInfo& info)
{
    *getCityWarInfo() = info;
    // With a waitTime of 30 and a battleTime of 600 the clock counts the 30 until the battle; with
    // a waitTime of 0 it counts the 600 that are left.
    const bool waits = info.waitTime > 0;
    const int timePrefix = waits ? CityWarText::UntilBattle : CityWarText::BattleLeft;
    if (!EventHud::init(timePrefix, waits ? info.waitTime : info.battleTime)) return false;

    put(this, button("CityFight/warMapButton.png", this, &CityWarUI::onWarMapButton))
        .at(getScreenWidth() + getScreenOffsetX() - 100, getScreenHeight() + getScreenOffsetY() - 100);
    put(this, CommandView::create(CityWarText::TargetInHall));
    if (info.revivalTime > 0) waitForRevival(info.revivalTime, info.revivalCost, RevivalQuestion);
    return true;
}

void CityWarUI::askForHall()
{
    ask(MessageId::EnterSiege, getCityWarInfo()->battlefieldId);
}

void CityWarUI::onWarMapButton()
{
    // The commander is known by his name alone. Anybody else needs a commandRight other than 0 for
    // the map to be created with the same flag.
    const bool isCommander = player().nickName == getCityWarInfo()->commanderName;
    openInScene(
        CityFightMap::create(isCommander || getCityWarInfo()->commandRight != 0), NoTag,
        CommandView::WindowZ);
}

void CityWarUI::passGate(const Npc* gate)
{
    const Player* hero = Player::getLocalPlayer();
    // Nothing is sent without a gate or while the hero isn't there.
    if (gate && hero) tell(MessageId::PassGate, gate->getPassGateId(), hero->getHP(), hero->getMP());
}
