#include "ui/widgets/figures/UIPlayer.h"

UIPlayer* UIPlayer::create()
{
    NOT_BUILT("the hero's figure on the world map");
    return nullptr;
}

void UIPlayer::move(const std::vector<Point>&, Handler<>)
{
    NOT_BUILT("the hero's walk on the world map");
}
