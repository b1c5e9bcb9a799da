#pragma once

struct PlayerEquipViceProp;

// The rules by which the extra properties of equipment are rolled anew.
class xilianHelper
{
public:
    static xilianHelper* getInstance();

    int getXilianDisplayPercent(const PlayerEquipViceProp& extra) const;   // 100 is the best roll
};
