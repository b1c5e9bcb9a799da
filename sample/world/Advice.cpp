/*
 * Builds the notice by passing one empty message through the registered parts, then sends it.
 */
#include "sample/world/Advice.h"

#include "net/MessageIds.h"
#include "sample/server/Connection.h"
#include "sample/world/Hero.h"

namespace sample
{
namespace
{
auto& parts()
{
    // Made on first use, since static objects elsewhere may register before this file's are
    // initialized.
    static auto& all = *new std::vector<std::function<void(Readiness&)>>;
    return all;
}

const OnEnter push(OnEnter::Data, renewAdvice);
}

Advised::Advised(std::function<void(Readiness&)> add)
{
    parts().push_back(std::move(add));
}

Readiness readiness()
{
    Readiness readiness;
    for (auto& add : parts()) add(readiness);
    return readiness;
}

void renewAdvice(Connection& client)
{
    client.send(MessageId::FightNotice, readiness());
}
}
