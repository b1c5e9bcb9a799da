/*
 * Sweeps a chapter on a clock of its own: start sends the target, onStarted begins the countdown,
 * tick asks for one result after the other, and onRounds adds them to m_cleared. m_page holds
 * either the settings or the time and is emptied at each change, so labels and the input field may
 * be used only in the state that made them; isSweeping tells which one that is. A sweep reported
 * at the login enters through setOfflineData and joins the same countdown. Every end leads through
 * end back to fresh settings.
 */
#include "ui/Copy/sweeps/ChapterSweep.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/text/TimeText.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/DungeonTables.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/CopyClearProto.pb.h"
#include "ui/Copy/sweeps/SweepRounds.h"
#include "ui/Copy/sweeps/SweepRules.h"
#include "ui/Copy/sweeps/SweepTexts.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
// The ids of the chapters follow each other without a gap: 70001 + 15 is 70016.
constexpr int FirstOfFirstChapter = 70001, FirstOfSecondChapter = 70016, MostOfAChapter = 15;
constexpr Color3 Citron{255, 240, 90};

const std::string& titleOf(int chapter)
{
    return text(chapter == 1 ? SweepText::FirstChapter : SweepText::SecondChapter);
}

std::string levelsText(int count)
{
    return std::to_string(count) + text(SweepText::Levels);
}
}

ChapterSweep* ChapterSweep::create(int chapter, int clearedCount)
{
    return created(new ChapterSweep, chapter, clearedCount);
}

bool ChapterSweep::init(int chapter, int clearedCount)
{
    if (!SweepWindow::init(555, titleOf(chapter), 25)) return false;
    m_chapter = chapter;
    m_cleared = clearedCount;

    addExplanation(
        SweepText::AboutChapters,
        {SweepText::WhatItIs, SweepText::WhatChaptersTake, SweepText::ChaptersInOrder});
    Column* rules = addRules(SweepText::FastFromVip6, 420);
    const float firstRule = getNodeRect(rules->getChildren().front()).height;
    Placed(rules).at(360, 262.5f + firstRule);
    addStartButton(20).anchor(0, 1).at(460, getNodeRect(rules).y - 20);
    m_page = put(this, Node::create());
    // The settings must exist before updates are scheduled, as update reads the input field.
    showSettings();

    listen(UiNotice::ChapterSweepResult, &ChapterSweep::onRounds);
    listen(UiNotice::SweepChapter, &ChapterSweep::onStarted);
    listen(UiNotice::ChapterSweepEnd, &ChapterSweep::onEndedByServer);
    tutorial().AddUI(this, GuideWindow::ChapterSweep);
    scheduleUpdate();
    return true;
}

void ChapterSweep::setOfflineData(const CReadNetData& packet)
{
    const auto sweep = packet.parse<proto::CopyClear::CopyClear>();
    m_chapter = sweep.areaid();
    getTitle()->setText(titleOf(m_chapter));
    // The distance from the chapter's first id is the number cleared before it: 70020 in the
    // second chapter gives 4. The 64-bit subtraction cannot overflow, and a place outside 0 to 15
    // leaves m_cleared as it was.
    const int64_t place = int64_t(sweep.copyid()) - getFirstCopyId();
    if (place >= 0 && place <= MostOfAChapter) m_cleared = int(place);
    // run derives the next id from m_cleared, so that is set above; it also creates m_rounds,
    // which the next line fills.
    run(sweep.remaintime());
    m_rounds->append(sweep);
}

int ChapterSweep::getFirstCopyId() const
{
    // Every chapter but the first is treated as the second.
    return m_chapter == 1 ? FirstOfFirstChapter : FirstOfSecondChapter;
}

int ChapterSweep::getTarget() const
{
    return m_target->getNumber();
}

void ChapterSweep::setTarget(int count)
{
    m_target->setText(std::to_string(count));
    showCosts();
}

void ChapterSweep::showSettings()
{
    m_page->removeAllChildren();
    m_lastTarget = getSweepGuanNum(m_chapter);
    m_progress = put(m_page, label("", 18, Citron)).anchor(0, 1).at(360, 445);
    showProgress();
    const Rect line = getNodeRect(m_progress);
    addCountField(line.y - 20);
    addCosts(line.y - 20 - line.height - 40);
    // Comes last because it writes into the field and both cost labels made above. The target
    // equals m_lastTarget, so update sees no change.
    setTarget(m_lastTarget);
}

void ChapterSweep::showProgress()
{
    m_progress->setText(
        text(SweepText::Cleared) + std::to_string(m_cleared) + text(SweepText::OutOf) +
        levelsText(getSweepGuanNum(m_chapter)));
}

void ChapterSweep::addCountField(float top)
{
    const Rect prompt =
        getNodeRect(put(m_page, label(text(SweepText::UpTo), 18, Citron)).anchor(0, 1).at(390, top));
    const float middle = prompt.middle().y;
    const Rect frame{prompt.right() + 10, middle - 20, 90, 40};
    putBox(m_page, frame);
    put(m_page, label(text(SweepText::Levels), 18, Citron)).anchor(0, 0).at(frame.right() + 5, prompt.y);

    m_target = InputTextField::textFieldWithPlaceHolder(text(SweepText::Count), "Arial", 18);
    put(m_page, m_target).at(frame.x + 2, prompt.y).color(Cerise);
    m_target->setLimitNum(2);
    m_target->setReplacedByTyping();
    m_target->setDefaultRect({frame.x + 2, prompt.y - 10, frame.width, frame.height});
}

void ChapterSweep::addCosts(float top)
{
    const Rect prompt =
        getNodeRect(put(m_page, label(text(SweepText::ChapterCosts), 18, Citron)).anchor(0, 1).at(370, top));
    const float iconY = prompt.y + (prompt.height - pictureSize("lijin_icon.png").height) / 2;
    float x = prompt.right() + 5;
    // Each icon is paired with the address of the member that keeps its label, so one pass lays
    // out both amounts; 70 after each icon is left for the digits.
    for (const auto& [picture, amount] :
         {std::pair("lijin_icon.png", &m_price), std::pair("goldIcon.png", &m_silver)})
    {
        const Rect icon = getNodeRect(putPicture(m_page, picture).at(x, iconY));
        *amount = put(m_page, label("", 18, Citron)).anchor(0, 0).at(icon.right(), prompt.y);
        x = icon.right() + 70;
    }
}

void ChapterSweep::showCosts()
{
    // Adds up what lies between the cleared ones and the target: with 3 cleared and a target of 6
    // in the first chapter, 70004 to 70006. A target that is not higher costs 0, and an id without
    // an entry adds nothing.
    int64_t price = 0, silver = 0;
    for (int i = 0; i < getTarget() - m_cleared; ++i)
        if (const NightmareCopy* nightmare = getSweepNightmareCopy(getFirstCopyId() + m_cleared + i))
        {
            price += nightmare->price;
            silver += nightmare->silver;
        }
    m_price->setText(std::to_string(price));
    m_silver->setText(std::to_string(silver));
}

// Follows what the player types.
void ChapterSweep::update(float)
{
    // isSweeping has to be asked first, because the input field is gone while a sweep runs.
    if (isSweeping() || getTarget() == m_lastTarget) return;
    const int most = getSweepGuanNum(m_chapter);
    if (getTarget() > most)
    {
        ShowTexttip(text(SweepText::AtMost) + levelsText(most), Red);
        setTarget(most);
    }
    // Read again after a possible correction, or the next frame would take the corrected number
    // for new typing.
    m_lastTarget = getTarget();
    showCosts();
}

void ChapterSweep::start()
{
    if (getTarget() > m_cleared)
    {
        // The server gets the target itself, while the time depends on the difference: with 3
        // cleared and a target of 6 it is sent 6, and 3 are remembered for onStarted.
        m_ordered = getTarget() - m_cleared;
        return ask(MessageId::SweepChapter, m_chapter, getTarget());
    }
    ShowTexttip(
        text(SweepText::ClearedAlready) + std::to_string(m_cleared) + text(SweepText::EnterAtLeast) +
            std::to_string(m_cleared + 1) + text(SweepText::OrMore),
        Red);
    setTarget(m_cleared + 1);
}

void ChapterSweep::onStarted()
{
    // A repeated notice must not start the countdown anew.
    if (!isSweeping()) run(secondsToSweep(m_ordered, FastFrom::Chapter));
}

void ChapterSweep::run(int seconds)
{
    setRunning(true, SweepText::StopChapter);
    m_explanation->setVisible(false);
    // The list of the last sweep stays in view after its end and gives way only here.
    if (m_rounds) m_rounds->removeFromParent();
    m_rounds = put(this, SweepRounds::create(SweepText::Level, false));

    // With 3 cleared in the second chapter the first result asked for is that of 70019.
    m_nextCopyId = getFirstCopyId() + m_cleared;
    // A negative time becomes 0, and the first tick then ends the sweep.
    m_secondsLeft = std::max(seconds, 0);
    m_page->removeAllChildren();
    put(m_page, label(text(SweepText::ChapterTimeLeft), 18, Citron)).anchor(0, 1).at(340, 445);
    m_time = put(m_page, label(hoursText(m_secondsLeft), 30, Citron)).anchor(0, 0).at(410, 355);
    schedule(&ChapterSweep::tick, 1);
}

void ChapterSweep::tick()
{
    if (--m_secondsLeft < 0) return stop();
    m_time->setText(hoursText(m_secondsLeft));
    // If one dungeon took 60 seconds, a sweep of 180 would ask at 120, 60 and 0 and stop one tick
    // later. One resumed with 150 left asks at the same marks, the first after 30 seconds.
    if (m_secondsLeft % secondsToSweep(1, FastFrom::Chapter) == 0)
        tell(MessageId::ChapterSweepResult, m_nextCopyId++);
}

void ChapterSweep::onRounds(const CReadNetData& packet)
{
    if (!m_rounds) return;
    m_cleared += m_rounds->append(packet.parse<proto::CopyClear::CopyClear>());
    // During a sweep the labels below do not exist; end shows the new count when it rebuilds the
    // settings.
    if (isSweeping()) return;   // the last ones may come when the time is over
    showProgress();
    showCosts();
}

void ChapterSweep::stop()
{
    // The countdown ends here too, so the server is told to stop even after a full sweep.
    end();
    ask(MessageId::StopSweep);
}

void ChapterSweep::onEndedByServer()
{
    ShowTexttip(text(SweepText::NewDay), Red);
    // Reset before end, which builds the settings from this count.
    m_cleared = 0;
    end();
}

void ChapterSweep::end()
{
    setRunning(false, SweepText::Start);
    unschedule(&ChapterSweep::tick);
    showSettings();
}

void ChapterSweep::close()
{
    removeFromParent();
    // The chapter asks for its new state then, with which the next sweep begins.
    request(isSweeping(), MessageId::StopSweep);
}
