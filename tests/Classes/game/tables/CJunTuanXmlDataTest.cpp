/*
 * Writes small versions of the army's configuration, loads them with LoadArmyXml and checks the
 * public tables that it fills. The first test has gaps in many places and shows which earlier
 * value fills each; the second has sections that are empty and shows what is still read and what
 * the call returns.
 */
#include "game/tables/CJunTuanXmlData.h"

#include "tests/Assets.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

TEST(CJunTuanXmlData, MissingValuesAreThoseOfTheRowBefore)
{
    Assets assets;
    assets.write(
        "config/juntuan.xm",
        "<juntuan><jianzhuEXP><junTuanEXP moJing='100:-5' jinBi='x'>"
        "<levelEXP level='1' levNeedEXP='10' menberUp='20'/><levelEXP level='2' "
        "levNeedEXP='30'/></junTuanEXP>"
        "<tuShuGuanEXP needJunTuanLev='3' jinBi='1|2'/></jianzhuEXP>"
        "<tuShuGuanDate><junTuanSkill sName='Strong'><skillDate skillLevel='1'/>"
        "<skillDate skillLevel='2' "
        "description='Stronger'/><skillDate/></junTuanSkill><junTuanSkill/></tuShuGuanDate>"
        "<shenXiangDate><canBai canBaiOpenTime='10:00-12:30'/></shenXiangDate></juntuan>");
    CJunTuanXmlData rules;
    EXPECT_TRUE(rules.LoadArmyXml());
    // The minus only separates, as it does in the opening time 10:00-12:30, so the second number
    // is 5 and not -5.
    EXPECT_THAT(rules.junTuan.moJing, ElementsAre(100, 5));
    // A text without any digits gives zeros.
    EXPECT_THAT(rules.junTuan.jinBi, ElementsAre(0, 0));
    EXPECT_EQ(rules.junTuan.levels.at(1).menberUp, 20);
    // The value is carried over even into an element of another name.
    EXPECT_THAT(rules.tuShuGuan.moJing, ElementsAre(100, 5));
    EXPECT_THAT(rules.tuShuGuan.jinBi, ElementsAre(1, 2));

    ASSERT_EQ(rules.skills.size(), 2u);
    std::vector<std::string> descriptions;
    for (const ArmySkillData& level : rules.skills[0].levels) descriptions.push_back(level.description);
    // The first level has no description and gets the skill's name, the text read last. The third
    // repeats the second.
    EXPECT_THAT(descriptions, ElementsAre("Strong", "Stronger", "Stronger"));
    EXPECT_EQ(rules.skills[0].levels[2].skillLevel, 2);
    // The same works the other way round: a skill without a name takes the last description.
    EXPECT_EQ(rules.skills[1].sName, "Stronger");
    EXPECT_THAT(rules.worships.at(0).canBaiOpenTime, ElementsAre(10, 0, 12, 30));
}

TEST(CJunTuanXmlData, EndsAtASectionWithNothingInIt)
{
    Assets assets;
    assets.write(
        "config/juntuan.xm", "<juntuan><boons><boon lv='1'><value num='1'/></boon><boon lv='2'/>"
                             "<boon lv='3'><value/></boon></boons><note/><jianzhuEXP><junTuanEXP moJing='1'/>"
                             "</jianzhuEXP><junTuanShopDate><junTuanShop/></junTuanShopDate></juntuan>");
    CJunTuanXmlData rules;
    EXPECT_FALSE(rules.LoadArmyXml());
    // The second boon has no value and ends the list, so the third is not read either. The
    // buildings that follow are still loaded.
    EXPECT_EQ(rules.boons.size(), 1u);
    EXPECT_EQ(rules.junTuan.moJing[0], 1);
    EXPECT_EQ(rules.shop.size(), 0u);
}
