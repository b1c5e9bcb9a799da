#pragma once

#include "app/Tour.h"
#include "common/platform/GamePlatform.h"
#include "game/records/LoginRequestData.h"
#include "game/world/World.h"
#include "sample/http/AccountCentre.h"
#include "sample/http/HttpServer.h"
#include "sample/server/GameServer.h"
#include "tests/WidgetStage.h"
#include "ui/Login/RoleLogin.h"

#include <sstream>

// The game at its account login, with the sample world's servers.
class LoginStage : public WidgetStage
{
protected:
    LoginStage()
    {
        setenv("CLIENT_ACCOUNT_CENTRE", http.address().c_str(), true);
        answerLogins(http, game.port());
        World::getInstance()->startup();
        step();
    }
    ~LoginStage() override { World::shutdown(); }

    // The player's part, as the steps of a tour. Throws when one can't be taken.
    void play(const std::string& script)
    {
        std::istringstream steps(script);
        Tour tour(Script::fromStream(steps, "test"), {}, *window);
        tour.run();
    }
    void logIn(std::string token = "tirn-sam")
    {
        GamePlatform::GamePlatformLoginCallBack(token.data());
        play("until \"Enter game\" 60");
    }
    bool comesIn()   // to the player's characters on the game server
    {
        for (int frame = 0; frame < 3000; ++frame)
        {
            for (Node* child : World::getInstance()->getScene()->getChildren())
                if (dynamic_cast<RoleLogin*>(child)) return true;
            play("wait 0");
        }
        return false;
    }

    loginRequestData& login() { return World::getInstance()->getLoginRequestData(); }
    GameSeverData& servers() { return World::getInstance()->getSeverData(); }

    HttpServer http;
    GameServer game;
};
