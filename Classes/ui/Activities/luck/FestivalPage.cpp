/*
 * Lays out a page whose title, backdrop, colours and places come from outside. init leaves an
 * empty node for the rewards and a hidden line for the points, which a derived page fills through
 * showRewards and showPoints. Both may be called again with new values, but not before init has
 * made the nodes they write to.
 */
#include "ui/Activities/luck/FestivalPage.h"

#include "net/common/ReadNetData.h"
#include "ui/Activities/luck/LotteryTexts.h"
#include "ui/Activities/luck/PutAroundIcon.h"
#include "ui/PointsExchange/PointsExchange.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr std::size_t MostRewards = 6;
}

bool FestivalPage::init(const std::string& title, const FestivalLook& look)
{
    if (!ScreenFrame::init(title, {30, Saffron}, PanelCorner)) return false;
    Placed(getTitle()).anchor(0, 0).at(40, 575);
    const auto& [x, y, width, height] = look.shopButton;
    put(this, textButton(
                  text(FestivalText::PointsShop), {this, &FestivalPage::openPointsShop}, look.shopCaption,
                  {width, height}))
        .at(x, y);
    m_points = label("0", 18, look.points);
    put(this, Line::create({label(text(look.pointsText), 18, look.pointsCaption), m_points}, look.pointsGap))
        .at(look.pointsAt)
        .visible(false);
    putBox(this, {40, 40, 880, 488}, "Assistant/bgbox.png");
    putPicture(this, look.backdrop).at(43, 215);
    putBox(this, {45, 46, 614, 164}, "armyBox.png");
    putBox(this, {675, 522, 477, 240}, "armyBox.png").rotation(90);
    putBox(this, {683, 137, 225, 381});
    putPicture(this, "Gallery/tittle1.png").at(756, 484);
    m_rewards = put(this, Node::create());
    return true;
}

void FestivalPage::showRewards(std::vector<_ComRewardInfo> rewards)
{
    m_rewards->removeAllChildren();
    // At most six slots are made, two to a row and going down: index 3 lands at 715 + 95 = 810 and
    // 379 - 104 = 275.
    for (int index = 0; index < int(std::min(rewards.size(), MostRewards)); ++index)
    {
        const auto [id, count] = rewards[index];
        putAroundIcon(
            m_rewards, RewardSlot::create(id, count), {715.f + 95 * (index % 2), 379.f - 104 * (index / 2)});
    }
}

void FestivalPage::onPoints(const CReadNetData& packet)
{
    int points = 0;
    packet.read(points);
    showPoints(points);
}

void FestivalPage::showPoints(int points)
{
    m_points->setText(std::to_string(points));
    // The parent is the line that holds caption and number, hidden since init so that no 0 is seen
    // before the points arrive.
    m_points->getParent()->setVisible(true);
}

void FestivalPage::openPointsShop()
{
    openInScene(PointsExchange::create(PointsExchange::OfEvents), PointsExchange::Tag);
}
