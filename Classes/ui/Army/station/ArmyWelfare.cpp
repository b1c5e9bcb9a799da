/*
 * Shows the rewards that a member's ranking earns at his army's level and lets him ask for them.
 * The rewards are worked out once in init from the two numbers given. The OK button only sends the
 * request; the window closes when UiNotice::ArmyWelfare arrives.
 */
#include "ui/Army/station/ArmyWelfare.h"

#include "common/Notices.h"
#include "common/text/ParseBaseData.h"
#include "net/Requests.h"
#include "ui/Army/ArmyRules.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/items/RewardSlot.h"

ArmyWelfare* ArmyWelfare::create(int contributeRanking, int armyLevel)
{
    return created(new ArmyWelfare, contributeRanking, armyLevel);
}

bool ArmyWelfare::init(int contributeRanking, int armyLevel)
{
    if (!DialogFrame::init({590, 380}, text(ArmyText::TakeWelfare), ArmyTitle)) return false;
    put(this, label(formatText(ArmyText::WelfareRanking, contributeRanking))).anchor(0.5f, 0).at(295, 260);

    // Unlike the hall's, this welfare goes by the army's level, and its rows begin with level 0.
    std::vector<int> ids, counts;
    parseBaseData(
        ids, counts, chooseWelfare(rowOfLevel(armyRules().boons, int64_t(armyLevel) + 1), contributeRanking));
    std::vector<_ComRewardInfo> rewards;
    // The ids decide how many rewards there are; one without a count of its own shows 0, as the
    // second does with two ids and a single count.
    for (std::size_t index = 0; index < ids.size(); ++index)
        rewards.push_back({ids[index], index < counts.size() ? counts[index] : 0});
    put(addInnerBox(160), RewardGrid::create(rewards, {.gap = {80, 0}, .slots = 3}))
        .anchor(0, 0.5f)
        .at(60, 80);

    setCaption(
        addOkAndCancel({this, [] { ask(MessageId::ArmyWelfare); }}, {18}), text(ArmyText::TakeWelfare));
    listen(UiNotice::ArmyWelfare, &ArmyWelfare::close);
    return true;
}
