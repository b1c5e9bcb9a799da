#pragma once

#include "common/text/NumberText.h"
#include "engine/base/Handler.h"

class CReadNetData;

struct ActivityReward   // a tier of an activity
{
    enum State
    {
        Claimable,
        Done,
        NotAvailable
    };

    std::vector<_ComRewardInfo> items;   // one at least
    std::string value;                   // a claim names the tier by this and the number
    int number = 0;
    std::string point;   // its caption
    int isReword = NotAvailable;
};

struct ActivityListData   // an activity that the server runs for a time
{
    enum Characteristic
    {
        Claimed = 1,   // its tiers are taken here, and glow
        OnlyShown
    };

    int id = 0, type = 0, characteristic = 0;
    long openTime = 0, overTime = 0;   // seconds
    std::string name, describe, rule;
    int isEnd = 0;
    std::vector<ActivityReward> rewards;

    bool hasClaimable() const;
};

// The activities, for as long as their window is open. The latest model made hears from the server.
struct ActivityModel : Object
{
    ActivityModel();

    ActivityListData* getActivityDataById(int id);   // null when there is none

    std::vector<ActivityListData> activities;
    Handler<> onList;
    Handler<int> onChanged;   // gets the activity's id
};

// Reads what the server says of activities: those of the list, and which features have one now.
class ActivityMediator : public Object
{
public:
    ActivityMediator();
    void setActivituModel(ActivityModel* model) { m_model = model; }

private:
    void getActivityInfo(const CReadNetData& packet);
    void getActivityRewardResult(int error, const CReadNetData& packet);
    void getActivityMainSceneInfo(const CReadNetData& packet);

    WeakPtr<ActivityModel> m_model;
};
