/*
 * Holds the rules of mining from an XML table together with the player's state from the server. A
 * state message replaces the record and restarts three countdowns, whose events go out as notices;
 * every mining message is then passed on to the windows. Refusals are looked up in a table that
 * says which text to show and how. Everything goes through the one instance, which loads the table
 * and starts to listen when it is first asked for.
 */
#include "ui/Mining/NewMineXmlData.h"

#include "common/MessageSystem.h"
#include "common/Notices.h"
#include "common/files/XmlConfig.h"
#include "game/records/PlayerData.h"
#include "game/tables/CParseData.h"
#include "game/world/OwnPlayer.h"
#include "net/ErrorTexts.h"
#include "net/Refusal.h"
#include "net/common/ReadNetData.h"
#include "proto/MineNMineProto.pb.h"
#include "ui/Mining/MiningTexts.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
// Ore levels count from 1, so level 1 is entry 0. Levels outside the known kinds, or beyond what
// the table lists, give null, which callers must check.
template <class Entry>
const Entry* entryOf(const std::vector<Entry>& entries, int oreLevel)
{
    const bool isListed = oreLevel >= 1 && oreLevel <= std::min<int>(mining::OreKinds, entries.size());
    return isListed ? &entries[oreLevel - 1] : nullptr;
}

void inTip(int words)
{
    ShowTexttip(text(words), Red);
}

void inBox(int words)
{
    showNotice(text(words));
}

// The number is ignored; it is there so that the function fits the table below.
void offerGold(int)
{
    ShowDepositGold();
}

// Pairs a refusal with the way to show it. The code alone isn't enough: 2 offers gold when
// occupying a mine, but means that no robbery is left when robbing one.
constexpr struct
{
    Refusal reason;
    void (*show)(int words);
    int words = 0;
} Refusals[] = {
    {{MessageId::OccupyMine, 2}, offerGold},
    {{MessageId::OccupyMine, 3}, inBox, ErrorText::MineUsedUp},
    {{MessageId::MineInfo, 1}, inTip, MiningText::NoSuchMine},
    {{MessageId::SpeedUpMining, 1}, inTip, MiningText::NoSuchMine},
    {{MessageId::SpeedUpMining, 2}, offerGold},
    {{MessageId::SpeedUpMining, 4}, inTip, MiningText::NotOwnMine},
    {{MessageId::SpeedUpMining, 5}, inTip, MiningText::MineOver},
    {{MessageId::HelpMining, 1}, inTip, MiningText::NothingToHelp},
    {{MessageId::HelpMining, 2}, inBox, ErrorText::MineGone},
    {{MessageId::HelpMining, 3}, offerGold},
    {{MessageId::HelpMining, 4}, inBox, ErrorText::MineHasHelper},
    {{MessageId::HelpMining, 5}, inBox, ErrorText::MineGone},
    {{MessageId::HelpMining, 6}, inBox, ErrorText::MineHelpedAlready},
    {{MessageId::HelpMining, 8}, inBox, ErrorText::MineHelpTooSoon},
    {{MessageId::HelpMining, 9}, inTip, MiningText::Busy},
    {{MessageId::RobMine, 2}, inTip, MiningText::NoRobberyLeft},
    {{MessageId::RobMine, 3}, inTip, MiningText::NothingToRob},
    {{MessageId::RobMine, 4}, inTip, MiningText::RobbingOwnMine},
    {{MessageId::RobMine, 5}, inTip, MiningText::RobbedOut},
    {{MessageId::RobMine, 6}, inTip, MiningText::RobbedBefore},
    {{MessageId::RobMine, 7}, inTip, MiningText::BeingRobbed},
    {{MessageId::RobMine, 8}, inTip, MiningText::Busy}};
}

NewMineXmlData* NewMineXmlData::getInstance()
{
    // Never deleted, so its listeners and timers last as long as the program.
    static NewMineXmlData* const instance = new NewMineXmlData;
    return instance;
}

NewMineXmlData::NewMineXmlData()
{
    listen(UiNotice::MiningRefused, &NewMineXmlData::__getNetError);
    listen(UiNotice::Mining, &NewMineXmlData::__getNetData);
    // The interval of a new timer is 0, so it has to be set before the first start.
    for (MineTimer* timer : {&m_helpWaitTimer, &m_ownMineTimer, &m_helpedMineTimer}) timer->setInterval(1);
    // A timer event doesn't say which timer sent it, so each timer gets its own instance of
    // onTimer.
    m_helpWaitTimer.setMineTimerEvents(this, &NewMineXmlData::onTimer<MineNotice::HelpWait>);
    m_ownMineTimer.setMineTimerEvents(this, &NewMineXmlData::onTimer<MineNotice::OwnMine>);
    m_helpedMineTimer.setMineTimerEvents(this, &NewMineXmlData::onTimer<MineNotice::HelpedMine>);
    __loadData();
}

void NewMineXmlData::initData()
{
    // With the record cleared all times are 0, so restarting the timers just stops them.
    m_info.clearData();
    restartTimers();
}

// The table

void NewMineXmlData::__loadData()
{
    const XmlConfig table("config/wajinkuang.xml", "Mining");
    // Gathers the named rows from all sections of that name, in the order of the file. The
    // pointers lead into the table, so they are good only within this function.
    auto rows = [&](const char* section, const char* name) {
        std::vector<const xmlNode*> all;
        for (const xmlNode* parent : childrenOf(table.getRoot(), section))
            std::ranges::copy(childrenOf(parent, name), std::back_inserter(all));
        return all;
    };
    for (const xmlNode* row : rows("Ores", "Ore"))
    {
        auto& [reward, price] = m_ores.emplace_back();
        readAttributes(row, FIELDS(reward, price));
    }
    // If there are several rows, a later one replaces the number.
    for (const xmlNode* row : rows("numbers", "number")) readAttributes(row, "robbed", m_nRobbed);
    for (const xmlNode* row : rows("Text", "Rrompt"))   // spelt so in the table
        readAttributes(row, "contents", m_descriptions.emplace_back());
    for (const xmlNode* row : rows("LevelReward", "Reward"))
    {
        // Only the first level is kept. The money is found by its distance from that level, so the
        // rows have to rise by one level each.
        if (m_baseLevel == 0) readAttributes(row, "level", m_baseLevel);
        readAttributes(row, "money", m_levelMoney.emplace_back());
    }
}

int NewMineXmlData::getMinePrice(int oreLevel) const
{
    const OreKind* ore = entryOf(m_ores, oreLevel);
    return ore ? ore->price : 0;
}

int NewMineXmlData::getMineReward(int oreLevel) const
{
    const OreKind* ore = entryOf(m_ores, oreLevel);
    const int64_t money = getCurrentMineRewardMoney();
    // The reward is a percentage of the money for the player's level: 5000 at 150 gives 7500. The
    // product is formed in 64 bits, and -1 says that there is no reward to show.
    return ore && money > 0 ? int(money * ore->reward / 100) : -1;
}

std::string NewMineXmlData::getMineRewardDescription(int oreLevel) const
{
    const int reward = getMineReward(oreLevel);
    // An unknown reward gives an empty text rather than "-1".
    return reward < 0 ? "" : std::to_string(reward) + text(MiningText::YieldUnit);
}

std::string NewMineXmlData::getMineDescription(int oreLevel) const
{
    const std::string* description = entryOf(m_descriptions, oreLevel);
    return description ? *description : "";
}

int NewMineXmlData::getCurrentMineRewardMoney() const
{
    // If the table starts at level 30, a player of level 32 gets index 2, the third row. Levels
    // before the first row or after the last give 0, which getMineReward turns into -1.
    const int64_t index = int64_t(player().level) - m_baseLevel;
    return index >= 0 && index < std::ssize(m_levelMoney) ? m_levelMoney[index] : 0;
}

// The server

void NewMineXmlData::__getNetData(int message, const CReadNetData& packet)
{
    // The record is replaced before the notice below goes out, so whoever hears of the reply finds
    // the new state.
    if (message == MessageId::MiningState)
    {
        m_info.parse(packet.parse<proto::mineNMine::Info>());
        restartTimers();
    }
    notify(MineNotice::Reply, message, packet);
}

void NewMineXmlData::__getNetError(int code)
{
    // A code that isn't in the table shows nothing here.
    for (const auto& [reason, show, words] : Refusals)
        if (code == reason) show(words);
}

// Each state from the server sets the countdowns anew, so they can't drift from its times for
// longer than that.
void NewMineXmlData::restartTimers()
{
    m_helpWaitTimer.refereshTimer(m_info.helpWait);
    m_ownMineTimer.refereshTimer(m_info.ownMine.secondsLeft);
    m_helpedMineTimer.refereshTimer(m_info.helpedMine.secondsLeft);
}

template <MineNotice::Countdown Notice>
void NewMineXmlData::onTimer(MineTimerEvent event, float remaining)
{
    // This holds back only the notices; the timers themselves run on.
    if (m_postsTimes) notify(Notice, event, remaining);
}
