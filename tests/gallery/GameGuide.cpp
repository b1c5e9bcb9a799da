#include "game/records/PlayerData.h"
#include "game/tables/GuideTables.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "tests/gallery/Gallery.h"
#include "ui/Assistant/CAssistant.h"
#include "ui/GameGuide/GuidePanel.h"

namespace
{
// The assistant's second page, to which no button of the game leads.
GalleryPage gameGuide("game guide", [](Node* page) {
    if (World::getGuideData().topics.empty()) parseTables();
    player().level = 60;
    const auto show = [] { ShowAssistant(CAssistant::GameGuide, GuidePanel::Stones); };
    put(page, textButton("In the assistant", {page, show}, {}, {220, 0})).at(370, 300);
});
}
