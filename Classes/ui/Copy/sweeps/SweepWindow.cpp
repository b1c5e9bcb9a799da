/*
 * Gives the sweep windows their common frame, texts and button. A derived window calls init first
 * and then adds its parts; a tap on the button goes to its start or stop, depending on what it
 * last passed to setRunning.
 */
#include "ui/Copy/sweeps/SweepWindow.h"

#include "common/Texts.h"
#include "game/tables/DungeonTables.h"
#include "ui/Copy/sweeps/SweepTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

std::string nameOfDungeon(int copyId)
{
    const GameCopyData* dungeon = getGameCopy(copyId);
    return dungeon ? dungeon->name : "";
}

bool SweepWindow::init(float height, const std::string& title, int titleSize)
{
    if (!DialogFrame::init({810, height}, title, {titleSize}, {.titleDrop = 52})) return false;
    putBox(this, {25, 30, 305, 425});
    return true;
}

void SweepWindow::addExplanation(int headingText, std::initializer_list<int> paragraphTexts)
{
    Column* lines = Column::create(10);
    lines->append(label(text(headingText), 25, Taupe));
    for (int id : paragraphTexts) lines->append(paragraph(text(id), 297, 20, Taupe));
    // Kept in a member because derived windows hide it when rounds take its place.
    m_explanation = put(this, lines).anchor(0, 1).at(33, 447);
}

Column* SweepWindow::addRules(int fastRuleText, float width)
{
    Column* rules = Column::create(5);
    for (int id : std::initializer_list<int>{
             SweepText::RuleOfTime, fastRuleText, SweepText::RuleOfBag, SweepText::RuleOfAbsence,
             SweepText::RuleOfClosing})
        rules->append(paragraph(text(id), width));
    return put(this, rules).anchor(0, 1);
}

Placed<UIGButton> SweepWindow::addStartButton(int fontSize)
{
    m_start =
        textButton(text(SweepText::Start), {this, &SweepWindow::onStartButton}, {fontSize}, buttonSize(0.7f));
    return put(this, m_start);
}

void SweepWindow::setRunning(bool running, int captionText)
{
    // Needs the button from addStartButton, so that has to be called before. The caption is
    // separate from the state: a window can count as running and still offer the way out.
    m_running = running;
    changeMeaning(m_start, text(captionText));
}

void SweepWindow::onStartButton()
{
    // The derived start and stop begin the request, and taps do nothing until its reply has come.
    if (m_request.isPending()) return;
    if (m_running)
        stop();
    else
        start();
}
