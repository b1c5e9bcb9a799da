/*
 * Puts two reward buttons on the map, one for the area and one for its bosses, each with a text
 * plate under it. The numbers come from the summary handed in at creation, and a tap opens the
 * box's dialog over the panel. After that the BossReward notice keeps the state: its id tells
 * which box was opened, and m_bossBoxes shrinks with it. The area's button must be built first,
 * because the bosses' button takes its place from it.
 */
#include "ui/Copy/maps/AreaRewards.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "game/Effect/Effect.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "ui/Copy/CopyPieces.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Copy/GameCopy.h"
#include "ui/Copy/maps/CopyBossReward.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"

namespace
{
UIGButton* createBox(const char* picture, Handler<UIGButton*> open)
{
    UIGButton* box = UIGButton::create(orRoom(Sprite::create(picture), {96, 84}));
    box->setClick(std::move(open));
    box->setTouchScale(1);
    return box;
}
}

AreaRewards* AreaRewards::create(GameWindow* panel, int areaId, const AreaSummary& summary)
{
    return created(new AreaRewards, panel, areaId, summary);
}

bool AreaRewards::init(GameWindow* panel, int areaId, const AreaSummary& summary)
{
    m_panel = panel;
    m_areaId = areaId;
    m_bossBoxes = summary.bossBoxes;
    addAreaBox(summary);
    addBossBoxes();
    listen(UiNotice::BossReward, &AreaRewards::onBoxOpened);
    return true;
}

void AreaRewards::addAreaBox(const AreaSummary& summary)
{
    m_areaButton = put(this, createBox("Copy/copyRewardIcon.png", {this, [this] { openBox(m_areaId); }}));
    addPlate(m_areaButton, formatText("%d/%d", summary.cleared, summary.total));
    // An unfinished area, say 3/5, keeps its button but gets neither the glow nor the entry in the
    // map below.
    if (summary.cleared != summary.total) return;

    GameCopy* progress = World::getInstance()->getGameCopy();
    if (progress->getAreaReward()) return m_areaButton->setEnableTouch(false, true);
    m_areaGlow = putEffect(this, CopyEffect::AreaBox, getNodeMidPoint(m_areaButton) + Point{-10, 15});
    progress->getCopyInfoMap().insert({m_areaId, {m_areaId}});   // by which its box knows that it may open
}

void AreaRewards::addBossBoxes()
{
    const auto openFirst = [this] {
        // The list is read at the tap, not when the button is made, so each tap offers the first
        // box still waiting. After the last one is opened, a tap does nothing.
        if (!m_bossBoxes.empty()) openBox(m_bossBoxes.front());
    };
    UIGButton* button = put(this, createBox("Copy/bossRewardIcon.png", {this, openFirst}))
                            .at(getNodeRect(m_areaButton).right() + 20, 0);
    m_bossCount = addPlate(button, bossBoxesText());
    if (!m_bossBoxes.empty())
        m_bossGlow = putEffect(this, CopyEffect::BossBoxes, getNodeMidPoint(button));
    else
        button->setEnableTouch(false, true);
}

// Hangs a plate with its top edge at y 10, centred on the button, and gives the label so that its
// text can be renewed later.
Label* AreaRewards::addPlate(const Node* button, const std::string& words)
{
    const Node* plate =
        putPicture(this, "Copy/rewardBox.png", {108, 32}).anchor(0.5f, 1).at(getNodeMidPoint(button).x, 10);
    return put(this, outlined(words, 20, Peach, 2)).at(getNodeMidPoint(plate));
}

std::string AreaRewards::bossBoxesText() const
{
    return text(CopyText::BossBoxes) + std::to_string(m_bossBoxes.size());
}

void AreaRewards::openBox(int id)
{
    m_panel->open(CopyBossReward::create(id));
}

void AreaRewards::onBoxOpened(const CReadNetData& packet)
{
    int id = 0;
    packet.read(id);
    if (id == m_areaId)
    {
        if (m_areaGlow) m_areaGlow->removeFromParent();
        if (m_areaButton) m_areaButton->setEnableTouch(false, true);
    }

    // Erases by value, so an id that is not in the list, such as the area's own, changes nothing.
    // The count is written anew in either case.
    std::erase(m_bossBoxes, id);
    m_bossCount->setText(bossBoxesText());
    if (m_bossBoxes.empty() && m_bossGlow) m_bossGlow->removeFromParent();
}
