/*
 * Lays out the quest window: two tabs, each with its own list and its own selected quest, and one
 * sheet that both share. A choice in a list arrives as QuestNotice::Selected, is stored on the
 * page in sight and leads to a new sheet; changing tabs builds the sheet from what the other page
 * remembers. Giving up a quest is confirmed first and then sent on as a notice.
 */
#include "ui/Task/TaskView.h"

#include "common/Texts.h"
#include "engine/widgets/ScrollView.h"
#include "game/guide/GuideResultManager.h"
#include "game/quests/QuestNotices.h"
#include "game/quests/TaskMediator.h"
#include "game/world/World.h"
#include "ui/Task/TaskContent.h"
#include "ui/Task/TaskMenu.h"
#include "ui/Task/TaskTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/frames/QuestionBox.h"
#include "ui/widgets/lists/Column.h"

namespace
{
Task& quests()
{
    return *World::getInstance()->getTaskMed()->getTask();
}
}

TaskView* TaskView::create()
{
    return created(new TaskView);
}

bool TaskView::init()
{
    if (!ScreenFrame::init(text(TaskText::Title))) return false;
    announceEnd();
    m_tabs = put(this, TabRow::create({text(TaskText::Taken), text(TaskText::Available)}))
                 .anchor(0.5f, 0.5f)
                 .at(660, getTitleY())
                 .click(this, &TaskView::showPage);
    putBox(this, {40, 40, 320, 488});
    putPicture(this, "taskBox.jpg").at(40, 40);
    putBox(this, {370, 40, 550, 488});
    putPicture(this, "taskContentBox.png").at(370, 40);
    m_pages[Taken].list = put(this, TaskMenu::create(ETaskState::Taken)).at(40, 40);
    m_pages[Available].list = put(this, TaskMenu::create(ETaskState::Available)).at(40, 40);

    listen(QuestNotice::Selected, &TaskView::onSelected);
    listen(QuestNotice::HeroSetsOut, &TaskView::close);
    listen(QuestNotice::AskToGiveUp, &TaskView::uiGiveUpTask);
    listen(UiNotice::QuestsRemoved, &TaskView::onQuestsGone);
    listen(UiNotice::GiveUpQuest, &TaskView::onQuestsGone);
    tutorial().AddUI(this, GuideWindow::Quests);
    // This comes last because it needs the tabs, both lists and the Selected listener, through
    // which the revealed quest reaches the sheet.
    showTrackedQuest();
    return true;
}

// The tab's index is also the index of the page, so the captions given to TabRow must keep the
// order of the Tab enum.
TaskView::Page& TaskView::getPage()
{
    return m_pages[m_tabs->getIndex()];
}

void TaskView::showPage()
{
    for (const Page& page : m_pages) page.list->setVisible(&page == &getPage());
    updateTaskDescription();
}

void TaskView::showTrackedQuest()
{
    const PlayerTask* tracked = quests().getTaskTargetTracking();
    // A tracked quest that is merely offered stands in the Available list; any other, or none,
    // opens Taken. The tab is chosen before getPage is asked for the list.
    m_tabs->select(tracked && tracked->status == TaskStatus::Offered ? Available : Taken);
    if (tracked) getPage().list->reveal(*tracked);
}

// The sheet is built anew each time, so the previous one has to be removed or they would pile up.
// A selected id of 0 stands for no quest.
void TaskView::updateTaskDescription()
{
    if (m_sheet) m_sheet->removeFromParent();
    m_sheet = putScrolling(this, {400, 40, 450, 460}, TaskContent::create(getPage().selected), false);
}

void TaskView::onSelected(int questId)
{
    getPage().selected = questId;
    updateTaskDescription();
}

void TaskView::uiGiveUpTask(int questId)
{
    // The id is captured by value, since the answer comes after this method has returned.
    const auto giveUp = [questId] { notify(QuestNotice::GiveUp, questId); };
    open(QuestionBox::create(text(TaskText::GiveUp), text(TaskText::ReallyGiveUp), {this, giveUp}));
}

// Both pages forget a quest that has no data any more, but the sheet is rebuilt only if the page
// in sight lost its own. The hidden page gets its new sheet from showPage.
void TaskView::onQuestsGone()
{
    const int shown = getPage().selected;
    for (Page& page : m_pages)
        if (!quests().getData(page.selected)) page.selected = 0;
    if (getPage().selected != shown) updateTaskDescription();
}
