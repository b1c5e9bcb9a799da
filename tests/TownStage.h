/*
 * Brings a player through the login into a town whose main screen can be tapped, in a storage
 * folder of its own. A test writes the tables it needs, then calls logIn, which resets the
 * player's data and loads the features anew, and then enterTown, which needs the map before it can
 * place the hero. After that it plays the server with answer and the player with the tap methods,
 * letting frames pass in between. The world is shared between tests, so the destructor takes it
 * out of the game before the folder goes.
 */
#pragma once

#include "app/tour/Sight.h"
#include "common/Notices.h"
#include "game/guide/CAddFunModuleButton.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "tests/FightStage.h"
#include "tests/Packets.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/menus/BottomMenu.h"
#include "ui/Shell/menus/TopMenuBar.h"
#include "ui/widgets/notices/LoadingManager.h"

#include <unistd.h>

#include <filesystem>
#include <fstream>

// A player who logs in and comes into a town with its main screen. Tables that a test writes hide the
// sample's.
class TownStage : public FightStage
{
protected:
    TownStage()
    {
        Files::get().setStorageRoot(m_storage);
        std::filesystem::create_directories(Files::get().getWritablePath() + "config");
        writeGuides("");
        // The world lasts longer than a test, so startup runs just when its tip icon is still
        // missing.
        if (!world().getUITipIcon()) world().startup();
    }
    ~TownStage() override
    {
        world().m_bInGame = false;
        world().transformScene();
        step();
        std::filesystem::remove_all(m_storage);
    }

    static void writeTable(const std::string& name, const std::string& content)
    {
        // The temporary stream closes at the end of the statement, so the file is whole when the
        // method returns.
        std::ofstream(Files::get().getWritablePath() + "config/" + name + ".xm") << content;
    }
    static void writeGuides(const std::string& rows)
    {
        writeTable("playerguide", "<playerGuides><none/>" + rows + "</playerGuides>");
    }

    void logIn(int level)
    {
        player() = {};
        player().nickName = "Anh";
        player().level = level;
        world().getActivityPanelId().clear();
        features().LoadXml();
        tutorial().GuideReload();
        features().ReciveMsg(ConditionType_Enum::LevelChanged);
    }
    void enterTown()
    {
        enter(Map::Town);
        addPlayer(HeroId, {200, 100});
        world().m_bInGame = true;
        notify(UiNotice::TownEntered);
    }
    void wait(float seconds)   // in few frames, because a main screen takes long to draw
    {
        // Rounds to tenths: 0.25 s becomes 3 frames, and with less than 0.05 s no frame passes.
        for (int tenths = int(seconds * 10 + 0.5f); tenths > 0; --tenths) step(0.1f);
    }
    // The reply for which the player waits.
    template <class Notice>
    static void answer(int messageId, Notice notice, const std::string& body = "")
    {
        notify(notice, 0, packetOf(messageId, body));
        LoadingManager::Instance()->OnMsg(messageId, 0);
    }
    void tapOn(Point place)
    {
        tap(place.x, place.y);
        step();
    }
    void tapOn(const Node* node)
    {
        // A failed ASSERT leaves this method, not the test that called it.
        ASSERT_TRUE(node);
        tapOn(middleOf(node));
    }
    void tapOn(const std::string& textOrPicture)   // as a tour finds it
    {
        step();
        const std::optional<Point> place = find({textOrPicture});
        ASSERT_TRUE(place) << textOrPicture;
        tapOn(*place);
    }
    void tapMainButton()
    {
        tap(915, 45);
        wait(0.5f);
    }

    static World& world() { return *World::getInstance(); }
    static CAddFunModuleButton& features() { return *tutorial().GetFunModulePoint(); }
    static UIMediator& hub() { return *UIMediator::getInstance(); }
    static BottomMenu& menu() { return *hub().GetBottomMenu(); }
    static TopMenuBar& bar() { return *hub().GetTopMenuBar(); }

    template <class Kind>
    static std::vector<Kind*> inScene()
    {
        std::vector<Kind*> found;
        // Looks at the scene's own children and not deeper.
        for (Node* child : world().getScene()->getChildren())
            if (auto* one = dynamic_cast<Kind*>(child)) found.push_back(one);
        return found;
    }

private:
    // The process id keeps test programs that run side by side out of each other's files.
    const std::string m_storage = std::filesystem::absolute("storage-" + std::to_string(getpid()));
};
