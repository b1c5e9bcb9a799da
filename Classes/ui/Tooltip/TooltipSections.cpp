/*
 * Builds the sections from which tooltips are stacked: names, values, holes, extra properties,
 * prices, hints and the like. Small helpers make single labels, lines and icons, and the
 * TooltipSection functions arrange them in columns or at fixed places beside an item's icon. A
 * function returns null for a section or row that would be empty, and callers pass that on.
 * Colours tell the player's state, since requirements and costs turn red when they aren't met.
 */
#include "ui/Tooltip/TooltipSections.h"

#include "common/Texts.h"
#include "game/items/AmountItem.h"
#include "game/items/BaseEquipsHelper.h"
#include "game/items/ItemInfo.h"
#include "game/items/StrongRule.h"
#include "game/items/xilianHelper.h"
#include "game/tables/ItemTables.h"
#include "game/world/OwnPlayer.h"
#include "ui/BlacksmithShop/JewelDescription.h"
#include "ui/BlacksmithShop/StrongPreview.h"
#include "ui/Tooltip/Tooltip.h"
#include "ui/Tooltip/TooltipTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/items/ItemBox.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/Line.h"
#include "ui/widgets/texts/TextHelpers.h"

namespace
{
constexpr float Width = Tooltip::Width;
constexpr int Small = 16, Normal = 20, Large = 24;

struct Currency
{
    int itemId;
    const char* icon;
    // Points to the player's field with the amount owned, so that consumed can read any currency
    // in the same way.
    int PlayerData::*owned;
};
constexpr Currency Currencies[] = {
    {AmountItem::Silver, "silver", &PlayerData::silver},
    {AmountItem::BoundGold, "bindGold", &PlayerData::bindGold},
    {AmountItem::Gold, "gold", &PlayerData::gold},
    {AmountItem::Power, "power", &PlayerData::power},
    {AmountItem::StarStones, "starStone", &PlayerData::starStone},
    {AmountItem::WarPoints, "warPoint", &PlayerData::warPoint},
};

struct Hint
{
    TOOLTIP_NOTIFY_TYPE type;
    // Text ids; 0 means that there is no hint for such an item in that place.
    int ofEquipment, ofProperty;
};
constexpr Hint Hints[] = {
    {TOOLTIP_NOTIFY_HINT, TooltipText::HintEquip, TooltipText::HintUse},
    {TOOLTIP_NOTIFY_BAG, TooltipText::HintEquip, 0},
    {TOOLTIP_NOTIFY_EQUIPPED, TooltipText::HintUnequip, 0},
    {TOOLTIP_NOTIFY_BAG_TO_WAREHOUSE, TooltipText::HintPutIn, TooltipText::HintPutIn},
    {TOOLTIP_NOTIFY_PUT_IN, TooltipText::HintPutIn, TooltipText::HintPutIn},
    {TOOLTIP_NOTIFY_WAREHOUSE, TooltipText::HintTakeOut, TooltipText::HintTakeOut},
    {TOOLTIP_NOTIFY_TAKE_OUT, TooltipText::HintTakeOut, TooltipText::HintTakeOut},
    {TOOLTIP_NOTIFY_MAIL, TooltipText::HintTakeOut, TooltipText::HintTakeOut},
    {TOOLTIP_NOTIFY_STORE_BUY, TooltipText::HintBuy, TooltipText::HintBuy},
    {TOOLTIP_NOTIFY_BAG_TO_SHOP, TooltipText::HintSell, TooltipText::HintSell},
    {TOOLTIP_NOTIFY_BUY_BACK, TooltipText::HintBuyBack, TooltipText::HintBuyBack},
};

Color3 colorOf(int quality)
{
    return getEItemQualityColor(EItemQuality(quality));
}

Sprite* currencyIcon(const char* name)
{
    return Sprite::create(formatText("PublicResource/CurrencyIcon/%sSmall.png", name));
}

Node* blank(Size size)
{
    Node* node = Node::create();
    node->setContentSize(size);
    return node;
}

Column* stack(std::initializer_list<Node*> rows)
{
    Column* column = Column::create();
    // Rows may be null, as baseValue gives null for a property which the equipment lacks.
    for (Node* row : rows) column->append(row);
    return column;
}

// A section with the item's icon in its upper left corner.
Node* withIcon(ItemBox* icon, float leastHeight = 0)
{
    if (ItemFrame* frame = icon->getItemFrame()) frame->setEnableColorShade(false);
    // The section grows when what stands beside the icon is taller. With an icon 80 high and
    // values 130 high it is 130, and the icon keeps to the top.
    const float height = std::max(icon->getContentSize().height, leastHeight);
    Node* section = blank({Width, height});
    put(section, icon).anchor(0, 1).at(0, height);
    return section;
}

Label* bindLabel(EBindStatus status, int fontSize)
{
    return label(getEBindStatusDescription(status), fontSize, getEBindStatusColor(status));
}

Line* requirement(int caption, const std::string& value, bool isMet, float gap = 0)
{
    return Line::create(
        {label(text(caption), Small, Bright), label(value, Small, isMet ? Marigold : Red)}, gap);
}

Line* price(int caption, float gap, int silver)
{
    return Line::create(
        {label(text(caption), Normal, Green), blank({gap, 0}), currencyIcon("silver"),
         label(std::to_string(silver), Normal, Yellow)});
}

// What strengthening has added to a value, and in a preview what the next step adds.
std::string gainText(int64_t base, int64_t shown, std::optional<int64_t> before)
{
    // With base 100 and shown 130 this is "+30". Without an item, shown is 0 and a positive base
    // gives nothing.
    const std::string added = shown > base ? "+" + std::to_string(shown - base) : "";
    if (!before) return added;
    // In a preview, 130 after an earlier 120 reads "+30 ↑10". If the step brings no gain, the text
    // is empty, even though strengthening had added something before.
    return shown > *before ? added + " ↑" + std::to_string(shown - *before) : "";
}

Node* baseValue(
    int itemId, EBasePropertyType property, const ITEM_ATTRIBUTE* item, const ITEM_ATTRIBUTE* before)
{
    const int base = BaseEquipsHelper::getInstance()->getEquipBaseValue(itemId, property);
    // The record's base value decides whether there is a row, not what the item has.
    if (base == 0) return nullptr;
    const int shown = item ? baseValueOf(item->playerEquipProp, property) : 0;
    std::optional<int64_t> earlier;
    if (before) earlier = baseValueOf(before->playerEquipProp, property);
    return Line::create(
        {label(GetAttributeName(int(property)) + "  ", Small, Bright),
         label(std::to_string(base), Small, Marigold), label(gainText(base, shown, earlier), Small, Green)});
}

Sprite* createHole(const PlayerEquipInlay& inlay, int itemId)
{
    Sprite* hole = orRoom(Sprite::create("tips/JewelHole.png"), {30, 30});
    // A closed hole and an open one without a jewel look the same.
    if (!inlay.openFlag || !inlay.inlayId) return hole;
    // Jewels are scaled to a width of 22, so a picture 44 wide gets 0.5. The width test keeps the
    // division from zero.
    if (Sprite* jewel = getItemSprite(inlay.inlayId); jewel && jewel->getContentSize().width > 0)
        put(hole, jewel).center().scale(22 / jewel->getContentSize().width);
    const auto [width, height] = hole->getContentSize();
    // The description is a child of the hole but stands outside it, starting at its right edge and
    // centred on its height.
    put(hole, label(getJewelDescription(inlay.inlayId, itemId), Normal, Purple))
        .anchor(0, 0.5f)
        .at(width, height / 2);
    return hole;
}

Node* extraProperty(const PlayerEquipViceProp& extra, int64_t gain)
{
    if (extra.propertyValue == 0) return nullptr;
    // The marker for an unknown value must be caught here, before it would be printed as a number
    // and given a percentage.
    if (extra.propertyValue == FakeStrongValue::UnknownValue) return label("???", Normal, Green);
    std::string words = getEPropertyTypeName(extra.propertyType) + " +" + std::to_string(extra.propertyValue);
    // A loss is shown too, with its minus sign; only an unchanged value gets no addition.
    if (gain != 0) words += text(TooltipText::Gain) + std::to_string(gain);
    const int percent = xilianHelper::getInstance()->getXilianDisplayPercent(extra);
    return Line::create(
        {label(words, Normal, Green),
         label(formatText("(%d%%)", percent), Normal, percent >= 100 ? Gold : Green)},
        10);
}

Node* consumed(const ConsumeItem& needed)
{
    // Currencies are also given as item ids. An id found in the table is counted in the player's
    // data, any other by the items in the bag.
    const Currency* currency = std::ranges::find(Currencies, needed.id, &Currency::itemId);
    const bool isMoney = currency != std::end(Currencies);
    const int owned = isMoney ? player().*currency->owned : getItemNum(EItemPlace::Bag, needed.id);
    const BaseProperty_Data* record = getBasePropData(needed.id);
    // The count is red when the player owns too few, such as 3 of 5. The table entry is read only
    // for money, as it is otherwise the end of the table.
    return Line::create(
        {label(text(TooltipText::Consumes), Normal),
         label(std::to_string(needed.count), Normal, owned < needed.count ? Red : Pale), blank({5, 0}),
         isMoney ? currencyIcon(currency->icon) : label(record ? record->name : "", Normal)});
}
}

Node* TooltipSection::separator()
{
    constexpr float Gap = 6;
    Sprite* line = Sprite::create("PublicResource/Separator.png");
    // Stretches the picture to the tooltip's full width, whatever its own width is.
    if (line) line->setScaleX(Width / line->getContentSize().width);
    return stack({blank({0, Gap}), line, blank({0, Gap})});
}

Node* TooltipSection::description(const std::string& words)
{
    return stack({separator(), paragraph(words, 370, Normal)});
}

Node* TooltipSection::hint(int itemId, TOOLTIP_NOTIFY_TYPE type)
{
    const Hint* hint = std::ranges::find(Hints, type, &Hint::type);
    // Places without an entry have no hint, and an item that can't be sold isn't given the one for
    // selling.
    if (hint == std::end(Hints) || (type == TOOLTIP_NOTIFY_BAG_TO_SHOP && !isItemCanSell(itemId)))
        return nullptr;
    const int words =
        getItemTypeById(itemId) == int(EItemType::Equipment) ? hint->ofEquipment : hint->ofProperty;
    return words ? label(text(words), Normal, Grey) : nullptr;
}

// Equipment

Node* TooltipSection::equipmentName(const BaseEquip_Data& record)
{
    const std::string slot = getEItemEquipSubclassTypeName(EItemEquipSubclassType(record.type));
    const std::string name =
        text(TooltipText::BeforeSlot) + slot + text(TooltipText::AfterSlot) + record.name;
    return fitted(label(name, Large, colorOf(record.quality)), Width);
}

Node* TooltipSection::equipmentValues(
    const BaseEquip_Data& record, ITEM_ATTRIBUTE* item, const ITEM_ATTRIBUTE* before)
{
    // The values are stacked before the section is made, because their height decides how high the
    // section must be.
    Column* values = stack(
        {requirement(
             TooltipText::Occupation, getPlayerOccupationName(record.occupation),
             record.occupation == player().occupation),
         requirement(
             TooltipText::LevelToWear, std::to_string(record.levelFlag),
             player().level >= record.levelFlag)});
    // Walks the enumeration by number, so every property from Strength to MagicDefend gets a row,
    // in that order, unless its base value is 0.
    for (int property = int(EBasePropertyType::Strength); property <= int(EBasePropertyType::MagicDefend);
         ++property)
        values->append(baseValue(record.id, EBasePropertyType(property), item, before));

    // A mere kind shows level 0 of its maximum and has no bind status below.
    const std::string strengthening = formatText(
        "%s%d/%d", text(TooltipText::StrongLevel), item ? item->playerEquipProp.strongLevel : 0,
        StrongRule::getInstance()->getMaxStrongLevelByItemId(record.id));
    Column* state = Column::create(0, Align::Right);
    state->append(label(strengthening, Small, colorOf(record.quality)));
    if (item) state->append(bindLabel(item->isBind, 15));

    ItemBox* icon = item ? ItemBox::create(item) : ItemBox::create(record.id, 1);
    Node* section = withIcon(icon, values->getContentSize().height);
    // Values and state both hang from the section's top edge, the values right of the icon and the
    // state against the right border.
    const float top = section->getContentSize().height;
    put(section, values).anchor(0, 1).at(icon->getContentSize().width, top);
    put(section, state).anchor(1, 1).at(Width, top);
    return section;
}

Node* TooltipSection::holes(const ITEM_ATTRIBUTE& item)
{
    const std::vector<PlayerEquipInlay>& inlays = item.playerEquipProp.inlayPropertyList;
    if (inlays.empty()) return nullptr;
    Column* section = stack({separator()});
    // Two holes go in a row, the second starting at half the width. Five holes make three rows,
    // and the inner limit stops the last after one.
    for (std::size_t first = 0; first < inlays.size(); first += 2)
    {
        Node* row = Node::create();
        for (std::size_t i = first; i < std::min(first + 2, inlays.size()); ++i)
            if (Node* hole =
                    put(row, createHole(inlays[i], item.itemId)).anchor(0, 0).at(i % 2 * Width / 2, 0))
                row->setContentSize({Width, hole->getContentSize().height});
        section->append(row);
    }
    return section;
}

Node* TooltipSection::extraProperties(const ITEM_ATTRIBUTE& item, const ITEM_ATTRIBUTE* before)
{
    const std::vector<PlayerEquipViceProp>& extras = item.playerEquipProp.vicePropertyList;
    if (extras.empty()) return nullptr;
    // Without an earlier item the extras are compared with themselves, so each gain is 0 and none
    // is shown.
    const std::vector<PlayerEquipViceProp>& earlier =
        before ? before->playerEquipProp.vicePropertyList : extras;
    Column* section = stack({separator()});
    // Properties are paired by index, and the shorter list sets the end so that neither is read
    // beyond its last entry. Widening before the subtraction keeps the difference from
    // overflowing.
    for (std::size_t i = 0; i < std::min(extras.size(), earlier.size()); ++i)
        section->append(
            extraProperty(extras[i], int64_t(extras[i].propertyValue) - earlier[i].propertyValue));
    return section;
}

Node* TooltipSection::unknownExtraProperties(const BaseEquip_Data& record)
{
    // Indexed by quality: 2 gives two lines, 5 and 6 give five each, 0 and 1 none.
    constexpr int CountsByQuality[] = {0, 0, 2, 3, 4, 5, 5};
    // The cast makes a negative quality a huge number, so one test rules out both ends and gives
    // 0.
    const int count =
        std::size_t(record.quality) < std::size(CountsByQuality) ? CountsByQuality[record.quality] : 0;
    if (count == 0 || !isItemCanXilian(record.id) || isNewbieEquip(record.id)) return nullptr;
    std::string lines = text(TooltipText::UnknownExtra);
    // Starts at 1 because the first line is already there, which leaves no line break at the end.
    for (int i = 1; i < count; ++i) lines += "\n" + text(TooltipText::UnknownExtra);
    return stack({separator(), paragraph(lines, 300, Normal, Green)});
}

Node* TooltipSection::equipmentPrice(const BaseEquip_Data& record)
{
    return price(TooltipText::EquipmentPrice, 10, record.sellPrice);
}

// Other items

Node* TooltipSection::propertyHead(const BaseProperty_Data& record, const ITEM_ATTRIBUTE* item)
{
    ItemBox* icon = ItemBox::create(record.id, 0);
    Node* section = withIcon(icon);
    // No least height was given, so the icon's height is also the section's and serves as its top.
    const auto [left, top] = icon->getContentSize();
    Label* name = put(section, fitted(label(record.name, Large, colorOf(record.quality)), Width - left))
                      .anchor(0, 1)
                      .at(left, top);
    // Hangs from the lower edge of the name, which must therefore be placed first. A mere kind
    // takes its bind status from the record.
    Label* bind = put(section, bindLabel(item ? item->isBind : EBindStatus(record.condition), Small))
                      .anchor(1, 1)
                      .at(Width, name->boundingBox().y);
    // The level matters only for what can be used, and level 0 demands nothing.
    if (!isPropCanUse(record.id) || record.levelFlag == 0) return section;

    const bool isMet = player().level >= record.levelFlag;
    // Continues downwards from the bind label's lower edge, at the left where the name starts.
    put(section, requirement(TooltipText::LevelToUse, std::to_string(record.levelFlag), isMet, 20))
        .anchor(0, 1)
        .at(left, bind->boundingBox().y);
    return section;
}

Node* TooltipSection::consumption(const BaseProperty_Data& record)
{
    if (record.consume.empty()) return nullptr;
    Column* section = stack({separator()});
    for (const ConsumeItem& needed : record.consume) section->append(consumed(needed));
    return section;
}

Node* TooltipSection::propertyPrice(const BaseProperty_Data& record)
{
    // A set flag means that the item can't be sold, and this line then replaces the price.
    if (record.sellFlag) return label(text(TooltipText::CannotSell), Normal, Grey);
    return stack({separator(), price(TooltipText::Price, 20, record.sellPrice)});
}

Node* TooltipSection::specialProperty(const BaseProperty_Data& record, int count)
{
    Node* head = withIcon(ItemBox::create(record.id, 0));
    // The name starts at a fixed 100 and not at the icon's edge, so the same 100 is taken off the
    // width it may fill.
    put(head, fitted(label(record.name, Large, colorOf(record.quality)), Width - 100))
        .anchor(0, 1)
        .at(100, head->getContentSize().height - 20);
    // A copy, since the placeholder is filled in place and the record must keep its own.
    std::string words = record.description;
    parseSpecialPropDescription(count, words);
    return stack({head, paragraph(words, Width, Normal, White)});
}

Color3 getEBindStatusColor(EBindStatus status)
{
    constexpr Color3 Colors[] = {Black, Green, Green, Green, Red};
    // The cast sends negative values past the end too, so any status outside the table is black.
    return std::size_t(status) < std::size(Colors) ? Colors[int(status)] : Black;
}

bool isNewbieEquip(int itemId)
{
    // Only the last three digits count: 3012 matches, 3112 does not.
    return itemId % 1000 == 12;
}

std::string getPlayerOccupationName(int occupation)
{
    switch (occupation)
    {
    case Warrior:
        return text(TooltipText::Warrior);
    case Mage:
        return text(TooltipText::Mage);
    case Archer:
        return text(TooltipText::Archer);
    default:
        // equipmentValues then shows its caption with nothing after it.
        return "";
    }
}

void parseSpecialPropDescription(int value, std::string& description)
{
    constexpr std::string_view Field = "{param}";
    // Fills only the first placeholder and leaves a text without one unchanged. With 5, "Gives
    // {param} points" becomes "Gives 5 points"; with -1 it becomes "Gives ? points".
    if (const std::size_t place = description.find(Field); place != std::string::npos)
        description.replace(place, Field.size(), value == -1 ? "?" : std::to_string(value));
}
