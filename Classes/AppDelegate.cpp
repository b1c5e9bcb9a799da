/*
 * Brings the game up from the Java renderer and takes it through its rests in the background. The
 * native call hands the surface size to surfaceCreated, which gives the engine a way to make the
 * delegate, and launch sets the view before it runs the first scene. Going to the background and
 * coming back mirror each other and share m_restsSince, the moment when the rest began.
 */
#include "AppDelegate.h"

#include "engine/audio/Audio.h"
#include "engine/base/Clock.h"
#include "engine/input/HeldKeys.h"
#include "engine/scene/Director.h"
#include "engine/scene/Rest.h"
#include "engine/scene/View.h"
#include "game/world/World.h"
#include "ui/Updater/GameLogo.h"

#include <jni.h>

void AppDelegate::surfaceCreated(int width, int height)
{
    Application::surfaceCreated(width, height, []() -> Application* { return new AppDelegate; });
}

AppDelegate::~AppDelegate()
{
    World::shutdown();
    Audio::get().end();
}

bool AppDelegate::launch()
{
    Director& director = Director::get();
    director.setView(&View::get());
    director.setAnimationInterval(1.0f / 60);
    View::get().setDesignSize(960, 640, View::ShowAll);
    director.runScene(GameLogo::scene());
    return true;
}

void AppDelegate::enterBackground()
{
    World::getInstance()->pause();
    View::get().cancelTouches();   // nobody tells when a finger leaves meanwhile, or a key comes up
    HeldKeys::get().letGo();
    Director::get().stopAnimation();
    m_restsSince = clockTicks();
    Audio::get().pauseBackgroundMusic();
    Audio::get().pauseAllEffects();
}

void AppDelegate::enterForeground()
{
    World::getInstance()->resume();
    Director::get().startAnimation();
    // Taking the value out makes a rest count once, and a return without a rest makes up for
    // nothing. 2,500,000 ticks become 2.5.
    if (const auto since = std::exchange(m_restsSince, std::nullopt))
        makeUpFor(float(clockTicks() - *since) / 1'000'000);
    Audio::get().resumeBackgroundMusic();
    Audio::get().resumeAllEffects();
}

extern "C" JNIEXPORT void JNICALL Java_engine_Renderer_nativeInit(JNIEnv*, jobject, jint width, jint height)
{
    AppDelegate::surfaceCreated(width, height);
}
