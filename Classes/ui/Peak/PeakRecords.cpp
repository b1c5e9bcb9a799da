/*
 * Turns the server's messages on the ladder into records and coloured lines, and works out the
 * texts and the price that go with them. Only readPeakState() writes to the player's record; the
 * others just return what they made. Its caller gives it the current second, by which PeakRest
 * later tells whether the rest is over.
 */
#include "ui/Peak/PeakRecords.h"

#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "proto/LogRingProto.pb.h"
#include "proto/RingProto.pb.h"
#include "proto/RingRangeProto.pb.h"
#include "ui/Peak/PeakTexts.h"

namespace
{
constexpr Color3 LogColor{211, 193, 255};

// The values are listed in the order of the fields of PeakPlayerData. Six of them go into plain
// int fields, so two swapped ones could still compile.
std::vector<PeakPlayerData> readPlayers(const auto& list)
{
    std::vector<PeakPlayerData> players;
    for (const auto& one : list)
        players.push_back(
            {one.level(), one.range(), one.battle(), one.occupation(), one.sex(), one.playerbaseid(),
             one.nickname()});
    return players;
}

ColorText words(int textId)
{
    return {text(textId), LogColor};
}

ColorText name(const std::string& player)
{
    return {player, Green, true};
}

LabeTTFColorData describeDuel(const proto::LogRing::LogRingInfo& duel)
{
    enum Flag
    {
        AsChallenger = 1,
        AsChallenged,
        OfOthers
    };
    const ColorText outcome =
        duel.type() == 1 ? ColorText{text(PeakText::Won), Green} : ColorText{text(PeakText::Lost), Red};
    switch (duel.flag())
    {
    case AsChallenger:
        return {words(PeakText::YouChallenged), name(duel.rivalname()), words(PeakText::Outcome), outcome};
    case AsChallenged:
        return {name(duel.nickname()), words(PeakText::ChallengedYou), words(PeakText::Outcome), outcome};
    case OfOthers:
        return {
            name(duel.nickname()),
            {text(PeakText::TookTheLead), Red},
            name(duel.rivalname() + ", " + duel.nickname())};
    // An unknown flag gives an empty line, to which peakLogLine() may still add the change of
    // place.
    default:
        return {};
    }
}
}

std::vector<PeakPlayerData> readPeakState(const proto::ring::Ring& message, __PeakVsData& own, int now)
{
    own.leftTimes = message.ringtimes();
    own.buyCost = message.cost();
    own.cdSeconds = message.time();
    // PeakRest sets this when it shows the rest.
    own.cdShowSecond = 0;
    own.cdRecvSecond = message.time() > 0 ? now : 0;
    own.range = message.range();
    own.rewardDay = message.rewardstime();
    // Emptied first, or each state would add its rewards to the last.
    own.rewardList.clear();
    for (const auto& reward : message.ringvolist()) own.rewardList.push_back({reward.id(), reward.number()});
    return readPlayers(message.ringlist());
}

std::vector<PeakPlayerData> readTopTen(const proto::ringRange::RingRange& message)
{
    return readPlayers(message.ringrangelist());
}

LabeTTFColorData peakLogLine(const proto::LogRing::LogRingInfo& duel)
{
    constexpr int Moves[] = {PeakText::PlaceKept, PeakText::PlaceGained, PeakText::PlaceLost};
    LabeTTFColorData line = describeDuel(duel);
    // The rank picks the text: 0 for kept, 1 for gained, 2 for lost. Any other value adds nothing.
    if (duel.rank() >= 0 && duel.rank() < int(std::size(Moves)))
        line.push_back({formatText(Moves[duel.rank()], duel.range()), LogColor});
    return line;
}

std::string peakRewardText(const std::vector<_ComRewardInfo>& rewards)
{
    std::string list;
    for (const _ComRewardInfo& reward : rewards)
        if (const BaseProperty_Data* item = getBasePropData(reward.id))
            list += formatText(&reward == &rewards.back() ? "%d %s " : "%d %s, ", reward.count, item->name);
    return list;
}

std::string peakRewardTime(int rewardDay)
{
    constexpr int Soon[] = {PeakText::Tomorrow, PeakText::InTwoDays, PeakText::InThreeDays};
    if (rewardDay == 0) return "21:00 ";
    // 1 to 3 days have texts of their own; 4 goes through the format below.
    if (rewardDay > 0 && rewardDay <= int(std::size(Soon))) return text(Soon[rewardDay - 1]);
    return formatText(PeakText::InDays, rewardDay);
}

int peakRestPrice(int secondsLeft)
{
    constexpr int GoldAMinute = 2;
    // A minute begun counts in full: 61 seconds are 2 minutes, so 4 gold. 60 seconds cost 2, and
    // so does 0, as one minute is the least.
    const int minutesBegun = secondsLeft / 60 + (secondsLeft % 60 > 0);
    return GoldAMinute * std::max(minutesBegun, 1);
}
