/*
 * Decides what a successful packet brings about. NetMediator calls routeReply for packets without
 * an error code; their message id leads through an index built at compile time to one row of a
 * table, and the row's reactions, three at the most, run in order on the same packet. A reaction
 * is a notice to observers, one of the general functions from Reaction.h, or one of the handlers
 * below for messages that need more than that. The login runs through here too: the key table's
 * row installs the keys and then sends the login request.
 */
#include "net/ReplyRoutes.h"

#include "common/platform/GamePlatform.h"
#include "common/time/GameTime.h"
#include "engine/base/Log.h"
#include "engine/base/Missing.h"
#include "game/records/LoginRequestData.h"
#include "game/records/PlayerData.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/ErrorTexts.h"
#include "net/MessageIds.h"
#include "net/NetMediator.h"
#include "net/Reaction.h"
#include "net/Requests.h"
#include "net/Timer.h"
#include "net/common/NetHelper.h"
#include "net/common/PacketHead.h"
#include "net/common/ReadNetData.h"
#include "ui/Shell/UIMediator.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
// The world reads the server's time from the packet.
void setClock(const Reaction& reaction, CReadNetData& packet)
{
    // Both rows that use this, CreateRole directly and EnterGame through enterGame, bring the
    // player's data and the server's time in one packet, so the clock is set around its
    // translation.
    GameTime* clock = GameTime::getInstance();
    // Comes before the translation, so that the time the world takes over a large packet falls
    // after this point.
    clock->setNativeTimeNow();
    // The reaction is passed on only for its id. It is 0 in both rows, so updateWorld translates
    // the packet under its own message id; an id in the row would make the world read it as that
    // other message.
    updateWorld(reaction, packet);
    // player().systemTime holds the new time only once updateWorld has worked through the packet.
    // Moved up, this line would set the clock to the value left by an earlier packet.
    clock->setSystemTime(player().systemTime);
}

// Does what the CreateRole row does and then asks for the VIP state, which this packet's row
// doesn't announce.
void enterGame(const Reaction& reaction, CReadNetData& packet)
{
    // Goes first, so that the player's data and the clock are in place before anything further is
    // asked of the server.
    setClock(reaction, packet);
    // Nothing waits here for the answer. It arrives as a packet of its own, whose row posts
    // UiNotice::VipState and after it UiNotice::VipChanged with the value 0; replies to BuyVip and
    // RenewVip post the second notice with 1 and 2, so its observers can tell the three apart.
    tell(MessageId::VipState);
}

// The step between connection and login: onConnectSuccess asks for the keys, and this handler
// takes them in and goes on. If the reply never comes, no login request is sent, since
// __onNetStart is reached from this row.
void installKeys(const Reaction&, CReadNetData& packet)
{
    // A local string gives setValue a writable pointer without touching the packet. It ends with
    // this function, so the keys must be taken over during the call and the pointer must not be
    // kept.
    std::string keys = packet.getBody();
    // The length goes along with the pointer, so the keys may contain zero bytes.
    NetHelper::getInstance()->setValue(keys.data(), keys.size());
    // Must follow setValue: the login request is a frame like the others, and NetHelper is where
    // the keys of frames are kept. The data for it is what onGetCharacter stored before it
    // connected.
    NetMediator::getInstance()->__onNetStart();
}

// Gives the Timer its starting point for this connection. onGetCharacter has reset the server time
// before connecting, so what an earlier session left there doesn't carry over.
void setStartTime(const Reaction&, CReadNetData& packet)
{
    // Left without a value on purpose of the check below: it is used only after read has reported
    // success.
    double time;
    // A body that is too short changes nothing: the Timer keeps its state and setup isn't called.
    if (!packet.read(time)) return;
    // The packet counts in thousandths of the unit that the Timer takes: 90500 becomes 90.5. The
    // division is done in double, so the fraction survives.
    Timer::getInstance()->setInitServerTime(time / 1000);
    // Logs the number as it came, before the division, so it is 1000 times what the Timer was
    // given.
    logLine("NetMedior========================setinitservettime = server time = %f", time);
    // Comes after setInitServerTime, so the Timer is set up with the new starting value and not
    // with the one from the reset.
    Timer::getInstance()->setup();
}

// A row holds a plain function pointer, which can't name a method together with its object; this
// function supplies the object. The seconds are read by the mediator, as it also owns the
// scheduled call and can cancel it.
void startEnergyCountdown(const Reaction&, CReadNetData& packet)
{
    // May come again while a count is running: the mediator cancels the old one before it starts
    // another. A packet with 0 seconds therefore works as a stop.
    NetMediator::getInstance()->startBuyEneryCountDown(packet);
}

// Opens the platform's purchase for an item when the server says so. It differs from payInArea in
// what the packet brings: here the area comes with the item, and there is no price.
void pay(const Reaction&, CReadNetData& packet)
{
    // Two whole numbers, in the order of the body. read fills them in the order of its arguments,
    // so swapping these would swap item and area.
    int item, area;
    // The purchase opens only when both numbers were there. The 0 stands in the place where
    // payInArea passes the price, as this message carries none.
    if (packet.read(item, area)) GamePlatform::ShowGamePlatformBuy(item, 0, area);
}

// The counterpart of pay for the AreaPayment message: the price comes with the packet, while the
// area is the one the player logged in to.
void payInArea(const Reaction&, CReadNetData& packet)
{
    int item;
    // A double, unlike the two integers of pay: the types of the variables have to match what the
    // server puts into the body, or the values after a wrong one would be read from the wrong
    // place.
    double price;
    // Leaves before either variable is used, since after a failed read one or both may have no
    // value. No purchase opens then.
    if (!packet.read(item, price)) return;
    // The area is taken from the login data that the world keeps, because this packet doesn't name
    // one. The price goes through unrounded.
    GamePlatform::ShowGamePlatformBuy(item, price, World::getInstance()->getLoginRequestData().areaId);
}

// The reply to a reward code carries its own result number in the body, apart from the packet's
// error code. A refused code therefore arrives here as a successful packet and has to be told
// apart by that number.
void showRewardCode(const Reaction&, CReadNetData& packet)
{
    int result;
    // Inside this function the name hides the function text() that fetches a text by its id. That
    // is why the message for an accepted code is given to showSuccess as an id and not fetched
    // here.
    std::string text;
    // Reads the number alone first, because it is what decides. Without it nothing is shown at
    // all, whereas a missing text is tolerated.
    if (!packet.read(result)) return;
    // Names result once more because a read begins at the start of the body: to reach the text,
    // the number in front has to be read again. The outcome isn't checked, so without a text the
    // string stays empty.
    packet.read(result, text);
    // Logged before the plus signs are replaced, so the log shows the text as the server sent it.
    // The "%s" keeps a percent sign in it from being taken for a format.
    logLine("%s", text.c_str());
    // The server's text has plus signs where spaces belong: "Code+already+used" becomes "Code
    // already used". Every plus is replaced, so one that is meant as a plus is lost too.
    std::replace(text.begin(), text.end(), '+', ' ');
    // Zero means accepted, and the player gets the game's own green tip; the server's text is then
    // only logged. With another number that text appears in a box. showSuccess is called directly,
    // with a reaction made on the spot, and uses nothing of it but the text id.
    if (result == 0)
        showSuccess({showSuccess, ErrorText::RewardCodeAccepted}, packet);
    else
        ShowMsgBox(text, "", MsgBox::Ok);
}

// Passes a single flag from the server to the interface, which keeps it; no observer is told, so
// what already stands open learns of it only by asking the UIMediator.
void showHoliday(const Reaction&, CReadNetData& packet)
{
    // Starts at zero because the outcome of the read isn't checked: when the body lacks the flag,
    // the holiday activity counts as not shown. The flag is one byte wide, hence char.
    char shown = 0;
    packet.read(shown);
    // Any value other than zero is passed on as it came.
    UIMediator::getInstance()->setShowJieRiHuoDong(shown);
}

// Leaves the work to the mediator, because the buttons of such a tip can lead to its own methods:
// back to the login, or out of the game. The packet carries the title, the text and the list of
// buttons.
void showServerTip(const Reaction&, CReadNetData& packet)
{
    // The box that this opens doesn't hold anything up: the call returns at once, and the button's
    // handler runs when the player chooses.
    NetMediator::getInstance()->parseSeverTips(packet);
}

// One row of the table below. It adds no data to Reactions, only a constructor that lets a row
// list its reactions without inner brackets. Reactions that are left out are empty, and
// Reactions::run stops at the first empty one, so an empty reaction in front would silence those
// behind it. The order within a row counts: in the SkillSlots row updateWorld comes before the
// notice, so observers find the world changed already, while in the UnlockBackpack row the notice
// goes out first.
struct Route : Reactions
{
    // Reaction converts from a bare function or notice, so {MessageId::Chat, UiNotice::Chat} is a
    // full row; inner braces add an id or a value. With {NetNotice::Attack, 1} the AttackSync row
    // posts the same notice as Attack, and the 1 instead of 0 tells observers which message it
    // was. With OwnCode the value becomes the message id, which lets one observer of
    // UiNotice::Mining serve a whole group of messages. The field keys keeps its 1, so a row
    // covers one message.
    constexpr Route(MessageId::Id id, Reaction first = {}, Reaction second = {}, Reaction third = {})
        : Reactions{id, {first, second, third}}
    {}
};

// clang-format off
constexpr Route Routes[] = {
    // Login and roles
    {MessageId::CreateRole, setClock},
    {MessageId::EnterGame, enterGame},
    {MessageId::Login, UiNotice::Login},
    {MessageId::KeyTable, installKeys},
    {MessageId::ServerClock, NetNotice::ServerClock},
    {MessageId::DeleteRole, UiNotice::DeleteRole},
    {MessageId::RoleList, UiNotice::RoleList},
    {MessageId::RenameRole, NetNotice::RenameRole},
    {MessageId::SetNickname, NetNotice::SetNickname},
    {MessageId::RandomNames, NetNotice::RandomNames},
    {MessageId::ServerStartTime, setStartTime},

    // The player's state
    {MessageId::PlayTimeLimit, updateWorld},
    {MessageId::Energy, updateWorld},
    {MessageId::Silver, updateWorld},
    {MessageId::Gold, updateWorld},
    {MessageId::Hp, NetNotice::Hp},
    {MessageId::Mp, NetNotice::Mp},
    {MessageId::SkillPoints, updateWorld},
    {MessageId::BoundGold, updateWorld},
    {MessageId::Level, updateWorld},
    {MessageId::Attributes, updateWorld},
    {MessageId::RerollStones, updateWorld},
    {MessageId::BuyEnergy, UiNotice::BuyEnergy},
    {MessageId::EnergyPurchases, updateWorld, UiNotice::EnergyPurchases},
    {MessageId::EnergyCountdown, startEnergyCountdown},
    {MessageId::StarStones, updateWorld},
    {MessageId::Buffs, updateWorld},
    {MessageId::BuffAdded, updateWorld},
    {MessageId::WarPoints, updateWorld},
    {MessageId::MilitaryRank, updateWorld},

    // The scene and its fights
    {MessageId::Walk, NetNotice::Walk},
    {MessageId::CorrectPosition, NetNotice::CorrectPosition},
    {MessageId::InitScene, NetNotice::InitScene},
    {MessageId::AddPlayer, NetNotice::AddPlayer},
    {MessageId::RemovePlayer, NetNotice::RemovePlayer},
    {MessageId::EnterStory, NetNotice::EnterStory},
    {MessageId::OpenMaps, UiNotice::OpenMaps},
    {MessageId::PlayerLook, NetNotice::PlayerLook},
    {MessageId::DropPickedUp, updateWorld},
    {MessageId::AddGate, NetNotice::AddGate},
    {MessageId::Attack, NetNotice::Attack},
    {MessageId::Hurt, NetNotice::Hurt},
    {MessageId::AddMonsters, NetNotice::AddMonsters},
    {MessageId::HurtEffect, NetNotice::HurtEffect},
    {MessageId::TimedWalk, NetNotice::TimedWalk},
    {MessageId::ResultStory, NetNotice::ResultStory},
    {MessageId::InitDuel, NetNotice::InitDuel},
    {MessageId::WalkSync, {NetNotice::TimedWalk, 1}},
    {MessageId::AttackSync, {NetNotice::Attack, 1}},
    {MessageId::HurtSync, {NetNotice::Hurt, 1}},
    {MessageId::RemoveGate, NetNotice::RemoveGate},

    // VIP and payment
    {MessageId::VipState, UiNotice::VipState, UiNotice::VipChanged},
    {MessageId::BuyVip, {UiNotice::VipChanged, 1}},
    {MessageId::RenewVip, {UiNotice::VipChanged, 2}},
    {MessageId::Payment, pay},
    {MessageId::PayList, UiNotice::PayList},
    {MessageId::AreaPayment, payInArea},
    {MessageId::VipTable, updateWorld},

    // Skills
    {MessageId::SkillList, UiNotice::SkillList},
    {MessageId::UpgradeSkill, UiNotice::UpgradeSkill},
    {MessageId::ResetSkills, UiNotice::ResetSkills},
    {MessageId::SetSkillSlot, {updateWorld, MessageId::SkillSlots}, UiNotice::SkillSlots},
    {MessageId::ClearSkillSlot, {updateWorld, MessageId::SkillSlots}, UiNotice::SkillSlots},
    {MessageId::SkillSlots, updateWorld, UiNotice::SkillSlots},   // a fight's controls may stand already

    // News and tips
    {MessageId::ServerText, updateWorld},
    {MessageId::RewardAnnouncement, UiNotice::RewardAnnouncement},
    {MessageId::FightNotice, StrongTipsNotice::FightNotice},
    {MessageId::NewVersion, UiNotice::NewVersion},
    {MessageId::PlayerMessages, UiNotice::PlayerMessages},
    {MessageId::AnswerPlayerMessage, UiNotice::AnswerPlayerMessage},
    {MessageId::PlayerMessageAdded, UiNotice::PlayerMessageAdded},
    {MessageId::StrongerTips, StrongTipsNotice::StrongerTips},
    {MessageId::ReviewOffer, UiNotice::ReviewOffer},
    {MessageId::ServerTip, showServerTip},
    {MessageId::ServerWarning, {showTip, ErrorText::MaintenanceSoon}},
    {MessageId::TipPanel, UiNotice::TipPanel},

    // The mall
    {MessageId::Mall, UiNotice::Mall},
    {MessageId::BuyMallItem, UiNotice::BuyMallItem},
    {MessageId::GiveMallItem, UiNotice::GiveMallItem},
    {MessageId::VipZone, UiNotice::VipZone},
    {MessageId::BuyVipZoneItem, UiNotice::BuyVipZoneItem, {showConfirmation, ErrorText::Bought}},
    {MessageId::GiveVipZoneItem, UiNotice::GiveVipZoneItem, {showConfirmation, ErrorText::GiftSent}},

    // The daily assistant
    {MessageId::Assistant, AssistantNotice::Assistant},
    {MessageId::AssistantTask, AssistantNotice::AssistantTask},
    {MessageId::AssistantVitality, AssistantNotice::AssistantVitality},
    {MessageId::AssistantReward, AssistantNotice::AssistantReward},

    // Dungeons
    {MessageId::BossReward, UiNotice::BossReward},
    {MessageId::EnterDungeon, UiNotice::EnterDungeon},
    {MessageId::InitDungeon, NetNotice::InitDungeon},
    {MessageId::DungeonProgress, UiNotice::DungeonProgress},
    {MessageId::DungeonResult, UiNotice::DungeonResult},
    {MessageId::FightStart, NetNotice::FightStart},
    {MessageId::Revive, UiNotice::Revive},
    {MessageId::SweepDungeon, UiNotice::SweepDungeon},
    {MessageId::SweepResult, UiNotice::SweepResult},
    {MessageId::StopSweep, UiNotice::StopSweep},
    {MessageId::FinishSweep, UiNotice::FinishSweep},
    {MessageId::OfflineSweep, UiNotice::OfflineSweep},
    {MessageId::ReviveInfo, UiNotice::ReviveInfo},
    {MessageId::TakeAllResults, UiNotice::TakeAllResults},
    {MessageId::SweepDungeons, UiNotice::SweepDungeons},
    {MessageId::SweepsResult, UiNotice::SweepResult},
    {MessageId::OfflineSweeps, UiNotice::OfflineSweeps},
    {MessageId::StopSweeps, UiNotice::StopSweeps},
    {MessageId::SweepTask, UiNotice::SweepTask},
    {MessageId::Chapters, UiNotice::Chapters},
    {MessageId::SweepChapter, UiNotice::SweepChapter},
    {MessageId::ChapterSweepResult, UiNotice::ChapterSweepResult},
    {MessageId::OfflineChapterSweep, UiNotice::OfflineChapterSweep},
    {MessageId::ChapterSweepEnd, UiNotice::ChapterSweepEnd},
    {MessageId::UndergroundCity, updateWorld},

    // Items
    {MessageId::DestroyItem, updateWorld},
    {MessageId::Equip, UiNotice::Equip},
    {MessageId::Unequip, UiNotice::Unequip},
    {MessageId::Items, updateWorld, UiNotice::SkillSlots},   // a fight's controls may lack their potions
    {MessageId::BuyItem, UiNotice::BuyItem},
    {MessageId::TidyBackpack, updateWorld},
    {MessageId::UnlockBackpack, UiNotice::UnlockBackpack, updateWorld},
    {MessageId::TidyWarehouse, updateWorld},
    {MessageId::RepurchaseItem, UiNotice::RepurchaseItem},
    {MessageId::UnlockWarehouse, UiNotice::UnlockWarehouse, updateWorld},
    {MessageId::ItemsAdded, updateWorld},
    {MessageId::ItemChanged, updateWorld},
    {MessageId::ItemMoved, updateWorld},
    {MessageId::ItemsSwapped, updateWorld},
    {MessageId::ItemCooldowns, UiNotice::ItemCooldowns},
    {MessageId::BackpackLockTime, UiNotice::BackpackLockTime},
    {MessageId::WarehouseLockTime, UiNotice::WarehouseLockTime},

    // The blacksmith
    {MessageId::StrengthenEquip, {playSound, Sound::Strengthened}, {showSuccess, ErrorText::Strengthened},
        UiNotice::EquipStrengthened},
    {MessageId::RerollProperties, UiNotice::RerollProperties},
    {MessageId::DrillHole, {playSound, Sound::HoleDrilled}, {showSuccess, ErrorText::HoleDrilled},
        UiNotice::DrillHole},
    {MessageId::InlayJewel, {playSound, Sound::JewelInlaid}, {showSuccess, ErrorText::JewelInlaid},
        UiNotice::InlayJewel},
    {MessageId::RemoveJewel, {showSuccess, ErrorText::JewelRemoved}, UiNotice::RemoveJewel},
    {MessageId::SynthesizeJewel, {playSound, Sound::Synthesized}, {showSuccess, ErrorText::Synthesized},
        UiNotice::Synthesized},
    {MessageId::InheritEquip, UiNotice::InheritEquip},
    {MessageId::DecomposeItems, UiNotice::DecomposeItems},
    {MessageId::ConvertJewel, UiNotice::ConvertJewel},
    {MessageId::RerollResult, UiNotice::RerollResult},
    {MessageId::SaveReroll, UiNotice::SaveReroll},
    {MessageId::StrengthenToLevel, {playSound, Sound::Strengthened}, {showSuccess, ErrorText::Strengthened},
        UiNotice::EquipStrengthened},
    {MessageId::SynthesizeEquip, {playSound, Sound::Synthesized}, {showSuccess, ErrorText::Synthesized},
        UiNotice::Synthesized},

    // Star signs and titles
    {MessageId::StarSigns, UiNotice::StarSigns},
    {MessageId::UpgradeStarSign, UiNotice::UpgradeStarSign},
    {MessageId::Titles, DesignationNotice::Titles},
    {MessageId::TitlesAdded, DesignationNotice::TitlesAdded},
    {MessageId::TitleRemoved, DesignationNotice::TitleRemoved},
    {MessageId::WearTitle, DesignationNotice::WearTitle},

    // On-hook play
    {MessageId::OnHookStart, UiNotice::OnHookStart},
    {MessageId::StopOnHook, UiNotice::StopOnHook},
    {MessageId::OnHookGain, UiNotice::OnHookGain},
    {MessageId::RetrieveOnHook, UiNotice::RetrieveOnHook},
    {MessageId::OnHookLoss, UiNotice::OnHookLoss},

    // Rankings
    {MessageId::SilverRanking, UiNotice::SilverRanking},
    {MessageId::FightRanking, UiNotice::FightRanking},
    {MessageId::LevelRanking, UiNotice::LevelRanking},
    {MessageId::ArmyFightRanking, UiNotice::ArmyFightRanking},
    {MessageId::ArmyProsperityRanking, UiNotice::ArmyProsperityRanking},

    // Settings and customer service
    {MessageId::SetMusic, updateWorld},
    {MessageId::SetPlayersShown, updateWorld},
    {MessageId::SetConfirmations, updateWorld},
    {MessageId::Questions, UiNotice::Questions},
    {MessageId::AskQuestion, UiNotice::AskQuestion},
    {MessageId::Answers, UiNotice::Answers},
    {MessageId::SystemSettings, updateWorld},

    // Mail
    {MessageId::MailList, UiNotice::MailList},
    {MessageId::DeleteMail, UiNotice::DeleteMail},
    {MessageId::SendMail, UiNotice::SendMail},
    {MessageId::TakeMailItems, UiNotice::TakeMailItems},
    {MessageId::TakeMailItem, UiNotice::TakeMailItem},
    {MessageId::NewMail, UiNotice::NewMail},
    {MessageId::TakeAllMailItems, UiNotice::TakeAllMailItems},
    {MessageId::SendArmyMail, UiNotice::SendArmyMail},

    // Rewards
    {MessageId::SignIn, UiNotice::SignIn},
    {MessageId::LoginReward, UiNotice::LoginReward},
    {MessageId::SignInCalendar, UiNotice::SignInCalendar},
    {MessageId::LoginDays, updateWorld},
    {MessageId::SevenDayRewards, updateWorld},
    {MessageId::OnlineRewardTimer, UiNotice::OnlineRewardTimer},
    {MessageId::OnlineReward, UiNotice::OnlineReward},
    {MessageId::FirstRecharge, UiNotice::FirstRecharge, {UiNotice::FirstRechargeOffer, OwnCode}},
    {MessageId::RechargeReward, UiNotice::RechargeReward, {showSuccess, ErrorText::RewardReceived}},
    {MessageId::FirstRechargeReward, UiNotice::FirstRechargeReward, {UiNotice::FirstRechargeTaken, OwnCode},
        {showSuccess, ErrorText::RewardReceived}},
    {MessageId::RewardCode, showRewardCode},
    {MessageId::DailyRecharge, {UiNotice::FirstRechargeOffer, OwnCode}},
    {MessageId::DailyRechargeReward, UiNotice::FirstRechargeReward, {UiNotice::FirstRechargeTaken, OwnCode},
        {showSuccess, ErrorText::RewardReceived}},
    {MessageId::Invitation, UiNotice::Invitation},
    {MessageId::EnterInviteCode, {showConfirmation, ErrorText::InviteCodeAccepted}},
    {MessageId::InviteeReward, UiNotice::InviteeReward, {showConfirmation, ErrorText::InviteRewardReceived}},
    {MessageId::InviterReward, UiNotice::InviterReward, {showConfirmation, ErrorText::InviteRewardReceived}},

    // Friends and chat
    {MessageId::AddedAsFriend, UiNotice::AddedAsFriend},
    {MessageId::Chat, UiNotice::Chat},
    {MessageId::AddFriend, UiNotice::AddFriend},
    {MessageId::DeleteFriend, UiNotice::DeleteFriend},
    {MessageId::FriendList, UiNotice::FriendList},
    {MessageId::FriendEquipment, UiNotice::FriendEquipment},
    {MessageId::PlayerInfo, UiNotice::PlayerInfo},
    {MessageId::FriendOnline, UiNotice::FriendOnline},
    {MessageId::FriendLost, UiNotice::FriendLost},
    {MessageId::OfflineChat, UiNotice::OfflineChat},
    {MessageId::ContactInfos, UiNotice::ContactInfos},

    // Alchemist, wish tree and star summoning
    {MessageId::ClearCooldown, WishTreeNotice::CooldownCleared, PeakVsNotice::CooldownCleared},
    {MessageId::Alchemist, updateWorld},
    {MessageId::AlchemyOnce, updateWorld, AlchemistNotice::AlchemyOnce},
    {MessageId::AlchemyAtOnce, updateWorld, AlchemistNotice::AlchemyAtOnce},
    {MessageId::Wish, updateWorld, WishTreeNotice::Wish},
    {MessageId::WishTree, updateWorld},
    {MessageId::StarSummoning, updateWorld, UiNotice::StarSummoning},
    {MessageId::SummonStar, UiNotice::SummonStar},
    {MessageId::ConfirmStar, UiNotice::ConfirmStar},
    {MessageId::CollectStar, UiNotice::CollectStar},
    {MessageId::WishLimit, updateWorld},

    // Rooms for dungeons
    {MessageId::RoomList, UiNotice::RoomList},
    {MessageId::CreateRoom, UiNotice::CreateRoom},
    {MessageId::JoinAnyRoom, UiNotice::RoomEntered},
    {MessageId::EnterRoom, UiNotice::RoomEntered},
    {MessageId::RoomMembers, UiNotice::RoomMembers},
    {MessageId::RoomInvitation, UiNotice::RoomInvitation},
    {MessageId::RoomMemberReady, UiNotice::RoomMemberReady},
    {MessageId::RoomsAdded, UiNotice::RoomsAdded},
    {MessageId::RoomMemberCount, UiNotice::RoomMemberCount},
    {MessageId::RoomMemberLeft, UiNotice::RoomMemberLeft},
    {MessageId::RewardBoxChosen, UiNotice::RewardBoxChosen},
    {MessageId::BuyRoomEntry, UiNotice::BuyRoomEntry},
    {MessageId::InviteEverybody, UiNotice::InviteEverybody},

    // Quests
    {MessageId::QuestList, UiNotice::QuestList},
    {MessageId::CompleteQuest, UiNotice::CompleteQuest},
    {MessageId::GiveUpQuest, UiNotice::GiveUpQuest},
    {MessageId::NewQuests, UiNotice::QuestList},
    {MessageId::QuestStatus, UiNotice::QuestStatus},
    {MessageId::QuestsRemoved, UiNotice::QuestsRemoved},
    {MessageId::QuestProgress, UiNotice::QuestProgress},
    {MessageId::QuestTaken, UiNotice::QuestTaken},
    {MessageId::GuideQuestState, GuideTaskNotice::GuideQuestState},
    {MessageId::DailyTasks, UiNotice::DailyTasks},
    {MessageId::UpgradeDailyTask, UiNotice::UpgradeDailyTask},
    {MessageId::DailyTaskStatus, UiNotice::DailyTaskStatus},
    {MessageId::DailyTaskProgress, UiNotice::DailyTaskProgress},
    {MessageId::GiveUpDailyTask, UiNotice::GiveUpDailyTask},
    {MessageId::FinishDailyTask, UiNotice::FinishDailyTask},
    {MessageId::RefreshDailyTasks, UiNotice::DailyTasks},

    // Activities
    {MessageId::ActivityList, UiNotice::ActivityList},
    {MessageId::ActivityReward, UiNotice::ActivityReward},
    {MessageId::ActivityText, UiNotice::ActivityText, UiNotice::ActivityHub,
        UiNotice::ActivityTimes},
    {MessageId::SpecialActivity, updateWorld},
    {MessageId::SmashEgg, SmashingEggsNotice::SmashEgg},
    {MessageId::EggTitle, SmashingEggsNotice::EggTitle},
    {MessageId::BuyWithPoints, UiNotice::BuyWithPoints, {showConfirmation, ErrorText::Bought}},
    {MessageId::EggSmashing, SmashingEggsNotice::EggSmashing},
    {MessageId::PointsShop, UiNotice::PointsShop},
    {MessageId::ActivityPoints, UiNotice::ActivityPoints, SmashingEggsNotice::Points, DumplingNotice::Points},
    {MessageId::HolidayFlag, showHoliday},
    {MessageId::HolidayActivities, UiNotice::HolidayActivities},
    {MessageId::EventState, UiNotice::EventState},
    {MessageId::EventChanged, UiNotice::EventState},

    // Expedition and trial land
    {MessageId::Expedition, UiNotice::Expedition},
    {MessageId::ExpeditionState, UiNotice::ExpeditionState},
    {MessageId::ExpeditionReward, UiNotice::ExpeditionReward},
    {MessageId::TrialLand, UiNotice::TrialLand},
    {MessageId::SweepTrialLand, UiNotice::SweepTrialLand},
    {MessageId::AddTrialMonsters, NetNotice::AddTrialMonsters},
    {MessageId::TrialSweepData, UiNotice::TrialSweepData},
    {MessageId::ResetTrialLand, UiNotice::ResetTrialLand},
    {MessageId::TrialLandReward, UiNotice::TrialLandReward},
    {MessageId::TrialLandStart, UiNotice::TrialLandStart},
    {MessageId::TrialLandEnd, UiNotice::TrialLandEnd},
    {MessageId::TrialLandTimeLeft, updateWorld},

    // Mining
    {MessageId::MineTimers, UiNotice::MineTimers},
    {MessageId::OreKinds, UiNotice::OreKinds},
    {MessageId::FindMine, UiNotice::FindMine},
    {MessageId::HelpMine, {showSuccess, ErrorText::MineHelped}},
    {MessageId::InviteToMine, UiNotice::InviteToMine},
    {MessageId::MineAdded, UiNotice::MineAdded},
    {MessageId::MineFriends, UiNotice::MineFriends},
    {MessageId::MineRecords, UiNotice::MineRecords},
    {MessageId::MineEnded, UiNotice::MineEnded},
    {MessageId::MineHelped, UiNotice::MineHelped},
    {MessageId::MiningPage, {UiNotice::Mining, OwnCode}},
    {MessageId::OccupyMine, {UiNotice::Mining, OwnCode}},
    {MessageId::MineInfo, {UiNotice::Mining, OwnCode}},
    {MessageId::SpeedUpMining, {UiNotice::Mining, OwnCode}},
    {MessageId::HelpMining, {showSuccess, ErrorText::MineHelped}, {UiNotice::Mining, OwnCode}},
    {MessageId::InviteToMining, {UiNotice::Mining, OwnCode}},
    {MessageId::RobMine, {UiNotice::Mining, OwnCode}},
    {MessageId::MiningState, {UiNotice::Mining, OwnCode}},
    {MessageId::MiningFriends, {UiNotice::Mining, OwnCode}},
    {MessageId::MineRobbed, updateWorld},

    // The world boss
    {MessageId::WorldBossRanking, NetNotice::WorldBossRanking},
    {MessageId::WorldBossEnd, NetNotice::WorldBossEnd},
    {MessageId::WorldBoss, NetNotice::WorldBoss},
    {MessageId::InspireWorldBoss, NetNotice::InspireWorldBoss},
    {MessageId::WorldBossHp, NetNotice::WorldBossHp},

    // The arena
    {MessageId::Arena, UiNotice::Arena},
    {MessageId::CreateArenaRoom, UiNotice::CreateArenaRoom},
    {MessageId::EnterArenaRoom, UiNotice::ArenaRoomEntered},
    {MessageId::JoinAnyArenaRoom, UiNotice::ArenaRoomEntered},
    {MessageId::StopArenaMatch, UiNotice::StopArenaMatch},
    {MessageId::LeaveArena, UiNotice::ArenaRoomClosed},
    {MessageId::ArenaRoomMembers, UiNotice::ArenaRoomMembers},
    {MessageId::ArenaMemberLeft, UiNotice::ArenaMemberLeft},
    {MessageId::ArenaInvitation, UiNotice::ArenaInvitation},
    {MessageId::ArenaMemberReady, UiNotice::ArenaMemberReady},
    {MessageId::ArenaRoomState, UiNotice::ArenaRoomState},
    {MessageId::ArenaRoomAdded, UiNotice::ArenaRoomAdded},
    {MessageId::ArenaMemberCount, UiNotice::ArenaMemberCount},
    {MessageId::ArenaReward, UiNotice::ArenaReward, updateWorld},
    {MessageId::ArenaMatched, UiNotice::ArenaMatched},
    {MessageId::ArenaActivityReward, UiNotice::ArenaActivityReward},
    {MessageId::ArenaRanking, UiNotice::ArenaRanking},
    {MessageId::CruelTrial, UiNotice::CruelTrial},
    {MessageId::CruelTrialChampion, UiNotice::CruelTrialChampion},
    {MessageId::ArenaStakeClosed, UiNotice::ArenaStakeClosed},

    // Duels
    {MessageId::PeakDuel, PeakVsNotice::PeakDuel},
    {MessageId::PeakTopTen, PeakVsNotice::PeakTopTen},
    {MessageId::PeakChallenge, PeakVsNotice::PeakChallenge},
    {MessageId::PeakLog, PeakVsNotice::PeakLog},
    {MessageId::PeakReward, PeakVsNotice::PeakReward},
    {MessageId::BuyPeakChallenge, PeakVsNotice::BuyPeakChallenge},
    {MessageId::PeakResult, updateWorld},

    // Attribute culture
    {MessageId::Culture, UiNotice::Culture},
    {MessageId::CultureAttributes, UiNotice::CultureAttributes},
    {MessageId::SaveCulture, UiNotice::SaveCulture},

    // The auction house
    {MessageId::AuctionEquips, UiNotice::AuctionEquips},
    {MessageId::MySales, UiNotice::MySales},
    {MessageId::MyBids, UiNotice::MyBids},
    {MessageId::Bid, UiNotice::Bid},
    {MessageId::BuyOut, UiNotice::BuyOut},
    {MessageId::CancelSale, UiNotice::CancelSale},
    {MessageId::StartSale, UiNotice::StartSale},
    {MessageId::BidsChanged, UiNotice::BidsChanged},
    {MessageId::SalesChanged, UiNotice::SalesChanged},
    {MessageId::AuctionProps, UiNotice::AuctionProps},

    // The army
    {MessageId::CreateArmy, UiNotice::CreateArmy},
    {MessageId::InviteToArmy, {showSuccess, ErrorText::InvitationSent}, UiNotice::InviteToArmy},
    {MessageId::Army, UiNotice::Army},
    {MessageId::ArmyMembers, UiNotice::ArmyMembers},
    {MessageId::ArmyEvents, UiNotice::ArmyEvents},
    {MessageId::ChangeArmyText, UiNotice::Army},
    {MessageId::AnswerApplicant, UiNotice::AnswerApplicant},
    {MessageId::ExpelMember, UiNotice::ExpelMember},
    {MessageId::AppointMember, UiNotice::AppointMember},
    {MessageId::LeaveArmy, UiNotice::LeaveArmy},
    {MessageId::DissolveArmy, UiNotice::DissolveArmy},
    {MessageId::ArmyApplicants, UiNotice::ArmyApplicants},
    {MessageId::UpgradeArmy, UiNotice::Army, UiNotice::ArmyUpgraded},
    {MessageId::RenameArmy, UiNotice::Army, UiNotice::ArmyRenamed},
    {MessageId::ApplyToArmy, {showBox, ErrorText::ApplicationSent}, UiNotice::ApplyToArmy},
    {MessageId::WithdrawApplication, UiNotice::WithdrawApplication},
    {MessageId::SearchArmy, UiNotice::ArmyList},
    {MessageId::ArmyList, UiNotice::ArmyList},
    {MessageId::MyApplications, UiNotice::MyApplications},
    {MessageId::MuteMember, UiNotice::MuteMember},
    {MessageId::MutedMembers, UiNotice::MutedMembers},
    {MessageId::ArmyPermissions, UiNotice::Army, UiNotice::ArmyPermissions},
    {MessageId::ArmyInfo, UiNotice::ArmyInfo},
    {MessageId::ArmyChanged, updateWorld},
    {MessageId::HandOverArmy, UiNotice::HandOverArmy},
    {MessageId::ArmyMembership, updateWorld, UiNotice::ArmyMembership},

    // The army's station
    {MessageId::DonateToArmy, UiNotice::DonateToArmy},
    {MessageId::BuildForArmy, UiNotice::BuildForArmy},
    {MessageId::ArmyBuildings, UiNotice::ArmyBuildings},
    {MessageId::Worships, UiNotice::Worships},
    {MessageId::Worship, UiNotice::Worship},
    {MessageId::ArmyWelfare, UiNotice::ArmyWelfare, {showBox, ErrorText::WelfareReceived}},
    {MessageId::ArmySkills, UiNotice::ArmySkills},
    {MessageId::UpgradeArmySkill, UiNotice::UpgradeArmySkill},
    {MessageId::WorshipEvents, UiNotice::WorshipEvents},
    {MessageId::ArmyWarehouse, UiNotice::ArmyWarehouse},
    {MessageId::DrawArmyItem, UiNotice::DrawArmyItem},
    {MessageId::ArmyItemDrawn, UiNotice::ArmyItemDrawn},
    {MessageId::ArmyItemAdded, UiNotice::ArmyItemAdded},
    {MessageId::ArmyItemRemoved, UiNotice::ArmyItemRemoved},
    {MessageId::MonsterInvasion, UiNotice::MonsterInvasion},
    {MessageId::InvasionReward, UiNotice::InvasionReward},

    // Runes
    {MessageId::Runes, UiNotice::Runes},
    {MessageId::RuneMasters, UiNotice::RuneMasters},
    {MessageId::WriteRune, UiNotice::WriteRune},
    {MessageId::SellRuneFragment, UiNotice::SellRuneFragment},
    {MessageId::PickUpRune, UiNotice::PickUpRune},
    {MessageId::SellRuneFragments, UiNotice::SellRuneFragments},
    {MessageId::PickUpRunes, UiNotice::PickUpRunes},
    {MessageId::CompoundLowRunes, UiNotice::CompoundLowRunes},
    {MessageId::WearRune, UiNotice::WearRune},
    {MessageId::TakeOffRune, UiNotice::TakeOffRune},
    {MessageId::UnlockRuneBag, UiNotice::UnlockRuneBag},
    {MessageId::RuneShop, UiNotice::RuneShop},
    {MessageId::BuyRune, UiNotice::BuyRune},
    {MessageId::WriteRunes, UiNotice::WriteRunes},
    {MessageId::MoveBagRune, UiNotice::MoveBagRune},
    {MessageId::MoveWornRune, UiNotice::MoveWornRune},
    {MessageId::BagRune, UiNotice::BagRune},
    {MessageId::RuneFragment, UiNotice::RuneFragment},
    {MessageId::RuneEssence, UiNotice::RuneEssence},
    {MessageId::WornRune, UiNotice::WornRune},
    {MessageId::RuneBagSize, UiNotice::RuneBagSize},
    {MessageId::WornRuneSlots, UiNotice::WornRuneSlots},
    {MessageId::RuneMasterInvitations, UiNotice::RuneMasterInvitations},
    {MessageId::FeedRune, UiNotice::FeedRune},
    {MessageId::RuneBottle, UiNotice::RuneBottle},
    {MessageId::RuneFight, UiNotice::RuneFight},

    // Activity dungeons
    {MessageId::ActivityDungeons, UiNotice::ActivityDungeons},
    {MessageId::EnterActivityDungeon, UiNotice::EnterActivityDungeon},
    {MessageId::ActivityDungeonReward, UiNotice::ActivityDungeonReward},
    {MessageId::BuyActivityEntry, UiNotice::BuyActivityEntry},
    {MessageId::SecretRealm, FamHurtNotice::SecretRealm},
    {MessageId::BuySecretRealmEntry, FamHurtNotice::BuySecretRealmEntry},
    {MessageId::SecretRealmEntries, FamHurtNotice::SecretRealmEntries},
    {MessageId::DevilDungeon, UiNotice::DevilDungeon},
    {MessageId::ResetDevilDungeon, UiNotice::ResetDevilDungeon},
    {MessageId::DevilDungeonTime, UiNotice::DevilDungeonTime},

    // Inscriptions
    {MessageId::Inscriptions, InscriptionNotice::Inscriptions},
    {MessageId::RefineInscription, InscriptionNotice::RefineInscription},
    {MessageId::WearInscription, InscriptionNotice::WearInscription},
    {MessageId::ClearInscriptions, InscriptionNotice::ClearInscriptions},
    {MessageId::RefineInscriptionSet, InscriptionNotice::RefineInscriptionSet},

    // The siege
    {MessageId::Siege, UiNotice::Siege},
    {MessageId::SiegeFields, UiNotice::SiegeFields},
    {MessageId::SiegeCity, UiNotice::SiegeCity},
    {MessageId::SiegeMembers, UiNotice::SiegeMembers},
    {MessageId::SiegeStrongholds, UiNotice::SiegeStrongholds},
    {MessageId::DeclareSiege, UiNotice::DeclareSiege},
    {MessageId::AppointCommander, UiNotice::AppointCommander},
    {MessageId::EnterSiege, NetNotice::EnterSiege},
    {MessageId::SiegeCities, UiNotice::SiegeCities},
    {MessageId::SiegeTarget, UiNotice::SiegeTarget, NetNotice::SiegeTarget},
    {MessageId::SiegeLoaded, NetNotice::SiegeLoaded},
    {MessageId::SiegeHostChanged, NetNotice::SiegeHostChanged},
    {MessageId::SiegeLines, NetNotice::SiegeLines},
    {MessageId::TowerAttack, NetNotice::TowerAttack},
    {MessageId::AddSiegePlayer, NetNotice::AddSiegePlayer},
    {MessageId::SiegeReward, UiNotice::SiegeReward},

    // The secret shop
    {MessageId::SecretShop, UiNotice::SecretShop},
    {MessageId::RefreshCommonGoods, UiNotice::RefreshCommonGoods},
    {MessageId::RefreshPreciousGoods, UiNotice::RefreshPreciousGoods},
    {MessageId::BuySecretGoods, UiNotice::BuySecretGoods},
    {MessageId::SecretShopRefreshed, UiNotice::SecretShopRefreshed},

    // The treasure draw
    {MessageId::Gallery, updateWorld, GalleryNotice::Gallery},
    {MessageId::GalleryExchanges, GalleryNotice::GalleryExchanges},
    {MessageId::DrawTreasure, GalleryNotice::DrawTreasure},
    {MessageId::TakeTreasures, GalleryNotice::TakeTreasures},
    {MessageId::ExchangeTreasure, GalleryNotice::ExchangeTreasure},
    {MessageId::TreasurePreview, GalleryNotice::TreasurePreview},

    // The dumpling festival
    {MessageId::MakeDumpling, DumplingNotice::MakeDumpling},
    {MessageId::DumplingTargets, DumplingNotice::DumplingTargets},
    {MessageId::ChooseDumpling, DumplingNotice::ChooseDumpling},
    {MessageId::DumplingCounts, DumplingNotice::DumplingCounts},
    {MessageId::ExchangeDumplings, DumplingNotice::ExchangeDumplings},
    {MessageId::BuyDumplingTimes, DumplingNotice::BuyDumplingTimes},
    {MessageId::DumplingFestival, DumplingNotice::DumplingFestival},

    // Costumes
    {MessageId::Costumes, {UiNotice::Costumes, OwnCode}},
    {MessageId::WearCostume, {UiNotice::Costumes, OwnCode}},
    {MessageId::BuyCostume, {UiNotice::Costumes, OwnCode}},
    {MessageId::LinkCostume, {UiNotice::Costumes, OwnCode}},
    {MessageId::TrainCostume, {UiNotice::Costumes, OwnCode}},
    {MessageId::AdvanceCostume, {UiNotice::Costumes, OwnCode}},
    {MessageId::SaveCostume, {UiNotice::Costumes, OwnCode}},
    {MessageId::CostumeAttributes, {UiNotice::Costumes, OwnCode}},
    {MessageId::CostumeChanged, {UiNotice::Costumes, OwnCode}},
    {MessageId::CostumeTrained, {UiNotice::Costumes, OwnCode}},
    {MessageId::CostumeAdvanced, {UiNotice::Costumes, OwnCode}},
    {MessageId::CostumeInfo, {UiNotice::Costumes, OwnCode}},
    {MessageId::OriginalParts, {UiNotice::Costumes, OwnCode}},

    // Shops by kind, the VIP bags among them
    {MessageId::BuyShopGoods, {showConfirmation, ErrorText::Bought}},

    // The western journey
    {MessageId::WesternJourney, NetNotice::WesternJourney},
    {MessageId::JourneyStage, NetNotice::JourneyStage},
    {MessageId::ResetJourney, NetNotice::ResetJourney},
    {MessageId::JourneyResult, UiNotice::JourneyResult},

    // The territory and the statue
    {MessageId::Territory, NetNotice::Territory},
    {MessageId::StartBuilding, NetNotice::StartBuilding},
    {MessageId::Statue, NetNotice::Statue},
    {MessageId::WorshipStatue, {showSuccess, ErrorText::StatueHonoured}},
    {MessageId::StatueReward, {showSuccess, ErrorText::RewardReceived}},
    {MessageId::CollectGoods, NetNotice::CollectGoods},
    {MessageId::FinishBuilding, NetNotice::FinishBuilding},
    {MessageId::BuildingDone, NetNotice::BuildingDone},
    {MessageId::StatueNpc, UiNotice::StatueNpc},

    // Talismans
    {MessageId::Talismans, updateWorld},
    {MessageId::EvolveTalisman, {NetNotice::Talisman, OwnCode}},
    {MessageId::BreakTalisman, {NetNotice::Talisman, OwnCode}},
    {MessageId::UseTalisman, {NetNotice::Talisman, OwnCode}},
    {MessageId::TalismanChanged, updateWorld},

    // Those that have no reply but a bare yes stand here only so that no other message takes their ids.
    {MessageId::ChangeMap}, {MessageId::MonsterKilled}, {MessageId::PickUpDrop}, {MessageId::PassGate},
    {MessageId::MonstersHp}, {MessageId::VipTexts}, {MessageId::ReadyToFight}, {MessageId::LeaveDungeon},
    {MessageId::MoveToBackpack}, {MessageId::MoveToWarehouse}, {MessageId::MoveInBackpack},
    {MessageId::MoveInWarehouse}, {MessageId::SellItem}, {MessageId::UseItem}, {MessageId::LockProperty},
    {MessageId::ReadMail}, {MessageId::SevenDayReward}, {MessageId::AnswerFriendApplicant},
    {MessageId::InviteToRoom}, {MessageId::GetReady}, {MessageId::LeaveRoom}, {MessageId::KickFromRoom},
    {MessageId::StartRoom}, {MessageId::LeaveRoomHall}, {MessageId::ChooseRewardBox},
    {MessageId::GuideFinished}, {MessageId::TakeQuest}, {MessageId::AcceptDailyTask},
    {MessageId::SubmitDailyTask}, {MessageId::StartExpedition}, {MessageId::AdvanceExpedition},
    {MessageId::RestExpedition}, {MessageId::EnterTrialLand}, {MessageId::ConfirmMine},
    {MessageId::WorldBossWait}, {MessageId::LeaveWorldBossHall}, {MessageId::ArenaReady},
    {MessageId::ArenaNotReady}, {MessageId::StartArenaMatch}, {MessageId::InviteToArenaRoom},
    {MessageId::KickFromArenaRoom}, {MessageId::ChooseArenaStake}, {MessageId::CruelTrialFight},
    {MessageId::InviteEverybodyToArena}, {MessageId::Challenge}, {MessageId::AcceptChallenge},
    {MessageId::LeaveAuction}, {MessageId::RenameArmyByItem}, {MessageId::AcceptArmyInvitation},
    {MessageId::StartInvasion}, {MessageId::CompoundRune}, {MessageId::LockRune}, {MessageId::RefineRune},
    {MessageId::RefineRunes}, {MessageId::BuyDevilEntry}, {MessageId::SiegeReady},
};
// clang-format on

constexpr auto Places = placesOf<PacketHead::MessageIds>(Routes);
// Compares the rows by key and takes the highest. onRecved shows the box of a lost connection for
// an id above Last before it routes the packet, so a new message with a higher id needs Last
// raised along with its row. The rows without reactions count here as well. Since each row covers
// a single id, looking at key alone is enough. Two rows with the same id don't get this far:
// placesOf then fails while Places is computed.
static_assert(
    std::ranges::max(Routes, {}, &Reactions::key).key <= MessageId::Last,
    "a packet with this id counts as a lost connection");
}

// Runs inside the client's update, from onRecved for the packet just read, or from
// NetMediator::update for a walk kept back during a long backlog. The reactions are called
// directly and have finished when this returns, so they may read the packet freely, but what they
// want to keep they must copy: the next packet is read into the same object. Errors don't come
// here, because onRecved gives them to showError.
void routeReply(CReadNetData& packet)
{
    // Places is indexed by the message id itself, so finding a row costs one access however long
    // the table grows; the id has to be below PacketHead::MessageIds. The places count from 1
    // because 0 is the value of ids without a row: CreateRole, in the first row, has place 1 and
    // is found at Routes[0], EnterGame has place 2 and is found at Routes[1].
    const int place = Places[packet.getHead()];
    // place is tested first, since for 0 the index would be -1. Looking at the first reaction is
    // enough, because a run would stop there if it were empty. A row without reactions, such as
    // ChangeMap, is treated like no row at all: an empty body is a bare yes and passes in silence,
    // while a body that nobody reads is reported with its id. Such a report means that the message
    // needs a reaction in its row, or a row.
    if (place && Routes[place - 1].reactions[0].run)
        Routes[place - 1].run(packet);
    else if (!packet.getBody().empty())
        reportMissing("route", packet.getHead());
}
