/*
 * Checks that list texts in a skill message become number lists, that parsing twice does not
 * append, and that an empty text gives an empty list.
 */
#include "game/records/SkillInfo.h"

#include "proto/GetSkillInfoProto.pb.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

TEST(SkillInfo, ReadsTheListsInItsTexts)
{
    SkillInfo skill;
    proto::SkillInfo::SkillInfo message;
    message.set_invincibility("100,200#300");
    message.set_intensity("5##7#");
    for (int i = 0; i < 2; ++i) skill.parser(message);
    EXPECT_THAT(skill.invincibility, ElementsAre(ElementsAre(100, 200), ElementsAre(300)));
    // Each empty piece counts as 0, also the one after the last separator.
    EXPECT_THAT(skill.intensity, ElementsAre(5, 0, 7, 0));

    skill.parser({});
    EXPECT_THAT(skill.invincibility, IsEmpty());
    EXPECT_THAT(skill.intensity, IsEmpty());
}
