/*
 * Draws a health bar as a fill over a background; the type picks the fill's picture when the bar
 * is made, and setRatio then stretches it.
 */
#include "game/marks/CharacterHP.h"

#include "engine/scene/Sprite.h"
#include "ui/widgets/Pictures.h"

CharacterHP* CharacterHP::create(EType type)
{
    return created(new CharacterHP, type);
}

bool CharacterHP::init(EType type)
{
    Sprite* background = putPicture(this, "HPBar/character_hp_bg.png", {100, 16});
    const char* fill = type == Friendly ? "HPBar/character_hp_1.jpg" : "HPBar/character_hp_0.jpg";
    m_fill = putPicture(this, fill).at(14, 5);
    setContentSize(background->getContentSize());
    setAnchorPoint({0.5f, 0});
    return true;
}

void CharacterHP::setRatio(float ratio)
{
    // Without the clamp, a ratio above 1 would outgrow the frame.
    m_fill->setScaleX(std::clamp(ratio, 0.f, 1.f));
}
