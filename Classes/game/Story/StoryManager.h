#pragma once

#include "engine/scene/CoverLayer.h"
#include "game/Story/StoryParser.h"
#include "game/actors/Avatar.h"

class GameMediator;
class MapDrama;
class ProcessBase;

// A figure in a story.
class StoryAvatar : public Avatar
{
public:
    enum StoryAvatarType
    {
        Hero,
        Npc,
        Monster
    };

    static StoryAvatar* create(StoryAvatarType type, const std::vector<int>& partIds);
    bool init(StoryAvatarType type, const std::vector<int>& partIds);

    StoryAvatarType GetType() const { return m_storyType; }
    EAnimType getStand() const { return m_storyType == Hero ? Stand : BattleStand; }

private:
    StoryAvatarType m_storyType = Hero;
};

// Plays a story over the scene, step by step, and takes every touch meanwhile. Then it removes itself.
class StoryManager : public CoverLayer
{
public:
    using Callback = void (GameMediator::*)();   // at the end; may be null
    static constexpr int TagInScene = 140;
    enum Tag
    {
        EffectLayerTag = 1,   // holds the pictures and the captions
        TopBarTag,
        BottomBarTag,
        SpeechTag
    };
    static constexpr int HeroSign = 0;

    static StoryManager* create(int storyId, const std::vector<int>& partIds, Callback callback);
    bool init(int storyId, const std::vector<int>& partIds, Callback callback);
    ~StoryManager() override;

    // For the steps. What a sign doesn't name is null or 0.
    StoryAvatar* FindAvatar(int sign) const;
    int GetItemID(int sign) const;
    int GetNpcHeadID(int sign) const;
    void SetMap(MapDrama* map);   // in the place of the one before

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;
    void touchEnded(Touch*) override { onPSPOprateButtonClick(0); }
    int onPSPOprateButtonClick(int index) override;
    void onPSPOprateButtonDir(int, int pressed) override
    {
        if (pressed) onPSPOprateButtonClick(0);   // only when the key goes down
    }
    void onPSPButtonClick(int index) override { onPSPOprateButtonClick(index); }

private:
    void AddStory(const StoryInfo& story);
    void addAvatar(int sign, StoryAvatar::StoryAvatarType type, const std::vector<int>& partIds);
    ProcessBase* getCurrent() const;   // null when there is none
    void NextProcess();
    void End();

    StoryParser m_parser;
    std::vector<int> m_heroParts;
    Callback m_callback = nullptr;
    std::map<int, StoryAvatar*> m_avatars;   // by sign
    WeakPtr<MapDrama> m_map;
    std::vector<RefPtr<ProcessBase>> m_steps;
    std::size_t m_current = 0;
};
