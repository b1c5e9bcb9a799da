/*
 * Offers four kinds of wish, with a rest between wishes that the player can wait out, pay to end,
 * or pay to skip beforehand. The steps and the rest are kept in the player's record and the world,
 * while the window itself holds little more than the tick for paying and a flag for the end. That
 * lets showState rebuild the line under the tree at any moment. A tap goes through makeWish to the
 * server and comes back to onResult or onRefused. When no wish is left, closeSoon blocks further
 * ones and closes the window shortly after.
 */
#include "ui/Activities/luck/CWishTree.h"

#include "common/Notices.h"
#include "common/nodes/NodeEffects.h"
#include "common/text/TimeText.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/Money.h"
#include "game/tables/ItemTables.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Refusal.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/PrayTreeProto.pb.h"
#include "ui/Activities/luck/LotteryTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/figures/Flipbook.h"
#include "ui/widgets/notices/BriefTip.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Line.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

// The kind is the number sent to the server and doesn't follow the order on the screen. The
// picture's name yields two files, such as hp.png and, for the pressed button, hpon.png.
struct CWishTree::Wish
{
    int kind;
    const char* picture;
    int caption, guideElement;
};

namespace
{
constexpr UI_Enum Window = GuideWindow::WishTree;
constexpr Point TreeMiddle{308, 270};
constexpr Color3 Celery{225, 216, 113};
constexpr int WishTreeCooldown = 114;   // its number among the cooldowns that can be cleared
constexpr int ClearRestQuestion = 3, WishSound = 30009, LastWishWithRest = 9;

constexpr Refusal UnknownWish{MessageId::Wish, 1}, AllWished{MessageId::Wish, 2}, NoGold{MessageId::Wish, 3},
    NoUsesLeft{MessageId::Wish, 4}, StillResting{MessageId::Wish, 5}, NoRoom{MessageId::Wish, 6};

int restLeft()
{
    return World::getInstance()->getWishTreeCDsecond();
}

// Taking one second off before the division keeps full minutes from counting twice: 60 seconds
// cost 2 and 61 cost 4. No rest costs nothing.
int priceOf(int seconds)   // two for each minute that is begun
{
    return seconds > 0 ? 2 * ((seconds - 1) / 60 + 1) : 0;
}

// Flag 0 gives the plain text. With flag 1 the type, from 1 to 5, picks the wish at type - 1, so
// the array has to keep the order of the server's types. Anything else gives an empty opening, and
// the summary is then just the list of gains.
std::string openingOf(const proto::PrayTree::PrayTree& result)
{
    using namespace WishText;
    constexpr int Wishes[] = {SilverWish, StarWish, ThirdWish, EnergyWish, GiftWish};
    if (result.flag() == 0) return text(PlainWish) + text(PlainGain);
    if (result.flag() != 1 || result.type() < 1 || result.type() > int(std::size(Wishes))) return "";
    return text(Wishes[result.type() - 1]) + text(result.type() == 1 ? SilverGain : Gain);
}

std::string summaryOf(const proto::PrayTree::PrayTree& result)
{
    std::string gains;
    // The comma depends on the text so far and not on the position, so an unknown item at the
    // front leaves no comma at the start.
    for (const auto& gain : result.praytreelist())
        if (const BaseProperty_Data* item = getBasePropData(gain.id()))
            gains += formatText("%s%s %d", gains.empty() ? "" : ", ", item->name, gain.number());
    return openingOf(result) + gains;
}
}

void ShowWishTreeAuto()
{
    if (!player().wishTreeLoaded) return showBriefTip(text(WishText::NotLoaded));
    if (player().wishTreeStep == player().wishTreeTotalTimes)
    {
        tell(MessageId::WishTree);   // a new day may have begun: then he taps again
        return showBriefTip(text(WishText::AllWished));
    }
    openInScene(CWishTree::create(), SceneTag::FeaturePanel);
}

bool CWishTree::IsShow()
{
    return player().wishTreeLoaded && player().wishTreeStep < player().wishTreeTotalTimes;
}

// The rest is the sum of the numbers from 1 to the wish: 1, 3, 6 and so on, up to 9 * 10 / 2 = 45
// for wish 9. Outside 0 to 9 it is 0.
int CWishTree::GetCDSecondByTimes(int wish)
{
    return wish >= 0 && wish <= LastWishWithRest ? wish * (wish + 1) / 2 : 0;
}

CWishTree* CWishTree::create()
{
    return created(new CWishTree);
}

bool CWishTree::init()
{
    // Static, because the buttons' handlers keep references to these entries and use them long
    // after init has returned.
    static constexpr Wish Wishes[] = {
        {4, "hp", WishText::Energy, 801},
        {2, "startjewel", WishText::StarStones, 802},
        {1, "gold", WishText::Silver, 803},
        {5, "gift", WishText::Gift, 804}};

    if (!DialogFrame::init({616, 620}, text(WishText::Title), {30, Saffron}, {.close = PanelCorner}))
        return false;
    Placed(getTitle()).anchor(0, 0).at(263, 553);
    tutorial().AddUI(this, Window);
    announceEnd();
    // Comes before m_tips is made, so that the tips lie over the dark strip at the foot of the
    // picture.
    addTree();
    m_tips = put(this, Node::create());
    m_count = put(this, outlined("", 20, {221, 129, 0})).anchor(0, 0).at(64, 473);
    for (std::size_t index = 0; index < std::size(Wishes); ++index) addWish(Wishes[index], 28 + 153 * index);
    addNotice();
    CommonHelpButton::create(this, CommonHelpButton::Square, CommonHelpButton::WishTree, {507, 568});
    tutorial().AddUIElement(
        nullptr, this, Rect{725, 556, 50, 50}, ElementKind::Marker, Window, GuideElement::Close);
    showState();

    listen(WishTreeNotice::Wish, &CWishTree::onResult);
    listen(WishTreeNotice::Refused, &CWishTree::onRefused);
    listen(WishTreeNotice::CooldownCleared, &CWishTree::onRestCleared);
    // Starts the calls of update, without which the countdown would stand still.
    scheduleUpdate();
    return true;
}

void CWishTree::addTree()
{
    const Node* picture =
        put(this, orRoom(Sprite::create("WishTree/wishtreebg.jpg"), {566, 500})).at(TreeMiddle);
    const Rect box = picture->boundingBox();
    put(this, Flipbook::create("WishTree/0%d.png", 0, 11)).at(TreeMiddle);
    // The frame reaches 2 beyond the picture on each side, hence 4 more in width and height.
    putBox(this, {box.x - 2, box.y - 2, box.width + 4, box.height + 4}, "WishTree/BgBox.png");
    put(this, ColorLayer::create({Black, 150}, box.width, 60)).at(box.x, box.y);
}

void CWishTree::addWish(const Wish& wish, float x)
{
    const std::string normal = formatText("WishTree/%s.png", wish.picture);
    const std::string pressed = formatText("WishTree/%son.png", wish.picture);
    UIGButton* choice =
        put(this, button(normal, pressed, this, [this, &wish] { makeWish(wish); })).anchor(0, 0).at(x, 131);
    put(choice, label(text(wish.caption), 18, Bright))
        .anchor(0.5f, 0)
        .at(choice->getContentSize().width / 2, -20);
    tutorial().AddUIElement(nullptr, choice, ElementKind::Button, Window, wish.guideElement);
}

void CWishTree::addNotice()
{
    const int notice = player().playerVip.isVip ? WishText::VipNotice : WishText::Notice;
    Sprite* strip = orRoom(stretched("boardcastMsgBG.png", {516, 0}), {516, 39});
    put(this, strip).anchor(0, 0).at(50, 390);
    put(strip, outlined(text(notice), 18, Yellow)).center();
}

void CWishTree::showState()
{
    m_count->setText(formatText(WishText::Count, player().wishTreeStep, player().wishTreeTotalTimes));
    m_tips->removeAllChildren();
    // The label went with the children of m_tips, so update must not find the old pointer.
    m_restLeft = nullptr;
    // The order matters: VIP players have no rest to see, and the tick box is offered only while
    // no rest is running. From step 9 on there is no box, so the tick is taken off, as the player
    // couldn't do it himself any more.
    if (player().playerVip.isVip)
        showVipTips();
    else if (player().wishTreeStep >= LastWishWithRest)
        m_paysGold = false;
    else if (restLeft() > 0)
        showRest();
    else
        showTickBox();
}

void CWishTree::showVipTips()
{
    put(m_tips, label(text(WishText::VipNoRest), 20, Celery)).anchor(0.5f, 0).at(301, 55);
    put(m_tips, label(text(WishText::VipNoCost), 20, Celery)).anchor(0.5f, 0).at(304, 33);
}

void CWishTree::showRest()
{
    const std::string resting =
        formatText(WishText::Resting, player().wishTreeStep, player().wishTreeTotalTimes);
    // Setting this pointer is what makes update begin to count down.
    m_restLeft = label(minutesText(restLeft()), 18, White);
    const Node* line = put(m_tips, Line::create({label(resting, 18, Celery), m_restLeft}, 15)).at(168, 33);
    put(m_tips,
        button("Mining/SpeedUpNormal.png", "Mining/SpeedUpSelect.png", this, &CWishTree::offerToClearRest))
        .anchor(0, 0)
        .at(line->boundingBox().right() + 15, 22);
}

void CWishTree::showTickBox()
{
    // The tick lives in m_paysGold and not in the node, so it survives the rebuilding.
    const auto flip = [this] {
        m_paysGold = !m_paysGold;
        showState();
    };
    put(m_tips, button("PublicResource/CheckBox/CheckBoxOnCheck.png", this, flip)).anchor(0, 0).at(108, 30);
    if (m_paysGold) putPicture(m_tips, "PublicResource/CheckBox/CheckTick.png").at(108, 30);
    // The price is that of the rest which the next wish would bring. makeWish checks the gold
    // against the same value.
    put(m_tips, label(formatText(WishText::SkipRest, priceOf(player().wishTreeNextCd)), 28, Celery))
        .anchor(0, 0)
        .at(168, 33);
}

// Does nothing unless a countdown is shown. At its end showState replaces the countdown and clears
// the pointer, so the change happens once.
void CWishTree::update(float)
{
    if (!m_restLeft) return;
    if (restLeft() > 0)
        m_restLeft->setText(minutesText(restLeft()));
    else
        showState();
}

void CWishTree::makeWish(const Wish& wish)
{
    // Drops taps that come after the last wish, while the window still waits to close.
    if (m_isOver) return;
    // During a rest a tap on a wish leads to the offer to end the rest, and no wish is sent.
    if (restLeft() > 0) return offerToClearRest();
    if (m_paysGold && !Money::anyGold().isEnough(priceOf(player().wishTreeNextCd)))
    {
        // With the tick gone, the next tap makes a wish without paying instead of ending here
        // again.
        m_paysGold = false;
        showState();
        return ShowDepositGold();
    }
    ask(MessageId::Wish, wish.kind, int(m_paysGold));
    // Reached only when a wish was really sent, so the tutorial doesn't move on after a tap that
    // came to nothing.
    tutorial().SetClickUIElement(Window, wish.guideElement);
}

void CWishTree::offerToClearRest()
{
    if (restLeft() <= 0) return;
    Node* question = Placed(Node::create()).size(300, 100);
    // The price is worked out when the question opens and doesn't fall while it stays open.
    put(question, label(formatText(WishText::ClearRestFor, priceOf(restLeft())), 28, White))
        .anchor(0, 0)
        .at(-45, 70);
    put(question, label(text(WishText::ClearRestHint), 28, White)).anchor(0, 0).at(-72, 22);
    ShowMsgBox(
        question, text(Text::Notice), MsgBox::OkCancel,
        {.ok = {this, &CWishTree::clearRest}, .consumptionTag = ClearRestQuestion});
}

void CWishTree::clearRest()
{
    // The rest may have run out while the question was open. Then there is nothing left to pay
    // for, and no request goes out.
    if (restLeft() <= 0) return showBriefTip(text(WishText::RestIsOver), Green);
    askWithin(30, MessageId::ClearCooldown, WishTreeCooldown);
}

// The reply doesn't tell the tree's new state.
void CWishTree::onRestCleared()
{
    ask(MessageId::WishTree);
}

void CWishTree::onResult(const CReadNetData& packet)
{
    const auto result = packet.parse<proto::PrayTree::PrayTree>();
    showBriefTip(summaryOf(result), Green);
    playSound(WishSound);

    // The step is taken from the reply itself, and only the total from the record.
    m_isOver = result.step() >= player().wishTreeTotalTimes;
    showState();
    // A second tap would pay for the end of the rest.
    if (restLeft() > 0) put(this, DoubleTapGuard::create());
    // The flag set above already blocks further wishes while this box waits for its button.
    if (m_isOver)
        ShowMsgBox(
            text(WishText::LastWish), text(Text::Notice), MsgBox::Ok, {.ok = {this, &CWishTree::closeSoon}});
}

void CWishTree::onRefused(const CReadNetData& packet)
{
    // The two refusals that mean no more wishes also close the window. The others leave it open,
    // and a code that isn't listed changes nothing.
    switch (packet.getErrCode())
    {
    case UnknownWish:
        return ShowTexttip(text(WishText::Refused), Red, WarningTip);
    case AllWished:
        ShowTexttip(text(WishText::LastWish), Red, WarningTip);
        return closeSoon();
    case NoGold:
        // Takes the tick off as makeWish does, for the case that the server finds too little gold
        // where the check here passed.
        m_paysGold = false;
        showState();
        return ShowDepositGold();
    case NoUsesLeft:
        showNotice(text(WishText::NoUsesLeft));
        return closeSoon();
    case StillResting:
        return ShowTexttip(text(WishText::StillResting), Green, WarningTip, {480, 320}, 0, 2, 0, 150);
    case NoRoom:
        return ShowTexttip(text(WishText::NoRoom), Green, WarningTip, {480, 320}, 0, 2, 0, 150);
    }
}

// The flag is set at once and the window goes 0.2 seconds later, so taps in between are ignored
// and the calling handler can finish first.
void CWishTree::closeSoon()
{
    m_isOver = true;
    scheduleOnce(&CWishTree::vanish, 0.2f);
}

void CWishTree::close()
{
    // The tutorial hears of the closing while the window is still there.
    tutorial().SetClickUIElement(Window, GuideElement::Close);
    DialogFrame::close();
}
