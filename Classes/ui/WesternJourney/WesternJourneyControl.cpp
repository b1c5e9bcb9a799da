/*
 * Holds the journey's records and feeds the map from them. It creates the map, listens to four
 * notices and then asks the server for the journey. A full journey replaces the records and
 * redraws the map, a taken reward changes the records in place, and a refusal only shows a tip.
 */
#include "ui/WesternJourney/WesternJourneyControl.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "net/common/ReadNetData.h"
#include "net/requests/EventRequests.h"
#include "proto/PlayerValleysWarProto.pb.h"
#include "ui/WesternJourney/JourneyTexts.h"
#include "ui/WesternJourney/WesternJourneyMainView.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr int RewardWasTaken = 1;
// Reason 1 stands at place 0, so reason 3 shows NotWon. The order has to follow the server's
// numbers.
constexpr int Reasons[] = {   // of a refusal, from 1 on
    JourneyText::NoSuchStage, JourneyText::UnderWay, JourneyText::NotWon, JourneyText::TakenAlready,
    JourneyText::NoHealth};
}

WesternJourneyControl* WesternJourneyControl::create()
{
    return created(new WesternJourneyControl);
}

bool WesternJourneyControl::init()
{
    m_view = put(this, WesternJourneyMainView::create({this, &WesternJourneyControl::exit}));

    listen(NetNotice::WesternJourney, &WesternJourneyControl::getWesterJourneyData);
    listen(NetNotice::ResetJourney, &WesternJourneyControl::resetWesternJourneyData);
    listen(NetNotice::JourneyStageRefused, &WesternJourneyControl::getActionErrorInfo);
    listen(NetNotice::JourneyStage, &WesternJourneyControl::getRewardSuccess);
    // Asked last, when the view and the listeners that its answer needs are there.
    NET_WesternJourneyGetInfo();
    return true;
}

void WesternJourneyControl::showJourney(const CReadNetData& packet)
{
    m_journey.parser(packet.parse<proto::PlayerValleysWar::PlayerValleysWar>());
    m_view->setFightCount(m_journey.leaveCount);
    m_view->setProgressState(m_journey.leaveHp);
    m_view->showStages(m_journey);
    m_view->setMapView(m_journey.currLayer);
}

void WesternJourneyControl::getWesterJourneyData(const CReadNetData& packet)
{
    showJourney(packet);
    const int current = m_journey.currLayer;
    // A stage that is won or taken has no fight waiting, so the marker is hidden then, as it is
    // for an index past the stages.
    const bool waits =
        m_journey.hasStage(current) && m_journey.stages[current].state == FightPlayerData::Open;
    m_view->markStage(waits ? current : WesternJourneyMainView::NoStage);
}

void WesternJourneyControl::resetWesternJourneyData(const CReadNetData& packet)
{
    showJourney(packet);
    m_view->markStage(m_journey.currLayer);
    ShowTexttip(text(JourneyText::WasReset), Green);
}

void WesternJourneyControl::getRewardSuccess(const CReadNetData& packet)
{
    int index = -1, result = -1;
    packet.read(index, result);
    if (result != RewardWasTaken || index < 0) return;

    const bool goesOn = m_journey.takeReward(index);
    // The stages are rebuilt before the marker is placed, since markStage() looks for the new
    // stage's button. After the last stage the marker isn't moved.
    m_view->showStages(m_journey);
    if (goesOn) m_view->markStage(m_journey.currLayer);
    ShowTexttip(text(JourneyText::RewardTaken), Green);
}

void WesternJourneyControl::getActionErrorInfo(const CReadNetData& packet)
{
    int index = 0, reason = 0;
    packet.read(index, reason);
    // A reason outside 1 to 5 shows nothing.
    if (reason >= 1 && reason <= std::ssize(Reasons)) ShowTexttip(text(Reasons[reason - 1]), Red);
}
