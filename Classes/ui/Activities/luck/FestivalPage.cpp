#include "ui/Activities/luck/FestivalPage.h"

#include "net/common/ReadNetData.h"
#include "ui/Activities/luck/LotteryTexts.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/PointsExchange/PointsExchange.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr std::size_t MostRewards = 6;
constexpr int Opens = 0, Closes = 1;
}

bool FestivalPage::init(const std::string& title, const std::string& backdrop)
{
    if (!ScreenFrame::init(title, {30, {255, 198, 0}}, PanelCorner)) return false;
    Placed(getTitle()).anchor(0, 0).at(40, 575);
    put(this, textButton(text(FestivalText::PointsShop), {this, &FestivalPage::openPointsShop}, {18, Bright}))
        .at(684, 560);
    putBox(this, {40, 40, 880, 488}, "Assistant/bgbox.png");
    put(this, Sprite::create(backdrop)).anchor(0, 0).at(43, 215);
    putBox(this, {45, 46, 614, 164}, "armyBox.png");
    putBox(this, {675, 45, 240, 477}, "armyBox.png");
    putBox(this, {683, 137, 225, 381});
    put(this, Sprite::create("Gallery/tittle1.png")).anchor(0.5f, 0).at(795, 476);
    m_rewards = put(this, Node::create());
    notify(CopyNotice::HolidayWindow, Opens);
    return true;
}

FestivalPage::~FestivalPage()
{
    if (m_rewards) notify(CopyNotice::HolidayWindow, Closes);
}

void FestivalPage::showRewards(std::vector<_ComRewardInfo> rewards)
{
    if (rewards.size() > MostRewards) rewards.resize(MostRewards);
    m_rewards->removeAllChildren();
    put(m_rewards, RewardGrid::create(rewards, {.columns = 2, .gap = {11, 20}})).anchor(0.5f, 1).at(795, 460);
}

void FestivalPage::onPoints(const CReadNetData& packet)
{
    int points = 0;
    packet.read(points);
    showPoints(points);
}

void FestivalPage::showPoints(int points)
{
    if (!m_points)
        m_points = captionedValue(
            this, {523, 579}, text(FestivalText::Points), "", 18, {255, 170, 255}, {190, 169, 124});
    m_points->setText(std::to_string(points));
}

void FestivalPage::openPointsShop()
{
    openInScene(PointsExchange::create(PointsExchange::OfEvents), PointsExchange::Tag);
}
