#pragma once

#include "ui/Copy/rooms/HallRecord.h"
#include "ui/Copy/sweeps/SweepWindow.h"

class CReadNetData;
class CopySweepReward;
class CopySweepTip;

// Sweeps a room's dungeon: once, with all of the day's entries, or with those that can be bought too.
class MultiCopySweep : public SweepWindow
{
public:
    static MultiCopySweep* create(HallRecord* hall, int copyId);   // no hall: the sweep reported at the login
    ~MultiCopySweep() override;
    bool init(HallRecord* hall, int copyId);

    void setOfflinepArg(const CReadNetData& packet);   // the rounds that were done meanwhile
    void close() override;

private:
    enum Mode : int   // as the server knows them
    {
        AllAndBought = -1,
        All,
        Once,
    };

    MuiltyCopyInfo* findCounts() const { return m_hall ? m_hall->findCounts(m_copyId) : nullptr; }
    void showCosts(int64_t price, int64_t silver);
    void onChoice();

    void start() override;
    void onStarted();
    void stop() override;
    void onEnded(int timeIsOver);
    void bookRounds();
    void showOfflineEnd();

    RefPtr<HallRecord> m_hall;
    int m_copyId = 0;
    int m_entries = 3, m_purchases = 3;   // left, when the player chose
    struct
    {
        Mode mode = All;
        int rounds = 0;
    } m_chosen, m_swept;   // what was sent counts, whatever is chosen when the reply comes

    Node *m_settings = nullptr, *m_costs = nullptr;
    CopySweepTip* m_choice = nullptr;
    CopySweepReward* m_reward = nullptr;
};
