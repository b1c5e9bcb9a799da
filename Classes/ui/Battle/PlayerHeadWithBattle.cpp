/*
 * Shows the local hero's HP, MP, portrait and buffs in a battle and slides the dungeon's menu.
 * `init` lays the parts out from the frame's rectangle, fills both bars once by hand and then
 * registers with the hero, whose changes keep them current. Portrait taps and the result notice
 * both lead to `onHeadMenu`, which builds the menu at first use and flips `m_menuShown`.
 */
#include "ui/Battle/PlayerHeadWithBattle.h"

#include "common/text/Format.h"
#include "engine/actions/Actions.h"
#include "engine/text/Label.h"
#include "game/actors/Player.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/Map.h"
#include "game/world/OwnPlayer.h"
#include "ui/Battle/HeroPortrait.h"
#include "ui/Copy/CopyMenu.h"
#include "ui/Shell/buffs/BufferIconLayer.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"

PlayerHeadWithBattle* PlayerHeadWithBattle::create(int touchPriority)
{
    return created(new PlayerHeadWithBattle, touchPriority);
}

bool PlayerHeadWithBattle::init(int touchPriority)
{
    m_frame = getNodeRect(putPicture(this, "HPBar/boss_head_bg.png", {105, 101}).at(0, 30).z(1));
    put(this, createHeroPortrait(touchPriority - 1, {this, &PlayerHeadWithBattle::onHeadMenu}))
        .at(0, 25)
        .z(2);
    putPicture(this, "hpBG.png").at(m_frame.right() - 62, 48);
    const Point hpPlace{m_frame.right() - 10, 71}, mpPlace{m_frame.right() - 10, 56};
    m_hp = addBar("bar_hp.png", hpPlace);
    m_mp = addBar("bar_mp.png", mpPlace);

    const std::string title = formatText("Lv.%d %s", player().level, player().nickName);
    put(this, outlined(title, 20, Snow)).anchor(0, 0).at(hpPlace + Point{10, m_hp.whole.height + 5});
    put(this, BufferIconLayer::create()).at(mpPlace + Point{0, -5});

    if (Player* hero = Player::getLocalPlayer())
    {
        onActorChangeHP(hero);
        onActorChangeMP(hero);
        hero->addActorHandler(this);
    }
    listen(BattleNotice::ResultQuit, &PlayerHeadWithBattle::onExitCopyResult);
    return true;
}

PlayerHeadWithBattle::Bar PlayerHeadWithBattle::addBar(const std::string& picture, Point place)
{
    Sprite* bar = putPicture(this, picture, {200, 13}).at(place);
    // Kept from before the first crop, because `show` measures the ratio against the full width:
    // 0.25 of 200 leaves 50.
    return {bar, bar->getContentSize()};
}

void PlayerHeadWithBattle::Bar::show(float ratio) const
{
    picture->setTextureRect({0, 0, whole.width * ratio, whole.height});
}

void PlayerHeadWithBattle::onActorDeath(Actor*)
{
    tutorial().ReciveMsg(ConditionType_Enum::HeroDied);
}

void PlayerHeadWithBattle::onHeadMenu()
{
    if (isOnMap(Map::Tutorial) || isOnMap(Map::WesternJourney)) return;
    if (!m_menu)
    {
        m_menu = put(this, CopyMenu::create()).anchor(0, 0);
        // On failure `m_menuShown` stays false, and the next tap tries again.
        if (!m_menu) return;
        m_menu->setPosition(getMenuPlace(false));
    }
    m_menuShown = !m_menuShown;
    // A tap during a slide stops it, and the new one starts from wherever the menu is.
    m_menu->stopAllActions();
    m_menu->runAction(act::moveTo(0.4f, getMenuPlace(m_menuShown)));
}

// It hangs down over the portrait, or stands above it, out of sight.
Point PlayerHeadWithBattle::getMenuPlace(bool shown) const
{
    const auto [width, height] = m_menu->getContentSize();
    // With a height of 300 the shown menu's lower edge is 285 below the frame's top, so 15 of it
    // stand above.
    return {m_frame.x + (m_frame.width - width) / 2, m_frame.top() + (shown ? 15 - height : 0)};
}

void PlayerHeadWithBattle::onExitCopyResult()
{
    // `onHeadMenu` is a toggle, so an open menu must not reach it.
    if (!m_menuShown) onHeadMenu();
}
