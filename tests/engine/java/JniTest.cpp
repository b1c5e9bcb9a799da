/*
 * Sends texts to Java's own classes and back, and calls static methods looked up by class, name
 * and signature, some of which do not exist.
 */
#include "engine/java/Jni.h"

#include "tests/Java.h"

using JniTest = WithJava;

TEST_F(JniTest, TextsKeepEveryCharacter)
{
    JavaMethod concat("java/lang/String", "valueOf", "(Ljava/lang/Object;)Ljava/lang/String;");
    ASSERT_TRUE(concat);
    // The middle text has a zero byte inside, so its length of 3 is given; without it the string
    // would end after the "a".
    for (const std::string& text :
         {std::string("Tiếng Việt 中文 😀 %s"), std::string("a\0b", 3), std::string()})
    {
        jobject back = concat.env->CallStaticObjectMethod(concat.type, concat.id, toJava(concat.env, text));
        EXPECT_EQ(fromJava(concat.env, static_cast<jstring>(back)), text);
    }
    EXPECT_EQ(fromJava(concat.env, nullptr), "");
}

TEST_F(JniTest, AFailedCallLeavesTheNextOneUnharmed)
{
    auto parse = [](const std::string& text) {
        JavaMethod method("java/lang/Integer", "parseInt", "(Ljava/lang/String;)I");
        return method.env->CallStaticIntMethod(method.type, method.id, toJava(method.env, text));
    };
    EXPECT_FALSE(JavaMethod("no/such/Class", "parseInt", "(Ljava/lang/String;)I"));
    EXPECT_FALSE(JavaMethod("java/lang/Integer", "noSuchMethod", "()V"));
    EXPECT_FALSE(JavaMethod("java/lang/Integer", "parseInt", "()V"));
    EXPECT_EQ(parse("12"), 12);
    // Java throws here; the exception must be gone before 13 is parsed.
    EXPECT_EQ(parse("no number"), 0);
    EXPECT_EQ(parse("13"), 13);
}
