#include "net/MessageIds.h"
#include "tests/Packets.h"
#include "tests/gallery/Gallery.h"
#include "ui/TrialLand/TrialslandReward.h"
#include "ui/WesternJourney/JourneyRecords.h"
#include "ui/WesternJourney/WesternJourneyTip.h"

namespace
{
// The button of a locked stage is disabled, so nothing in the game opens its tip.
GalleryPage lockedStage("locked stage", [](Node* page) {
    FightPlayerData stage;
    stage.nickName = "Selene";
    stage.state = FightPlayerData::Locked;
    put(page, WesternJourneyTip::create(WesternJourneyTip::Opponent, 4, 12, stage)).at(257, 192);
});

GalleryPage invasionReward("invasion reward", [](Node* page) {
    CReadNetData packet =
        packetOf(MessageId::InvasionReward, typed(std::string("2990007,1500#2990015,20#2990011,30")));
    put(page, TrialslandReward::create()).at(200, 160)->setRewardGuaiWuRuQing(packet);
});
}
