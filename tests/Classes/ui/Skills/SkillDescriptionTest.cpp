#include "ui/Skills/SkillDescription.h"

#include <gtest/gtest.h>

TEST(SkillDescription, DamageIsWrittenShortAndDoesNotOverflow)
{
    EXPECT_EQ(scaledDamageText(301, 5000), "150.5");
    EXPECT_EQ(scaledDamageText(200'000, 25'000), "500000");
}
