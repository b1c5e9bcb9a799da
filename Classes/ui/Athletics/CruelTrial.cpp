#include "ui/Athletics/CruelTrial.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/AddPlayerArenaActivityProto.pb.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/Athletics/AthleticsType.h"
#include "ui/Copy/CopyLooks.h"
#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr Rect Box{33, 35, 880, 450};
constexpr Size Row{876, 64};

Label* createStatus(int promotedStatus)
{
    constexpr struct
    {
        int text;
        Color3 color;
    } Looks[] = {
        {ArenaText::InDanger, Red},   // any other
        {ArenaText::Promoted, {255, 133, 0}},
        {ArenaText::Safe, {11, 244, 12}},
        {ArenaText::Undecided, Pale}};
    const auto& look =
        Looks[promotedStatus > 0 && promotedStatus < int(std::size(Looks)) ? promotedStatus : 0];
    return label(text(look.text), 18, look.color);
}
}

CruelTrial* CruelTrial::create()
{
    return created(new CruelTrial);
}

bool CruelTrial::init()
{
    if (!TrialFrame::init(Cruel)) return false;
    listen(UiNotice::CruelTrial, &CruelTrial::onPlayers);
    listen(UiNotice::CruelTrialClosed, &CruelTrial::onClosed);
    listen(UiNotice::CruelTrialNotEarned, &CruelTrial::onNotQualified);
    listen(UiNotice::CruelTrialChampion, &CruelTrial::onTime);
    ask(MessageId::CruelTrial);
    return true;
}

void CruelTrial::onPlayers(const CReadNetData& packet)
{
    if (!m_trial.rows.empty()) return;
    m_trial.parser(packet.parse<proto::addPlayerArenaActivity::AddPlayerArenaActivity>());
    show(m_trial.rows.empty() ? "" : m_trial.activityTime);
}

void CruelTrial::onClosed()
{
    askForTime(ArenaText::TrialClosed);
}

void CruelTrial::onNotQualified()
{
    askForTime(ArenaText::NotQualified);
}

void CruelTrial::askForTime(int notice)
{
    m_refusal = notice;
    ask(MessageId::CruelTrialChampion);
}

void CruelTrial::onTime(const CReadNetData& packet)
{
    int number = 0;
    std::string time;
    packet.read(number, time);
    if (m_refusal) show(time);
}

void CruelTrial::show(const std::string& time)
{
    Node* body = newBody();
    putBox(body, Box);
    put(body, RecordList<PlayerArenaActivity>::create(
                  {{Row.width, Box.height - 4}, Row}, {this, &CruelTrial::fillRow}))
        .at(Box.x + 2, Box.y + 2)
        ->setRecords(m_trial.rows);
    if (m_trial.rows.empty())
        put(body, label(text(m_refusal ? m_refusal : ArenaText::NobodyInTrial), 22))
            .anchor(0.5f, 0)
            .at(Box.x + Box.width / 2, 275);

    Node* bar = putBox(body, {38, 483, 880, 50}, "BottomBoard2.png");
    put(bar, label(text(ArenaText::OwnRank) + getOwnRank(), 18, {255, 198, 5})).anchor(0, 0.5f).at(20, 25);
    put(bar, label(text(ArenaText::TrialTime) + time)).anchor(1, 0.5f).at(832, 25);
}

void CruelTrial::fillRow(ListRow* row, const PlayerArenaActivity& rival)
{
    constexpr float Middle = Row.height / 2;
    row->addFrame("BoxFrame.png");
    put(row, createStatus(rival.promotedStatus)).anchor(0, 0.5f).at(20, Middle);
    shrinkToWidth(put(row, label(rival.name)).anchor(0, 0.5f).at(120, Middle), 125);
    put(row, label(text(ArenaText::ScoreToday) + std::to_string(rival.scoreDay), 18, Yellow))
        .anchor(0, 0.5f)
        .at(250, Middle);

    const auto onChallenge = [this, id = rival.playerBaseId] { challenge(id); };
    put(row, textButton(text(ArenaText::Challenge), {this, onChallenge}, {18}, buttonSize(0.6f)))
        .anchor(1, 0.5f)
        .at(Row.width - 20, Middle);
}

void CruelTrial::challenge(int playerId)
{
    if (playerId == World::getInstance()->getPlayerData().playerBaseId)
        ShowTexttip(text(ArenaText::NotOneself), Red);
    else if (m_trial.leftThreatsNum > 0)
        open(AthleticsType::create(m_trial.battleCoin, playerId));
    else
        ShowTexttip(text(ArenaText::NoChallengesLeft), Red);
}
