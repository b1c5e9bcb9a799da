/*
 * A new HP ratio only becomes a target here, and the next frame's update brings the drawn bar to
 * it by cutting the picture's texture rectangle. Updates are scheduled from onEnter to onExit, so
 * outside them a new target just waits.
 */
#include "game/marks/CharacterHead.h"

#include "engine/text/Label.h"
#include "ui/widgets/texts/Colors.h"

CharacterHead* CharacterHead::create(const std::string& text, int sex, int occupation)
{
    return created(new CharacterHead, text, sex, occupation);
}

bool CharacterHead::init(const std::string& text, int sex, int occupation)
{
    const std::string portrait =
        (sex == 1 ? "systemMenu/man" : "systemMenu/woman") + std::to_string(occupation);
    addPicture("HPBar/boss_head_bg.png", {0, 30}, 1);
    addPicture(portrait + ".png", {0, 30}, 2);
    Sprite* background = addPicture("HPBar/general_hp_bg.png", {-53, 55}, 0);
    m_bar = addPicture("HPBar/general_hp.png", {-96, 66}, 0);
    for (Sprite* stretched : {background, m_bar})
    {
        if (!stretched) continue;
        stretched->setScaleX(1.2f);
        stretched->setScaleY(1.5f);
    }
    // The uncut rectangle is kept because every cut is measured from it, not from the cut before.
    if (m_bar) m_fullBar = m_bar->getTextureRect();
    put(this, Label::create(text, "Arial", 20, {.outline = 1})).anchor(1, 0).at(-105, 88).z(3).color(Snow);
    return true;
}

Sprite* CharacterHead::addPicture(const std::string& file, Point place, int zOrder)
{
    return put(this, Sprite::create(file)).anchor(1, 0).at(place).z(zOrder);
}

void CharacterHead::setHpRatio(float ratio)
{
    m_target = ratio >= 1 ? 0.9999f : std::max(ratio, 0.f);
}

void CharacterHead::setHpRatioAtOnce(float ratio)
{
    setHpRatio(ratio);
    show(m_target);
}

void CharacterHead::onActorChangeHP(Actor* actor)
{
    if (actor) setHpRatio(actor->getHPRatio());
}

// The bar jumps; only a new one that falls straight from full to empty takes a step in between.
void CharacterHead::update(float seconds)
{
    if (m_shown == m_target) return;
    // From 1 to 0 the gap is 1, so a frame of 0.02 s shows 0.83; the next gap is below 1 and the
    // bar jumps to 0.
    show(m_shown - m_target < 1 ? m_target : std::max(m_shown - 8.5f * seconds, 0.f));
}

void CharacterHead::show(float ratio)
{
    m_shown = ratio;
    const float width = m_fullBar.width * ratio;
    // The right end stays: at ratio 0.25, a bar 200 wide keeps its last 50.
    if (m_bar) m_bar->setTextureRect({m_fullBar.right() - width, m_fullBar.y, width, m_fullBar.height});
}

void CharacterHead::onEnter()
{
    Node::onEnter();
    scheduleUpdate();
}

void CharacterHead::onExit()
{
    unscheduleUpdate();
    Node::onExit();
}
