/*
 * Shows what a chosen dungeon may drop and sends the player into it. Entry is a request whose
 * outcome m_entry follows: the button goes dead on the press and comes back on a failure. A
 * positive score adds a second button for sweeping, and a dungeon noted in the player's copyClear
 * record calls the sweep by itself.
 */
#include "ui/Copy/maps/CopyShowTip.h"

#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/scene/GameMediator.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Copy/CopyPieces.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Copy/GameCopy.h"
#include "ui/Copy/sweeps/CopySweep.h"
#include "ui/StrongTips/CStrongTips.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

CopyShowTip* CopyShowTip::create(int copyId, int score)
{
    return created(new CopyShowTip, copyId, score);
}

bool CopyShowTip::init(int copyId, int score)
{
    if (!RewardDialog::init(copyId, CopyText::MayDrop)) return false;
    put(this, DoubleTapGuard::createForOpening());
    m_copyId = copyId;
    m_score = score;
    // The 15 is the gap that addRewards leaves between slots, so the two must agree or the row
    // drifts from its place. Slots 80 wide would give (510 - 4 * 95) / 2 = 65 on the left.
    const float slot = itemSlotSize().width + 15;
    addRewards(dropsOf(copyId), Slots, (Width - Slots * slot) / 2);
    put(this, CStrongTips::GetInstence()->CheckForCopyMap(copyId)).anchor(0, 0).at(50, 100);

    m_enter = put(this, textButton(text(CopyText::Enter), {this, &CopyShowTip::enter}))
                  .anchor(0.5f, 0.5f)
                  .at(Width / 2, 50);
    if (score > 0)
    {
        // Moves the button out of the middle to make room for the second one.
        Placed(m_enter).anchor(0, 0.5f).at(50, 50);
        put(this, textButton(text(CopyText::Sweep), {this, &CopyShowTip::sweep}))
            .anchor(1, 0.5f)
            .at(Width - 50, 50);
    }
    m_entry.onFailure({this, [this] { m_enter->setEnableTouch(true, true); }});

    // Once it stands in its place, over which the sweep's window opens.
    if (player().copyClear.copyId != 0) scheduleOnce(&CopyShowTip::sweep, 0);
    return true;
}

// After a reply that lets the hero in, the button rests until the scene has changed.
void CopyShowTip::enter()
{
    m_enter->setEnableTouch(false, true);
    if (m_score == CopyScore::TrialFloor)
    {
        player().lastCopyId = m_copyId;
        m_entry.begin(MessageId::EnterTrialLand);
        return tell(MessageId::EnterTrialLand, m_copyId);
    }
    m_entry.begin(MessageId::EnterDungeon);
    enterDungeon(m_copyId);
    GameMediator::getInstance()->SetLoadStory(m_score == CopyScore::Unknown, m_copyId);
}

void CopyShowTip::sweep()
{
    // The button exists for positive scores alone, but init can schedule this call for any score,
    // so it is checked here.
    if (m_score <= 0) return showNotice(text(CopyText::NotCleared));
    open(CopySweep::create(m_copyId));
}
