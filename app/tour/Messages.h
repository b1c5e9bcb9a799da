#pragma once

#include <string>

// The messages by their names in net/MessageIds.h. One that has none there goes by its number.
int messageNamed(const std::string& name);   // throws a TourFailure when there is no such message
std::string nameOfMessage(int id);
