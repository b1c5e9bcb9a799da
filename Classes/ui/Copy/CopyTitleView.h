#pragma once

#include "common/nodes/TimerView.h"
#include "engine/input/KeyDispatcher.h"

class UIGButton;

// The title bar of a fight: its name, a clock, the monsters that are left, and a way out.
class CopyTitleView : public Node, public KeyDelegate
{
public:
    using ETimeType = TimerView::ETimeType;

    // The clock begins so many seconds after the bar has entered the scene.
    static CopyTitleView* create(const std::string& title, ETimeType type, int seconds, int startDelay);
    static CopyTitleView* create(
        const std::string& title, const std::string& timePrefix, ETimeType type, int seconds, int startDelay);
    bool init(
        const std::string& title, const std::string& timePrefix, ETimeType type, int seconds, int startDelay);

    void pause() { m_running = false; }   // the clock alone, unlike a node's
    void resume() { m_running = true; }

    // The seconds of a dungeon go on over its maps.
    static int getCopyTime() { return s_nLastTime; }
    static void clearCopyTime() { s_nLastTime = 0; }

    void onEnter() override;
    void onExit() override;
    void onPSPButtonClick(int index) override;

private:
    void addExit();
    void onStartTime();
    void updateForSecond();
    void showTime();
    void countMonsters();
    void onMessageBox(int shown) { m_boxShown = shown != 0; }
    void askToLeave();
    void leave();

    static inline int s_nLastTime = 0;

    ETimeType m_type = TimerView::CountUp;
    std::string m_timePrefix;
    int m_seconds = 0, m_startDelay = 0;
    bool m_running = true, m_boxShown = false;
    Label *m_time = nullptr, *m_monsters = nullptr;
    UIGButton* m_exit = nullptr;
};
