/*
 * Shows the army's activities as two rows of picture buttons and keeps the building records in the
 * shared Army object current. Nothing is drawn until the first building list arrives; later lists
 * only renew the records. A payment's reply is written into the records first and then passed on
 * as ArmyNotice::Built, which the building windows and the payment dialog listen for.
 */
#include "ui/Army/station/ArmyActivity.h"

#include "common/text/Format.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetArmyActivityListProto.pb.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyRights.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Army/events/ArmyWarehouse.h"
#include "ui/Army/station/ArmyStation.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Siege/CityFightPanel.h"
#include "ui/widgets/Pictures.h"

namespace
{
constexpr int ButtonsInRow = 5;
constexpr float Margin = 50;   // beside the rows
}

ArmyActivity* ArmyActivity::create(GameWindow* window, Army* army)
{
    return created(new ArmyActivity(window, army));
}

bool ArmyActivity::init()
{
    // The listeners are in place before the request goes out, so its reply finds them.
    listen(ArmyNotice::Changed, &ArmyActivity::showLevel);
    listen(UiNotice::ArmyBuildings, &ArmyActivity::onBuildings);
    listen(UiNotice::BuildForArmy, &ArmyActivity::onBuilt);
    ask(MessageId::ArmyBuildings);
    return true;
}

void ArmyActivity::onBuildings(const CReadNetData& packet)
{
    GetArmyActivityList& buildings = m_army->getGetArmyActivityList();
    // The list is emptied before parsing, so no building from an earlier reply stays in it.
    buildings = {};
    buildings.parser(packet.parse<proto::getArmyActivityList::GetArmyActivityList>());
    // The emblem also marks that the page has been built. A second list must stop here, or it
    // would lay another board and more buttons over the first.
    if (m_emblem) return;

    putBox(this, Frame);
    const std::string picture = "armyActivityBox.jpg";
    const auto [width, height] = pictureSize(picture, {872, 479});
    Node* board = putBox(this, {Frame.x + 4, Frame.y + 4, width, height}, picture);
    m_emblem = put(board, ArmyEmblem::create(m_army->getArmyData().level))
                   .anchor(0, 0.5f)
                   .at(ArmyEmblem::leftIn(width), height - 64);
    addButtons(board);
}

void ArmyActivity::onBuilt(const CReadNetData& packet)
{
    int type, experience, level;
    // Without the emblem no list has come yet, so there is no record to update.
    if (!m_emblem || !packet.read(type, experience, level)) return;
    // The packet gives experience before level, but the record holds type, level, experience,
    // hence the changed order.
    for (ArmyActivityData& building : m_army->getGetArmyActivityList().armyActivity)
        if (building.type == type) building = {type, level, experience};
    // The notice comes after the update because its listeners read the new level and experience
    // from the army.
    notify(ArmyNotice::Built, 0, packet);
}

void ArmyActivity::showLevel()
{
    if (m_emblem) m_emblem->setLevel(m_army->getArmyData().level);
}

void ArmyActivity::addButtons(Node* board)
{
    struct Way
    {
        Handler<UIGButton*> click = {};
        bool enabled = true;
    };
    auto station = [this](e_ArmyType building) -> Handler<UIGButton*> {
        return {this, [=, this] { openStation(building); }};
    };
    const Way notYet{.enabled = false};
    // The order is fixed by the pictures: the entry at index 0 uses iconNormal1.png, the last one
    // iconNormal10.png. An entry put in between would shift the pictures of those behind it.
    const Way ways[] = {
        {station(NoBuilding)},
        {station(ArmyHallType)},
        {{this, &ArmyActivity::openWarehouse}},
        {station(ArmyStatueType), isBuildingOpen(*m_army, ArmyStatueType)},
        notYet,
        {station(ArmyLibraryType), isBuildingOpen(*m_army, ArmyLibraryType)},
        notYet,
        notYet,
        {{this, &ArmyActivity::openInvasion}},
        {{this, &ArmyActivity::openSiege}, m_army->getArmyData().level > 1}};

    for (int index = 0; index < std::ssize(ways); ++index)
    {
        UIGButton* icon = createButton(
            formatText("Army/iconNormal%d.png", index + 1), formatText("Army/iconSelected%d.png", index + 1),
            ways[index].click);
        // Buttons stand 40 apart unless five of them would overrun the margins. On a board 872
        // wide, pictures of 100 leave a room of 672, so the step is min(140, 168) = 140; pictures
        // of 160 leave 612 and get min(200, 153) = 153.
        const float width = icon->getContentSize().width,
                    room = board->getContentSize().width - 2 * Margin - width,
                    step = std::min(width + 40, room / (ButtonsInRow - 1));
        // Five buttons go to the upper row and the rest below: index 7 lands in the third column
        // at y 60.
        put(board, icon).at(Margin + index % ButtonsInRow * step, index < ButtonsInRow ? 210 : 60);
        icon->setEnableTouch(ways[index].enabled, true);
    }
}

void ArmyActivity::openStation(e_ArmyType building)
{
    open(ArmyStation::create(m_army.get(), building));
}

void ArmyActivity::openWarehouse()
{
    open(ArmyWarehouse::create(m_army.get()));
}

void ArmyActivity::openInvasion()
{
    UIMediator::getInstance()->armyMonsterInvateUI(
        m_army->getMembership().armyPosition == ArmyPost::Leader, 0);
}

void ArmyActivity::openSiege()
{
    open(CityFightPanel::create());
}
