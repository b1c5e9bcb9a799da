/*
 * Answers what is allowed on a map from one table, which gives each listed type a set of bits. The
 * methods look up the map's own type through holds() and test a single bit, so a rule is changed
 * in the table and not in the methods. Only the look at the bonuses also depends on the map
 * before.
 */
#include "game/scene/Map.h"

#include <algorithm>

namespace
{
// Each rule is a bit of its own, so that a type's rules can be joined with | and tested with &.
enum Rule : unsigned
{
    Peace = 1 << 0,
    PVE = 1 << 1,
    PVP = 1 << 2,
    Alone = 1 << 3,
    Together = 1 << 4,
    LocalAI = 1 << 5,
    AtOnce = 1 << 6,   // the monsters begin as soon as the scene is loaded
    Revival = 1 << 7,
    AutoFight = 1 << 8,
    SendsMoves = 1 << 9,
    Activity = 1 << 10,
    NoHealing = 1 << 11,
};
constexpr unsigned Dungeon = PVE | Alone | LocalAI | Revival | AutoFight;
constexpr unsigned Duel = PVP | Together | LocalAI | NoHealing;

// PVE and PVP are no opposites: Siege and Skirmish have neither, so a false IsPVE() doesn't mean a
// fight against players.
constexpr std::pair<Map::EMapType, unsigned> MapTypes[] = {
    {Map::SiegeHall, Peace | SendsMoves},
    {Map::WorldBossHall, Peace | SendsMoves},
    {Map::NewFight, PVP | Together | SendsMoves | NoHealing},
    {Map::PlainDuel, Duel},
    {Map::Town, Peace | SendsMoves},
    {Map::StoryDungeon, Dungeon | AtOnce},
    {Map::Room, PVE | Together | Revival | AutoFight | SendsMoves},
    {Map::SoloBattle, PVE | Alone | LocalAI | AtOnce | AutoFight},
    {Map::Waves, Dungeon | AtOnce},
    {Map::WorldBoss, PVE | Together | AutoFight | NoHealing},
    {Map::PeakDuel, Duel | AutoFight},
    {Map::Siege, Together | SendsMoves | NoHealing},
    {Map::Tutorial, PVE | Alone | LocalAI | AtOnce},
    {Map::TimedDuel, Duel | AutoFight},
    {Map::GoldDungeon, Dungeon | AtOnce | SendsMoves | Activity},
    {Map::StarDungeon, Dungeon | AtOnce | SendsMoves | Activity},
    {Map::Skirmish, LocalAI | AtOnce | SendsMoves},
    {Map::Hunt, PVE | LocalAI | AtOnce | AutoFight | SendsMoves},
    {Map::WesternJourney, Duel | AutoFight},
    {Map::JewelDungeon, Dungeon | AtOnce | SendsMoves | Activity},
    {Map::LectionDungeon, Dungeon | AtOnce | SendsMoves | Activity},
    {Map::ExperienceDungeon, Dungeon | AtOnce | SendsMoves | Activity},
    {Map::ChapterDungeon, Dungeon | AtOnce},
    {Map::NightmareDungeon, Dungeon | AtOnce},
    {Map::SpecialDungeon, Dungeon | AtOnce},
    {Map::Invasion, Dungeon | AtOnce},
};

bool holds(Map::EMapType type, Rule rule)
{
    const auto row = std::ranges::find(MapTypes, type, &std::pair<Map::EMapType, unsigned>::first);
    // A type that isn't in the table only sends its moves. Lacking Peace, it still counts as a
    // battle.
    return (row == std::end(MapTypes) ? SendsMoves : row->second) & rule;
}
}

bool Map::isBattleMode() const
{
    return !holds(m_type, Peace);
}

bool Map::IsPVE() const
{
    return holds(m_type, PVE);
}

bool Map::IsPVP() const
{
    return holds(m_type, PVP);
}

bool Map::forbidsHealing() const
{
    return holds(m_type, NoHealing);
}

bool Map::IsCreateMonsterAI() const
{
    return holds(m_type, LocalAI);
}

bool Map::IsCopyResurrection() const
{
    return holds(m_type, Revival);
}

bool Map::IsSingleCopyMode() const
{
    return holds(m_type, Alone);
}

bool Map::IsMultiCopyMode() const
{
    return holds(m_type, Together);
}

bool Map::IsSendMove() const
{
    return holds(m_type, SendsMoves);
}

bool Map::IsTrusteeship() const
{
    return holds(m_type, AutoFight);
}

bool Map::isCopyActivityMap() const
{
    return holds(m_type, Activity);
}

bool Map::startsMonstersAtOnce() const
{
    return holds(m_type, AtOnce);
}

bool Map::IsAddAttributeAdditionUI() const
{
    // The destructor of the previous map left its type here. From Town into a StoryDungeon the
    // look is shown; from that dungeon straight into the next one it isn't, because the old type
    // is then StoryDungeon.
    const bool comesFromPeace = m_oldMapType == Town || m_oldMapType == WorldBossHall;
    return (IsPVE() || IsPVP()) && m_type != Tutorial && comesFromPeace;
}
