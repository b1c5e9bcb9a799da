#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"

namespace
{
using namespace sample;

void setSlot(Connection& client, const std::string& body)
{
    int setting, position;
    if (!client.inGame || !readTyped(body, setting, position)) return;
    auto& list = *hero().slots.mutable_playersetting();
    list.erase(
        std::remove_if(list.begin(), list.end(), [=](auto& slot) { return slot.position() == position; }),
        list.end());
    auto& slot = *list.Add();
    slot.set_settingid(setting);
    slot.set_position(position);
    slot.set_level(1);
    client.send(MessageId::SetSkillSlot, hero().slots);
}

void setConfirmations(Connection& client, const std::string& body)
{
    if (readTyped(body, hero().confirmations)) client.send(MessageId::SetConfirmations, body);
}

const Answers answers{{MessageId::SetSkillSlot, setSlot}, {MessageId::SetConfirmations, setConfirmations}};
}
