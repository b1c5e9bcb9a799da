#pragma once

#include "engine/scene/CoverLayer.h"
#include "ui/Siege/SiegeRecords.h"

// A box beside a stronghold on the war map, with its holder, its HP and who fights there. The box floats on
// the scene for as long as this layer lasts, which keeps the touch that closes it from everybody else.
class CityFightTip : public CoverLayer
{
public:
    static CityFightTip* create(const FortifiedPoint& stronghold, Point point, bool withOrder);
    CityFightTip(const FortifiedPoint& stronghold, Point point, bool withOrder);

    bool touchBegan(Touch* touch) override;
    void onEnter() override;
    void onExit() override;

private:
    Node* __drawContent();
    Node* createOrder(bool isOwn);

    const FortifiedPoint m_stronghold;
    const Point m_point;
    const bool m_withOrder;
};
