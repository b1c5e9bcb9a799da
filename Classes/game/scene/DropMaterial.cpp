/*
 * Carries a drop from the monster to the ground and from there to its picker. init() flies it out,
 * DropEnd() lands it, and update() asks the server when the hero comes near. The answer arrives as
 * StartPick(), which flies it to the picker and removes it, or as PickFaildDelayTime(), which
 * readies it for another try. m_landed lets the hero's steps trigger a request, m_awaited marks
 * one that is still unanswered, and m_requested stays set once one was made.
 */
#include "game/scene/DropMaterial.h"

#include "common/text/Format.h"
#include "engine/actions/Actions.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/Player.h"
#include "game/items/AmountItem.h"
#include "game/items/ItemInfo.h"
#include "game/quests/QuestProgress.h"
#include "game/scene/SceneEffects.h"
#include "game/tables/ItemTables.h"
#include "game/world/World.h"
#include "net/requests/ItemRequests.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr float IconScale = 0.75f;

struct ItemName
{
    std::string text;   // empty for an item that no table has
    Color3 color;
};

ItemName getItemName(int itemId)
{
    const EItemType type = EItemType(getItemTypeById(itemId));
    if (type != EItemType::Equipment && type != EItemType::Property) return {};
    // The property table is asked first for equipment too, so an id that it has takes its name and
    // colour from there.
    if (const BaseProperty_Data* prop = getBasePropData(itemId))
        return {
            prop->name, isSpecialProp(itemId) ? Yellow : getEItemQualityColor(EItemQuality(prop->quality))};
    const BaseEquip_Data* equipment = type == EItemType::Equipment ? getBaseEquipData(itemId) : nullptr;
    if (!equipment) return {};
    return {equipment->name, getEItemQualityColor(EItemQuality(equipment->quality))};
}
}

std::string getDropIconFile(int itemId, int number)
{
    if (itemId != AmountItem::Silver) return formatText("ItemIcon/%d.png", getIconModuleByItemid(itemId));
    // Only silver looks at the number: 999 gives the first picture, 1000 the second and 10000 the
    // third.
    if (number <= 999) return "ItemIcon/680041.png";
    return number <= 9999 ? "ItemIcon/680042.png" : "ItemIcon/680043.png";
}

DropMaterial* DropMaterial::create(int id, int itemId, int number, bool isPublic, Point from, Point to)
{
    return created(new DropMaterial, id, itemId, number, isPublic, from, to);
}

bool DropMaterial::init(int id, int itemId, int number, bool isPublic, Point from, Point to)
{
    m_id = id;
    m_itemId = itemId;
    m_number = number;
    m_public = isPublic;
    m_landing = to;
    Sprite* icon = itemId == AmountItem::Silver ? orRoom(Sprite::create(getDropIconFile(itemId, number)))
                                                : getItemSprite(itemId);
    m_icon = put(this, icon).scale(IconScale).z(1);
    // Must come before flyTo(), which measures its way from the current position.
    setPosition(from);
    flyTo(to, {this, &DropMaterial::DropEnd});
    return true;
}

void DropMaterial::onEnter()
{
    Node::onEnter();
    scheduleUpdate();
}

void DropMaterial::onExit()
{
    Player* hero = Player::getLocalPlayer();
    if (hero && hero->GetTarget() == this) hero->SetTarget(nullptr);
    unscheduleUpdate();
    Node::onExit();
}

void DropMaterial::flyTo(Point target, Handler<Node*> onArrival)
{
    const Point way = target - getPosition();
    // The points are relative to the start. From (100, 100) to (300, 100) the way is (200, 0), and
    // the curve bends towards (0, 200) and (100, 300) before it ends at (200, 0).
    Action* arc = act::bezierBy(0.5f, {0, 200}, {way.x / 2, way.y / 2 + 300}, way);
    runAction(act::sequence({arc, act::call(this, onArrival)}));
}

void DropMaterial::bob(float seconds, float height)
{
    // Only the icon moves; name and shadow are children of this node and stay still. Both moves
    // cancel out, so the icon doesn't drift.
    m_icon->runAction(act::repeatForever(
        act::sequence({act::moveBy(seconds, {0, height}), act::moveBy(seconds, {0, -height})})));
}

void DropMaterial::DropEnd()
{
    // A pick-up of all drops may have asked while this one was still flying; then landing must not
    // let update() ask again.
    m_landed = !m_requested;
    const Size icon = m_icon->getContentSize();
    if (const ItemName name = getItemName(m_itemId); !name.text.empty())
        put(this, Label::create(name.text, "Arial", 20, {.outline = 2}))
            .at(0, icon.height * IconScale / 2 + 20)
            .color(name.color);
    put(this, Sprite::create("actor_shadow.png")).at(0, -icon.height * (1 - IconScale) / 2 - 20);
    EffectFactory::GetInstance()->CreateEffect(EffectOnHero, m_icon, SceneEffect::Drop, icon.middle(), 1);
    bob(0.5f, 10);
}

void DropMaterial::update(float)
{
    const Player* hero = Player::getLocalPlayer();
    // Reaches 70 to each side, and 60 up and down.
    const Rect reach{getPositionX() - 70, getPositionY() - 60, 140, 120};
    if (!m_landed || !hero || !reach.contains(hero->getPosition())) return;
    // The bobbing never ends by itself and would pull against the hop. The hop ends at (0, 0),
    // whatever height the bobbing had reached, and TouchEnd() starts a new one from there.
    m_icon->stopAllActions();
    m_icon->runAction(act::sequence(
        {act::moveBy(0.1f, {0, 100}), act::moveTo(0.1f, {0, 0}), act::call(this, &DropMaterial::TouchEnd)}));
    SendMsgForPick();
}

void DropMaterial::SendMsgForPick()
{
    if (!std::exchange(m_awaited, true)) NET_GetDropItem(m_id);   // a second time it would be gone already
    m_requested = true;
    // Otherwise update() would restart the hop in each frame while the hero stands here.
    m_landed = false;
}

void DropMaterial::StartPick(const Player* picker)
{
    m_landed = false;
    // Ends a flight that is still under way, or the wait after a refusal, so that neither can mark
    // the drop as landed on its last way. The flight goes to where the picker stands now and
    // doesn't follow him.
    stopAllActions();
    flyTo(picker->getPosition(), {this, &DropMaterial::PickEnd});
    showQuestProgress(TaskMediator::PickedUpDrop, m_itemId, getItemName(m_itemId).text);
}

void DropMaterial::PickFaildDelayTime()
{
    // SendMsgForPick() may ask again at once, but walking over it works only after the second.
    // Without that wait a hero who stays on the drop would ask again right after each refusal.
    m_awaited = false;
    runAction(act::sequence({act::wait(1), act::call(this, &DropMaterial::PickFaildDelayTimeCallBack)}));
}
