/*
 * Turns the server's messages into the activities that the window shows. The mediator writes the
 * list and the answers to claims into the model that registered last, and then calls that model's
 * onList or onChanged so that the window can redraw. It holds the model weakly, so what arrives
 * after the window has gone is dropped. The message about running features needs no model: it goes
 * straight into the world's own list, by which the mediator tells others what is on.
 */
#include "ui/Activities/list/ActivityModel.h"

#include "common/Notices.h"
#include "common/text/Split.h"
#include "common/text/ToInt.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "proto/GetActivityInfoListProto.pb.h"
#include "proto/UpdateActivityInfoProto.pb.h"
#include "ui/Activities/ActivityTexts.h"
#include "ui/Activities/RewardEntries.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/RefusalText.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
constexpr RefusalText Refusals[] = {
    {{MessageId::ActivityReward, 1}, ActivityText::NotEarned},
    {{MessageId::ActivityReward, 2}, ActivityText::TakenAlready},
    {{MessageId::ActivityReward, 3}, ActivityText::NoRoom},
    {{MessageId::ActivityReward, 4}, ActivityText::HasEnded},
};

ActivityReward readTier(const auto& message)
{
    // Filled by position, so a change to the order of ActivityReward's fields must be made here
    // too.
    ActivityReward tier{{}, message.value(), message.number(), message.point(), message.isreword()};
    for (const std::string& entry : SplitStr(message.item(), "#")) tier.items.push_back(readReward(entry));
    // Keeps the rule that a tier has one item at least, with a blank one if need be.
    if (tier.items.empty()) tier.items.push_back({});
    return tier;
}

// Without tiers in the message, the old ones stay.
void readActivity(ActivityListData& activity, const auto& message)
{
    activity.id = message.id();
    activity.type = message.type();
    activity.characteristic = message.characteristic();
    // The message counts in milliseconds and the model in seconds: 5000 becomes 5.
    activity.openTime = message.opentime() / 1000;
    activity.overTime = message.overtime() / 1000;
    activity.name = message.name();
    activity.describe = message.describe();
    activity.rule = message.rule();
    activity.isEnd = message.isend();
    // The tiers that come replace the old ones and aren't added to them: 3 old and 2 new leave 2.
    if (message.datainfo_size() > 0) activity.rewards.clear();
    for (const auto& tier : message.datainfo()) activity.rewards.push_back(readTier(tier));
}
}

// Goes by the tiers alone. Whether the activity has ended is for the caller to ask, as
// ActivityView::fillTab does.
bool ActivityListData::hasClaimable() const
{
    return std::ranges::count(rewards, ActivityReward::Claimable, &ActivityReward::isReword) > 0;
}

ActivityModel::ActivityModel()
{
    World::getInstance()->getActivityMediator()->setActivituModel(this);
}

ActivityListData* ActivityModel::getActivityDataById(int id)
{
    const auto found = std::ranges::find(activities, id, &ActivityListData::id);
    // This points into the vector, so it holds only until the vector grows, which may move its
    // elements.
    return found == activities.end() ? nullptr : &*found;
}

ActivityMediator::ActivityMediator()
{
    listen(UiNotice::ActivityList, &ActivityMediator::getActivityInfo);
    listen(UiNotice::ActivityReward, &ActivityMediator::getActivityRewardResult);
    listen(UiNotice::ActivityText, &ActivityMediator::getActivityMainSceneInfo);
}

void ActivityMediator::getActivityInfo(const CReadNetData& packet)
{
    if (!m_model) return;
    const auto message = packet.parse<proto::getActivityInfoList::GetActivityInfoList>();
    for (const auto& activity : message.activityinfo())   // they may come in parts, and twice
    {
        ActivityListData* known = m_model->getActivityDataById(activity.id());
        // A known activity is overwritten where it stands, so it keeps its place among the tabs; a
        // new id goes to the end.
        readActivity(known ? *known : m_model->activities.emplace_back(), activity);
    }
    m_model->onList();
}

void ActivityMediator::getActivityRewardResult(int error, const CReadNetData& packet)
{
    if (!m_model) return;
    if (const auto reason = findRefusal(Refusals, error))
        ShowMsgBox(*reason, text(Text::Attention), MsgBox::Ok);
    // An error without words of its own shows no box here, but it still ends the method before the
    // packet is parsed.
    if (error) return;

    const auto message = packet.parse<proto::updateActivityInfo::ActivityInfo>();
    ActivityListData* activity = m_model->getActivityDataById(message.id());
    if (!activity) return;
    readActivity(*activity, message);
    m_model->onChanged(activity->id);
    ShowTexttip(text(ActivityText::Received), Green);
    // Counted after the update, so the tier just taken no longer matters. The notice goes out only
    // when no activity has a claimable tier left.
    if (std::ranges::none_of(m_model->activities, &ActivityListData::hasClaimable))
        notify(UiNotice::SpecialActivity, 0);
}

void ActivityMediator::getActivityMainSceneInfo(const CReadNetData& packet)
{
    std::string features;
    packet.read(features);
    std::vector<int>& running = World::getInstance()->getActivityPanelId();
    // A reference to the world's list, which each message replaces as a whole: "12#0#7" leaves 12
    // and 7.
    running.clear();
    for (const std::string& feature : SplitStr(features, "#"))
        if (ToInt(feature) > 0) running.push_back(ToInt(feature));
}
