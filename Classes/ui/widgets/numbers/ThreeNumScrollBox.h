#pragma once

#include "ui/widgets/numbers/NumWheels.h"

// A frame with three wheels, for a number from 0 to 999:
//
//     put(this, m_count = ThreeNumScrollBox::create()).at(59, 121);
//     m_count->setEventCallback(this, &BuyPanel::onCount);
class ThreeNumScrollBox : public NumWheels
{
public:
    static ThreeNumScrollBox* create();
    static ThreeNumScrollBox* createSpaced();   // with a little room between the wheels
    bool init(bool isSpaced);
    bool touchBegan(Touch* touch) override;   // nothing behind it is touched
};
