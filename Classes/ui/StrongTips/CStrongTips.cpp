#include "ui/StrongTips/CStrongTips.h"

#include "engine/base/Log.h"

CStrongTips* CStrongTips::GetInstence()
{
    static auto& instance = *new CStrongTips;
    return &instance;
}

const std::vector<_GifBagData>& CStrongTips::GetGifBagXmlData() const
{
    NOT_BUILT("gift bags that shine when they can be opened");
    static const std::vector<_GifBagData> none;
    return none;
}

void CStrongTips::RecvMsg(ConditionType_Enum)
{
    NOT_BUILT("tips on gift bags and better equipment");
}

void CStrongTips::ReSetData()
{
    NOT_BUILT("tips for this player only");
}
