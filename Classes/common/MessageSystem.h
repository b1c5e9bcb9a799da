#pragma once

#include "common/Function.h"

#include <concepts>
#include <list>
#include <string>
#include <unordered_map>

class CReadNetData;

// A named bus, on which subsystems talk without knowing each other.
//
// A notice has a number, and carries another one and a pointer whose meaning its poster and its observers
// agree on. A post calls the observers at once, in the order in which they came. During a post observers may
// come, and are called too, and go, and are not called any more; they may also post. Main thread only.
class MessageSystem
{
public:
    static MessageSystem* getInstance(const std::string& name);   // made when it is first asked for

    // The method takes (int value, void* data) or less. One that takes a const CReadNetData&, alone or after
    // the value, gets the server's packet, and isn't called by a post without one. An engine object ends as
    // an observer when its life ends; any other one has to be removed by then.
    template <class T, class Method>
    void addObserver(int id, T* object, Method method)
    {
        MessageHandler handler;
        if constexpr (std::is_invocable_v<Method, T*, const CReadNetData&>)
            handler.bind(object, [method](T* object, int, void* packet) {
                if (packet) std::invoke(method, object, *static_cast<const CReadNetData*>(packet));
            });
        else if constexpr (std::is_invocable_v<Method, T*, int, const CReadNetData&>)
            handler.bind(object, [method](T* object, int value, void* packet) {
                if (packet) std::invoke(method, object, value, *static_cast<const CReadNetData*>(packet));
            });
        else
            handler.bind(object, method);
        add(id, std::move(handler));
    }
    template <class T>
    void removeObserver(T* object)   // from all ids
    {
        for (auto entry = m_observers.begin(); entry != m_observers.end();)
        {
            Observers& observers = entry->second;
            for (MessageHandler& handler : observers.handlers)
                if (handler.isBinding(object)) handler.clear();
            entry = observers.tidy() ? m_observers.erase(entry) : std::next(entry);
        }
    }
    void notifyObserver(int id, int value, void* data);   // the data need only last as long as the post

    static int countObservers();   // on all buses

private:
    using MessageHandler = Function2<void, int, void*>;   // empty once it is removed

    struct Observers
    {
        std::list<MessageHandler> handlers;
        int posts = 0;   // that are walking over them

        bool tidy();   // true when there is nothing left
    };

    void add(int id, MessageHandler handler);

    std::unordered_map<int, Observers> m_observers;
};

// A notice with a name knows its bus: busOf stands beside its enumeration.
template <class Notice, class Owner, class Function>
void Object::listen(Notice notice, Function Owner::*function)
{
    listen(busOf(notice), int(notice), function);
}
template <std::same_as<int> Number, class Owner, class Function>
void Object::listen(const std::string& bus, Number notice, Function Owner::*function)
{
    MessageSystem::getInstance(bus)->addObserver(notice, static_cast<Owner*>(this), function);
}

template <class Notice>
auto notify(Notice notice, int value = 0, void* data = nullptr) -> decltype(busOf(notice), void())
{
    MessageSystem::getInstance(busOf(notice))->notifyObserver(notice, value, data);
}
template <class Notice>
void notify(Notice notice, int value, const CReadNetData& packet)   // passes a reply on
{
    notify(notice, value, const_cast<CReadNetData*>(&packet));
}
void notify(const std::string& bus, std::same_as<int> auto notice, int value = 0, void* data = nullptr)
{
    MessageSystem::getInstance(bus)->notifyObserver(notice, value, data);
}
