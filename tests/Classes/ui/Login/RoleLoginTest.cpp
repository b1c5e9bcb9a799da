/*
 * Tests that roles with a class and sex far outside any sensible range are still listed and can be
 * tapped.
 */
#include "ui/Login/RoleLogin.h"

#include "net/MessageIds.h"
#include "proto/GetPlayerBaseProto.pb.h"
#include "tests/LoginStage.h"
#include "tests/Packets.h"

#include <climits>

namespace
{
struct RoleLoginTest : LoginStage
{};
}

TEST_F(RoleLoginTest, RolesOfUnknownClassesAndSexesCanBeChosen)
{
    proto::getplayerbase::GetPlayerBase account;
    for (int extreme : {INT_MIN, INT_MAX})
    {
        auto& role = *account.add_playerbase();
        // The size already includes the new role, so the ids are 11 and 12. The taps find the
        // roles by nickname, which is the extreme value itself.
        role.set_playerbaseid(10 + account.playerbase_size());
        role.set_nickname(std::to_string(extreme));
        role.set_occupation(extreme);
        role.set_sex(extreme);
    }
    Node* scene = World::getInstance()->transformScene();
    RoleLogin* roles = put(scene, RoleLogin::create());
    roles->translateData(0, packetOf(MessageId::Login, account.SerializeAsString()));
    play("tap \"-2147483648\"\n tap \"2147483647\"");
}
