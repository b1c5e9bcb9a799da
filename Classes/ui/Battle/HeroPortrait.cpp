/*
 * Builds the portrait button from a picture named by sex and occupation: sex 1 with occupation 2
 * loads systemMenu/man2.png, and each sex value other than 1 gives a woman's face.
 */
#include "ui/Battle/HeroPortrait.h"

#include "common/text/Format.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/widgets/Looks.h"

UIGButton* createHeroPortrait(int touchPriority, Handler<UIGButton*> click)
{
    const std::string face =
        formatText("systemMenu/%s%d.png", player().sex == 1 ? "man" : "woman", player().occupation);
    UIGButton* portrait = UIGButton::create(orRoom(Sprite::create(face), {110, 104}));
    portrait->setClick(std::move(click));
    portrait->setTouchPriority(touchPriority);
    portrait->setTouchScale(1.05f);
    portrait->setAnchorPoint({0, 0});
    return portrait;
}
