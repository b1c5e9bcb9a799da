#include "ui/Talisman/TalismanTipView.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "ui/Talisman/TalismanTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr float Width = 519, Height = 352, Middle = Width / 2;
}

TalismanTipView*
TalismanTipView::create(const TalismanItemData& talisman, const std::vector<TalismanBaseAttr>& before)
{
    return created(new TalismanTipView, talisman, before);
}

bool TalismanTipView::init(const TalismanItemData& talisman, const std::vector<TalismanBaseAttr>& before)
{
    if (!GameWindow::init({Width, Height})) return false;

    putBox(this, {0, 0, Width, Height}, "EffectPlayerGuide/strongtips/strongtipsbg.png");
    put(this, Sprite::create("Talisman/LevelUpTitle.png")).anchor(0.5f, 1).at(Middle, Height);
    addCloseButton({37, 36, {0.5f, 0.5f}});
    put(this, textButton(text(Text::Ok), {this, &TalismanTipView::close}, {22}))
        .anchor(0.5f, 0.5f)
        .at(Middle, 46);

    const float levelY = Height - 104;
    put(this, label(formatText(TalismanText::LevelIs, int64_t(talisman.level) - 1)))
        .anchor(1, 0.5f)
        .at(Middle - 22, levelY);
    addArrow({Middle, levelY});
    put(this, label(formatText(TalismanText::LevelIs, talisman.level)))
        .anchor(0, 0.5f)
        .at(Middle + 22, levelY);

    float y = 216;
    for (const TalismanBaseAttr& line : before)
    {
        drawAttrAdditionInfo(line, talisman.getValueByEPropertyType(line.propertyType), y);
        y -= 25;
    }
    return true;
}

void TalismanTipView::drawAttrAdditionInfo(const TalismanBaseAttr& before, int now, float y)
{
    Line* old = Line::create(
        {label(getEPropertyTypeName(before.propertyType)), label(std::to_string(before.value), 18, White)},
        6);
    put(this, old).anchor(0, 0.5f).at(80, y);
    if (now <= 0) return;

    addArrow({290, y});
    put(this, label(std::to_string(now), 18, White)).anchor(0, 0.5f).at(316, y);
    put(this, label(formatText("( +%d )", int64_t(now) - before.value), 18, Green))
        .anchor(0, 0.5f)
        .at(370, y);
}

void TalismanTipView::addArrow(Point place)
{
    put(this, Sprite::create("upper.png")).at(place).rotation(90);
}
