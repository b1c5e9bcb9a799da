#include "app/Java.h"

#include "engine/base/Log.h"
#include "engine/files/Files.h"
#include "engine/java/Device.h"
#include "engine/java/Jni.h"

#include <dlfcn.h>

#include <cstdlib>
#include <filesystem>

namespace
{
constexpr const char* Activity = "vn/vqj/zt/GameActivity";

JavaVM* vm = nullptr;

// The game's library, which Java loads once more to find its native methods; the classes stand beside it.
std::filesystem::path gameLibrary()
{
    Dl_info info{};
    dladdr(reinterpret_cast<void*>(&setJavaVM), &info);
    return std::filesystem::absolute(info.dli_fname);
}

JNIEnv* createVM()
{
    // The VM gives the whole process the user's locale, and C code would read "0.5" by it. Java itself needs
    // UTF-8 for the names of files.
    setenv("LC_ALL", "C.UTF-8", true);
    void* library = dlopen(JAVA_VM, RTLD_NOW);
    if (!library) return nullptr;
    auto create = reinterpret_cast<decltype(&JNI_CreateJavaVM)>(dlsym(library, "JNI_CreateJavaVM"));

    std::string classes = "-Djava.class.path=" + (gameLibrary().parent_path() / "java").string();
    JavaVMOption options[] = {
        {classes.data(), nullptr},
        {const_cast<char*>("--enable-native-access=ALL-UNNAMED"), nullptr},   // newer ones ask for it
        {const_cast<char*>("-Xrs"), nullptr},                                 // signals stay with the program
        {const_cast<char*>("-Xmx64m"), nullptr},
        {const_cast<char*>("-XX:+UseSerialGC"), nullptr}};
    JavaVMInitArgs arguments{JNI_VERSION_1_4, std::size(options), options, false};
    void* env = nullptr;
    return create && create(&vm, &env, &arguments) == JNI_OK ? static_cast<JNIEnv*>(env) : nullptr;
}

bool startActivity(const std::string& storageRoot, const std::string& apkPath)
{
    JNIEnv* env = createVM();
    if (!env) return false;
    setJavaVM(vm);
    JavaMethod start(Activity, "start", "(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;)V");
    if (start)
        env->CallStaticVoidMethod(
            start.type, start.id, toJava(env, gameLibrary()), toJava(env, storageRoot), toJava(env, apkPath));
    return start && !env->ExceptionCheck();
}
}

void startJava(const std::string& storageRoot, const std::string& apkPath)
{
    const std::string shared = storageRoot + "/sdcard/";
    std::error_code ignored;
    std::filesystem::create_directories(shared, ignored);
    setSharedFolder(shared);
    if (startActivity(storageRoot, apkPath)) return;
    logLine("The game runs without Java");
    Files::get().setStorageRoot(storageRoot);
    setApkPath(apkPath);
}

std::string takePlatformNotes()
{
    JavaMethod take(Activity, "takeNotes", "()Ljava/lang/String;");
    if (!take) return "";
    return fromJava(take.env, static_cast<jstring>(take.env->CallStaticObjectMethod(take.type, take.id)));
}

void stopJava()
{
    if (!vm) return;
    setJavaVM(nullptr);
    vm->DestroyJavaVM();
    vm = nullptr;
}
