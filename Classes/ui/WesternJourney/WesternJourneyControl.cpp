#include "ui/WesternJourney/WesternJourneyControl.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "net/common/PacketOf.h"
#include "net/requests/EventRequests.h"
#include "proto/PlayerValleysWarProto.pb.h"
#include "ui/WesternJourney/JourneyTexts.h"
#include "ui/WesternJourney/WesternJourneyMainView.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr int RewardWasTaken = 1;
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

    listen("NET", NetNotice::WesternJourney, &WesternJourneyControl::getWesterJourneyData);
    listen("NET", NetNotice::ResetJourney, &WesternJourneyControl::resetWesternJourneyData);
    listen("NET", NetNotice::JourneyStageRefused, &WesternJourneyControl::getActionErrorInfo);
    listen("NET", NetNotice::JourneyStage, &WesternJourneyControl::getRewardSuccess);
    NET_WesternJourneyGetInfo();
    return true;
}

void WesternJourneyControl::showJourney(void* packet)
{
    m_journey.parser(packetOf(packet).parse<proto::PlayerValleysWar::PlayerValleysWar>());
    m_view->setFightCount(m_journey.leaveCount);
    m_view->setProgressState(m_journey.leaveHp);
    m_view->showStages(m_journey);
    m_view->setMapView(m_journey.currLayer);
}

void WesternJourneyControl::getWesterJourneyData(int, void* packet)
{
    showJourney(packet);
    const int current = m_journey.currLayer;
    const bool waits =
        m_journey.hasStage(current) && m_journey.stages[current].state == FightPlayerData::Open;
    m_view->markStage(waits ? current : WesternJourneyMainView::NoStage);
}

void WesternJourneyControl::resetWesternJourneyData(int, void* packet)
{
    showJourney(packet);
    m_view->markStage(m_journey.currLayer);
    ShowTexttip(text(JourneyText::WasReset), Green);
}

void WesternJourneyControl::getRewardSuccess(int, void* packet)
{
    int index = -1, result = -1;
    packetOf(packet).read(index, result);
    if (result != RewardWasTaken || index < 0) return;

    const bool goesOn = m_journey.takeReward(index);
    m_view->showStages(m_journey);
    if (goesOn) m_view->markStage(m_journey.currLayer);
    ShowTexttip(text(JourneyText::RewardTaken), Green);
}

void WesternJourneyControl::getActionErrorInfo(int, void* packet)
{
    int index = 0, reason = 0;
    packetOf(packet).read(index, reason);
    if (reason >= 1 && reason <= std::ssize(Reasons)) ShowTexttip(text(Reasons[reason - 1]), Red);
}
