/*
 * Carries out the steps of a story, one small class for each kind. ProcessBase::create picks the
 * class by the type's number, init stores the story and the step's data, and onEnter then changes
 * the stage: its map, avatars, items or pictures. What a step puts there belongs to the story or
 * its avatars and is not taken away by the step.
 */
#include "game/Story/ProcessBase.h"

#include "common/nodes/Screen.h"
#include "common/text/Format.h"
#include "engine/actions/Actions.h"
#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"
#include "game/Story/StoryManager.h"
#include "game/Story/TextProcesses.h"
#include "game/items/AmountItem.h"
#include "game/scene/MapDrama.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
// What stands lower covers what stands higher.
void sortByDepth(Node* node)
{
    // On a screen 640 high, a figure at y 100 gets z 540 and covers one at y 300, which gets 340.
    const int depth = int(getScreenHeight() - node->getPosition().y);
    if (depth != node->getZOrder()) node->setZOrder(depth);
}

class ProcessMap : public ProcessBase
{
    void onEnter() override
    {
        m_story->SetMap(MapDrama::create(m_info.id));
        // Moves both bars outwards past the visible edge, the top one hanging from its upper edge
        // and the bottom one standing on its lower edge.
        const float beyond = getScreenOffsetY() + 5;
        if (Sprite* top = addBar(StoryManager::TopBarTag, getScreenHeight() + beyond, 1)) top->setFlipY(true);
        addBar(StoryManager::BottomBarTag, -beyond, 0);
    }

    Sprite* addBar(int tag, float y, float anchorY)
    {
        constexpr int BarZ = 2000;
        // The bars stay with the story, so a later map step finds them by their tags and adds no
        // second pair.
        Sprite* bar = m_story->getChildByTag(tag) ? nullptr : Sprite::create("Story/shade.png");
        if (!bar) return nullptr;
        const float width = bar->getContentSize().width;
        // The bar is stretched about its middle: a picture 960 wide on a whole screen of 1200 is
        // scaled by 1.25 and reaches from -120 to 1080.
        bar->setScaleX(getWholeScreen().width / width);
        return put(m_story, bar).anchor(0.5f, anchorY).at(width / 2, y).z(BarZ).tag(tag);
    }
};

class ProcessRole : public ProcessBase
{
protected:
    void onEnter() override { place(m_story->FindAvatar(StoryManager::HeroSign), Avatar::Stand); }

    void place(StoryAvatar* avatar, Avatar::EAnimType stand)
    {
        if (!avatar) return;
        // Anything but "right" faces left here, while ProcessDirection turns right for anything
        // but "left".
        avatar->playAnimate(stand, m_info.face == "right" ? Avatar::Right : Avatar::Left);
        avatar->setPosition(getPlace());
        // Must come after the position, from which the depth is worked out.
        sortByDepth(avatar);
        put(avatar, Sprite::create("actor_shadow.png")).z(-1);
    }
};

class ProcessNpc : public ProcessRole
{
    void onEnter() override
    {
        StoryAvatar* avatar = m_story->FindAvatar(m_info.sign);
        if (!avatar) return;
        place(avatar, Avatar::BattleStand);
        put(avatar, Label::create(m_info.name, "Arial", 20, {.outline = 2}))
            .anchor(0.5f, 0)
            .at(0, avatar->getContentSize().height)
            .color(avatar->GetType() == StoryAvatar::Npc ? Yellow : Red);
    }
};

class ProcessItem : public ProcessBase
{
    void onEnter() override
    {
        constexpr int SilverIcon = 680043;
        const int id = m_story->GetItemID(m_info.sign);
        // Silver has its picture under another number; other items use their own id, so 5 shows
        // ItemIcon/5.png.
        Sprite* icon =
            Sprite::create(formatText("ItemIcon/%d.png", id == AmountItem::Silver ? SilverIcon : id));
        if (put(m_story, icon).at(getPlace())) sortByDepth(icon);
    }
};

// The walk goes on when the step ends before it.
class ProcessMoveAvatar : public ProcessBase
{
    void onEnter() override
    {
        StoryAvatar* avatar = m_story->FindAvatar(m_info.sign);
        if (!avatar) return;
        avatar->playAnimate(Avatar::Walk, m_info.x >= avatar->getPosition().x ? Avatar::Right : Avatar::Left);
        // The action runs on the avatar and not on the step. Which stand it falls back to is asked
        // only on arrival.
        avatar->runAction(act::sequence(
            {act::moveTo(m_info.time / 1000.0f, getPlace()),
             act::call(avatar, [avatar] { avatar->playAnimate(avatar->getStand()); })}));
    }

    void update(float seconds) override
    {
        ProcessBase::update(seconds);
        // The height changes along the way, so the depth has to follow. The avatar is looked up
        // each time, since it may be gone by now.
        if (StoryAvatar* avatar = m_story->FindAvatar(m_info.sign)) sortByDepth(avatar);
    }
};

class ProcessMoveMap : public ProcessBase
{
    // Moves the whole story node, with all that it holds.
    void onEnter() override { m_story->runAction(act::moveTo(m_info.time / 1000.0f, getPlace())); }
    // Unlike an avatar's walk, this stops with the step, wherever the story has got to, along with
    // any other action on the story node.
    void onExit() override { m_story->stopAllActions(); }
};

class ProcessDirection : public ProcessBase
{
    void onEnter() override
    {
        if (StoryAvatar* avatar = m_story->FindAvatar(m_info.sign))
            avatar->playAnimate(m_info.face == "left" ? Avatar::Left : Avatar::Right);
    }
};

class ProcessImage : public ProcessBase
{
    void onEnter() override
    {
        put(m_story->getChildByTag(StoryManager::EffectLayerTag), Sprite::create(m_info.imagename)).center();
    }
};

template <class Kind>
ProcessBase* make()
{
    // A plain function for each class, so that a table of function pointers can hold them.
    return new Kind;
}
}

ProcessBase* ProcessBase::create(StoryManager* owner, const ProcessBaseInfo& info)
{
    // In the order of ProcessBaseInfo::Type
    constexpr ProcessBase* (*Kinds[])() = {
        make<ProcessMap>,   make<ProcessRole>,       make<ProcessNpc>,     make<ProcessItem>,
        make<ProcessSay>,   make<ProcessMoveAvatar>, make<ProcessMoveMap>, make<ProcessDirection>,
        make<ProcessAside>, make<ProcessImage>,      make<ProcessMoveText>};
    // The type counted from Map is the index, so the types must run without gaps in the table's
    // order. A new type needs its entry at the same place, and a value outside the table must not
    // get here.
    return created(Kinds[info.processType - ProcessBaseInfo::Map](), owner, info);
}

bool ProcessBase::init(StoryManager* owner, const ProcessBaseInfo& info)
{
    m_story = owner;
    m_info = info;
    return true;
}

Point ProcessBase::getPlace() const
{
    // The data counts y from the top and the scene from the bottom: 100 on a screen 640 high
    // becomes 540.
    return {float(m_info.x), getScreenHeight() - m_info.y};
}
