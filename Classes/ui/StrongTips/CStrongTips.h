#pragma once

#include "game/guide/GuideIds.h"

#include <string>
#include <vector>

struct _GifBagData   // a gift bag that can be opened from a level on
{
    int lv = 0, id = 0;
    std::string text;
};

// Tells players how they can become stronger.
class CStrongTips
{
public:
    static CStrongTips* GetInstence();

    void RecvMsg(ConditionType_Enum event);
    void ReSetData();   // at a login
    const std::vector<_GifBagData>& GetGifBagXmlData() const;
};
