/*
 * Puts a row of buttons on a page, each opening an army dialog in a chosen state. Levels and
 * rankings are made up per button, so that both ordinary and edge cases can be seen without a
 * server.
 */
#include "game/records/PlayerData.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "tests/gallery/Gallery.h"
#include "ui/Army/ArmyHome.h"
#include "ui/Army/ArmyMenuItemSprite.h"
#include "ui/Army/ArmyRules.h"
#include "ui/Army/members/ArmyMemberManage.h"
#include "ui/Army/station/ArmyBuild.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// A ranking of 0 is the case of a member without a rank.
Army* createArmy(int level, int ranking)
{
    Army* army = created(new Army);
    army->getArmyData().level = level;
    army->getArmyData().develop = 4700;
    army->getMembership().contributeRanking = ranking;
    return army;
}

// The army's dialogs to which no button of the game leads, as its tabs would open them.
GalleryPage army("army", [](Node* page) {
    if (armyRules().boons.empty()) parseTables();
    player().level = 60;
    GameWindow* window =
        put(page, created(new GameWindow, page->getContentSize(), GameWindow::Beside::Passes));
    // Both helpers run at the click, not here. Every click therefore gets a fresh army, and
    // nothing done in one dialog carries over to the next.
    auto home = [=](int ranking) { return ArmyHome::create(window, createArmy(3, ranking)); };
    auto members = [=](int level) { return ArmyMemberManage::create(window, createArmy(level, 4)); };

    const std::pair<const char*, std::function<void()>> ways[] = {
        {"Upgrade", [=] { members(3)->openUpgrade(); }},
        {"At the top", [=] { members(TopArmyLevel)->openUpgrade(); }},
        {"Welfare", [=] { home(4)->openWelfare(); }},
        {"Unranked", [=] { home(0)->openWelfare(); }},
        {"Statue", [] { openInScene(ArmyBuild::create(ArmyStatueType, 300, 4, 4200)); }}};
    // The step is added before use: the first button stands at x 40, the fifth at 760.
    for (float x = -140; const auto& [name, show] : ways)
    {
        Sprite *normal = Sprite::create("ButtonNormal.png"), *pressed = Sprite::create("ButtonSelect.png");
        caption(
            put(window, ArmyMenuItemSprite::create(normal, pressed, {page, show})).at(x += 180, 40), name);
    }
});
}
