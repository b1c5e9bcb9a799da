#pragma once

enum class EAdditionPropertyType : int;
struct PlayerAttribute;

// 0 for an unknown type.
int getAttributeValue(const PlayerAttribute& attribute, EAdditionPropertyType type);
