/*
 * Each new count is drawn, shaken and given a fresh timer of three seconds, whose end sets the
 * count to 0 and hides the node.
 */
#include "game/marks/DoubleHit.h"

#include "common/nodes/NodeEffects.h"
#include "engine/text/NumberLabel.h"
#include "ui/widgets/Pictures.h"

DoubleHit* DoubleHit::create()
{
    return created(new DoubleHit);
}

bool DoubleHit::init()
{
    put(this, Sprite::create("battleNumber/lianji_BG.png")).anchor(0, 0.3);
    m_digits =
        put(this, NumberLabel::create("", "battleNumber/gold.png", 49, 60, '0')).anchor(0, 0).at(30, 0);
    m_word = putPicture(this, "battleNumber/lianji.png").at(100, 0);
    setVisible(false);
    return true;
}

void DoubleHit::setHitCount(int count)
{
    m_count = count;
    m_digits->setText(std::to_string(count));
    // The word stands right behind the digits, so it is placed after the new text has set their
    // width.
    m_word->setPositionX(m_digits->getPositionX() + m_digits->getContentSize().width);
    setVisible(true);
    runEffect_ShakeScale(this, 1.1f, 0.05f, 1);
    unschedule(&DoubleHit::endCombo);
    scheduleOnce(&DoubleHit::endCombo, 3);
}

void DoubleHit::endCombo()
{
    m_count = 0;
    setVisible(false);
}
