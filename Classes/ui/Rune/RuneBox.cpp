/*
 * Shows one rune slot and passes what is done to it on to its listener. Each change rebuilds the
 * slot: createRune() and removeRune() start from clear(), which drops all children and the state,
 * and then add the icon, the lock and the lines that the type calls for. The icon reports clicks
 * and drags to the box, which hands them on with itself and a point in the world.
 */
#include "ui/Rune/RuneBox.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "game/items/ItemInfo.h"
#include "ui/Rune/RuneHelper.h"
#include "ui/Rune/RuneTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
const std::string SlotPicture = "Rune/RuneSlot.png";
}

RuneBox* RuneBox::create(RUNE_BOX_TYPE type, RuneListener* listener)
{
    return created(new RuneBox, type, listener);
}

bool RuneBox::init(RUNE_BOX_TYPE type, RuneListener* listener)
{
    m_type = type;
    m_listener = listener;
    setAnchorPoint({0.5f, 0.5f});
    setContentSize(pictureSize(SlotPicture));
    clear();
    return true;
}

// m_icon is one of the removed children, so it has to be reset along with them.
void RuneBox::clear()
{
    removeAllChildren();
    put(this, Sprite::create(SlotPicture)).center();
    m_locked = false;
    m_rune.reset();
    m_icon = nullptr;
}

void RuneBox::removeRune(bool locked)
{
    clear();
    m_locked = locked;
    if (locked)
    {
        // An empty node as large as the slot makes the whole slot clickable, not just the picture
        // of the lock.
        Node* slot = Node::create();
        slot->setContentSize(getContentSize());
        put(slot, Sprite::create("Rune/RuneSlotLock.png")).center();
        put(this, UIGButton::create(slot)).click(this, [this] { m_listener->onLockClick(report()); });
    }
    if (m_type != LoadRuneBox) return;

    // The level is looked up by the tag, so the tag must be set before this is called.
    const int level = RuneHelper::getInstance()->getBoxOpenLevel(getTag());
    addLine(locked ? formatText(RuneText::OpensAt, level) : text(RuneText::EmptySlot), 0.5f, Pale);
}

void RuneBox::createRune(const PlayerAmulet& rune)
{
    showIcon(rune.amuletId);
    // Stored only after showIcon(), whose clear() resets m_rune. For the same reason `rune` must
    // not be what getRuneData() of this very box returns.
    m_rune = rune;
    const auto [width, height] = getContentSize();
    if (rune.isLock) put(this, Sprite::create("BlacksmithShop/lock.png")).anchor(1, 1).at(width, height);

    const std::string name = RuneHelper::getInstance()->getRuneName(rune.amuletId);
    if (m_type == BagRuneBox)
    {
        constexpr float Room = 90;   // up to the names of its neighbours
        put(this, fitted(label(name, 12, getERuneQualityColor(rune.quality)), Room))
            .anchor(0.5f, 0)
            .at(width / 2, 0);
        return;
    }
    addLine(formatText("%sLv%d", name, rune.level), 0.75f, Yellow);
    // Only the first property is shown, and the second line is left out when there is none.
    if (rune.amuletProp.empty()) return;
    const auto [type, value] = rune.amuletProp.front();
    addLine(formatText("%s+%d ", getEPropertyTypeName(EAdditionPropertyType(type)), value), 0.25f, Yellow);
}

// m_rune stays empty, so getRuneData() is null for an offer and the listener has to know the offer
// itself.
void RuneBox::createRune(const AmuletShop& offer)
{
    showIcon(offer.amuletId);
    if (m_icon) m_icon->setDragEnable(false);
}

void RuneBox::showIcon(int amuletId)
{
    clear();
    Sprite* picture = RuneHelper::getInstance()->getRuneSprite(amuletId);
    // Without a picture there is no icon, and so nothing that could be clicked or dragged.
    if (!picture) return;
    m_icon = put(this, UIDragButton::create(picture)).center();
    m_icon->setListener(this);
}

void RuneBox::addLine(const std::string& line, float height, Color3 color)
{
    const Size slot = getContentSize();
    put(this, outlined(line, 18, color, 2)).anchor(0, 0.5f).at(slot.width, slot.height * height);
}

bool RuneBox::isContainPoint(Point inWorld) const
{
    return getViewRect(this).contains(inWorld);
}

RuneListenerData RuneBox::report()
{
    return {this, toWorldSpace(getContentSize().middle())};
}

void RuneBox::onDragButtonDragEnd(UIDragButton* icon)
{
    // The point is the middle of the dragged shadow, not of the slot, so that the listener can
    // find what lies under it.
    m_listener->onDragEnd({this, getNodeMidPoint(icon->getShadowSpr())});
}
