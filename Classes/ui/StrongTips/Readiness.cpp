/*
 * Compares what the hero wears and has grown with what a dungeon asks for, and turns the
 * shortfalls into coloured pieces of text. The Check functions measure; getSummary writes their
 * answers as one line, and getAdvices as a list of remedies, each with the feature that helps.
 * Worn equipment and attributes are read afresh at each call, while runes, star signs and trained
 * points come from the server's record. Both records are held by reference, so they must outlive
 * the object.
 */
#include "ui/StrongTips/Readiness.h"

#include "game/guide/Features.h"
#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/tables/RuneTables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/StrongTips/StrongTipsTexts.h"

namespace
{
using namespace TipText;
using Wanted = __CheckCopyMapData;

ColorText piece(const std::string& words, bool red = false)
{
    constexpr Color3 Neutral{157, 138, 88};
    return {words, red ? Red : Neutral};
}

ColorText piece(int textId, bool red = false)
{
    return piece(text(textId), red);
}

// An int given straight to piece() is looked up as a text id, so a number that is to be shown must
// be turned into words first.
ColorText number(int value)
{
    return piece(std::to_string(value), true);
}

LabeTTFColorData complaint(int subject, int verdict = TooLow)
{
    return {piece(Your), piece(subject, true), piece(verdict)};
}

std::string equipmentWord(int quality)
{
    return quality ? getEItemQualityColorWord(EItemQuality(quality)) : text(AnyEquipment);
}

std::string runeWord(int quality)
{
    return quality ? getERuneQualityColorWord(quality) : text(AnyRunes);
}

// The requirements of one group, of which only the first that isn't met stands out.
class Requirements
{
public:
    explicit Requirements(LabeTTFColorData& line) : m_line(line) {}

    // A requirement of 0 is left out and doesn't count as unmet. Once one is unmet, those after it
    // stay neutral unless redAnyway is set.
    void add(int wanted, const std::string& words, bool isMet, bool redAnyway = false)
    {
        if (!wanted) return;
        m_line.push_back(piece(words, (!isMet && !m_hasUnmet) || redAnyway));
        m_hasUnmet |= !isMet;
    }

private:
    LabeTTFColorData& m_line;
    bool m_hasUnmet = false;
};
}

void __CheckCopyMapData::parse(const xmlNode* row)
{
    readAttributes(
        row, FIELDS(id, equipnum, equiplv, equipquality, equipstrengthenlv, fuwennum, fuwenquality, fuwenlv));
    readAttributes(
        row, FIELDS(constellationlv, cultnum, physicalattack, physicaldefend, magicattack, magicdefend));
    readAttributes(row, FIELDS(critical, hit, penetrate, stem, avoid, tenacity));
}

// A funnel: a piece that fails one test isn't counted in the later ones, so the counts can only
// fall. With 8 pieces wanted, 8 worn, 6 of the level and 5 of those of the quality, number is met
// and the other three aren't. With equipnum 0 all four are met, even by a hero who wears nothing.
Readiness::Met Readiness::CheckEquipment() const
{
    World::Items worn;
    World::getInstance()->getItemsByPlace(EItemPlace::Worn, worn);
    int known = 0, onLevel = 0, inQuality = 0, strengthened = 0;
    for (const ITEM_ATTRIBUTE* item : worn)
    {
        const BaseEquip_Data* kind = getBaseEquipData(item->itemId);
        // A piece that the equipment table doesn't know counts for nothing, not even for the
        // number.
        if (!kind) continue;
        ++known;
        if (kind->levelFlag < m_wanted.equiplv) continue;
        ++onLevel;
        if (kind->quality < m_wanted.equipquality) continue;
        ++inQuality;
        strengthened += item->playerEquipProp.strongLevel >= m_wanted.equipstrengthenlv;
    }
    const int enough = m_wanted.equipnum;
    return {known >= enough, onLevel >= enough, inQuality >= enough, strengthened >= enough};
}

// The same funnel for runes: with 3 wanted, 4 worn, 3 of the level and 2 of those of the quality,
// only the quality is unmet.
Readiness::Met Readiness::CheckFuWen() const
{
    int onLevel = 0, inQuality = 0;
    for (const __FightNoticeData::Rune& rune : m_grown.vAmulet)
    {
        if (rune.amuletLevel < m_wanted.fuwenlv) continue;
        ++onLevel;
        inQuality += rune.amuletQuality >= m_wanted.fuwenquality;
    }
    const int enough = m_wanted.fuwennum;
    return {std::ssize(m_grown.vAmulet) >= enough, onLevel >= enough, inQuality >= enough};
}

// One star sign of the level is enough; without any star signs the answer is false.
bool Readiness::CheckXingZuo() const
{
    return std::ranges::any_of(
        m_grown.vStar, [this](int level) { return level >= m_wanted.constellationlv; });
}

// The best of the four trained attributes decides: 30, 80, 20 and 10 meet a cultnum of 75.
bool Readiness::CheckTianFu() const
{
    return std::max({m_grown.body, m_grown.clever, m_grown.sharp, m_grown.strength}) >= m_wanted.cultnum;
}

LabeTTFColorData Readiness::getSummary() const
{
    const Wanted& wanted = m_wanted;
    LabeTTFColorData line{piece(Recommended)};

    Met met = CheckEquipment();
    Requirements equipment(line);
    // The number also turns red when the level is what fails, so that "how many" and "of what
    // level" stand out together. With 8 wanted and worn but only 5 of the level, number is met and
    // leaves the flag clear, so the level is red too and the quality after it neutral.
    equipment.add(
        wanted.equipnum, formatText(Pieces, wanted.equipnum), met.number, wanted.equiplv && !met.level);
    equipment.add(wanted.equiplv, formatText(OfLevel, wanted.equiplv), met.level);
    equipment.add(wanted.equipquality, equipmentWord(wanted.equipquality), met.quality);
    equipment.add(wanted.equipstrengthenlv, formatText(Strengthened, wanted.equipstrengthenlv), met.strength);
    // The line starts with one piece, the heading, so a larger size means that equipment was added
    // and needs a gap before the runes.
    if (line.size() > 1) line.push_back(piece("  "));

    met = CheckFuWen();
    Requirements runes(line);
    runes.add(wanted.fuwennum, formatText(Runes, wanted.fuwennum), met.number, wanted.fuwenlv && !met.level);
    runes.add(wanted.fuwenlv, formatText(OfLevel, wanted.fuwenlv), met.level);
    runes.add(wanted.fuwenquality, runeWord(wanted.fuwenquality), met.quality);
    return line;
}

std::vector<Advice> Readiness::getAdvices() const
{
    std::vector<Advice> advices;
    adviseOnEquipment(advices);
    adviseOnRunes(advices);
    if (const int level = m_wanted.constellationlv; level && !CheckXingZuo())
        advices.push_back(
            {Feature::StarSigns,
             {complaint(StarSignLevel), {piece(BringStarSign), piece(formatText(OfLevel, level), true)}}});
    if (const int points = m_wanted.cultnum; points && !CheckTianFu())
        advices.push_back(
            {Feature::Culture,
             {complaint(Culture), {piece(TrainAttribute), piece(formatText(Points, points), true)}}});
    // Attributes are looked at only when nothing else is lacking, and this advice comes even if
    // they suffice, so the list is never empty.
    if (advices.empty()) advices.push_back(CheckPlayerAttribute());
    return advices;
}

void Readiness::adviseOnEquipment(std::vector<Advice>& advices) const
{
    const Wanted& wanted = m_wanted;
    const std::string word = equipmentWord(wanted.equipquality);
    // Builds the advice for number, level and quality alike; the subject decides what is red in
    // the second line. For 8 pieces of level 40, EquipmentCount reddens the 8, EquipmentLevel the
    // 8 and the 40, and EquipmentQuality just the quality word.
    auto toFind = [&](int subject) -> Advice {
        LabeTTFColorData what{piece(Wear)};
        if (wanted.equipnum)
            what.push_back(piece(formatText(Pieces, wanted.equipnum), subject != EquipmentQuality));
        if (wanted.equiplv)
            what.insert(
                what.end(),
                {piece(formatText(OfLevel, wanted.equiplv), subject == EquipmentLevel), piece(OrBetter)});
        what.push_back(piece(word, subject == EquipmentQuality));
        const int verdict = subject == EquipmentCount ? TooFew : TooLow;
        return {
            Feature::RoomDungeons, {complaint(subject, verdict), what, {piece(DungeonsDrop), piece(word)}}};
    };
    const Met met = CheckEquipment();
    // As the counts only fall, too few pieces also fail the level and the quality, and each of
    // these that is asked for adds an advice of its own.
    if (wanted.equipnum && !met.number) advices.push_back(toFind(EquipmentCount));
    if (wanted.equiplv && !met.level) advices.push_back(toFind(EquipmentLevel));
    if (wanted.equipquality && !met.quality) advices.push_back(toFind(EquipmentQuality));
    if (!wanted.equipstrengthenlv || met.strength) return;

    LabeTTFColorData goal{piece(Bring)};
    if (wanted.equipnum)
        goal.insert(goal.end(), {piece(formatText(Pieces, wanted.equipnum)), piece(OrBetter)});
    // Without a wanted quality, a text of its own replaces the word joined to PiecesTo.
    goal.push_back(piece(wanted.equipquality ? word + text(PiecesTo) : text(AnyPiecesTo)));
    goal.push_back(piece(formatText("+%d", wanted.equipstrengthenlv), true));
    advices.push_back(
        {Feature::Enhancement,
         {complaint(EquipmentStrength), {piece(Try), piece(Strengthening, true)}, goal}});
}

void Readiness::adviseOnRunes(std::vector<Advice>& advices) const
{
    const Wanted& wanted = m_wanted;
    // The number of runes is named whatever the subject, but their level only when the level is
    // the complaint.
    auto toWear = [&](int subject) -> Advice {
        LabeTTFColorData what{piece(WearRunes), number(wanted.fuwennum), piece(RunesOf)};
        if (subject == RuneLevel) what.insert(what.end(), {number(wanted.fuwenlv), piece(RuneLevels)});
        what.push_back(piece(runeWord(wanted.fuwenquality), subject == RuneQuality));
        return {Feature::Runes, {complaint(subject, subject == RuneCount ? TooFew : TooLow), what}};
    };
    const Met met = CheckFuWen();
    if (wanted.fuwennum && !met.number) advices.push_back(toWear(RuneCount));
    if (wanted.fuwennum && !met.level) advices.push_back(toWear(RuneLevel));
    if (wanted.fuwenquality && !met.quality) advices.push_back(toWear(RuneQuality));
}

// Reports one attribute at most: the first in the table that is asked for and falls short. The
// order of the table is therefore the order of importance.
Advice Readiness::CheckPlayerAttribute() const
{
    constexpr struct
    {
        int Wanted::*wanted;
        int PlayerAttribute::*owned;
        int name;
    } Attributes[] = {
        {&Wanted::physicalattack, &PlayerAttribute::physicalAttack, Text::AttributePhysicalAttack},
        {&Wanted::physicaldefend, &PlayerAttribute::physicalDefend, Text::AttributePhysicalDefence},
        {&Wanted::magicattack, &PlayerAttribute::magicAttack, Text::PropertyMagicAttack},
        {&Wanted::magicdefend, &PlayerAttribute::magicDefend, Text::PropertyMagicDefence},
        {&Wanted::critical, &PlayerAttribute::critical, Text::PropertyCritical},
        {&Wanted::hit, &PlayerAttribute::hit, Text::AttributeHit},
        {&Wanted::penetrate, &PlayerAttribute::penetrate, Text::AttributePenetrate},
        {&Wanted::stem, &PlayerAttribute::stem, Text::AttributeStem},
        {&Wanted::avoid, &PlayerAttribute::avoid, Text::PropertyAvoid},
        {&Wanted::tenacity, &PlayerAttribute::tenacity, Text::PropertyTenacity}};

    const PlayerAttribute& hero = player().playerAttribute;
    const ColorText remedy = piece(ExtraProperties, true);
    for (const auto& [wanted, owned, name] : Attributes)
        if (m_wanted.*wanted && hero.*owned < m_wanted.*wanted)
            return {
                Feature::Rerolling,
                {complaint(name), {piece(Try), remedy, piece(formatText(ToRaise, text(name)))}}};
    // Nothing falls short, so the advice is a general one to roll the extra properties anew.
    return {
        Feature::Rerolling,
        {complaint(ExtraProperties, CouldBeBetter), {piece(RollAnew), remedy, piece(AtTheBlacksmith)}}};
}
