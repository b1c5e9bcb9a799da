#pragma once

// What config/incantation.xml says about runes.
class RuneHelper
{
public:
    static RuneHelper* getInstance();

    int getMinimalVipLevelOpenNormalMaster();   // from which the normal rune master can be invited
};
