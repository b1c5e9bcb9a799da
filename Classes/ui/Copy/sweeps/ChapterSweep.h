#pragma once

#include "ui/Copy/sweeps/SweepWindow.h"

class CReadNetData;
class InputTextField;
class SweepRounds;

// Sweeps the nightmares of a chapter, one after the other up to the one that the player names. It counts the
// time itself, and asks the server for each in its turn.
class ChapterSweep : public SweepWindow
{
public:
    static ChapterSweep* create(int chapter, int clearedCount);
    bool init(int chapter, int clearedCount);

    // Goes on with the sweep that the server has reported at the login.
    void setOfflineData(const CReadNetData& packet);
    void close() override;
    void update(float) override;

private:
    int getFirstCopyId() const;
    int getTarget() const;
    void setTarget(int count);

    void showSettings();
    void showProgress();
    void addCountField(float top);
    void addCosts(float top);
    void showCosts();

    void start() override;
    void onStarted();
    void run(int seconds);
    void tick();
    void onRounds(const CReadNetData& packet);
    void stop() override;
    void onEndedByServer();
    void end();

    int m_chapter = 1;
    int m_cleared = 0;      // from the first on
    int m_nextCopyId = 0;   // for which it asks next while it sweeps
    int m_lastTarget = 0;
    int m_ordered = 0;   // so many nightmares, when the sweep was sent
    int m_secondsLeft = 0;

    Node* m_page = nullptr;   // the settings or the time
    InputTextField* m_target = nullptr;
    Label *m_progress = nullptr, *m_price = nullptr, *m_silver = nullptr, *m_time = nullptr;
    SweepRounds* m_rounds = nullptr;
};
