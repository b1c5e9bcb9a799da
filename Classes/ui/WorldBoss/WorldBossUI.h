#pragma once

#include "game/records/WorldBossRecords.h"
#include "ui/WorldBoss/EventHud.h"

class CReadNetData;
class MonsterHead;

// The overlay of the world boss's hall: its gauge, the ranking, and the inspirations that raise the hero's
// attack.
class WorldBossUI : public EventHud
{
public:
    static WorldBossUI* create(const GetWorldBossInfo& info);
    bool init(const GetWorldBossInfo& info);

    static GetWorldBossInfo* getWorldBossInfo() { return &GetWorldBossInfo::last(); }

    void showFightAdd(int percent);   // one below 1 changes nothing
    void onEnter() override;

private:
    static bool isOver() { return getWorldBossInfo()->bossInfo.status == WorldBossInfo::Over; }

    void addInspirations();
    void addInspiration(const std::string& picture, float x, void (WorldBossUI::*click)());
    void showHp(int hp);
    void passGate(const Npc* gate) override;

    void onMarsButton();
    void onMarsButtonOK();
    void onStarButton();
    void onEndMsgBox();
    void _onInspire(const CReadNetData& packet);
    void _onUpdateHp(const CReadNetData& packet);

    MonsterHead* m_gauge = nullptr;
    Node* m_bonusRow = nullptr;   // null when the event is over
    NumberLabel* m_bonus = nullptr;
};
