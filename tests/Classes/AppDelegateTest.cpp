/*
 * Starts the application through the native call that the Java renderer makes, and follows it
 * through a second surface, the background and the foreground. One test holds all of this because
 * application, view and dispatchers are shared by the whole process, and it puts the view back at
 * its end.
 */
#include "AppDelegate.h"

#include "engine/input/HeldKeys.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Director.h"
#include "engine/scene/Node.h"
#include "engine/scene/View.h"

#include <gtest/gtest.h>

#include <jni.h>

extern "C" void Java_engine_Renderer_nativeInit(JNIEnv*, jobject, jint width, jint height);

TEST(AppDelegate, ASurfaceThatIsMadeAgainLaunchesNothing)
{
    const Size before = View::get().getFrameSize();
    Java_engine_Renderer_nativeInit(nullptr, nullptr, 1280, 720);
    Application* application = Application::get();
    Java_engine_Renderer_nativeInit(nullptr, nullptr, 800, 480);
    // The second call must keep both the application and the first size, though its surface
    // measures 800 by 480.
    EXPECT_EQ(Application::get(), application);
    EXPECT_EQ(View::get().getFrameSize(), (Size{1280, 720}));
    EXPECT_TRUE(View::IsOpenViewExternMode());

    struct Held : Node, TouchDelegate, KeyDelegate
    {
        // The assignment also gives the result: true claims the touch, so the stick hears of its
        // cancellation later.
        bool touchBegan(Touch*) override { return isHeld = true; }
        void touchCancelled(Touch*) override { isHeld = false; }
        void onPSPOprateButtonDir(int, int pressed) override { isPushed = pressed; }
        bool isHeld = false, isPushed = false;
    };
    const RefPtr<Held> stick = created(new Held);
    TouchDispatcher::get().addTargeted(stick, 0, true);
    for (int finger : {0, 1}) TouchDispatcher::get().begin(finger, {});
    KeyDispatcher::get().add(stick.get());
    for (int key : {AndroidKey::Right, AndroidKey::L1}) KeyDispatcher::get().deliver(key);
    EXPECT_TRUE(stick->isHeld && stick->isPushed);
    // Going to the background must cancel the touches and release the keys, or the stick would
    // stay held after the return.
    application->enterBackground();
    EXPECT_FALSE(stick->isHeld) << "nobody tells when a finger leaves meanwhile";
    EXPECT_FALSE(stick->isPushed || HeldKeys::get().contains(AndroidKey::L1)) << "nor when a key comes up";
    TouchDispatcher::get().remove(stick);
    application->enterForeground();
    application->enterForeground();
    // Coming back twice must leave the usual sixtieth of a second. The digits are those of 1/60 as
    // a float, widened to double.
    EXPECT_EQ(Director::get().getAnimationInterval(), 0.01666666753590107);

    Application::end();
    Director::get().setView(nullptr);
    View::get().setFrameSize(before.width, before.height);
}
