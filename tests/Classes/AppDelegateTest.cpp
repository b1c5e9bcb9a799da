#include "AppDelegate.h"

#include "engine/scene/Director.h"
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
    EXPECT_EQ(Application::get(), application);
    EXPECT_EQ(View::get().getFrameSize(), (Size{1280, 720}));
    EXPECT_TRUE(View::IsOpenViewExternMode());

    application->enterBackground();
    application->enterForeground();
    application->enterForeground();
    EXPECT_EQ(Director::get().getAnimationInterval(), 0.01666666753590107);

    Application::end();
    Director::get().setView(nullptr);
    View::get().setFrameSize(before.width, before.height);
}
