/*
 * Draws a dungeon as a box with its name and turns a tap into a DungeonChosen notice, which leaves
 * the action to whichever window listens. The box sets the content size, from which the tap area
 * and the place of the grade follow. m_fading gathers the parts that setOpacity() changes,
 * including those that addGrade() adds later.
 */
#include "ui/Copy/maps/CopyClick.h"

#include "common/text/Format.h"
#include "engine/widgets/ScrollView.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/DungeonTables.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/Copy/GameCopy.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"

CopyClick* CopyClick::create(int copyId, bool enabled, bool showLevel)
{
    return created(new CopyClick, copyId, enabled, showLevel);
}

bool CopyClick::init(int copyId, bool enabled, bool showLevel)
{
    m_copyId = copyId;
    setEnableTouch(enabled);
    Node* box =
        orRoom(Sprite::create(enabled ? "Copy/copyMapBox.png" : "Copy/copyMapDisable.png"), {186, 44});
    const Rect rect = put(this, box).anchor(0, 0)->boundingBox();
    setContentSize({rect.width, rect.height});
    m_fading = {box};

    const GameCopyData* dungeon = getGameCopy(copyId);
    // An id that is not in the table still gives a valid node, without a name, so m_name may be
    // null afterwards.
    if (!dungeon) return true;
    if (showLevel)
        put(this, outlined(formatText("Lv.%d", dungeon->level), 20, Peach)).anchor(0, 0).at(0, rect.height);
    const Color3 color = enabled ? Color3{234, 193, 113} : Color3{163, 163, 163};
    m_name = put(this, label(dungeon->name, 17, color)).center(enabled ? -10 : 0);
    m_fading.push_back(m_name);
    return true;
}

Node* CopyClick::addGrade(int score)
{
    const bool isCleared = score != CopyScore::Unknown && score != CopyScore::NotCleared;
    const char* grade = isCleared ? CopyScore::gradeOf(score, "D") : "0";
    const auto [width, height] = getContentSize();
    Node* box = orRoom(Sprite::create("Copy/copyAssessBox.png"), {34, 44});
    const float end = put(this, box).anchor(1, 0.5f).at(width, height / 2)->boundingBox().x - 4;
    // Shrinks a name that would run into the grade. It is centred on its position, so twice the
    // distance to the end is the room it has: with the end at 148, the position at 83 and a width
    // of 160, the scale is 2 * 65 / 160, about 0.81.
    if (m_name && m_name->boundingBox().right() > end)
        m_name->setScale(2 * (end - m_name->getPositionX()) / m_name->getContentSize().width);
    m_fading.push_back(box);
    m_fading.push_back(put(box, Sprite::create(formatText("Copy/copyAssess%s.png", grade))).center());
    return box;
}

void CopyClick::setOpacity(int opacity)
{
    for (Node* part : m_fading) Placed(part).opacity(opacity);
}

bool CopyClick::isTouchValidZoom(Touch* touch)
{
    // Adds 90 above the box for what stands there: a box 44 high takes taps up to 134.
    const Rect withMarks{0, 0, getContentSize().width, getContentSize().height + 90};
    return isShown() && withMarks.contains(toNodeSpace(touch));
}

bool CopyClick::onTouchEnded(Touch* touch)
{
    // Tested again on release, so a finger that has slid off the dungeon chooses nothing, nor does
    // a touch that the scroll view does not leave to it.
    if (!isTouchValidZoom(touch) || !ScrollView::leavesTouchTo(this, touch)) return true;
    // A local copy, so that the line after the notice needs no member even if a listener has
    // removed this node.
    int copyId = m_copyId;
    notify(CopyNotice::DungeonChosen, copyId);
    tutorial().SetClickUIElement(GuideWindow::DungeonMap, copyId);
    return true;
}
