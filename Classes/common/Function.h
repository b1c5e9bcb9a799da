#pragma once

#include "engine/base/Handler.h"

#include <cassert>
#include <cstdlib>
#include <memory>

template <class T>
using SharedPtr = std::shared_ptr<T>;

// What the copies of a delegate share.
template <class R, class... P>
class FunctionBase
{
public:
    virtual ~FunctionBase() = default;
    virtual R invoke(P... arguments) const = 0;
    virtual const void* getObject() const = 0;   // null once it is gone
};

template <class T, class Method, class R, class... P>
class FunctionImpl : public FunctionBase<R, P...>
{
public:
    FunctionImpl(T* object, Method method) : m_object(object), m_method(method) {}

    R invoke(P... arguments) const override
    {
        if (!m_object) return R();
        // The call may destroy this: nothing of it is used afterwards.
        T* object = &*m_object;
        [[maybe_unused]] std::conditional_t<std::is_base_of_v<Object, T>, CallGuard, T*> guard(object);
        return R(callWithFirst(std::bind_front(m_method, object), std::tie(arguments...)));
    }
    const void* getObject() const override { return m_object ? &*m_object : nullptr; }

private:
    std::conditional_t<std::is_base_of_v<Trackable, T>, WeakPtr<T>, T*> m_object;
    Method m_method;
};

// A delegate: remembers an object and one of its member functions, which may take fewer arguments than the
// delegate gets. Copies share the binding and cost next to nothing.
//
// It never keeps the object. One of the engine's may be gone by the time of the call, which then does
// nothing; any other must drop its delegates before it ends.
template <class R, class... P>
class Function
{
public:
    template <class T, class Method>
    void bind(T* object, Method method)
    {
        if (!object) std::abort();
        if constexpr (std::is_member_pointer_v<Method>)
            if (!method) std::abort();
        m_spImpl = std::make_shared<FunctionImpl<T, Method, R, P...>>(object, method);
    }
    template <class T>
    bool isBinding(T* object) const
    {
        return !isNull() && m_spImpl->getObject() == object;
    }
    bool isNull() const { return !m_spImpl || !m_spImpl->getObject(); }
    explicit operator bool() const { return m_spImpl != nullptr; }   // also when its object is gone
    void clear() { m_spImpl = nullptr; }

    R operator()(P... arguments) const
    {
        assert(m_spImpl != NULL);
        return m_spImpl->invoke(arguments...);
    }
    R invoke(P... arguments) const { return (*this)(arguments...); }   // the same; unused

private:
    SharedPtr<const FunctionBase<R, P...>> m_spImpl;
};

template <class R>
using Function0 = Function<R>;   // unused
template <class R, class P1>
using Function1 = Function<R, P1>;   // unused
template <class R, class P1, class P2>
using Function2 = Function<R, P1, P2>;
