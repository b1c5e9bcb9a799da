#pragma once

#include <string>

namespace google::protobuf
{
class Message;
}

// The second dress on the wire, when the environment asks for it: the players' names have 16 wide letters,
// sums ten digits, and letters fill more than their page.
namespace dress
{
inline constexpr char Variable[] = "SAMPLE_DRESS";   // of the environment

std::string bodyOf(const google::protobuf::Message& message);
std::string putOn(int messageId, const std::string& body);   // on typed values; messages wear it since bodyOf
std::string takeOff(const std::string& request);
}
