#include "game/Effect/Effect.h"

void Effect::RemoveOwen()
{
    NOT_BUILT("effects");
}

void Effect::RunAction(Action*) {}
void Effect::SetOpacity(int) {}
void Effect::SetFlipX(bool) {}
void Effect::SetFlipY(bool) {}
void Effect::update(float) {}
void Effect::onEnter() {}
void Effect::onExit() {}

class EffectAttribute
{};

Effect::~Effect() = default;
