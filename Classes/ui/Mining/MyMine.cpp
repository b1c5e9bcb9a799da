/*
 * Keeps the player's own and helped mine, and counts their times down once a second. Four notices
 * feed it: one brings the mines, one the times, one the end of a mine, and one the result of a
 * search. Each time has a step method that the scheduler calls until it reaches 0, where the step
 * cancels itself. A time above 0 therefore means that its step is already scheduled, which is
 * checked before a new value is stored.
 */
#include "ui/Mining/MyMine.h"

#include "common/MessageSystem.h"
#include "common/Notices.h"
#include "common/Saturated.h"
#include "engine/scene/Scheduler.h"
#include "net/common/ReadNetData.h"
#include "proto/GetMyMineInfoProto.pb.h"
#include "ui/Mining/MiningTexts.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
// Drops the fraction, so 5999 milliseconds are 5 seconds. A value too large to convert, or no
// number at all, fails the comparison and gives 0.
int64_t secondsOf(double milliseconds)
{
    constexpr double Longest = 1e18;
    return std::abs(milliseconds) < Longest ? int64_t(milliseconds) / 1000 : 0;
}
}

void MyMine::Mine::parser(const proto::getMyMineInfo::Mine& message)
{
    *this = {
        message.id(),
        message.orelevel(),
        message.begintime() / 1000,
        message.armyname(),
        message.nickname(),
        message.playerbaseid(),
        message.level(),
        message.occupation(),
        message.sex(),
        {}};
    // The assignment above has emptied the list, so helpers of an earlier message don't remain.
    for (const auto& helper : message.helpplayer())
        helpers.push_back({helper.nickname(), helper.playerbaseid(), helper.occupation(), helper.sex()});
}

MyMine::MyMine()
{
    listen(UiNotice::MineRecords, &MyMine::updateProtoData);
    listen(UiNotice::MineTimers, &MyMine::updateData);
    listen(UiNotice::MineEnded, &MyMine::delMine);
    listen(UiNotice::FindMine, &MyMine::observerFind);
}

void MyMine::parser(const proto::getMyMineInfo::GetMyMineInfo& message)
{
    ownMine.parser(message.mymine());
    helpedMine.parser(message.helpmine());
}

void MyMine::updateProtoData(const CReadNetData& packet)
{
    // Must come before parsing, as it is the old time that tells whether the countdown runs. If
    // the new one is 0, the first step cancels it again.
    if (helpedMine.beginTime <= 0) start(&MyMine::updateHelperCDTime);
    parser(packet.parse<proto::getMyMineInfo::GetMyMineInfo>());
}

// Any of the times may be left out.
void MyMine::updateData(const CReadNetData& packet)
{
    CDecoderStandard body;
    body.initWithString(packet.getBody());
    // The values have no names in the packet, so they must be read in exactly this order.
    body.read(minesLeft);
    body.read(foundOreLevel);
    // A wait of 0 or none at all leaves a running one alone, unlike the two times below.
    if (double wait = 0; body.read(wait) && wait > 0)
    {
        requestWait = secondsOf(wait);
        start(&MyMine::updateSendHelpCDTime);
        notify(MyMineNotice::RequestWait);
    }
    auto readTime = [&](int64_t& seconds, Step step) {
        double milliseconds = 0;
        // Looks at the old value, before the next line replaces it. A time that is left out
        // becomes 0, and a countdown still running then ends at its next step.
        if (body.read(milliseconds) && seconds <= 0) start(step);
        seconds = secondsOf(milliseconds);
    };
    readTime(miningTime, &MyMine::updateMiningCDTime);
    readTime(helpWait, &MyMine::updateHelpCDTime);
    body.read(finds);
    notify(UiNotice::ActivityHub);
}

void MyMine::delMine(const CReadNetData& packet)
{
    int id = 0;
    packet.read(id);
    if (id == ownMine.id)
    {
        // The countdowns needn't be cancelled here: their next step finds 0 and does it.
        ownMine.beginTime = miningTime = requestWait = 0;
        ShowTexttip(text(MiningText::OwnMineEnded), Green);
    }
    else if (id == helpedMine.id)
    {
        helpedMine.beginTime = 0;
        ShowTexttip(text(MiningText::HelpedMineEnded), Green);
    }
    notify(UiNotice::ActivityHub);
}

void MyMine::observerFind(const CReadNetData& packet)
{
    std::string rolled;   // "3#5", or empty for a single find
    packet.read(foundOreLevel, rolled);
    // Levels are single digits with a mark between them: "3#5" has 3 characters, and (3 + 1) / 2 =
    // 2 finds.
    const int64_t found = rolled.empty() ? 1 : (rolled.size() + 1) / 2;
    finds = saturated(finds + found);
}

// The countdowns

void MyMine::start(Step step)
{
    Scheduler::get().schedule({this, step}, 1);
}

// Takes one second off without going below 0. It also returns true if the time was 0 already, so a
// time cleared from outside ends properly.
bool MyMine::countDown(int64_t& seconds, Step step)
{
    seconds = std::max<int64_t>(0, seconds - 1);
    // Cancels by method, since the other countdowns of this object have to go on.
    if (seconds == 0) Scheduler::get().cancel(this, MethodKey(step));
    return seconds == 0;
}

void MyMine::updateMiningCDTime()
{
    countDown(miningTime, &MyMine::updateMiningCDTime);
    notify(MyMineNotice::MiningStep);
}

void MyMine::updateHelpCDTime()
{
    countDown(helpWait, &MyMine::updateHelpCDTime);
    notify(MyMineNotice::HelpWaitStep);
}

void MyMine::updateHelperCDTime()
{
    countDown(helpedMine.beginTime, &MyMine::updateHelperCDTime);
    notify(MyMineNotice::HelperStep);
}

void MyMine::updateSendHelpCDTime()
{
    // Tells only of the end, while the other steps notify each second. The beginning is told by
    // updateData.
    if (countDown(requestWait, &MyMine::updateSendHelpCDTime)) notify(MyMineNotice::RequestWait);
}
