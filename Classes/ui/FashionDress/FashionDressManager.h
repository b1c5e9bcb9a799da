#pragma once

// The costumes of config/shizhuang.xml.
class FashionDressManager
{
public:
    static FashionDressManager* getInstance();

    int getIconModuleByItemId(int itemId) const;   // for the player's sex; 0 when there is none
};
