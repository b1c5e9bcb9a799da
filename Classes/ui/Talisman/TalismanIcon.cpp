/*
 * Draws a square slot and, when there is a talisman, puts the frame of its quality, its picture,
 * its stars and the mark for being out into it. Null is a normal input and leaves the bare slot,
 * which is how the grid shows its spare cells.
 */
#include "ui/Talisman/TalismanIcon.h"

#include "common/Texts.h"
#include "game/talismans/TalismanModel.h"
#include "ui/Talisman/TalismanTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Line.h"

TalismanIcon* TalismanIcon::create(const TalismanItemData* talisman, int markSize)
{
    return created(new TalismanIcon, talisman, markSize);
}

bool TalismanIcon::init(const TalismanItemData* talisman, int markSize)
{
    constexpr int MostStars = 10;
    setContentSize({Side, Side});
    putBox(this, {0, 0, Side, Side}, "PublicResource/ItemBox/ItemSlot.png");
    if (!talisman) return true;

    put(this, getTalismanQualityFrame(talisman->quality)).center();
    Sprite* picture = orRoom(Sprite::create("ItemIcon/" + talisman->baseInfo.icon + ".png"), {78, 78});
    Line* stars = put(put(this, picture).center(), Line::create({}, -2)).at(-1, -2);
    // No more than ten stars are drawn, however many the talisman has, and a count of zero draws
    // none.
    for (int i = 0; i < std::min(talisman->baseInfo.star, MostStars); ++i)
        stars->append(Sprite::create("Talisman/star.png"));
    if (talisman->isEquip)
        put(this, outlined(text(TalismanText::IsOut), markSize, Yellow)).anchor(0, 1).at(0, Side);
    return true;
}

Node* TalismanIcon::getTalismanQualityFrame(int quality)
{
    constexpr int Lowest = 2;
    constexpr std::pair<int, int> Frames[] = {{0, 0}, {0, 0}, {1, 0}, {1, 1}, {1, 1},
                                              {2, 0}, {2, 1}, {2, 2}, {2, 2}, {3, 0}};
    // The table starts at quality 2 and has ten entries, so 2 to 11 have a frame: 6 is entry 4 and
    // gives 1_1.png, 11 is entry 9 and gives 3_0.png.
    if (quality < Lowest || quality - Lowest >= int(std::size(Frames))) return nullptr;
    const auto [color, grade] = Frames[quality - Lowest];
    return gen9Sprite(formatText("Talisman/%d_%d.png", color, grade), {Side, Side});
}
