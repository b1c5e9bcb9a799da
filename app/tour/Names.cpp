/*
 * Builds tables of enumerator names at compile time and turns the names of messages, features,
 * windows and elements into their numbers, and message numbers back into names. A table covers a
 * run of values from First on, so a value is First plus its index. Features, windows and elements
 * may also be given as plain numbers, messages only by name.
 */
#include "app/tour/Names.h"

#include "app/tour/Script.h"
#include "game/guide/Features.h"
#include "game/guide/GuideIds.h"
#include "net/MessageIds.h"
#include "net/common/PacketHead.h"

#include <array>
#include <cctype>
#include <optional>
#include <utility>

namespace
{
// The compiler spells an enumerator out where it names a function, and a value without one as a cast.
template <auto Value>
constexpr std::string_view spelling()
{
    constexpr std::string_view Function = __PRETTY_FUNCTION__, Before = "Value = ";
    constexpr std::size_t start = Function.find(Before) + Before.size();
    // A value without a name is spelled as a cast, which begins with a bracket.
    if (Function[start] == '(') return {};
    const std::string_view name = Function.substr(start, Function.find_first_of(";]", start) - start);
    // Drops the scope, as MessageId:: before Login. Without a colon rfind gives npos, and npos + 1
    // is 0, which keeps the whole name.
    return name.substr(name.rfind(':') + 1);
}

template <class Enumeration, int First, int... Steps>
constexpr auto spellAll(std::integer_sequence<int, Steps...>)
{
    return std::array{spelling<Enumeration(First + Steps)>()...};
}
template <class Enumeration, int First, int Count>
constexpr auto Names = spellAll<Enumeration, First>(std::make_integer_sequence<int, Count>());

constexpr const auto& Messages = Names<MessageId::Id, 0, PacketHead::MessageIds>;
static_assert(Messages[MessageId::Login] == "Login");

template <class Enumeration, int First, int Count>
std::optional<int> valueNamed(const std::string& name)
{
    const auto& names = Names<Enumeration, First, Count>;
    const auto found = std::ranges::find(names, name);
    // In a table that starts at 901, index 4 is 905.
    return found == names.end() ? std::nullopt : std::optional(First + int(found - names.begin()));
}
// These cover 901 to 999 and 80001 to 80035. An enumerator outside its range isn't found by name,
// so the count has to grow with the enumeration.
constexpr auto findFeature = valueNamed<FunModuleButtonIDEnum, 901, 99>;
constexpr auto findWindow = valueNamed<UI_Enum, 80001, 35>;

std::optional<int> findElement(int window, const std::string& name)
{
    // The window has to be known first, since the ranges overlap: 814 lies in that of the main
    // screen and in that of the dialogue. decltype reaches each enumeration through one of its
    // members.
    switch (window)
    {
    case GuideWindow::MainScreen:
        return valueNamed<decltype(MainScreenElement::Bag), 803, 124>(name);
    case GuideWindow::NpcDialogue:
        return valueNamed<decltype(NpcElement::Accept), 814, 3>(name);
    case GuideWindow::BattleControls:
        return valueNamed<decltype(BattleElement::JoyStick), 800, 5>(name);
    case GuideWindow::RewardTab:
    case GuideWindow::ActivityTab:
        return findFeature(name);
    default:
        return name == "Close" ? std::optional<int>(GuideElement::Close) : std::nullopt;
    }
}

int numberOr(std::optional<int> value, const std::string& name, const char* kind)
{
    if (value) return *value;
    // Names go first, then anything that begins with a digit; the test keeps stoi from throwing
    // its own exception on other text. The inner brackets make a std::string first, as two C
    // strings can't be added.
    if (name.empty() || !std::isdigit(name[0])) throw TourFailure("there is no " + (kind + (' ' + name)));
    return std::stoi(name);
}
}

int messageNamed(const std::string& name)
{
    const auto found = std::ranges::find(Messages, name);
    if (found == Messages.end()) throw TourFailure("there is no message " + name);
    return int(found - Messages.begin());
}

std::string nameOfMessage(int id)
{
    // The cast makes a negative id too large for the table, so it comes back as its number.
    const bool isNamed = std::size_t(id) < Messages.size() && !Messages[id].empty();
    return isNamed ? std::string(Messages[id]) : std::to_string(id);
}

std::string nameMessageIn(const std::string& what)
{
    const std::size_t space = what.find(' ');
    if (space == what.npos) return what;
    const std::string kind = what.substr(0, space);
    // atoi skips the space it starts at and gives 0 when no number follows. For an error, 16301 /
    // 100 leaves message 163.
    const int number = std::atoi(&what[space]);
    if (kind == "error")
        return "error " + nameOfMessage(number / 100) + ' ' + std::to_string(errorOfCode(number));
    if (kind == "answer" || kind == "reply" || kind == "route") return kind + ' ' + nameOfMessage(number);
    return what;
}

int featureNamed(const std::string& name)
{
    return numberOr(findFeature(name), name, "feature");
}

int guideWindowNamed(const std::string& name)
{
    return numberOr(findWindow(name), name, "window");
}

int guideElementNamed(int window, const std::string& name)
{
    return numberOr(findElement(window, name), name, "element");
}
