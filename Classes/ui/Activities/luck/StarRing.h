#pragma once

#include "engine/scene/Node.h"

#include <bitset>

// Nine places for stars around its own place. A lit star flares up there, and then twinkles further in.
class StarRing : public Node
{
public:
    static constexpr int Slots = 9;
    using Stars = std::bitset<Slots>;

    static StarRing* create();
    bool init() override;

    void light(Stars stars, bool flares);   // those that were lit before stay so
    void hideTwinkles() { m_twinkles->removeAllChildren(); }
    void clear();
    int getLitCount() const { return int(m_lit.count()); }
    bool isBusy() const { return m_isBusy; }

private:
    void addEffects(Node* layer, Stars slots, int effect);
    void showEffect();
    void burstOldStars();
    void clearBursts() { m_bursts->removeAllChildren(); }
    void stopStarEffect();

    Stars m_lit, m_new, m_again;
    bool m_isBusy = false;
    Node *m_stars = nullptr, *m_flares = nullptr, *m_twinkles = nullptr, *m_bursts = nullptr;
    WeakPtr<Node> m_halo;
};
