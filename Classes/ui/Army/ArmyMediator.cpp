/*
 * Turns calls into messages to the server, and the server's replies into changes of one shared
 * Army. init() makes that Army before it registers the handlers, because most of them write to it.
 * A handler that sends a notice does so after it has parsed the packet, so whoever reads the Army
 * on that notice finds the new values. The replies to dissolving and expelling leave the Army as
 * it is and just show a message.
 */
#include "ui/Army/ArmyMediator.h"

#include "common/Saturated.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetArmyEventsProto.pb.h"
#include "proto/GetArmyMemberProto.pb.h"
#include "proto/GetArmyProto.pb.h"
#include "proto/GetPlayerBaseArmyProto.pb.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/notices/MsgBox.h"

ArmyMediator* ArmyMediator::create()
{
    return created(new ArmyMediator);
}

bool ArmyMediator::init()
{
    m_army = created(new Army);
    listen(UiNotice::CreateArmy, &ArmyMediator::onCreated);
    listen(UiNotice::ArmyMembers, &ArmyMediator::onMembers);
    listen(UiNotice::Army, &ArmyMediator::onRecord);
    listen(UiNotice::ArmyEvents, &ArmyMediator::onEvents);
    listen(UiNotice::DissolveArmy, &ArmyMediator::onDissolved);
    listen(UiNotice::ExpelMember, &ArmyMediator::onExpelled);
    listen(ArmyNotice::Expel, &ArmyMediator::onExpelWanted);
    listen(UiNotice::ArmyWelfare, &ArmyMediator::onWelfare);
    listen(UiNotice::ArmyMembership, &ArmyMediator::onMembership);
    return true;
}

void ArmyMediator::createArmy(const std::string& name)
{
    tell(MessageId::CreateArmy, name);
}

void ArmyMediator::getArmyMember()
{
    tell(MessageId::ArmyMembers);
}

void ArmyMediator::getArmyData()
{
    tell(MessageId::Army);
}

void ArmyMediator::getArmyEvent()
{
    tell(MessageId::ArmyEvents);
}

void ArmyMediator::modifyArmyMsg(const std::string& description, const std::string& notice)
{
    ask(MessageId::ChangeArmyText, description, notice);
}

void ArmyMediator::dissolutionArmy()
{
    tell(MessageId::DissolveArmy);
}

void ArmyMediator::expelMember(int playerBaseId)
{
    tell(MessageId::ExpelMember, playerBaseId);
}

void ArmyMediator::addGaglist(int playerBaseId, int allMembers, int gag)
{
    tell(MessageId::MuteMember, playerBaseId, allMembers, gag);
}

// Neither sets m_hasRecord nor sends Changed: ArmyPanel hears the same reply, takes the new id
// from the Army and then asks for the record.
void ArmyMediator::onCreated(const CReadNetData& packet)
{
    parserGetArmy(m_army->getArmyData(), packet.parse<proto::getArmy::Army>());
}

void ArmyMediator::onMembers(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::getArmyMember::GetArmyMember>();
    // parserGetArmyMember() appends to the list, so without this reset a second reply would show
    // the members twice.
    m_army->getGetArmyMember() = {};
    parserGetArmyMember(m_army->getGetArmyMember(), message, false);
    notify(ArmyNotice::MembersChanged);
}

void ArmyMediator::onRecord(const CReadNetData& packet)
{
    parserGetArmy(m_army->getArmyData(), packet.parse<proto::getArmy::Army>());
    // Has to be set before the notice, since ArmyPanel ignores Changed for as long as this is
    // false.
    m_hasRecord = true;
    player().armyName = m_army->getArmyData().name;
    notify(ArmyNotice::Changed);
}

void ArmyMediator::onEvents(const CReadNetData& packet)
{
    parserGetArmyEvent(m_army->getgetArmyEvent(), packet.parse<proto::getArmyEven::GetArmyEvent>());
    notify(ArmyNotice::Changed);
}

void ArmyMediator::onDissolved()
{
    showNotice(text(ArmyText::Dissolved));
}

void ArmyMediator::onExpelled()
{
    showNotice(text(ArmyText::Expelled));
}

void ArmyMediator::onExpelWanted(int playerBaseId)
{
    expelMember(playerBaseId);
}

void ArmyMediator::onWelfare()
{
    m_army->getMembership().isArmyReword = 1;
    notify(ArmyNotice::Changed);
}

void ArmyMediator::onMembership(const CReadNetData& packet)
{
    m_army->getMembership().parser(packet.parse<proto::getPlayerBaseArmy::PlayerBaseArmy>());
    notify(ArmyNotice::Changed);
}

// A packet that doesn't yield both numbers changes nothing. The amount is added alike to the
// army's total and to the player's own contribution, whatever the currency.
void ArmyMediator::onDonated(const CReadNetData& packet)
{
    int currency, amount;
    if (!packet.read(currency, amount)) return;
    for (int* total : {&m_army->getArmyData().develop, &m_army->getMembership().armyContribute})
        *total = saturated(int64_t(*total) + amount);
    notify(ArmyNotice::Changed);
}
