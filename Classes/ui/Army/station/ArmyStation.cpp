/*
 * Draws the army's buildings over a picture of the land and opens the window of the one pressed.
 * init builds the scrolling map once; showBuildings fills m_buildings then and again at each
 * ArmyNotice::Built, so pictures and names follow the levels. Presses and a building named at
 * creation both go through openBuilding, which tests whether it may be opened.
 */
#include "ui/Army/station/ArmyStation.h"

#include "common/nodes/Screen.h"
#include "engine/widgets/ScrollView.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Army/station/ArmyGodLike.h"
#include "ui/Army/station/ArmyHall.h"
#include "ui/Army/station/ArmyLibrary.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
struct Site
{
    e_ArmyType type;
    const char* picture;
    Point place;
    // How far the name stands above the picture's foot.
    float nameY = 0;
};
constexpr Site Sites[] = {
    {ArmyHallType, "town", {604, 318}, 50},  {ArmyStatueType, "GodLike", {947, 172}},
    {ArmyLibraryType, "library", {523, 86}}, {ArmyCentreType, "ActivityCenter", {0, 377}},
    {ArmyShopType, "shop", {431, 452}},
};
}

ArmyStation* ArmyStation::create(Army* army, e_ArmyType opened)
{
    return created(new ArmyStation, army, opened);
}

bool ArmyStation::init(Army* army, e_ArmyType opened)
{
    if (!GameWindow::init(getScreenSize())) return false;
    m_army = army;

    Node* map = Node::create();
    Sprite* land = orRoom(Sprite::create("Army/stationBj.jpg"), {1440, 720});
    // The map takes the size of the land's picture, which sets how far it can be scrolled.
    map->setContentSize(put(map, land).anchor(0, 0)->getContentSize());
    // A node of its own over the land, so that showBuildings can clear the buildings and leave the
    // land.
    m_buildings = put(map, Node::create());
    const Rect view = getWholeScreen();
    putScrolling(this, view, map, false)->setDirection(ScrollView::Horizontal);
    addCloseButton({}, "Copy/copyCloseDown.png", "Copy/copyCloseUp.png").at(view.right() - 8, view.top() - 5);

    showBuildings();
    listen(ArmyNotice::Built, &ArmyStation::showBuildings);
    if (opened != NoBuilding) openBuilding(opened);
    return true;
}

void ArmyStation::showBuildings()
{
    m_buildings->removeAllChildren();
    for (const Site& site : Sites)
    {
        const int level = getBuilding(*m_army, site.type).level;
        // The stage, not the level itself, picks the picture: a hall at stage 2 uses
        // Army/townNormal2.png.
        const std::string picture = formatText("Army/%sNormal%d.png", site.picture, getBuildingStage(level));
        UIGButton* building = put(m_buildings, UIGButton::create(orRoom(Sprite::create(picture), {220, 170})))
                                  .at(site.place)
                                  .click(this, [this, type = site.type] { openBuilding(type); });
        building->setTouchScale(1);

        const std::string name = formatText("Lv.%d%s", level, getBuildingName(site.type));
        // The name is centred on the picture and raised by z above neighbouring buildings. A hall
        // 220 wide at (604, 318) has it at (714, 368).
        put(m_buildings, outlined(name, 18, Cream, 2))
            .anchor(0.5f, 0)
            .at(site.place + Point{building->getContentSize().width / 2, site.nameY})
            .z(1);
    }
}

void ArmyStation::openBuilding(e_ArmyType type)
{
    // Relies on the order of e_ArmyType: what comes after the library has no window to open yet.
    if (type > ArmyLibraryType) return ShowTexttip(text(ArmyText::NotOpenYet), Red);
    if (!isBuildingOpen(*m_army, type))
    {
        const std::string level = std::to_string(getBuildingRules(type).needJunTuanLev);
        return ShowTexttip(text(ArmyText::NeedsArmyLevel) + level + text(ArmyText::NeedsArmyLevelEnd), Red);
    }
    // The last branch takes whatever is neither hall nor statue for the library, so a further
    // building needs its own branch before it.
    if (type == ArmyHallType)
        open(ArmyHall::create(m_army.get()));
    else if (type == ArmyStatueType)
        open(ArmyGodLike::create(m_army.get()));
    else
        open(ArmyLibrary::create(m_army.get()));
}
