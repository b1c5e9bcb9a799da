/*
 * Runs the festival page: it shows turns, prices and rules, and passes the player's choices to the
 * server, whose messages bring the results back. A turn starts when onTargets readies the plates;
 * beginMake then locks the buttons and starts the clock, and onTurnOver sends the two results. The
 * reply updates the used turns in onMade, while the gain is worked out in onCounts from the
 * difference between new and old counts. A refusal goes to onTurnFailed instead. m_turns, m_counts
 * and the blessing mark are the state these steps share.
 */
#include "ui/Dumplings/Dumpling.h"

#include "common/Texts.h"
#include "common/text/Split.h"
#include "engine/base/Log.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/Money.h"
#include "net/Refusal.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Dumplings/DumplingHelper.h"
#include "ui/Dumplings/DumplingNum.h"
#include "ui/Dumplings/DumplingTurn.h"
#include "ui/Dumplings/SelectDumpling.h"
#include "ui/Pay/PayNotices.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
constexpr int FestivalTag = 147;   // in the scene
constexpr float FirstTipY = 320, TipStep = 20;
}

void ShowDumpling(int)
{
    openInScene(Dumpling::create(), FestivalTag);
}

Dumpling* Dumpling::create()
{
    return created(new Dumpling);
}

bool Dumpling::init()
{
    const FestivalLook look{
        "Dumplings/backDumplings.jpg",
        {675, 566.5f, 130, 47},
        {25},
        DumplingText::Points,
        {540, 575},
        Rye,
        Violet,
        5};
    if (!FestivalPage::init("", look)) return false;

    putPicture(this, "Dumplings/decorate.png").anchor(0.5f, 1).at(482, 570).z(1);
    showPoints(0);
    addButtons();
    m_turnsText = put(this, outlined("", 18, Green)).anchor(0, 0).at(170, 245);
    m_turn = put(this, DumplingTurn::create({this, &Dumpling::beginMake}, {this, &Dumpling::onTurnOver}));
    m_making.onFailure({this, &Dumpling::onTurnFailed});

    tutorial().AddUI(this, GuideWindow::Dumplings);
    listen(DumplingNotice::DumplingFestival, &Dumpling::onInfo);
    listen(DumplingNotice::DumplingTargets, &Dumpling::onTargets);
    listen(DumplingNotice::MakeDumpling, &Dumpling::onMade);
    listen(DumplingNotice::DumplingCounts, &Dumpling::onCounts);
    listen(DumplingNotice::BuyDumplingTimes, &Dumpling::onBought);
    listen(DumplingNotice::ExchangeDumplings, &Dumpling::onExchanged);
    listen(DumplingNotice::Points, &Dumpling::onPoints);
    // Asked last, when the labels and listeners that the answer needs are in place.
    ask(MessageId::DumplingFestival, DumplingFestivalId);   // a blessing's price comes with it
    return true;
}

void Dumpling::addButtons()
{
    const std::string checkBox = "PublicResource/CheckBox/";
    UIGButton* bless =
        button(checkBox + "CheckBoxOnCheck.png", checkBox + "CheckBoxDisable.png", this, &Dumpling::blessing);
    // The figures are read at the click, so the window opens with the turns of the latest message,
    // not those known when the button was made.
    const auto buyTurns = [this] { open(DumplingNum::createPurchase(m_turns.bought, m_turns.buyable)); };
    m_buttons = {
        put(this, bless).at(310, 230),
        put(this, textButton(text(DumplingText::Exchange), {this, &Dumpling::chooseKind}, {25}, {131, 47}))
            .at(481, 227),
        put(this, button("skillUi/addButtonDown.png", this, buyTurns)).at(226, 227)};
    // Entries that are null are dropped here, because enableButtons calls each one without a
    // check.
    std::erase(m_buttons, nullptr);

    m_tick = putPicture(this, checkBox + "CheckTick.png").at(310, 230).z(1).visible(false);
    put(this, label(text(DumplingText::Blessing), 20, Honey)).at(410, 250);
}

void Dumpling::enableButtons(bool enabled)
{
    for (UIGButton* button : m_buttons) button->setEnableTouch(enabled);
}

void Dumpling::onInfo(const CReadNetData& packet)
{
    int unused;
    std::string rewards, unusedText, rules, heading;
    // Fields are read in order, so the five numbers and the one text that the page does not use
    // must still be read to reach the price, the rewards, the rules and the heading.
    packet.read(
        m_turns.used, m_turns.allowed, m_turns.bought, m_turns.buyable, unused, unused, unused, unused,
        unused, m_blessingCost, rewards, unusedText, rules, heading);
    showTurns();
    showRewards(GetRewardInfo(rewards));
    getTitle()->setText(heading);
    // The rules name the allowed turns without the bought ones: 7 allowed with 2 bought gives 5.
    // Widening the first number keeps the subtraction from overflowing.
    showRules(formatText(rules, int64_t(m_turns.allowed) - m_turns.bought));
}

void Dumpling::showTurns()
{
    m_turnsText->setText(formatText("%d/%d", m_turns.used, m_turns.allowed));
}

void Dumpling::showRules(const std::string& rules)
{
    // The information can arrive again, and without this the new text would be drawn over the old
    // one.
    if (m_rules) m_rules->removeFromParent();
    MultiFunctionalMessage* lines = put(this, MultiFunctionalMessage::create()).at(62, 55);
    lines->setRectWidth(580);
    lines->setFont("Arial", 18);
    lines->setLineMaxHeight(18);
    lines->setLineDistance(2);
    lines->appendString(rules);
    m_rules = lines;
}

// Unticking needs no question, but ticking waits for the player's OK and enough gold. The mark
// then stays for later turns until it is unticked, as no turn clears it.
void Dumpling::blessing()
{
    if (m_isBlessed) return setBlessing(false);
    ShowMsgBox(
        formatText(DumplingText::BlessFor, m_blessingCost), text(Text::Notice), MsgBox::OkCancel,
        {.ok = {this, &Dumpling::useBlessing}});
}

void Dumpling::useBlessing()
{
    // This only compares the gold with the price and deducts nothing; the mark goes to the server
    // as 1 or 0 with each turn.
    if (Money::anyGold().isEnough(m_blessingCost)) return setBlessing(true);
    logLine("LiQuan or MoJing not enougth!");
    ShowMsgBox(
        text(DumplingText::NoGoldForBlessing), text(DumplingText::PaymentTitle), MsgBox::OkCancel,
        {.ok = {this, [] { notify(PayNotice::OpenPayList); }}});
}

void Dumpling::setBlessing(bool isTicked)
{
    m_isBlessed = isTicked;
    Placed(m_tick).visible(isTicked);
}

void Dumpling::chooseKind()
{
    const auto askHowMany = [this](const DumplingKind& kind, int owned) {
        open(DumplingNum::createExchange(kind, owned));
    };
    open(SelectDumpling::create(m_counts, {this, askHowMany}));
}

void Dumpling::onTargets(const CReadNetData& packet)
{
    // Both targets are kept as well as passed on, since onTurnFailed needs them to set up the same
    // plates again.
    packet.read(m_rightTarget, m_leftTarget);   // only here does the right plate come first
    m_turn->makeReady(m_leftTarget, m_rightTarget);
}

void Dumpling::beginMake()
{
    // Checked before the buttons are locked, so a start without turns left does not leave them
    // disabled.
    if (m_turns.used >= m_turns.allowed) return showDumplingTip(text(DumplingText::NoTurnsLeft), Red);
    enableButtons(false);
    m_turn->begin(DumplingHelper::getInstance()->getSecond());
}

void Dumpling::onTurnOver(int leftResult, int rightResult)
{
    enableButtons(true);
    // Set before the request goes out, so that the counts which follow are taken as this turn's
    // result and not as a plain update.
    m_awaitsCounts = m_making.begin(MessageId::MakeDumpling);
    tell(MessageId::MakeDumpling, int(m_isBlessed), leftResult, rightResult);
}

void Dumpling::onMade(const CReadNetData& packet)
{
    packet.read(m_turns.used);
    showTurns();
}

void Dumpling::onTurnFailed(int error)
{
    constexpr Refusal FestivalOver{MessageId::MakeDumpling, 1};
    // Without this, the next counts, perhaps those after an exchange, would be reported as the
    // yield of the refused turn.
    m_awaitsCounts = false;
    // After any other refusal the same targets are set up again for another try; once the festival
    // is over, the plates are left as they are.
    if (error != FestivalOver) m_turn->makeReady(m_leftTarget, m_rightTarget);
}

void Dumpling::onCounts(const CReadNetData& packet)
{
    DumplingCounts counts = m_counts;
    packet.read(counts[0], counts[1], counts[2]);
    // Must come before m_counts is overwritten, as reportMade compares the two. The exchange
    // lowers the flag at once, so one turn is reported one time at most.
    if (std::exchange(m_awaitsCounts, false)) reportMade(counts);
    m_counts = counts;
}

void Dumpling::reportMade(const DumplingCounts& counts) const
{
    int tips = 0;
    // Kinds that did not grow are skipped, and the height follows the tips shown, not the kind.
    // From 3, 0, 2 to 5, 0, 3 the first kind shows 2 at height 320 and the third shows 1 at 300.
    for (std::size_t kind = 0; kind < counts.size(); ++kind)
    {
        const int64_t made = int64_t(counts[kind]) - m_counts[kind];
        if (made <= 0) continue;
        showDumplingTip(
            text(DumplingText::Gained) + formatText("%s * %d", text(DumplingKinds[kind].name), made), Green,
            FirstTipY - TipStep * tips++);
    }
    if (tips == 0) showDumplingTip(text(DumplingText::NothingMade), Red, FirstTipY);
}

void Dumpling::onBought(const CReadNetData& packet)
{
    packet.read(m_turns.used, m_turns.allowed, m_turns.bought, m_turns.buyable);
    showTurns();
    showDumplingTip(text(DumplingText::Bought), Green);
}

// Each gift ends with a comma.
void Dumpling::onExchanged(const CReadNetData& packet)
{
    std::string list;
    packet.read(list);
    const std::vector<std::string> gifts = SplitStr(list, ",");
    // The last part of the split is left out. Parts a, b and an empty last one show a at height
    // 300 and b at 280; an empty list shows nothing.
    for (int number = 1; number < std::ssize(gifts); ++number)
        showDumplingTip(text(DumplingText::Gained) + gifts[number - 1], Green, FirstTipY - TipStep * number);
}
