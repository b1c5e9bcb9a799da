/*
 * Lets the player fill his quick slots with skills and potions by dragging or double-clicking.
 * init builds the eight slots, the potions from the bag and the skill buttons; showSettings fills
 * the slots from the settings that World keeps. The handlers never change a slot themselves: they
 * send a request, and the page is redrawn when the SkillSlots notice calls showSettings again.
 * Skill buttons and item frames both report back to this page, and their tags tell the handlers
 * what was touched.
 */
#include "ui/Character/PlayerSet.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "common/nodes/Screen.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/skills/SkillIds.h"
#include "game/tables/ItemTables.h"
#include "game/tables/SkillTable.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Character/CharacterTexts.h"
#include "ui/Skills/SkillTip.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/ItemFrameHelper.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
// Slot 0 holds the basic attack, 1 to 5 the other skills, 6 and 7 the potions. The same numbers
// index m_slots and the player's settings, so the three uses must stay in step.
constexpr int BasicAttackSlot = 0, FirstPotionSlot = 6, SlotCount = 8;
// onDoubleClick tells a potion in a slot from one in the bag list by this tag.
constexpr int OnSlotTag = 1;   // of a potion's icon
constexpr Rect SkillBox{40, 40, 590, 239}, PotionBox{40, 286, 590, 239}, SlotBox{637, 40, 282, 485};
const std::string ItemSlot = "PublicResource/ItemBox/ItemSlot.png";

namespace Element
{
enum : int
{
    SecondSkillCell = 900,
    SecondSkill = 901,
    SkillSlots = 902,
    SecondSkillSet = 903,
    PotionList = 906,
    AnyPotion = 907,
    PotionSlots = 908,
    PotionSet = 909,
};
}
constexpr Rect PotionListArea{56, 305, 566, 203}, PotionSlotsArea{665, 385, 243, 123};

bool isHeroSkill(int id)
{
    // Takes every id between the two as a hero skill, so ids within this range must not be given
    // to anything else.
    return id >= SkillId::Slash && id <= SkillId::ArrowRain;
}

int numberInClass(int skillId)   // 1 is the basic attack
{
    // The last two digits of the id count within a class: an id ending in 03 gives 3.
    return skillId % 100;
}

const PlayerSetting& settingAt(int slot)
{
    // The reference points into World's own settings, which must have an entry for each of the
    // eight slots.
    return World::getInstance()->getPlayerSetting()[slot];
}

bool isPotion(const ITEM_ATTRIBUTE* item)
{
    // An item counts as a potion when the text of its function mentions addmp or addhp; one
    // without a base record does not.
    const BaseProperty_Data* kind = getBasePropData(item->itemId);
    return kind && (kind->fuction.find("addmp") != std::string::npos ||
                    kind->fuction.find("addhp") != std::string::npos);
}

Node* putSlotPicture(Node* parent, Point corner, const std::string& file)   // never null
{
    const auto [width, height] = pictureSize(file);
    return putBox(parent, {corner.x, corner.y, width, height}, file);
}

void offerArea(Node* page, const Rect& area, int element)
{
    tutorial().AddUIElement(nullptr, page, area, ElementKind::Button, GuideWindow::PlayerSettings, element);
}
}

PlayerSet* PlayerSet::create(const std::vector<SkillProtos>& skills)
{
    return created(new PlayerSet, skills);
}

bool PlayerSet::init(const std::vector<SkillProtos>& skills)
{
    setContentSize({getScreenWidth(), getScreenHeight() - 87});
    tutorial().AddUI(this, GuideWindow::PlayerSettings);
    putBox(this, SkillBox);
    putPicture(this, "PlayerAttribute/skillBox.png").at(SkillBox.x, SkillBox.y);
    // The slots must exist before showSettings runs, as it indexes m_slots from 0 to 7.
    addSlots();
    addPotions();
    showSettings();
    offerArea(this, {665, 53, 236, 317}, Element::SkillSlots);
    offerArea(this, PotionListArea, Element::PotionList);
    offerArea(this, PotionSlotsArea, Element::PotionSlots);
    addSkills(skills);

    // From here on each change of the settings that is announced by this notice refills the slots.
    listen(UiNotice::SkillSlots, &PlayerSet::showSettings);
    return true;
}

void PlayerSet::addSlots()
{
    putBox(this, SlotBox);
    const std::string board = "PlayerAttribute/skillSetBox.png", bigRing = "op_button_big.png",
                      ring = "op_button.png";
    const Size size = pictureSize(board, {274, 481});
    const Size big = pictureSize(bigRing, {124, 124}), small = pictureSize(ring, {88, 88}),
               cell = itemSlotSize();
    Node* slots = putBox(this, {SlotBox.x + 4, SlotBox.y + 2, size.width, size.height}, board);

    const float secondRow = 27 + small.height, right = size.width - small.width - 11,
                potions = size.height - cell.height - 30;
    // Corners within the board, in slot order, worked out from the picture sizes so that the rings
    // keep clear of each other. With a board of 274 by 481 and rings of 124 and 88, slot 0 stands
    // at (140, 10), slot 2 at (22, 115), slot 3 at (92, 186) and slot 4 at (175, 132).
    const Point places[SlotCount] = {
        {size.width - big.width - 10, 10},
        {22, 13},
        {22, secondRow},
        {92, secondRow + small.height - 17},
        {right, 8 + big.height},
        {right, 23 + big.height + small.height},
        {40, potions},
        {size.width - cell.width - 33, potions},
    };
    for (int slot = 0; slot < SlotCount; ++slot)
    {
        const std::string& picture = slot == BasicAttackSlot  ? bigRing
                                     : slot < FirstPotionSlot ? ring
                                                              : ItemSlot;
        // Pushed in slot order, so that the index in m_slots is the slot number.
        m_slots.push_back(putSlotPicture(slots, places[slot], picture));
    }
}

void PlayerSet::addPotions()
{
    constexpr std::size_t Columns = 5;
    World::Items potions;
    World::getInstance()->getItemsByPropertySubclassAndPlace(
        EItemPlace::Bag, EItemPropSubclassType::Consumable, potions);
    // The query yields all consumables in the bag; what restores neither hp nor mp is dropped
    // before cells are filled.
    std::erase_if(potions, std::not_fn(isPotion));

    Node* box = put(this, Node::create()).at(PotionBox.x + 2, PotionBox.y + 2);
    putPicture(box, "PlayerAttribute/propBox.png").at(-2, 2);
    const auto [width, height] = itemSlotSize();
    // Ten cells are drawn however many potions there are, the upper row first. With three potions,
    // cells 3 to 9 stay empty.
    for (std::size_t i = 0; i < 2 * Columns; ++i)
    {
        Node* cell = putSlotPicture(
            box, {(width + 34) * (i % Columns) + 17, i < Columns ? height + 48 : 20}, ItemSlot);
        if (i >= potions.size()) continue;
        // The page must listen to each frame, or tips, double clicks and drags from the list would
        // do nothing.
        if (ItemFrame* frame = put(cell, ItemFrame::create(potions[i])).center()) frame->setListener(this);
    }
    if (!potions.empty()) offerArea(this, PotionListArea, Element::AnyPotion);
}

// The first skill is the basic attack, which stays where it is.
void PlayerSet::addSkills(const std::vector<SkillProtos>& skills)
{
    constexpr std::size_t Columns = 3;
    const std::string picture = "PlayerAttribute/skillButtonBox.png";
    const auto [width, height] = pictureSize(picture, {90, 88});
    for (std::size_t i = 0; i < 2 * Columns; ++i)
    {
        const Point place{
            SkillBox.x + 50 + (width + 110) * (i % Columns),
            i < Columns ? SkillBox.top() - height - 30 : SkillBox.y + 30};
        Node* cell = putSlotPicture(this, place, picture);
        // The offset of one skips the basic attack: cell 0 shows skills[1]. With four skills,
        // cells 0 to 2 are filled and cell 3 gets null, as 3 + 1 is not below 4.
        UIDragButton* skill = i + 1 < skills.size() ? addSkillButton(cell, skills[i + 1].skillId) : nullptr;
        // Only the second cell is made known to the tutorial, and its button only when there is a
        // skill for it, which is skills[2].
        if (i != 1) continue;
        tutorial().AddUIElement(
            nullptr, cell, ElementKind::Button, GuideWindow::PlayerSettings, Element::SecondSkillCell);
        if (skill)
            tutorial().AddUIElement(
                nullptr, skill, ElementKind::Button, GuideWindow::PlayerSettings, Element::SecondSkill);
    }
}

UIDragButton* PlayerSet::addSkillButton(Node* on, int skillId, bool big)
{
    const int icon = getSkillProp(skillId, 1).icon;
    Sprite* picture = big ? getSkillSpriteIconBig(icon) : getSkillSpriteIcon(icon);
    UIDragButton* button = put(on, UIDragButton::create(picture)).center().tag(skillId);
    button->setListener(this);
    // A big button is the one in the basic attack's slot, which can be clicked but not dragged
    // away.
    button->setDragEnable(!big);
    return button;
}

void PlayerSet::showSettings()
{
    for (int slot = 0; slot < SlotCount; ++slot)
    {
        // Emptying the slot first keeps repeated calls from stacking icons, and leaves a slot
        // whose setting is 0 bare.
        m_slots[slot]->removeAllChildren();
        const int id = settingAt(slot).settingId;
        // The same field holds a skill id in slots 0 to 5 and an item id in slots 6 and 7, so the
        // slot number decides how it is read.
        if (id && slot < FirstPotionSlot)
            Placed(addSkillButton(m_slots[slot], id, slot == BasicAttackSlot)).z(-1);   // under its ring
        else if (id)
            showPotion(m_slots[slot], id);
    }
}

void PlayerSet::showPotion(Node* slot, int itemId)
{
    const int count = World::getInstance()->getBackpackItemNum(itemId);
    const BaseProperty_Data* kind = getBasePropData(itemId);
    // A potion that has run out gets no icon although the setting still names it. onDoubleClick
    // goes by the same count, so a slot that looks empty for this reason can be filled again.
    ItemFrame* frame = count && kind ? ItemFrame::create(itemId, count) : nullptr;
    if (!frame) return;

    put(slot, frame).center().tag(OnSlotTag);
    frame->setDisplayItemCount(true);
    frame->setEnableDrag(false);
    frame->setListener(this);
    // kind is not null here, since a frame is made only when it exists. The cooldown group is made
    // known to the helper before the frame asks to follow it.
    ItemFrameHelper::getInstance()->addCdgroupWithCd(kind->cdGroup, kind->cd);
    frame->requestAddToCdListener(kind->cdGroup);
    offerArea(this, PotionSlotsArea, Element::PotionSet);
}

void PlayerSet::onDragButtonClick(UIDragButton* button)
{
    // The level for the tip comes from the slot's setting, so a skill that lies in none of the
    // slots 0 to 5 shows no tip.
    if (!isHeroSkill(button->getTag())) return;
    for (int slot = 0; slot < FirstPotionSlot; ++slot)
        if (const PlayerSetting& setting = settingAt(slot); setting.settingId == button->getTag())
            ShowSkillTip(button->getTouchPoint(), setting.settingId, setting.level);
}

void PlayerSet::onDragButtonDragEnd(UIDragButton* button)
{
    constexpr int BasicAttack = 1, TaughtByTutorial = 3;
    const int skillId = button->getTag();
    // The basic attack can't be moved, and the loop below starts at slot 1, so that nothing can be
    // dropped on its place either.
    if (!isHeroSkill(skillId) || numberInClass(skillId) == BasicAttack) return;

    for (int slot = BasicAttackSlot + 1; slot < FirstPotionSlot; ++slot)
    {
        // What counts is the middle of the dragged shadow, not the finger. A drop outside all
        // slots sends nothing.
        if (!getViewRect(m_slots[slot]).contains(getViewRect(button->getShadowSpr()).middle())) continue;
        // The request counts slots from 1: a drop on slot 2 is sent as 3.
        ask(MessageId::SetSkillSlot, skillId, slot + 1);
        if (numberInClass(skillId) == TaughtByTutorial)
            tutorial().AddUIElement(
                nullptr, this, ElementKind::Marker, GuideWindow::PlayerSettings, Element::SecondSkillSet);
        return;
    }
}

void PlayerSet::onClick(ItemFrame* frame)
{
    ShowTooltipByItemId(frame->getTouchPoint(), frame->getItemId());
}

void PlayerSet::onDoubleClick(ItemFrame* frame)
{
    // A double click on a potion in a slot takes it out of there; on one in the bag list it looks
    // for a place.
    if (frame->getTag() == OnSlotTag) return ask(MessageId::ClearSkillSlot, frame->getItemId());

    // A slot is free when the bag has none of the potion it names. Slot 6 is tried before slot 7,
    // and when both are in use the player is only told so.
    for (int slot = FirstPotionSlot; slot < SlotCount; ++slot)
        if (!World::getInstance()->getBackpackItemNum(settingAt(slot).settingId))
            return setPotion(frame->getItemId(), slot);
    ShowTexttip(text(CharacterText::PotionSlotsFull), Red);
}

void PlayerSet::onDragEnd(ItemFrame* frame)
{
    for (int slot = FirstPotionSlot; slot < SlotCount; ++slot)
    {
        const Rect rect = getViewRect(m_slots[slot]);
        // Widens the target by 10 to the left, above and below, and by 30 to the right. A slot of
        // 80 by 80 at (100, 100) takes drops from 90 to 210 across and 90 to 190 up. Where both
        // potion slots would match, slot 6 wins, as it is tested first.
        const Rect generous{rect.x - 10, rect.y - 10, rect.width + 40, rect.height + 20};
        if (generous.contains(getViewRect(frame->getShadowSpr()).middle()))
            return setPotion(frame->getItemId(), slot);
    }
}

void PlayerSet::setPotion(int itemId, int slot)
{
    // The level the potion asks for is itself enough: with a levelFlag of 20, a player of level 19
    // gets the notice and one of level 20 sends the request. Both double click and drag come
    // through here, so neither gets round the check.
    const BaseProperty_Data* kind = getBasePropData(itemId);
    if (kind && player().level < kind->levelFlag)
        return showNotice(
            text(CharacterText::PotionNeedsLevel) + std::to_string(kind->levelFlag) +
            text(CharacterText::PotionNeedsLevelEnd));
    ask(MessageId::SetSkillSlot, itemId, slot + 1);
}
