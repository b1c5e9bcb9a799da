/*
 * Drives the queue of tips for a level 60 warrior in town: the tests change the player or the
 * items, send a notice or a condition, and read what is queued. The queue belongs to a single
 * shared object, while the items lie in the world's map, which the fixture empties before it logs
 * in. A change to a field alone tells the queue nothing, so a notice or RecvMsg has to follow.
 * Further tests cover the advice about missing strength, the split of a rating and the shortening
 * of titles.
 */
#include "ui/StrongTips/CStrongTips.h"

#include "game/guide/Features.h"
#include "game/items/ItemAttribute.h"
#include "game/tables/Tables.h"
#include "tests/SentRequests.h"
#include "tests/TownStage.h"
#include "ui/StrongTips/StrengthView.h"
#include "ui/StrongTips/StrongTipsTexts.h"
#include "ui/StrongTips/TipWindow.h"
#include "ui/Titles/TitleRows.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using Kind = EStrongTipsType;

namespace
{
// The third and fourth digits from the right give the subclass that own() sets: 110144 / 100 % 100
// = 1 for the swords and 110723 / 100 % 100 = 7 for the boots.
constexpr int PlainSword = 110101, GoodSword = 110123, BestSword = 110144, GoodBoots = 110723;

struct CStrongTipsTest : TownStage
{
    CStrongTipsTest()
    {
        parseTables();
        world().getPlayerItemsMap().clear();
        logIn(60);
        player().occupation = Warrior;
        enterTown();
    }

    // The map owns the item, and a second call with the same id destroys the first one, so its
    // reference must not be used afterwards. No notice is sent; the caller does that once the item
    // is complete.
    ITEM_ATTRIBUTE& own(int id, int kind, EItemPlace place)
    {
        auto& item = *(world().getPlayerItemsMap()[id] = std::make_unique<ITEM_ATTRIBUTE>());
        item.playerItemId = id;
        item.itemId = kind;
        item.itemType = EItemType::Equipment;
        item.subclass = kind / 100 % 100;
        item.itemPlace = place;
        return item;
    }
    void reachLevel(int level)
    {
        player().level = level;
        tips.RecvMsg(ConditionType_Enum::StrongerByLevel);
    }
    // Copies one field of each queued tip, in queue order, so that a test compares ids or types
    // without the rest.
    template <class Field>
    std::vector<Field> queued(Field _OpenTipsData::*field) const
    {
        std::vector<Field> values;
        for (const _OpenTipsData& tip : tips.getTips()) values.push_back(tip.*field);
        return values;
    }

    CStrongTips& tips = *CStrongTips::GetInstence();
};

// Joins the red pieces of a line without a separator, which is why some expected texts below end
// in a space.
std::string redPartOf(const LabeTTFColorData& line)
{
    std::string red;
    for (const ColorText& piece : line)
        if (piece.color == Red) red += piece.text;
    return red;
}
}

TEST_F(CStrongTipsTest, TellOfEachNewThousandOfSkillPoints)
{
    // What counts is the thousand that was reached last. The fall from 2500 to 1200 gives no tip
    // but is remembered, so 2000 is news again.
    for (auto [points, told] :
         {std::pair{999, false}, {1000, true}, {2500, true}, {1200, false}, {2000, true}})
    {
        player().techPoint = points;
        notify(UiNotice::SkillPoints);
        // The size is compared with a bool, so true stands for exactly one tip. Removing it
        // afterwards lets the next row start with an empty queue.
        EXPECT_EQ(tips.getTips().size(), told) << points;
        tips.RemoveFirstTips();
    }
}

TEST_F(CStrongTipsTest, AdviseTrainingEveryFifthLevelAndOnlyOnceAtATime)
{
    for (int level : {6, 10}) reachLevel(level);
    EXPECT_THAT(tips.getTips(), IsEmpty());
    // Levels 11 and 16 are both five apart, but the tip from 11 is still queued when 16 comes, so
    // there is one tip and not two.
    for (int level : {11, 12, 16}) reachLevel(level);
    EXPECT_THAT(queued(&_OpenTipsData::nType), ElementsAre(Kind::Culture));
}

TEST_F(CStrongTipsTest, OfferTheBestOfEachSlotWithWhatItReplaces)
{
    // The strengthening of the worn sword is what a better sword could inherit. Nothing is worn in
    // the boots' slot, so canInherit is false for them.
    own(1, PlainSword, EItemPlace::Worn).playerEquipProp.strongLevel = 3;
    own(2, GoodSword, EItemPlace::Bag);
    own(3, BestSword, EItemPlace::Bag);
    notify(UiNotice::ItemAdded, 0, own(4, GoodBoots, EItemPlace::Bag));
    reachLevel(60);
    // The boots come first because their notice was sent before the level was reached. Of the two
    // swords in the bag, the better one, 3, is offered.
    ASSERT_THAT(queued(&_OpenTipsData::nPlayerItemId), ElementsAre(4, 3));
    EXPECT_FALSE(canInherit(tips.getTips()[0]));
    EXPECT_TRUE(canInherit(tips.getTips()[1]));
}

TEST_F(CStrongTipsTest, PassOverWhatTheHeroHasOutgrown)
{
    own(2, GoodSword, EItemPlace::Bag);
    own(4, GoodBoots, EItemPlace::Bag);
    reachLevel(60);
    ASSERT_THAT(queued(&_OpenTipsData::nPlayerItemId), ElementsAre(2, 4));
    const int gain = tips.getTips()[0].nAddFight;

    own(1, PlainSword, EItemPlace::Worn);
    tips.RecvMsg(ConditionType_Enum::EquipmentChanged);
    // The gain is counted against what is worn. With an empty slot it was the sword's whole worth,
    // and now the plain sword's is taken off.
    EXPECT_LT(tips.getTips()[0].nAddFight, gain);

    world().getItemById(1)->itemPlace = EItemPlace::Bag;
    own(3, BestSword, EItemPlace::Worn);
    tips.RecvMsg(ConditionType_Enum::EquipmentChanged);
    // The worn sword is now better than sword 2, so that tip leaves the queue while the boots' tip
    // stays.
    EXPECT_THAT(queued(&_OpenTipsData::nPlayerItemId), ElementsAre(4));
}

TEST_F(CStrongTipsTest, WearWhatWasAskedAboutThoughAnotherTipIsFirstByThen)
{
    SentRequests& sent = SentRequests::get();
    // An item that is bound when used makes WearEquipment ask first, which leaves time for the
    // queue to change before the answer.
    own(2, GoodSword, EItemPlace::Bag).isBind = EBindStatus::WhenUsed;
    own(4, GoodBoots, EItemPlace::Bag);
    reachLevel(60);
    notify(UiNotice::ItemGone, 0, *world().getItemById(4));   // they have only moved
    tips.WearEquipment();
    notify(UiNotice::ItemGone, 0, *world().getItemById(2));
    steps(30);   // the player reads the question
    KeyDispatcher::get().deliver(AndroidKey::Start);
    steps(2);
    // The request must name item 2, about which the question was asked, whatever tip is first when
    // the answer comes.
    EXPECT_THAT(sent.take(), Contains(requestOf(MessageId::Equip, 2)));
    EXPECT_THAT(queued(&_OpenTipsData::nPlayerItemId), ElementsAre(4));
}

TEST_F(CStrongTipsTest, AdviceNamesWhatIsMissing)
{
    own(1, PlainSword, EItemPlace::Worn);
    own(4, GoodBoots, EItemPlace::Worn);
    player().playerAttribute.physicalAttack = 100;
    // These values stand just at or below what the cases want: body 9 meets cultnum 9 but not 10,
    // the star at 3 misses 4, and two amulets are too few for 3 runes.
    const __FightNoticeData grown{.body = 9, .vAmulet = {{1, 5}, {4, 1}}, .vStar = {3}};
    const struct
    {
        __CheckCopyMapData wanted;
        std::vector<int> features;
        std::string subject, redInSummary;
    } cases[] = {
        {{.equipnum = 3}, {Feature::RoomDungeons}, "set of equipment", "3 pieces "},
        {{.equipnum = 2, .equiplv = 20, .fuwennum = 3},
         {Feature::RoomDungeons, Feature::Runes, Feature::Runes},
         "equipment's level",
         "2 pieces Lv.20 3 runes "},
        {{.equipnum = 1, .equipstrengthenlv = 2}, {Feature::Enhancement}, "equipment's strength", " +2"},
        {{.constellationlv = 4, .cultnum = 10},
         {Feature::StarSigns, Feature::Culture},
         "star signs' level",
         ""},
        {{.cultnum = 9, .physicalattack = 100, .magicattack = 1},
         {Feature::Rerolling},
         text(Text::PropertyMagicAttack),
         ""},
        {{.equipnum = 2, .fuwennum = 1, .fuwenlv = 4}, {Feature::Rerolling}, "Re-roll", ""}};
    for (const auto& [wanted, features, subject, redInSummary] : cases)
    {
        const Readiness readiness(wanted, grown);
        std::vector<int> advised;
        for (const Advice& advice : readiness.getAdvices()) advised.push_back(advice.feature);
        EXPECT_EQ(advised, features) << subject;
        // The first advice must be about the first thing that is missing. In the last case nothing
        // is missing, and the general advice to re-roll is left.
        EXPECT_EQ(redPartOf(readiness.getAdvices()[0].lines[0]), subject);
        EXPECT_EQ(redPartOf(readiness.getSummary()), redInSummary);
    }
}

TEST(StrengthRating, HoldsScoreGradeAndLock)
{
    // 31500 splits into grade 3 and a score of 1500, which is held at 1000. A number below zero
    // means that the rating is not open yet.
    for (auto [sent, score, grade] :
         {std::tuple{10500, 500, 1}, {31500, 1000, 3}, {-1200, 1000, 0}, {-25000, 1000, 1}})
    {
        const StrengthView::Rating rating(sent);
        EXPECT_EQ(std::tuple(rating.score, rating.grade, rating.open), std::tuple(score, grade, sent >= 0));
    }
}

TEST(TitleRows, ShortenByCharacters)
{
    // The word has five characters but more bytes in UTF-8. A count of bytes would shorten it here
    // and could cut a letter in two below.
    EXPECT_EQ(shortened("Đường", 5), "Đường");
    EXPECT_EQ(shortened("Đường", 3), "Đườ...");
    // These bytes are not valid UTF-8: a continuation byte without a start, then a start without
    // its continuation. They come back unchanged.
    EXPECT_EQ(shortened("\x80\xe4", 2), "\x80\xe4");
}
