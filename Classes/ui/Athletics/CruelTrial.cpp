/*
 * Asks the server for the trial's players and builds the window's body from whichever answer
 * comes. A list of players is drawn at once. A refusal is first kept as a text id in m_refusal,
 * then a second request fetches the trial's time, and its answer draws the body with that text. A
 * tap on a row's button goes through challenge, which looks at the id and at the challenges left
 * before it opens the choice of stake.
 */
#include "ui/Athletics/CruelTrial.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/AddPlayerArenaActivityProto.pb.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/Athletics/AthleticsType.h"
#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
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
        {ArenaText::Undecided, {122, 120, 82}}};
    // Entry 0 serves every status outside 1 to 3: a 2 gives Safe, while 0, 4 and -1 all give
    // InDanger.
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
    listen(UiNotice::ArenaPoints, &CruelTrial::onPoints);
    // Sent after the listeners are in place, so that no answer can come before there is someone to
    // take it.
    ask(MessageId::CruelTrial);
    return true;
}

void CruelTrial::onPlayers(const CReadNetData& packet)
{
    // The first list with rows stays for the life of the window. An empty one leaves the way open
    // for another.
    if (!m_trial.rows.empty()) return;
    m_trial.parser(packet.parse<proto::addPlayerArenaActivity::AddPlayerArenaActivity>());
    show(m_trial.rows.empty() ? "" : m_trial.activityTime);
}

void CruelTrial::onPoints()
{
    // Challenge hands this number to the stake window, so it has to follow the player's coins
    // after the list has come.
    m_trial.battleCoin = player().honour;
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
    // Set before the request goes out, because onTime draws nothing while this is 0.
    m_refusal = notice;
    ask(MessageId::CruelTrialChampion);
}

void CruelTrial::onTime(const CReadNetData& packet)
{
    int number = 0;
    std::string time;
    // The number comes before the time in the packet, so it is read although it isn't shown here.
    packet.read(number, time);
    // TrialChampion sends the same request and listens for the same notice, so this answer may not
    // be meant for a refusal. Without one, the body stays as it is.
    if (m_refusal) show(time);
}

void CruelTrial::show(const std::string& time)
{
    Node* body = newBody();
    const Rect box{33, 35, getContentSize().width - 80, 450};
    const float rowWidth = box.width - 4;
    putBox(body, box);
    put(body, RecordList<PlayerArenaActivity>::create(
                  {{rowWidth, box.height - 4}, {rowWidth, 60}}, {this, &CruelTrial::fillRow}))
        .at(box.x + 2, box.y + 2)
        ->setRecords(m_trial.rows);
    // A refusal's text goes first; without one, no rows means that nobody is in the trial.
    if (m_trial.rows.empty())
        put(body, label(text(m_refusal ? m_refusal : ArenaText::NobodyInTrial), 22))
            .anchor(0.5f, 0)
            .at(box.middle().x, 275);

    Node* bar = putBox(body, {38, 483, box.width, 50}, "BottomBoard2.png");
    put(bar, label(text(ArenaText::OwnRank) + getOwnRank(), 18, {255, 198, 5})).anchor(0, 0.5f).at(20, 25);
    put(bar, label(text(ArenaText::TrialTime) + time)).anchor(1, 0.5f).at(box.width - 48, 25);
}

void CruelTrial::fillRow(ListRow* row, const PlayerArenaActivity& rival)
{
    const auto [width, height] = row->getContentSize();
    const float middle = height / 2;
    row->addFrame("BoxFrame.png");
    put(row, fitted(createStatus(rival.promotedStatus), 95)).anchor(0, 0.5f).at(20, middle);
    put(row, fitted(label(rival.name, 18, {131, 120, 90}), 125)).anchor(0, 0.5f).at(120, middle);
    put(row, label(text(ArenaText::ScoreToday) + std::to_string(rival.scoreDay), 18, Yellow))
        .anchor(0, 0.5f)
        .at(250, middle);

    // The button outlives this call, so it keeps a copy of the id and not a reference to the
    // record.
    const auto onChallenge = [this, id = rival.playerBaseId] { challenge(id); };
    put(row, textButton(text(ArenaText::Challenge), {this, onChallenge}, {18}, buttonSize(0.6f)))
        .anchor(1, 0.5f)
        .at(width - 20, middle);
}

void CruelTrial::challenge(int playerId)
{
    // Comes before the count of challenges, so a tap on one's own row gets this message even when
    // none are left.
    if (playerId == player().playerBaseId)
        ShowTexttip(text(ArenaText::NotOneself), Red);
    else if (m_trial.leftThreatsNum > 0)
        open(AthleticsType::create(m_trial.battleCoin, playerId));
    else
        ShowTexttip(text(ArenaText::NoChallengesLeft), Red);
}
