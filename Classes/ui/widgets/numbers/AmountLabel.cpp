/*
 * Compares the owned amount with the last shown one on each update, and renews text, colour and
 * layout through show when they differ. A price takes the same path, since a change in money may
 * turn it red or back.
 */
#include "ui/widgets/numbers/AmountLabel.h"

#include "engine/actions/Actions.h"
#include "ui/widgets/Pictures.h"

AmountLabel* AmountLabel::createPurse(Money money, AmountStyle style)
{
    return created(new AmountLabel, std::move(money), std::nullopt, std::move(style));
}

AmountLabel* AmountLabel::createPrice(Money money, int64_t price, AmountStyle style)
{
    return created(new AmountLabel, std::move(money), price, std::move(style));
}

bool AmountLabel::init(Money money, std::optional<int64_t> price, AmountStyle style)
{
    m_money = std::move(money);
    m_price = price;
    m_style = std::move(style);
    m_label = label("", m_style.fontSize);
    Sprite* icon = m_money.icon.empty() ? nullptr : orRoom(Sprite::create(m_money.icon), {36, 36});
    if (!Line::init({icon, m_label}, m_style.gap, m_style.across)) return false;
    show();
    scheduleUpdate();
    return true;
}

void AmountLabel::setPrice(int64_t each, int count)
{
    // 250 each for 3 gives 750, which is red for a player with 700.
    m_price = each * count;
    show();
}

// Looking is cheap, and so no currency needs a notice of its own.
void AmountLabel::update(float)
{
    if (m_money.owned() == m_owned) return;
    show();
    if (m_style.blink) blink(*m_style.blink);
}

void AmountLabel::show()
{
    // Remembered here, or update would show and blink again on each frame.
    m_owned = m_money.owned();
    m_label->setText(m_style.format ? m_style.format(getAmount()) : std::to_string(getAmount()));
    m_label->setColor(isAffordable() ? m_style.color : Red);
    layOut();
}

void AmountLabel::blink(Color3 color)
{
    // A new change restarts the blinking; each of the two rounds lasts a second and ends in show,
    // which brings the right colour back.
    stopAllActions();
    Action* once = act::sequence(
        {act::wait(0.5f), act::call(this, [=, this] { m_label->setColor(color); }), act::wait(0.5f),
         act::call(this, &AmountLabel::show)});
    runAction(act::repeat(once, 2));
}
