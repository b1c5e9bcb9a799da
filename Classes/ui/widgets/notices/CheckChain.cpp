/*
 * Collects steps in a list and runs them one after another. The need and confirm methods only add
 * steps; nothing is checked until then() is called. A step goes on by calling the handler it was
 * given, so one that does not call it ends the chain there.
 */
#include "ui/widgets/notices/CheckChain.h"

#include "game/items/Money.h"
#include "ui/Activities/small/NotEnoughGuide.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

#include <ranges>

CheckChain& CheckChain::step(Step step)
{
    m_steps.push_back(std::move(step));
    return *this;
}

CheckChain& CheckChain::need(std::function<bool()> holds, Call refuse)
{
    return step([=](Handler<Object*> next) { holds() ? next(nullptr) : refuse(); });
}

CheckChain& CheckChain::need(std::function<bool()> holds, const std::string& redTip)
{
    return need(std::move(holds), [=] { ShowTexttip(redTip, Red); });
}

CheckChain& CheckChain::needGold(const Money& kind, int64_t price)
{
    // The lambda holds its own copies of the kind and the price, so the caller's may be gone by
    // then.
    return need([=] { return kind.isEnough(price); }, [] { ShowDepositGold(); });
}

CheckChain& CheckChain::needSilver(int64_t price, const std::string& text)
{
    return need(
        [=] { return Money::silver().isEnough(price); },
        [=] { NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE::Silver, text); });
}

CheckChain& CheckChain::confirmIf(bool asks, const std::string& question, const Box& box)
{
    if (!asks) return *this;
    return step([=](Handler<Object*> next) {
        ShowMsgBox(question, box.title, MsgBox::OkCancel, {.ok = next, .consumptionTag = box.consumptionTag});
    });
}

// From the end: each step gets all that follows it as one handler.
void CheckChain::then(Call action)
{
    Handler<Object*> rest{m_owner, std::move(action)};
    // For steps A and B, rest is first the action, then B with the action, then A with both. Each
    // handler copies its step, so the chain itself may be a temporary.
    for (const Step& step : m_steps | std::views::reverse) rest = {m_owner, [step, rest] { step(rest); }};
    rest(nullptr);
}
