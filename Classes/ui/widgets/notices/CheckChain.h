#pragma once

#include "engine/base/Handler.h"

#include <string>
#include <vector>

struct Money;

// The checks and questions before something is spent. Each step passes, asks and goes on at OK, or refuses; a
// check is made when its turn comes. Let the last step take its values along, so that it does what the boxes
// have named, whatever the window shows by then:
//
//     CheckChain(this)
//         .confirmIf(gold > 0, formatText(JewelText::Spend, gold), {.consumptionTag = SynthesisTag})
//         .needGold(Money::anyGold(), gold)
//         .needSilver(silver, text(JewelText::NoSilver))
//         .then([=] { NET_SynthesisJewel(productId, count); });
//
// It ends when its owner is gone.
class CheckChain
{
public:
    using Call = std::function<void()>;
    using Step = std::function<void(Handler<Object*> next)>;   // calls it, hands it to a box, or does neither

    struct Box
    {
        std::string title = {};    // the usual one
        int consumptionTag = -1;   // with one, the player can switch the question off
    };

    explicit CheckChain(Object* owner) : m_owner(owner) {}

    CheckChain& need(std::function<bool()> holds, Call refuse);
    CheckChain& need(std::function<bool()> holds, const std::string& redTip);
    CheckChain& needGold(const Money& kind, int64_t price);           // or offers to buy some
    CheckChain& needSilver(int64_t price, const std::string& text);   // or tells where to get it

    CheckChain& confirm(const std::string& question) { return confirmIf(true, question); }
    CheckChain& confirm(const std::string& question, const Box& box)
    {
        return confirmIf(true, question, box);
    }
    CheckChain& confirmIf(bool asks, const std::string& question) { return confirmIf(asks, question, {}); }
    CheckChain& confirmIf(bool asks, const std::string& question, const Box& box);

    CheckChain& step(Step step);   // any other
    void then(Call action);        // begins

private:
    Object* const m_owner;
    std::vector<Step> m_steps;
};
