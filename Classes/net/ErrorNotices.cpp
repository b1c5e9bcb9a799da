/*
 * Turns an error in a server's reply into what the player sees or the client does. showError joins
 * the message id and the error into one key and looks it up in Places, which leads to a row of
 * Notices, and that row runs its reactions, up to three, with the packet. Notices and Places are
 * constexpr, so the rows are checked and indexed during the build, and finding one takes a single
 * array access. Reactions that need code of their own are the functions above the table. An error
 * without a row is logged and reported.
 */
#include "net/ErrorNotices.h"

#include "engine/base/Log.h"
#include "engine/base/Missing.h"
#include "game/records/PlayerData.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "net/ErrorTexts.h"
#include "net/MessageIds.h"
#include "net/NetMediator.h"
#include "net/Reaction.h"
#include "net/common/PacketHead.h"
#include "net/common/ReadNetData.h"
#include "ui/Activities/small/NotEnoughGuide.h"
#include "ui/Rune/RuneHelper.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
using enum E_UNDERCONSUMPTION_TYPE;

// Makes the reaction for something the player has too little of, such as silver, energy or war
// souls: a tip that combines the kind of thing with a text. The table uses the kinds by their bare
// names, thanks to the using enum above. Rows about missing gold do not come here but use
// askForGold or a plain text. Being constexpr, it can be called inside the table, where it only
// packs up its two arguments. The tip itself is shown when the error arrives.
constexpr Reaction guide(E_UNDERCONSUMPTION_TYPE missing, int text)
{
    // The lambda captures nothing, so it can stand where the table has plain functions, and it
    // gets the kind and the text back out of the reaction it is called with. Inside it the name
    // text still means the parameter of guide, which is why the function that looks up a text is
    // called as ::text.
    auto show = [](const Reaction& reaction, CReadNetData&) {
        NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE(reaction.value), ::text(reaction.id));
    };
    // The order is function, id, value. For UpgradeSkill, error 6, the id is SkillNeedsSilver and
    // the value is Silver as an int, which the lambda casts back to the enum. Both halves have to
    // agree: a change to what is packed here needs the same change in the lambda.
    return {show, text, int(missing)};
}

// Fits the mediator's call to the signature of a reaction, so neither the reaction nor the packet
// is used. The row for EnterGame, error 2, names it alone: no box or tip is attached there.
void expectLogout(const Reaction&, CReadNetData&)
{
    // Calls the mediator's method of the same name, not this function again.
    NetMediator::getInstance()->expectLogout();
}

// The box lies over that of the lost connection, which follows.
void closeConnection(const Reaction&, CReadNetData&)
{
    // The box is shown before the connection is closed. Both numbers set it apart from a box with
    // the usual values: the touch priority is 2 lower and the z order 2 higher, and together they
    // keep it in front of the box that follows. Changing only one of them could leave a box that
    // is seen but does not get the touches, or the other way round.
    ShowMsgBox(
        text(ErrorText::ClockTampered), text(Text::Warning), MsgBox::Ok,
        {.touchPriority = MsgBox::TouchPriority - 2, .zOrder = MsgBox::ZOrder + 2});
    // The client ends the connection itself here, for error 1 of ServerClock. Nothing else in the
    // row follows it.
    NetMediator::getInstance()->closeClient();
}

// For texts that name the VIP level a rune master needs. The level is asked from RuneHelper when
// the error arrives, as a constexpr row could not hold it. WriteRune and WriteRunes use this for
// their error 1, each with its own text. The other rows about VIP levels have fixed texts and use
// the common tips, boxes and warnings.
void showNeededVip(const Reaction& reaction, CReadNetData&)
{
    // The limit for the finished text, not for its pattern: it is applied after the level has been
    // filled in.
    constexpr std::size_t MaxSize = 511;
    const int level = RuneHelper::getInstance()->getMinimalVipLevelOpenNormalMaster();
    // The level is passed twice, so a text can name it in two places. The reaction's id is used as
    // a pattern here, not as a finished text, so a new row with this function needs a text whose
    // placeholders take ints. The tip is red, as for the texts that _onNetTip shows.
    ShowTexttip(cutText(formatText(reaction.id, level, level), MaxSize), Red);
}

// The second reaction to error 5 of DevilDungeon, after the tip that goes with it. It needs
// nothing from the reaction or the packet, so the row names the function without an id.
void forgetDevilPanel(const Reaction&, CReadNetData&)
{
    // Clears this flag alone and leaves the other window flags as they are. A login resets the
    // whole set, but this error can come in the middle of a session, when the others still count.
    player().windowFlags.reopenDevilPanel = false;
}

// Joins a message and one of its errors into a single number. The rows use it while the program is
// built and showError when a packet arrives, so both sides number alike by construction. Change it
// in this one place only, and keep the size given to Places in step with it.
constexpr int keyOf(int id, int error)
{
    // Each message owns a block of PacketHead::Errors keys, and the error is the place within the
    // block. Keys stay distinct only while the error is below that size. Were the size 16, error 2
    // of message 5 would be 5 * 16 + 2 = 82, while an error 16 of message 5 would be 96, the same
    // as error 0 of message 6. This is what the second check in ErrorNotice keeps out of the
    // table. Ids below MessageIds give keys below MessageIds * Errors, the size of Places.
    return id * PacketHead::Errors + error;
}

// The errors that a row answers, from first to last, both included. It exists so that a row can
// write either one number or a pair in braces, and it does not check them: that is left to
// ErrorNotice, which also knows the limit.
struct Errors
{
    // Not explicit on purpose of use: a bare number in a row converts to a range of one. The 2 in
    // {MessageId::EnterGame, 2, expectLogout} becomes first 2 and last 2, and so covers a single
    // key.
    constexpr Errors(int only) : Errors(only, only) {}
    // Chosen by a pair in braces. {1, 3} in the row for RoleList covers errors 1, 2 and 3 with one
    // set of reactions. Errors with gaps between them need several rows, as SendMail has for 1 to
    // 4 and for 7 to 8.
    constexpr Errors(int first, int last) : first(first), last(last) {}

    // Both ends belong to the range, so the number of errors is last - first + 1.
    int first, last;
};

// A row of the table. It adds no fields to Reactions, only a constructor that turns a message and
// its errors into the first key and the number of keys, and checks them. What remains of the
// message and the error after that is just the key, so a row cannot be read back into its parts
// without undoing keyOf.
struct ErrorNotice : Reactions
{
    // One reaction is required and two more may follow. They are handed on in the order written,
    // and rows make use of that: StrengthenEquip, error 3, names a sound, then a tip, then a
    // notice, while its error 9 names the notice before the tip. The parameters take whatever
    // converts to a Reaction, so a row may give a function, a notice, or braces with an id and a
    // value. For {1, 4} of PickUpDrop the base gets the key of error 1 and a count of 4 - 1 + 1 =
    // 4.
    constexpr ErrorNotice(
        MessageId::Id id, Errors errors, Reaction first, Reaction second = {}, Reaction third = {})
        : Reactions{keyOf(id, errors.first), {first, second, third}, errors.last - errors.first + 1}
    {
        // The table is constexpr, and a throw that is reached cannot be part of a constant
        // expression, so a wrong row stops the build instead of failing in the game. Errors count
        // from 1, so a 0 is refused. A pair in the wrong order is caught by its count: {4, 2}
        // gives 2 - 4 + 1 = -1. This runs after the base has been set up, which is why keys can be
        // used here.
        if (errors.first < 1 || keys < 1) throw "there are no such errors";
        // Checks the upper end, because an error that reaches PacketHead::Errors would get a key
        // in the block of the next message, and the row would answer for errors that are not its
        // own. The last error is enough: the check before has made sure that the first is not
        // above it.
        if (errors.last >= PacketHead::Errors) throw "a packet has no room for this error";
    }
};

// The message, the error or the first and the last of several, and what follows from it.
// clang-format off
constexpr ErrorNotice Notices[] = {
    // Login and roles
    {MessageId::CreateRole, 1, {showBox, ErrorText::RoleNameTaken}, UiNotice::RoleRefused},
    {MessageId::CreateRole, 2, {showBox, ErrorText::RoleNameForbidden, Text::Attention}, UiNotice::RoleRefused},
    {MessageId::CreateRole, 3, {showBox, ErrorText::RoleNameLength, Text::Attention}, UiNotice::RoleRefused},
    {MessageId::CreateRole, 4, {showBox, ErrorText::TooManyRoles, Text::Attention}, UiNotice::RoleRefused},
    {MessageId::EnterGame, 1, {UiNotice::EnterGameRefused, OwnCode}},
    {MessageId::EnterGame, 2, expectLogout},
    {MessageId::Login, 1, {UiNotice::Login, 1}},
    {MessageId::Login, 2, {UiNotice::Login, -1}},
    {MessageId::Login, 4, {UiNotice::Login, -3}},
    {MessageId::ServerClock, 1, closeConnection},
    {MessageId::DeleteRole, 1, {showBox, ErrorText::RoleUnknown}},
    {MessageId::DeleteRole, 2, {showBox, ErrorText::RoleLeadsArmy}},
    {MessageId::RoleList, {1, 3}, {UiNotice::RoleList, OwnCode}},
    {MessageId::RenameRole, 1, {showTip, ErrorText::RenameNoItem}},
    {MessageId::RenameRole, 2, {showTip, ErrorText::RenameForbidden}},
    {MessageId::RenameRole, 3, {showTip, ErrorText::NameTaken}},
    {MessageId::SetNickname, 1, {showTip, ErrorText::NameTaken}},
    {MessageId::SetNickname, 2, {showTip, ErrorText::NicknameForbidden}},

    // The player's state
    {MessageId::BuyEnergy, {1, 3}, {UiNotice::BuyEnergy, OwnCode}},

    // The scene and its fights
    {MessageId::ChangeMap, 1, {showTip, ErrorText::MapClosed}},
    {MessageId::PickUpDrop, {1, 4}, {NetNotice::PickUpRefused, OwnCode}},
    {MessageId::PassGate, 1, {showTip, ErrorText::GateClosed}},
    {MessageId::PassGate, 2, {showTip, ErrorText::GateNeedsLevel}},
    {MessageId::PassGate, 3, {showTip, ErrorText::NoEntryNow}},
    {MessageId::PassGate, 4, {showTip, ErrorText::GateGuarded}},

    // VIP and payment
    {MessageId::BuyVip, 1, UiNotice::VipRefused},
    {MessageId::BuyVip, 2, {showBox, ErrorText::VipAlready}},
    {MessageId::BuyVip, 3, {showBox, ErrorText::VipReceiverUnknown}},
    {MessageId::BuyVip, 4, {showBox, ErrorText::VipReceiverAlready}},
    {MessageId::RenewVip, 1, UiNotice::VipRefused},
    {MessageId::RenewVip, 2, {showBox, ErrorText::VipNotRenewable}},

    // Skills
    {MessageId::UpgradeSkill, 1, {showBox, ErrorText::ConditionsNotMet}},
    {MessageId::UpgradeSkill, 2, guide(WarSoul, ErrorText::NotEnoughWarSouls)},
    {MessageId::UpgradeSkill, 3, {showBox, ErrorText::SkillComplete}},
    {MessageId::UpgradeSkill, 4, {showBox, ErrorText::SkillNeedsLevel}},
    {MessageId::UpgradeSkill, 5, {showBox, ErrorText::SkillNeedsPoints}},
    {MessageId::UpgradeSkill, 6, guide(Silver, ErrorText::SkillNeedsSilver)},
    {MessageId::UpgradeSkill, 7, {showBox, ErrorText::SkillNeedsOther}},
    {MessageId::ResetSkills, 1, askForGold},
    {MessageId::SetSkillSlot, 1, {showBox, ErrorText::SkillSlotWrong}},
    {MessageId::SetSkillSlot, 2, {showBox, ErrorText::SkillNotLearnt}},

    // The mall
    {MessageId::BuyMallItem, 1, askForGold},
    {MessageId::BuyMallItem, 2, {showBox, ErrorText::NotEnoughBoundGold}},
    {MessageId::BuyMallItem, 3, {showBox, ErrorText::GoodsGone}},
    {MessageId::BuyMallItem, 4, {showBox, ErrorText::GoodsUsedUp}},
    {MessageId::BuyMallItem, 5, {showBox, ErrorText::GoodsSoldOut}},
    {MessageId::GiveMallItem, 1, askForGold},
    {MessageId::GiveMallItem, 2, {showBox, ErrorText::NotEnoughBoundGold}},
    {MessageId::GiveMallItem, 3, {showBox, ErrorText::ReceiverUnknown}},
    {MessageId::BuyVipZoneItem, 1, {showWarning, ErrorText::OfferOver}},
    {MessageId::BuyVipZoneItem, 2, {showWarning, ErrorText::OfferNeedsVip}},
    {MessageId::BuyVipZoneItem, 3, {showWarning, ErrorText::OfferSoldOut}},
    {MessageId::BuyVipZoneItem, 4, {showWarning, ErrorText::OfferUsedUp}},
    {MessageId::BuyVipZoneItem, 5, {showWarning, ErrorText::NoRoomForItem}},
    {MessageId::BuyVipZoneItem, 7, {showWarning, ErrorText::TryLater}},
    {MessageId::GiveVipZoneItem, 1, {showWarning, ErrorText::OfferOver}},
    {MessageId::GiveVipZoneItem, 2, {showWarning, ErrorText::OfferNeedsVip}},
    {MessageId::GiveVipZoneItem, 3, {showWarning, ErrorText::OfferSoldOut}},
    {MessageId::GiveVipZoneItem, 4, {showWarning, ErrorText::OfferUsedUp}},
    {MessageId::GiveVipZoneItem, 5, askForGold},
    {MessageId::GiveVipZoneItem, 7, {showWarning, ErrorText::GiftRefused}},

    // The daily assistant
    {MessageId::AssistantReward, 1, {showBox, ErrorText::VitalityTooLow}},
    {MessageId::AssistantReward, 2, {showBox, ErrorText::VitalityRewardTaken}},
    {MessageId::AssistantReward, 3, {showBox, ErrorText::VitalityRewardUnknown}},

    // Dungeons
    {MessageId::BossReward, 1, {showTip, ErrorText::BossRewardTaken}},
    {MessageId::BossReward, 2, {showTip, ErrorText::BossRewardNone}},
    {MessageId::EnterDungeon, 1, {showBox, ErrorText::DungeonClosed}},
    {MessageId::EnterDungeon, 2, guide(Energy, ErrorText::DungeonNeedsEnergy)},
    {MessageId::EnterDungeon, 4, {showWarning, ErrorText::DungeonTooSoon}},
    {MessageId::EnterDungeon, 5, {showWarning, ErrorText::InvasionOver}, {UiNotice::InvasionRefused, 1}},
    {MessageId::EnterDungeon, 6, {showWarning, ErrorText::InvasionBusy}, {UiNotice::InvasionRefused, 1}},
    {MessageId::Revive, {1, 2}, {showBox, ErrorText::ReviveRefused}},
    {MessageId::SweepDungeon, 1, {showBox, ErrorText::SweepClosed}},
    {MessageId::SweepDungeon, 2, guide(Energy, ErrorText::NotEnoughEnergy)},
    {MessageId::SweepDungeon, 3, askForGold},
    {MessageId::FinishSweep, 1, askForGold},
    {MessageId::FinishSweep, 2, {showTip, ErrorText::NothingToSweep}},
    {MessageId::TakeAllResults, 1, askForGold},
    {MessageId::SweepDungeons, 1, {showBox, ErrorText::DungeonUsedUp}},
    {MessageId::SweepDungeons, 2, {showBox, ErrorText::SweepsNeedEnergy}},
    {MessageId::SweepDungeons, {3, 4}, {showBox, ErrorText::TryLater}},
    {MessageId::SweepDungeons, 5, {showBox, ErrorText::SweepsUsedUp}},
    {MessageId::SweepDungeons, 6, {showBox, ErrorText::SweepClosed}},
    {MessageId::SweepChapter, 1, {showTip, ErrorText::ChapterSweepClosed}},
    {MessageId::SweepChapter, 2, guide(Silver, ErrorText::ChapterSweepNeedsSilver)},
    {MessageId::SweepChapter, 3, askForGold},

    // Items
    {MessageId::Equip, 1, {showBox, ErrorText::LevelTooLow}},
    {MessageId::Equip, 2, {showBox, ErrorText::WrongClass}},
    {MessageId::Equip, 4, {writeLog, ErrorText::NotWearable}},
    {MessageId::Unequip, 1, {showWarning, ErrorText::BackpackFull}},
    {MessageId::MoveToBackpack, 1, {showBox, ErrorText::NotInWarehouse}},
    {MessageId::MoveToBackpack, 2, {showBox, ErrorText::BackpackCellTaken}},
    {MessageId::MoveToWarehouse, 1, {showBox, ErrorText::NotStorable}},
    {MessageId::MoveToWarehouse, 2, {showBox, ErrorText::WarehouseFull}},
    {MessageId::BuyItem, 1, guide(Silver, ErrorText::NotEnoughSilver)},
    {MessageId::BuyItem, 2, {showWarning, ErrorText::BackpackFull}},
    {MessageId::BuyItem, 3, {showBox, ErrorText::NotSoldHere}},
    {MessageId::BuyItem, 4, guide(Laier, ErrorText::NotEnoughLaier)},
    {MessageId::BuyItem, 5, {showTip, ErrorText::GoodsLimit}},
    {MessageId::BuyItem, 6, guide(Emblem, ErrorText::NotEnoughEmblems)},
    {MessageId::BuyItem, 7, guide(WarSoul, ErrorText::GoodsNeedWarSouls)},
    {MessageId::BuyItem, 8, {showTip, ErrorText::SamsungOnly}},
    {MessageId::UnlockBackpack, 1, {askForGold, ErrorText::CellNeedsGold}},
    {MessageId::MoveInWarehouse, 1, {showBox, ErrorText::WarehouseCellTaken}},
    {MessageId::SellItem, 1, {showBox, ErrorText::NotSellable}},
    {MessageId::RepurchaseItem, 1, {showBox, ErrorText::RepurchaseGone}},
    {MessageId::RepurchaseItem, 2, {showWarning, ErrorText::BackpackFull}},
    {MessageId::RepurchaseItem, 3, {showWarning, ErrorText::RepurchaseNeedsSilver}},
    {MessageId::UnlockWarehouse, 1, {askForGold, ErrorText::CellNeedsGold}},
    {MessageId::UseItem, 1, {writeLog, ErrorText::NoSuchThing}},
    {MessageId::UseItem, 2, {showTip, ErrorText::NotAvailable}},
    {MessageId::UseItem, 3, {showTip, ErrorText::UseNeedsLevel}},
    {MessageId::UseItem, 4, {showTip, ErrorText::UseWrongClass}},
    {MessageId::UseItem, 5, {showWarning, ErrorText::BackpackFull}},
    {MessageId::UseItem, 6, {showTip, ErrorText::UseTooSoon}},
    {MessageId::UseItem, 7, {showTip, ErrorText::UseLimit}},
    {MessageId::UseItem, 8, {showTip, ErrorText::UseNothing}},
    {MessageId::UseItem, 9, {showTip, ErrorText::UseNotHere}},

    // The blacksmith
    {MessageId::StrengthenEquip, 1, {writeLog, ErrorText::StrengthenNoItem}},
    {MessageId::StrengthenEquip, 2, guide(Silver, ErrorText::StrengthenNeedsSilver),
        UiNotice::StrengthenRefused},
    {MessageId::StrengthenEquip, 3, {playSound, Sound::StrengthenFailed}, {showTip, ErrorText::StrengthenFailed},
        UiNotice::StrengthenRefused},
    {MessageId::StrengthenEquip, 4, {writeLog, ErrorText::StrengthenWrongItem}},
    {MessageId::StrengthenEquip, 5, {showTip, ErrorText::StrengthenComplete}},
    {MessageId::StrengthenEquip, 6, {writeLog, ErrorText::StrengthenWrongStone}},
    {MessageId::StrengthenEquip, 7, {writeLog, ErrorText::NotEquipment}},
    {MessageId::StrengthenEquip, 8, {showTip, ErrorText::StrengthenNeedsStones},
        UiNotice::StrengthenRefused},
    {MessageId::StrengthenEquip, 9, UiNotice::StrengthenRefused,
        {showTip, ErrorText::StrengthenNeedsProtection}},
    {MessageId::StrengthenEquip, 11, UiNotice::StrengthenRefused, askForGold},
    {MessageId::StrengthenEquip, 12, {showTip, ErrorText::VipLevelTooLow}},
    {MessageId::RerollProperties, 1, {showTip, ErrorText::RerollNothing}},
    {MessageId::RerollProperties, 2, askForGold},
    {MessageId::RerollProperties, 3, {showTip, ErrorText::NotEquipment}},
    {MessageId::RerollProperties, 4, {showTip, ErrorText::RerollNeedsStones}},
    {MessageId::RerollProperties, 5, {showTip, ErrorText::RerollAllLocked}},
    {MessageId::RerollProperties, 6, {writeLog, ErrorText::RerollNoItem}},
    {MessageId::RerollProperties, 7, {showTip, ErrorText::RerollNeedsLevel}},
    {MessageId::DrillHole, 1, {writeLog, ErrorText::DrillNoItem}},
    {MessageId::DrillHole, 2, askForGold},
    {MessageId::DrillHole, 3, {writeLog, ErrorText::HoleUnknown}},
    {MessageId::DrillHole, 4, {showTip, ErrorText::NotEquipment}},
    {MessageId::DrillHole, 5, {writeLog, ErrorText::DrillComplete}},
    {MessageId::InlayJewel, 1, {showWarning, ErrorText::HoleTaken}},
    {MessageId::InlayJewel, 2, askForGold},
    {MessageId::InlayJewel, 3, {writeLog, ErrorText::HoleUnknown}},
    {MessageId::InlayJewel, 4, {writeLog, ErrorText::NotEquipment}},
    {MessageId::InlayJewel, 5, {writeLog, ErrorText::InlayNoJewel}},
    {MessageId::InlayJewel, 6, {writeLog, ErrorText::InlayNotAJewel}},
    {MessageId::InlayJewel, 7, {writeLog, ErrorText::InlayNoItem}},
    {MessageId::InlayJewel, 8, {showTip, ErrorText::JewelTwice}},
    {MessageId::InlayJewel, 9, {writeLog, ErrorText::HoleNotDrilled}},
    {MessageId::RemoveJewel, 1, {writeLog, ErrorText::RemoveNoItem}},
    {MessageId::RemoveJewel, 2, askForGold},
    {MessageId::RemoveJewel, 3, {showWarning, ErrorText::NoRoomForJewel}},
    {MessageId::RemoveJewel, 4, {showTip, ErrorText::HoleUnknown}},
    {MessageId::RemoveJewel, 5, {showTip, ErrorText::NotEquipment}},
    {MessageId::LockProperty, 1, {showTip, ErrorText::LockNoItem}},
    {MessageId::LockProperty, 2, {writeLog, ErrorText::LockNoProperty}},
    {MessageId::LockProperty, 3, {showTip, ErrorText::LockedAlready}},
    {MessageId::LockProperty, 4, {showTip, ErrorText::UnlockedAlready}},
    {MessageId::LockProperty, 5, {showTip, ErrorText::LockTooMany}},
    {MessageId::LockProperty, 6, {showTip, ErrorText::LockNeedsVip}},
    {MessageId::LockProperty, 7, {showTip, ErrorText::LockFailed}},
    {MessageId::SynthesizeJewel, 1, {showTip, ErrorText::JewelComplete}},
    {MessageId::SynthesizeJewel, 2, askForGold},
    {MessageId::SynthesizeJewel, 3, {showTip, ErrorText::JewelsMissing}},
    {MessageId::SynthesizeJewel, 4, {showWarning, ErrorText::NoRoomForResult}},
    {MessageId::SynthesizeJewel, 5, {showTip, ErrorText::JewelsDiffer}},
    {MessageId::InheritEquip, 1, {showTip, ErrorText::InheritNoItem}},
    {MessageId::InheritEquip, 2, guide(Silver, ErrorText::InheritNeedsSilver)},
    {MessageId::InheritEquip, 3, {showTip, ErrorText::InheritWrongKind}},
    {MessageId::InheritEquip, 4, {showTip, ErrorText::InheritNothing}},
    {MessageId::DecomposeItems, 1, {showTip, ErrorText::DecomposeWrongItem}},
    {MessageId::DecomposeItems, 2, guide(Silver, ErrorText::DecomposeNeedsSilver)},
    {MessageId::DecomposeItems, 3, {showWarning, ErrorText::NoRoomForMaterials}},
    {MessageId::ConvertJewel, 1, {showTip, ErrorText::ConvertNoJewel}},
    {MessageId::ConvertJewel, 2, {showTip, ErrorText::ConvertWrongJewel}},
    {MessageId::ConvertJewel, 3, guide(Silver, ErrorText::ConvertNeedsSilver)},
    {MessageId::StrengthenToLevel, 1, {writeLog, ErrorText::StrengthenNoItem}},
    {MessageId::StrengthenToLevel, 2, UiNotice::StrengthenRefused,
        guide(Silver, ErrorText::StrengthenNeedsSilver)},
    {MessageId::StrengthenToLevel, 3, {playSound, Sound::StrengthenFailed}, {showTip, ErrorText::StrengthenFailed},
        UiNotice::StrengthenRefused},
    {MessageId::StrengthenToLevel, 4, {writeLog, ErrorText::StrengthenWrongItem}},
    {MessageId::StrengthenToLevel, 5, {showTip, ErrorText::StrengthenComplete}},
    {MessageId::StrengthenToLevel, 6, {writeLog, ErrorText::StrengthenWrongStone}},
    {MessageId::StrengthenToLevel, 7, {writeLog, ErrorText::NotEquipment}},
    {MessageId::StrengthenToLevel, 9, UiNotice::StrengthenRefused,
        {showTip, ErrorText::StrengthenNeedsProtection}},
    {MessageId::StrengthenToLevel, 11, UiNotice::StrengthenRefused, askForGold},
    {MessageId::StrengthenToLevel, 12, {showTip, ErrorText::VipLevelTooLow}},
    {MessageId::SynthesizeEquip, 1, {showTip, ErrorText::SynthesisNoItem}},
    {MessageId::SynthesizeEquip, 2, guide(Silver, ErrorText::SynthesisNeedsSilver)},
    {MessageId::SynthesizeEquip, 3, askForGold},

    // Star signs and titles
    {MessageId::UpgradeStarSign, 1, {showBox, ErrorText::StarSignComplete}},
    {MessageId::UpgradeStarSign, 2, guide(StarStone, ErrorText::NotEnoughStarStones)},

    // On-hook play
    {MessageId::StopOnHook, 1, {showBox, ErrorText::OnHookNotStarted}},
    {MessageId::RetrieveOnHook, 1, {showBox, ErrorText::OnHookNothingLost}},
    {MessageId::RetrieveOnHook, 2, {showBox, ErrorText::OnHookNeedsGold}},

    // Settings and customer service
    {MessageId::SetMusic, 1, {showBox, ErrorText::SettingNotSaved}},
    {MessageId::SetPlayersShown, 1, {showBox, ErrorText::SettingNotSaved}},
    {MessageId::SetConfirmations, 1, {showBox, ErrorText::SettingNotSaved}},
    {MessageId::AskQuestion, 1, {showTip, ErrorText::QuestionTooSoon}},
    {MessageId::AskQuestion, 2, {showTip, ErrorText::QuestionEmpty}},
    {MessageId::AskQuestion, 3, {showTip, ErrorText::QuestionTooLong}},
    {MessageId::AskQuestion, 4, {showTip, ErrorText::QuestionNotSent}},

    // Mail
    {MessageId::MailList, 1, UiNotice::NoMail},
    {MessageId::DeleteMail, 1, {showBox, ErrorText::MailGone}},
    {MessageId::DeleteMail, 2, {showBox, ErrorText::MailHasItems}},
    {MessageId::DeleteMail, 3, {showBox, ErrorText::MailNotDeleted}},
    {MessageId::SendMail, {1, 4}, {UiNotice::SendMail, OwnCode}},
    {MessageId::SendMail, {7, 8}, {UiNotice::SendMail, OwnCode}},
    {MessageId::SendMail, 10, {showTip, ErrorText::MailTooLong}},
    {MessageId::SendMail, 11, {showTip, ErrorText::MailUsedUp}},
    {MessageId::TakeMailItems, 1, {showBox, ErrorText::NoAttachment}},
    {MessageId::TakeMailItems, 2, {showBox, ErrorText::NoRoomForAttachment}},
    {MessageId::TakeMailItem, 1, {showBox, ErrorText::NoAttachment}},
    {MessageId::TakeMailItem, 2, {showBox, ErrorText::NoRoomForAttachment}},
    {MessageId::ReadMail, 1, {showBox, ErrorText::MailGone}},
    {MessageId::TakeAllMailItems, {1, 2}, {UiNotice::TakeAllMailItems, OwnCode}},
    {MessageId::SendArmyMail, {1, 6}, {UiNotice::SendArmyMail, OwnCode}},

    // Rewards
    {MessageId::SignIn, 1, {showBox, ErrorText::SignedInAlready}},
    {MessageId::LoginReward, 1, {showBox, ErrorText::LoginRewardTaken}},
    {MessageId::LoginReward, 2, {showBox, ErrorText::LoginRewardTooSoon}},
    {MessageId::LoginReward, 3, {showBox, ErrorText::LoginRewardUnknown}},
    {MessageId::LoginReward, 4, {showWarning, ErrorText::NoRoomForReward}},
    {MessageId::SignInCalendar, 1, {showBox, ErrorText::CalendarDayUnknown}},
    {MessageId::SignInCalendar, 2, {showBox, ErrorText::CalendarNotReady}},
    {MessageId::SevenDayReward, {1, 3}, UiNotice::SevenDayRewardRefused},
    {MessageId::OnlineReward, 1, {showTip, ErrorText::OnlineRewardTooSoon}},
    {MessageId::OnlineReward, 2, {showTip, ErrorText::OnlineRewardNone}},
    {MessageId::OnlineReward, 3, {showWarning, ErrorText::NoRoomForReward}},
    {MessageId::RechargeReward, 1, {showBox, ErrorText::RechargeTooLow}},
    {MessageId::RechargeReward, 2, {showBox, ErrorText::RechargeRewardTaken}},
    {MessageId::RechargeReward, 3, {showBox, ErrorText::NoRoomForRechargeReward}},
    {MessageId::FirstRechargeReward, 1, {showBox, ErrorText::RechargeTooLow}},
    {MessageId::FirstRechargeReward, 2, {showBox, ErrorText::RechargeRewardTaken}},
    {MessageId::FirstRechargeReward, 3, {showBox, ErrorText::NoRoomForRechargeReward}},
    {MessageId::DailyRechargeReward, 1, {showBox, ErrorText::DailyRechargeTooLow}},
    {MessageId::DailyRechargeReward, 2, {showBox, ErrorText::RechargeRewardTaken}},
    {MessageId::DailyRechargeReward, 3, {showBox, ErrorText::NoRoomForRechargeReward}},
    {MessageId::EnterInviteCode, 1, {showBox, ErrorText::InviteCodeWrong}},
    {MessageId::InviteeReward, 1, {showBox, ErrorText::InviteeTooLow}},
    {MessageId::InviteeReward, 2, {showBox, ErrorText::InviteeRewardTaken}},
    {MessageId::InviterReward, 1, {showBox, ErrorText::InviterTooFew}},
    {MessageId::InviterReward, 2, {showBox, ErrorText::InviterRewardTaken}},
    {MessageId::InviterReward, 3, {showBox, ErrorText::InviterRewardNoRoom}},

    // Friends and chat
    {MessageId::Chat, 1, {showBox, ErrorText::Muted, Text::Attention}},
    {MessageId::Chat, {2, 3}, {UiNotice::Chat, OwnCode}},
    {MessageId::Chat, 4, {showBox, ErrorText::ChatNeedsLevel}},
    {MessageId::Chat, 5, {showBox, ErrorText::ChatTooFast}},
    {MessageId::Chat, 6, {showBox, ErrorText::PlayerOffline}},
    {MessageId::Chat, 7, {UiNotice::Chat, OwnCode}},
    {MessageId::Chat, 8, {showBox, ErrorText::ChatNeedsArmy}},
    {MessageId::Chat, {9, 11}, {UiNotice::Chat, OwnCode}},
    {MessageId::AddFriend, 1, {showBox, ErrorText::FriendUnknown}},
    {MessageId::AddFriend, 2, {showBox, ErrorText::FriendYourself}},
    {MessageId::AddFriend, 3, {showBox, ErrorText::FriendAlready}},
    {MessageId::AddFriend, 4, {showBox, ErrorText::FriendListFull}},
    {MessageId::AddFriend, 5, {showBox, ErrorText::FriendBlocked}},
    {MessageId::AddFriend, 6, {showTip, ErrorText::FriendRefuses}},
    {MessageId::FriendEquipment, 1, {showBox, ErrorText::PlayerOffline}},
    {MessageId::FriendEquipment, 2, {showBox, ErrorText::EquipmentHidden}},
    {MessageId::PlayerInfo, 1, {showBox, ErrorText::PlayerOffline}},
    {MessageId::PlayerInfo, 2, {showBox, ErrorText::PlayerUnknown}},

    // Alchemist, wish tree and star summoning
    {MessageId::ClearCooldown, 1, {showBox, ErrorText::NoCooldown}},
    {MessageId::AlchemyOnce, {1, 3}, AlchemistNotice::Refused},
    {MessageId::AlchemyAtOnce, {1, 5}, AlchemistNotice::Refused},
    {MessageId::Wish, {1, 6}, WishTreeNotice::Refused},
    {MessageId::StarSummoning, 1, {UiNotice::StarSummoningRefused, OwnCode}},
    {MessageId::SummonStar, {1, 3}, {UiNotice::StarSummoningRefused, OwnCode}},
    {MessageId::ConfirmStar, {1, 2}, {UiNotice::StarSummoningRefused, OwnCode}},
    {MessageId::ConfirmStar, 4, {UiNotice::StarSummoningRefused, OwnCode}},

    // Rooms for dungeons
    {MessageId::RoomList, 2, {showBox, ErrorText::RoomNeedsLevel}},
    {MessageId::RoomList, 3, {showBox, ErrorText::RoomAlready}},
    {MessageId::CreateRoom, 1, {showBox, ErrorText::RoomDungeonUnknown}},
    {MessageId::CreateRoom, 2, {showBox, ErrorText::RoomNeedsLevel}},
    {MessageId::CreateRoom, 3, {showBox, ErrorText::RoomAlready}},
    {MessageId::CreateRoom, 4, {showBox, ErrorText::RoomEntriesUsedUp}},
    {MessageId::CreateRoom, 5, {showBox, ErrorText::RoomPasswordWrong}},
    {MessageId::CreateRoom, 6, guide(Energy, ErrorText::NotEnoughEnergy)},
    {MessageId::JoinAnyRoom, 1, {showBox, ErrorText::RoomsNone}},
    {MessageId::JoinAnyRoom, 2, {showBox, ErrorText::RoomAlready}},
    {MessageId::JoinAnyRoom, 3, {showBox, ErrorText::RoomsFull}},
    {MessageId::JoinAnyRoom, 4, guide(Energy, ErrorText::NotEnoughEnergy)},
    {MessageId::EnterRoom, 1, {showBox, ErrorText::RoomGone}},
    {MessageId::EnterRoom, 2, {showBox, ErrorText::RoomFull}},
    {MessageId::EnterRoom, 3, {showBox, ErrorText::RoomStarted}},
    {MessageId::EnterRoom, 4, {showBox, ErrorText::RoomAlready}},
    {MessageId::EnterRoom, 5, UiNotice::RoomEntryUsedUp},
    {MessageId::EnterRoom, 6, guide(Energy, ErrorText::NotEnoughEnergy)},
    {MessageId::InviteToRoom, 1, {showBox, ErrorText::NotInRoom}},
    {MessageId::InviteToRoom, 2, {showBox, ErrorText::RoomGuestOffline}},
    {MessageId::InviteToRoom, 3, {showBox, ErrorText::RoomGuestBusy}},
    {MessageId::InviteToRoom, 4, {showBox, ErrorText::RoomGuestFighting}},
    {MessageId::InviteToRoom, 5, {showBox, ErrorText::RoomGuestLevel}},
    {MessageId::InviteToRoom, 6, {showBox, ErrorText::RoomGuestUsedUp}},
    {MessageId::GetReady, 1, {showBox, ErrorText::NotInRoom}},
    {MessageId::LeaveRoom, 1, {showBox, ErrorText::NotInRoom}},
    {MessageId::KickFromRoom, 1, {showBox, ErrorText::NotInRoom}},
    {MessageId::KickFromRoom, 2, {showBox, ErrorText::RoomNeedsCaptain}},
    {MessageId::StartRoom, 1, {showBox, ErrorText::RoomNotReady}},
    {MessageId::ChooseRewardBox, 1, {showTip, ErrorText::RewardBoxGone}, UiNotice::RewardBoxTaken},
    {MessageId::ChooseRewardBox, 2, {showTip, ErrorText::RewardBoxChosen}},
    {MessageId::ChooseRewardBox, 3, {showTip, ErrorText::RewardBoxUnknown}},
    {MessageId::BuyRoomEntry, 1, askForGold},
    {MessageId::BuyRoomEntry, 2, {showTip, ErrorText::PurchaseLimit}},

    // Quests
    {MessageId::TakeQuest, 1, {showBox, ErrorText::QuestNotYours}},
    {MessageId::TakeQuest, 14, {showBox, ErrorText::QuestsFull}},
    {MessageId::CompleteQuest, 2, {showBox, ErrorText::QuestNotDone}},
    {MessageId::CompleteQuest, 3, {showBox, ErrorText::NoRoomForQuestReward}},
    {MessageId::GiveUpQuest, 1, {showTip, ErrorText::QuestMustBeDone}},
    {MessageId::UpgradeDailyTask, 1, {showTip, ErrorText::DailyTaskComplete}},
    {MessageId::UpgradeDailyTask, 2, {showTip, ErrorText::DailyTaskStarted}},
    {MessageId::UpgradeDailyTask, 3, askForGold},
    {MessageId::AcceptDailyTask, 1, {showTip, ErrorText::DailyTaskNotTaken}},
    {MessageId::SubmitDailyTask, 1, {showTip, ErrorText::DailyTaskNotHandedIn}},
    {MessageId::GiveUpDailyTask, 1, {showTip, ErrorText::DailyTaskNotBegun}},
    {MessageId::FinishDailyTask, 1, askForGold},
    {MessageId::FinishDailyTask, 2, {showTip, ErrorText::NoRoomForTaskReward}},
    {MessageId::FinishDailyTask, 3, {showTip, ErrorText::DailyTaskNotDone}},
    {MessageId::RefreshDailyTasks, 1, askForGold},

    // Activities
    {MessageId::ActivityReward, {1, 4}, {UiNotice::ActivityReward, OwnCode}},
    {MessageId::SmashEgg, {1, 3}, SmashingEggsNotice::Refused},
    {MessageId::EggTitle, {1, 2}, SmashingEggsNotice::Refused},
    {MessageId::BuyWithPoints, 1, {showWarning, ErrorText::NotEnoughPoints}},
    {MessageId::BuyWithPoints, 2, askForGold},
    {MessageId::BuyWithPoints, 3, {showWarning, ErrorText::BackpackFull}},
    {MessageId::BuyWithPoints, 4, {showWarning, ErrorText::PurchaseLimit}},
    {MessageId::BuyWithPoints, 5, {showWarning, ErrorText::LimitReached}},

    // Expedition and trial land
    {MessageId::Expedition, 1, {showTip, ErrorText::OpensLater}},
    {MessageId::StartExpedition, 1, {showTip, ErrorText::ExpeditionStarted}},
    {MessageId::AdvanceExpedition, 1, {showTip, ErrorText::ExpeditionBlocked}},
    {MessageId::AdvanceExpedition, 2, {showTip, ErrorText::ExpeditionEnd}},
    {MessageId::RestExpedition, 1, {showTip, ErrorText::ExpeditionNoRest}},
    {MessageId::RestExpedition, 2, askForGold},
    {MessageId::TrialLand, 1, {showTip, ErrorText::OpensLater}},
    {MessageId::EnterTrialLand, 1, {showTip, ErrorText::OpensLater}},
    {MessageId::EnterTrialLand, 2, {showTip, ErrorText::TrialStageClosed}},
    {MessageId::EnterTrialLand, 5, guide(Energy, ErrorText::NotEnoughEnergy)},
    {MessageId::SweepTrialLand, 1, {showTip, ErrorText::TrialSweepNothing}},
    {MessageId::SweepTrialLand, 2, {showTip, ErrorText::TrialSweepRunning}},
    {MessageId::AddTrialMonsters, 1, {showTip, ErrorText::TrialMonstersMissing}},
    {MessageId::ResetTrialLand, 1, askForGold},
    {MessageId::ResetTrialLand, 2, {showTip, ErrorText::TrialResetUsedUp}},

    // Mining
    {MessageId::FindMine, 1, {showBox, ErrorText::MineNotFound}},
    {MessageId::FindMine, 2, {showBox, ErrorText::MineNeedsGold}, UiNotice::FindMineRefused},
    {MessageId::FindMine, 3, {showBox, ErrorText::MineUsedUp}},
    {MessageId::FindMine, 4, {showBox, ErrorText::MineAlready}},
    {MessageId::FindMine, 5, {showBox, ErrorText::MineNeedsMoreGold}, UiNotice::FindMineRefused},
    {MessageId::ConfirmMine, 1, {showBox, ErrorText::MineUsedUp}},
    {MessageId::ConfirmMine, 2, {showBox, ErrorText::MineNotLookedFor}},
    {MessageId::ConfirmMine, 3, {showBox, ErrorText::MineOver}},
    {MessageId::HelpMine, 1, {showBox, ErrorText::MineGone}},
    {MessageId::HelpMine, 2, {showBox, ErrorText::MineHelpedAlready}},
    {MessageId::HelpMine, 3, {showBox, ErrorText::MineHasHelper}},
    {MessageId::HelpMine, 4, {showBox, ErrorText::MineHelpTooSoon}},
    {MessageId::HelpMine, 5, {showBox, ErrorText::MineYours}},
    {MessageId::InviteToMine, 1, {showBox, ErrorText::MineGuestOffline}},
    {MessageId::InviteToMine, 2, {showBox, ErrorText::MineInviteTooSoon}},
    {MessageId::MiningPage, 1, {UiNotice::MiningRefused, OwnCode}},
    {MessageId::OccupyMine, {1, 4}, {UiNotice::MiningRefused, OwnCode}},
    {MessageId::MineInfo, 1, {UiNotice::MiningRefused, OwnCode}},
    {MessageId::SpeedUpMining, {1, 5}, {UiNotice::MiningRefused, OwnCode}},
    {MessageId::HelpMining, {1, 9}, {UiNotice::MiningRefused, OwnCode}},
    {MessageId::InviteToMining, {1, 2}, {UiNotice::MiningRefused, OwnCode}},
    {MessageId::RobMine, {1, 8}, {UiNotice::MiningRefused, OwnCode}},
    {MessageId::MiningState, 1, {UiNotice::MiningRefused, OwnCode}},

    // The world boss
    {MessageId::WorldBossWait, 1, NetNotice::WorldBossWaitRefused},
    {MessageId::WorldBoss, 1, {showTip, ErrorText::WorldBossNotThere}},
    {MessageId::InspireWorldBoss, 1, {showTip, ErrorText::WorldBossOver}},
    {MessageId::InspireWorldBoss, 2, {showTip, ErrorText::WorldBossInspired}},
    {MessageId::InspireWorldBoss, 3, askForGold},
    {MessageId::InspireWorldBoss, 4, guide(StarStone, ErrorText::InspireNeedsStones)},
    {MessageId::InspireWorldBoss, 5, {showTip, ErrorText::InspireFailed}},

    // The arena
    {MessageId::Arena, 1, {showBox, ErrorText::ArenaNeedsLevel}},
    {MessageId::CreateArenaRoom, 1, {showBox, ErrorText::ArenaNeedsLevel}},
    {MessageId::CreateArenaRoom, 2, {showBox, ErrorText::ArenaRoomAlready}},
    {MessageId::CreateArenaRoom, 3, {showTip, ErrorText::ArenaUsedUp}},
    {MessageId::CreateArenaRoom, 4, {showTip, ErrorText::LimitReached}},
    {MessageId::EnterArenaRoom, 1, {showWarning, ErrorText::ArenaRoomGone}},
    {MessageId::EnterArenaRoom, 2, {showTip, ErrorText::ArenaUsedUp}},
    {MessageId::JoinAnyArenaRoom, 1, {showTip, ErrorText::ArenaRoomsNone}},
    {MessageId::JoinAnyArenaRoom, 2, {showTip, ErrorText::ArenaUsedUp}},
    {MessageId::StartArenaMatch, 1, {showTip, ErrorText::NotInArenaRoom}},
    {MessageId::StartArenaMatch, 2, {showTip, ErrorText::ArenaNotReady}},
    {MessageId::StartArenaMatch, 3, {showTip, ErrorText::ArenaUsedUp}},
    {MessageId::StopArenaMatch, 1, {showTip, ErrorText::NotInArenaRoom}},
    {MessageId::InviteToArenaRoom, 1, {showTip, ErrorText::ArenaGuestOffline}},
    {MessageId::InviteToArenaRoom, 2, {showTip, ErrorText::ArenaGuestBusy}},
    {MessageId::KickFromArenaRoom, 1, {showTip, ErrorText::NotInArenaRoom}},
    {MessageId::ChooseArenaStake, 1, {showTip, ErrorText::StakeTooLate}},
    {MessageId::ChooseArenaStake, 2, {showTip, ErrorText::StakeNeedsProp}},
    {MessageId::CruelTrial, 1, {showTip, ErrorText::CruelTrialNeedsLevel}, UiNotice::CruelTrialRefused},
    {MessageId::CruelTrial, 2, {showTip, ErrorText::CruelTrialUsedUp}, UiNotice::CruelTrialRefused},
    {MessageId::CruelTrial, 3, UiNotice::CruelTrialClosed},
    {MessageId::CruelTrial, 4, UiNotice::CruelTrialNotEarned},
    {MessageId::CruelTrialFight, 1, {showTip, ErrorText::CruelTrialNobody}},
    {MessageId::CruelTrialFight, 2, {showTip, ErrorText::CruelTrialBusy}},

    // Duels
    {MessageId::PeakChallenge, {1, 3}, PeakVsNotice::Refused},
    {MessageId::BuyPeakChallenge, 1, PeakVsNotice::Refused},
    {MessageId::Challenge, 1, {showTip, ErrorText::PlayerUnreachable}},
    {MessageId::AcceptChallenge, 1, {showTip, ErrorText::PlayerUnreachable}},
    {MessageId::AcceptChallenge, 2, {showTip, ErrorText::ChallengeOver}},

    // Attribute culture
    {MessageId::CultureAttributes, 1, guide(Silver, ErrorText::CultureNeedsSilver)},
    {MessageId::CultureAttributes, 2, {showTip, ErrorText::CultureComplete}},
    {MessageId::CultureAttributes, 3, UiNotice::CultureToSave, {showTip, ErrorText::CultureNotSaved}},
    {MessageId::CultureAttributes, 4, {showTip, ErrorText::CultureNeedsVip}},
    {MessageId::CultureAttributes, 5, {askForGold, Text::NotEnoughGoldBuy}},
    {MessageId::SaveCulture, 1, UiNotice::CultureSaved, UiNotice::CultureDropped,
        {showTip, ErrorText::CultureNothing}},

    // The auction house
    {MessageId::AuctionEquips, 1, {showTip, ErrorText::AuctionNothing}},
    {MessageId::Bid, 1, {showTip, ErrorText::BidGone}},
    {MessageId::Bid, 2, askForGold},
    {MessageId::Bid, 4, {showTip, ErrorText::BidTooLow}},
    {MessageId::Bid, 5, {showTip, ErrorText::BidOnOwnSale}},
    {MessageId::Bid, 6, {showTip, ErrorText::BidAlready}},
    {MessageId::BuyOut, 1, askForGold},
    {MessageId::BuyOut, 2, {showTip, ErrorText::OfferGone}},
    {MessageId::StartSale, 1, {showTip, ErrorText::SaleNoItem}},
    {MessageId::StartSale, 2, {showTip, ErrorText::SaleBound}},
    {MessageId::StartSale, 3, {showTip, ErrorText::SalePriceWrong}},
    {MessageId::StartSale, 4, {showTip, ErrorText::SaleTooMany}},

    // The army
    {MessageId::RenameArmyByItem, 1, {showTip, ErrorText::ArmyRenameNoItem}},
    {MessageId::RenameArmyByItem, 2, {showTip, ErrorText::ArmyRenameNoRight}},
    {MessageId::RenameArmyByItem, 3, {showTip, ErrorText::ArmyRenameTaken}},
    {MessageId::RenameArmyByItem, 4, {showTip, ErrorText::ArmyRenameLength}},
    {MessageId::RenameArmyByItem, 5, {showTip, ErrorText::ArmyNameForbidden}},
    {MessageId::RenameArmyByItem, 6, {showTip, ErrorText::ArmyRenameSame}},
    {MessageId::RenameArmyByItem, 7, {showTip, ErrorText::ArmyMembersOnly}},
    {MessageId::CreateArmy, 1, {showBox, ErrorText::LevelTooLow}},
    {MessageId::CreateArmy, 2, guide(Silver, ErrorText::ArmyNeedsSilver)},
    {MessageId::CreateArmy, 3, {showBox, ErrorText::ArmyAlready}},
    {MessageId::CreateArmy, 4, {showBox, ErrorText::ArmyNameTaken}},
    {MessageId::CreateArmy, 5, {showBox, ErrorText::ArmyNameLength}},
    {MessageId::CreateArmy, 6, {showBox, ErrorText::PlayerUnreachable}},
    {MessageId::CreateArmy, 7, {showBox, ErrorText::ArmyNameForbidden}},
    {MessageId::CreateArmy, 8, {showBox, ErrorText::ArmyTooSoon}},
    {MessageId::InviteToArmy, 1, {showBox, ErrorText::NotInArmy}},
    {MessageId::InviteToArmy, 2, {showTip, ErrorText::InviteNoRight}},
    {MessageId::InviteToArmy, 3, {showBox, ErrorText::PlayerUnreachable}},
    {MessageId::InviteToArmy, 4, {showBox, ErrorText::ArmyNoRight}},
    {MessageId::InviteToArmy, 5, {showBox, ErrorText::InvitedAlready}},
    {MessageId::InviteToArmy, 6, {showBox, ErrorText::ArmyFull}},
    {MessageId::InviteToArmy, 7, {showBox, ErrorText::InviteeLevel}},
    {MessageId::InviteToArmy, 8, {showWarning, ErrorText::InviteTooSoon}},
    {MessageId::Army, 1, {showBox, ErrorText::NotInArmy}},
    {MessageId::Army, 2, {showBox, ErrorText::ArmyGone}},
    {MessageId::ChangeArmyText, 1, {showBox, ErrorText::NotInArmy}},
    {MessageId::ChangeArmyText, 2, {showBox, ErrorText::ArmyGone}},
    {MessageId::ChangeArmyText, 3, {showBox, ErrorText::ArmyNoRight}},
    {MessageId::ChangeArmyText, 4, {showBox, ErrorText::ArmyTextTooLong}},
    {MessageId::ChangeArmyText, 5, {showBox, ErrorText::ArmyTextForbidden}},
    {MessageId::AnswerApplicant, 1, {showBox, ErrorText::PlayerUnreachable}},
    {MessageId::AnswerApplicant, 2, {showBox, ErrorText::ArmyAlready}},
    {MessageId::AnswerApplicant, 3, {showBox, ErrorText::ArmyNoRight}},
    {MessageId::AnswerApplicant, 4, {showBox, ErrorText::ArmyFull}},
    {MessageId::AnswerApplicant, 5, {showBox, ErrorText::ApplicantGone}},
    {MessageId::ExpelMember, 1, {showBox, ErrorText::NotInArmy}},
    {MessageId::ExpelMember, 2, {showBox, ErrorText::ArmyNoRight}},
    {MessageId::AppointMember, 3, {showTip, ErrorText::AppointNobody}},
    {MessageId::AppointMember, 4, {showTip, ErrorText::AppointYourself}},
    {MessageId::AppointMember, 5, {showTip, ErrorText::AppointNoRight}},
    {MessageId::AppointMember, 6, {showTip, ErrorText::AppointSame}},
    {MessageId::AppointMember, 7, {showTip, ErrorText::AppointTooMany}},
    {MessageId::AppointMember, 8, {showTip, ErrorText::AppointUnknown}},
    {MessageId::DissolveArmy, 1, {showBox, ErrorText::NotInArmy}},
    {MessageId::DissolveArmy, 2, {showBox, ErrorText::ArmyGone}},
    {MessageId::DissolveArmy, 3, {showBox, ErrorText::ArmyHasMembers}},
    {MessageId::UpgradeArmy, 1, {showBox, ErrorText::NotInArmy}},
    {MessageId::UpgradeArmy, 2, {showBox, ErrorText::ArmyGone}},
    {MessageId::UpgradeArmy, 3, {showBox, ErrorText::ArmyNoRight}},
    {MessageId::UpgradeArmy, 4, {showBox, ErrorText::ArmyNeedsFunds}},
    {MessageId::RenameArmy, 1, {showBox, ErrorText::NotInArmy}},
    {MessageId::RenameArmy, 2, {showBox, ErrorText::ArmyGone}},
    {MessageId::RenameArmy, 3, {showBox, ErrorText::ArmyNoRight}},
    {MessageId::RenameArmy, 4, {showBox, ErrorText::ArmyNameSame}},
    {MessageId::RenameArmy, 6, {showBox, ErrorText::ArmyNameForbidden}},
    {MessageId::RenameArmy, 7, askForGold},
    {MessageId::RenameArmy, 8, {showBox, ErrorText::ArmyNameTaken}},
    {MessageId::ApplyToArmy, 1, {showBox, ErrorText::ArmyAlready}},
    {MessageId::ApplyToArmy, 2, {showBox, ErrorText::ArmyGone}},
    {MessageId::ApplyToArmy, 3, {showBox, ErrorText::AppliedAlready}},
    {MessageId::ApplyToArmy, 4, {showBox, ErrorText::TooManyApplications}},
    {MessageId::ApplyToArmy, 5, {showBox, ErrorText::ArmyTakesNobody}},
    {MessageId::ApplyToArmy, 6, {showTip, ErrorText::ApplyNeedsLevel}},
    {MessageId::ApplyToArmy, 7, {showTip, ErrorText::ApplyTooSoon}},
    {MessageId::WithdrawApplication, 1, {showBox, ErrorText::ArmyAlready}},
    {MessageId::WithdrawApplication, 2, {showBox, ErrorText::NotApplied}},
    {MessageId::MuteMember, 1, {showBox, ErrorText::NotInArmy}},
    {MessageId::MuteMember, 2, {showBox, ErrorText::ArmyNoRight}},
    {MessageId::MuteMember, 3, {showBox, ErrorText::MutedAlready}},
    {MessageId::MuteMember, 4, {showBox, ErrorText::NotMuted}},
    {MessageId::HandOverArmy, 2, {showTip, ErrorText::SuccessorUnknown}},

    // The army's station
    {MessageId::DonateToArmy, 1, {showTip, ErrorText::ArmyMembersOnly}},
    {MessageId::DonateToArmy, 2, {showTip, ErrorText::DonatedAlready}},
    {MessageId::DonateToArmy, 3, {showTip, ErrorText::DonationTooSmall}},
    {MessageId::DonateToArmy, 4, guide(Silver, ErrorText::DonationNeedsSilver)},
    {MessageId::BuildForArmy, 1, {showTip, ErrorText::ArmyOnly}},
    {MessageId::BuildForArmy, 2, {showTip, ErrorText::BuildingUnknown}},
    {MessageId::BuildForArmy, 3, {showTip, ErrorText::BuildingComplete}},
    {MessageId::BuildForArmy, 4, {showTip, ErrorText::BuiltAlready}},
    {MessageId::BuildForArmy, 5, guide(Silver, ErrorText::NotEnoughSilver)},
    {MessageId::BuildForArmy, 6, {showTip, ErrorText::NotEnoughGold}},
    {MessageId::BuildForArmy, 7, {showTip, ErrorText::BuildNeedsVip}},
    {MessageId::BuildForArmy, 8, {showTip, ErrorText::BuildNeedsStation}},
    {MessageId::BuildForArmy, 9, {showTip, ErrorText::BuildTooSoon}},
    {MessageId::Worships, 1, {showTip, ErrorText::ArmyOnly}},
    {MessageId::Worships, 2, {showTip, ErrorText::ArmyBuildingMissing}},
    {MessageId::Worship, 1, {showTip, ErrorText::ArmyOnly}},
    {MessageId::Worship, 2, {showTip, ErrorText::WorshippedAlready}},
    {MessageId::Worship, 3, {showTip, ErrorText::NotEnoughGold}},
    {MessageId::Worship, 4, {showTip, ErrorText::ArmyBuildingMissing}},
    {MessageId::Worship, 5, {showTip, ErrorText::WorshipUnknown}},
    {MessageId::ArmyWelfare, 1, {showBox, ErrorText::ArmyOnly}},
    {MessageId::ArmyWelfare, 2, {showBox, ErrorText::WelfareNotYet}},
    {MessageId::ArmyWelfare, 3, {showTip, ErrorText::WelfareNeedsContribution}},
    {MessageId::ArmyWelfare, 4, {showBox, ErrorText::WelfareNone}},
    {MessageId::ArmyWelfare, 5, UiNotice::ArmyWelfare, {showBox, ErrorText::WelfareTaken}},
    {MessageId::ArmySkills, 1, {showTip, ErrorText::ArmyOnly}},
    {MessageId::ArmySkills, 2, {showTip, ErrorText::ArmyBuildingMissing}},
    {MessageId::UpgradeArmySkill, 1, {showTip, ErrorText::ArmyOnly}},
    {MessageId::UpgradeArmySkill, 2, {showTip, ErrorText::ArmyBuildingMissing}},
    {MessageId::DrawArmyItem, 3, {showTip, ErrorText::DrawItemGone}, UiNotice::ArmyItemRefused},
    {MessageId::DrawArmyItem, 4, {showTip, ErrorText::DrawUsedUp}, UiNotice::ArmyItemRefused},
    {MessageId::DrawArmyItem, 5, {showTip, ErrorText::ContributionTooLow}, UiNotice::ArmyItemRefused},
    {MessageId::DrawArmyItem, 6, {showTip, ErrorText::DrawTooSoon}, UiNotice::ArmyItemRefused},
    {MessageId::MonsterInvasion, 1, {showWarning, ErrorText::InvasionNeedsArmy}},
    {MessageId::StartInvasion, 1, {showWarning, ErrorText::InvasionNoRight}},
    {MessageId::StartInvasion, 2, {showWarning, ErrorText::InvasionOpen}},
    {MessageId::StartInvasion, 3, {showWarning, ErrorText::InvasionUsedUp}},

    // Runes
    {MessageId::WriteRune, 1, {showNeededVip, ErrorText::RuneMasterNeedsVip}},
    {MessageId::WriteRune, 2, guide(Silver, ErrorText::RuneNeedsSilver)},
    {MessageId::WriteRune, 3, {showTip, ErrorText::RuneBagFull}},
    {MessageId::WriteRune, 4, {showTip, ErrorText::RuneMasterAway}},
    {MessageId::WriteRune, 5, {showTip, ErrorText::NotEnoughGold}},
    {MessageId::WriteRune, 6, {writeLog, ErrorText::RuneMasterUnknown}},
    {MessageId::SellRuneFragment, 1, {showTip, ErrorText::RuneFragmentGone}},
    {MessageId::SellRuneFragment, 2, {showTip, ErrorText::RuneNotAFragment}},
    {MessageId::PickUpRune, 1, {showWarning, ErrorText::RuneBagFull}},
    {MessageId::PickUpRune, 2, {showTip, ErrorText::RuneNothingToPickUp}},
    {MessageId::SellRuneFragments, 1, {showWarning, ErrorText::RuneNoFragments}},
    {MessageId::PickUpRunes, 1, {showWarning, ErrorText::RuneNothingToPickUp}},
    {MessageId::PickUpRunes, 2, {showWarning, ErrorText::RuneBagFull}},
    {MessageId::CompoundRune, 1, {showWarning, ErrorText::RuneNothingToCompound}},
    {MessageId::WearRune, 1, {showWarning, ErrorText::RuneSlotsFull}},
    {MessageId::WearRune, 2, {showTip, ErrorText::RuneWearGone}},
    {MessageId::WearRune, 3, {showTip, ErrorText::RuneWearTwice}},
    {MessageId::WearRune, 4, {showTip, ErrorText::RuneWearTaken}},
    {MessageId::WearRune, 5, {showTip, ErrorText::RuneWearLocked}},
    {MessageId::WearRune, 6, {showTip, ErrorText::RuneWearFragment}},
    {MessageId::WearRune, 7, {showTip, ErrorText::RuneWearLevel}},
    {MessageId::TakeOffRune, 1, {showTip, ErrorText::RuneNotWorn}},
    {MessageId::TakeOffRune, 2, {showTip, ErrorText::RunePlaceTaken}},
    {MessageId::TakeOffRune, 3, {showTip, ErrorText::RunePlaceLocked}},
    {MessageId::UnlockRuneBag, 1, {showTip, ErrorText::NotEnoughGold}},
    {MessageId::UnlockRuneBag, 2, {showTip, ErrorText::RuneBagComplete}},
    {MessageId::BuyRune, 1, {showTip, ErrorText::RuneNotSold}},
    {MessageId::BuyRune, 2, guide(Essence, ErrorText::NotEnoughEssence)},
    {MessageId::BuyRune, 3, {showWarning, ErrorText::RuneBagFull}},
    {MessageId::WriteRunes, 1, {showNeededVip, ErrorText::RunesNeedVip}},
    {MessageId::WriteRunes, 2, {showTip, ErrorText::RunesNeedSilver}},
    {MessageId::WriteRunes, 3, {showTip, ErrorText::RunesBagFull}},
    {MessageId::WriteRunes, 4, {showTip, ErrorText::RuneMasterAway}},
    {MessageId::WriteRunes, 5, {showTip, ErrorText::RunesNeedGold}},
    {MessageId::WriteRunes, 6, {showTip, ErrorText::RuneMasterUnknown}},
    {MessageId::WriteRunes, 7, {showTip, ErrorText::RunesRunning}},
    {MessageId::MoveBagRune, 1, {showTip, ErrorText::RuneGone}},
    {MessageId::MoveBagRune, 2, {showTip, ErrorText::RunePlaceTaken}},
    {MessageId::MoveBagRune, 3, {showTip, ErrorText::RunePlaceLocked}},
    {MessageId::MoveBagRune, 4, {showTip, ErrorText::RuneLocked}},
    {MessageId::MoveWornRune, 1, {showTip, ErrorText::RuneGone}},
    {MessageId::MoveWornRune, 2, {showTip, ErrorText::RunePlaceTaken}},
    {MessageId::MoveWornRune, 3, {showTip, ErrorText::RunePlaceLocked}},
    {MessageId::MoveWornRune, 4, {showTip, ErrorText::RuneMoveTwice}},
    {MessageId::MoveWornRune, 6, {showTip, ErrorText::RuneMergeComplete}},
    {MessageId::MoveWornRune, 7, {showTip, ErrorText::RuneMergeLocked}},

    // Activity dungeons
    {MessageId::ActivityDungeons, 2, {writeLog, ErrorText::NoSuchThing}},
    {MessageId::ActivityDungeons, 3, {showTip, ErrorText::ActivityOver}},
    {MessageId::EnterActivityDungeon, 1, {showBox, ErrorText::ConditionsNotMet}},
    {MessageId::EnterActivityDungeon, 2, {showBox, ErrorText::DungeonUsedUp}},
    {MessageId::EnterActivityDungeon, 3, {showTip, ErrorText::ActivityDungeonClosed}},
    {MessageId::BuyActivityEntry, 1, {showTip, ErrorText::EntryNotSold}},
    {MessageId::BuyActivityEntry, 2, {showTip, ErrorText::EntriesBought}},
    {MessageId::BuyActivityEntry, 3, {showTip, ErrorText::ActivityOver}},
    {MessageId::BuySecretRealmEntry, 1, {showTip, ErrorText::NotEnoughGold}},
    {MessageId::BuySecretRealmEntry, 2, {showTip, ErrorText::NoMorePurchases}},
    {MessageId::DevilDungeon, 1, {showTip, ErrorText::DevilNeedsLevel}},
    {MessageId::DevilDungeon, 5, {showTip, ErrorText::DevilOver}, forgetDevilPanel},
    {MessageId::ResetDevilDungeon, 1, {showTip, ErrorText::DevilNeedsLevel}},
    {MessageId::ResetDevilDungeon, 2, askForGold},
    {MessageId::ResetDevilDungeon, 6, {showTip, ErrorText::DevilResetUsedUp}},
    {MessageId::BuyDevilEntry, 1, {showTip, ErrorText::DevilNeedsLevel}},
    {MessageId::BuyDevilEntry, 2, askForGold},
    {MessageId::BuyDevilEntry, 3, {showTip, ErrorText::DevilEntriesLeft}},
    {MessageId::BuyDevilEntry, 4, {showTip, ErrorText::DevilEntriesUsedUp}},
    {MessageId::DevilDungeonTime, 1, {showTip, ErrorText::DevilNeedsLevel}},

    // Inscriptions
    {MessageId::RefineInscription, {1, 8}, InscriptionNotice::Refused},
    {MessageId::WearInscription, {1, 2}, InscriptionNotice::Refused},
    {MessageId::ClearInscriptions, {1, 2}, InscriptionNotice::Refused},
    {MessageId::RefineInscriptionSet, {1, 9}, InscriptionNotice::Refused},

    // The siege
    {MessageId::Siege, 1, {showTip, ErrorText::SiegeNotOpen}},
    {MessageId::SiegeCity, 1, {showTip, ErrorText::CityUnknown}},
    {MessageId::SiegeStrongholds, 1, {showTip, ErrorText::NotInSiege}},
    {MessageId::SiegeStrongholds, 2, {showTip, ErrorText::NoStrongholds}},
    {MessageId::DeclareSiege, 1, {showTip, ErrorText::SiegeNeedsArmy}},
    {MessageId::DeclareSiege, 2, {showTip, ErrorText::SiegeNeedsLeader}},
    {MessageId::DeclareSiege, 3, {showTip, ErrorText::SiegeNeedsArmyLevel}},
    {MessageId::DeclareSiege, 4, {showTip, ErrorText::SiegeTooLate}},
    {MessageId::DeclareSiege, 5, {showTip, ErrorText::SiegeBidTooLow}},
    {MessageId::DeclareSiege, 6, {showTip, ErrorText::SiegeOwnCity}},
    {MessageId::DeclareSiege, 7, {showTip, ErrorText::ContributionTooLow}},
    {MessageId::DeclareSiege, 8, {showTip, ErrorText::SiegeDeclared}},
    {MessageId::AppointCommander, 1, {showTip, ErrorText::CommanderNeedsLeader}},
    {MessageId::EnterSiege, 1, {showTip, ErrorText::BattlefieldClosed}},
    {MessageId::EnterSiege, 2, {showTip, ErrorText::NoEntryNow}},
    {MessageId::SiegeTarget, 1, {showTip, ErrorText::TargetNeedsCommander}},

    // The secret shop
    {MessageId::RefreshCommonGoods, 1, guide(Silver, ErrorText::RefreshNeedsSilver)},
    {MessageId::RefreshCommonGoods, 2, {showTip, ErrorText::RefreshUsedUp}},
    {MessageId::RefreshPreciousGoods, 1, askForGold},
    {MessageId::RefreshPreciousGoods, 2, {showTip, ErrorText::RefreshUsedUp}},
    {MessageId::BuySecretGoods, 1, {showTip, ErrorText::NotAvailable}},
    {MessageId::BuySecretGoods, 2, guide(Silver, ErrorText::GoodsNeedSilver)},
    {MessageId::BuySecretGoods, 3, askForGold},
    {MessageId::BuySecretGoods, 4, {showWarning, ErrorText::BackpackFull}},
    {MessageId::BuySecretGoods, 5, {showWarning, ErrorText::GoodsSold}},

    // The treasure draw
    {MessageId::DrawTreasure, {1, 4}, GalleryNotice::Refused},
    {MessageId::TakeTreasures, {1, 3}, GalleryNotice::Refused},
    {MessageId::ExchangeTreasure, {1, 5}, GalleryNotice::Refused},

    // The dumpling festival
    {MessageId::MakeDumpling, 1, {showTip, ErrorText::ActivityOver}},
    {MessageId::MakeDumpling, 2, {showTip, ErrorText::DumplingsUsedUp}},
    {MessageId::DumplingCounts, 1, {showTip, ErrorText::DumplingsNone}},
    {MessageId::DumplingCounts, 2, {showTip, ErrorText::NotEnoughGold}},
    {MessageId::ExchangeDumplings, 1, {showTip, ErrorText::DumplingsMissing}},
    {MessageId::ExchangeDumplings, 5, {showTip, ErrorText::NoRoomForExchange}},
    {MessageId::BuyDumplingTimes, 1, {showTip, ErrorText::ActivityOver}},
    {MessageId::BuyDumplingTimes, 2, {showTip, ErrorText::DumplingsLimit}},
    {MessageId::BuyDumplingTimes, 3, askForGold, {showTip, ErrorText::NotEnoughGold}},
    {MessageId::DumplingFestival, 1, {showTip, ErrorText::ActivityOver}},

    // Costumes
    {MessageId::Costumes, {1, 2}, {UiNotice::CostumesRefused, OwnCode}},
    {MessageId::WearCostume, {1, 5}, {UiNotice::CostumesRefused, OwnCode}},
    {MessageId::BuyCostume, {1, 3}, {UiNotice::CostumesRefused, OwnCode}},
    {MessageId::LinkCostume, {1, 4}, {UiNotice::CostumesRefused, OwnCode}},
    {MessageId::TrainCostume, {1, 4}, {UiNotice::CostumesRefused, OwnCode}},
    {MessageId::AdvanceCostume, {1, 4}, {UiNotice::CostumesRefused, OwnCode}},

    // Shops by kind, the VIP bags among them
    {MessageId::BuyShopGoods, 1, {showTip, ErrorText::BagsGone}},
    {MessageId::BuyShopGoods, 2, askForGold},
    {MessageId::BuyShopGoods, 3, {showTip, ErrorText::OfferNeedsVip}},
    {MessageId::BuyShopGoods, 4, {showTip, ErrorText::VipLevelTooLow}},

    // The western journey
    {MessageId::WesternJourney, 1, {showTip, ErrorText::JourneyClosed}},
    {MessageId::JourneyStage, 1, NetNotice::JourneyStageRefused},
    {MessageId::ResetJourney, 1, {showTip, ErrorText::ResetUsedUp}},

    // The territory and the statue
    {MessageId::Territory, 1, {showTip, ErrorText::TerritoryClosed}},
    {MessageId::StartBuilding, 1, {showTip, ErrorText::TerritoryClosed}},
    {MessageId::StartBuilding, 2, {showTip, ErrorText::TerritoryNoBuilding}},
    {MessageId::StartBuilding, 3, {showTip, ErrorText::TerritoryBusy}},
    {MessageId::StartBuilding, 4, {showTip, ErrorText::TerritoryComplete}},
    {MessageId::StartBuilding, 5, {showTip, ErrorText::TerritoryNeedsLevel}},
    {MessageId::StartBuilding, 6, {showTip, ErrorText::TerritoryNeedsMaterials}},
    {MessageId::WorshipStatue, 2, {showTip, ErrorText::StatueWorshipped}},
    {MessageId::WorshipStatue, 3, {showTip, ErrorText::StatueNone}},
    {MessageId::StatueReward, 1, {showTip, ErrorText::StatueNotYours}},
    {MessageId::StatueReward, 2, {showTip, ErrorText::StatueRewardTaken}},
    {MessageId::StatueReward, 3, {showTip, ErrorText::StatueRewardNone}},
    {MessageId::StatueReward, 4, {showTip, ErrorText::StatueRewardNoRoom}},
    {MessageId::CollectGoods, 1, {showTip, ErrorText::TerritoryClosed}},
    {MessageId::CollectGoods, 2, {showTip, ErrorText::TerritoryNoBuilding}},
    {MessageId::CollectGoods, 3, {showTip, ErrorText::TerritoryNotDone}},
    {MessageId::FinishBuilding, 1, {showTip, ErrorText::TerritoryClosed}},
    {MessageId::FinishBuilding, 2, {showTip, ErrorText::TerritoryNoBuilding}},
    {MessageId::FinishBuilding, 3, {showTip, ErrorText::TerritoryNotDone}},
    {MessageId::FinishBuilding, 4, {showTip, ErrorText::TerritoryDone}},
    {MessageId::FinishBuilding, 5, {showTip, ErrorText::NotEnoughGold}},

    // Talismans
    {MessageId::EvolveTalisman, {1, 4}, {NetNotice::TalismanRefused, OwnCode}},
    {MessageId::BreakTalisman, {1, 4}, {NetNotice::TalismanRefused, OwnCode}},
    {MessageId::UseTalisman, {1, 2}, {NetNotice::TalismanRefused, OwnCode}},
};
// clang-format on

constexpr auto Places = placesOf<PacketHead::MessageIds * PacketHead::Errors>(Notices);
}

// The way in for a reply that carries an error. It only finds the row, and whatever happens next
// is up to the reactions there. The packet is not const, unlike in World::translateMessage,
// because the reactions take it that way and may read on in it. For EnterDungeon, error 5, the row
// found shows a warning and then posts InvasionRefused with the value 1.
void showError(CReadNetData& packet)
{
    // The head gives the message and errorOfCode takes the error's own number out of the code, so
    // the code itself must not be used in the key. The result indexes Places directly, so the id
    // has to be below PacketHead::MessageIds and the error below PacketHead::Errors. Error 0 has
    // no row, as ErrorNotice refuses it.
    const int key = keyOf(packet.getHead(), errorOfCode(packet.getErrCode()));
    // Places holds 0 for a key without a row and otherwise the row's index plus 1, so that the
    // first row can be told from none. Error 1 of CreateRole is the first row: its place is 1, and
    // 1 - 1 leads to Notices[0]. The keys of a range share one place, so errors 1, 2 and 3 of
    // RoleList all end at the same row. Because the places are made from Notices itself, rows can
    // be added or moved without any numbers to adjust.
    if (const int place = Places[key])
        Notices[place - 1].run(packet);
    else
    {
        // Reached for gaps in the table, such as error 3 of Login, error 6 of BuyVipZoneItem or
        // error 5 of MoveWornRune, and for messages that have no rows at all. The number logged is
        // the whole code from the packet, not the error that stands in a row, so it has to go
        // through errorOfCode before it can be compared with the table.
        logLine("error %u has no row in ErrorNotices", packet.getErrCode());
        // Gets the same whole code as the log line, so the two can be matched. To end such a
        // report, add a row for the message and the error.
        reportMissing("error", packet.getErrCode());
    }
}
