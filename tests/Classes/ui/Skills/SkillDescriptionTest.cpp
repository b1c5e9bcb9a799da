/*
 * Checks the text that scales a damage number and the silver price in a skill's description, which
 * changes colour with the purse.
 */
#include "ui/Skills/SkillDescription.h"

#include "game/items/ItemAttribute.h"
#include "tests/WindowStage.h"
#include "ui/Skills/SkillTexts.h"
#include "ui/widgets/texts/Colors.h"

TEST(SkillDescription, DamageIsWrittenShortAndDoesNotOverflow)
{
    // 301 * 5000 / 10000 = 150.5, so the factor counts ten-thousandths and the fraction is kept.
    EXPECT_EQ(scaledDamageText(301, 5000), "150.5");
    // The product is 5,000,000,000, more than 32 bits hold, before it comes down to 500000.
    EXPECT_EQ(scaledDamageText(200'000, 25'000), "500000");
}

// The purse changes after the reply to an upgrade, which redraws the skill.
TEST_F(WindowStage, ASkillThatCanBePaidForByNowIsNoLongerRed)
{
    player().silver = 749;
    Node* skill = put(world().getScene(), SkillDescription::create({0, 0, 860, 270}, 10101, 1, {}));
    const Label* price = findLabel(skill, text(SkillText::NeedsSilver) + "750");
    ASSERT_TRUE(price);
    EXPECT_EQ(price->getColor(), Red);
    player().silver = 750;
    step();
    EXPECT_NE(price->getColor(), Red);
}
