/*
 * Keeps two potion slots in step with the bag. Taps, keys and auto-fight notices all end in
 * requestUse, which only sends a request. When the bag changes, countBag compares its numbers with
 * the slots: a lower one goes through useItem, which starts the cooldowns or empties the slot. A
 * slot's button is enabled only while it neither cools down nor is locked, and requestUse relies
 * on that.
 */
#include "ui/Battle/BattleItem.h"

#include "engine/text/Label.h"
#include "game/actors/Cooldowns.h"
#include "game/actors/Player.h"
#include "game/items/ItemInfo.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/Map.h"
#include "game/tables/ItemTables.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Battle/Cooldown.h"
#include "ui/Battle/PlayerController.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Colors.h"

BattleItem* BattleItem::create()
{
    return created(new BattleItem);
}

bool BattleItem::init()
{
    listen(UiNotice::ItemModified, &BattleItem::countBag);
    listen(UiNotice::ItemAdded, &BattleItem::countBag);
    listen(UiNotice::ItemGone, &BattleItem::onDeleteItem);
    listen(BattleNotice::UseHpItem, &BattleItem::onUseHpItemByAI);
    listen(BattleNotice::UseMpItem, &BattleItem::onUseMpItemByAI);
    return true;
}

void BattleItem::onEnter()
{
    Node::onEnter();
    // Keys reach the slots only while the node is in the scene; onExit has to undo this, or the
    // dispatcher would keep a pointer to a node that may be gone.
    KeyDispatcher::get().add(this);
}

void BattleItem::onExit()
{
    KeyDispatcher::get().remove(this);
    Node::onExit();
}

void BattleItem::Slot::setCount(int newCount)
{
    count = newCount;
    countLabel->setText(std::to_string(count));
}

bool BattleItem::addItem(int index, int itemId, int count)
{
    if (!isSlot(index)) return false;
    if (!isFilled(index)) fill(index, itemId);
    m_slots[index].setCount(count);
    return true;
}

void BattleItem::fill(int index, int itemId)
{
    Slot& slot = m_slots[index];
    slot.itemId = itemId;
    if (const BaseProperty_Data* item = getBasePropData(itemId))
    {
        slot.cooldownGroup = item->cdGroup;
        slot.cooldownSeconds = item->cd;
        // Only the beginning of the function text counts, so whatever follows the prefix doesn't
        // change the kind. Other items stay Other, and the auto-fight doesn't ask for them.
        if (item->fuction.starts_with("addhp")) slot.kind = Kind::Hp;
        if (item->fuction.starts_with("addmp")) slot.kind = Kind::Mp;
    }
    // Must come before the lock and the cooldown, because a slot counts as filled only once it has
    // a view, and both ignore an unfilled one.
    addView(index);

    const Map* map = Map::getRunningInstance();
    if (slot.kind == Kind::Hp && map && map->forbidsHealing()) lockItem(index);
    // Takes up a cooldown that is already running for the group, so a newly filled slot can't be
    // used early. A slot locked just before ignores this.
    cdItem(index, Cooldowns::Items.getSecondsLeft(slot.cooldownGroup, slot.cooldownSeconds));
}

void BattleItem::addView(int index)
{
    Slot& slot = m_slots[index];
    Sprite* icon = getItemSprite(slot.itemId);
    slot.view = put(this, Node::create()).at(index * 100, 0);
    slot.button = put(slot.view, UIGButton::create(icon ? icon : Sprite::create())).anchor(0.5f, 0.5f);
    slot.button->setClick({this, [=, this] { requestUse(index); }});
    slot.countLabel = put(slot.button, label("", 18, White)).anchor(0, 0).at(5, 3);
    // Looks at the lock when the cooldown ends, not when it starts, so a slot locked in between
    // stays disabled. The reference to the slot holds because the array never moves its elements.
    const Handler<> enable(
        slot.button, [button = slot.button, &slot] { button->setEnableTouch(!slot.locked); });
    slot.cooldown = put(slot.view, Cooldown::create(Cinder, {icon, slot.countLabel}, enable)).z(1);
}

bool BattleItem::clearItem(int index)
{
    // An empty slot counts as cleared, so only an index out of range gives false.
    if (!isFilled(index)) return isSlot(index);
    // The slot is emptied before its view goes, so it never points to a removed view.
    std::exchange(m_slots[index], {}).view->removeFromParent();
    return true;
}

void BattleItem::useItem(int index, int count)
{
    if (!isFilled(index)) return;
    // Read now, because clearItem resets the slot along with its group.
    const int group = m_slots[index].cooldownGroup;
    if (count > 0)
        m_slots[index].setCount(count);
    else
        clearItem(index);
    // Potions of one group cool down together, each for its own time: if slots 0 and 1 share a
    // group with 10 and 20 seconds, a use of slot 0 starts 10 there and 20 in slot 1. A slot just
    // used up is skipped by cdItem.
    for (int other = 0; other < SlotCount; ++other)
        if (m_slots[other].cooldownGroup == group) cdItem(other, m_slots[other].cooldownSeconds);
}

void BattleItem::cdItem(int index, int seconds)
{
    if (!isFilled(index) || m_slots[index].locked || seconds <= 0) return;
    m_slots[index].button->setEnableTouch(false);
    m_slots[index].cooldown->start(seconds);
}

void BattleItem::lockItem(int index)
{
    if (!isFilled(index)) return;
    Slot& slot = m_slots[index];
    slot.locked = true;
    slot.button->setEnableTouch(false);
    put(slot.view, Sprite::create("skillUi/skillButionLock.png")).z(1);
}

void BattleItem::onPSPButtonClick(int index)
{
    const Player* hero = Player::getLocalPlayer();
    const PlayerController* controls = hero ? hero->getPlayerController() : nullptr;
    if (controls && isFilled(index) && controls->mayKeyPress(m_slots[index].button)) requestUse(index);
}

void BattleItem::requestUseOf(Kind kind)
{
    for (int index = 0; index < SlotCount; ++index)
        if (m_slots[index].kind == kind) requestUse(index);
}

void BattleItem::requestUse(int index)
{
    const Player* hero = Player::getLocalPlayer();
    // The button's state stands for both cooldown and lock, so auto-fight requests are stopped by
    // them just as taps are.
    if (!hero || hero->isDeath() || !isFilled(index) || !m_slots[index].button->isEnableTouch()) return;
    if (m_uses[index].begin(MessageId::UseItem)) tell(MessageId::UseItem, m_slots[index].itemId, 1);
}

// The stack may only have moved, and if it is used up it still lies in the bag.
void BattleItem::onDeleteItem()
{
    // Puts the count off until the current notice has been dealt with.
    scheduleOnce(&BattleItem::countBag, 0);
}

void BattleItem::countBag()
{
    for (int index = 0; index < SlotCount; ++index)
    {
        if (!isFilled(index)) continue;
        Slot& slot = m_slots[index];
        const int count = World::getInstance()->getBackpackItemNum(slot.itemId);
        // A fall from 5 to 4 is taken as a use and starts the cooldown, while a rise from 4 to 7
        // only changes the label. At 0 useItem clears the slot.
        count < slot.count ? useItem(index, count) : slot.setCount(count);
    }
}
