/*
 * Answers the client's settings and its letters to the customer service from the hero's own state.
 * The two settings are stored and sent back. The letters hang on the hero through
 * state<Letters>(): a question is added together with its reply, and the list goes out whole,
 * whether the client asks for it, has just written or a staging has filled it. The tables at the
 * end tie message ids and staging words to these functions.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/GetPlayerBaseSubQuestionProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"

#include <ctime>

// What the server keeps of the settings, and a customer service that answers at once.

namespace
{
using namespace sample;

constexpr Refusal EmptyQuestion{MessageId::AskQuestion, 2};
constexpr int Day = 24 * 60 * 60;

// The body goes back as it came to confirm the change; one that can't be read gets no reply.
void setConfirmations(Connection& client, const std::string& body)
{
    if (readTyped(body, hero().confirmations)) client.send(MessageId::SetConfirmations, body);
}

void setPlayersShown(Connection& client, const std::string& body)
{
    if (readTyped(body, hero().playersShown)) client.send(MessageId::SetPlayersShown, body);
}

std::string dated(const std::string& words, int daysAgo)
{
    // In seconds, 86,400 for each day back. That product is an int, so daysAgo can be 24,855 at
    // most.
    const std::time_t time = wallClockMilliseconds() / 1000 - daysAgo * Day;
    std::tm calendar;
    char date[32];
    std::strftime(date, sizeof date, "%Y-%m-%d %H:%M", localtime_r(&time, &calendar));
    return date + (" #" + words);
}

struct Letters
{
    explicit Letters(Hero& hero)
    {
        // A new hero has no letters yet. A veteran's three go from the oldest to the latest, as
        // later ones are appended.
        if (!hero.isVeteran()) return;
        add("Can I give my old sword's enhancement to a new one?", "Yes: the blacksmith can hand it over.",
            30);
        add("My mine was robbed while I slept.", "That is part of the game. Ask a friend to guard it.", 12);
        add("When does the world boss come?", "Whenever you enter its hall.", 3);
    }
    void add(const std::string& question, const std::string& answer, int daysAgo)
    {
        auto& exchange = *all.add_playerbasesubquestion();
        exchange.set_questioncomment(dated(question, daysAgo));
        exchange.set_questionreplay(dated(answer, daysAgo));
    }

    proto::GetPlayerBaseSubQuestion::GetPlayerBaseSubQuestions all;
};

void sendAnswers(Connection& client, const std::string&)
{
    client.send(MessageId::Answers, hero().state<Letters>().all);
}

void takeQuestion(Connection& client, const std::string& body)
{
    std::string question, device;
    // Refused before anything is stored, so an empty question leaves no trace in the list.
    if (!readTyped(body, question, device) || question.empty()) return client.refuse(EmptyQuestion);
    // Stored first, so that the list sent after the confirmation already holds the new letter.
    hero().state<Letters>().add(question, "Thank you for your letter. We are looking into it.", 0);
    client.send(MessageId::AskQuestion);
    sendAnswers(client, "");
}

void stageQuestions(Connection& client, const Words& words)
{
    Letters& letters = hero().state<Letters>();
    letters.all.Clear();
    // The last letter is from today: a count of 3 makes them 2, 1 and 0 days old. A count of 0
    // leaves the list empty.
    for (int number = 1, count = words.number(0); number <= count; ++number)
        letters.add("Question " + std::to_string(number), "Answer " + std::to_string(number), count - number);
    sendAnswers(client, "");
}

const Answers answers{
    {MessageId::SetConfirmations, setConfirmations},
    {MessageId::SetPlayersShown, setPlayersShown},
    {MessageId::Questions, [](Connection& client, const std::string&) { client.send(MessageId::Questions); }},
    {MessageId::AskQuestion, takeQuestion},
    {MessageId::Answers, sendAnswers}};

// "questions" N: so many, all answered; "confirmations" TEXT: what is stored, before the hero enters.
const Stagings stagings{{"questions", stageQuestions}, {"confirmations", [](Connection&, const Words& words) {
                                                            hero().confirmations = words.text(0);
                                                        }}};
}
