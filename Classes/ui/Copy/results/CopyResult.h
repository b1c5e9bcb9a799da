#pragma once

#include "ui/Copy/results/ResultScreen.h"
#include "ui/widgets/notices/PendingReply.h"

class CopyClearanceAward;
class LeaveButtons;

// The end of a dungeon that the player has fought alone. After the score four boxes slide in, and then come
// the buttons, with a countdown that leaves the dungeon.
class CopyResult : public ResultScreen
{
public:
    static constexpr int Boxes = 4;

    static CopyResult* create();
    ~CopyResult() override;
    bool init() override;

    // For the boxes
    void countOpenedBox() { ++m_opened; }
    bool areOwnBoxesOpen() const { return m_opened >= m_own; }

private:
    CopyResult();

    void addRewards() override;
    void stamp(Node* grade) override;
    void afterCounting() override;
    void slideBoxes();
    void onBoxesArrived();
    void countDown();

    void onTakeAll();
    void takeAll();
    void onAllTaken();
    void onTakeAllFailed(int error);
    void onPromptClosed() { m_promptOpen = false; }

    int m_own = 0, m_opened = 0;
    std::vector<CopyClearanceAward*> m_boxes;
    Node *m_tray = nullptr, *m_vipMark = nullptr;
    Rect m_lastFrame;   // in the tray
    int m_slideOffset = 0, m_slideSpeed = 10;
    std::optional<int64_t> m_arrival;

    LeaveButtons* m_buttons = nullptr;
    int m_secondsLeft = 0;   // 0 while the countdown doesn't run
    int64_t m_lastTick = 0;

    PendingReply m_takeAll;
    bool m_promptOpen = false, m_allTaken = false;
};
