/*
 * Runs a window that lights stars on a ring and pays out stones for them, with the server deciding
 * each result. A click on the ring's buttons leads to a request, and onState, onGained and
 * onRefused change what is shown when the answer arrives. The number of stars lit on the ring
 * decides which buttons appear and which entry of the reward table is quoted. The ring has to
 * exist before the buttons are added, as they ask it for that number.
 */
#include "ui/Activities/luck/CallOfStar.h"

#include "common/Notices.h"
#include "common/files/XmlFile.h"
#include "common/text/ToInt.h"
#include "engine/base/MessageBox.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Activities/luck/LotteryTexts.h"
#include "ui/Activities/luck/StarRing.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/StarSigns/StarPanel.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/RefusalText.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr UI_Enum Window = GuideWindow::StarSummoning;
constexpr float MiddleX = 341, ButtonWidth = 198, WaitSeconds = 15;
// The summon button starts at 341 - 99 = 242, in the middle. The pair starts at 118 and 366, which
// leaves 25 free on each side of 341.
constexpr float SummonX = MiddleX - ButtonWidth / 2, CollectX = MiddleX - ButtonWidth - 25,
                LuckX = MiddleX + 25;
constexpr int SummonElement = 932, LuckyElement = 933, PaidLuckElement = 934;
constexpr int PaidLuckQuestion = 10, SummonSound = 30010;
constexpr Refusal CollectFirst{MessageId::SummonStar, 2}, NoSummons{MessageId::SummonStar, 3},
    NoGold{MessageId::ConfirmStar, 2};

constexpr RefusalText Refusals[] = {
    {{MessageId::StarSummoning, 1}, StarText::NotOpen},
    {{MessageId::SummonStar, 1}, StarText::SummonRefused},
    {CollectFirst, StarText::CollectFirst},
    {NoSummons, StarText::NoSummons},
    {{MessageId::ConfirmStar, 1}, StarText::SummonFirst},
    {{MessageId::ConfirmStar, 4}, StarText::NoMoreLuck},
};

// The reply waited for may have another id than the request: SummonStar is answered by
// StarSummoning, while CollectStar is answered by its own id.
void requestAndAwait(MessageId::Id message, MessageId::Id reply)
{
    tell(message);
    LoadingManager::Instance()->Enter(nullptr, reply, WaitSeconds, message);
}

// The string holds one character for each slot, slot 0 first: "110000000" lights slots 0 and 1. A
// string of another length gives no stars at all, which also keeps the loop from reading past its
// end.
StarRing::Stars readStars(const std::string& digits)
{
    StarRing::Stars stars;
    if (digits.size() != stars.size()) return stars;
    for (std::size_t slot = 0; slot < stars.size(); ++slot) stars[slot] = digits[slot] == '1';
    return stars;
}
}

CallOfStar* CallOfStar::create()
{
    return created(new CallOfStar);
}

bool CallOfStar::init()
{
    const TextStyle style{32, Lemon};
    if (!readRewards() || !DialogFrame::init({682, 600}, text(StarText::Title), style, {.close = {0, 13}}))
        return false;
    Placed(getTitle()).anchor(0.5f, 1).at(MiddleX, 565);
    tutorial().AddUI(this, Window);
    tutorial().AddUIElement(nullptr, getCloseButton(), ElementKind::Button, Window, GuideElement::Close);
    announceEnd();

    putSheetPicture(this, "starBG.png").at(13, 12);
    m_ring = put(this, StarRing::create()).at(MiddleX, 300);
    const Rect closeButton = getCloseButton()->boundingBox();
    CommonHelpButton::create(
        this, CommonHelpButton::Square, CommonHelpButton::StarSummoning,
        {closeButton.x - 30, closeButton.y + 41});
    addCounts();
    addButtons();
    m_reward = put(this, label("", 21, Bright)).anchor(0, 0);
    m_hint = put(this, label("", 21, Bright))
                 .anchor(0.5f, 0)
                 .at(MiddleX, std::max(62.0f, 13 + buttonSize().height));

    listen(UiNotice::StarStones, &CallOfStar::showStones);
    listen(UiNotice::StarSummoning, &CallOfStar::onState);
    listen(UiNotice::CollectStar, &CallOfStar::onGained);
    listen(UiNotice::StarSummoningRefused, &CallOfStar::onRefused);
    requestAndAwait(MessageId::StarSummoning, MessageId::StarSummoning);
    // This comes at 16 seconds, one after the wait for the reply runs out.
    scheduleOnce(&CallOfStar::closeWithoutState, WaitSeconds + 1);
    return true;
}

// Stars that are lit but not yet collected count too, even when no summons is left.
bool CallOfStar::hasStarsLeft()
{
    return player().callStarValues.left > 0 || player().callStarValues.lit > 0;
}

bool CallOfStar::readRewards()
{
    const XmlDocument file = OpenXmlFile("config/star.xml");
    if (!file) showNativeMessageBox(text(StarText::TableMissing), text(Text::Notice));
    const xmlNode* root = xmlDocGetRootElement(file.get());
    if (!root || !xmlStrEqual(root->name, BAD_CAST "Star")) return false;
    for (const xmlNode* group : childrenOf(root, "zixing"))
        for (const xmlNode* row : childrenOf(group))
            if (const auto stones = attributeOf(row, "xingshi")) m_rewards.push_back(ToInt(*stones));
    // Exactly nine entries remain: missing ones become 0 and surplus ones are dropped. showReward
    // relies on this when it takes m_rewards[lit - 1] for one to nine stars.
    m_rewards.resize(StarRing::Slots);
    return true;
}

void CallOfStar::addCounts()
{
    float top = 500;
    const auto add = [&](int words, int count) {
        Label* value = label(std::to_string(count), 21, Parchment);
        const Node* line =
            put(this, Line::create({label(text(words), 21, Parchment), value})).anchor(0, 1).at(25, top);
        top = line->boundingBox().y - 15;
        return value;
    };
    m_stones = add(StarText::StarStones, 0);
    showStones();
    m_luckCount = add(StarText::FreeLuck, 0);
    m_summonCount = add(StarText::SummonsLeft, 0);
}

void CallOfStar::showStones()
{
    m_stones->setText(std::to_string(player().starStone));
}

void CallOfStar::addButtons()
{
    m_summon = addButton(StarText::Summon, SummonX, &CallOfStar::onCallStar, SummonElement);
    m_collect = addButton(StarText::Collect, CollectX, &CallOfStar::onGain);
    m_lucky = addButton(StarText::Lucky, LuckX, &CallOfStar::onLucky, LuckyElement);
    m_paidLuck = addButton(StarText::PaidLuck, LuckX, &CallOfStar::onAllLucky, PaidLuckElement);
    showButtons();
}

// A click is dropped while the ring is busy. With guideElement left at 0, as for the collect
// button, the button is not registered with the tutorial.
UIGButton* CallOfStar::addButton(int caption, float x, void (CallOfStar::*click)(), int guideElement)
{
    const auto whenReady = [this, click] {
        if (!m_ring->isBusy()) (this->*click)();
    };
    UIGButton* added = put(this, textButton(text(caption), {this, whenReady})).at(x, 12);
    if (guideElement) tutorial().AddUIElement(nullptr, added, ElementKind::Button, Window, guideElement);
    return added;
}

// With no star lit only the summon button shows. One to eight stars bring collecting on the left
// and luck on the right, free or paid by m_freeLuck; with nine, collecting moves to the middle and
// luck disappears.
void CallOfStar::showButtons()
{
    const int lit = m_ring->getLitCount();
    const bool wantsLuck = lit > 0 && lit < StarRing::Slots;
    Placed(m_summon).visible(lit == 0);
    Placed(m_collect).visible(lit > 0).at(lit == StarRing::Slots ? SummonX : CollectX, 12);
    Placed(m_lucky).visible(wantsLuck && m_freeLuck > 0);
    Placed(m_paidLuck).visible(wantsLuck && m_freeLuck <= 0);
}

void CallOfStar::showReward()
{
    const int lit = m_ring->getLitCount();
    // Up to six stars share one name. Eight give 1322 + 2 = 1324 and the stones in m_rewards[7].
    const int name = StarText::FewStars + std::max(lit - 6, 0);
    m_reward->setText(lit ? formatText(StarText::Reward, text(name), m_rewards[lit - 1]) : "");
    m_hint->setText(lit ? text(lit == StarRing::Slots ? StarText::AllLit : StarText::TryLuck) : "");
    // The hint is centred, so its left edge depends on its words; the reward can be lined up with
    // it only after they are set.
    m_reward->setPosition(m_hint->boundingBox().x, m_hint->getPositionY() + 35);
}

// It must follow showButtons, which would bring the summon button back while no star is lit.
void CallOfStar::showWayToStarSigns()
{
    Placed(m_summon).visible(false);
    put(this, label(text(StarText::NoneLeft), 25, Bright)).anchor(0.5f, 0).at(MiddleX, 72);
    UIGButton* link = UIGButton::create(label(text(StarText::ToStarSigns), 25, {10, 255, 10}));
    Placed(link).click(this, &CallOfStar::openStarSigns);
    put(link, ColorLayer::create({Green, 255}, std::min(link->getContentSize().width, 400.f), 2)).at(0, -2);
    if (!put(this, link).anchor(0.5f, 0).at(MiddleX + 18, 23)) return;
    put(this, Sprite::create("Npc/Direct.png")).anchor(1, 0).at(link->boundingBox().x - 15, 23);
}

void CallOfStar::openStarSigns()
{
    removeFromParent();
    placeWindow(StarPanel::create(), {});
}

// What answers a summons is the new state.
void CallOfStar::onCallStar()
{
    tutorial().SetClickUIElement(Window, SummonElement);
    // From now on onState lets fresh stars flare up. Stars already there when the window opens
    // only begin to twinkle.
    m_hasCalled = true;
    requestAndAwait(MessageId::SummonStar, MessageId::StarSummoning);
    playSound(SummonSound);
}

void CallOfStar::onGain()
{
    requestAndAwait(MessageId::CollectStar, MessageId::CollectStar);
    m_ring->hideTwinkles();
}

void CallOfStar::onLucky()
{
    askForLuck();
    tutorial().SetClickUIElement(Window, LuckyElement);
}

void CallOfStar::onAllLucky()
{
    ShowMsgBox(
        text(StarText::PayForLuck), text(StarText::PaidLuck), MsgBox::OkCancel,
        {.ok = {this, &CallOfStar::askForLuck}, .consumptionTag = PaidLuckQuestion});
}

void CallOfStar::askForLuck()
{
    ask(MessageId::ConfirmStar);
    m_hasCalled = true;
}

void CallOfStar::onState(const CReadNetData& packet)
{
    // Luck is answered by a new state, so ConfirmStar is reported to the loading manager from
    // here.
    LoadingManager::Instance()->OnMsg(MessageId::ConfirmStar, 0);
    m_hasState = true;
    std::string digits;
    packet.read(m_summonsLeft, m_freeLuck, digits);
    m_summonCount->setText(std::to_string(m_summonsLeft));
    m_luckCount->setText(std::to_string(m_freeLuck));

    const StarRing::Stars stars = readStars(digits);
    // A state without stars does not start the ring, which would otherwise turn busy for nothing.
    if (stars.any()) m_ring->light(stars, m_hasCalled);
    if (m_ring->getLitCount() == 0) return;
    showButtons();
    showReward();
}

// The ring is cleared first, since showButtons and showReward read its count. The player's record
// is set before the notice, so that a listener asking hasStarsLeft gets the new answer.
void CallOfStar::onGained(const CReadNetData& packet)
{
    int stones = 0;
    packet.read(stones);
    ShowTexttip(formatText(StarText::Gained, stones), Green, ConfirmationTip);
    m_ring->clear();
    showButtons();
    showReward();
    if (m_summonsLeft == 0) showWayToStarSigns();
    player().callStarValues.lit = 0;
    notify(UiNotice::DailyRewards);
}

void CallOfStar::onRefused(int error)
{
    if (const auto reason = findRefusal(Refusals, error))
        ShowMsgBox(*reason, text(Text::Attention), MsgBox::Ok);
    if (error == NoGold) ShowDepositGold();
    if (error == NoSummons) m_summonCount->setText("0");
    // The server holds stars that the ring may not show, so the buttons are switched by hand
    // instead of by showButtons, which goes by the ring.
    if (error != CollectFirst) return;
    Placed(m_summon).visible(false);
    Placed(m_collect).visible(true);
}

void CallOfStar::closeWithoutState()
{
    if (!m_hasState) removeFromParent();
}

void CallOfStar::close()
{
    tutorial().SetClickUIElement(Window, GuideElement::Close);
    DialogFrame::close();
}
