#pragma once

#include "engine/base/Object.h"

#include <cstdint>
#include <string>
#include <vector>

class CReadNetData;

namespace proto::getMyMineInfo
{
class GetMyMineInfo;
class Mine;
}

// The steps of its countdowns. Unused: nobody listens.
namespace MyMineNotice
{
enum Id : int
{
    MiningStep = 570,
    HelpWaitStep = 571,
    RequestWait = 574,   // begins or ends
    HelperStep = 575,
};
constexpr Bus<> busOf(Id)
{
    return "UI";
}
}

// The player's mines as the messages of the earlier mining mode tell them. Times are seconds.
class MyMine : public Object
{
public:
    struct HelpPlayer
    {
        std::string nickName;
        int playerBaseId = 0, occupation = 0, sex = 0;
    };
    struct Mine
    {
        int id = 0, oreLevel = 0;
        int64_t beginTime = 0;   // of the helped mine: how long he still helps
        std::string armyName, nickName;
        int playerBaseId = 0, level = 0, occupation = 0, sex = 0;
        std::vector<HelpPlayer> helpers;

        void parser(const proto::getMyMineInfo::Mine& message);
    };

    MyMine();
    void parser(const proto::getMyMineInfo::GetMyMineInfo& message);

    int minesLeft = 0, foundOreLevel = 0;
    int64_t requestWait = 0;   // until he may ask for help again
    int64_t miningTime = 0, helpWait = 0;
    int finds = 0;
    Mine ownMine, helpedMine;

private:
    using Step = void (MyMine::*)();

    void updateProtoData(const CReadNetData& packet);
    void updateData(const CReadNetData& packet);
    void delMine(const CReadNetData& packet);
    void observerFind(const CReadNetData& packet);

    void start(Step step);
    bool countDown(int64_t& seconds, Step step);   // true at its end
    void updateMiningCDTime();
    void updateHelpCDTime();
    void updateHelperCDTime();
    void updateSendHelpCDTime();
};
