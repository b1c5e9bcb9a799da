#pragma once

enum class EAdditionPropertyType : int;
struct PlayerAttribute;

int getAttributeValue(
    const PlayerAttribute& attribute, EAdditionPropertyType type);   // 0 for an unknown type
