/*
 * Decides what goes wrong between server and client, and when. GameServer asks it before answering
 * a request and for the delay of each message; Connection offers it every reply without an error
 * and, further down, all bytes that go out. Spoilt replies leave through sendFrame, so they aren't
 * spoilt twice, but a stall can still hold them. Both dice are seeded, so the same seed and the
 * same course of calls give the same mischief.
 */
#include "sample/server/Mischief.h"

#include "engine/base/Clock.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"

#include <google/protobuf/unknown_field_set.h>

#include <climits>

void Mischief::spoilReplies(unsigned seed)
{
    m_spoilsReplies = seed != 0;
    m_dice.seed(seed);
}

void Mischief::slowDown(int milliseconds, int id)
{
    // A delay for all replaces the single ones set before. One set afterwards wins for its
    // message, and 0 milliseconds exempts it.
    if (!id) m_delays.clear();
    m_delays[id] = milliseconds;
}

void Mischief::stall(int milliseconds)
{
    m_stallsFrom = wallClockMilliseconds();
    m_stallsUntil = m_stallsFrom + milliseconds;
}

void Mischief::stallAgainAndAgain(unsigned seed)
{
    // Ends a running stall and makes now the point from which the next one is planned.
    stall(0);
    m_stallDice.reset();
    if (seed) m_stallDice.emplace(seed);
}

bool Mischief::isStalled()
{
    const int64_t now = wallClockMilliseconds();
    // Catches up when the clock has jumped past several stalls. Each begins 1000 to 9999
    // milliseconds after the last one's end and lasts 500 to 7999: rolls of 4000 and 2000 after an
    // end at 0 give a stall from 5000 to 7500.
    while (m_stallDice && now >= m_stallsUntil)
    {
        m_stallsFrom = m_stallsUntil + 1000 + (*m_stallDice)() % 9000;
        m_stallsUntil = m_stallsFrom + 500 + (*m_stallDice)() % 7500;
    }
    return now >= m_stallsFrom && now < m_stallsUntil;
}

bool Mischief::holds(Connection& client, const std::string& bytes)
{
    if (!isStalled()) return false;
    m_held.emplace_back(&client, bytes);
    return true;
}

void Mischief::release()
{
    if (isStalled()) return;
    // The list is emptied before sending, because sendBytes asks holds again, which may add to it
    // if the next stall has begun.
    for (const auto& [client, bytes] : std::exchange(m_held, {})) client->sendBytes(bytes);
}

int Mischief::delayOf(int id) const
{
    auto delay = m_delays.find(id);
    if (delay == m_delays.end()) delay = m_delays.find(0);
    return delay == m_delays.end() ? 0 : delay->second;
}

bool Mischief::takesRequest(Connection& client, int id)
{
    // Taking the entry out makes it good for one request. An error is sent as the reply; 0 means
    // silence.
    const auto next = m_next.extract(id);
    if (next && next.mapped()) client.send(id, "", next.mapped());
    return bool(next);
}

bool Mischief::takesReply(Connection& client, int id, const std::string& body)
{
    // The dice roll only for replies that could be spoilt, so those sent outside the game don't
    // shift the sequence.
    if (!m_spoilsReplies || !client.inGame || m_dice() % 5) return false;
    switch (m_dice() % 5)
    {
    case 0:
        // Late by 1 to 12 seconds, and lost if the hero leaves the game first, as that clears the
        // timers.
        client.later(1 + m_dice() % 12, [&client, id, body] { client.sendFrame(id, body, 0); });
        break;
    case 1:
        client.sendFrame(id, body, 0);
        client.sendFrame(id, body, 0);
        break;
    case 2:
        client.sendFrame(id, "", 1 + m_dice() % 6);
        break;
    case 3:
        // Keeps from none to all of the bytes; the + 1 also avoids a division by zero for an empty
        // body.
        client.sendFrame(id, body.substr(0, m_dice() % (body.size() + 1)), 0);
        break;
    default:
        client.sendFrame(id, withExtremes(body), 0);
    }
    return true;
}

int64_t Mischief::extremeOr(int64_t value)
{
    constexpr int64_t Extremes[] = {INT_MIN, -1, 0, 255, 100000, INT_MAX};
    // About one number in three is replaced.
    return m_dice() % 3 ? value : Extremes[m_dice() % std::size(Extremes)];
}

std::string Mischief::withExtremes(const std::string& body)
{
    std::string spoilt = body;
    // A body that reads as neither kind stays as it was.
    if (!spoilTyped(spoilt)) spoilMessage(spoilt);
    return spoilt;
}

bool Mischief::spoilTyped(std::string& body)
{
    const auto values = typedValues(body);
    if (!values) return false;
    CEncoderStandard spoilt;
    for (const TypedValue& value : *values)
        std::visit(
            [&]<class T>(const T& sound) {
                // The type is kept and the extreme cut to fit it: in a char, 100000 leaves the low
                // byte 160.
                if constexpr (std::is_arithmetic_v<T>)
                    spoilt.write(T(extremeOr(int64_t(sound))));
                else
                    spoilt.write(sound);
            },
            value);
    body = spoilt.getAsString();
    return true;
}

// Without its schema: whatever reads as a message is taken for one.
bool Mischief::spoilMessage(std::string& body)
{
    using google::protobuf::UnknownField;
    google::protobuf::UnknownFieldSet fields;
    if (!fields.ParseFromString(body)) return false;
    for (int i = 0; i < fields.field_count(); ++i)
    {
        UnknownField& field = *fields.mutable_field(i);
        // A negative extreme fills all 64 bits, which is also how protobuf writes a negative
        // int32.
        if (field.type() == UnknownField::TYPE_VARINT) field.set_varint(extremeOr(field.varint()));
        if (field.type() != UnknownField::TYPE_LENGTH_DELIMITED) continue;
        std::string part(field.length_delimited());
        // Nested messages and texts look alike here, so each part is tried; one that doesn't parse
        // is left alone.
        if (spoilMessage(part)) field.set_length_delimited(part);
    }
    return fields.SerializeToString(&body);
}
