#pragma once

#include "common/text/NumberText.h"

struct _xmlNode;

struct ActivesData   // a tier of rewards
{
    int level = 0;
    int price = 0;   // the vitality that it takes
    std::vector<_ComRewardInfo> rewards;
};

struct TaskData   // something to do every day
{
    bool isFinished() const { return done == num; }

    std::string name;
    int id = 0;
    int reward = 0;   // vitality, each time
    int num = 0, done = 0;
    int button = 0;
    std::string activities;   // hours and minutes at which it opens,
    int apart = 0;            // and for how many minutes; 0: it is always open
};

// What the daily assistant lists and pays, with how often the player has done each thing today. Activities of
// features that are locked at this moment are left out.
class AssistantXml
{
public:
    explicit AssistantXml(const char* path);

    void SetTaskStatue(int id, int times);
    std::vector<TaskData> getTasks(bool finished) const;
    // The caption of the task's button, or while the task is closed the hour of its next opening.
    std::string GetTipsData(const TaskData& task, int minuteOfDay) const;

    const ActivesData& getTier(int level) const;   // an empty one when there is none
    int GetAllTaskActiveValue() const { return m_mostVitality; }

private:
    void readTasks(const _xmlNode* section);

    std::vector<ActivesData> m_tiers;
    std::map<int, std::string> m_captions;
    std::vector<TaskData> m_tasks;
    int m_mostVitality = 0;
};
