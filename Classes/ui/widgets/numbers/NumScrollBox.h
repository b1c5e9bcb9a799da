#pragma once

#include "ui/widgets/buttons/UIMenuItem.h"
#include "ui/widgets/numbers/NumWheels.h"

// A dialog that asks for a number from 0 to 999. Its buttons call their handlers, which have to close it; OK
// waits until the wheels rest.
class NumScrollBox : public Layer
{
public:
    static NumScrollBox* create();   // null when its layout has no buttons
    bool init() override;

    int getNumValue() const { return m_wheels->getNumValue(); }
    template <class Owner, class Function>
    void setOkButtonHandler(Owner* owner, Function function)
    {
        m_ok->setClick({owner, function});
    }
    template <class Owner, class Function>
    void setCancelButtonHandler(Owner* owner, Function function)
    {
        m_cancel->setClick({owner, function});
    }
    void setTouchPriority(int priority) override;
    bool touchBegan(Touch* touch) override { return isShown(); }   // nothing behind it is touched

private:
    void adjustOkButton();

    UIMenuItem *m_ok = nullptr, *m_cancel = nullptr;
    NumWheels* m_wheels = nullptr;
};
