#pragma once

#include "game/Effect/Effect.h"
#include "game/Effect/EffectInfo.h"

struct SkillInfo;

// Puts effects on the screen by their ids, and loads their pictures ahead of a fight.
class EffectFactory
{
public:
    // Texture levels: what is kept survives the purges of unused textures, though not a change of scene.
    static constexpr int Purgeable = 0, Kept = 1;

    static EffectFactory* GetInstance();

    void Init();   // reads the definitions anew
    void Release();
    void LoadEffectFromXml();
    const EffectInfo* GetEffectInfo(int effectId) const;

    // Null when there is no such effect, or its pictures are missing. Those of a skill do without: they may
    // hurt. On an actor such an effect ends with the cast, and plays at its speed.
    Effect* CreateEffect(
        EffectChildType type, Node* parent, int effectId, Point position, int z = 0, Actor* owner = nullptr,
        BaseSkill* skill = nullptr);
    // What a skill shows on those whom it has hit.
    void
    CreateUattackEffect(const std::vector<Actor*>& targets, BaseSkill* skill, int direction, Actor* attacker);

    void AddImageCache(int effectId, int level);
    void AddSkillEffectImageCacheByID(int skillId);
    void AddSkillEffectImageCache(const SkillInfo& skill);
    void AddSceneCommonEffect();
    void RemoveEffectCopy();

private:
    std::unordered_map<int, EffectInfo> m_infos;
    int m_nextTag = 0;
};

// On the map that runs; null without one, and for an effect of id 0.
Effect* putEffectOnMap(
    EffectChildType type, int effectId, Point place, int z = 0, Actor* owner = nullptr,
    BaseSkill* skill = nullptr);
