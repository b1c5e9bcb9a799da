#include "game/records/AttributeValue.h"

#include "game/records/Enumerations.h"
#include "game/records/PlayerData.h"

int getAttributeValue(const PlayerAttribute& attribute, EAdditionPropertyType type)
{
    using A = PlayerAttribute;
    static constexpr int A::*Values[] = {
        &A::strength, &A::body,           &A::clever,      &A::sharp,          &A::hp,
        &A::mp,       &A::physicalAttack, &A::magicAttack, &A::physicalDefend, &A::magicDefend,
        &A::critical, &A::tenacity,       &A::penetrate,   &A::stem,           &A::hit,
        &A::avoid};
    if (type == EAdditionPropertyType::Fight) return attribute.fight;
    const std::size_t place = std::size_t(type) - std::size_t(EAdditionPropertyType::Strength);
    return place < std::size(Values) ? attribute.*Values[place] : 0;
}
