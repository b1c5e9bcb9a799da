/*
 * Lines up the ways out of a result from right to left and shows the remaining seconds on the
 * first button. It keeps no time itself; the owning screen counts and leaves.
 */
#include "ui/Copy/results/LeaveButtons.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/scene/BattleNotices.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/widgets/buttons/TextButton.h"

LeaveButtons* LeaveButtons::create(int againCopyId)
{
    return created(new LeaveButtons, againCopyId);
}

bool LeaveButtons::init(int againCopyId)
{
    m_right = getScreenWidth() - 30;
    m_leave = addButton(CopyText::LeaveDungeon, {this, [] { leaveResult(); }});
    addButton(CopyText::LeaveResult, {this, [] { notify(BattleNotice::ResultQuit); }});
    // An id of 0, the default, means no button for another run.
    if (againCopyId != 0)
        addButton(CopyText::Again, {this, [=] { enterDungeon(againCopyId, EntryWait::Both); }});
    return true;
}

UIGButton* LeaveButtons::addButton(int captionText, Handler<UIGButton*> click)
{
    UIGButton* button =
        put(this, textButton(text(captionText), std::move(click))).anchor(1, 0).at(m_right, 60);
    // The next button ends 10 left of this one: a button 120 wide ending at 930 puts the next edge
    // at 800.
    m_right = button->boundingBox().x - 10;
    return button;
}

void LeaveButtons::showSecondsLeft(int seconds)
{
    setCaption(m_leave, formatText(CopyText::LeavingIn, seconds));
}
