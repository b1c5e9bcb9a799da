#include "ui/Recharge/RechargeUI.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "engine/widgets/ScrollView.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Mall/OfferPieces.h"
#include "ui/Recharge/CRechargeData.h"
#include "ui/Recharge/RechargeTexts.h"
#include "ui/Recharge/RechargeTiers.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/numbers/ProgressBar.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Color3 Orange{255, 165, 0};
constexpr int FirstTierGlow = 180, TierGlow = 172;
constexpr Size StripView{866, 100};
constexpr float TierStep = 150, FirstTierX = 105, BarX = 10;

const RechargeTiers& tiers()
{
    return *getRechargeAccumulation();
}

const CRechargeData& record()
{
    return *World::getInstance()->GetRechargeData();
}

bool canReceiveReward(int id)
{
    const auto tier = tiers().find(id);
    return tier != tiers().end() && record().getTotal() >= tier->second.money && !record().isClaimed(id);
}

// The last one that can be claimed, or else the next one to reach.
int tierToShowFirst()
{
    const int last = int(tiers().size()) - 1;
    for (int id = last; id >= 0; --id)
        if (canReceiveReward(id)) return id;
    int id = 0;
    while (id < last && record().isClaimed(id)) ++id;
    return id;
}
}

RechargeUI* RechargeUI::create()
{
    return created(new RechargeUI);
}

bool RechargeUI::init()
{
    if (!ScreenFrame::init(text(RechargeText::Title), {32, Orange}, {2, 12})) return false;
    Placed(getTitle()).anchor(0.5f, 0.5f).at(480, 585);
    putBox(this, {40, 40, 880, 480});
    putBox(this, {42, 337, 876, 183}, "FrameUnselectSmallIcon.png");

    setCaption(put(this, rechargeButton()).at(695, 170), text(RechargeText::Recharge));
    m_claimButton = put(this, textButton("", {this, &RechargeUI::onReceiveButtonUp})).at(695, 80);
    m_claimCaption = caption(m_claimButton, text(RechargeText::Claim));
    m_claimCaption->setOutline(2);

    m_selected = tierToShowFirst();
    addRewardBox();
    addHeadings();
    addStrip();
    __reSelect();

    announceEnd();
    tutorial().AddUI(this, GuideWindow::Recharge);
    listen(RechargeNotice::Changed, &RechargeUI::__reSelect);
    return true;
}

void RechargeUI::addRewardBox()
{
    put(this, Sprite::create("Pay/itemBox.png")).anchor(0, 0).at(45, 45);
    put(this, Sprite::create("Pay/title01.png")).anchor(0, 0).at(159, 295);
    put(this, Sprite::create("Pay/costTitle.png")).anchor(0, 1).at(203, 293);
    put(this, Sprite::create("Pay/rewardIcon.png")).anchor(0, 0).at(385, 242);
    m_claimedMark = put(this, Sprite::create("Pay/hasreceived.png")).anchor(0, 0).at(527, 248);
    put(this, m_rewards = Node::create());
}

void RechargeUI::addHeadings()
{
    put(this, Line::create({Sprite::create("Pay/title03.png"), Sprite::create("Pay/title02.png")}))
        .at(50, 477);
    put(this, Line::create({Sprite::create("Pay/title04.png"), Sprite::create("Pay/title05.png")}))
        .at(50, 444);
    put(this, Label::create(getNextTierHint(tiers(), record().getTotal()), "Arial", 22, {.outline = 2}))
        .color(Orange)
        .anchor(1, 1)
        .at(900, 510);
}

void RechargeUI::addStrip()
{
    const int steps = int(tiers().size()) + 1;
    const float width = TierStep * steps;
    Node* strip = Placed(Node::create()).size(width, StripView.height);
    m_bar = ProgressBar::create(
        stretched("Pay/progressBottom.png", {width, 0}), stretched("Pay/progressFilt.png", {width - 10, 0}),
        100 * steps, 0, {5, 3});
    if (put(strip, m_bar).anchor(0, 0).at(BarX, 70)) m_bar->addHead("Pay/progressLightPoint.png");
    for (const auto& [id, tier] : tiers()) addTier(strip, int(m_marks.size()), tier);

    ScrollView* view = put(this, ScrollView::create(StripView, strip)).at(44, 345).priority(-1);
    view->setDirection(ScrollView::Horizontal);
    const float toMiddle = BarX + FirstTierX + TierStep * m_selected - StripView.width / 2;
    view->scrollTo({-std::min(std::max(toMiddle, 0.f), width - StripView.width), 0});
}

void RechargeUI::addTier(Node* strip, int index, const RechargeStuff& tier)
{
    const bool isFirst = index == 0;
    const float x = BarX + FirstTierX + TierStep * index;
    const std::string picture = isFirst ? "Pay/firstChargeButton" : "Pay/little";
    put(strip, Sprite::create("Pay/gap.png")).at(x, 80);

    UIGButton* box = button(picture + "_normal.png", this, [=, this] { onSelectButton(index); });
    put(strip, box).anchor(0.5f, 0).at(x, 8);
    Node* mark = m_marks.emplace_back(put(box, Node::create()).center());
    put(mark, Sprite::create(picture + "_select.png"));
    addGlow(mark, isFirst ? FirstTierGlow : TierGlow, {});
    caption(box, isFirst ? text(RechargeText::FirstTier) : std::to_string(tier.money), isFirst ? 24 : 20);
}

void RechargeUI::onSelectButton(int index)
{
    m_selected = index;
    for (int other = 0; other < int(m_marks.size()); ++other) m_marks[other]->setVisible(other == index);

    const bool canClaim = canReceiveReward(index);
    m_claimButton->setEnableTouch(canClaim, true);
    m_claimCaption->setColor(canClaim ? Pale : Color3{125, 125, 125});
    Placed(m_claimedMark).visible(record().isClaimed(index));
    if (m_bar) m_bar->setValue(getRechargeProgress(tiers(), record().getTotal()));

    m_rewards->removeAllChildren();
    if (const auto tier = tiers().find(index); tier != tiers().end()) __showRewardData(tier->second);
}

void RechargeUI::__showRewardData(const RechargeStuff& tier)
{
    if (tier.value > 0)
        put(m_rewards, digitPictures(tier.value, "Pay/count/%d.png", -6)).anchor(0.5f, 1).at(289, 284);

    RewardGrid* grid = RewardGrid::create(getPlayersRewards(tier), {.columns = 5, .gap = {26, 6}});
    put(m_rewards, grid).anchor(0, 1).at(85, 229);
    for (RewardSlot* slot : grid->getSlots())
    {
        const ItemFrame* item = slot->getItemFrame();
        if (item && getItemQualityById(item->getItemId()) >= EItemQuality::Gold)
            addGlow(grid, FinestRewardGlow, getNodeMidPoint(slot));
    }
}

void RechargeUI::onReceiveButtonUp()
{
    if (m_selected == 0)
        ask(MessageId::FirstRechargeReward);
    else
        ask(MessageId::RechargeReward, m_selected);
}
