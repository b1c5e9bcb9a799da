/*
 * Keeps the buses by name and walks a notice's observers when it is posted. Removal during a post
 * empties a handler in place, and tidy drops it when no post is walking over that list.
 */
#include "common/MessageSystem.h"

#include "engine/base/Log.h"

#include <map>

static std::map<std::string, MessageSystem>& buses()
{
    static auto& all = *new std::map<std::string, MessageSystem>;   // outlives every static object
    return all;
}

MessageSystem* MessageSystem::getInstance(const std::string& name)
{
    // Makes a missing bus. A map doesn't move its elements, so the pointer stays good when others
    // are added.
    return &buses()[name];
}

int MessageSystem::countObservers()
{
    int count = 0;
    for (const auto& [name, bus] : buses())
        for (const auto& observers : bus.m_observers)
            if (observers) count += std::ranges::count(observers->handlers, false, &MessageHandler::isNull);
    return count;
}

void MessageSystem::Observers::tidy()
{
    if (!posts) handlers.remove_if([](const MessageHandler& handler) { return handler.isNull(); });
}

void MessageSystem::add(int id, MessageHandler handler)
{
    assert(id >= 0);
    // Growing moves the pointers and not the Observers, so a post that is under way keeps its
    // reference.
    if (id >= std::ssize(m_observers)) m_observers.resize(id + 1);
    auto& observers = m_observers[id];
    if (!observers) observers = std::make_unique<Observers>();
    observers->tidy();
    observers->handlers.push_back(std::move(handler));
}

void MessageSystem::notifyObserver(int id, int value, const Cargo& cargo)
{
    // A negative id becomes a huge unsigned number and is turned away too.
    if (unsigned(id) >= m_observers.size() || !m_observers[id]) return;
    Observers& observers = *m_observers[id];
    bool removed = false;
    ++observers.posts;
    for (const MessageHandler& handler : observers.handlers)   // calls may add more
        if (handler)
            handler(value, cargo);
        else
            removed = true;
    // With a post inside a post this goes from 2 to 1, and the outer one tidies.
    --observers.posts;
    if (removed) observers.tidy();
}

void MessageSystem::reportMismatch(int id, const std::type_info& posted, const std::type_info& expected)
{
    logLine("notice %d carries %s, and an observer takes %s", id, posted.name(), expected.name());
    assert(!"two notices share a number");
}
