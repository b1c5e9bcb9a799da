/*
 * Gives a control two listeners, destroys the first, and checks that sending the event passes it
 * over and still reaches the second with the control as sender.
 */
#include "engine/widgets/Control.h"

#include <gtest/gtest.h>

TEST(Control, TellsEveryListenerThatIsStillThere)
{
    struct Listener : Object
    {
        void onChange(Object* sender) { last = sender; }
        Object* last = nullptr;
    };
    RefPtr<Control> control = created(new Control);
    Listener kept;
    auto* gone = new Listener;
    control->onValueChanged({gone, &Listener::onChange});
    control->onValueChanged({&kept, &Listener::onChange});
    gone->release();
    control->sendValueChanged();
    EXPECT_EQ(kept.last, control);
}
