#pragma once

#include <optional>
#include <string>

struct GetManorProtos;

// How the siege's pages write and read amounts and times.
namespace siege
{
constexpr int BidUnit = 10000;   // bids are shown and typed in these

std::string amountText(int amount);
std::string timeText(const std::string& time);   // of "3-20:00": a day of the week, and a time of that day
std::optional<int> incomeOf(const GetManorProtos& city);   // in silver; nothing when it names none at all

int lowestBid(const GetManorProtos& city);
// Nothing unless it is a plain number that can be sent.
std::optional<int> readBid(const std::string& typed);

bool isOwnArmy(int armyId);
}
