/*
 * Takes the player from the account centre's answer to the list of characters: one function
 * connects with what the world's login record holds, the other shows the game server's answer in a
 * new scene.
 */
#include "ui/Login/GameLogin.h"

#include "common/Notices.h"
#include "game/records/LoginRequestData.h"
#include "game/world/World.h"
#include "game/world/WorldNotices.h"
#include "net/NetMediator.h"
#include "ui/Login/RoleLogin.h"

void connectToGameServer()
{
    // A server that has refused the player, or has never answered, still holds the connection.
    NetMediator::getInstance()->deleteClient();
    NetMediator::getInstance()->newClient();

    // The answer to GameLogin must be in the record by now, since address, port and key are taken
    // from there.
    const loginRequestData& data = World::getInstance()->getLoginRequestData();
    Msg_Request_Login login;
    login.userName = data.loginUserName;
    login.account = data.account;
    login.loginTime = data.loginTime;
    login.platformCode = data.ptCode;
    login.address = data.ip;
    login.port = data.port;
    login.loginKey = data.loginKey;
    login.accountKind = data.loginType;
    login.areaId = data.areaId;
    NetMediator::getInstance()->onGetCharacter(login);
}

void showRoles(int value, const CReadNetData& packet)
{
    Node* scene = World::getInstance()->transformScene();
    notify(WorldNotice::HeroLeft);
    RoleLogin* roles = put(scene, RoleLogin::create());
    roles->translateData(value, packet);
}
