#pragma once

#include "ui/Mining/MineRecords.h"
#include "ui/Mining/MineTimer.h"

class CReadNetData;

namespace MineNotice
{
enum Countdown : int   // a MineTimerEvent, and the seconds that are left
{
    HelpWait = 1,
    OwnMine,
    HelpedMine,
};
constexpr Bus<float> busOf(Countdown)
{
    return "NewMineXmlData";
}

enum Any : int
{
    Reply,   // about mines; the value is its id
};
constexpr Bus<Packet> busOf(Any)
{
    return "NewMineXmlData";
}
}

// The table of the ores, and the player's mines with their countdowns. It hears every reply about mines
// first.
class NewMineXmlData : public Object
{
public:
    static NewMineXmlData* getInstance();
    void initData();   // forgets the player

    const mining::Info& getPlayeInfo() const { return m_info; }
    MineTimer* getUpdateMyMineRemainTimer() { return &m_ownMineTimer; }
    void setEnableUpdateTimeNotify(bool enable) { m_postsTimes = enable; }

    int getMostRobberies() const { return m_nRobbed; }   // of one mine
    int getMinePrice(int oreLevel) const;
    int getMineReward(int oreLevel) const;   // at the player's level; -1 without one
    std::string getMineRewardDescription(int oreLevel) const;
    std::string getMineDescription(int oreLevel) const;
    int getCurrentMineRewardMoney() const;

private:
    struct OreKind
    {
        int reward = 0;   // percent
        int price = 0;
    };

    NewMineXmlData();
    void __loadData();
    void __getNetData(int message, const CReadNetData& packet);
    void __getNetError(int code);
    void restartTimers();
    template <MineNotice::Countdown Notice>
    void onTimer(MineTimerEvent event, float remaining);

    std::vector<OreKind> m_ores;
    std::vector<std::string> m_descriptions;
    std::vector<int> m_levelMoney;
    int m_baseLevel = 0, m_nRobbed = 0;

    mining::Info m_info;
    MineTimer m_helpWaitTimer, m_ownMineTimer, m_helpedMineTimer;
    bool m_postsTimes = false;
};
