/*
 * Shows the reward for a first recharge with its title, keywords and up to six items. Whether the
 * reward is ready decides between the button that leads to payment and the one that claims it.
 * Claiming only sends the request; the window stays until the notice for the same reward arrives.
 * The daily flag picks the texts, the offer, the player's state and the message, so it is set
 * before anything else.
 */
#include "ui/Recharge/FirstChargeUI.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/Mall/OfferPieces.h"
#include "ui/Pay/PayNotices.h"
#include "ui/Recharge/RechargeTexts.h"
#include "ui/Recharge/RechargeTiers.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/frames/UIGLayer.h"
#include "ui/widgets/items/RewardSlot.h"

namespace
{
enum LayoutTag
{
    RechargeItem = 4,
    TitleRow = 5,
    KeywordRow = 6,
    CloseItem = 13,
    FirstName = 14,
    FirstSlot = 20,
    TitleLabel = 27,
    ClaimItem = 28,
};

constexpr int Slots = 6, ButtonGlow = 167;
constexpr int BeforeMenu = -129;   // the slots of the layout are items of its menu
constexpr float RowWidth = 550;

// The request and the check of the notice both take the id from here, so they can't come to
// differ.
MessageId::Id rewardMessage(bool daily)
{
    return daily ? MessageId::DailyRechargeReward : MessageId::FirstRechargeReward;
}
}

FirstChargeUI* FirstChargeUI::create(bool daily)
{
    return created(new FirstChargeUI, daily);
}

bool FirstChargeUI::init(bool daily)
{
    m_daily = daily;
    if (!GameWindow::init(getScreenSize())) return false;
    if (!UIGLayer::LoadLayer(this, "Pay/FirstCharge.txt")) return false;
    if (auto* title = dynamic_cast<Label*>(getChildByTag(TitleLabel)))
    {
        title->setText(text(daily ? RechargeText::DailyTitle : RechargeText::FirstTitle));
        title->setFontSize(35);
    }
    bindButtons();

    const RechargeFirst& offer = *(daily ? getRechargeDailyFirstData() : getRechargeFirstData());
    fillRow(TitleRow, offer.title);
    fillRow(KeywordRow, offer.keyword);
    addRewards(offer.stuff);

    announceEnd();
    tutorial().AddUI(this, GuideWindow::FirstRecharge);
    listen(UiNotice::FirstRechargeTaken, &FirstChargeUI::onTaken);
    return true;
}

void FirstChargeUI::bindButtons()
{
    const auto item = [this](int tag) { return Placed(UIGLayer::getItem(this, tag)); };
    // The state is read once, as the window is built, and exactly one of the two buttons is made
    // visible by it.
    const bool isReady = (m_daily ? player().dailyFirstRecharge : player().firstRecharge).isReady;
    item(CloseItem).click(this, &FirstChargeUI::close);
    item(RechargeItem).click(this, &FirstChargeUI::onChargeBtnEvent).visible(!isReady);
    if (const Node* claim = item(ClaimItem).click(this, &FirstChargeUI::onGetBtnEvent).visible(isReady))
        putEffect(this, ButtonGlow, claim->getPosition());
}

void FirstChargeUI::fillRow(int containerTag, const std::vector<StrBuff>& pieces)
{
    Node* row = UIGLayer::getItem(this, containerTag);
    if (!row) return;
    int x = 0;
    for (const StrBuff& piece : pieces)
    {
        MultiFunctionalMessage* words = put(row, MultiFunctionalMessage::create()).anchor(0, 0).at(x, 5);
        // A piece without a size of its own gets 24.
        words->setFont("Arial", piece.size < 1 ? 24 : piece.size);
        words->setRectWidth(RowWidth);
        words->appendString(piece.text);
        // Pieces follow one another by their displayed width, with 5 after each, the last
        // included.
        x += int(words->getMaxMessageDisplayWidth()) + 5;
    }
    // Pieces 100 and 200 wide make x 310, which moves the row right by (550 - 310) / 2 = 120. The
    // shift adds to the present position, so a row should be filled only once.
    row->setPositionX(row->getPositionX() + int(RowWidth - x) / 2);
}

void FirstChargeUI::addRewards(const RechargeStuff& stuff)
{
    const std::vector<_ComRewardInfo> rewards = getPlayersRewards(stuff);
    // Rewards beyond the sixth aren't shown, as the layout's tags provide for six.
    for (int index = 0; index < std::min(int(rewards.size()), Slots); ++index)
    {
        const auto [itemId, count] = rewards[index];
        // Slot and name tags run in parallel: index 5 is slot 25 and name 19.
        const Node* slot = UIGLayer::getItem(this, FirstSlot + index);
        // A missing slot drops its reward's name as well, but the others still appear.
        if (!slot) continue;
        put(this, RewardSlot::create(itemId, count)).center().at(slot->getPosition()).priority(BeforeMenu);
        if (auto* name = dynamic_cast<Label*>(getChildByTag(FirstName + index)))
            name->setText(getItemNameById(itemId));
        // Only items of gold quality get the glow.
        if (getItemQualityById(itemId) == EItemQuality::Gold)
            putEffect(this, FinestRewardGlow, slot->getPosition());
    }
}

void FirstChargeUI::onChargeBtnEvent()
{
    close();
    notify(PayNotice::OpenPayList);
}

void FirstChargeUI::onGetBtnEvent()
{
    ask(rewardMessage(m_daily));
}

void FirstChargeUI::onTaken(int messageId)
{
    // The notice can be for the other first recharge reward too, so the id is compared before
    // closing.
    if (messageId == rewardMessage(m_daily)) close();
}
