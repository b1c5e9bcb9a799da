#include "ui/CommonProgressCue/LoadingProgress.h"

LoadingProgress* LoadingProgress::create(const SceneInit&)
{
    NOT_BUILT("the loading of a town");
    return nullptr;
}

LoadingProgress* LoadingProgress::create(const BattleInit&)
{
    NOT_BUILT("the loading of a dungeon");
    return nullptr;
}

LoadingProgress* LoadingProgress::create(const InitPK&)
{
    NOT_BUILT("the loading of a duel");
    return nullptr;
}
