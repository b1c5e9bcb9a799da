/*
 * Runs the character, title, skill, rune, costume and culture windows on a test stage and checks
 * how they react to server messages and taps. A typical test opens a window in the scene, feeds it
 * replies or notices, lets time pass where the window needs it, and then looks at the node tree,
 * the shown texts, the sent requests or the data kept behind the window. Several tests repeat a
 * message on purpose, since a second answer must replace what the first one built and not add to
 * it.
 */
#include "game/costumes/FashionDressManager.h"
#include "game/items/ItemAttribute.h"
#include "net/MessageIds.h"
#include "proto/AddPlayerSkillProto.pb.h"
#include "proto/GetAmuletShopProto.pb.h"
#include "proto/GetFashionDressProto.pb.h"
#include "proto/GetPlayerSkillProto.pb.h"
#include "tests/Replies.h"
#include "tests/WindowStage.h"
#include "ui/Character/CharacterTexts.h"
#include "ui/Character/PlayerAttributePanel.h"
#include "ui/Culture/CultureTexts.h"
#include "ui/Culture/PlayerCulturePanel.h"
#include "ui/FashionDress/FashionDress.h"
#include "ui/Rune/RuneHelper.h"
#include "ui/Rune/RuneMainUI.h"
#include "ui/Rune/RuneTexts.h"
#include "ui/Skills/SkillPanel.h"
#include "ui/Skills/SkillView.h"
#include "ui/Titles/CPlayerDesignation.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/items/ItemFrame.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
constexpr int Sword = 110101, Cleave = 10101, ThunderRush = 10102;

// Walks the whole tree below the node and counts the node itself too. The cast also accepts
// classes derived from Kind. The node must not be null.
template <class Kind>
int countIn(Node* node)
{
    int count = dynamic_cast<Kind*>(node) != nullptr;
    for (Node* child : node->getChildren()) count += countIn<Kind>(child);
    return count;
}

struct Character : WindowStage
{
    // Answers a request for the skill list with these skills at level 1. The same number serves as
    // the player's skill id and as the skill id, so tests can look a skill up by either.
    static void listSkills(std::initializer_list<int> skillIds)
    {
        proto::getPlayerSkill::GetPlayerSkill list;
        for (int id : skillIds)
        {
            auto& skill = *list.add_playerskill();
            skill.set_playerskillid(id);
            skill.set_skillid(id);
            skill.set_skilllevel(1);
        }
        answer(MessageId::SkillList, UiNotice::SkillList, list.SerializeAsString());
    }
};
}

TEST_F(Character, WhatThePlayerPutsOnStaysOffAStranger)
{
    ITEM_ATTRIBUTE sword;
    sword.itemId = Sword;
    sword.itemType = EItemType::Equipment;
    for (const bool isOwn : {false, true})
    {
        // The tab alone opens the panel for the player himself, while a PlayerData opens it for
        // somebody else. Both hear the same notice, and only the first may react.
        PlayerAttributePanel* panel = isOwn ? PlayerAttributePanel::create(PlayerPanelTag::Equipment)
                                            : PlayerAttributePanel::create(PlayerData());
        openInScene(panel);
        // An open panel may hold frames already, so only the difference counts.
        const int before = countIn<ItemFrame>(panel);
        notify(UiNotice::WornItemAdded, 0, sword);
        EXPECT_EQ(countIn<ItemFrame>(panel) - before, isOwn ? 1 : 0);
        panel->close();
    }
}

TEST_F(Character, ATitleIsChosenThoughTheWornOneIsInNoRow)
{
    CPlayerDesignation& titles = *world().GetPlayerDesignation();
    titles.InitXmlData();
    // No row stands for 9999, so the list has to work without finding the worn title among its
    // rows.
    titles.SetPlayerSelDesignationID(9999);
    ShowCharacterPanel(PlayerPanelTag::Titles);
    step();
    // Drops what was sent while the panel opened, so that the check below sees the request of the
    // tap alone.
    requests.take();

    const Label* name = findLabel(world().getScene(), "None");
    ASSERT_TRUE(name);
    // The point is given inside the row that holds the label, and the tap needs it in scene
    // coordinates.
    const Point radio = name->getParent()->toWorldSpace({45, 32});
    tap(radio.x, radio.y);
    EXPECT_THAT(requests.take(), ElementsAre(requestOf(MessageId::WearTitle, CPlayerDesignation::NoTitle)));
    EXPECT_EQ(titles.GetPlayerSelDesignationIDTemp(), CPlayerDesignation::NoTitle);
    titles.forgetPlayer();
}

TEST_F(Character, TheExperienceIsKeptUpToDate)
{
    openInScene(PlayerAttributePanel::create(PlayerPanelTag::Attributes));
    // 25 of 200 is 12.5 percent, a number that the window has to work out itself. The text format
    // ends before the percent sign, which is why the check adds the "%)".
    reply(MessageId::Level, 60, 25.0, 200.0);
    wait(0.6f);
    EXPECT_EQ(timesShown(formatText(CharacterText::Experience, 25.0, 200.0, 12.5f) + "%)"), 1);
}

TEST_F(Character, AnUpgradeLeavesTheGuideTheOtherSkills)
{
    openInScene(SkillPanel::create());
    listSkills({Cleave, ThunderRush});
    proto::addPlayerSkill::AddPlayerSkill upgraded;
    // The reply names just the upgraded skill. It has to be merged into the known ones: taken as a
    // full list, it would lose the level of ThunderRush.
    upgraded.add_playerskill()->set_skillid(Cleave);
    upgraded.mutable_playerskill(0)->set_skilllevel(2);
    receive(UiNotice::UpgradeSkill, upgraded.SerializeAsString());
    EXPECT_EQ(tutorial().GetSkillLevel(Cleave), 2);
    EXPECT_EQ(tutorial().GetSkillLevel(ThunderRush), 1);
}

TEST_F(Character, ASecondListReplacesTheSkillsForTheQuickSlots)
{
    PlayerAttributePanel* panel = PlayerAttributePanel::create(PlayerPanelTag::Equipment);
    openInScene(panel);
    listSkills({Cleave, ThunderRush});
    // Unlike an upgrade, a list is complete, so Cleave has to vanish from the vector because it is
    // missing here.
    listSkills({ThunderRush});
    EXPECT_THAT(panel->getSkillProtosVec(), ElementsAre(testing::Field(&SkillProtos::skillId, ThunderRush)));
}

TEST_F(Character, TheSkillsAreShownOnce)
{
    openInScene(SkillPanel::create());
    listSkills({Cleave});
    listSkills({Cleave});
    EXPECT_EQ(countIn<SkillView>(world().getScene()), 1);
}

TEST_F(Character, TheRunesHaveOneRowOfMoneyAndAllPartsOfTheLatestOffers)
{
    openInScene(RuneMainUI::create());
    proto::getAmuletShop::GetAmuletShopList offers;
    offers.add_amuletshop()->set_amuletid(1);
    // Each round brings the runes and then the shop in two parts of one offer. The parts of a
    // round add up, even with the same id, but a new round starts afresh: 2 offers must remain,
    // not 4 from both rounds or 1 from the last part.
    for (int time = 0; time < 2; ++time)
    {
        answer(MessageId::Runes, UiNotice::Runes);
        for (int part = 0; part < 2; ++part)
            answer(MessageId::RuneShop, UiNotice::RuneShop, offers.SerializeAsString());
    }
    EXPECT_EQ(timesShown(text(RuneText::Exchange)), 1);
    EXPECT_EQ(RuneHelper::getInstance()->getModel()->m_shopRunes.size(), 2u);
}

TEST_F(Character, TheCostumesKeepTapsFromTheTown)
{
    hub().onFasionDress(nullptr);
    ASSERT_EQ(inScene<FashionDress>().size(), 1u);
    // Tells whether a tap on the ground moved the player within 0.3 seconds. The same spot is
    // tapped with the window open and after it has gone, so the second result proves that the
    // first tap failed because of the window and not because of the place.
    const auto walks = [this] {
        const Point before = Player::getLocalPlayer()->getPosition();
        tap(480, 150);
        wait(0.3f);
        return Player::getLocalPlayer()->getPosition() != before;
    };
    LoadingManager::Instance()->OnMsg(MessageId::OriginalParts, 0);
    EXPECT_FALSE(walks());
    inScene<FashionDress>().front()->removeFromParent();
    steps(30);   // a second tap would be for the window
    EXPECT_TRUE(walks());
}

TEST_F(Character, TheCostumesOfOneCharacterAreForgottenForTheNext)
{
    costumes().setTrainSpecialSelectStatus(true);
    proto::GetFashionDress::GetFashionDressProto list;
    list.add_fashiondress()->set_equipid(1);
    receive(UiNotice::Costumes, list.SerializeAsString(), MessageId::Costumes);
    // Without this check the test would also pass if the costume had never arrived.
    ASSERT_TRUE(costumes().getFashionBaseInfoByDressId(1));

    costumes().forgetPlayer();
    EXPECT_THAT(costumes().getFashionDressTotalInfo()->dresses, IsEmpty());
    EXPECT_FALSE(costumes().getTrainSpecialSelectStatus());
}

TEST_F(Character, TheGainOfACultureCountsFromThePlayersPower)
{
    for (const int gain : {0, 30})
    {
        // The power is set before the panel is created, because the gain is measured from it: 5030
        // - 5000 = 30. The pass without a change must show 0, where a panel that started counting
        // from nothing would show 5000.
        player().playerAttribute.fight = 5000;
        PlayerCulturePanel* panel = PlayerCulturePanel::create();
        openInScene(panel);
        if (gain)
        {
            player().playerAttribute.fight += gain;
            notify(UiNotice::Attributes);
        }
        answer(MessageId::SaveCulture, UiNotice::SaveCulture, typed(1, 0, 1, 1, 1, 1));
        wait(1.6f);
        EXPECT_EQ(timesShown(formatText(CultureText::Gain, gain)), 1) << gain;
        panel->close();
    }
}
