#pragma once

#include <string>

// What scripts name as the code does. An unknown name throws a TourFailure.

int messageNamed(const std::string& name);   // in net/MessageIds.h
std::string nameOfMessage(int id);           // or its number, when it has none

// What is missing, with the message by its name: "error 16301" becomes "error LevelRanking 1".
std::string nameMessageIn(const std::string& what);

// These take a number, too, as not all have a name.
int featureNamed(const std::string& name);                    // in game/guide/Features.h
int guideWindowNamed(const std::string& name);                // in game/guide/GuideIds.h
int guideElementNamed(int window, const std::string& name);   // there, too
