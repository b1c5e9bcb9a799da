#pragma once

#include "common/Function.h"

#include <functional>
#include <list>
#include <string>
#include <typeinfo>
#include <vector>

class CReadNetData;
using Packet = const CReadNetData&;   // from the server, and gone after the post

// A named bus, on which subsystems talk without knowing each other.
//
// A notice has a number, and carries another one and perhaps something else. A post calls the observers at
// once, in the order in which they came. During a post observers may come, and are called too, and go, and
// are not called any more; they may also post. Main thread only.
class MessageSystem
{
public:
    struct Cargo   // what a post carries: it need only last as long as the post
    {
        template <class Carried>
        static Cargo of(std::remove_reference_t<Carried>& carried)
        {
            return {
                &typeid(std::type_identity<Carried>), const_cast<void*>(static_cast<const void*>(&carried))};
        }

        const std::type_info* type = &typeid(void);
        void* data = nullptr;
    };

    static MessageSystem* getInstance(const std::string& name);   // made when it is first asked for

    // The method takes (int value, Carried) or less. An engine object ends as an observer when its life ends;
    // any other one has to be removed by then.
    template <class Carried = void, class T, class Method>
    void addObserver(int id, T* object, Method method)
    {
        MessageHandler handler;
        if constexpr (std::is_invocable_v<Method, T*, int> || std::is_invocable_v<Method, T*>)
            handler.bind(object, method);
        else if constexpr (std::is_invocable_v<Method, T*, Carried>)
            handler.bind(object, [=](T* object, int, const Cargo& cargo) {
                if (auto* carried = get<Carried>(id, cargo)) std::invoke(method, object, *carried);
            });
        else
        {
            static_assert(std::is_invocable_v<Method, T*, int, Carried>, "the notice carries something else");
            handler.bind(object, [=](T* object, int value, const Cargo& cargo) {
                if (auto* carried = get<Carried>(id, cargo)) std::invoke(method, object, value, *carried);
            });
        }
        add(id, std::move(handler));
    }
    template <class T>
    void removeObserver(T* object)   // from all ids
    {
        for (const auto& observers : m_observers)
        {
            if (!observers) continue;
            for (MessageHandler& handler : observers->handlers)
                if (handler.isBinding(object)) handler.clear();
            observers->tidy();
        }
    }
    void notifyObserver(int id, int value, const Cargo& cargo);
    void notifyObserver(int id, int value) { notifyObserver(id, value, Cargo()); }

    static int countObservers();   // on all buses

private:
    using MessageHandler = Function2<void, int, const Cargo&>;   // empty once it is removed

    struct Observers
    {
        std::list<MessageHandler> handlers;
        int posts = 0;   // that are walking over them

        void tidy();
    };

    template <class Carried>
    static std::remove_reference_t<Carried>* get(int id, const Cargo& cargo)
    {
        const std::type_info& expected = typeid(std::type_identity<Carried>);
        if (*cargo.type == expected) return static_cast<std::remove_reference_t<Carried>*>(cargo.data);
        reportMismatch(id, *cargo.type, expected);
        return nullptr;
    }
    static void reportMismatch(int id, const std::type_info& posted, const std::type_info& expected);
    void add(int id, MessageHandler handler);

    std::vector<std::unique_ptr<Observers>> m_observers;   // by notice, null where nobody ever listened
};

// The name of a bus, and as its type what a notice carries there. Each enumeration of notices has a function
// busOf that returns it. So a post that lacks what it must carry, or a handler that takes something else,
// doesn't compile.
template <class Carried = void>
struct Bus
{
    constexpr Bus(const char* name) : name(name) {}

    const char* name;
};

template <class Carried>
Carried carriedOn(Bus<Carried>);
template <class Notice>
using CarriedBy = decltype(carriedOn(busOf(Notice())));
template <class Notice>
MessageSystem* const busFor = MessageSystem::getInstance(busOf(Notice()).name);

// A single notice on the bus of the enumeration Others. It carries Carried; void: nothing.
template <class Others, class Carried>
struct NoticeWith
{
    constexpr operator int() const { return id; }

    int id = 0;
};
template <class Others, class Carried>
constexpr Bus<Carried> busOf(NoticeWith<Others, Carried>)
{
    return busOf(Others()).name;
}

template <class Notice, class Owner, class Function>
void Object::listen(Notice notice, Function Owner::*function)
{
    busFor<Notice>->template addObserver<CarriedBy<Notice>>(notice, static_cast<Owner*>(this), function);
}
template <class Notice, class Owner, class Value, class... Brought>
void Object::listen(
    Notice notice, void (Owner::*function)(Value, Brought...), std::type_identity_t<Value> value)
{
    const auto call = [=](Owner* owner, Brought... brought) { (owner->*function)(value, brought...); };
    busFor<Notice>->template addObserver<CarriedBy<Notice>>(notice, static_cast<Owner*>(this), call);
}

template <class Notice>
requires std::is_void_v<CarriedBy<Notice>>
void notify(Notice notice, int value = 0)
{
    busFor<Notice>->notifyObserver(notice, value);
}
template <class Notice>
void notify(Notice notice, int value, std::type_identity_t<CarriedBy<Notice>> carried)
{
    busFor<Notice>->notifyObserver(notice, value, MessageSystem::Cargo::of<CarriedBy<Notice>>(carried));
}
