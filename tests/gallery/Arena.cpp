#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "tests/gallery/Gallery.h"
#include "ui/Athletics/AthleticsRoom.h"

// What nothing in the game shows of a team's room: locked seats, and the box with the time of the search.
namespace
{
GalleryPage arena("arena room", [](Node* page) {
    if (text(Text::Ok).empty()) Multilanguage::getInstance()->loadStrings();
    player().playerBaseId = 5;
    player().militaryRank = 3;
    player().sex = player().occupation = 1;

    PlayerArena captain;
    captain.playerBaseId = 5;
    captain.name = "Thanh";
    captain.level = 52;
    captain.multiTime = 2;
    captain.bodyIdList = {21104};
    const GetPlayerArena room{.roomId = 21, .captainId = 5, .secondsLeft = 900, .players = {}};
    put(page, AthleticsRoom::create(room, captain, 1))->showSearchBox();
});
}
