/*
 * Gives a fight the switch with which the hero fights by himself. A tap only passes the wish to
 * Player; the picture and the touches change when the FightsAlone notice arrives, so a change made
 * elsewhere shows here as well.
 */
#include "ui/Shell/Trusteeship.h"

#include "common/Notices.h"
#include "common/nodes/Screen.h"
#include "engine/scene/Sprite.h"
#include "game/actors/Player.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/Map.h"
#include "game/vip/VIPMediator.h"
#include "ui/Shell/ShellTexts.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
constexpr char OffPicture[] = "Trusteeship_Normal.png", OnPicture[] = "Trusteeship_Select.png";

// The maps on which the switch asks for a VIP level; on others it is open to everybody.
constexpr struct VipPlace
{
    Map::EMapType type;
    int level;
    int name;
} VipPlaces[] = {
    {Map::ChapterDungeon, 5, ShellText::ChapterDungeon},
    {Map::NightmareDungeon, 4, ShellText::NightmareDungeon},
    {Map::PeakDuel, 4, ShellText::PeakDuel},
};

bool refuseWithoutVip()
{
    const Map* map = Map::getRunningInstance();
    // With no map running the search is for Town, which has no entry, so nothing is refused.
    const VipPlace* place =
        std::ranges::find(VipPlaces, map ? map->getMapType() : Map::Town, &VipPlace::type);
    // In a ChapterDungeon level 5 passes, while level 4 gets the notice.
    if (place == std::end(VipPlaces) || getPlayerVipLevel() >= place->level) return false;

    showNotice(formatText(ShellText::AutoBattleNeedsVip, text(place->name), place->level));
    return true;
}
}

Trusteeship* Trusteeship::create()
{
    return created(new Trusteeship);
}

bool Trusteeship::init()
{
    if (!Layer::init()) return false;
    m_switch = button(
        Player::fightsAlone() ? OnPicture : OffPicture, this, &Trusteeship::_trusteeshipButtonCallBack);
    put(this, m_switch)
        .anchor(0.5f, 0.5f)
        .at(m_switch->getContentSize().width / 2 + 10 - getScreenOffsetX(), getScreenOffsetY() + 480);
    takeTouches(TouchPriority::AutoBattle);
    listen(BattleNotice::FightsAlone, &Trusteeship::_onChangeTrusteeship);
    return true;
}

void Trusteeship::onEnter()
{
    Layer::onEnter();
    if (Player::fightsAlone()) Player::setFightsAlone(true);   // the hero of this scene, too
    // Called directly, so that the button is right even if no notice has come since it was made.
    _onChangeTrusteeship(Player::fightsAlone());
}

void Trusteeship::_trusteeshipButtonCallBack()
{
    Player* hero = Player::getLocalPlayer();
    // The VIP test comes last because it shows a notice, which a missing or dead hero should not
    // cause.
    if (hero && !hero->isDeath() && !refuseWithoutVip())
        Player::setFightsAlone(!hero->GetPlayerAIStateManager());
}

void Trusteeship::_onChangeTrusteeship(int on)
{
    // While the hero fights alone the layer takes touches itself, so the button's priority is set
    // one below the layer's to keep it within reach.
    setTouchEnabled(on);
    m_switch->replaceNormal(Sprite::create(on ? OnPicture : OffPicture));
    m_switch->setTouchPriority(on ? TouchPriority::AutoBattle - 1 : 0);
}
