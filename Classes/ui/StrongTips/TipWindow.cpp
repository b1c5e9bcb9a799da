/*
 * Builds the small window for one tip. init copies the tip and runs the builder for its kind,
 * which looks up what the tip is about and then adds frame, icon and text; a builder that finds
 * nothing left to show returns false, and init fails with it. Buttons that lead to another window
 * call RemoveFirstTips before they open it, while closing the window or using a gift calls
 * ShowNextTips.
 */
#include "ui/StrongTips/TipWindow.h"

#include "game/guide/CAddFunModuleButton.h"
#include "game/guide/Features.h"
#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/requests/ItemRequests.h"
#include "ui/Backpack/StorageWindows.h"
#include "ui/Character/PlayerAttributePanel.h"
#include "ui/Shell/UIMediator.h"
#include "ui/StrongTips/StrongTipsTexts.h"
#include "ui/Titles/TitleRows.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/items/ItemFrame.h"
#include "ui/widgets/lists/TableView.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr float Width = 519, Height = 312, Middle = 259;
const std::string Folder = "EffectPlayerGuide/strongtips/";

CStrongTips& tips()
{
    return *CStrongTips::GetInstence();
}

// Names what a piece worn in this slot improves; a slot that isn't listed gets the general word.
int virtueOf(int slot)
{
    using enum EItemEquipSubclassType;
    switch (EItemEquipSubclassType(slot))
    {
    case Weapon:
    case Ring:
        return TipText::Attack;
    case Clothes:
    case Trousers:
    case Belt:
    case Shoes:
        return TipText::Defence;
    case Hat:
    case Necklace:
        return TipText::Life;
    case Handguard:
    case Waist:
        return TipText::Skill;
    }
    return TipText::Improves;
}
}

// Asks about the item worn now, not the new one: it must still exist and have a strength level to
// hand on, and the feature must be open.
bool canInherit(const _OpenTipsData& tip)
{
    const ITEM_ATTRIBUTE* replaced = World::getInstance()->getItemById(tip.nReplacedId);
    return replaced && replaced->playerEquipProp.strongLevel != 0 && isFeatureOpen(Feature::Inheritance);
}

TipWindow* TipWindow::create(const _OpenTipsData& tip)
{
    return created(new TipWindow, tip);
}

bool TipWindow::init(const _OpenTipsData& tip)
{
    // In the order of EStrongTipsType
    constexpr bool (TipWindow::*Builders[])() = {&TipWindow::EquipmentLayer, &TipWindow::SkillLayer,
                                                 &TipWindow::DefeatLayer,    &TipWindow::NoYaoShui,
                                                 &TipWindow::GifLayer,       &TipWindow::DesignationLayer,
                                                 &TipWindow::PeiYangLayer};
    if (!GameWindow::init({Width, Height}, Beside::Passes)) return false;
    // The builders take no arguments and read m_tip, so it is set before one runs.
    m_tip = tip;
    setPosition(220, 164);
    put(this, Creat9Sprite(Folder + "strongtipsbg.png", Width, Height));
    // The kind serves as the index, so a new kind needs a builder at the same place in the array.
    const auto build = Builders[int(tip.nType)];
    return (this->*build)();
}

bool TipWindow::SkillLayer()
{
    const Action action = opening(Feature::Skills);
    addFrame(text(TipText::SkillsTitle), TipText::SkillsAction, action);
    addIcon(Feature::Skills, {47, 132}, action);
    addBody(text(TipText::SkillsBody), {142, 154});
    return true;
}

bool TipWindow::PeiYangLayer()
{
    const Action action = opening(Feature::Culture);
    // In Chinese this gives the places that SkillLayer uses, 47 for the icon and 142 for the text.
    // Other languages start 22 further left and gain that much room for longer lines.
    const float indent = Multilanguage::getInstance()->isChinese() ? 22 : 0;
    addFrame(text(TipText::CultureTitle), TipText::CultureTitle, action);
    addIcon(Feature::Culture, {25 + indent, 132}, action);
    addBody(text(TipText::CultureFirstLine), {120 + indent, 169});
    addBody(text(TipText::CultureSecondLine), {120 + indent, 145});
    return true;
}

bool TipWindow::GifLayer()
{
    Node* gift = m_tip.nItemId ? addItem(m_tip.nItemId) : nullptr;
    if (!gift) return false;
    // The id is copied into the closure, so the click doesn't depend on m_tip.
    auto open = [id = m_tip.nPlayerItemId] {
        NET_UseItem(id, 0, 1);
        tips().ShowNextTips();
    };
    addFrame(text(TipText::GiftTitle), TipText::GiftAction, {this, open});
    addBody(m_tip.strText, {142, 154});
    put(gift, label(m_tip.strItemName, 18, Green)).anchor(0.5f, 0).at(gift->getContentSize().width / 2, -35);
    return true;
}

bool TipWindow::EquipmentLayer()
{
    // The tip holds only ids. The item may have gone since it was queued, and then there is no
    // window.
    const ITEM_ATTRIBUTE* item = World::getInstance()->getItemById(m_tip.nPlayerItemId);
    const BaseEquip_Data* kind = item ? getBaseEquipData(item->itemId) : nullptr;
    if (!kind || !addItem(m_tip.nItemId)) return false;
    // Only the caption differs; the click goes to WearEquipment in both cases.
    const int action = canInherit(m_tip) ? TipText::InheritAction : TipText::WearAction;
    addFrame(item->name, action, {&tips(), &CStrongTips::WearEquipment})
        ->setColor(getEItemQualityColor(EItemQuality(kind->quality)));

    const Rect slot = m_slot->boundingBox();
    // This label is made only to be measured. Its size must stay the 19 that addBody uses, or the
    // text no longer sits at the middle of the slot.
    const float height = label(text(TipText::Improves), 19)->getContentSize().height;
    const Point beside{std::floor(slot.right() + 16), std::floor(slot.y + (slot.height - height) / 2)};
    const float end = addBody(text(TipText::Improves), beside);
    const float indent = Multilanguage::getInstance()->isChinese() ? 60 : 130;
    // The second text starts at the indent or 4 past the end of the first, whichever is further
    // right. With beside.x 140, an indent of 60 and the first text ending at 210, it starts at 214
    // instead of 200, so a long translation isn't overlapped.
    addBody(text(virtueOf(m_tip.nSlot)), {std::max(beside.x + indent, end + 4), beside.y}, Magenta);
    addFightGain();
    return true;
}

// Sets the three pictures around the middle: the caption ends at 251, the plus sign is centred at
// 259.5 and the number grows to the right from 267.
void TipWindow::addFightGain()
{
    put(this, Sprite::create(Folder + "zhandouli.png")).anchor(1, 0).at(Middle - 8, 95);
    put(this, Sprite::create(Folder + "add.png")).anchor(0.5f, 0).at(Width / 2, 98);
    put(this, digitPictures(m_tip.nAddFight, Folder + "%d.png")).anchor(0, 0).at(Middle + 8, 98);
}

bool TipWindow::DefeatLayer()
{
    static const std::map<int, int> ActionTexts = {
        {Feature::Enhancement, TipText::EnhanceAction},   {Feature::Inlaying, TipText::InlayAction},
        {Feature::JewelSynthesis, TipText::JewelsAction}, {Feature::Rerolling, TipText::RerollAction},
        {Feature::StarSigns, TipText::StarSignsAction},   {Feature::Runes, TipText::RunesAction},
        {Feature::RoomDungeons, TipText::DungeonsAction}, {Feature::Culture, TipText::CultureAction}};
    int feature;
    // The advice is drawn anew each time, so a window built again for the same tip may recommend
    // something else.
    Node* advice = tips().CheckForDeath(m_tip.nCopyId, &feature, true);
    // The feature is read only after the null test, and one without a caption in the map gives no
    // window.
    if (!advice || !ActionTexts.contains(feature)) return false;
    addFrame(text(TipText::DefeatTitle), ActionTexts.at(feature), opening(feature));
    return addBesideIcon(advice, feature, opening(feature));
}

// It is shown once: a later scene finds the flag cleared.
bool TipWindow::NoYaoShui()
{
    if (!std::exchange(player().propSettingMissing, false)) return false;
    auto openShop = [] {
        tips().RemoveFirstTips();
        ShowShopWithBackpack(GeneralStoreId);
    };
    addFrame(text(TipText::PotionsTitle), TipText::ShopAction, {this, openShop});
    return addBesideIcon(label(text(TipText::PotionsBody), 18, Yellow), Feature::Mall, {this, openShop});
}

bool TipWindow::DesignationLayer()
{
    CPlayerDesignation* titles = World::getInstance()->GetPlayerDesignation();
    // The tip knows the title by its id only, so a title that is no longer found ends the tip
    // here.
    const DesignationData* title = titles ? titles->GetDesignationDataWithID(m_tip.nDesignationId) : nullptr;
    if (!title) return false;
    auto openTitles = [] {
        tips().RemoveFirstTips();
        ShowCharacterPanel(PlayerPanelTag::Titles);
    };
    addFrame(text(TipText::TitleTitle), TipText::TitleAction, {this, openTitles}, 11);
    put(this, label(shortened(title->name, 13), 18, Marigold)).anchor(0.5f, 1).at(Middle, Height - 86);

    std::vector<TableViewEffectData> rows = effectRows(title->effects);
    const TimeTexts texts{
        TipText::ForEver, TipText::DaysAndHours, TipText::HoursAndMinutes, TipText::Seconds};
    rows.push_back({text(TipText::TimeLeft), timeLeftText(*title, texts)});
    // Copies the rows, as the table may ask for one after this function has returned. The time
    // left must therefore be added before this point.
    auto createRow = [rows](int index) {
        Node* row = Node::create();
        put(row, label(rows[index].name, 18, Sunflower)).anchor(1, 0).at(249, 13);
        put(row, label(rows[index].value, 18, Sunflower)).anchor(0, 0).at(279, 13);
        return row;
    };
    // A height of 112 shows three rows of 37; a title with more than two effects has to be
    // scrolled.
    TableView* table =
        TableView::create(int(rows.size()), 465, 112, 465, 37, TableView::Vertical, this, createRow);
    put(this, table).at(26, 83);
    return true;
}

// Returns the title's label so that a caller can recolour it, as EquipmentLayer does by quality.
Label* TipWindow::addFrame(const std::string& title, int actionText, const Action& action, float actionY)
{
    addCloseButton().anchor(0, 0).at(Width - 78, Height - 79).click(&tips(), &CStrongTips::ShowNextTips);
    put(this, textButton(text(actionText), action, {21, {200, 190, 130}}))
        .anchor(0.5f, 0)
        .at(Width / 2, actionY);
    return put(this, label(title, 28, Marigold)).anchor(0.5f, 1).at(Middle, Height - 25);
}

// Returns the right edge, from which a caller can go on in the same line. The text gets the room
// up to 10 before the window's edge, 367 at an x of 142.
float TipWindow::addBody(const std::string& text, Point place, Color3 color)
{
    return put(this, FittedLine::create(Width - 10 - place.x, {label(text, 19, color)}))
        .at(place)
        ->boundingBox()
        .right();
}

UIGButton* TipWindow::addIcon(int feature, Point place, const Action& action)
{
    const std::string picture = CAddFunModuleButton::GetIconName(feature);
    return put(this, picture.empty() ? nullptr : createButton(picture, picture, action))
        .anchor(0, 0)
        .at(place);
}

// Centres the content on the icon's height, 30 to its right; without a picture for the feature
// there is no icon, and the answer is false.
bool TipWindow::addBesideIcon(Node* content, int feature, const Action& action)
{
    const UIGButton* icon = addIcon(feature, {47, 108}, action);
    if (!icon) return false;
    const Rect place = icon->boundingBox();
    const float x = place.right() + 30;
    put(this, FittedLine::create(Width - 10 - x, {content})).anchor(0, 0.5f).at(x, place.middle().y);
    return true;
}

// Sets m_slot, which EquipmentLayer measures afterwards, so it must run first. Null means that the
// item has no frame to show.
Node* TipWindow::addItem(int itemId)
{
    const std::string slot = "PublicResource/ItemBox/ItemSlot.png";
    m_slot = put(this, button(slot, slot, this, &TipWindow::ItemCallBack)).anchor(0, 0).at(42, 132);
    ItemFrame* item = ItemFrame::create(itemId, 0);
    if (!item) return nullptr;
    // The slot beneath is the button, so the item must not take the touch itself.
    item->setEnableTouch(false);
    return put(m_slot, item).center();
}

TipWindow::Action TipWindow::opening(int feature)
{
    return {this, [feature] {
                tips().RemoveFirstTips();
                UIMediator::getInstance()->onIntoMenu(feature);
            }};
}

void TipWindow::ItemCallBack(UIGButton* slot)
{
    // The slot's position is relative to the window, so both are added: 220 + 42 + 20 and 164 +
    // 132 + 15 give 282, 311.
    const Point place = getPosition() + slot->getPosition() + Point{20, 15};
    ITEM_ATTRIBUTE* item = World::getInstance()->getItemById(m_tip.nPlayerItemId);
    // A piece of equipment that he still has shows its own values; a gift, or a piece that has
    // gone, is described by its item id.
    if (item && m_tip.nType == EStrongTipsType::Equipment)
        ShowTooltip(place, item);
    else
        ShowTooltipByItemId(place, m_tip.nItemId);
}
