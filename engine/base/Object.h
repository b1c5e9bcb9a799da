#pragma once

#include "engine/base/WeakPtr.h"

#include <string>

// The base of all that is shared: counted references, main thread only.
//
// An object is born with a count of 1. A static `create` hands that reference to the pool, which gives it up
// at the end of the frame; whoever wants to keep the object holds a RefPtr, or adds it to a node.
class Object : public Trackable
{
public:
    Object() = default;
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;
    virtual ~Object();

    void retain() { ++m_references; }
    void release()
    {
        if (--m_references == 0) destroy();
    }
    Object* autorelease();
    int getReferenceCount() const { return m_references; }

    // The scheduler's call in every frame, for those who asked for it.
    virtual void update(float seconds) {}

protected:
    // Calls a function of this object at every such notice, until the object ends:
    // listen(UiNotice::ParcelCount, &ParcelPanel::onCount). The game's buses define it.
    template <class Notice, class Owner, class Function>
    void listen(Notice notice, Function Owner::*function);
    // The function gets this value first, and then what the notice brings.
    template <class Notice, class Owner, class Value, class... Brought>
    void listen(Notice notice, void (Owner::*function)(Value, Brought...), std::type_identity_t<Value> value);

private:
    void destroy();

    friend void drainPool();

    int m_references = 1;
    int m_pooled = 0;   // how often the pool lists it
};

// Gives up every pooled reference. The director calls it once a frame, after everything else.
void drainPool();

// Initialises a new object and hands it to the pool; null when its `init` fails.
template <class T, class... Arguments>
T* created(T* object, Arguments&&... arguments)
{
    if (object->init(std::forward<Arguments>(arguments)...))
    {
        object->autorelease();
        return object;
    }
    object->release();
    return nullptr;
}

// Holds a counted reference.
template <class T>
class RefPtr
{
public:
    RefPtr() = default;
    RefPtr(T* object) : m_object(object)
    {
        if (m_object) m_object->retain();
    }
    RefPtr(const RefPtr& other) : RefPtr(other.m_object) {}
    RefPtr(RefPtr&& other) noexcept : m_object(std::exchange(other.m_object, nullptr)) {}
    RefPtr& operator=(RefPtr other) noexcept
    {
        std::swap(m_object, other.m_object);
        return *this;
    }
    ~RefPtr()
    {
        if (m_object) m_object->release();
    }

    T* get() const { return m_object; }
    T* operator->() const { return m_object; }
    T& operator*() const { return *m_object; }
    operator T*() const { return m_object; }

private:
    T* m_object = nullptr;
};

// Keeps an object alive while a call on it runs. Unlike a RefPtr it also bears an object that is no longer
// there afterwards, because somebody deleted it in the call.
class CallGuard
{
public:
    explicit CallGuard(Object* object) : m_object(object) { object->retain(); }
    template <class Interface>   // of an object
    explicit CallGuard(Interface* interface) : CallGuard(dynamic_cast<Object*>(interface))
    {}
    CallGuard(const CallGuard&) = delete;
    CallGuard& operator=(const CallGuard&) = delete;
    ~CallGuard()
    {
        if (m_object) m_object->release();
    }

private:
    WeakPtr<Object> m_object;
};

// Calls a function of a listener, which is kept alive meanwhile; nothing when it is gone.
template <class Listener, class Function, class... Arguments>
void call(const WeakPtr<Listener>& listener, Function function, Arguments... arguments)
{
    Listener* alive = listener.get();
    if (!alive) return;
    CallGuard guard(alive);
    (alive->*function)(arguments...);
}
