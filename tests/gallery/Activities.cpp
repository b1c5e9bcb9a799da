#include "game/tables/ItemTables.h"
#include "game/tables/Table.h"
#include "game/tables/Tables.h"
#include "game/world/World.h"
#include "tests/gallery/Gallery.h"
#include "ui/Activities/small/LeaveMsgGift.h"
#include "ui/Activities/small/PlayerGuideUI.h"

// Windows that nothing in the game opens.
namespace
{
GalleryPage review("review prompt", [](Node* page) {
    if (World::getBaseEquipMap().size() == 0) parseTables();
    put(page, LeaveMsgGift::create(std::string("2010103,5#2050101#2990001,8000"))).center();
});

GalleryPage controls("how to play", [](Node* page) { put(page, PlayerGuideUI::create()); });
}
