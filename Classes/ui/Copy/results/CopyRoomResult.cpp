/*
 * Shows the score of a room's dungeon, shrinks the grade into place, and then swaps the board for
 * the boxes. Repeated calls of afterCounting drive both steps.
 */
#include "ui/Copy/results/CopyRoomResult.h"

#include "common/nodes/NodeEffects.h"
#include "engine/base/Stopwatch.h"
#include "ui/Copy/results/CopyRoomBox.h"

CopyRoomResult* CopyRoomResult::create()
{
    return created(new CopyRoomResult);
}

CopyRoomResult::CopyRoomResult()
    : ResultScreen(
          {.background = "Copy/copyResultBg1.png",
           .margin = 100,
           .scoreDepth = 202,
           .gainsGap = 40,
           .steps = 20},
          250)
{}

void CopyRoomResult::stamp(Node* grade)
{
    m_shrinking = Placed(grade).scale(20);
}

void CopyRoomResult::afterCounting()
{
    if (!m_countedAt) m_countedAt = stopwatchSeconds();
    if (m_shrinking) shrinkGrade();
    // The board's visibility also marks the swap as done; without that check each further call
    // would add another set of boxes.
    if (m_shrinking || stopwatchSeconds() - *m_countedAt <= 3 || !m_board->isVisible()) return;

    m_board->setVisible(false);
    put(this, CopyRoomBox::create(getCopyResultData()));
}

void CopyRoomResult::shrinkGrade()
{
    // Goes 20, 15, 10, 5, 1: the fourth call lands the grade and shakes the screen once.
    m_shrinking->setScale(std::max(m_shrinking->getScale() - 5, 1.0f));
    if (m_shrinking->getScale() > 1) return;
    m_shrinking = nullptr;
    runEffect_ShakeY(this, 15, 0.2f, 5);
}
