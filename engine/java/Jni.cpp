/*
 * Links the engine with Java in both directions. The VM is remembered when the library loads, and
 * code that has no environment at hand asks it for that of the calling thread, which is null on a
 * thread the VM does not know. Tasks from Java pass through the scheduler to the main thread,
 * while a static method is looked up by an object whose constructor opens a frame of local
 * references and whose destructor closes it.
 */
#include "engine/java/Jni.h"

#include "engine/base/Log.h"
#include "engine/scene/Scheduler.h"

namespace
{
JavaVM* javaVM = nullptr;

JNIEnv* environment()
{
    void* env = nullptr;
    return javaVM && javaVM->GetEnv(&env, JNI_VERSION_1_4) == JNI_OK ? static_cast<JNIEnv*>(env) : nullptr;
}
}

void setJavaVM(JavaVM* vm)
{
    javaVM = vm;
}

extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* vm, void*)
{
    setJavaVM(vm);
    return JNI_VERSION_1_4;
}

// Runs a Runnable on the engine's thread, in the next frame.
extern "C" JNIEXPORT void JNICALL Java_engine_Support_runOnEngineThread(JNIEnv* env, jclass, jobject task)
{
    // `task` arrives as a local reference, which dies when this native call returns, so the lambda
    // carries a global one and deletes it after the run.
    runOnMainThread([task = env->NewGlobalRef(task)] {
        JNIEnv* env = environment();
        if (!env) return;
        env->PushLocalFrame(32);
        env->CallVoidMethod(task, env->GetMethodID(env->FindClass("java/lang/Runnable"), "run", "()V"));
        env->ExceptionDescribe();   // prints and clears
        env->PopLocalFrame(nullptr);
        env->DeleteGlobalRef(task);
    });
}

// Both ways lead through Java's own converter: JNI's text functions write characters beyond the first 65,536
// in a form that is no UTF-8.

std::string fromJava(JNIEnv* env, jstring text)
{
    if (!text) return "";
    jmethodID getBytes = env->GetMethodID(env->GetObjectClass(text), "getBytes", "(Ljava/lang/String;)[B");
    auto bytes = static_cast<jbyteArray>(env->CallObjectMethod(text, getBytes, env->NewStringUTF("UTF-8")));
    std::string result(env->GetArrayLength(bytes), 0);
    env->GetByteArrayRegion(bytes, 0, result.size(), reinterpret_cast<jbyte*>(result.data()));
    return result;
}

jstring toJava(JNIEnv* env, const std::string& text)
{
    jbyteArray bytes = env->NewByteArray(text.size());
    env->SetByteArrayRegion(bytes, 0, text.size(), reinterpret_cast<const jbyte*>(text.data()));
    jclass type = env->FindClass("java/lang/String");
    jmethodID fromBytes = env->GetMethodID(type, "<init>", "([BLjava/lang/String;)V");
    return static_cast<jstring>(env->NewObject(type, fromBytes, bytes, env->NewStringUTF("UTF-8")));
}

JavaMethod::JavaMethod(const char* className, const char* name, const char* signature) : env(environment())
{
    if (env)
    {
        env->PushLocalFrame(32);
        type = env->FindClass(className);
        if (type) id = env->GetStaticMethodID(type, name, signature);
        // A failed lookup leaves an exception pending, and hardly any JNI call is allowed until it
        // is cleared.
        env->ExceptionClear();
    }
    if (!id) logLine("No Java method %s.%s%s", className, name, signature);
}

JavaMethod::~JavaMethod()
{
    // Without an environment the constructor opened no frame, so there is none to close.
    if (!env) return;
    env->ExceptionDescribe();   // prints and clears
    env->PopLocalFrame(nullptr);
}
