// The windows in which the hub shows what the server says a fight or a sweep has brought. Each window reads
// the packet itself.

#include "common/Notices.h"
#include "game/actors/Player.h"
#include "game/records/PlayerData.h"
#include "game/scene/Map.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "net/common/ReadNetData.h"
#include "proto/CopyClearProto.pb.h"
#include "ui/Athletics/AthleticsReward.h"
#include "ui/Copy/results/CopyResult.h"
#include "ui/Copy/results/CopyRoomResult.h"
#include "ui/Copy/sweeps/ChapterSweep.h"
#include "ui/Copy/sweeps/CopySweep.h"
#include "ui/Copy/sweeps/MultiCopySweep.h"
#include "ui/Copy/sweeps/SweepRecords.h"
#include "ui/Expedition/ExpeditionReward.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/TrialLand/TrialslandReward.h"
#include "ui/WesternJourney/WesternJourneyCopyResultView.h"

namespace
{
// A result has a tag of its own, whereas a sweep takes that of the feature panel.
constexpr Opener Result{
    Opener::NoFeature, BehindTwin, {Place::Origin, SceneTag::DungeonResult, SceneZ::DungeonResult}};
constexpr Opener Sweep{
    Opener::NoFeature, BehindPanel, {Place::Centred, SceneTag::FeaturePanel, SceneZ::Sweep}};

// A reward takes the place of whatever panel is open, and lies over the offer to a hero who has fallen.
template <class Window>
void showReward(void (Window::*fill)(const CReadNetData&), const CReadNetData& packet)
{
    // The new window gets the same FeaturePanel tag, so the old one has to go before it is placed.
    closeFeaturePanel();
    playSound(Sound::Reward);
    // The class follows from the method passed in: &TrialslandReward::setReward settles both which
    // window is made and how it reads the packet. It is filled before it is placed.
    Window* window = Window::create();
    (window->*fill)(packet);
    placeWindow(window, {Place::Centred, SceneTag::FeaturePanel, SceneZ::DungeonResult});
}

// Stores the packet's sweep in the player's record. It has to run before a window is created from
// copyClear.copyId, which would otherwise be that of an earlier sweep.
void keepSweep(const CReadNetData& packet)
{
    parserCopyClear(player().copyClear, packet.parse<proto::CopyClear::CopyClear>());
}
}

void UIMediator::copyResult(const CReadNetData& packet)
{
    playSound(Sound::Reward);
    Player::setFightsAlone(false);
    // The window is made only if open() calls this function. The packet is captured by reference,
    // so the call has to come before open() returns.
    open(Result, [&] {
        // The two results are different classes; casting one to their common base gives the
        // expression a single type.
        ResultScreen* screen =
            isOnMap(Map::Room) ? static_cast<ResultScreen*>(CopyRoomResult::create()) : CopyResult::create();
        screen->copyResult(packet);
        return screen;
    });
}

void UIMediator::athleticsSendReward(const CReadNetData& packet)
{
    showReward(&AthleticsReward::setReward, packet);
}

// Uses the same window as athleticsSendReward(), but another of its methods to read the packet.
void UIMediator::athleticsSendActionReward(const CReadNetData& packet)
{
    showReward(&AthleticsReward::setActionReward, packet);
}

void UIMediator::cityFightReward(const CReadNetData& packet)
{
    showReward(&AthleticsReward::setCityFightReward, packet);
}

void UIMediator::expeditionSendReward(const CReadNetData& packet)
{
    showReward(&ExpeditionReward::setReward, packet);
}

void UIMediator::trialslandSendReward(const CReadNetData& packet)
{
    Player::setFightsAlone(false);
    showReward(&TrialslandReward::setReward, packet);
}

void UIMediator::monsterinvadeReward(const CReadNetData& packet)
{
    Player::setFightsAlone(false);
    // An invasion borrows the window of the trials and has its own method to fill it.
    showReward(&TrialslandReward::setRewardGuaiWuRuQing, packet);
}

void UIMediator::westernJourneyCopyResult(const CReadNetData& packet)
{
    Player::setFightsAlone(false);
    const Map* map = Map::getRunningInstance();
    // If the hero has already left such a map, or no map is running, no reward is shown, but the
    // open panel is closed all the same.
    if (!map || map->getMapType() != Map::WesternJourney) return closeFeaturePanel();
    showReward(&WesternJourneyCopyResultView::setRewardInfo, packet);
}

void UIMediator::copyOfflineSweep(const CReadNetData& packet)
{
    // Done ahead of open(), so the record is renewed even if no window is made.
    keepSweep(packet);
    open(Sweep, [&] {
        CopySweep* sweep = CopySweep::create(player().copyClear.copyId);
        sweep->setOfflinepArg(packet);
        return sweep;
    });
}

void UIMediator::chapterdataOfflineSweep(const CReadNetData& packet)
{
    open(Sweep, [&] {
        // Starts from fixed values, and the packet is handed over afterwards. Unlike the other two
        // sweeps, this one leaves player().copyClear as it is.
        ChapterSweep* sweep = ChapterSweep::create(1, 1);
        sweep->setOfflineData(packet);
        return sweep;
    });
}

void UIMediator::multicopyOfflineSweep(const CReadNetData& packet)
{
    open(Sweep, [&] {
        // Here the record is renewed only when the window is really being made.
        keepSweep(packet);
        MultiCopySweep* sweep = MultiCopySweep::create(nullptr, player().copyClear.copyId);
        sweep->setOfflinepArg(packet);
        return sweep;
    });
}
