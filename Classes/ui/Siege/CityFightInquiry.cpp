/*
 * Sets the cities on a picture of the land and leads from a tapped city to its page. A city's
 * index in the list decides where it stands and its level which pictures it gets. A tap only asks
 * the server for the city; its page opens when the answer comes in as the SiegeCity notice. The
 * siege times are handed over after creation, so they are read no earlier than when the rules are
 * opened.
 */
#include "ui/Siege/CityFightInquiry.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetManorProto.pb.h"
#include "ui/Siege/CityFightDetail.h"
#include "ui/Siege/CityFightRule.h"
#include "ui/Siege/SiegeTexts.h"
#include "ui/Siege/SiegeValues.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"

namespace
{
constexpr Rect Frame{20, 75, 714, 402};

// On the picture of the land, in the order of the server's list. It has no room for more.
constexpr Point Places[] = {{556, 318}, {57, 318},  {591, 140}, {383, 59}, {582, 28},
                            {30, 19},   {353, 300}, {477, 194}, {202, 15}, {80, 124}};

std::string picturesOf(const HostCity& city)   // the beginning of their names
{
    constexpr int Middle = 2, Big = 3;
    // Levels other than 2 and 3 all count as small. A city of level 3 has the button picture
    // CityFight/bigCityNormal.png.
    return city.level == Big      ? "CityFight/big"
           : city.level == Middle ? "CityFight/middle"
                                  : "CityFight/small";
}
}

CityFightInquiry* CityFightInquiry::create(const GetHostCityList& cities)
{
    return created(new CityFightInquiry, cities);
}

bool CityFightInquiry::init(const GetHostCityList& cities)
{
    if (!SiegePage::init({754, 570}, SiegeText::Cities)) return false;
    const Point middle = getNodeMidPoint(putBox(this, Frame, "RoomCopy/BoxFrame.png"));
    const Rect land =
        getNodeRect(put(this, orRoom(Sprite::create("CityFight/bg.jpg"), {706, 394})).at(middle));
    // Places are measured from the corner of the land's picture, so its origin is added: the first
    // city stands 556 to the right of that corner and 318 above it. With a shorter list the
    // remaining places stay empty.
    for (std::size_t i = 0; i < std::min(cities.hostCity.size(), std::size(Places)); ++i)
        addCity(cities.hostCity[i], Point{land.x, land.y} + Places[i]);

    const float footer = Frame.y / 2 + 10;
    const Rect rules =
        put(this, textButton(text(SiegeText::Rules), {this, &CityFightInquiry::openRules}, {18}))
            .anchor(1, 0.5f)
            .at(Frame.right() - 30, footer)
            ->boundingBox();
    // The hint takes the width that the rules button leaves, less a gap of 10, so it has to be
    // made after the button.
    const float x = Frame.x + 15;
    put(this, paragraph(text(SiegeText::ChooseCity), rules.x - x - 10, 18, {255, 239, 156}))
        .anchor(0, 0.5f)
        .at(x, footer);

    listen(UiNotice::SiegeCity, &CityFightInquiry::__cityFightDetail);
    return true;
}

void CityFightInquiry::addCity(const HostCity& city, Point place)
{
    const std::string pictures = picturesOf(city);
    // Only the id is captured, since the city itself belongs to a list that no longer exists when
    // the player taps.
    const auto askForDetail = [id = city.id] { ask(MessageId::SiegeCity, id); };
    const Rect walls = getNodeRect(
        put(this, button(pictures + "CityNormal.png", pictures + "CitySelect.png", this, askForDetail))
            .at(place));

    // The name is centred on the walls; the mark and the holder are then placed by the name's
    // rectangle, one to its left and one below.
    const float middle = place.x + walls.width / 2;
    const Rect name = getNodeRect(
        put(this, outlined(city.name, 18, {224, 220, 173}, 2)).anchor(0.5f, 0).at(middle, place.y + 10));
    put(this, Sprite::create(pictures + "Mark.png")).anchor(1, 0.5f).at(name.x, name.middle().y - 5);
    // A city without a holder has no army to name.
    if (city.hostId == 0) return;
    const Color3 color = siege::isOwnArmy(city.hostId) ? Color3{0, 192, 253} : Red;
    put(this, outlined(city.hostName, 20, color, 2)).anchor(0.5f, 1).at(middle, name.y - 5);
}

void CityFightInquiry::openRules()
{
    open(CityFightRule::create())->setCityFightTime(m_times);
}

void CityFightInquiry::__cityFightDetail(const CReadNetData& packet)
{
    GetManorProtos city;
    city.parser(packet.parse<proto::getManor::Manor>());
    open(CityFightDetail::create(city));
}

void CityFightInquiry::close()
{
    // CityFightPanel listens for this notice and closes in turn; without it the panel would stay
    // on the screen with no page.
    SiegePage::close();
    notify(SiegeNotice::FirstPageClosed);
}
