#pragma once

#include "common/files/XmlFields.h"
#include "common/text/NumberText.h"
#include "engine/base/Handler.h"

class CReadNetData;

struct OnlineItem   // a range of time online, and what is given at its end
{
    int time = 0;   // seconds
    std::vector<_ComRewardInfo> rewards;
    std::string title;

    void parse(const xmlNode* row);
};

enum class OnlineRewardStatus
{
    Unknown,
    Counting,
    Ready,
    Finished,
};

// The gifts for staying online. The server tells the range and its seconds, which are counted down here.
class OnlineRewardHelper : public Object
{
public:
    static constexpr int Ranges = 5;

    static OnlineRewardHelper* getInstance();

    void requestOnlineRewardTime();
    void getOnlineReward();

    OnlineRewardStatus getOnlineRewardStatus() const { return m_status; }
    int getRemainTime() const { return m_seconds; }
    int getTimeRange() const { return m_range; }   // from 0; Ranges when all are taken
    int getTimeRangeMinute() const;
    const OnlineItem* getCurrentOnlineItem() const { return getOnlineItemByTimeRange(m_range); }
    const OnlineItem* getOnlineItemByTimeRange(int range) const;   // null when there is none

    // Who is called when the last gift is taken.
    void attatchOnlineRewardFrame(Handler<> onFinish) { m_finishWindow = std::move(onFinish); }
    void attatchGlobalTimeLabel(Handler<> onFinish) { m_finishLabel = std::move(onFinish); }

private:
    OnlineRewardHelper();

    void onTimer(const CReadNetData& packet);
    void onReward(const CReadNetData& packet);
    void readTime(const CReadNetData& packet);
    void goOn();
    void tick();
    void forgetHero();
    void setStatus(OnlineRewardStatus status);

    std::vector<OnlineItem> m_ranges;
    int m_range = 0, m_seconds = 0;
    OnlineRewardStatus m_status = OnlineRewardStatus::Unknown;
    Handler<> m_finishWindow, m_finishLabel;
};
