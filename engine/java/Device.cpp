#include "engine/java/Device.h"

#include "engine/base/Log.h"
#include "engine/base/Object.h"
#include "engine/files/Files.h"
#include "engine/java/Jni.h"

#include <optional>

namespace
{
std::string g_apkPath, g_sharedFolder = "/sdcard/";
Handler<bool> g_onSignatureChecked;

struct PooledText : Object
{
    std::string text;
};

jlong callLong(const char* name)
{
    JavaMethod method("engine/Support", name, "()J");
    return method ? method.env->CallStaticLongMethod(method.type, method.id) : 0;
}

std::optional<std::string> callText(const char* name)
{
    JavaMethod method("engine/Support", name, "()Ljava/lang/String;");
    if (!method) return std::nullopt;
    jobject text = method.env->CallStaticObjectMethod(method.type, method.id);
    return fromJava(method.env, static_cast<jstring>(text));
}

const char* callPooledText(const char* name)
{
    std::optional<std::string> text = callText(name);
    if (!text) return nullptr;
    auto* pooled = new PooledText;
    pooled->autorelease();
    pooled->text = *text;
    return pooled->text.c_str();
}

bool callWith(const char* name, const char* text)
{
    JavaMethod method("engine/Support", name, "(Ljava/lang/String;)V");
    if (!method) return false;
    method.env->CallStaticVoidMethod(method.type, method.id, toJava(method.env, text));
    return !method.env->ExceptionCheck();
}
}

extern "C" JNIEXPORT void JNICALL Java_engine_Support_nativeSetSdcardPath(JNIEnv* env, jclass, jstring path)
{
    Files::get().setStorageRoot(fromJava(env, path));
}

extern "C" JNIEXPORT void JNICALL Java_engine_Support_nativeSetApkPath(JNIEnv* env, jclass, jstring path)
{
    setApkPath(fromJava(env, path));
}

extern "C" JNIEXPORT void JNICALL
Java_engine_Support_nativeSignatureChecked(JNIEnv*, jclass, jboolean isSignedAsInstalled)
{
    std::exchange(g_onSignatureChecked, {})(isSignedAsInstalled);
}

extern "C" JNIEXPORT void JNICALL Java_engine_Support_log(JNIEnv* env, jclass, jstring line)
{
    logLine("%s", fromJava(env, line).c_str());
}

int getSDCardFreeSpaceJNI()
{
    return int(callLong("getSDCardFreeSpace"));
}

int getDataFreeSpaceJNI()
{
    return int(callLong("getDataFreeSpace"));
}

const char* getVersionNameJNI()
{
    return callPooledText("getVersionName");
}

void InstallApkJNI(const char* path)
{
    callWith("InstallApk", path);
}

std::string getSdcardPath()
{
    return Files::get().getSystemWritablePath();
}

void checkSignatureJNI(const char* path, const Handler<bool>& onChecked)
{
    g_onSignatureChecked = onChecked;
    if (!callWith("checkSignature", path)) onChecked(false);
}

std::string getApkPath()
{
    return g_apkPath;
}

void setApkPath(const std::string& path)
{
    g_apkPath = path;
}

std::string getSharedFolder()
{
    return g_sharedFolder;
}

void setSharedFolder(const std::string& folder)
{
    g_sharedFolder = folder;
}

const char* getDeviceBrand()
{
    return "Windows";
}

const char* getDeviceModel()
{
    return "Windows";
}

const char* getVersionName()
{
    return "1.0.0";
}

const char* getImei()
{
    return "c4m1x5x8q8o5c4v4";
}

int getCodePackType()
{
    return Files::get().exists("/@LitePack") ? 0 : 1;
}

const char* getAppDataPathJNI()
{
    return callPooledText("getAppDataPath");
}

std::string getUniqueId()
{
    return callText("getUniqueID").value_or("");
}

const char* getImeiJNI()
{
    return callPooledText("getImei");
}

const char* getPhoneNumberJNI()
{
    return callPooledText("getPhoneNumber");
}

const char* getDeviceModelJNI()
{
    return callPooledText("getDeviceModel");
}

const char* getDeviceBrandJNI()
{
    return callPooledText("getDeviceBrand");
}

void VisitURLJNI(const char* url)
{
    callWith("VisitURL", url);
}

long long getTotalMemoryJNI()
{
    return callLong("getTotalMemory");
}

bool getisWifiOpenJNI()
{
    JavaMethod method("engine/Support", "isWifOpen", "()Z");
    return method && method.env->CallStaticBooleanMethod(method.type, method.id);
}

void startRecord(const char* path)
{
    callWith("startRecord", path);
}

int stopRecord()
{
    JavaMethod method("engine/Support", "stopRecord", "()I");
    return method ? method.env->CallStaticIntMethod(method.type, method.id) : 0;
}

std::string getFilePath()
{
    return callText("getRecorderPath").value_or("");
}

void play(const char* path)
{
    platformLog(LogPriority::Debug, "DOVIVA", "play %s", path);
    callWith("play", path);
    platformLog(LogPriority::Debug, "DOVIVA", "play done");
}

void stopPlay()
{
    if (JavaMethod method{"engine/Support", "stopPlay", "()V"})
        method.env->CallStaticVoidMethod(method.type, method.id);
}
