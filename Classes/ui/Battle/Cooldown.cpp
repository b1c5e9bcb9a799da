/*
 * Counts down in steps of one second, showing the number and tinting the given pictures until it
 * reaches zero, then turns them white and calls the handler.
 */
#include "ui/Battle/Cooldown.h"

#include "engine/text/NumberLabel.h"

Cooldown* Cooldown::create(Color3 tint, std::vector<Node*> pictures, Handler<> onOver)
{
    return created(new Cooldown, tint, std::move(pictures), std::move(onOver));
}

bool Cooldown::init(Color3 tint, std::vector<Node*> pictures, Handler<> onOver)
{
    m_tint = tint;
    // Held weakly, because a picture may be destroyed earlier; show skips those and null ones.
    m_pictures.assign(pictures.begin(), pictures.end());
    m_onOver = std::move(onOver);
    m_digits =
        put(this, NumberLabel::create("", "skillUi/skill_cd_time.png", 20, 26, '0')).anchor(0.5f, 0.5f);
    setVisible(false);
    return true;
}

void Cooldown::start(int seconds)
{
    m_secondsLeft = seconds;
    show();
    // Without this a restart would keep the old timer's rhythm or add a second one.
    unschedule(&Cooldown::countDown);
    schedule(&Cooldown::countDown, 1);
}

void Cooldown::countDown()
{
    --m_secondsLeft;
    show();
    if (isCooling()) return;
    // Stopped before the handler runs, so that the handler may call start again.
    unschedule(&Cooldown::countDown);
    m_onOver();
}

void Cooldown::show()
{
    setVisible(isCooling());
    m_digits->setText(std::to_string(m_secondsLeft));
    for (const WeakPtr<Node>& picture : m_pictures)
        if (picture) picture->setColor(isCooling() ? m_tint : White);
}
