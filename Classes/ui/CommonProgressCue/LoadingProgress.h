#pragma once

#include "engine/scene/Layer.h"

#include <deque>

class Label;
class Map;
class Sprite;
struct BattleInit;
struct InitPK;
struct SceneInit;

// Hides a new scene while its people are made, one a frame, and then announces it by a SceneNotice.
class LoadingProgress : public ColorLayer
{
public:
    enum ELoadType : int
    {
        Town,
        Copy,
        PK,
    };

    static LoadingProgress* create(const SceneInit& scene);
    static LoadingProgress* create(const BattleInit& battle);
    static LoadingProgress* create(const InitPK& fight);
    ~LoadingProgress() override;
    bool init(ELoadType type);

    static bool isLoading() { return s_loadingCount < 1; }   // against its name, true while there is none
    static bool isMakingPeople() { return s_last && !s_last->m_steps.empty(); }

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;
    bool touchBegan(Touch*) override { return true; }

private:
    template <class Record, class Create>
    void addStage(const std::vector<Record>& records, Create create);
    void putBar(Point place);
    void putFighters(const InitPK& fight);
    void showCue();
    void setProgressRatio(float ratio);
    void onStartMulitCopy();
    void onDelayRemove();
    void announce(const Map& map);

    static inline int s_loadingCount = 0;
    static inline WeakPtr<LoadingProgress> s_last;

    ELoadType m_eLoadType = Town;
    std::deque<std::function<void()>> m_steps;   // one a frame; an empty one ends a stage
    int m_nLoaded = 0, m_nTotal = 0;
    bool m_isUndoneCopy = false, m_fightHasStarted = false;
    WeakPtr<Map> m_map;

    Node* m_pBackground = nullptr;
    Sprite *m_pBar = nullptr, *m_pFullBar = nullptr;
    Label *m_pRatioLabel = nullptr, *m_pCueLabel = nullptr;
};
