/*
 * Opens a small window that sets a talisman's values before an evolution beside those after it.
 * init writes the old and the new level with an arrow between them, then one line for each
 * attribute of the old list, looking up the present value by its type. drawAttrAdditionInfo
 * returns the height of the line it drew, from which init reckons where the next begins, so the
 * lines run downwards.
 */
#include "ui/Talisman/TalismanTipView.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "ui/Talisman/TalismanTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/texts/Line.h"

TalismanTipView*
TalismanTipView::create(const TalismanItemData& talisman, const std::vector<TalismanBaseAttr>& before)
{
    return created(new TalismanTipView, talisman, before);
}

bool TalismanTipView::init(const TalismanItemData& talisman, const std::vector<TalismanBaseAttr>& before)
{
    const std::string background = "EffectPlayerGuide/strongtips/strongtipsbg.png";
    const Size picture = pictureSize(background, {524, 314});
    const float width = picture.width, height = picture.height + 40;
    if (!GameWindow::init({width, height})) return false;

    putBox(this, {0, 0, width, height}, background);
    put(this, Sprite::create("Talisman/LevelUpTitle.png")).anchor(0.5f, 1).at(width / 2, height);
    addCloseButton({297 - width / 2, 212 - height / 2, {0.5f, 0.5f}});
    put(this, textButton(text(Text::Ok), {this, &TalismanTipView::close}, {22}, {150, 0}))
        .anchor(0.5f, 0.5f)
        .at(width / 2, buttonSize().height - 6);

    const Rect arrow = addArrow({width / 2, height - 104});
    // The caller hands in the old attributes but not the old level, which is taken to be one less:
    // a talisman now at 8 is shown going from 7 to 8.
    put(this, label(formatText(TalismanText::LevelIs, int64_t(talisman.level) - 1)))
        .anchor(1, 0.5f)
        .at(arrow.x - 10, height - 104);
    put(this, label(formatText(TalismanText::LevelIs, talisman.level)))
        .anchor(0, 0.5f)
        .at(arrow.right() + 10, height - 104);

    // With names 20 high the first line has its middle at 232 - 20 = 212, the next one starts from
    // 208 and has its middle at 188. An attribute that is missing from the old list gets no line.
    float y = 232;
    for (const TalismanBaseAttr& line : before)
        y = drawAttrAdditionInfo(line, talisman.getValueByEPropertyType(line.propertyType), y) - 4;
    return true;
}

float TalismanTipView::drawAttrAdditionInfo(const TalismanBaseAttr& before, int now, float top)
{
    Label* name = label(getEPropertyTypeName(before.propertyType));
    const float y = top - name->getContentSize().height;
    put(this, Line::create({name, label(std::to_string(before.value), 18, White)}, 2))
        .anchor(0, 0.5f)
        .at(100, y);
    // An attribute without a positive value now shows its old value alone, with no arrow and no
    // gain.
    if (now <= 0) return y;

    const Rect arrow = addArrow({290, y});
    put(this, label(std::to_string(now), 18, White)).anchor(0, 0.5f).at(arrow.right() + 10, y);
    put(this, label(formatText("( +%d )", int64_t(now) - before.value), 18, Green))
        .anchor(0, 0.5f)
        .at(370, y);
    return y;
}

Rect TalismanTipView::addArrow(Point middle)
{
    const Sprite* arrow = put(this, Sprite::create("upper.png")).at(middle).rotation(90);
    // Without the picture the width counts as 0, and the labels beside it still stand 10 away from
    // the middle.
    const float width = arrow ? arrow->getContentSize().width : 0;
    return {middle.x - width / 2, middle.y, width, 0};
}
