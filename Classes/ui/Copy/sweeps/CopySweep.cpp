/*
 * Sweeps one dungeon for a chosen number of rounds, or for as long as the energy lasts. If the
 * dungeon has a quest of the player's, init first asks how many rounds it needs and stays hidden
 * until initView builds the window. start sends the order, onStarted hands the time to m_reward,
 * and stop brings the settings back. A sweep that is still pending from the login goes through
 * start as well, but is resumed without a new order. showState sets what is visible in either
 * state.
 */
#include "ui/Copy/sweeps/CopySweep.h"

#include "common/Texts.h"
#include "common/text/ParseBaseData.h"
#include "game/items/Money.h"
#include "game/quests/TaskMediator.h"
#include "game/records/PlayerData.h"
#include "game/tables/DungeonTables.h"
#include "game/tables/MonsterTables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/Copy/results/AllBoxesQuestion.h"
#include "ui/Copy/sweeps/CopySweepReward.h"
#include "ui/Copy/sweeps/CopySweepTip.h"
#include "ui/Copy/sweeps/SweepRules.h"
#include "ui/Copy/sweeps/SweepTexts.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CheckBox.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/LoadingManager.h"

namespace
{
// Cannot be mistaken for an answer about a quest, which onQuestRounds raises to at least 1.
constexpr int WhileEnergyLasts = 0;   // a kind; any other is the number of rounds
constexpr int FinishingTag = 16;      // of its question

const PlayerTask* findQuestIn(int copyId)
{
    const GameCopyData* dungeon = getGameCopy(copyId);
    TaskMediator* quests = World::getInstance()->getTaskMed();
    if (!dungeon || !quests) return nullptr;

    std::vector<int> questIds;
    parseBaseData(questIds, dungeon->task);
    // The first id in the dungeon's own list for which the player has a quest decides; later ones
    // are not looked at.
    for (int id : questIds)
        if (const PlayerTask* quest = quests->getTask()->getDataTaskId(id)) return quest;
    return nullptr;
}
}

CopySweep* CopySweep::create(int copyId)
{
    return created(new CopySweep, copyId);
}

CopySweep::~CopySweep()
{
    forgetOfflineSweep();
}

bool CopySweep::init(int copyId)
{
    if (!SweepWindow::init(555, nameOfDungeon(copyId), 35)) return false;
    m_copyId = copyId;
    // Registered before the question goes out, so that the answer finds its listener.
    listen(UiNotice::SweepTask, &CopySweep::onQuestRounds);
    if (askForQuestRounds())
        setVisible(false);
    else
        initView();
    return true;
}

void CopySweep::setOfflinepArg(const CReadNetData& packet)
{
    m_offline = packet.parse<proto::CopyClear::CopyClear>();
}

bool CopySweep::askForQuestRounds()
{
    const PlayerTask* quest = findQuestIn(m_copyId);
    if (!quest) return false;
    tell(MessageId::SweepTask, quest->playerTaskId);
    // The window is built by the handler of this wait; onQuestRounds only stores the number for
    // it.
    LoadingManager::Instance()->Enter({this, &CopySweep::initView}, MessageId::SweepTask, 10);
    return true;
}

void CopySweep::onQuestRounds(const CReadNetData& packet)
{
    int rounds = 0;
    packet.read(rounds);
    // Once the choice is built its captions name the number, so a later answer is dropped;
    // otherwise getKind would send something else than the player reads.
    if (!m_choice) m_questRounds = std::max(rounds, 1);
}

void CopySweep::initView()
{
    setVisible(true);
    listen(UiNotice::SweepDungeon, &CopySweep::onStarted);
    listen(UiNotice::FinishSweep, &CopySweep::onFinished);
    listen(CopyNotice::SweepTimeOver, &CopySweep::onFinished);

    addExplanation(
        SweepText::AboutSweeps, {SweepText::WhatItIs, SweepText::WhatItTakes, SweepText::FastFromVip2});
    m_settings = put(this, Node::create());
    // The order of the three entries must match the kinds in getKind, which uses the chosen index.
    m_choice = CopySweepTip::create(
        {{text(SweepText::WhileEnergyLasts)},
         {formatText(SweepText::QuestRounds, m_questRounds),
          formatText(SweepText::QuestRoundsEnergy, m_questRounds)},
         {text(SweepText::FourRounds), text(SweepText::FourRoundsEnergy)}});
    put(m_settings, m_choice).anchor(0, 1).at(338, 455);
    m_sell = addOption(SweepText::SellEquipment, 55);
    const float height = getNodeRect(m_sell).height;
    // Stacked by the height of a box: if it is 30, this option lies at 25, the first at 55 and the
    // monsters begin at 95.
    m_allBoxes = addOption(SweepText::OpenAllBoxes, 55 - height);
    if (m_allBoxes)
        m_allBoxes->setTarget(
            this, [] {}, &CopySweep::onBoxOption);
    addMonsters(55 + height + 10);

    m_reward = put(this, CopySweepReward::create(false)).visible(false);
    m_reward->onRounds({this, [this] { m_explanation->setVisible(false); }});
    addStartButton(25).at(638, 338);
    m_finish =
        put(this,
            textButton(text(SweepText::FinishNow), {this, &CopySweep::askToFinish}, {25}, buttonSize(0.7f)))
            .at(638, 100)
            .visible(false);
    // A pending sweep needs no tap. This stands at the end because resuming it uses m_reward,
    // m_finish and the settings.
    if (isOfflineSweepPending()) start();
}

void CopySweep::addMonsters(float y)
{
    constexpr int MostRows = 4;
    put(this, label(text(SweepText::Monsters), 20, Biscuit)).anchor(0, 0).at(338, y + 145);
    Column* rows = put(putBox(this, {338, y, 290, 140}), Column::create(5)).anchor(0, 1).at(4, 135);
    for (const auto& [id, monsters] : getCopyMonsterMap(m_copyId))
    {
        // The box has room for four kinds; further ones are left out.
        if (rows->getChildrenCount() == MostRows) break;
        // An id without an entry still gets its row, with blanks for the name and the right count.
        const BaseMonster* kind = getBaseMonster(id);
        rows->append(label(formatText("%sX%d", kind ? kind->name : "  ", monsters->count), 20, Taupe));
    }
}

CheckBox* CopySweep::addOption(int captionText, float y)
{
    CheckBox* option = CheckBox::create(
        Sprite::create("PublicResource/CheckBox/CheckBoxOnUncheck.png"),
        Sprite::create("PublicResource/CheckBox/CheckTick.png"));
    if (!option) return nullptr;
    option->setSound(Sound::Click);
    const Rect box = put(m_settings, option).anchor(0, 0).at(338, y)->boundingBox();
    put(m_settings, label(text(captionText), 20, Biscuit))
        .anchor(0, 0.5f)
        .at(box.right() + 10, y + box.height / 2);
    return option;
}

void CopySweep::onBoxOption()
{
    // The tap alone settles nothing: the tick is taken away first and set again only by the
    // handler of the question, and not if a sweep has begun meanwhile.
    m_allBoxes->setCheck(false, false);
    askToOpenAllBoxes({this, [this] { m_allBoxes->setCheck(!isSweeping(), false); }});
}

int CopySweep::getKind() const
{
    const int kinds[] = {WhileEnergyLasts, m_questRounds, 4};
    return kinds[m_choice->getChosen()];
}

void CopySweep::start()
{
    // Resumes after a second and sends no order, since this sweep is already known to the server.
    if (isOfflineSweepPending()) return scheduleOnce(&CopySweep::resume, 1);
    const auto flagOf = [](const CheckBox* option) { return int(option && option->isCheck()); };
    const int kind = getKind();
    // Kept for onStarted, which works out the time from it. Each point of energy counts as one
    // round, so 12 points give the time of 12 rounds.
    m_rounds = kind == WhileEnergyLasts ? player().power : kind;
    m_request.begin(MessageId::SweepDungeon);
    tell(MessageId::SweepDungeon, m_copyId, kind, flagOf(m_sell), flagOf(m_allBoxes));
}

void CopySweep::resume()
{
    // The reward view gets its time and becomes visible first; then the rounds from the login are
    // announced.
    onStarted();
    notify(CopyNotice::OfflineRounds, 0, m_offline);
}

void CopySweep::onStarted()
{
    m_reward->setVisible(true);
    m_reward->setSweepTime(
        isOfflineSweepPending() ? getOfflineSweepSeconds() : secondsToSweep(m_rounds, FastFrom::Dungeon));
    showState(true);
}

void CopySweep::stop()
{
    // As long as that sweep is pending, start would resume it instead of sending the player's new
    // order.
    forgetOfflineSweep();
    tell(MessageId::StopSweep);
    showState(false);
}

void CopySweep::showState(bool running)
{
    setRunning(running, running ? SweepText::Stop : SweepText::Start);
    m_reward->setFirstVisble(running);
    m_settings->setVisible(!running);
    // Rounds already listed keep the explanation hidden after the sweep too, as they take its
    // place.
    m_explanation->setVisible(!running && !m_reward->hasRounds());
    // Whoever has the fast sweep is not offered to finish for gold.
    m_finish->setVisible(running && !hasFastSweep(FastFrom::Dungeon));
}

void CopySweep::askToFinish()
{
    // The price follows from the time that is left at the moment of the tap.
    const int price = priceToFinishSweep(m_reward->getSweepTime());
    const std::string question = text(SweepText::Spend) + std::to_string(price) +
                                 text(SweepText::GoldToFinish) + "\n" + text(SweepText::BoundGoldFirst);
    CheckChain(this)
        .needGold(Money::anyGold(), price)
        .confirm(question, {text(SweepText::FinishNow), FinishingTag})
        .then([] { ask(MessageId::FinishSweep); });
}

void CopySweep::onFinished()
{
    m_reward->setSweepTime(0);
    // Both the server's notice and the end of the time lead here; whichever comes second finds no
    // sweep running and does not stop again.
    if (isSweeping()) stop();
}

void CopySweep::close()
{
    // Sent whether or not a sweep is running.
    tell(MessageId::StopSweep);
    removeFromParent();
}
