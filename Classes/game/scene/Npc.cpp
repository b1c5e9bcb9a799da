/*
 * Shows a townsperson or a door, with its name and an icon over its head, and opens what it
 * offers. A touch only sends the hero walking; showDialog() follows on his arrival. The figure
 * alternates between standing and a flourish: arderOver() schedules arderExecute(), and the end of
 * the flourish calls arderOver() again. The name's height follows the figure's size, and the
 * icon's follows the name's, so both are placed anew when the pictures arrive late.
 */
#include "game/scene/Npc.h"

#include "common/nodes/NodeEffects.h"
#include "engine/actions/Actions.h"
#include "game/actors/Player.h"
#include "game/guide/GuideResultManager.h"
#include "game/quests/PlayerTask.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Npc/CNPCInteraction.h"
#include "ui/Shell/UIMediator.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr int DoorModel = 60001;
constexpr int StatueEffect = 211;
constexpr float BobHeight = 5;

const char* getFunctionIcon(int function)
{
    switch (function)
    {
    case Npc::Warehouse:
        return "Npc/depotIcon.png";
    case Npc::Bazaar:
        return "Npc/bazaarIcon.png";
    case Npc::EquipmentStore:
        return "Npc/EquipIcon.png";
    case Npc::SpecialStores:
        return "Npc/specialstoreIcon.png";
    default:
        return nullptr;
    }
}

bool isPanelOpen()
{
    // showDialog() gives its dialogue the same tag, so an open dialogue also keeps the next one
    // from opening.
    return World::getInstance()->getScene()->getChildByTag(SceneTag::FeaturePanel);
}
}

Npc* Npc::create(const NpcObject& record, bool asyncAvatar)
{
    return created(new Npc, record, asyncAvatar);
}

bool Npc::init(const NpcObject& record, bool asyncAvatar)
{
    m_record = record;
    setLevelTouchPriority(1);
    // Doors share one model, whatever parts their record lists, and their name stays hidden.
    const bool isDoor = record.functionId == DungeonEntrance || record.functionId == Gate;
    const std::vector<int> parts = isDoor ? std::vector{DoorModel} : record.partList;
    m_avatar =
        put(this, asyncAvatar ? Avatar::createWithAsynch(parts, {this, &Npc::onAvatarLoaded}, !isDoor)
                              : Avatar::create(parts));
    m_avatar->loadAnimation(Avatar::Stand, true);
    m_avatar->loadAnimation(Avatar::Flourish, false);
    // Not every figure has a flourish; one without it just stands.
    if (HighAnimation* flourish = m_avatar->getAnimation(Avatar::Flourish, Avatar::Front, 0))
        flourish->addEventHandler(HighAnimation::End, {this, &Npc::arderOver});

    put(this, Sprite::create("actor_shadow.png"));
    m_name = put(this, Label::create(record.name, "Arial", 20, {.outline = 2}))
                 .anchor(0.5f, 0)
                 .color(Yellow)
                 .visible(!isDoor);
    scheduleUpdate();
    return true;
}

void Npc::onEnter()
{
    UIMTObject::onEnter();
    arderOver();
    // The statue may enter again with its halo still on it, and must not get a second one.
    if (getFunctionId() == Statue && !m_halo)
    {
        m_halo = putEffect(this, StatueEffect, {});
        Placed(m_halo.get()).scale(0.3f).anchor(0, 0);
    }
    // The name comes first, since showIcon() takes its height from it. Entering shows the icon of
    // the function, so a quest's icon has to be set after that.
    placeName();
    showIcon(getFunctionIcon(getFunctionId()));
}

void Npc::update(float)
{
    const Map* map = Map::getRunningInstance();
    if (!map) return;
    // Whoever stands lower on the screen is drawn in front: on a map 1000 high, y = 300 gives 700
    // and y = 200 gives 800.
    const int depth = int(map->getMapHeight() - getPositionY());
    if (depth != getZOrder()) getParent()->reorderChild(this, depth);
}

const Size& Npc::getContentSize() const
{
    static constexpr Size Usual{70, 160};   // while the figure has no pictures
    const Size& size = m_avatar ? m_avatar->getContentSize() : UIMTObject::getContentSize();
    return size.height > 0 ? size : Usual;
}

Rect Npc::boundingBox() const
{
    const auto [width, height] = getContentSize();
    // The place is between the feet, so the box reaches half a width to either side and upwards
    // from 0.
    return {-width / 2, 0, width, height};
}

// The figure

void Npc::onAvatarLoaded()
{
    // What was begun before the pictures came is played again with them, or else the figure
    // stands.
    const Avatar::EAnimType playing = m_avatar->getAnimType();
    m_avatar->playAnimate(playing == Avatar::NoAnimation ? Avatar::Stand : playing, Avatar::Front);
    placeName();
}

void Npc::arderExecute()
{
    m_avatar->playAnimate(Avatar::Flourish, Avatar::Front);
}

void Npc::arderOver()
{
    m_avatar->playAnimate(Avatar::Stand, Avatar::Front);
    // Waits 5 to just under 30 seconds: a remainder of 0 gives 5, one of 24999 gives 29.999.
    if (m_avatar->getAnimation(Avatar::Flourish, Avatar::Front, 0))
        scheduleOnce(&Npc::arderExecute, (std::rand() % 25000 + 5000) / 1000.f);
}

// Over its head

void Npc::placeName()
{
    m_name->setPositionY(getContentSize().height - (getFunctionId() == Statue ? 20 : 0));
    if (m_halo) m_halo->setPosition(-42, m_name->getPositionY() - 20);
}

float Npc::getNameTop() const
{
    return m_name->getPositionY() + m_name->getContentSize().height;
}

void Npc::setTaskIcon(int questStatus)
{
    // Every status that isn't named here or in the next branch shows the submitted picture.
    if (questStatus == TaskStatus::Removed || questStatus == TaskStatus::Running)
        showIcon(getFunctionIcon(getFunctionId()));
    else if (questStatus == TaskStatus::Announced || questStatus == TaskStatus::Offered)
        showIcon("Npc/Missed.png");
    else
        showIcon("Npc/submitted.png");
}

void Npc::showIcon(const char* picture)
{
    if (m_icon) m_icon->removeFromParent();
    // A null picture leaves m_icon null, so the pointer never stays on the icon that was just
    // removed.
    m_icon = put(this, picture ? Sprite::create(picture) : nullptr).anchor(0.5f, 0).at(0, getNameTop());
    if (m_icon) flickerMove(BobHeight);
}

// Each move is aimed anew, because the name moves when the figure's pictures arrive.
void Npc::flickerMove(float height)
{
    // The heights take turns: after 5 comes 5 - 5 = 0, and after 0 comes 5 again, half a second
    // for each move.
    Action* back = act::call(this, [=, this] { flickerMove(BobHeight - height); });
    m_icon->runAction(act::sequence({act::moveTo(0.5f, {0, getNameTop() + height}), back}));
}

// The hero's visit

bool Npc::isTouchValidZoom(Touch* touch)
{
    const Point point = toNodeSpace(touch);
    // Both boxes are in this node's space: its own by the override, the icon's because the icon is
    // its child.
    return boundingBox().contains(point) || (m_icon && m_icon->boundingBox().contains(point));
}

bool Npc::onTouchBegan(Touch*)
{
    Player* hero = Player::getLocalPlayer();
    if (hero && !isPanelOpen()) hero->moveTo(this);
    if (getId() == GameMediator::getInstance()->getSculptureID()) ask(MessageId::Statue);
    return true;
}

void Npc::showDialog()
{
    // The entrance and the gate come before the check for a panel, so an open one doesn't hold
    // them up.
    if (getFunctionId() == DungeonEntrance) return UIMediator::getInstance()->onCopyMapPanelMenu(nullptr);
    if (getFunctionId() == Gate) return notify(NpcNotice::GateReached, 0, *this);
    if (isPanelOpen()) return;

    CNPCInteraction* dialogue =
        put(World::getInstance()->getScene(), CNPCInteraction::create(this, m_record.headPart))
            .tag(SceneTag::FeaturePanel);
    if (!dialogue) return;
    runEffect_Scale(dialogue, 0.1f);
    tutorial().TransferNpcID(getId());
    tutorial().AddUI(dialogue, GuideWindow::NpcDialogue);
    // The tutorial may ask after the dialogue has closed, so it gets a weak pointer and then no
    // rectangle.
    tutorial().findRectsWith(GuideWindow::NpcDialogue, [window = WeakPtr(dialogue)](int element) {
        return window ? std::optional(window->getRectForGuide(element)) : std::nullopt;
    });
}
