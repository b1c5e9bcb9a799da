/*
 * Checks a button that shows one of three pictures and rests for a second after a release, but not
 * after a cancelled touch.
 */
#include "ui/widgets/buttons/VirtualButton.h"

#include "tests/WidgetStage.h"

TEST_F(WidgetStage, AVirtualButtonRestsAfterEachPress)
{
    auto part = [](const char* name) { return Sprite::create(name); };
    Sprite *normal = part("plus.png"), *pressed = part("plus.png"), *cooldown = part("plus.png");
    put(scene, VirtualButton::createVirtualButton(1, cooldown, normal, pressed)).at(200, 200);
    // Each picture has its own bit, so a plain 1, 2 or 4 also proves the other two hidden.
    auto shown = [&] { return normal->isVisible() + 2 * pressed->isVisible() + 4 * cooldown->isVisible(); };
    tap(300, 300);
    EXPECT_EQ(shown(), 1);
    press(200, 200);
    EXPECT_EQ(shown(), 2);
    lift(300, 300);
    EXPECT_EQ(shown(), 4);
    wait(0.5f);
    // Refused while resting, and the rest isn't prolonged: it ends within 0.5 + 0.6 = 1.1 s.
    press(200, 200);
    lift(200, 200);
    EXPECT_EQ(shown(), 4);
    wait(0.6f);
    EXPECT_EQ(shown(), 1);
    press(200, 200);
    TouchDispatcher::get().cancel(0, {200, 200});
    EXPECT_EQ(shown(), 1);
    EXPECT_EQ(VirtualButton::createVirtualButton(1, nullptr, part("plus.png"), nullptr), nullptr);
}
