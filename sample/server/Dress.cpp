/*
 * Changes names, letters and sums in replies on their way out and changes requests back on their
 * way in, so the answers work with plain values. Protobuf replies are changed field by field in
 * bodyOf, before they are serialized. Bodies of typed values are decoded, changed and encoded
 * again by putOn and takeOff, which pass on unchanged whatever doesn't decode that way. Without
 * the environment variable nothing is changed.
 */
#include "sample/server/Dress.h"

#include "app/tour/Dress.h"
#include "net/MessageIds.h"
#include "sample/server/Values.h"
#include "sample/world/Players.h"

#include <google/protobuf/message.h>

#include <cstdlib>
#include <set>

namespace dress
{
namespace
{
constexpr std::size_t NameLength = 16, LetterLength = 750;
constexpr int SmallestSum = 100;   // less is a count

const std::set<std::string_view> Sums{
    "armyContribute",  "armyFight",    "armyGold", "auctionPrice", "bindGold",     "contribute",
    "contributeValue", "exploit",      "fight",    "finalScore",   "generalPower", "gold",
    "hurtValue",       "initPrice",    "maxPrice", "money",        "price",        "rewardExperience",
    "rewardMoney",     "score",        "silver",   "starStone",    "stone",        "techPoint",
    "totalScore",      "useContribute"};
const std::set<int> Purse{MessageId::Silver,      MessageId::Gold,         MessageId::BoundGold,
                          MessageId::SkillPoints, MessageId::RerollStones, MessageId::StarStones,
                          MessageId::WarPoints};

bool isWorn()
{
    // Read once, at the first call; a later change of the environment has no effect.
    static const bool worn = std::getenv(Variable);
    return worn;
}

template <class Number>
Number withSum(Number number)
{
    // Small numbers stay as they are, and so do those that would pass the largest int with Sum
    // added. The int limit holds for 64-bit fields too.
    return number < SmallestSum || number > std::numeric_limits<int>::max() - Sum ? number : number + Sum;
}

// Fills each name up to 16 characters: "Aldric" has 6 and gets 10 more. A name may have at most
// 16, since the fill is the difference.
void widenNames(std::string& text)
{
    auto widen = [&](const std::string& name) {
        for (std::size_t at = 0; (at = text.find(name, at)) != text.npos; at += NameLength)
        {
            const std::size_t end = at + name.size();
            // A letter or digit right behind means that the name is only the start of a longer
            // word. The cast keeps bytes above 127 from reaching isalnum as negative numbers.
            if (end < text.size() && std::isalnum(uint8_t(text[end]))) continue;
            text.insert(end, NameLength - name.size(), Wide[0]);
        }
    };
    widen("Aldric");
    for (const sample::OtherPlayer& player : sample::otherPlayers()) widen(player.name);
}

std::string dressed(std::string text, std::string_view field)
{
    widenNames(text);
    if (field == "proto.getmessage.MessageVo.content" || field == "proto.addmessage.MessageVo.content")
        for (const std::string words = ' ' + text; text.size() < LetterLength;) text += words;
    return text;
}

void putOn(google::protobuf::Message& message)
{
    using Field = google::protobuf::FieldDescriptor;
    const auto& access = *message.GetReflection();
    std::vector<const Field*> fields;
    // Lists just the fields that are set, so the dress doesn't bring absent ones into being.
    access.ListFields(message, &fields);
    for (const Field* field : fields)
    {
        const bool isSum = Sums.contains(field->name());
        // Repeated messages are entered one by one; repeated strings and numbers stay plain, as no
        // branch below handles them.
        if (field->cpp_type() == Field::CPPTYPE_MESSAGE && field->is_repeated())
            for (int i = 0; i < access.FieldSize(message, field); ++i)
                putOn(*access.MutableRepeatedMessage(&message, field, i));
        else if (field->is_repeated())
            continue;
        else if (field->cpp_type() == Field::CPPTYPE_MESSAGE)
            putOn(*access.MutableMessage(&message, field));
        else if (field->cpp_type() == Field::CPPTYPE_STRING)
            access.SetString(&message, field, dressed(access.GetString(message, field), field->full_name()));
        else if (isSum && field->cpp_type() == Field::CPPTYPE_INT32)
            access.SetInt32(&message, field, withSum(access.GetInt32(message, field)));
        else if (isSum && field->cpp_type() == Field::CPPTYPE_INT64)
            access.SetInt64(&message, field, withSum(access.GetInt64(message, field)));
    }
}
}

std::string bodyOf(const google::protobuf::Message& message)
{
    if (!isWorn()) return message.SerializeAsString();
    // The caller's message is const and keeps its plain values; New gives an empty one of the same
    // concrete type to work on.
    const std::unique_ptr<google::protobuf::Message> dressed(message.New());
    dressed->CopyFrom(message);
    putOn(*dressed);
    return dressed->SerializeAsString();
}

std::string putOn(int messageId, const std::string& body)
{
    const auto values = isWorn() ? typedValues(body) : std::nullopt;
    if (!values) return body;
    CEncoderStandard dressed;
    for (TypedValue value : *values)
    {
        if (auto* text = std::get_if<std::string>(&value)) widenNames(*text);
        // Typed values carry no field names, so the message number decides whether its numbers are
        // sums. Names are widened in every typed body.
        if (auto* number = std::get_if<int>(&value); number && Purse.contains(messageId))
            *number = withSum(*number);
        // Visiting writes each value with its own type, so the reader finds the same sequence of
        // types as before.
        std::visit([&](const auto& part) { dressed.write(part); }, value);
    }
    return dressed.getAsString();
}

std::string takeOff(const std::string& body)
{
    const auto values = isWorn() ? typedValues(body) : std::nullopt;
    if (!values) return body;
    CEncoderStandard plain;
    for (TypedValue value : *values)
    {
        if (auto* text = std::get_if<std::string>(&value)) *text = undressed(*text);
        // A request doesn't tell which numbers are sums, so the range decides: 5000 went out as
        // Sum + 5000 and comes back as 5000, while 50 was never raised and is left alone here.
        if (auto* number = std::get_if<int>(&value); number && *number >= Sum && *number < Sum + 100'000'000)
            *number -= Sum;
        std::visit([&](const auto& part) { plain.write(part); }, value);
    }
    return plain.getAsString();
}
}
