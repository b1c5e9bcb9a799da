#pragma once

#include "ui/Assistant/AssistantXml.h"
#include "ui/widgets/frames/ScreenFrame.h"

class CReadNetData;
class TableView;

// The daily assistant: what there is to do today, the vitality that this has earned, and the rewards for it.
class CAssistant : public ScreenFrame
{
public:
    enum Mode
    {
        Today,
        GameGuide
    };

    static CAssistant* create();
    bool init() override;

    void SetGameGuideFirstPos(int guidePage);   // shows the game guide instead

private:
    void showVitality();
    void showTiers();
    void addTier(int level);

    void showTasks();
    Node* createRow(int index, bool isSelected);
    void fillUnfinished(Node* row, const TaskData& task);
    void onGo(int taskId);

    void onState(const CReadNetData& packet);
    void onTask(const CReadNetData& packet);
    void onVitality(const CReadNetData& packet);
    void onClaimed(const CReadNetData& packet);

    AssistantXml m_table{"config/helperReward.xml"};
    std::vector<TaskData> m_unfinished, m_finished;
    int m_vitality = 0;
    int m_claimed = 0;   // a bit for each tier

    Node *m_page = nullptr, *m_vitalityBox = nullptr, *m_tiers = nullptr;
    TableView* m_list = nullptr;
    Node* m_guidePage = nullptr;   // null before it is first shown
};

void ShowAssistant(int mode = CAssistant::Today, int guidePage = 0);
