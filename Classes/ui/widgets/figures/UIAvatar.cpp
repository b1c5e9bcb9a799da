/*
 * Builds a standing figure from part ids shifted into the panel models' range, with effects bound
 * at a scale of 1.7. Without a local player, the plain create gives null.
 */
#include "ui/widgets/figures/UIAvatar.h"

#include "game/actors/AvatarParser.h"
#include "game/actors/Player.h"

namespace
{
constexpr int PanelModelOffset = 20000;   // from the id of a part in the scenes
}

UIAvatar* UIAvatar::create()
{
    const Player* hero = Player::getLocalPlayer();
    return hero ? create(hero->getPartList(), hero->getEffectList()) : nullptr;
}

UIAvatar* UIAvatar::create(const std::vector<int>& parts, const std::vector<int>& effects)
{
    return created(new UIAvatar, parts, effects);
}

bool UIAvatar::init(std::vector<int> parts, const std::vector<int>& effects)
{
    // Part 15 becomes 20015. Zero and negative ids stay as they are, and the upper bound keeps the
    // sum from overflowing an int.
    for (int& part : parts)
        if (part > 0 && part <= INT_MAX - PanelModelOffset) part += PanelModelOffset;
    assemble(AvatarParser::getPanelModels(), parts);
    loadAnimation(Stand, true);
    setBindEffectIds(effects, 1.7f);
    return true;
}

void UIAvatar::onEnter()
{
    Avatar::onEnter();
    playAnimate(Stand, Front);
}
