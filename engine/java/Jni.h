#pragma once

#include <jni.h>

#include <string>

// The Java VM that the library was loaded by; null at its end. Without one no Java method is found.
void setJavaVM(JavaVM* vm);

std::string fromJava(JNIEnv* env, jstring text);   // in UTF-8; null becomes empty
jstring toJava(JNIEnv* env, const std::string& text);

// A static Java method, for one call on the engine's thread:
//
//     if (JavaMethod pay{"vn/vqj/zt/GameActivity", "PlatformPay", "(IDI)V"})
//         pay.env->CallStaticVoidMethod(pay.type, pay.id, 1, 9.5, 3);
//
// A method that is missing is logged, and so is one that throws, whose call answers 0. What the call leaves
// in the VM is released with this object.
class JavaMethod
{
public:
    JavaMethod(const char* className, const char* name, const char* signature);
    JavaMethod(const JavaMethod&) = delete;
    JavaMethod& operator=(const JavaMethod&) = delete;
    ~JavaMethod();
    explicit operator bool() const { return id; }

    JNIEnv* env = nullptr;
    jclass type = nullptr;
    jmethodID id = nullptr;
};
