#pragma once

#include "ui/widgets/frames/MapWindow.h"

struct FightPlayerData;
struct PlayerValleysWarData;

// The western journey's map: its stages with their boxes, the hero's health, and the button that resets it.
class WesternJourneyMainView : public MapWindow
{
public:
    static constexpr int NoStage = -1;

    static WesternJourneyMainView* create(Handler<> onClose);
    bool init(Handler<> onClose);
    void close() override { m_onClose(); }

    // Values that can't be are passed over.
    void setFightCount(int count);
    void setProgressState(int percent);

    void showStages(const PlayerValleysWarData& journey);   // as many as the table has places for
    void markStage(int index);
    void setMapView(int index);   // scrolls to that stage

private:
    void addHealth();
    void addAttempts();
    void addStage(int index, const FightPlayerData& stage, int stageCount);
    void addBox(int index, const FightPlayerData& stage, int stageCount);
    void offerReset();

    Handler<> m_onClose;
    Node* m_stages = nullptr;   // their buttons have their indices as tags
    Sprite *m_marker = nullptr, *m_healthBar = nullptr;
    Size m_fullBar;
    Label *m_health = nullptr, *m_attempts = nullptr;
};
