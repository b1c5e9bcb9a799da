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
    return &buses()[name];
}

int MessageSystem::countObservers()
{
    int count = 0;
    for (const auto& [name, bus] : buses())
        for (const auto& [id, observers] : bus.m_observers)
            count += std::ranges::count(observers.handlers, false, &MessageHandler::isNull);
    return count;
}

bool MessageSystem::Observers::tidy()
{
    if (posts) return false;
    handlers.remove_if([](const MessageHandler& handler) { return handler.isNull(); });
    return handlers.empty();
}

void MessageSystem::add(int id, MessageHandler handler)
{
    Observers& observers = m_observers[id];
    observers.tidy();
    observers.handlers.push_back(std::move(handler));
}

void MessageSystem::notifyObserver(int id, int value, const Cargo& cargo)
{
    auto found = m_observers.find(id);
    if (found == m_observers.end()) return;
    Observers& observers = found->second;
    bool removed = false;
    ++observers.posts;
    for (const MessageHandler& handler : observers.handlers)   // they may become more
        if (handler)
            handler(value, cargo);
        else
            removed = true;
    --observers.posts;
    if (removed && observers.tidy()) m_observers.erase(id);
}

void MessageSystem::reportMismatch(int id, const std::type_info& posted, const std::type_info& expected)
{
    logLine("notice %d carries %s, and an observer takes %s", id, posted.name(), expected.name());
    assert(!"two notices share a number");
}
