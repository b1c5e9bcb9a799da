/*
 * Offers four buttons, each of which opens one dungeon prompt over the scene, and lays a reward
 * tip directly on the page. Texts and tables come first because the prompts are made from them.
 */
#include "common/Texts.h"
#include "game/tables/DungeonTables.h"
#include "game/tables/Tables.h"
#include "tests/gallery/Gallery.h"
#include "ui/Copy/GameCopy.h"
#include "ui/Copy/maps/CopyRewardTip.h"
#include "ui/Copy/maps/CopyShowTip.h"
#include "ui/Copy/rooms/RoomCopyInvite.h"
#include "ui/Copy/rooms/RoomInvitePanel.h"
#include "ui/Copy/sweeps/CopySweepConsumeTip.h"
#include "ui/widgets/buttons/TextButton.h"

// The windows of the dungeons to which nothing in the game leads.
namespace
{
constexpr int OldMill = 10011;

void showInvitation(int kind)
{
    RoomInvitePanel* invitation = RoomInvitePanel::create(kind);
    invitation->setInvateAddCopyRoom({"Thanh", "The glass cave", 21});
    openInScene(invitation);
}

GalleryPage dungeons("dungeon prompts", [](Node* page) {
    // Both loads are skipped when their data is already there, so reopening the page does not
    // parse anything twice.
    if (text(Text::Ok).empty()) Multilanguage::getInstance()->loadStrings();
    if (!getGameCopy(OldMill)) parseTables();

    // The lambdas capture nothing and thus convert to plain function pointers, which stay valid
    // after this local array is gone.
    const std::pair<const char*, void (*)()> prompts[] = {
        {"To a dungeon", [] { showInvitation(RoomCopyInvite::Dungeon); }},
        {"To the arena", [] { showInvitation(RoomCopyInvite::Arena); }},
        {"Sweep's price", [] { openInScene(CopySweepConsumeTip::create(121)); }},
        {"A trial's floor", [] { openInScene(CopyShowTip::create(OldMill, CopyScore::TrialFloor)); }}};
    float x = 130;
    for (const auto& [name, show] : prompts)
        put(page, textButton(name, {page, show})).at(std::exchange(x, x + 180), 500);
    put(page, CopyRewardTip::create(OldMill)).at(20, 100);
});
}
