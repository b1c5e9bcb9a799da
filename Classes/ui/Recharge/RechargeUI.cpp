/*
 * Builds the window of recharge rewards and keeps it in step with the player's record. The layout
 * is made once in init, and onSelectButton then redraws what depends on the chosen tier: marks,
 * claim button, hint, bar and rewards. Both a tap on a tier and RechargeNotice::Changed end there,
 * so a new total or claim shows without rebuilding the strip. A tier's index, its id and its place
 * in m_marks are the same number.
 */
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
#include "ui/widgets/Effects.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/numbers/ProgressBar.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int FirstTierGlow = 180, TierGlow = 172;
constexpr Size StripView{866, 100};
constexpr Point RewardBox{45, 45};
// The strip and getRechargeProgress must agree: 100 units of progress take TierStep, 150 pixels,
// so the first tier's 70 units take 105, which is FirstTierX.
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

Label* outlinedCaption(Node* button, int textId)
{
    Label* words = caption(button, text(textId));
    words->setOutline(2);
    return words;
}

// The last one that can be claimed, or else the next one to reach.
int tierToShowFirst()
{
    const int last = int(tiers().size()) - 1;
    // From the top down, so that of tiers 1 and 2, both open to claim, 2 is shown.
    for (int id = last; id >= 0; --id)
        if (canReceiveReward(id)) return id;
    // Nothing to claim: with 0 and 1 claimed this stops at 2, and with all claimed at the last. An
    // empty table gives 0.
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
    const auto [width, height] = getContentSize();
    Placed(getTitle()).anchor(0.5f, 0.5f).at(width / 2, height - 55);
    putBox(this, {40, 40, 880, 480});
    putBox(this, {42, 337, 876, 183}, "FrameUnselectSmallIcon.png");

    UIGButton* recharge = put(this, rechargeButton()).at(695, 170);
    setCaption(recharge, "");
    outlinedCaption(recharge, RechargeText::Recharge);
    m_claimButton = put(this, textButton("", {this, &RechargeUI::onReceiveButtonUp})).at(695, 80);
    m_claimCaption = outlinedCaption(m_claimButton, RechargeText::Claim);

    // The choice comes before addStrip, which scrolls to it, and __reSelect after all the parts,
    // since it writes to them.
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
    const Rect box = getNodeRect(putPicture(this, "Pay/itemBox.png", {620, 286}).at(RewardBox));
    const Rect title =
        getNodeRect(putPicture(this, "Pay/title01.png", {260, 22}).at(box.x + 128, box.top() - 22));
    // The place is kept because __showRewardData sets the digits of the value by this picture.
    m_costTitle = getNodeRect(
        putPicture(this, "Pay/costTitle.png", {172, 50}).anchor(0, 1).at(title.x + 30, title.y - 10));
    const Rect coins =
        getNodeRect(putPicture(this, "Pay/rewardIcon.png").at(title.right() - 2, title.y - 23));
    m_claimedMark = putPicture(this, "Pay/hasreceived.png").at(coins.right() + 40, coins.y - 32);
    // Holds only what changes with the tier, so it can be emptied without touching the pictures
    // around it.
    put(this, m_rewards = Node::create());
}

void RechargeUI::addHeadings()
{
    const auto add = [this](const char* left, const char* right) {
        Sprite* first = orRoom(Sprite::create(left), {250, 30});
        return put(this, Line::create({first, Sprite::create(right)}, 0, Line::AtFoot));
    };
    const float height = add("Pay/title03.png", "Pay/title02.png").at(50, 477)->getContentSize().height;
    add("Pay/title04.png", "Pay/title05.png").at(50, 477 - height - 3);
    m_nextTierHint = put(this, outlined("", 22, Orange, 2))
                         .anchor(1, 1)
                         .at(getContentSize().width - 60, getContentSize().height - 130);
}

void RechargeUI::addStrip()
{
    // One step more than there are tiers leaves room beyond the last one: 8 tiers make a strip of
    // 1350 and a bar of 900 units.
    const int steps = int(tiers().size()) + 1;
    const float width = TierStep * steps;
    Node* strip = Placed(Node::create()).size(width, StripView.height);
    const Size fill = pictureSize("Pay/progressFilt.png", {30, 14});
    m_bar = ProgressBar::create(
        orRoom(stretched("Pay/progressBottom.png", {width, 0}), {width, 20}),
        gen9Sprite(
            "Pay/progressFilt.png", {0, 0, fill.width, fill.height}, {3, 1, fill.width - 6, fill.height - 2},
            {width - 10, fill.height}),
        100 * steps, 0, {5, 3});
    put(strip, m_bar).anchor(0, 0).at(BarX, 70)->addHead("Pay/progressLightPoint.png");
    // addTier appends to m_marks, so its size before each call is the index of the new tier.
    for (const auto& [id, tier] : tiers()) addTier(strip, int(m_marks.size()), tier);

    ScrollView* view = put(this, ScrollView::create(StripView, strip)).at(44, 345).priority(-1);
    view->setDirection(ScrollView::Horizontal);
    // Puts the chosen tier in the middle of the view. For id 4 among 8 tiers that is 10 + 105 +
    // 600 - 433 = 282, within the limit of 1350 - 866 = 484. The strip moves left, hence the minus
    // below.
    const float toMiddle = BarX + FirstTierX + TierStep * m_selected - StripView.width / 2;
    view->scrollTo({-std::min(std::max(toMiddle, 0.f), width - StripView.width), 0});
}

void RechargeUI::addTier(Node* strip, int index, const RechargeStuff& tier)
{
    const bool isFirst = index == 0;
    const float x = BarX + FirstTierX + TierStep * index;
    const std::string picture = isFirst ? "Pay/firstChargeButton" : "Pay/little";
    put(strip, Sprite::create("Pay/gap.png"))
        .at(x, 70 + pictureSize("Pay/progressBottom.png", {60, 20}).height / 2);

    const std::string closed = picture + "_normal.png";
    const auto [width, height] = pictureSize(closed);
    Node* look = Placed(Node::create()).size(1.1f * width, 1.1f * height);   // a tap may miss it by a little
    put(look, Sprite::create(closed)).center();
    // The index is copied into the handler, which runs after this call has returned.
    UIGButton* box =
        put(strip, UIGButton::create(look)).anchor(0.5f, 0.5f).at(x, 8 + height / 2).click(this, [=, this] {
            onSelectButton(index);
        });
    box->setTouchScale(1);
    // The mark lies over the normal picture and carries the selected one with its glow;
    // onSelectButton shows just one of the marks.
    Node* mark = m_marks.emplace_back(put(box, Node::create()).center());
    put(mark, Sprite::create(picture + "_select.png"));
    putEffect(mark, isFirst ? FirstTierGlow : TierGlow, {});
    caption(box, isFirst ? text(RechargeText::FirstTier) : std::to_string(tier.money), isFirst ? 24 : 20);
}

void RechargeUI::onSelectButton(int index)
{
    m_selected = index;
    for (int other = 0; other < int(m_marks.size()); ++other) m_marks[other]->setVisible(other == index);

    const bool canClaim = canReceiveReward(index);
    m_claimButton->setEnableTouch(canClaim, true);
    m_claimCaption->setColor(canClaim ? Pale : Grey);
    Placed(m_claimedMark).visible(record().isClaimed(index));
    m_nextTierHint->setText(getNextTierHint(tiers(), record().getTotal()));
    if (m_bar) m_bar->setValue(getRechargeProgress(tiers(), record().getTotal()));

    m_rewards->removeAllChildren();
    // An index without a tier, as with an empty table, leaves the rewards empty.
    if (const auto tier = tiers().find(index); tier != tiers().end()) __showRewardData(tier->second);
}

void RechargeUI::__showRewardData(const RechargeStuff& tier)
{
    if (tier.value > 0)
        put(m_rewards, digitPictures(tier.value, "Pay/count/%d.png", -6))
            .anchor(0.5f, 1)
            .at(m_costTitle.x + 58 + pictureSize("Pay/count/0.png", {28, 34}).width,
                m_costTitle.middle().y + 16);

    const Size slotSize = itemSlotSize();
    // Columns come every 110 and rows every 90 whatever the slot's size: a slot 80 wide gets a gap
    // of 30.
    const Size gap{110 - slotSize.width, 90 - slotSize.height};
    RewardGrid* grid = RewardGrid::create(getPlayersRewards(tier), {.columns = 5, .gap = gap});
    put(m_rewards, grid).anchor(0, 1).at(RewardBox + Point{40, 100 + slotSize.height});
    for (RewardSlot* slot : grid->getSlots())
    {
        const ItemFrame* item = slot->getItemFrame();
        if (item && getItemQualityById(item->getItemId()) >= EItemQuality::Gold)
            putEffect(grid, FinestRewardGlow, getNodeMidPoint(slot));
    }
}

void RechargeUI::onReceiveButtonUp()
{
    // The first recharge has a message of its own, without an id. Nothing is marked as claimed
    // here; the display waits for RechargeNotice::Changed.
    if (m_selected == 0)
        ask(MessageId::FirstRechargeReward);
    else
        ask(MessageId::RechargeReward, m_selected);
}
