/*
 * Supplies the plain functions that the tables of replies and errors point to. Each gets its own
 * table entry and the packet; the text functions use only the entry, while updateWorld passes the
 * packet on.
 */
#include "net/Reaction.h"

#include "common/Texts.h"
#include "engine/base/Log.h"
#include "game/world/Music.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

int Reaction::ownCodeOf(const CReadNetData& packet)
{
    // An error code wins over the message id, so observers of an OwnCode notice get the id only on
    // success.
    return packet.getErrCode() ? packet.getErrCode() : packet.getHead();
}

void updateWorld(const Reaction& message, CReadNetData& packet)
{
    // SetSkillSlot names SkillSlots here, so its reply is translated like a full slot list; id 0
    // keeps the packet's own.
    World::getInstance()->translateMessage(message.id ? message.id : packet.getHead(), packet);
}

void showTip(const Reaction& reaction, CReadNetData&)
{
    ShowTexttip(text(reaction.id), Red);
}

void showWarning(const Reaction& reaction, CReadNetData&)
{
    ShowTexttip(text(reaction.id), Red, WarningTip);
}

void showSuccess(const Reaction& reaction, CReadNetData&)
{
    ShowTexttip(text(reaction.id), Green);
}

void showConfirmation(const Reaction& reaction, CReadNetData&)
{
    ShowTexttip(text(reaction.id), Green, ConfirmationTip);
}

void showBox(const Reaction& reaction, CReadNetData&)
{
    ShowMsgBox(text(reaction.id), text(reaction.value ? reaction.value : Text::Notice), MsgBox::Ok);
}

void askForGold(const Reaction& reaction, CReadNetData&)
{
    // A null pointer, not an empty text, asks for the usual wording.
    ShowDepositGold(reaction.id ? text(reaction.id).c_str() : nullptr);
}

void writeLog(const Reaction& reaction, CReadNetData&)
{
    logLine("%s", text(reaction.id).c_str());
}

void playSound(const Reaction& sound, CReadNetData&)
{
    playSound(sound.id);
}
