/*
 * Shows the commander and the target from the siege's shared record. A packet is read straight
 * into that record and the label is then written anew from it, so a view made later starts with
 * the latest names. The record must be filled before create().
 */
#include "ui/CityWar/CommandView.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "net/common/ReadNetData.h"
#include "ui/CityWar/CityWarTexts.h"
#include "ui/CityWar/CityWarUI.h"
#include "ui/Siege/CityFightMember.h"

namespace
{
constexpr Color3 OrderColor{255, 191, 0};

CityWarInfo& war()
{
    return *CityWarUI::getCityWarInfo();
}
}

CommandView* CommandView::create(int targetCaption)
{
    return created(new CommandView, targetCaption);
}

bool CommandView::init(int targetCaption)
{
    m_targetCaption = targetCaption;
    // The visible screen may reach beyond the design area, so its left edge can lie below 0.
    const float left = -getScreenOffsetX(), top = getScreenHeight() + getScreenOffsetY();
    m_target = put(this, outlined("", 18, OrderColor)).at(getScreenWidth() / 2, top - 130);
    m_commander = put(this, outlined("", 18, OrderColor)).anchor(0, 0).at(left + 10, top - 185);
    showTarget();
    showCommander();

    // Decided once, here: a right that changes later neither adds nor removes the button.
    if (war().commandRight == CityWarInfo::AppointsCommander)
    {
        UIGButton* appoint =
            put(this, button("CityFight/commanderButton_0.png", this, &CommandView::onCommanderButton))
                .at(left + 5, top - 225);
        put(appoint, outlined(text(CityWarText::Appoint), 16, White)).center();
    }

    listen(NetNotice::SiegeTarget, &CommandView::_onUpdateTarget);
    listen(UiNotice::AppointCommander, &CommandView::_onUpdateCommander);
    return true;
}

void CommandView::showCommander()
{
    m_commander->setText(text(CityWarText::Commander) + war().commanderName);
}

void CommandView::showTarget()
{
    // Without a name the label is left as it is, at first empty, so that the caption doesn't stand
    // alone.
    if (war().targetPointName.empty()) return;
    m_target->setText(text(m_targetCaption) + war().targetPointName + text(CityWarText::EndOfTarget));
}

void CommandView::onCommanderButton()
{
    openInScene(CityFightMember::create(), NoTag, WindowZ);
}

void CommandView::_onUpdateCommander(const CReadNetData& packet)
{
    int memberId = 0;
    // The id comes before the name in the packet and is read only to get to it.
    packet.read(memberId, war().commanderName);
    showCommander();
}

void CommandView::_onUpdateTarget(const CReadNetData& packet)
{
    packet.read(war().targetPointId, war().targetPointName);
    showTarget();
}
