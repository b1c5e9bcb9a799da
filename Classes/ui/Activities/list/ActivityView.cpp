#include "ui/Activities/list/ActivityView.h"

#include "common/Texts.h"
#include "ui/Activities/ActivityTexts.h"
#include "ui/Activities/list/ActivityDetail.h"

namespace
{
constexpr Color3 TitleColor{245, 175, 24}, ClosedTabColor{176, 156, 120};
constexpr Size TabSize{200, 56};
}

bool ActivityView::init()
{
    if (!ScreenFrame::init(text(ActivityText::Title), {32, TitleColor}, {0, 13})) return false;
    Placed(getTitle()).anchor(0.5f, 0.5f).at(480, 590);
    m_model.onList = {this, &ActivityView::onInitView};
    m_model.onChanged = {this, &ActivityView::onActivityChanged};
    return true;
}

void ActivityView::onInitView()
{
    if (m_tabs) return;
    m_name = caption(putBox(this, {286, 475, 630, 50}, "commonBG01.png"), "", 25, TitleColor);
    m_detailBox = putBox(this, {286, 45, 630, 428});
    m_tabs = RecordList<int>::create(
        {.view = {232, 450}, .row = {232, TabSize.height + 15}, .bar = false}, {this, &ActivityView::fillTab},
        std::identity());
    put(putBox(this, {44, 45, 232, 480}, "commonBG02.png"), m_tabs)
        .at(0, 15)
        .click(this, &ActivityView::showActivity);

    std::vector<int> ids;
    for (const ActivityListData& activity : m_model.activities) ids.push_back(activity.id);
    m_tabs->setRecords(ids);
    if (ids.empty()) return;
    select(m_model.activities.front());
    if (m_wantedType) excuteSelectActivity(*m_wantedType);
}

void ActivityView::excuteSelectActivity(int type)
{
    m_wantedType = type;
    const auto wanted = std::ranges::find(m_model.activities, type, &ActivityListData::type);
    if (m_tabs && wanted != m_model.activities.end()) select(*wanted);
}

void ActivityView::select(const ActivityListData& activity)
{
    m_tabs->choose(activity.id);
    m_tabs->scrollTo(activity.id);
    showActivity(activity.id);
}

void ActivityView::fillTab(ListRow* row, int activityId)
{
    const ActivityListData& activity = *m_model.getActivityDataById(activityId);
    Node* closed = put(row, stretched("ButtonNormal.png", TabSize)).center();
    Node* chosen = put(row, stretched("ButtonSelect.png", TabSize)).center();
    caption(closed, activity.name, 20, ClosedTabColor);
    caption(chosen, activity.name, 20, Pale);
    if (chosen) row->showWhenChosen(chosen);
    if (activity.isEnd == 0 && activity.characteristic == ActivityListData::Claimed &&
        activity.hasClaimable())
        if (Node* glow = addClaimGlow(row)) glow->setScaleX(1.2f);
}

void ActivityView::showActivity(int activityId)
{
    const ActivityListData& activity = *m_model.getActivityDataById(activityId);
    const auto claimTier = [this, activityId](const ActivityReward& tier) { claim(activityId, tier); };
    m_name->setText(activity.name);
    m_detailBox->removeAllChildren();
    m_detail = putScrolling(
        m_detailBox, {0, 10, 630, 408}, createActivityDetail(activity, {this, claimTier}), false);
    if (const auto offset = std::exchange(m_offsetAtClaim, {}))
    {
        const float top = m_detail->getMinOffset().y;
        m_detail->setContentOffset({0, std::max(offset->y, top)});
    }
}

void ActivityView::claim(int activityId, const ActivityReward& tier)
{
    sendClaim(activityId, tier);
    m_offsetAtClaim = m_detail->getContentOffset();
}

void ActivityView::onActivityChanged(int activityId)
{
    if (!m_tabs) return;
    m_tabs->redraw();
    if (m_tabs->getChosenId() == activityId) showActivity(activityId);
}
