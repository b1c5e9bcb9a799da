/*
 * Shows a character between two columns of equipment slots, with names, VIP badge and fighting
 * power. On the player's own page, an item chosen in the bag or dropped from it goes through the
 * tests in wear(), which only sends a request or asks about binding; the slot itself changes when
 * the notice of a worn or removed item arrives. Clicks and drags on worn items lead to tooltips,
 * requests and a notice about the drop. Another player's page shows copies of his items and
 * listens to no notices.
 */
#include "ui/Character/PlayerAttributePlayer.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "engine/text/NumberLabel.h"
#include "game/Effect/EffectIds.h"
#include "game/guide/Features.h"
#include "game/guide/GuideResultManager.h"
#include "game/scene/Map.h"
#include "game/scene/SceneNotices.h"
#include "game/tables/ItemTables.h"
#include "game/vip/VIPMediator.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/requests/ItemRequests.h"
#include "ui/Backpack/BackpackNotices.h"
#include "ui/Character/CharacterTexts.h"
#include "ui/Character/PlayerAttributePanel.h"
#include "ui/Character/PlayerBinding.h"
#include "ui/FashionDress/FashionDress.h"
#include "ui/Shell/UIMediator.h"
#include "ui/StrongTips/CStrongTips.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/Tooltip/Tooltip.h"
#include "ui/Tooltip/TooltipButtons.h"
#include "ui/Vip/VIPController.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/figures/UIAvatar.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr float Width = 450, Height = 485;
constexpr float FloorY = 60;   // at the lowest: the power stands below it
constexpr int CultureElement = 905, CostumeElement = 906;
constexpr int WearSound = 30014;

// The position in Types is also the index into m_slots: 0 to 4 go down the left column, 5 to 9
// down the right one. Weapon gives 4, the lowest on the left. A type that is not listed gives 0,
// like Hat.
int slotOf(const BaseEquip_Data& equipment)
{
    using enum EItemEquipSubclassType;
    constexpr EItemEquipSubclassType Types[] = {Hat,       Necklace, Clothes,  Waist, Weapon,
                                                Handguard, Belt,     Trousers, Shoes, Ring};
    const auto* found = std::ranges::find(Types, EItemEquipSubclassType(equipment.type));
    return found == std::end(Types) ? 0 : int(found - Types);
}

// For the tutorial, which asks what the player wears.
void noteWorn(int subclass, int itemId)
{
    using E = PlayerBaseEquip;
    // In the order of the subclass numbers, which start at 1, so subclass 4 writes the hat. This
    // order differs from that of the slots. Numbers outside 1 to 10 are ignored, and an itemId of
    // 0 marks the place as empty.
    constexpr int E::*Places[] = {&E::weapon,    &E::clothes, &E::trousers, &E::hat,  &E::belt,
                                  &E::handguard, &E::shoes,   &E::necklace, &E::ring, &E::waist};
    if (subclass >= 1 && subclass <= int(std::size(Places)))
        player().playerBaseEquip.*Places[subclass - 1] = itemId;
}

// Rectangles that merely touch share an area of no width or no height, which does not count.
bool overlap(const Rect& a, const Rect& b)
{
    const Rect shared = a.cutBy(b);
    return shared.width > 0 && shared.height > 0;
}
}

PlayerAttributePlayer* PlayerAttributePlayer::create(PlayerAttributePanel* panel)
{
    return created(new PlayerAttributePlayer, panel);
}

bool PlayerAttributePlayer::init(PlayerAttributePanel* panel)
{
    // Set before all else, because isOwn() and the data for the parts below come from the panel.
    m_panel = panel;
    setContentSize({Width, Height});
    putBox(this, {0, 0, Width, Height});
    Sprite* ground = orRoom(Sprite::create("PlayerAttribute/playerBgBox.png"), {300, 295});
    // Width and height are stretched separately, each up to its own limit. A picture of 300 by 295
    // gets 1.5 and 1.42, the latter because 425 / 295 would be 1.44. It is then 418.9 high, and
    // the floor lies at 66.1.
    ground->setScaleX(std::min(1.5f, Width / ground->getContentSize().width));
    ground->setScaleY(std::min(1.42f, (Height - FloorY) / ground->getContentSize().height));
    // Read after scaling. The limit on the height above keeps the floor from sinking below FloorY.
    m_floorY = Height - ground->boundingBox().height;
    put(this, ground).anchor(0, 0).at(0, m_floorY);
    addSlots();
    addFightValue();
    showVipBadge();
    m_names = put(this, Node::create()).at(95, Height - 10).z(1);
    showNames();
    showAvatar();
    // Another player's page is complete here: it gets no feature buttons and never changes through
    // notices.
    if (!isOwn()) return true;

    addFeatureButtons();
    listen(UiNotice::WornItemAdded, &PlayerAttributePlayer::onItemWorn);
    listen(UiNotice::WornItemRemoved, &PlayerAttributePlayer::onItemTakenOff);
    listen(BackpackNotice::ItemChosen, &PlayerAttributePlayer::onBagItemChosen);
    listen(BackpackNotice::ItemDraggedOut, &PlayerAttributePlayer::onBagItemDropped);
    listen(UiNotice::Attributes, &PlayerAttributePlayer::showFightValue);
    listen(VipNotice::RecordChanged, &PlayerAttributePlayer::showVipBadge);
    listen(NetNotice::Level, &PlayerAttributePlayer::showNames);
    listen(SceneNotice::HeroRenamed, &PlayerAttributePlayer::showNames);
    listen(UiNotice::PlayerArmy, &PlayerAttributePlayer::showNames);
    listen(SceneNotice::HeroRebuilt, &PlayerAttributePlayer::showAvatar);
    return true;
}

bool PlayerAttributePlayer::isOwn() const
{
    return m_panel->getType() == PlayerAttributePanel::Own;
}

void PlayerAttributePlayer::addSlots()
{
    constexpr int InColumn = 5;
    for (int i = 0; i < int(m_slots.size()); ++i)
    {
        const std::string picture = formatText("PlayerAttribute/%d.jpg", i + 1);
        const Size size = pictureSize(picture, {83, 83});
        // Five slots have to fit above the floor, which leaves (485 - 60 - 4) / 5 = 84.2 for each.
        // A picture 83 high keeps its size; a higher one shrinks, and its width with it.
        const float height = std::min(size.height, (Height - FloorY - 4) / InColumn);
        const float width = size.width * (height / size.height);
        // The second column is set against the right edge, and i % InColumn starts it at the top
        // again. With pictures of 83 by 83, slot 6 is the second on the right, at x = 363 and y =
        // 315.
        const float x = i < InColumn ? 4 : Width - width - 4, y = Height - (i % InColumn + 1) * height - 4;
        m_slots[i].picture = putBox(this, {x, y, width, height}, picture);
    }
}

void PlayerAttributePlayer::addFeatureButtons()
{
    const Map* map = Map::getRunningInstance();
    // Without a running map the hero counts as at peace. In battle mode the culture and strength
    // buttons are shown but take no touch.
    const bool atPeace = !map || !map->isBattleMode();
    if (isFeatureOpen(Feature::Culture))
    {
        UIGButton* culture = textButton(
            text(CharacterText::Culture), {this, &PlayerAttributePlayer::onCulture}, {20, Bright},
            buttonSize(0.5f));
        put(this, culture).anchor(1, 0).at(Width - 90, m_floorY).z(1)->setEnableTouch(atPeace, true);
        tutorial().AddUIElement(
            nullptr, culture, ElementKind::Button, GuideWindow::Character, CultureElement);
    }
    if (isFeatureOpen(Feature::CharacterStrength))
    {
        const std::string folder = "EffectPlayerGuide/strongtips/";
        UIGButton* strength = button(
            folder + "buttonnormal.png", folder + "buttonselect.png", this,
            &PlayerAttributePlayer::onStrength);
        if (put(this, strength).anchor(0, 0).at(343, 6).z(1))
        {
            strength->setScaleX(0.76f);
            strength->setEnableTouch(atPeace);
        }
        // Needed only along with the button, whose click sends the request for this rating.
        listen(StrengthNotice::Rated, &PlayerAttributePlayer::onStrengthRated);
    }
    if (isFeatureOpen(Feature::Costumes))
    {
        UIGButton* costumes =
            button("FashionDress/fashion_button.png", this, &PlayerAttributePlayer::onCostumes);
        put(this, costumes).anchor(0, 0).at(90, 66).z(1);
        tutorial().AddUIElement(
            nullptr, costumes, ElementKind::Button, GuideWindow::Character, CostumeElement);
    }
}

void PlayerAttributePlayer::addFightValue()
{
    putBox(this, {4, 0, 442, 65});
    putEffect(this, EffectId::FightingCapacityFire, {221, 10});
    put(this, Sprite::create("PlayerAttribute/fightBox.png")).anchor(0, 1).at(10, 58);
    m_pFightLabel = put(this, NumberLabel::create("", "PlayerAttribute/fightNum.png", 29, 43, '0'))
                        .anchor(0.5f, 0)
                        .at(Width / 2, 10);
    showFightValue();
}

void PlayerAttributePlayer::showFightValue()
{
    constexpr float Room = 230;   // between its caption and the button
    m_pFightLabel->setText(std::to_string(m_panel->getPlayerData().playerAttribute.fight));
    // Measured after the new text is set. A number 290 wide is scaled to about 0.79 to fit, while
    // a short one keeps its full size.
    m_pFightLabel->setScale(std::min(1.0f, Room / m_pFightLabel->getContentSize().width));
}

void PlayerAttributePlayer::showVipBadge()
{
    // This runs again at each change of the VIP record, so the old badge has to go first or the
    // two would lie on top of each other.
    if (m_vipBadge) m_vipBadge->removeFromParent();
    const PlayerVip& state = m_panel->getPlayerData().playerVip;
    const std::string badge =
        state.isVip ? formatText("PlayerAttribute/vipIcon/vip%d.png", state.level) : "PlayerAttribute/V0.png";
    UIGButton* vip = put(this, button(badge, this, &PlayerAttributePlayer::onVipMenu))
                         .anchor(1, 1)
                         .at(Width - 90, Height - 10);
    vip->setTouchScale(1.05f);
    // Another player's badge is only a picture, so the VIP panel cannot be opened from it.
    vip->setEnableTouch(isOwn());
    m_vipBadge = vip;
}

void PlayerAttributePlayer::showNames()
{
    const PlayerData& player = m_panel->getPlayerData();
    m_names->removeAllChildren();
    // The lower edge of the last line, counted from the node's origin and so growing negative. If
    // the level's line is 22 high, top becomes -22 and the name starts at -27.
    float top = 0;
    auto add = [&](Label* line, float gap) {
        put(m_names, line).anchor(0, 1).at(0, top - gap);
        top = line->boundingBox().y;
    };
    add(label(formatText("Lv.%d", player.level), 18, Carrot), 0);
    add(label(player.nickName, 18, Carrot), 5);
    if (player.armyId > 0) add(label(formatText("[%s]", player.armyName), 20, Bright), 10);
}

// The own figure is created without arguments, another player's from the bodies and effects in his
// record. Each HeroRebuilt notice replaces the figure, so the former one is removed first.
void PlayerAttributePlayer::showAvatar()
{
    if (m_pAvatar) m_pAvatar->removeFromParent();
    const PlayerData& player = m_panel->getPlayerData();
    m_pAvatar =
        put(this, isOwn() ? UIAvatar::create() : UIAvatar::create(player.bodyIdList, player.effectList))
            .at(200, 100);
}

void PlayerAttributePlayer::setPlayerEquipment(ITEM_ATTRIBUTE* item)
{
    // A null item, or one without an equipment record, leaves the slots as they are.
    const BaseEquip_Data* equipment = item ? getBaseEquipData(item->itemId) : nullptr;
    if (!equipment) return;

    Slot& slot = m_slots[slotOf(*equipment)];
    // The old frame goes before slot.copy is replaced, since for another player it was created
    // from that copy.
    if (slot.frame) slot.frame->removeFromParent();
    slot.playerItemId = item->playerItemId;
    // The own player's frame is created from the item passed in, and the tutorial's record is
    // updated. For another player the slot owns a copy, which it keeps as long as the frame is
    // shown.
    if (isOwn())
        noteWorn(item->subclass, item->itemId);
    else
        slot.copy = std::make_unique<ITEM_ATTRIBUTE>(*item);

    slot.frame = put(slot.picture, ItemFrame::create(isOwn() ? item : slot.copy.get())).center();
    if (!slot.frame) return;
    slot.frame->setEnableSelectFrame(true);
    slot.frame->setEnableColorShade(false);
    slot.frame->setEnableDrag(isOwn());
    slot.frame->setListener(this);
}

void PlayerAttributePlayer::onItemWorn(ITEM_ATTRIBUTE& item)
{
    {
        // The guard lasts to the end of this inner block, so it is gone before the tutorial is
        // told about the change.
        const SuspendedGuide quiet;
        setPlayerEquipment(&item);
        playSound(WearSound);
    }
    tutorial().ReciveMsg(ConditionType_Enum::EquipmentChanged);
}

void PlayerAttributePlayer::onItemTakenOff(const ITEM_ATTRIBUTE& item)
{
    for (Slot& slot : m_slots)
    {
        // Compared by the single item and not by its type: if a new item has already taken the
        // slot, the notice about the old one leaves the slot and the tutorial's record alone.
        if (slot.playerItemId != item.playerItemId) continue;
        if (slot.frame) slot.frame->removeFromParent();
        // Keeps only the empty slot's picture; frame, id and copy go back to their defaults. The
        // frame must have been removed before this, as its pointer is lost here.
        slot = {.picture = slot.picture};
        noteWorn(item.subclass, 0);
    }
    tutorial().ReciveMsg(ConditionType_Enum::EquipmentChanged);
}

void PlayerAttributePlayer::onBagItemChosen(const ITEM_COMMUNICATIONS& chosen)
{
    const ITEM_ATTRIBUTE& item = *chosen.item;
    const BaseEquip_Data* equipment = getBaseEquipData(item.itemId);
    // A chosen item names no slot, so its own slot becomes the target and the slot test in wear()
    // passes. The 0 for an item that is no equipment has no effect on the outcome, because wear()
    // refuses it earlier.
    m_nTargetSlot = equipment ? slotOf(*equipment) : 0;
    wear(item);
}

// A drop that only grazes the slot of the last attempt counts for that one.
void PlayerAttributePlayer::onBagItemDropped(const ITEM_COMMUNICATIONS& drop)
{
    const auto& [item, shadow] = drop;
    const Rect dropped = getViewRect(shadow);
    const Point middle = dropped.middle();
    // The slot under the middle of the dragged picture becomes the target. If there is none, the
    // earlier target stays.
    for (int i = 0; i < int(m_slots.size()); ++i)
        if (getViewRect(m_slots[i].picture).contains(middle)) m_nTargetSlot = i;
    // Before the first attempt the target is -1 and the drop is ignored. A drop that does not
    // overlap the target slot also ends here, without a message.
    if (m_nTargetSlot >= 0 && overlap(getViewRect(m_slots[m_nTargetSlot].picture), dropped)) wear(*item);
}

// The tests run in a fixed order and the first that fails gives the only message: an item of too
// high a level and of another class is refused for its level. The caller must set m_nTargetSlot
// beforehand, as the last test compares it with the item's own slot.
void PlayerAttributePlayer::wear(const ITEM_ATTRIBUTE& item)
{
    auto refuse = [](int reason) { ShowTexttip(text(reason), Red, WarningTip); };
    const BaseEquip_Data* equipment = getBaseEquipData(item.itemId);
    if (!equipment) return refuse(CharacterText::DoesNotFit);
    if (player().level < equipment->levelFlag) return refuse(CharacterText::LevelTooLow);
    if (player().occupation != equipment->occupation) return refuse(CharacterText::OtherClass);
    if (slotOf(*equipment) != m_nTargetSlot) return refuse(CharacterText::DoesNotFit);

    // An item that binds when used goes to the binding window first, and no request is sent here.
    // In neither case is the slot changed now; that happens in onItemWorn().
    if (item.isBind == EBindStatus::WhenUsed)
        m_panel->open(PlayerBinding::create(item.itemId, item.playerItemId));
    else
        requestEquipment(MessageId::Equip, item.playerItemId);
}

void PlayerAttributePlayer::onClick(ItemFrame* frame)
{
    ShowTooltip(
        frame, isOwn() ? TOOLTIP_NOTIFY_EQUIPPED : TOOLTIP_NOTIFY_NONE,
        everyButton({this, &PlayerAttributePlayer::tipButton1}));
}

void PlayerAttributePlayer::onDoubleClick(ItemFrame* frame)
{
    const ITEM_ATTRIBUTE* item = frame->getItemAttribute();
    // Double clicks on another player's items do nothing. For the own ones the frame stays until
    // onItemTakenOff() is called.
    if (isOwn() && item) requestEquipment(MessageId::Unequip, item->playerItemId);
}

void PlayerAttributePlayer::onDragEnd(ItemFrame* frame)
{
    ITEM_COMMUNICATIONS dropped{frame->getItemAttribute(), frame->getShadowSpr()};
    // The dragged picture has to be clear of the whole page. If even a part of it still overlaps,
    // nobody is told and the item stays on.
    if (dropped.item && !overlap(getViewRect(dropped.node), getViewRect(this)))
        notify(BackpackNotice::OtherItemDropped, 0, dropped);
}

void PlayerAttributePlayer::tipButton1(Tooltip* tooltip)
{
    const ITEM_ATTRIBUTE* item = tooltip->getItemAttribute();
    if (!item) return;
    const TOOLTIP_BUTTON_TYPE button = tooltip->getCurrentTooltipButtonType();
    if (button == TOOLTIP_BUTTON_UNEQUIP)
        requestEquipment(MessageId::Unequip, item->playerItemId);
    else if (const std::optional<BlacksmithShopTag> work = getBlacksmithTag(button))
        ShowBlacksmith(*work, item->playerItemId);
}

void PlayerAttributePlayer::onVipMenu()
{
    openVipPanel(VIPController::OverPanelTag);
}

void PlayerAttributePlayer::onCulture()
{
    tutorial().SetClickUIElement(GuideWindow::Character, CultureElement);
    UIMediator::getInstance()->onCultureMenu(nullptr);
}

void PlayerAttributePlayer::onCostumes()
{
    tutorial().SetClickUIElement(GuideWindow::Character, CostumeElement);
    // Reported as clicked first and only then withdrawn from the tutorial, so the click still
    // refers to a registered element.
    tutorial().RemoveUIElement(GuideWindow::Character, CostumeElement);
    ShowFashionDress();
}

void PlayerAttributePlayer::onStrength()
{
    // Cleared at each request, so that the next rating is shown again.
    m_bStrongTipsShown = false;
    askWithin(30, MessageId::StrongerTips);
}

void PlayerAttributePlayer::onStrengthRated()
{
    // exchange() sets the flag and returns its former value, so if several ratings arrive after
    // one click, only the first shows the tips.
    if (!std::exchange(m_bStrongTipsShown, true)) notify(StrengthNotice::Show, 0, *m_panel);
}
