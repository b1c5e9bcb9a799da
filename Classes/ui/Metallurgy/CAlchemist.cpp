/*
 * Runs the window where bound gold is turned into silver, once or in batches. The uses left are
 * read from the player's data; with the VIP level and m_table they give the number, price and gain
 * of the next use. A press goes through confirmUses, which asks first if the uses cost something,
 * and then through m_use, which holds back further ones until the reply. Results redraw the tip,
 * and refusals show a reason and may lock buttons.
 */
#include "ui/Metallurgy/CAlchemist.h"

#include "common/Notices.h"
#include "common/Saturated.h"
#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "engine/actions/Actions.h"
#include "game/guide/GuideResultManager.h"
#include "game/vip/VIPMediator.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "net/Refusal.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Mall/OfferPieces.h"
#include "ui/Metallurgy/MetallurgyTexts.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/figures/Flipbook.h"
#include "ui/widgets/frames/CommonBackGround.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/TextHelpers.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr Point Middle{480, 281};
constexpr int VipLevelForBatches = 5, ConsumptionTag = 5, CoinsSound = 30008;
constexpr int OnceElement = 801, AllElement = 802;   // of the guide

constexpr int AllUses = 0;
constexpr struct
{
    int caption, uses;
} Batches[] = {
    {MetallurgyText::Batch20, 20},
    {MetallurgyText::Batch50, 50},
    {MetallurgyText::Batch100, 100},
    {MetallurgyText::BatchAll, AllUses}};

// These two refusals lead to ShowDepositGold instead of a tip, so they are kept out of the table
// below.
constexpr Refusal OnceNeedsGold{MessageId::AlchemyOnce, 2}, BatchNeedsGold{MessageId::AlchemyAtOnce, 2};
// Pairs each refusal with its tip and the buttons it locks. Having no uses left locks both, while
// too few uses for a batch locks none, since a smaller batch may still go through.
constexpr struct
{
    Refusal reason;
    int tip;
    bool endsOnce, endsBatches;
} Refusals[] = {
    {{MessageId::AlchemyOnce, 1}, MetallurgyText::UsedUp, true, true},
    {{MessageId::AlchemyOnce, 3}, MetallurgyText::TooMuchSilver, true, true},
    {{MessageId::AlchemyAtOnce, 1}, MetallurgyText::UsedUp, true, true},
    {{MessageId::AlchemyAtOnce, 3}, MetallurgyText::TooFewUses, false, false},
    {{MessageId::AlchemyAtOnce, 4}, MetallurgyText::BatchNeedsVip, false, true},
    {{MessageId::AlchemyAtOnce, 5}, MetallurgyText::BatchRefused, false, true}};

int usesLeft()
{
    // A negative count is taken as none, which keeps getNextUse and the batch sizes in range.
    return std::max(player().alchemistTimes, 0);
}

Point placeOfOption(int option)
{
    // Two options to a row, filled from the left: option 3 is in column 1 of row 1, at 760, 66.
    return {610.f + 150 * (option % 2), 116.f - 50 * (option / 2)};
}

void showGain(int silver)
{
    Line* gain = Line::create(
        {label(text(MetallurgyText::Gained), 25, Bright), label(std::to_string(silver), 25, Green),
         label(formatText(MetallurgyText::Silver, silver), 25, Bright)});
    ShowTexttip(gain, Green, ConfirmationTip, {480, 320}, 0, 0.5f, 0, 150);
}
}

void ShowAlchemistHelper()
{
    openInScene(CAlchemist::create(), SceneTag::FeaturePanel);
}

CAlchemist* CAlchemist::create()
{
    return created(new CAlchemist);
}

bool CAlchemist::IsShow()
{
    return player().alchemistUpdated && usesLeft() > 0;
}

bool CAlchemist::init()
{
    if (!GameWindow::init(getScreenSize())) return false;
    // Both levels must be set before the buttons and the tip are made, as the layout, the prices
    // and the gain depend on them.
    m_level = player().level;
    m_vipLevel = getPlayerVipLevel();
    announceEnd();
    tutorial().AddUI(this, GuideWindow::Alchemist);

    put(this, CommonBackGround::createPicture("SystemBackground.jpg", {830, 547})).anchor(0, 0).at(65, 46);
    put(this, label(text(MetallurgyText::Transmute), 30, Saffron)).anchor(0, 0).at(450, 530);
    Node* closeButton = addCloseButton().anchor(0, 0).at(814, 502);
    tutorial().AddUIElement(
        nullptr, closeButton, ElementKind::Button, GuideWindow::Alchemist, GuideElement::Close);
    addPicture();
    addPurse();
    addButtons();
    // Must follow addButtons, because it shows or hides m_controls.
    _TipsNextUseBindGoldAndGetMoney();

    listen(AlchemistNotice::AlchemyOnce, &CAlchemist::onResult);
    listen(AlchemistNotice::AlchemyAtOnce, &CAlchemist::onResult);
    listen(AlchemistNotice::Alchemist, &CAlchemist::_TipsNextUseBindGoldAndGetMoney);
    listen(AlchemistNotice::Refused, &CAlchemist::_NetalchemistErrorCode);
    listen(VipNotice::RecordChanged, &CAlchemist::onVipRecord);
    // The window first shows what the player's data already holds; the Alchemist notice then has
    // the tip drawn again.
    ask(MessageId::Alchemist);
    return true;
}

void CAlchemist::close()
{
    tutorial().SetClickUIElement(GuideWindow::Alchemist, GuideElement::Close);
    GameWindow::close();
}

// The view

void CAlchemist::addPicture()
{
    const Node* picture =
        put(this, orRoom(Sprite::create("alchemist/alchemistbg.png"), {820, 462})).at(Middle);
    put(this, Flipbook::create("alchemist/%d.png", 1, 13)).at(Middle);

    const Rect box = picture->boundingBox();
    putBox(this, {box.x - 2, box.y - 2, box.width + 4, box.height + 4}, "alchemist/bgbox.png");
    put(this, ColorLayer::create({Black, 150}, box.width, 170)).at(box.x, box.y);
}

void CAlchemist::addPurse()
{
    const auto add = [this](const Money& money, float x, Color3 blink) {
        put(this, AmountLabel::createPurse(money, {.fontSize = 18, .color = Yellow, .blink = blink}))
            .at(x, 445);
    };
    add(Money::gold(), 120, Red);
    add(Money::boundGold(), 280, Red);
    add(Money::silver(), 440, Green);
}

void CAlchemist::addButtons()
{
    // All controls hang on one node, so that the tip can hide them together and onVipRecord can
    // replace them together.
    put(this, m_controls = Node::create());
    const auto add = [this](int captionId, float x, void (CAlchemist::*click)(), int element) {
        UIGButton* button =
            put(m_controls, textButton(text(captionId), {this, click}, {28, Primrose})).at(x, 117);
        tutorial().AddUIElement(nullptr, button, ElementKind::Button, GuideWindow::Alchemist, element);
        return button;
    };
    // Below the level for batches the single button moves to the middle, and m_allButton stays
    // null, as do the options.
    const bool hasBatches = m_vipLevel >= VipLevelForBatches;
    m_onceButton =
        add(MetallurgyText::Transmute, hasBatches ? 135 : 390, &CAlchemist::_buttonOnOnce, OnceElement);
    put(m_controls, label(text(MetallurgyText::Hint), 20, Yellow)).at(hasBatches ? 350 : 480, 90);
    if (!hasBatches) return;
    m_allButton = add(MetallurgyText::Batch, 387, &CAlchemist::_buttonOnAll, AllElement);
    addBatchOptions();
}

void CAlchemist::addBatchOptions()
{
    put(m_controls, m_optionMark = Sprite::create("RadioButtonPoint.png"));
    for (int option = 0; option < int(std::size(Batches)); ++option)
    {
        const Point place = placeOfOption(option);
        auto onTouch = [this, option] { _SelectBox(option); };
        put(m_controls, button("RadioButton.png", this, onTouch)).at(place);
        put(m_controls, label(text(Batches[option].caption), 25, Primrose))
            .anchor(0, 0)
            .at(place + Point{40, 7});
    }
    // The mark was created above without a place, and this gives it one. It also puts the choice
    // back to the first batch whenever the controls are rebuilt.
    _SelectBox(0);
}

void CAlchemist::_SelectBox(int option)
{
    m_option = option;
    Placed(m_optionMark).anchor(0, 0).at(placeOfOption(option));
}

int CAlchemist::getNextUse() const
{
    // Counts the day's uses from 1: with 10 a day and 7 left, 3 are spent and the next is the 4th.
    // The sum is done in 64 bits and clamped to int.
    return saturated(int64_t(m_table.GetTimesByViplv(m_vipLevel)) - usesLeft() + 1);
}

void CAlchemist::_TipsNextUseBindGoldAndGetMoney()
{
    // The tip is built anew each time because its pieces vary with the price; the old one has to
    // leave first or both would show.
    if (m_tip) m_tip->removeFromParent();
    const bool hasUses = usesLeft() > 0;
    m_controls->setVisible(hasUses);
    m_tip = hasUses ? createNextUseTip() : label(text(MetallurgyText::NoUsesLeft), 30, Primrose);
    put(this, m_tip).anchor(0.5f, 0).at(480, hasUses ? 0 : 144);
}

Node* CAlchemist::createNextUseTip() const
{
    Node* tip = Node::create();
    const auto add = [tip](Node* piece, float y) {
        // Each piece starts where the tip's width ends and then widens it, so the pieces form a
        // row in the order of the calls. The final width lets the caller centre the row; the
        // height stays 0, so y counts from the tip's own place.
        const Rect box = getNodeRect(put(tip, piece).anchor(0, 0).at(tip->getContentSize().width, y));
        tip->setContentSize({std::max(box.right(), tip->getContentSize().width), 0});
    };
    const auto addWords = [add](const std::string& text) { add(label(text, 30, Primrose), 190); };
    const int64_t price = m_table.GetUseBindGold(getNextUse());
    const int silver = m_table.GetGoldByPlayerLv(m_level);

    addWords(text(MetallurgyText::NextUse));
    add(Sprite::create(Money::silver().icon), 186);
    // The next use is itself counted: with 3 free uses and the 2nd coming up, 3 - 2 + 1 = 2 are
    // left.
    const int64_t freeUses = int64_t(m_table.GetMaxFreeTimes()) - getNextUse() + 1;
    // A price of 0 alone doesn't make a use free, since the table also gives none past its end;
    // there must be free uses left too.
    if (price <= 0 && freeUses > 0)
    {
        addWords(formatText(MetallurgyText::FreeUse, silver, freeUses));
        return tip;
    }
    addWords(formatText(MetallurgyText::PaidUse, silver));
    add(Sprite::create(Money::boundGold().icon), 190);
    addWords(price > 0 ? " " + std::to_string(price) : " --");   // the table may end before the uses do
    return tip;
}

// A recharge raises the VIP level, and with it the day's uses, by which the next use's number and price are
// counted.
void CAlchemist::onVipRecord()
{
    const int level = getPlayerVipLevel();
    // Stores the new level and compares the old one, so a notice that leaves the level as it was
    // rebuilds nothing.
    if (std::exchange(m_vipLevel, level) == level) return;
    m_controls->removeFromParent();
    // The old buttons go with m_controls. addButtons always sets m_onceButton again but
    // m_allButton only for batches, so it is cleared here lest the refusal code touch a removed
    // button.
    m_allButton = nullptr;
    addButtons();
    // The day's total has changed while the uses left may still be the old ones. With 10 a day
    // raised to 15 and 7 left, the next use would count as the 9th instead of the 4th, so fresh
    // numbers are asked for.
    ask(MessageId::Alchemist);
}

// Uses. No other one begins before the reply, which changes its price.

void CAlchemist::_buttonOnOnce()
{
    if (m_use.isPending()) return;
    confirmUses(1, [this] {
        // This may run much later, from the question box, so begin is consulted again at that
        // moment, and the request goes out only if it agrees.
        if (m_use.begin(MessageId::AlchemyOnce, m_onceButton)) tell(MessageId::AlchemyOnce);
    });
    tutorial().SetClickUIElement(GuideWindow::Alchemist, OnceElement);
}

void CAlchemist::_buttonOnAll()
{
    if (m_use.isPending()) return;
    const int count = Batches[m_option].uses;
    // The question is priced for the uses that can really happen: a batch of 50 with 30 left is
    // priced for 30, and AllUses for whatever is left. The request still carries the option's own
    // number, so 50 in the first case and 0 in the second.
    confirmUses(count == AllUses ? usesLeft() : std::min(count, usesLeft()), [this, count] {
        if (m_use.begin(MessageId::AlchemyAtOnce, m_allButton)) tell(MessageId::AlchemyAtOnce, count);
    });
    tutorial().SetClickUIElement(GuideWindow::Alchemist, AllElement);
}

void CAlchemist::confirmUses(int uses, std::function<void()> send)
{
    // Prices differ by use, so the table is asked for the whole span, both ends included: 20 uses
    // from the 4th on cover the 4th to the 23rd. The end is clamped to int.
    const int64_t price = m_table.GetUseBindGold(getNextUse(), saturated(int64_t(getNextUse()) - 1 + uses));
    // Uses that cost nothing are sent at once, without a question.
    if (price <= 0) return send();

    // Widened before multiplying, since the gain of a large batch may pass the range of int.
    const int64_t gain = int64_t(m_table.GetGoldByPlayerLv(m_level)) * uses;
    ComExpenseTipsBox(
        ConsumptionTag, formatText(MetallurgyText::Question, price, gain), White, {this, std::move(send)});
}

void CAlchemist::onResult(const CReadNetData& packet)
{
    int left, silver = 0;
    // The gain is shown only if the packet could be read and holds some silver. The tip, guard and
    // sound follow in either case, as the uses left may have changed. The first number is read
    // only to reach the second.
    if (packet.read(left, silver) && silver > 0) showGain(silver);
    _TipsNextUseBindGoldAndGetMoney();
    put(this, DoubleTapGuard::createForReply());   // the next use has another price
    playSound(CoinsSound);
}

void CAlchemist::_NetalchemistErrorCode(const CReadNetData& packet)
{
    const int code = packet.getErrCode();
    if (code == OnceNeedsGold || code == BatchNeedsGold) return ShowDepositGold();

    for (const auto& [reason, tip, endsOnce, endsBatches] : Refusals)
    {
        // The reasons in the table all differ, so at most one entry applies, and a code found in
        // none of them passes silently.
        if (code != reason) continue;
        ShowTexttip(text(tip), Red);
        if (endsOnce) m_onceButton->setEnableTouch(false, true);
        // The batch button exists only from the VIP level for batches on, unlike the single one,
        // so it is tested first.
        if (endsBatches && m_allButton) m_allButton->setEnableTouch(false, true);
    }
}
