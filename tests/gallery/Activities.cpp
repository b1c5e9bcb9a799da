/*
 * Offers a column of buttons, each of which opens one activity window or view. The player, the
 * tables and the list of running activities are filled first, because the shows rely on this
 * global state. Time online comes as a hand-made packet sent through the usual notice, with no
 * server involved.
 */
#include "common/Notices.h"
#include "engine/actions/Actions.h"
#include "game/guide/CAddFunModuleButton.h"
#include "game/guide/Features.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/tables/Table.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/MessageIds.h"
#include "tests/Packets.h"
#include "tests/gallery/Gallery.h"
#include "ui/Activities/daily/ContinuousLogin.h"
#include "ui/Activities/daily/OnlineRewardHelper.h"
#include "ui/Activities/daily/TimeLabel.h"
#include "ui/Activities/hub/ActivityBaseItem.h"
#include "ui/Activities/hub/ActivityEntry.h"
#include "ui/Activities/hub/DailyActivityPanel.h"
#include "ui/Activities/small/LeaveMsgGift.h"
#include "ui/Activities/small/PlayerGuideUI.h"
#include "ui/widgets/lists/Column.h"

// What the activities have, and nothing in the game opens.
namespace
{
// Used twice: these features are added to the running activities, and one card is made for each.
constexpr int CardsWithoutAPage[] = {Feature::OnHook,       Feature::Expedition,    Feature::ContinuousLogin,
                                     Feature::OnlineReward, Feature::TrialChampion, Feature::CruelTrial,
                                     Feature::Invitation,   Feature::RuneDungeon};

void becomeVeteran()
{
    // An empty equipment map means that the tables have not been parsed yet; a second visit to the
    // page skips the work.
    if (World::getBaseEquipMap().size() == 0) parseTables();
    player().level = 60;
    tutorial().GetFunModulePoint()->LoadXml();
    std::vector<int>& running = World::getInstance()->getActivityPanelId();
    // This is the world's own list. Assigning to it first drops the old entries, so opening the
    // page again does not add features twice.
    running = {Feature::SignIn, Feature::RoomDungeons};
    running.insert(running.end(), std::begin(CardsWithoutAPage), std::end(CardsWithoutAPage));
}

void tellTimeOnline(int range, int seconds)
{
    // Called only so that the helper exists before the notice goes out; its result is not needed.
    OnlineRewardHelper::getInstance();
    CReadNetData packet = packetOf(MessageId::OnlineRewardTimer, typed(range, seconds));
    notify(UiNotice::OnlineRewardTimer, 0, packet);
}

void showTabs(Node*)
{
    openInScene(DailyActivityPanel::create(
        {GuideWindow::ActivityTab, GuideWindow::RewardTab, DailyActivityPanel::SystemTab}, ""));
}

void showCards(Node* page)
{
    tellTimeOnline(1, 95);
    Node* cards = put(page, Node::create());
    // All cards share this handler. It removes their common parent, so closing one takes the
    // others away too.
    const Handler<> close{cards, [cards] { cards->removeFromParent(); }};
    for (int index = 0; index < std::ssize(CardsWithoutAPage); ++index)
    {
        // The pointer is dereferenced at once, so each listed feature needs an entry.
        const ActivityEntry& entry = *getActivityItemInstance(CardsWithoutAPage[index]);
        // Two columns: card 5 lands at x 190 + 380 = 570, y 440 - 2 * 130 = 180.
        put(cards, ActivityBaseItem::create(entry, GuideWindow::RewardTab, close))
            .at(190 + index % 2 * 380, 440 - index / 2 * 130);
    }
}

void showTimeOnline(Node* page)
{
    tellTimeOnline(4, 2);
    Node* holder = put(page, Node::create()).at(480, 300);
    put(holder, TimeLabel::create(TimeLabel::Global));
    put(holder, textButton("The last gift", {page, [] { tellTimeOnline(OnlineRewardHelper::Ranges, 0); }}))
        .center(0, -60);
}

void showReviewPrompt(Node*)
{
    CReadNetData offer = packetOf(0, typed(1, std::string("2010103,5#2050101#2990001,8000")));
    openInScene(LeaveMsgGift::create(offer));
}

void showLoginsBriefly(Node* page)
{
    ShowContinousLogin();
    // The wait runs as an action of the page, which closes the window again after about a second.
    page->runAction(act::sequence({act::wait(1), act::call(page, CloseContinousLoginHelper)}));
}

GalleryPage activities("activities", [](Node* page) {
    becomeVeteran();
    const std::pair<const char*, void (*)(Node*)> shows[] = {
        {"Hub with tabs", showTabs},
        {"More cards", showCards},
        {"Time online", showTimeOnline},
        {"Review", showReviewPrompt},
        {"How to play", [](Node* page) { put(page, PlayerGuideUI::create()); }},
        {"Logins, briefly", showLoginsBriefly}};
    Column* buttons = put(page, Column::create(20)).at(20, 40);
    // The table is local to this function, so each handler copies its function pointer; a
    // reference would dangle by the time of the click.
    for (auto [name, show] : shows) buttons->append(textButton(name, {page, [=] { show(page); }}));
});
}
