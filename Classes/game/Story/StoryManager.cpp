/*
 * Builds a story's figures and steps from its parsed script when the layer enters, then runs the
 * steps one at a time. Control comes from two sides: update ends a step whose time is over, and a
 * tap or key ends one that waits for it. Both go through NextProcess, which leaves the old step
 * before it enters the next. m_current only grows, and once it has passed the last step, End
 * removes the layer and calls back into GameMediator.
 */
#include "game/Story/StoryManager.h"

#include "common/nodes/Screen.h"
#include "common/text/Format.h"
#include "game/Story/ProcessBase.h"
#include "game/actors/AvatarParser.h"
#include "game/scene/GameMediator.h"
#include "game/scene/MapDrama.h"
#include "ui/widgets/Layers.h"

namespace
{
constexpr int MapZ = 1, AvatarZ = 2;

// The first picture with this sign wins, and 0 stands for none.
int idOf(const std::vector<StoryInfo::Picture>& pictures, int sign)
{
    const auto found = std::ranges::find(pictures, sign, &StoryInfo::Picture::sign);
    return found == pictures.end() ? 0 : found->id;
}
}

StoryAvatar* StoryAvatar::create(StoryAvatarType type, const std::vector<int>& partIds)
{
    return created(new StoryAvatar, type, partIds);
}

bool StoryAvatar::init(StoryAvatarType type, const std::vector<int>& partIds)
{
    // getStand reads the type, so it must be set before the animations are loaded.
    m_storyType = type;
    assemble(AvatarParser::getSceneModels(), partIds);
    loadAnimation(getStand(), true);
    loadAnimation(Walk, true);
    return true;
}

StoryManager* StoryManager::create(int storyId, const std::vector<int>& partIds, Callback callback)
{
    return created(new StoryManager, storyId, partIds, callback);
}

bool StoryManager::init(int storyId, const std::vector<int>& partIds, Callback callback)
{
    if (!Layer::init()) return false;
    m_heroParts = partIds;
    m_callback = callback;
    m_parser.LoadStory(formatText("Story/%d.xml", storyId));
    setKeyEnabled(true);
    return true;
}

// Defined here because the header only declares ProcessBase, while destroying m_steps needs the
// whole type.
StoryManager::~StoryManager() = default;

void StoryManager::onEnter()
{
    CoverLayer::onEnter();
    Scheduler::get().scheduleUpdate(this);
    put(this, Layer::create()).tag(EffectLayerTag);
    AddStory(m_parser.GetStoryInfo());
    if (ProcessBase* first = getCurrent()) first->onEnter();
}

void StoryManager::onExit()
{
    m_steps.clear();
    CoverLayer::onExit();
}

void StoryManager::AddStory(const StoryInfo& story)
{
    addAvatar(HeroSign, StoryAvatar::Hero, m_heroParts);
    for (const StoryInfo::Figure& npc : story.npcs) addAvatar(npc.id, StoryAvatar::Npc, npc.parts);
    for (const StoryInfo::Figure& monster : story.monsters)
        addAvatar(monster.id, StoryAvatar::Monster, monster.parts);
    // The steps are all made up front but do their work in onEnter, when every figure can already
    // be found by its sign.
    for (const ProcessBaseInfo& step : story.steps) m_steps.push_back(ProcessBase::create(this, step));
}

// If a sign comes twice, FindAvatar answers with the later figure, though the earlier one stays on
// the layer.
void StoryManager::addAvatar(int sign, StoryAvatar::StoryAvatarType type, const std::vector<int>& partIds)
{
    m_avatars[sign] = put(this, StoryAvatar::create(type, partIds)).z(AvatarZ);
}

StoryAvatar* StoryManager::FindAvatar(int sign) const
{
    const auto found = m_avatars.find(sign);
    return found == m_avatars.end() ? nullptr : found->second;
}

int StoryManager::GetItemID(int sign) const
{
    return idOf(m_parser.GetStoryInfo().items, sign);
}

int StoryManager::GetNpcHeadID(int sign) const
{
    return idOf(m_parser.GetStoryInfo().heads, sign);
}

void StoryManager::SetMap(MapDrama* map)
{
    if (m_map) m_map->removeFromParent();
    put(this, map).at(-getScreenOffsetX(), -getScreenOffsetY()).z(MapZ);
    m_map = map;
}

ProcessBase* StoryManager::getCurrent() const
{
    return m_current < m_steps.size() ? m_steps[m_current].get() : nullptr;
}

void StoryManager::update(float seconds)
{
    ProcessBase* step = getCurrent();
    if (step) step->update(seconds);
    // One update passes at most one step, so even a step with a wait of 0 is entered and lasts
    // until the next update. A story without steps ends at its first update.
    if (!step || step->IsTimeOver()) NextProcess();
}

int StoryManager::onPSPOprateButtonClick(int)
{
    const ProcessBase* step = getCurrent();
    // A timed step can't be tapped away; 0 tells that the tap changed nothing.
    if (!step || step->GetWaitTime() != ProcessBaseInfo::UntilTap) return 0;
    if (getParent()->getChildByTag(SceneTag::MessageBoxShade)) return 0;   // the key was meant for the box
    NextProcess();
    return 1;
}

void StoryManager::NextProcess()
{
    if (ProcessBase* step = getCurrent()) step->onExit();
    ++m_current;
    if (ProcessBase* step = getCurrent())
        step->onEnter();
    else
        End();
}

void StoryManager::End()
{
    // The callback is taken out first, as removal may free this object. Afterwards only the local
    // copy is used.
    const Callback callback = std::exchange(m_callback, nullptr);
    removeFromParent();
    if (callback) (GameMediator::getInstance()->*callback)();
}
