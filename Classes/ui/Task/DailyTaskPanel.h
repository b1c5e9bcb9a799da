#pragma once

#include "ui/widgets/frames/ScreenFrame.h"

class CReadNetData;
class Countdown;
struct PlayerTask;

// The day's tasks as ten cards, and below them the detail of one. The server decides on every status; the
// panel writes what it hears into the quest mediator's records.
class DailyTaskPanel : public ScreenFrame
{
public:
    static DailyTaskPanel* create();
    bool init() override;
    void close() override;

private:
    void addHeader();
    void showQuota();
    void showCards();
    void showDetail();
    void select(int playerTaskId);
    void onRefresh();

    std::vector<PlayerTask*> getShownTasks() const;   // none before the first list
    PlayerTask* findTask(int playerTaskId) const;     // among the shown ones
    bool isSomeUnderWay() const;

    void onList();
    void onStatus(const CReadNetData& packet);
    void onStatusWithProgress(const CReadNetData& packet);
    void applyStatus(int playerTaskId, int status);
    void onUpgraded(const CReadNetData& packet);
    void showOutcome(int effectId);

    Rect m_cardsBox, m_detailBox;
    bool m_hasList = false;
    std::optional<int> m_highlighted, m_detailed;   // ids of tasks
    Node *m_cards = nullptr, *m_detail = nullptr, *m_hint = nullptr;
    Label* m_quota = nullptr;
    Countdown* m_countdown = nullptr;
};
