/*
 * Sends the requests that features post on the "NET" bus. listenToBusRequests registers each row
 * of Requests for its notice. When that is posted, onNotice passes the row's message id together
 * with the notice's value and pointer to the row's run function. The run function either passes on
 * a body that the poster has written or writes one with send<...>, whose template arguments name
 * the parts in their order. The pointer is untyped, so the row and the poster must agree on what
 * it leads to.
 */
#include "net/BusRequests.h"

#include "common/Notices.h"
#include "game/scene/Map.h"
#include "net/ErrorTexts.h"
#include "net/MessageIds.h"
#include "net/NetMediator.h"
#include "net/common/EncoderStandard.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
using Texts = std::vector<std::string>;

// Most posters have written the body themselves.
void forward(MessageId::Id message, int, void* body)
{
    // The pointer has to lead to a finished CEncoderStandard, and the notice's value is not used.
    // The last argument is what tells this from forwardAndWait.
    NetMediator::getInstance()->sendPack(message, static_cast<CEncoderStandard*>(body), false);
}

// Like forward, but asks sendPack for a wait. Rows choose it for requests such as EnterDungeon or
// BuyMallItem.
void forwardAndWait(MessageId::Id message, int, void* body)
{
    NetMediator::getInstance()->sendPack(message, static_cast<CEncoderStandard*>(body), true);
}

// Keeps a change of equipment from going out during a battle and tells the player why. Otherwise
// the poster's body is forwarded with a wait.
void changeEquipment(MessageId::Id message, int value, void* body)
{
    const Map* map = Map::getRunningInstance();
    // Without a running map there is no battle either, so the request goes out.
    if (!map || !map->isBattleMode()) return forwardAndWait(message, value, body);
    // Serves two rows, so the message decides which of the two refusals is shown.
    const int refusal = message == MessageId::Equip ? ErrorText::EquipInFight : ErrorText::UnequipInFight;
    ShowMsgBox(text(refusal), text(Text::Notice), MsgBox::Ok);
}

// The bodies of the others are written here, from the notice's value and from what its pointer leads to.
// Their posters show a wait themselves if they want one.
int value(int value, void*)
{
    // The number that came with the notice, written as an int: a role's id for DeleteRole, the
    // channel for a chat.
    return value;
}

// Reads the notice's pointer as a T. The cast is not checked, so T in the row must be the very
// type the poster passed, and the pointer must not be null.
template <class T>
const T& posted(int, void* data)
{
    // Returns a reference into the poster's data, which is enough because send writes it into the
    // body before it returns.
    return *static_cast<T*>(data);
}

// A fixed char that the message wants and the poster does not know about. EnterGame sends a 2 this
// way, followed by the posted int.
template <char Value>
char byte(int, void*)
{
    return Value;
}

// Picks one field out of the posted login. The 0 only fills the parameter for the value, which
// posted ignores.
const std::string& account(int, void* login)
{
    return posted<Msg_Request_Login>(0, login).account;
}

int accountKind(int, void* login)
{
    return posted<Msg_Request_Login>(0, login).accountKind;
}

// Writes a single value. A vector goes to the overload below, which is the more specialized one.
template <class T>
void write(CEncoderStandard& body, const T& value)
{
    body.write(value);
}
template <class T>
void write(CEncoderStandard& body, const std::vector<T>& values)
{
    // The elements follow one another without a count before them: the ids 3 and 8 are written as
    // just these two ints. An empty vector adds nothing.
    for (const T& value : values) body.write(value);
}

// Each of Values is a function that gets the notice's value and pointer and returns one part of
// the body. BuyVip, for instance, writes the number and then the posted string.
template <auto... Values>
void send(MessageId::Id message, [[maybe_unused]] int value, [[maybe_unused]] void* data)
{
    // The fold over the comma below runs from left to right, so the parts are written in the order
    // in which the row names them. With no parts, as for MailList, the body stays empty and both
    // parameters are unused.
    CEncoderStandard body;
    (write(body, Values(value, data)), ...);
    // The finished body goes as a string through sendQuietly, unlike the forwarded ones, which go
    // through sendPack.
    NetMediator::getInstance()->sendQuietly(message, body.getAsString());
}

// The poster has written the body, as for forward, but it is sent quietly.
void createRole(MessageId::Id message, int, void* body)
{
    NetMediator::getInstance()->sendQuietly(message, static_cast<CEncoderStandard*>(body)->getAsString());
}

// The pointer's type depends on the channel: a list of strings for a private chat, otherwise one
// string. Both variants write the channel first. They have the same signature, so the conditional
// picks a function and then calls it.
void chat(MessageId::Id message, int channel, void* data)
{
    constexpr int Private = 1;   // tells the partner before the text
    (channel == Private ? send<value, posted<Texts>>
                        : send<value, posted<std::string>>)(message, channel, data);
}

// One row, which is also the observer registered for its notice.
struct BusRequest
{
    NetNotice::Id notice;
    MessageId::Id message;
    // Left out in a row, it is forward: the poster then has to supply a CEncoderStandard.
    void (*run)(MessageId::Id message, int value, void* data) = forward;

    // The signature the bus calls. It adds the message id, so one run function can serve many
    // rows.
    void onNotice(int value, void* data) const { run(message, value, data); }
};

// clang-format off
constexpr BusRequest Requests[] = {
    // Roles
    {NetNotice::EnterGame, MessageId::EnterGame, send<byte<2>, posted<int>>},
    {NetNotice::CreateRole, MessageId::CreateRole, createRole},
    {NetNotice::DeleteRole, MessageId::DeleteRole, send<value>},
    {NetNotice::RoleList, MessageId::RoleList, send<account, accountKind>},

    // Mail and chat
    {NetNotice::MailList, MessageId::MailList, send<>},
    {NetNotice::DeleteMail, MessageId::DeleteMail, send<posted<std::vector<int>>>},
    {NetNotice::SendMail, MessageId::SendMail, send<posted<Texts>>},
    {NetNotice::TakeMailItem, MessageId::TakeMailItem, send<posted<Texts>>},
    {NetNotice::TakeMailItems, MessageId::TakeMailItems, send<posted<int>>},
    {NetNotice::ReadMail, MessageId::ReadMail, send<posted<int>>},
    {NetNotice::SendArmyMail, MessageId::SendArmyMail, send<posted<Texts>>},
    {NetNotice::TakeAllMailItems, MessageId::TakeAllMailItems, send<>},
    {NetNotice::Chat, MessageId::Chat, chat},
    {NetNotice::PlayerInfo, MessageId::PlayerInfo, send<posted<std::string>>},

    // Items
    {NetNotice::Unequip, MessageId::Unequip, changeEquipment},
    {NetNotice::Equip, MessageId::Equip, changeEquipment},
    {NetNotice::UnlockWarehouse, MessageId::UnlockWarehouse, send<value>},
    {NetNotice::MoveInBackpack, MessageId::MoveInBackpack, send<value>},
    {NetNotice::MoveInWarehouse, MessageId::MoveInWarehouse, send<value>},
    {NetNotice::BuyItem, MessageId::BuyItem},
    {NetNotice::SellItem, MessageId::SellItem},
    {NetNotice::RepurchaseItem, MessageId::RepurchaseItem},
    {NetNotice::StrengthenEquip, MessageId::StrengthenEquip},
    {NetNotice::DrillHole, MessageId::DrillHole},
    {NetNotice::InlayJewel, MessageId::InlayJewel},
    {NetNotice::RemoveJewel, MessageId::RemoveJewel},
    {NetNotice::LockProperty, MessageId::LockProperty},

    // Friends
    {NetNotice::FriendList, MessageId::FriendList},
    {NetNotice::AddFriend, MessageId::AddFriend},
    {NetNotice::DeleteFriend, MessageId::DeleteFriend},
    {NetNotice::FriendEquipment, MessageId::FriendEquipment},

    // Skills and quests
    {NetNotice::SkillList, MessageId::SkillList},
    {NetNotice::UpgradeSkill, MessageId::UpgradeSkill, forwardAndWait},
    {NetNotice::ResetSkills, MessageId::ResetSkills},
    {NetNotice::SetSkillSlot, MessageId::SetSkillSlot},
    {NetNotice::ClearSkillSlot, MessageId::ClearSkillSlot},
    {NetNotice::QuestList, MessageId::QuestList},
    {NetNotice::TakeQuest, MessageId::TakeQuest},
    {NetNotice::CompleteQuest, MessageId::CompleteQuest},
    {NetNotice::GiveUpQuest, MessageId::GiveUpQuest},

    // Dungeons
    {NetNotice::DungeonProgress, MessageId::DungeonProgress},
    {NetNotice::EnterDungeon, MessageId::EnterDungeon, forwardAndWait},
    {NetNotice::StartDungeon, MessageId::InitDungeon},
    {NetNotice::SweepDungeon, MessageId::SweepDungeon},
    {NetNotice::StopSweep, MessageId::StopSweep},
    {NetNotice::FinishSweep, MessageId::FinishSweep, forwardAndWait},
    {NetNotice::SweepDungeons, MessageId::SweepDungeons},
    {NetNotice::StopSweeps, MessageId::StopSweeps},

    // The mall and VIP
    {NetNotice::Mall, MessageId::Mall},
    {NetNotice::BuyMallItem, MessageId::BuyMallItem, forwardAndWait},
    {NetNotice::GiveMallItem, MessageId::GiveMallItem},
    {NetNotice::BuyVip, MessageId::BuyVip, send<value, posted<std::string>>},
    {NetNotice::RenewVip, MessageId::RenewVip, send<value>},
    {NetNotice::BuyVipBags, MessageId::BuyShopGoods, forwardAndWait},

    // The army
    {NetNotice::ArmyMembers, MessageId::ArmyMembers},
    {NetNotice::CreateArmy, MessageId::CreateArmy},
    {NetNotice::Army, MessageId::Army},
    {NetNotice::ArmyEvents, MessageId::ArmyEvents},
    {NetNotice::ChangeArmyText, MessageId::ChangeArmyText},
    {NetNotice::DissolveArmy, MessageId::DissolveArmy},
    {NetNotice::ExpelMember, MessageId::ExpelMember},
    {NetNotice::MuteMember, MessageId::MuteMember},
};
// clang-format on
}

void listenToBusRequests()
{
    MessageSystem* bus = MessageSystem::getInstance("NET");
    // The bus gets the address of each row, so this has to be a reference. A copy would be gone
    // after its turn of the loop, whereas Requests lasts as long as the program.
    for (const BusRequest& request : Requests)
        bus->addObserver(request.notice, &request, &BusRequest::onNotice);
}
