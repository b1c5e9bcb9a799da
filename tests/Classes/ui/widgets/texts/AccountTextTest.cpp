/*
 * Checks which account names, passwords and mail addresses are accepted, with samples on both
 * sides of each limit.
 */
#include "ui/widgets/texts/AccountText.h"

#include <gtest/gtest.h>

TEST(AccountTextTest, Accounts)
{
    // Both limits are inclusive, so lengths 3 and 5 pass while 2 and 6 fail.
    for (const char* text : {"abc", "a_1", "Zz9_0"}) EXPECT_TRUE(IsAccountValid(text, 3, 5)) << text;
    for (const char* text : {"ab", "abcdef", "a-b", "a b", "名"})
        EXPECT_FALSE(IsAccountValid(text, 3, 5)) << text;
}

TEST(AccountTextTest, PasswordsHaveOnlyLetters)
{
    EXPECT_TRUE(IsPasswordValid("abcXYZ", 6, 6));
    for (const char* text : {"abc", "abcdefg", "abcde1"}) EXPECT_FALSE(IsPasswordValid(text, 6, 6)) << text;
}

TEST(AccountTextTest, Addresses)
{
    // Three dots behind the @ still pass; a fourth is refused below.
    for (const char* text : {"mail@home.de", "1-a.b_c@d.e.f.g"}) EXPECT_TRUE(IsEmailValid(text)) << text;
    for (const char* text :
         {"a@.b", "a.@bc.d", "a@b.c.d.e.f", "a@b.", "ab.cd", "a@b@c.d", "a@bcd", "_a@b.c", "a b@c.d", "",
          "abcd@"})
        EXPECT_FALSE(IsEmailValid(text)) << text;
}
