#pragma once

#include "ui/widgets/frames/ScreenFrame.h"

class ScrollView;
class TabRow;
class TaskMenu;

// The quest window: a tab for the quests that were taken and one for those on offer, and beside either list
// the sheet of its selected quest.
class TaskView : public ScreenFrame
{
public:
    static TaskView* create();
    bool init() override;

private:
    enum Tab
    {
        Taken,
        Available
    };
    struct Page
    {
        TaskMenu* list = nullptr;
        int selected = 0;
    };

    Page& getPage();   // in sight
    void showPage();
    void showTrackedQuest();
    void updateTaskDescription();
    void onSelected(int questId);
    void uiGiveUpTask(int questId);
    void onQuestsGone();

    TabRow* m_tabs = nullptr;
    std::array<Page, 2> m_pages;
    ScrollView* m_sheet = nullptr;
};
