#include "game/buffs/BufferManager.h"

#include "game/actors/Player.h"

BufferManager* BufferManager::getNewInstance(Actor* actor)
{
    auto* manager = new BufferManager;
    manager->setActor(actor);
    manager->autorelease();
    return manager;
}

void BufferManager::setActor(Actor* actor)
{
    m_actor = actor;
}
void BufferManager::initBuffer(const std::vector<SkillInfo>&)
{
    NOT_BUILT("buffs");
}
void BufferManager::initBuffer(const std::map<int, ItemBuffData>&)
{
    NOT_BUILT("buffs");
}
BufferBase* BufferManager::AddBuffer(Actor*, int, bool, int)
{
    NOT_BUILT("buffs");
    return nullptr;
}
void BufferManager::AddServerBuffer(int, void*)
{
    NOT_BUILT("buffs");
}
void BufferManager::RemoveBuffer(BufferBase*) {}
void BufferManager::RemoveAllBuffer() {}
BufferBase* BufferManager::findBufferByType(int) const
{
    return nullptr;
}
void BufferManager::update(float) {}
bool BufferManager::canCastLocalBuffer(Actor*) const
{
    return false;
}
void BufferManager::updateActorAttribute(BattleAttribute&) const
{
    NOT_BUILT("buffs");
}
void BufferManager::addBuffForSelf(int)
{
    NOT_BUILT("buffs");
}
BufferManager* getBufferManager(Actor*)
{
    NOT_BUILT("buffs");
    return nullptr;
}
bool isLocalPlayer(const Actor* actor)
{
    return actor && actor == Player::getLocalPlayer();
}
