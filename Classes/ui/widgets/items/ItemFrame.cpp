/*
 * Builds an item's icon around one drag button and keeps its border, count, marks, red shade, glow
 * and cool-down up to date. Both ways of init run judge, which settles quality and usability
 * before anything is drawn from them; an item of the player then adds what only an owned one has.
 * Labels, marks and frames are made when first shown, and later just switched on and off. The
 * button's callbacks change the look and pass the event on. Item and listener are held weakly, so
 * either may vanish while the icon lives.
 */
#include "ui/widgets/items/ItemFrame.h"

#include "common/Notices.h"
#include "common/nodes/NodeEffects.h"
#include "common/nodes/NodeGeometry.h"
#include "common/text/Format.h"
#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/world/OwnPlayer.h"
#include "ui/StrongTips/CStrongTips.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/items/ItemFrameHelper.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
constexpr int EffectZ = 5;
// The four glows have consecutive ids, from 168 for one quarter of the way to 171 for all of it.
constexpr int FirstGlow = 168, GiftEffect = 184;

std::string borderOf(int quality)
{
    const char* const names[] = {"Grey", "Green", "Blue", "Purple", "Gold", "Orange"};
    // Quality 1 is Grey and 6 is Orange. For 0 or less the unsigned value wraps to a huge one, so
    // the single comparison below rejects both ends.
    const std::size_t place = std::size_t(quality) - 1;
    return place < std::size(names) ? formatText("PublicResource/ItemBox/Item%s.png", names[place]) : "";
}

// 12345 is 12.34K.
std::string inThousands(int count)
{
    if (count <= 0) return "";
    if (count < 1000) return std::to_string(count);
    // Digits are cut off, not rounded: 1999 gives 99 and so 1.99K, 12005 gives 0 and so 12K.
    const int hundredths = count % 1000 / 10;
    std::string text = std::to_string(count / 1000);
    if (hundredths) text += formatText(".%02d", hundredths);
    // A last zero goes: 12300 has 30 hundredths and becomes 12.3K, while 1050 has 5 and stays
    // 1.05K.
    if (hundredths && hundredths % 10 == 0) text.pop_back();
    return text + "K";
}

void setGrey(Node* node, bool grey)
{
    grey ? setShader_Gray(node) : clearShader(node);
}

void showSelectFrame(Node*& frame, bool shown, Node* on)
{
    // The parent matters only when the frame is made, so callers that hide one pass null.
    if (shown && !frame) frame = put(on, Sprite::create("PublicResource/ItemBox/ItemSelect.png")).center();
    if (frame) frame->setVisible(shown);
}
}

ItemFrame* ItemFrame::create(int itemId, int count)
{
    return created(new ItemFrame, itemId, count);
}

ItemFrame* ItemFrame::create(ITEM_ATTRIBUTE* item)
{
    return created(new ItemFrame, item);
}

bool ItemFrame::init(int itemId, int count)
{
    Sprite* picture = getItemSprite(itemId);
    if (!picture) return false;
    m_itemId = itemId;
    m_button = UIDragButton::create(picture);
    m_button->setListener(this);
    setContentSize(m_button->getContentSize());
    setAnchorPoint({0.5f, 0.5f});
    put(this, m_button).center();

    // Needs m_itemId, and must precede the shade and the border, which read what it finds.
    judge();
    if (m_levelTooLow) listen(NetNotice::Level, &ItemFrame::judgeAnew);
    refereshColorShade(false);
    setEnableQualityFrame(true);
    // Comes before setItemCount, which writes nothing without a visible label. With a count of 0
    // there is no label at all.
    if (isProp() && count) setDisplayItemCount(true);
    setItemCount(count);
    return true;
}

bool ItemFrame::init(ITEM_ATTRIBUTE* item)
{
    if (!item || !init(item->itemId, item->itemNumber)) return false;
    // Held weakly: once the item is deleted this turns null and, as m_ofPlayer is set, isVisible
    // says no.
    m_item = item;
    m_ofPlayer = true;
    if (item->itemType == EItemType::Equipment)
    {
        listen(UiNotice::ItemModified, &ItemFrame::onItemModify);
        refereshStrongLevelOnFrame();
    }
    else if (const BaseProperty_Data* property = getBasePropData(m_itemId))
    {
        judgeGift();
        if (property->cdGroup) requestAddToCdListener(property->cdGroup);
    }
    return true;
}

void ItemFrame::judge()
{
    if (const BaseEquip_Data* equip = getBaseEquipData(m_itemId))
    {
        m_quality = equip->quality;
        m_cannotUse = equip->occupation != player().occupation;
        // For another occupation the level isn't looked at, so such equipment turns red without
        // the level mark. With levelFlag 30 and a player of level 20, the right occupation sets
        // both flags, a wrong one only m_cannotUse.
        m_levelTooLow = !m_cannotUse && equip->levelFlag > player().level;
    }
    else if (const BaseProperty_Data* property = getBasePropData(m_itemId))
    {
        m_quality = property->quality;
        m_levelTooLow = property->levelFlag > player().level;
    }
    m_cannotUse |= m_levelTooLow;
}

// Of a new level: what was too high for the old one may be of use now.
void ItemFrame::judgeAnew()
{
    // For a prop judge can only add to m_cannotUse, so the old verdict has to go first.
    m_cannotUse = m_levelTooLow = false;
    judge();
    if (m_shades && !m_cannotUse) clearColorShade();
}

void ItemFrame::judgeGift()
{
    const int level = player().level;
    const auto& bags = CStrongTips::GetInstence()->GetGifBagXmlData();
    if (std::ranges::none_of(bags, [=, this](auto& bag) { return bag.id == m_itemId && bag.lv <= level; }))
        return;
    Node* effect = putEffect(this, GiftEffect, getContentSize().middle(), EffectZ);
    if (!effect) return;
    constexpr float Side = 78 / 2.5f;
    const Size size = effect->getContentSize();
    // Brings the effect to 31.2 units whatever its own size: a width of 62.4 gives a scale of 0.5.
    // A size of 0 can't be divided by and is left alone.
    if (size.width > 0) effect->setScaleX(Side / size.width);
    if (size.height > 0) effect->setScaleY(Side / size.height);
}

bool ItemFrame::isProp() const
{
    return getItemTypeById(m_itemId) == int(EItemType::Property);
}

bool ItemFrame::isEquipMent() const
{
    return getItemTypeById(m_itemId) == int(EItemType::Equipment);
}

// What it shows

void ItemFrame::setDisplayItemCount(bool shown)
{
    if (shown && !m_countLabel)
        m_countLabel = put(this, label("", 18, White)).center(36, -36).anchor(1, 0).z(3);
    if (m_countLabel) m_countLabel->setVisible(shown);
}

void ItemFrame::setItemCount(int count, Color3 color)
{
    // Kept even while no label shows it, so that setIsUnknownNumbers can write it later.
    m_itemCount = count;
    if (!m_countLabel || !m_countLabel->isVisible()) return;
    if (m_unknownCount)
        m_countLabel->setText("?");
    else
        m_countLabel->setText(isSpecialProp(m_itemId) ? inThousands(count) : std::to_string(count));
    m_countLabel->setColor(color);
}

void ItemFrame::setIsUnknownNumbers(bool unknown)
{
    m_unknownCount = unknown;
    setItemCount(m_itemCount);
}

// A mark is made when it is first shown.
void ItemFrame::showMark(Node*& mark, bool shown, const std::string& picture, Point anchor, Point place)
{
    if (shown && !mark) mark = put(this, Sprite::create(picture)).anchor(anchor.x, anchor.y).at(place).z(4);
    if (mark) mark->setVisible(shown);
}

void ItemFrame::setEnableQualityFrame(bool shown)
{
    const std::string border = borderOf(m_quality);
    // A quality outside 1 to 6 has no picture and so no border. At z -1 it lies behind the icon.
    if (shown && !m_border && !border.empty()) m_border = put(this, Sprite::create(border)).center().z(-1);
    if (m_border) m_border->setVisible(shown);
}

void ItemFrame::setEnableVIPIcon(bool shown)
{
    showMark(m_vipMark, shown, "SignIn/VIPSign.png", {0, 1}, {-19, 94});
}

void ItemFrame::setEnablePlayerBodyEquipTick(bool shown)
{
    // Looked up only at the time of the call, so call again when the item is put on or taken off.
    const bool isWorn = m_item && m_item->itemPlace == EItemPlace::Worn;
    const auto [width, height] = getContentSize();
    showMark(m_wornMark, shown && isWorn, "BlacksmithShop/tick.png", {1, 1}, {width, height});
}

void ItemFrame::setEnableColorShade(bool enabled)
{
    m_shades = enabled;
    enabled ? refereshColorShade(false) : clearColorShade();
}

void ItemFrame::clearColorShade()
{
    m_button->getNormalSpr()->setColor(White);
    getShadowSpr()->setColor(White);
    if (m_levelMark) m_levelMark->setVisible(false);
}

// What the player can't use is red: the copy that he drags, or else the icon in its place.
void ItemFrame::refereshColorShade(bool dragging)
{
    if (!m_shades || !m_cannotUse) return;
    const auto [width, height] = getContentSize();
    showMark(m_levelMark, m_levelTooLow, "notReachLevelLabel.png", {1, 1}, {width, height});
    m_button->getNormalSpr()->setColor(dragging ? White : Red);
    getShadowSpr()->setColor(dragging ? Red : White);
}

void ItemFrame::setNormalGrey(bool grey)
{
    setGrey(m_button->getNormalSpr(), grey);
}

void ItemFrame::setShadowGrey(bool grey)
{
    setGrey(getShadowSpr(), grey);
}

// The chosen item

void ItemFrame::setEnableSelectFrame(bool enabled)
{
    m_selects = enabled;
    if (enabled) return;
    showSelectFrame(m_selectFrame, false, nullptr);
    showSelectFrame(m_shadowSelectFrame, false, nullptr);
}

void ItemFrame::normalSelectFrameOn()
{
    if (m_selects) showSelectFrame(m_selectFrame, true, m_button->getNormalSpr());
}

void ItemFrame::normalSelectFrameOff()
{
    showSelectFrame(m_selectFrame, false, nullptr);
}

void ItemFrame::addMessageByTooltip()
{
    if (m_selects) listen(TooltipNotice::Closed, &ItemFrame::onSelectFrameOff);
}

void ItemFrame::onSelectFrameOff()
{
    // One closing is enough; the next tooltip needs a new addMessageByTooltip.
    MessageSystem::getInstance("TooltipScrollBox")->removeObserver(this);
    normalSelectFrameOff();
}

// How strong it is

void ItemFrame::onItemModify(const ITEM_ATTRIBUTE& item)
{
    if (&item == m_item.get()) refereshStrongLevelOnFrame();
}

void ItemFrame::refereshStrongLevelOnFrame()
{
    if (!m_item || m_item->itemType != EItemType::Equipment) return;
    const int level = m_item->playerEquipProp.strongLevel;
    // An item that was never strengthened gets no label. At level 0 an existing label is hidden,
    // and the glow goes too.
    if (level > 0 && !m_levelLabel)
        m_levelLabel = put(this, outlined("", 18, Green)).center(-36, 36).anchor(0, 1).z(3);
    if (m_levelLabel)
    {
        m_levelLabel->setText("+" + std::to_string(level));
        m_levelLabel->setVisible(level > 0);
    }
    updateStrongEffect(level);
}

// It begins to glow at a quarter of the way to its highest level, and more so with each further quarter.
void ItemFrame::updateStrongEffect(int level)
{
    const BaseEquip_Data* equip = getBaseEquipData(m_itemId);
    const int highest = equip ? equip->strengthenLv : 0;
    // With a highest level of 10, level 2 gives 8 / 10 = 0, level 3 gives 1, level 5 gives 2 and
    // level 10 gives 4. The comparisons also keep a highest level of 0 from being divided by, and
    // a level above the highest gets no glow.
    const int quarters = level > 0 && level <= highest ? int(int64_t(4) * level / highest) : 0;
    const int glow = quarters ? FirstGlow - 1 + quarters : 0;
    if (std::exchange(m_glowId, glow) == glow) return;
    if (m_glow) m_glow->removeFromParent();
    if (!glow) return;
    m_glow = putEffect(this, glow, getContentSize().middle(), EffectZ);
}

// Cool-downs

void ItemFrame::requestAddToCdListener(int cooldownGroup)
{
    ItemFrameHelper::getInstance()->attachCdProp(cooldownGroup, this);
}

void ItemFrame::updateCdItem(int secondsLeft)
{
    // The old timer goes first, so that a call in mid-count starts afresh. With 3 the icon shows 3
    // at once, then 2 and 1 a second apart, and at 0 the number is hidden and the timer stops.
    unschedule(&ItemFrame::countDown);
    showCooldown(secondsLeft);
    if (isCoolingDown()) schedule(&ItemFrame::countDown, 1);
}

void ItemFrame::showCooldown(int secondsLeft)
{
    m_secondsLeft = secondsLeft;
    if (!m_cooldown)
        m_cooldown =
            put(this, NumberLabel::create("", "skillUi/skill_cd_time.png", 20, 26, '0')).center().z(4);
    m_cooldown->setText(std::to_string(secondsLeft));
    m_cooldown->setVisible(isCoolingDown());
    // While shading is on, the icon's colour belongs to refereshColorShade, and only the number
    // tells of the cool-down.
    if (!m_shades) m_button->getNormalSpr()->setColor(isCoolingDown() ? Cinder : White);
}

void ItemFrame::countDown()
{
    showCooldown(m_secondsLeft - 1);
    if (!isCoolingDown()) unschedule(&ItemFrame::countDown);
}

// Touches

bool ItemFrame::isContainPoint(Point inWorld) const
{
    return getViewRect(this).contains(inWorld);
}

bool ItemFrame::isVisible() const
{
    // Nobody has to tell the icon that its item is gone, since this is asked anew at each drawing
    // and tap.
    return Node::isVisible() && !(m_ofPlayer && !m_item);
}

void ItemFrame::visit()
{
    if (isVisible()) Node::visit();
}

void ItemFrame::onDragButtonTouched(UIDragButton*)
{
    if (isVisible()) call(m_listener, &IItemFrameListener::onTouched, this);
}

void ItemFrame::onDragButtonClick(UIDragButton*)
{
    if (!isVisible()) return;
    showSelectFrame(m_shadowSelectFrame, false, nullptr);
    normalSelectFrameOn();
    call(m_listener, &IItemFrameListener::onClick, this);
    m_eventCallback(ItemClick, this);
}

void ItemFrame::onDragButtonDoubleClick(UIDragButton*)
{
    if (!isVisible()) return;
    m_eventCallback(ItemDoubleClick, this);
    if (m_doubleClick) m_doubleClick();
    call(m_listener, &IItemFrameListener::onDoubleClick, this);
}

void ItemFrame::onDragButtonDragBegin(UIDragButton*)
{
    m_eventCallback(ItemDragBegin, this);
    refereshColorShade(true);
    normalSelectFrameOff();
    // The frame moves from the icon to the dragged copy, so the choice travels with the finger.
    if (m_selects) showSelectFrame(m_shadowSelectFrame, true, getShadowSpr());
    call(m_listener, &IItemFrameListener::onDragBegin, this);
    setNormalGrey(true);
}

void ItemFrame::onDragButtonDragEnd(UIDragButton*)
{
    m_eventCallback(ItemDragEnd, this);
    // The look is restored before the listener is called. If the listener then greys the icon, as
    // ItemGrid::setInUse does, that isn't undone.
    setNormalGrey(false);
    showSelectFrame(m_shadowSelectFrame, false, nullptr);
    refereshColorShade(false);
    call(m_listener, &IItemFrameListener::onDragEnd, this);
}

void ItemFrame::exitFrame()
{
    // A count already on show runs on to 0, as its timer is the icon's own.
    ItemFrameHelper::getInstance()->detachCdProp(this);
    MessageSystem::getInstance("TooltipScrollBox")->removeObserver(this);
}
