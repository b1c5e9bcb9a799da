/*
 * Asks the questions that come before a reroll and drives the automatic. A single roll goes from
 * checkAndThen() to the host. The automatic goes on to start(), which arms it and sets the ticker
 * going; tick() waits out the pause, disarms and sends a roll, and onResult() either stops at a
 * top property or lets payForNextRoll() arm it again. A failure of either pending reply ends the
 * automatic.
 */
#include "ui/BlacksmithShop/parts/RerollFlow.h"

#include "game/items/xilianHelper.h"
#include "net/MessageIds.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
constexpr int StonesConsumptionTag = 1;
constexpr float TickSeconds = 0.1f, PauseSeconds = 0.8f;
}

int countLocks(const ITEM_ATTRIBUTE& item)
{
    const auto& properties = item.playerEquipProp.vicePropertyList;
    // Locks past the fifth row don't count, and a shorter list is counted to its own end.
    const auto shown = properties.begin() + std::min<int>(properties.size(), RerollRows);
    return int(std::ranges::count(properties.begin(), shown, 1, &PlayerEquipViceProp::isLock));
}

RerollFlow* RerollFlow::create(Host* host, Caution caution)
{
    RerollFlow* flow = created(new RerollFlow);
    flow->m_host = host;
    flow->m_caution = caution;
    // A failed roll must also drop the wait for its result, so it has a handler of its own.
    flow->m_roll.onFailure({flow, &RerollFlow::onRefused});
    flow->m_result.onFailure({flow, &RerollFlow::endAutomatic});
    return flow;
}

bool RerollFlow::isGoldNotLock(const std::vector<PlayerEquipViceProp>& properties) const
{
    const ITEM_ATTRIBUTE* item = m_host->getRerollItem();
    if (!item) return false;
    const auto& present = item->playerEquipProp.vicePropertyList;
    const bool isTab = m_caution == Caution::AsksForStonesOnly;   // which leaves out the rows it doesn't show
    const std::size_t limit = isTab ? RerollRows : present.size();
    // Rows are matched by place: the property comes from the list passed in, the lock from the
    // item as it is now. The shortest of the three lengths keeps both reads in range.
    for (std::size_t row = 0; row < std::min({present.size(), properties.size(), limit}); ++row)
        if (isTopProperty(properties[row]) && !present[row].isLock) return true;
    return false;
}

void RerollFlow::rollOnce()
{
    checkAndThen(false);
}

void RerollFlow::beginAutomatic()
{
    if (!m_host->getRerollItem()) return;
    // The consent to pay with gold holds for one run; checkAndThen() sets it again if stones are
    // missing.
    m_buysStones = false;
    CheckChain(this).confirm(text(SmithText::StartAutomatic)).then([this] { checkAndThen(true); });
}

void RerollFlow::checkAndThen(bool automatic)
{
    const ITEM_ATTRIBUTE* item = m_host->getRerollItem();
    if (!item) return;
    const RerollPrice price = m_host->getRerollPrice();
    const std::string& title = text(SmithText::RerollQuestion);

    CheckChain chain(this);
    if (!price.hasStones)
    {
        const std::string offer =
            text(SmithText::StonesForGold) + std::to_string(price.gold) + text(SmithText::StonesForGoldEnd);
        // A single roll leaves the flag alone, as its gold is agreed to for that roll only.
        m_buysStones |= automatic;
        if (automatic)
            chain.confirm(text(SmithText::AutomaticBuysStones), {title});
        else
            chain.confirm(offer, {title, StonesConsumptionTag});
        chain.needGold(Money::gold(), price.gold);
    }
    chain.needSilver(price.silver, text(SmithText::RerollNeedsSilver))
        .confirmIf(isGoldNotLock(item->playerEquipProp.vicePropertyList), text(SmithText::TopPropertyAtRisk))
        .confirmIf(bindsWhenWorkedOn(*item), text(SmithText::RerollingBinds), {title})
        .then([=, this] {
            if (m_host->getRerollItem() != item) return;   // the questions were about that piece
            // Nothing is sent yet: the first roll comes from tick(), after the same pause as the
            // later ones.
            if (automatic) return start();
            m_host->sendReroll(*item, true);
        });
}

// The automatic

void RerollFlow::start()
{
    m_automatic = true;
    arm();
    schedule(&RerollFlow::tick, TickSeconds);
    m_host->onAutomatic(true);
}

void RerollFlow::endAutomatic()
{
    m_automatic = m_armed = false;
    unschedule(&RerollFlow::tick);
    m_host->onAutomatic(false);
}

void RerollFlow::arm()
{
    m_armed = true;
    // The pause starts anew with each arming, so the next roll goes out at the first tick past 0.8
    // seconds from here.
    m_armedFor = 0;
}

void RerollFlow::tick(float seconds)
{
    m_armedFor += seconds;
    if (!m_armed || m_armedFor <= PauseSeconds) return;
    // Without this the next tick, a tenth of a second later, would send another roll before the
    // result of this one is in.
    m_armed = false;
    const ITEM_ATTRIBUTE* item = m_host->getRerollItem();
    if (!item) return;
    if (!m_buysStones && !m_host->getRerollPrice().hasStones)
        return payForNextRoll();   // the stones have gone since the result
    // Both waits begin before the request goes out, so even an immediate answer finds them
    // pending.
    m_roll.begin(MessageId::RerollProperties);
    m_result.begin(MessageId::RerollResult);
    m_host->sendReroll(*item, false);
}

void RerollFlow::onRefused()
{
    // A refused roll brings no result. Left pending, it would keep awaitsResult() true after the
    // automatic has ended.
    m_result.end();
    endAutomatic();
}

void RerollFlow::onResult(const std::vector<PlayerEquipViceProp>& result)
{
    // A result shows that the roll went through, so both waits end, even if the automatic was
    // stopped in the meantime.
    m_roll.end();
    m_result.end();
    if (!m_automatic) return;
    // A top property in an unlocked row would be at risk in the next roll, so the automatic stops
    // there. One in a locked row doesn't stop it.
    if (!isGoldNotLock(result)) return payForNextRoll();
    showNotice(text(SmithText::TopPropertyFound));
    endAutomatic();
}

void RerollFlow::payForNextRoll()
{
    const RerollPrice price = m_host->getRerollPrice();
    const bool checksAll = m_caution == Caution::ChecksAllAgain;
    // Turns "enough" into "more than the price": at a price of 100 silver, ChecksAllAgain goes on
    // from 101, the other caution from 100.
    const int spare = checksAll ? 1 : 0;
    const bool hasGold = Money::gold().isEnough(price.gold + spare);
    if (price.hasStones && Money::silver().isEnough(price.silver + spare)) return arm();
    if (m_buysStones && hasGold) return arm();

    // The automatic can't simply go on. The cautious way asks all questions again, too little gold
    // leads to the deposit, and otherwise only the purchase of stones is asked about. An answer
    // that comes later starts a new run through start(), after this one has been ended below.
    if (checksAll && !m_buysStones)
        checkAndThen(true);
    else if (!hasGold)
        ShowDepositGold();
    else
    {
        m_buysStones = true;
        CheckChain(this)
            .confirm(text(SmithText::AutomaticBuysStones), {text(SmithText::RerollQuestion)})
            .then([this] { start(); });
    }
    // Comes last: where nothing had to be asked, start() has run by now, and this ends it again.
    endAutomatic();
}
