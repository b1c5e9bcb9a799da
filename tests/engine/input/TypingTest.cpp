#include "engine/input/Typing.h"

#include <gtest/gtest.h>

TEST(TypingTest, KeepsWhatCanBeSeen)
{
    EXPECT_EQ(tidied("a\tb\u00a0c\u3000d"), "a b c d");
    EXPECT_EQ(tidied("\ufeff\u202aCODE-\u200b17\u202c\r\n"), "CODE-17\n");
    EXPECT_EQ(tidied("Vie\u0323\u0302t 👩‍❤️‍👩 %s"), "Việt 👩‍❤️‍👩 %s");
}

TEST(TypingTest, TakesWholeLettersAway)
{
    for (const std::string letter :
         {"a", "ế", "e\u0302\u0301", "n\u0303", "名", "😀", "👍🏽", "👩‍❤️‍👩", "🇻🇳"})
    {
        std::string text = "🇯🇵" + letter;
        removeLastLetter(text);
        EXPECT_EQ(text, "🇯🇵") << letter;
        removeLastLetter(text);
        EXPECT_EQ(text, "") << letter;
        removeLastLetter(text);
        EXPECT_EQ(text, "");
    }
}
