/*
 * Builds a boss's MonsterHead with the portrait for the given id and places it 950 to the right of
 * the screen's offset, at the caller's height.
 */
#include "game/marks/BossGauge.h"

#include "common/nodes/Screen.h"
#include "common/text/Format.h"
#include "engine/scene/Sprite.h"

MonsterHead* putBossGauge(Node* parent, int headId, const std::string& name, int y)
{
    constexpr int Bars = 10;
    Sprite* portrait = Sprite::create(formatText("MonsterHead/%d.png", headId));
    return put(parent, MonsterHead::create(MonsterHead::Boss, portrait, name.c_str(), Bars))
        .at(int(getScreenOffsetX()) + 950, int(getScreenOffsetY()) + y);
}
