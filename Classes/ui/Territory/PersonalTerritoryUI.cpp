/*
 * Opens the territory as a window of the screen's size and fills it with the buildings that the
 * server lists. init prepares an empty node for them, listens, and then asks; onBuildings turns
 * each entry of the reply into a PersonalTerritoryItem. From then on the items follow the replies
 * about themselves, and the window deals only with complete lists.
 */
#include "ui/Territory/PersonalTerritoryUI.h"

#include "common/Notices.h"
#include "common/nodes/Screen.h"
#include "game/guide/GuideResultManager.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/PlayerTerritoryInfo.pb.h"
#include "ui/Territory/PersonalTerritoryItem.h"
#include "ui/widgets/frames/Backdrop.h"

namespace
{
// The outer buildings are laid out for a wide screen, and move in on a narrow one.
Point placeOf(const OUTPUTTAG& building)
{
    constexpr Point Places[] = {{-95, 255}, {229, 90}, {508, 337}, {744, 274}, {499, 40}};
    const Point place = Places[building.getKindIndex()];
    const float margin = getScreenOffsetX();
    // With a width of 960 and no margin, x is kept between -10 and 698, so -95 becomes -10 and 744
    // becomes 698. std::clamp needs its lower bound not to exceed the upper, which holds while the
    // width plus both margins is at least 252.
    return {std::clamp(place.x, -margin - 10, getScreenWidth() + margin - 262), place.y};
}
}

PersonalTerritoryUI* PersonalTerritoryUI::create()
{
    return created(new PersonalTerritoryUI);
}

bool PersonalTerritoryUI::init()
{
    const Size screen = getScreenSize();
    if (!GameWindow::init(screen)) return false;

    putBackdrop(this);
    put(this, Sprite::create("PersonalTerritory/bg.jpg")).center();
    m_buildings = put(this, Node::create());
    addCloseButton({}, "Copy/copyCloseUp.png", "Copy/copyCloseDown.png")
        .at(screen.width + getScreenOffsetX(), screen.height + getScreenOffsetY());

    tutorial().AddUI(this, GuideWindow::Other);
    listen(NetNotice::Territory, &PersonalTerritoryUI::onBuildings);
    // Asked only after listening has begun, so that the reply finds its handler.
    ask(MessageId::Territory);
    return true;
}

void PersonalTerritoryUI::onBuildings(const CReadNetData& packet)
{
    const auto territory = packet.parse<proto::playerTerritorys::PlayerTerritorys>();
    // A further list replaces the buildings instead of adding to them. They have a node of their
    // own, so the backdrop and the close button stay.
    m_buildings->removeAllChildren();
    for (const auto& entry : territory.info())
    {
        OUTPUTTAG building;
        building.parser(entry);
        put(m_buildings, PersonalTerritoryItem::create(building)).at(placeOf(building));
    }
}
