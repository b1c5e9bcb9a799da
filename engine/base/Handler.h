#pragma once

#include "engine/base/Object.h"

#include <array>
#include <cstring>
#include <functional>
#include <tuple>
#include <type_traits>

// Names a member function of any class, so that a timer, say, can be found again by it.
class MethodKey
{
public:
    MethodKey() = default;
    template <class Method>
    explicit MethodKey(Method method)
    {
        if constexpr (std::is_member_function_pointer_v<Method>)
        {
            static_assert(sizeof method <= sizeof m_bytes);
            std::memcpy(m_bytes.data(), &method, sizeof method);
        }
    }
    bool operator==(const MethodKey&) const = default;

private:
    std::array<unsigned char, 16> m_bytes{};
};

// Calls a function with as many of the arguments as it takes, from the first one on.
template <class Function, class Tuple, std::size_t Count = std::tuple_size_v<Tuple>>
decltype(auto) callWithFirst(Function&& function, Tuple arguments)
{
    auto call = [&]<std::size_t... I>(std::index_sequence<I...>)->decltype(auto)
    {
        if constexpr (std::is_invocable_v<Function&, std::tuple_element_t<I, Tuple>...>)
            return function(std::get<I>(arguments)...);
        else if constexpr (Count > 0)
            return callWithFirst<Function&, Tuple, Count - 1>(function, arguments);
        else
            static_assert(Count > 0, "the function takes other arguments than those that are offered");
    };
    return call(std::make_index_sequence<Count>());
}

// A call to an object that may be gone by then: {this, &Panel::onOpen}, or {this, a lambda}. The target is
// held weakly, kept alive while the call runs, and the call is left out when it is gone. A function that
// needs fewer arguments than are offered takes the first ones. Handlers without a target do nothing.
template <class... Arguments>
class Handler
{
public:
    Handler() = default;
    Handler(std::nullptr_t) {}

    template <class Target, class Function>
    Handler(Target* target, Function function) : m_target(target),
                                                 m_key(function)
    {
        if constexpr (std::is_member_function_pointer_v<Function>)
        {
            if (function)
                m_call = [function](Object* object, Arguments... arguments) {
                    callWithFirst(
                        std::bind_front(function, static_cast<Target*>(object)), std::tie(arguments...));
                };
        }
        else
            m_call = [function](Object*, Arguments... arguments) {
                callWithFirst(function, std::tie(arguments...));
            };
    }

    void operator()(Arguments... arguments) const
    {
        Object* target = m_target.get();
        if (!target || !m_call) return;
        CallGuard guard(target);
        auto call = m_call;   // the call may destroy this handler
        call(target, arguments...);
    }

    Object* getTarget() const { return m_target.get(); }
    const MethodKey& getKey() const { return m_key; }
    explicit operator bool() const { return m_call && m_target; }

private:
    WeakPtr<Object> m_target;
    std::function<void(Object*, Arguments...)> m_call;
    MethodKey m_key;
};
