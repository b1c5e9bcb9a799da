#include "game/tables/Tables.h"
#include "tests/gallery/Gallery.h"
#include "ui/Army/ArmyMenuItemSprite.h"
#include "ui/Army/members/ArmyQuestions.h"
#include "ui/Army/station/ArmyBuild.h"
#include "ui/Army/station/ArmyWelfare.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// The army's dialogs to which no button of the game leads.
GalleryPage army("army", [](Node* page) {
    if (armyRules().boons.empty()) parseTables();
    const std::pair<const char*, void (*)()> windows[] = {
        {"Upgrade", [] { openInScene(ArmyUpgrade::create(4700, 3)); }},
        {"Welfare", [] { openInScene(ArmyWelfare::create(4, 3)); }},
        {"Statue", [] { openInScene(ArmyBuild::create(ArmyStatueType, 300, 4, 4200)); }}};
    for (float x = 0; const auto& [name, show] : windows)
    {
        Sprite *normal = Sprite::create("ButtonNormal.png"), *pressed = Sprite::create("ButtonSelect.png");
        caption(put(page, ArmyMenuItemSprite::create(normal, pressed, {page, show})).at(x += 200, 300), name);
    }
});
}
