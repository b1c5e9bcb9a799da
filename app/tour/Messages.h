#pragma once

#include <string>

// The messages by their names in net/MessageIds.h.
int messageNamed(const std::string& name);   // throws a TourFailure when there is no such message
std::string nameOfMessage(int id);           // or its number, when it has none

// What is missing, with the message by its name: "error 16301" becomes "error LevelRanking 1".
std::string nameMessageIn(const std::string& what);
