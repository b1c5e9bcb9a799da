/*
 * Shows the activities as a list of tabs with the chosen one's detail beside it, and leaves the
 * sending of claims to sendClaim, which ActivityController overrides. The page is built when the
 * first list arrives, so a null m_tabs means that nothing is laid out yet. Each list renews the
 * tabs, and a change to the chosen activity builds its detail again from the model. A wish for a
 * type may come before the list and is kept in m_wantedType.
 */
#include "ui/Activities/list/ActivityView.h"

#include "common/Texts.h"
#include "ui/Activities/ActivityTexts.h"
#include "ui/Activities/list/ActivityDetail.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr float Width = 630, TabGap = 15;
}

bool ActivityView::init()
{
    if (!ScreenFrame::init(text(ActivityText::Title), {32, Apricot}, {0, 13})) return false;
    Placed(getTitle()).anchor(0.5f, 0.5f).at(480, 590);
    // ActivityController asks for the list only after this init, so both handlers are set before
    // an answer can come.
    m_model.onList = {this, &ActivityView::onInitView};
    m_model.onChanged = {this, &ActivityView::onActivityChanged};
    return true;
}

void ActivityView::onInitView()
{
    if (!m_tabs) addPage();
    std::vector<int> ids;
    for (const ActivityListData& activity : m_model.activities) ids.push_back(activity.id);
    m_tabs->setRecords(ids);
    // With a tab chosen already, a new list only renews what is on show, so the player's choice
    // stands. The lines below serve the first list that has activities.
    if (m_tabs->getChosenId()) return onActivityChanged(*m_tabs->getChosenId());
    if (ids.empty()) return;
    // The first activity is chosen before the wanted type is tried, so a type that isn't found
    // still leaves a page to see.
    select(m_model.activities.front());
    if (m_wantedType) excuteSelectActivity(*m_wantedType);
}

void ActivityView::addPage()
{
    const auto [width, height] = getContentSize();
    Sprite* tabs = orRoom(Sprite::create("commonBG02.png"), {233, 480});
    const Size board = tabs->getContentSize();
    const float x = width - 44 - Width, top = height - 115,
                headerHeight = pictureSize("commonBG01.png").height;
    const Rect header{x, top - headerHeight, Width, headerHeight};
    m_name = caption(putBox(this, header, "commonBG01.png"), "", 25, Apricot);
    // From y 45 this height reaches header.y + 3, so the box runs 3 into the header.
    m_detailBox = putBox(this, {x, 45, Width, header.y - 42});
    // The records are ids, each its own key, and not pointers, as the model's vector may move its
    // activities when it grows.
    m_tabs = RecordList<int>::create(
        {.view = {board.width, board.height - 30},
         .row = {board.width, buttonSize().height + TabGap},
         .bar = false},
        {this, &ActivityView::fillTab}, std::identity());
    put(this, tabs).anchor(1, 1).at(x - 10, top);
    put(this, m_tabs)
        .at(x - 10 - board.width, top - board.height + 15)
        .click(this, &ActivityView::showActivity);
}

void ActivityView::excuteSelectActivity(int type)
{
    m_wantedType = type;
    const auto wanted = std::ranges::find(m_model.activities, type, &ActivityListData::type);
    // Before the first list there are no tabs to choose from; onInitView then calls this again
    // with the type kept above.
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
    // The result is used without a test, so the id must be one that the model has.
    const ActivityListData& activity = *m_model.getActivityDataById(activityId);
    const Size size = buttonSize(1.15f);
    const auto addTab = [&](const char* picture, Color3 color) {
        Node* tab = putBox(row, {5, TabGap, size.width, size.height}, picture);
        put(tab, fitted(label(activity.name, 20, color), size.width - 10))
            .anchor(0.5f, 0)
            .at(size.width / 2, 12);
        return tab;
    };
    addTab("ButtonNormal.png", Umber);
    row->showWhenChosen(addTab("ButtonSelect.png", Pale));
    // The same conditions as for the glow on a tier's button, so a tab doesn't promise a claim
    // that its page won't offer.
    if (activity.isEnd == 0 && activity.characteristic == ActivityListData::Claimed &&
        activity.hasClaimable())
        addClaimGlow(row, {5 + buttonSize().width / 2 + 15, TabGap + size.height / 2});
}

void ActivityView::showActivity(int activityId)
{
    const ActivityListData& activity = *m_model.getActivityDataById(activityId);
    // Holds the id and not the activity, whose address may change while the buttons are on show.
    const auto claim = [this, activityId](const ActivityReward& tier) { sendClaim(activityId, tier); };
    m_name->setText(activity.name);
    m_detailBox->removeAllChildren();
    m_detail = putScrolling(
        m_detailBox, {0, 10, Width, m_detailBox->getContentSize().height - 20},
        createActivityDetail(activity, {this, claim}), false);
}

void ActivityView::onActivityChanged(int activityId)
{
    if (!m_tabs) return;
    m_tabs->redraw();
    // For another activity the redrawn tab is enough, as its detail isn't on show.
    if (m_tabs->getChosenId() != activityId) return;
    // This has to be read first, since showActivity puts a new view into m_detail.
    const float scrolled = m_detail->getContentOffset().y;
    showActivity(activityId);
    // The new detail may be shorter: -500 with a new minimum of -300 becomes -300, so the view
    // can't end up beyond its content.
    m_detail->setContentOffset({0, std::max(scrolled, m_detail->getMinOffset().y)});
}
