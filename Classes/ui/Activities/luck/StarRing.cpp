/*
 * Shows lit stars in steps driven by timers. light sorts the slots into new ones and ones lit
 * before, and the scheduled methods then play the effects on separate layers, so that each kind
 * can be emptied by itself. The ring counts as busy from light until stopStarEffect, and the set
 * of lit slots grows until clear empties it.
 */
#include "ui/Activities/luck/StarRing.h"

#include "common/nodes/NodeEffects.h"
#include "common/text/Format.h"
#include "engine/scene/Sprite.h"
#include "ui/widgets/Effects.h"

#include <cmath>

namespace
{
constexpr float OuterRadius = 148, InnerRadius = 75, Step = 0.62831852f;
constexpr float Rotations[StarRing::Slots] = {54, 15, -18, -60, -95, -130, -165, -200, -230};
constexpr int BurstEffect = 164, HaloEffect = 173, FlareEffect = 174, GatherEffect = 175;

// A step is 36 degrees, counted from the bottom. Slot 0 lies at about (87, -120) on the outer
// circle and slot 4 at the top; the tenth place, at the bottom, stays empty.
Point placeOf(int slot, float radius)
{
    return {radius * std::sin((slot + 1) * Step), -radius * std::cos((slot + 1) * Step)};
}
}

StarRing* StarRing::create()
{
    return created(new StarRing);
}

bool StarRing::init()
{
    for (int slot = 0; slot < Slots; ++slot)
        put(this, Sprite::createWithFrameName("singleStarBg.png")).at(placeOf(slot, OuterRadius));
    for (Node** layer : {&m_stars, &m_flares, &m_twinkles, &m_bursts})
        *layer = put(this, Node::create()).z(2);
    return true;
}

void StarRing::light(Stars stars, bool flares)
{
    const Stars fresh = stars & ~m_lit;
    // This must be taken before m_lit grows. With slots 0 and 1 lit and 4 added, 0 and 1 come
    // again and only 4 is fresh.
    m_again = stars & m_lit;
    m_new = flares ? fresh : Stars();
    m_lit |= stars;
    m_isBusy = true;
    for (int slot = 0; slot < Slots; ++slot)
    {
        if (m_new[slot] || m_again[slot])
            put(m_stars, Sprite::createWithFrameName(formatText("star%d.png", slot + 1)))
                .at(placeOf(slot, OuterRadius));
        if (fresh[slot])
            put(m_twinkles, createAnimWithFrameFile("blind%03d.png", 0, 9, 10, true))
                .anchor(0.5f, 0.5f)
                .at(placeOf(slot, InnerRadius))
                .visible(false);
    }
    if (m_lit.all() && !m_halo) m_halo = putEffect(this, HaloEffect, {0, 2});
    scheduleOnce(&StarRing::showEffect, 0.3f);
    scheduleOnce(&StarRing::stopStarEffect, flares ? 1 : 0.2f);
}

void StarRing::addEffects(Node* layer, Stars slots, int effect)
{
    for (int slot = 0; slot < Slots; ++slot)
        if (slots[slot])
            Placed(putEffect(layer, effect, placeOf(slot, OuterRadius))).rotation(Rotations[slot]);
}

void StarRing::showEffect()
{
    addEffects(m_flares, m_new, FlareEffect);
    if (m_again.none()) return;
    addEffects(m_bursts, m_again, GatherEffect);
    // The gathering starts at 0.3 seconds, so the burst comes at 0.8, before stopStarEffect at 1
    // when there are flares.
    scheduleOnce(&StarRing::burstOldStars, 0.5f);
}

void StarRing::burstOldStars()
{
    clearBursts();
    m_stars->removeAllChildren();
    addEffects(m_bursts, m_again, BurstEffect);
    scheduleOnce(&StarRing::clearBursts, 0.8f);
}

// The bursts are left alone, as they may play on until clearBursts, about 1.6 seconds after light.
void StarRing::stopStarEffect()
{
    m_stars->removeAllChildren();
    m_flares->removeAllChildren();
    for (Node* twinkle : m_twinkles->getChildren()) twinkle->setVisible(true);
    m_new.reset();
    m_isBusy = false;
}

void StarRing::clear()
{
    for (Node* layer : {m_stars, m_twinkles, m_bursts}) layer->removeAllChildren();
    if (m_halo) m_halo->removeFromParent();
    m_halo = nullptr;
    m_lit.reset();
    m_again.reset();
}
