/*
 * Builds a table of message names at compile time, with each message's number as its index, and
 * searches it by name or by number. Numbers without an enumerator have an empty name there.
 */
#include "app/tour/Messages.h"

#include "app/tour/Script.h"
#include "net/MessageIds.h"
#include "net/common/PacketHead.h"

#include <array>
#include <utility>

namespace
{
// The compiler spells an enumerator out where it names a function, and a value without one as a cast.
template <MessageId::Id Message>
constexpr std::string_view spelling()
{
    // The name stands between "Message = MessageId::" and the next ";" or "]". Without that
    // beginning the value has no enumerator.
    constexpr std::string_view Function = __PRETTY_FUNCTION__, Before = "Message = MessageId::";
    constexpr std::size_t start = Function.find(Before);
    if constexpr (start == Function.npos) return {};
    constexpr std::size_t nameAt = start == Function.npos ? 0 : start + Before.size();
    return Function.substr(nameAt, Function.find_first_of(";]", nameAt) - nameAt);
}

template <std::size_t... Ids>
constexpr auto spellAll(std::index_sequence<Ids...>)
{
    return std::array{spelling<MessageId::Id(Ids)>()...};
}
constexpr auto Names = spellAll(std::make_index_sequence<PacketHead::MessageIds>());
// Stops the build where a compiler spells its functions differently, which would leave the names
// empty or wrong.
static_assert(Names[MessageId::Login] == "Login");
}

int messageNamed(const std::string& name)
{
    const auto found = std::ranges::find(Names, name);
    if (found == Names.end()) throw TourFailure("there is no message " + name);
    return int(found - Names.begin());
}

std::string nameOfMessage(int id)
{
    // A negative id becomes a huge size_t and so fails the first test before it can index the
    // table.
    const bool isNamed = std::size_t(id) < Names.size() && !Names[id].empty();
    return isNamed ? std::string(Names[id]) : std::to_string(id);
}

std::string nameMessageIn(const std::string& what)
{
    const std::size_t space = what.find(' ');
    if (space == what.npos) return what;
    const std::string kind = what.substr(0, space);
    const int number = std::atoi(&what[space]);
    // The last two digits are split off: 16301 / 100 is message 163.
    if (kind == "error")
        return "error " + nameOfMessage(number / 100) + ' ' + std::to_string(errorOfCode(number));
    if (kind == "answer" || kind == "reply" || kind == "route") return kind + ' ' + nameOfMessage(number);
    return what;
}
