#pragma once

#include <string>

// What makes the hero stronger between his levels. The client hears of it with the next sendAttributes.
namespace sample
{
int worthOf(const std::string& attribute, int amount);   // in fighting capacity
void raise(const std::string& attribute, int amount);    // by its name in the record: "physicalAttack"
}
