/*
 * Passes account and payment requests to static methods of the Java activity, and its reports back
 * to the game's handlers. ShowGamePlatformLogin keeps both handlers in globals, which the login
 * and logout reports then call; until it has run, they answer false. A logout tag waits in a
 * global too, because the Java report carries none. Further native functions let Java ask for the
 * app, area, role and platform sign.
 */
#include "common/platform/GamePlatform.h"

#include "engine/base/Log.h"
#include "engine/java/Jni.h"
#include "game/world/World.h"

// A macro, so that the function and line in the log are those of the place that uses it.
#define TRACE()                                                                                              \
    platformLog(LogPriority::Info, "DOVIVA", "the fun is %s the line is %d\n", __PRETTY_FUNCTION__, __LINE__)

namespace
{
LOGIN_CALLBACK g_pLoginCallBackFun = nullptr;
LOGOUT_CALLBACK g_pLogoutCallBackFun = nullptr;
void* pLogout = nullptr;   // for the next logout report

// Calls nothing when the lookup tests false. The arguments pass through C varargs unchecked, so
// their types must match the signature: (IDI)V takes int, double, int.
template <class... Arguments>
void callActivity(const char* name, const char* signature, Arguments... arguments)
{
    if (JavaMethod method{"vn/vqj/zt/GameActivity", name, signature})
        method.env->CallStaticVoidMethod(method.type, method.id, arguments...);
}
}

const char* GamePlatform::GetGamePlatformSign()
{
    TRACE();
    return "tirn";
}

void GamePlatform::ShowGamePlatformLogin(LOGIN_CALLBACK login, LOGOUT_CALLBACK logout)
{
    TRACE();
    callActivity("ShowPlatformLogin", "()V");
    g_pLoginCallBackFun = login;
    g_pLogoutCallBackFun = logout;
}

void GamePlatform::GamePlatformLogout(void* tag)
{
    callActivity("ShowPlatformLogout", "()V");
    pLogout = tag;
}

void GamePlatform::ShowGamePlatformCenter()
{
    callActivity("ShowPlatformCenter", "()V");
}

void GamePlatform::EntryGame()
{
    callActivity("EntryGame", "()V");
}

void GamePlatform::OutGame()
{
    callActivity("OutGame", "()V");
}

void GamePlatform::ShowGamePlatformBuy(int item, double amount, int area)
{
    callActivity("PlatformPay", "(IDI)V", item, amount, area);
}

bool GamePlatform::GamePlatformLoginCallBack(const char* token)
{
    TRACE();
    return g_pLoginCallBackFun && g_pLoginCallBackFun(token);
}

bool GamePlatform::GamePlatformLogoutCallBack(void* tag)
{
    if (!g_pLogoutCallBackFun) return false;
    // A kept tag goes before the caller's and is used up here, so a second report gets the
    // caller's own. Without a handler the return above leaves it waiting.
    if (pLogout) tag = std::exchange(pLogout, nullptr);
    return g_pLogoutCallBackFun(tag);
}

extern "C" {
// JNI finds these functions by name, package and class included, so renaming one side alone breaks
// the link.
JNIEXPORT jboolean JNICALL
Java_vn_vqj_zt_GameActivity_nativeGamePlatformLoginCallBack(JNIEnv* env, jobject, jstring token)
{
    TRACE();
    std::string text = fromJava(env, token);
    platformLog(LogPriority::Info, "DOVIVA", "nativeLoginCallback");
    return GamePlatform::GamePlatformLoginCallBack(text.c_str());
}

JNIEXPORT jboolean JNICALL Java_vn_vqj_zt_GameActivity_nativeGamePlatformLogoutCallBack(JNIEnv*, jobject)
{
    TRACE();
    return GamePlatform::GamePlatformLogoutCallBack(nullptr);
}

JNIEXPORT jstring JNICALL Java_vn_vqj_zt_GameActivity_nativeGamePlatformLoginGetAppID(JNIEnv* env, jobject)
{
    TRACE();
    return toJava(env, PLATFORM_APP);
}

JNIEXPORT jstring JNICALL Java_vn_vqj_zt_GameActivity_nativeGamePlatformLoginGetAppKey(JNIEnv* env, jobject)
{
    TRACE();
    return toJava(env, PLATFORM_APP);
}

JNIEXPORT jint JNICALL Java_vn_vqj_zt_GameActivity_nativeGamePlatformGetareaId(JNIEnv*, jobject)
{
    TRACE();
    return GetVelmarAreaId();
}

JNIEXPORT jint JNICALL Java_vn_vqj_zt_GameActivity_nativeGamePlatformGetroleId(JNIEnv*, jobject)
{
    TRACE();
    return GetVelmarPlayerBaseId();
}

JNIEXPORT jstring JNICALL Java_vn_vqj_zt_GameActivity_nativeGamePlatformGetptCode(JNIEnv* env, jobject)
{
    return toJava(env, GamePlatform::GetGamePlatformSign());
}
}
