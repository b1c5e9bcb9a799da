/*
 * Answers a request for talismans with a list that holds one worn talisman for a veteran and
 * nothing for other heroes.
 */
#include "net/MessageIds.h"
#include "proto/GetPlayerMagicWeapon.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/world/Hero.h"

// The veteran wears a talisman.
namespace
{
using namespace sample;

void sendTalismans(Connection& client, const std::string&)
{
    proto::magicWeapon::PlayerMagicWeapon talismans;
    // A hero who is no veteran still gets a reply, with an empty list, so the client is not left
    // waiting.
    if (hero().isVeteran())
    {
        auto& worn = *talismans.add_weapons();
        worn.set_weaponid(1);
        worn.set_playerbaseid(hero().id());
        worn.set_quality(1);
        worn.set_level(1);
        worn.set_isequip(1);
        worn.mutable_weaponbaseinfo()->set_name("Moon charm");
        worn.mutable_weaponbaseinfo()->set_icon("7001");
    }
    client.send(MessageId::Talismans, talismans);
}

const Answers answers{{MessageId::Talismans, sendTalismans}};
}
