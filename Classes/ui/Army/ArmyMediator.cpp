#include "ui/Army/ArmyMediator.h"

#include "common/Saturated.h"
#include "game/world/World.h"
#include "net/common/EncoderStandard.h"
#include "net/common/PacketOf.h"
#include "proto/GetArmyEventsProto.pb.h"
#include "proto/GetArmyMemberProto.pb.h"
#include "proto/GetArmyProto.pb.h"
#include "proto/GetPlayerBaseArmyProto.pb.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"

namespace
{
template <class... Values>
void post(NetNotice::Id request, const Values&... values)
{
    CEncoderStandard body;
    (body.write(values), ...);
    notify(request, 0, sizeof...(values) ? &body : nullptr);
}
}

ArmyMediator* ArmyMediator::create()
{
    return created(new ArmyMediator);
}

bool ArmyMediator::init()
{
    m_army = created(new Army);
    listen("UI", UiNotice::CreateArmy, &ArmyMediator::onCreated);
    listen("UI", UiNotice::ArmyMembers, &ArmyMediator::onMembers);
    listen("UI", UiNotice::Army, &ArmyMediator::onRecord);
    listen("UI", UiNotice::ArmyEvents, &ArmyMediator::onEvents);
    listen("UI", UiNotice::DissolveArmy, &ArmyMediator::onDissolved);
    listen("UI", UiNotice::ExpelMember, &ArmyMediator::onExpelled);
    listen("UI", ArmyNotice::Expel, &ArmyMediator::onExpelWanted);
    listen("UI", UiNotice::ArmyWelfare, &ArmyMediator::onWelfare);
    listen("UI", UiNotice::ArmyMembership, &ArmyMediator::onMembership);
    return true;
}

void ArmyMediator::createArmy(const std::string& name)
{
    post(NetNotice::CreateArmy, name);
}

void ArmyMediator::getArmyMember()
{
    post(NetNotice::ArmyMembers);
}

void ArmyMediator::getArmyData()
{
    post(NetNotice::Army);
}

void ArmyMediator::getArmyEvent()
{
    post(NetNotice::ArmyEvents);
}

void ArmyMediator::modifyArmyMsg(const std::string& description, const std::string& notice)
{
    post(NetNotice::ChangeArmyText, description, notice);
}

void ArmyMediator::dissolutionArmy()
{
    post(NetNotice::DissolveArmy);
}

void ArmyMediator::expelMember(int playerBaseId)
{
    post(NetNotice::ExpelMember, playerBaseId);
}

void ArmyMediator::addGaglist(int playerBaseId, int allMembers, int gag)
{
    post(NetNotice::MuteMember, playerBaseId, allMembers, gag);
}

void ArmyMediator::onCreated(int, void* packet)
{
    parserGetArmy(m_army->getArmyData(), packetOf(packet).parse<proto::getArmy::Army>());
}

void ArmyMediator::onMembers(int, void* packet)
{
    const auto message = packetOf(packet).parse<proto::getArmyMember::GetArmyMember>();
    m_army->getGetArmyMember() = {};
    parserGetArmyMember(m_army->getGetArmyMember(), message, false);
    notify(ArmyNotice::MembersChanged);
}

void ArmyMediator::onRecord(int, void* packet)
{
    parserGetArmy(m_army->getArmyData(), packetOf(packet).parse<proto::getArmy::Army>());
    m_hasRecord = true;
    World::getInstance()->getPlayerData().armyName = m_army->getArmyData().name;
    notify(ArmyNotice::Changed);
}

void ArmyMediator::onEvents(int, void* packet)
{
    parserGetArmyEvent(m_army->getgetArmyEvent(), packetOf(packet).parse<proto::getArmyEven::GetArmyEvent>());
}

void ArmyMediator::onDissolved()
{
    showNotice(text(ArmyText::Dissolved));
}

void ArmyMediator::onExpelled()
{
    showNotice(text(ArmyText::Expelled));
}

void ArmyMediator::onExpelWanted(int, void* playerBaseId)
{
    expelMember(*static_cast<int*>(playerBaseId));
}

void ArmyMediator::onWelfare()
{
    m_army->getMembership().isArmyReword = 1;
    notify(ArmyNotice::Changed);
}

void ArmyMediator::onMembership(int, void* packet)
{
    m_army->getMembership().parser(packetOf(packet).parse<proto::getPlayerBaseArmy::PlayerBaseArmy>());
    notify(ArmyNotice::Changed);
}

void ArmyMediator::onDonated(int, void* packet)
{
    int currency, amount;
    if (!packetOf(packet).read(currency, amount)) return;
    for (int* total : {&m_army->getArmyData().develop, &m_army->getMembership().armyContribute})
        *total = saturated(int64_t(*total) + amount);
    notify(ArmyNotice::Changed);
}
