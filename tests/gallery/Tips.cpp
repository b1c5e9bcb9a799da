/*
 * Shows the advice for a copy map and a table of strength values; tables and fight power are set
 * first, because the check is made against them.
 */
#include "game/records/PlayerData.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "tests/gallery/Gallery.h"
#include "ui/StrongTips/CStrongTips.h"
#include "ui/StrongTips/StrengthView.h"

namespace
{
GalleryPage strength("a hero's strength", [](Node* page) {
    constexpr int RottenBridge = 10241;
    parseTables();
    player().playerAttribute.fight = 12300;
    put(page, CStrongTips::GetInstence()->CheckForCopyMap(RottenBridge)).at(140, 10);
    put(page, StrengthView::create({30720, 20450, 1, 41500, -1200, 0}));
});
}
