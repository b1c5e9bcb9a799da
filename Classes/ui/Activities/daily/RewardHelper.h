#pragma once

#include "common/text/NumberText.h"
#include "engine/base/Handler.h"

#include <compare>

class CReadNetData;

struct Reward   // for so many signed days in a month, or for a day of coming back
{
    int day = 0;
    std::vector<_ComRewardInfo> goods, vipGoods;
};

struct YearMonth
{
    int year = 0, month = 0;   // from 1

    static YearMonth of(long seconds);
    static YearMonth now();   // by the server's clock
    YearMonth plus(int months) const;
    auto operator<=>(const YearMonth&) const = default;
};
int dayOfToday();   // in its month

struct SignInDetail
{
    YearMonth month;
    std::vector<int> days;   // that are signed
};

// The rewards for signing in and for logins day after day, and which of them the player has had.
class RewardHelper : public Object
{
public:
    static constexpr int LoginDays = 5;   // the last one stands for all that follow
    static constexpr const char* File = "config/signIn.xml";

    static RewardHelper* getInstance();
    void clear();   // the player has left

    void requestNetSignInData(YearMonth month = YearMonth::now());
    bool isTodayAlreadySignIn() const;
    const std::vector<Reward>& getCumulationReward() const { return m_cumulations; }
    const Reward* getCumulationByDay(int day) const;   // null when there is none

    void setLoginDayAndLoginRewardInfo(int day, char takenBits);
    void setNotifier(Handler<> onLoginDays) { m_onLoginDays = std::move(onLoginDays); }
    int getUserLoginDay() const { return m_loginDay; }
    bool isDayGetReward(int day) const;
    bool isContinuousLoginHaveReward() const;
    const std::vector<Reward>& getEverydayReward() const { return m_everydays; }

private:
    RewardHelper();

    void readTable();
    void onSignInRecord(const CReadNetData& packet);

    std::vector<Reward> m_cumulations, m_everydays;
    SignInDetail m_thisMonth;   // the calendar may show another one
    int m_loginDay = 0;
    unsigned char m_takenBits = 0;
    bool m_hasLoginDays = false;
    Handler<> m_onLoginDays;
};
