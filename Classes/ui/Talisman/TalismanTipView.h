#pragma once

#include "game/talismans/TalismanModel.h"
#include "ui/widgets/frames/GameWindow.h"

// What a talisman has gained by its evolution.
class TalismanTipView : public GameWindow
{
public:
    static TalismanTipView*
    create(const TalismanItemData& talisman, const std::vector<TalismanBaseAttr>& before);
    bool init(const TalismanItemData& talisman, const std::vector<TalismanBaseAttr>& before);

private:
    float drawAttrAdditionInfo(const TalismanBaseAttr& before, int now, float top);   // gives its middle
    Rect addArrow(Point middle);   // as wide as its upright picture
};
