#include "AppDelegate.h"

#include "engine/base/Log.h"
#include "engine/scene/View.h"

#include <jni.h>

AppDelegate& AppDelegate::get()
{
    static auto& delegate = *new AppDelegate;
    return delegate;
}

void AppDelegate::surfaceCreated(int width, int height)
{
    if (std::exchange(m_launched, true)) return;
    View::get().setFrameSize(width, height);
    launch();
}

void AppDelegate::launch()
{
    NOT_BUILT("the logo, and the game behind it");
}

extern "C" JNIEXPORT void JNICALL Java_engine_Renderer_nativeInit(JNIEnv*, jobject, jint width, jint height)
{
    AppDelegate::get().surfaceCreated(width, height);
}
