/*
 * Runs the window of the trial land: it keeps the last state from the server in m_trial and shows
 * it through the board and the stages on the map. A full answer renews both, while the answer to a
 * start renews only the board. A touch on the start button or on a stage is checked against the
 * board's clock and the count of starts, and after a confirmation a request goes to the server.
 */
#include "ui/TrialLand/TrialslandPanel.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/tables/DungeonTables.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetPlayerTrialsLandProto.pb.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/TrialLand/TrialBoard.h"
#include "ui/TrialLand/TrialLandTexts.h"
#include "ui/TrialLand/TrialslandContent.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
// The flag is kept with the player and not in this window; close clears it again.
void enterStage(int copyId)
{
    ask(MessageId::EnterTrialLand, copyId);
    player().windowFlags.reopenTrialLand = true;
}
}

TrialslandPanel* TrialslandPanel::create()
{
    return created(new TrialslandPanel);
}

bool TrialslandPanel::init()
{
    m_map = Node::create();
    Sprite* land = orRoom(Sprite::create("Trialsland/map.png"), {1640, 860});
    // The map node takes the size of its picture before MapWindow::init gets it.
    m_map->setContentSize(put(m_map, land).anchor(0, 0)->getContentSize());
    if (!MapWindow::init(m_map, "Trialsland/title.png")) return false;
    const Rect close = getCloseButton()->boundingBox();
    CommonHelpButton::create(
        this, CommonHelpButton::Special, CommonHelpButton::TrialLand, {close.x - 30, close.y + 40}, 0, 1);

    const Rect screen = getWholeScreen();
    putBox(this, screen, "Copy/mapMask.png");
    // The board's place is reckoned from the rules' bar, so the bar is made first.
    const Rect bar = addRules()->boundingBox();
    m_board = put(this, TrialBoard::create({this, &TrialslandPanel::offerStart}));
    m_board->setPosition(bar.right() - 20 - m_board->getContentSize().width, bar.y + bar.height + 5);

    announceEnd();
    tutorial().AddUI(this, GuideWindow::TrialLand);
    // Listening starts before the request goes out, so that the answer finds its listener.
    listen(UiNotice::TrialLand, &TrialslandPanel::onTrial);
    listen(CopyNotice::DungeonChosen, &TrialslandPanel::offerStage);
    listen(UiNotice::TrialSweepData, &TrialslandPanel::onReload);
    listen(UiNotice::TrialLandStart, &TrialslandPanel::onStarted);
    ask(MessageId::TrialLand);
    return true;
}

Node* TrialslandPanel::addRules()
{
    const Rect screen = getWholeScreen();
    Node* bar = orRoom(stretched("Trialsland/buttonBox.png", {screen.width, 0}), {screen.width, 76});
    put(this, bar).anchor(0, 0).at(screen.x, screen.y);
    const float middle = bar->getContentSize().height / 2;
    put(bar, label(text(TrialLandText::RulesCaption))).anchor(0, 0).at(80, middle + 10);

    MultiFunctionalMessage* rules = put(bar, MultiFunctionalMessage::create());
    rules->setRectWidth(screen.width);
    rules->setFont("Arial", 18);
    rules->appendString(text(TrialLandText::Rules));
    // The height depends on the text, so the position is set last.
    rules->setPosition(80, middle - rules->getAbsHeight() + 15);
    return bar;
}

void TrialslandPanel::close()
{
    player().windowFlags.reopenTrialLand = false;   // the entry may have been refused
    removeFromParent();
}

void TrialslandPanel::onTrial(const CReadNetData& packet)
{
    showTrial(packet);
    recordTrialDeadline(m_trial.leftTime);
    showStages();
}

void TrialslandPanel::onReload(const CReadNetData& packet)
{
    showTrial(packet);
    showStages();
}

void TrialslandPanel::showTrial(const CReadNetData& packet)
{
    m_trial.parser(packet.parse<proto::getPlayerTrialsLand::GetPlayerTrialsLand>());
    m_board->show(m_trial);
}

void TrialslandPanel::showStages()
{
    // The stages are built anew for each answer, and the old ones would otherwise stay below them.
    // Before the first answer there are none.
    if (m_stages) m_stages->removeFromParent();
    m_stages = put(m_map, TrialslandContent::create(m_trial));
}

// The running trial is checked before the count, so a player with a trial under way and no starts
// left reads that one runs already.
void TrialslandPanel::offerStart()
{
    CheckChain(this)
        .need([this] { return m_board->getSecondsLeft() == 0; }, text(TrialLandText::RunsAlready))
        .need([this] { return m_trial.leftCount > 0; }, text(TrialLandText::NoStartsLeft))
        .confirm(text(TrialLandText::ReallyStart))
        .then([] { ask(MessageId::TrialLandStart); });
}

void TrialslandPanel::onStarted(const CReadNetData& packet)
{
    // The packet holds the count first and then the time.
    if (!packet.read(m_trial.leftCount, m_trial.leftTime)) return;
    recordTrialDeadline(m_trial.leftTime);
    m_board->show(m_trial);
}

void TrialslandPanel::offerStage(int copyId)
{
    using namespace TrialLandText;
    // Without a running trial no stage can be entered; the tip depends on whether a start is left.
    if (m_board->getSecondsLeft() == 0)
        return ShowTexttip(text(m_trial.leftCount > 0 ? StartFirst : AllOver), Red);

    const GameCopyData* stage = getGameCopy(copyId);
    if (!stage) return;
    CheckChain(this)
        .confirm(text(BeforeStage) + std::to_string(stage->level) + " " + stage->name + text(AfterStage))
        .then([copyId] { enterStage(copyId); });
}
