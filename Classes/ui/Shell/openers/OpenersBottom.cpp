// What the buttons of the bottom menu open.

#include "common/nodes/Screen.h"
#include "engine/scene/Sprite.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Army/ArmyPanel.h"
#include "ui/Auction/AuctionPanel.h"
#include "ui/BlacksmithShop/ShowBlacksmith.h"
#include "ui/Character/PlayerAttributePanel.h"
#include "ui/Culture/PlayerCulturePanel.h"
#include "ui/Friends/FriendBox.h"
#include "ui/GameGuide/GuidePanel.h"
#include "ui/Inscription/CInscription.h"
#include "ui/Mail/CMailBoxController.h"
#include "ui/Rank/BillboardController.h"
#include "ui/Rune/RuneMainUI.h"
#include "ui/Shell/MapPanel.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/menus/BottomMenu.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/Skills/SkillPanel.h"
#include "ui/StarSigns/StarPanel.h"
#include "ui/SystemSet/SystemSetCustomService.h"
#include "ui/SystemSet/SystemSetpanel.h"
#include "ui/Talisman/TalismanControl.h"
#include "ui/Task/TaskView.h"
#include "ui/Territory/PersonalTerritoryUI.h"

namespace
{
// The strip lies behind the menu's first row, from edge to edge.
void showMenuStrip(Node* scene)
{
    // The strip is made once and afterwards only hidden and shown, so a second one is never added.
    if (Node* strip = scene->getChildByTag(SceneTag::MenuStrip)) return strip->setVisible(true);
    Sprite* strip = put(scene, Sprite::create("mainMenuBox.png"))
                        .tag(SceneTag::MenuStrip)
                        .z(-1)
                        .anchor(0, 0)
                        .at(-getScreenOffsetX(), -getScreenOffsetY());
    // Starting one offset left of the origin, the strip must also reach one offset beyond the
    // right side. A picture 960 wide with an offset of 48 gets the scale 1 + 96 / 960 = 1.1 and so
    // covers 1056.
    if (strip) strip->setScaleX(1 + 2 * getScreenOffsetX() / strip->getContentSize().width);
}
}

// Answers false only while a feature panel is open. A menu that is in motion, or a player in a
// room, still gets true, but the strip stays as it is.
bool UIMediator::onMainMenu(Sprite*)
{
    if (isWindowOpen(SceneTag::FeaturePanel)) return false;
    // A missing menu is treated like one in motion, so the next test leaves the strip alone.
    const BottomMenu::State state = m_pBottomMenu ? m_pBottomMenu->getMenuState() : BottomMenu::Folding;
    if (state != BottomMenu::Folded && state != BottomMenu::Unfolded) return true;

    if (player().inRoom) return true;   // a room's menu has no strip
    Node* scene = World::getInstance()->getScene();
    // A menu found folded gets the strip, and one found unfolded loses it. It may be unfolded
    // without a strip, for instance after a press in a room, hence the test for null.
    if (state == BottomMenu::Folded)
        showMenuStrip(scene);
    else if (Node* strip = scene->getChildByTag(SceneTag::MenuStrip))
        strip->setVisible(false);
    return true;
}

void UIMediator::onCharacterMenu(Sprite*)
{
    open({Feature::Character}, [] { return PlayerAttributePanel::create(PlayerPanelTag::Equipment); });
}

void UIMediator::onSkillMenu(Sprite*)
{
    open({Feature::Skills}, [] { return SkillPanel::create(); });
}

void UIMediator::onBlacksmithMenu(Sprite*)
{
    open({Feature::Blacksmith}, [] { ShowBlacksmith(BlacksmithShopTag::Smithy); });
}

void UIMediator::onTaskMenu(Sprite*)
{
    // The room is tested before the panel, so a player in a room gets the message box even while a
    // panel is open.
    open({Feature::Quests, InRoom | BehindPanel}, [] { return TaskView::create(); });
}

void UIMediator::onConstellationMenu(Sprite*)
{
    open({Feature::StarSigns, InRoom | BehindPanel}, [] { return StarPanel::create(); });
}

void UIMediator::onRunesMenu(Sprite*)
{
    // `AsMade` leaves the anchor and the position that the window has given itself.
    open({Feature::Runes, InRoom | BehindPanel, {Place::AsMade}}, [] { return RuneMainUI::create(); });
}

void UIMediator::onSocialMenu(Sprite*)
{
    open({Feature::Friends}, [] { return FriendBox::create(); });
}

void UIMediator::onPersonalTerritoryMenu(Sprite*)
{
    open({Feature::Territory}, PersonalTerritoryUI::create);
}

void UIMediator::onMailMenu(Sprite*)
{
    open({Feature::Mail, InRoom | BehindPanel, {Place::AsMade}}, CMailBoxController::create);
}

void UIMediator::onHookMenu(Sprite*)
{
    // Only tells the server that the rest should start; no window is made here. The arena window
    // is checked inside because `BehindPanel` looks for the feature panel's tag alone.
    open({Feature::OnHook, InRoom | BehindPanel}, [] {
        if (!isWindowOpen(SceneTag::ArenaRoom)) tell(MessageId::OnHookStart);
    });
}

void UIMediator::onArmyMenu(Sprite*)
{
    open({Feature::Army, InRoom | BehindPanel}, [] { return ArmyPanel::create(); });
}

void UIMediator::onRankMenu(Sprite*)
{
    onOpenRankUIWithTargetType(RankingTarget::First);
}

void UIMediator::onOpenRankUIWithTargetType(int target)
{
    // The cast turns a negative target into a huge number, so one comparison catches both ends.
    // With 8 billboards, 7 keeps its own kind, while -1 and 8 both become `Level`.
    const auto kind =
        std::size_t(target) < Billboard::all().size() ? BillboardKind(target) : BillboardKind::Level;
    open({Feature::Rankings, InRoom | BehindPanel}, [kind] { return BillboardController::create(kind); });
}

void UIMediator::onAuctionMenu(Sprite*)
{
    open({Feature::Auction}, AuctionPanel::create);
}

void UIMediator::onMingWen(Sprite*)
{
    open({Feature::Inscriptions, Never}, ShowInscriptionAuto);
}

void UIMediator::onSettingMenu(Sprite*)
{
    open({Feature::Settings, InRoom | BehindPanel, {Place::Centred}}, SystemSetpanel::create);
}

void UIMediator::onMiniMapMenu(Sprite*)
{
    // The room is asked about inside the lambda, not through `InRoom`, so its message comes only
    // after the panel check: with a panel open the press stays silent. The null that follows a
    // refusal is passed over by `placeWindow`.
    open({Feature::WorldMap}, [] { return refuseInRoom() ? nullptr : MapPanel::create(0); });
}

void UIMediator::onCustomerServiceMenu(Sprite*)
{
    // Needs the place of the feature panel to be free, but doesn't take it, as it has no tag.
    open(
        {Feature::CustomerService, BehindPanel, {Place::Origin, Node::NoTag}},
        SystemSetCustomService::create);
}

void UIMediator::onGuideMenu(Sprite*)
{
    // Doesn't go through `open`, so no lock, room or panel is tested here.
    ShowGuidePanel(GuidePanel::Fight);
}

void UIMediator::onTalismanMenu(Sprite*)
{
    open({Feature::Talismans, Never}, TalismanControl::showTalismanMainView);
}

void UIMediator::onCultureMenu(Sprite*)
{
    // Sends a request and shows nothing yet: the panel needs data from a packet, which
    // `openCultureUI` takes.
    open({Feature::Culture, Never}, [] { askWithin(15, MessageId::Culture); });
}

void UIMediator::openCultureUI(const CReadNetData& packet)
{
    // The order matters. The fight is tested first, so that an answer that comes too late doesn't
    // cost the player an open panel. The old panel goes before the new one is placed, because both
    // carry the same tag and `closeFeaturePanel` would remove the new one too.
    if (!Opener{Opener::NoFeature, InFight}.isAllowed()) return;
    closeFeaturePanel();
    PlayerCulturePanel* panel = PlayerCulturePanel::create();
    // `placeWindow` answers null for a panel that couldn't be made, so the data goes only to one
    // that exists and is in the scene.
    if (placeWindow(panel, {Place::Centred})) panel->setPlayerData(packet);
}
