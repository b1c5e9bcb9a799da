#pragma once

#include "ui/Copy/CopyNotices.h"
#include "ui/Copy/activities/DemonData.h"
#include "ui/widgets/frames/ScreenFrame.h"

class CReadNetData;

// The devil's dungeons, an event: six to clear and their master, who can be called back for gold. It shows
// once the server has told of them.
class DevilPanel : public ScreenFrame
{
public:
    static DevilPanel* create();
    bool init() override;
    void close() override;

private:
    void onStart(const CReadNetData& packet);
    void addScore();
    void onScore(const CReadNetData& packet);
    void addFrames();
    void addExplanation();

    void onRefresh(const CReadNetData& packet);
    void drawPanel();
    void addGrid();
    void addTarget();
    UIGButton* addDungeon(const DemoCopy& dungeon);
    std::string getLastGridName() const;

    void showTime();
    void tick();
    void enter(int copyId);
    void askToReset();

    const HolidayWindow m_holiday;
    DemonData m_data;
    Node* m_page = nullptr;   // what changes; null before the first reply
    Label *m_score = nullptr, *m_time = nullptr;
};
