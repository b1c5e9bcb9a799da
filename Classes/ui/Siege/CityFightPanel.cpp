/*
 * Finds out how the siege stands and opens the page that fits. The first reply brings the siege
 * times and tells whether battlefields are open; it leads to a second request, for the fields or
 * for the cities, and that reply opens the page. The panel stays beneath it and closes when it
 * does.
 */
#include "ui/Siege/CityFightPanel.h"

#include "common/nodes/Screen.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetBattlefieldProto.pb.h"
#include "proto/GetHostCityListProto.pb.h"
#include "ui/Siege/CityFightInquiry.h"
#include "ui/Siege/CityFightList.h"
#include "ui/widgets/notices/PendingReply.h"

CityFightPanel* CityFightPanel::create()
{
    return created(new CityFightPanel);
}

bool CityFightPanel::init()
{
    if (!GameWindow::init(getScreenSize())) return false;
    listen(UiNotice::Siege, &CityFightPanel::__cityfightInto);
    listen(SiegeNotice::FirstPageClosed, &CityFightPanel::close);
    listen(UiNotice::SiegeFields, &CityFightPanel::__cityfightList);
    listen(UiNotice::SiegeCities, &CityFightPanel::__cityfightInquiry);
    askFor(MessageId::Siege);
    return true;
}

// Used for both requests, so a missing reply at either step closes the panel instead of leaving it
// empty.
void CityFightPanel::askFor(MessageId::Id message)
{
    tell(message);
    closeUnlessAnswered(this, message);
}

void CityFightPanel::__cityfightInto(const CReadNetData& packet)
{
    int areFieldsOpen = 0;
    // The times are kept in the panel because the reply with the cities, which opens the page that
    // needs them, comes later.
    packet.read(areFieldsOpen, m_times[0], m_times[1], m_times[2], m_times[3]);
    askFor(areFieldsOpen ? MessageId::SiegeFields : MessageId::SiegeCities);
}

void CityFightPanel::__cityfightList(const CReadNetData& packet)
{
    GetBattlefieldList fields;
    fields.parser(packet.parse<proto::getBattlefieldList::GetBattlefieldList>());
    open(CityFightList::create(fields));
}

void CityFightPanel::__cityfightInquiry(const CReadNetData& packet)
{
    GetHostCityList cities;
    cities.parser(packet.parse<proto::getHostCityList::GetHostCityList>());
    open(CityFightInquiry::create(cities))->setCityFightTime(m_times);
}
